/*
 * Checks the one object of global constants, in which each property is a setting of its own. Check
 * tests in turn that certain numbers are above 0, that arrays are long enough, that tutorials have
 * numbers of their own, and that ids lead to rows. The first two passes find properties by name
 * through reflection. Array elements that are ids are read leniently in CheckRows, because
 * CheckLengths has already reported an array that is too short.
 */
namespace Content;

/// <summary>The global constants that divide, cap, are read by position, or name a row.</summary>
sealed class FactorRules : Rules
{
    /// <summary>Tutorials are bits of a 32-bit mask, of which 0 and 32 never read as done.</summary>
    const int LastTutorial = 31;

    FactorREF Factors => Tables.Factors;

    protected override void Check()
    {
        CheckNotZero();
        CheckLengths();
        CheckTutorials();
        CheckRows();

        if (Factors.CharacterWeightMax != 100)
            Fail(Factors, nameof(Factors.CharacterWeightMax), "must be 100, or screens and battle disagree on weight classes");

        Resource(ResourceKind.Sprite, Factors, nameof(Factors.DefaultPicon), Factors.DefaultPicon);
        Resource(ResourceKind.Sprite, Factors, nameof(Factors.DefaultPiconframe), Factors.DefaultPiconframe);
    }

    void CheckNotZero()
    {
        // A new constant that must not be 0 has to be added here, unless its name starts with
        // "Character" or "Regain", which the loop below picks up by itself.
        string[] names =
        [
            nameof(Factors.IngameLimitMaxHp), nameof(Factors.IngameHpSeperator), nameof(Factors.CriticalChanceMax),
            nameof(Factors.CriticalDamagerateMax), nameof(Factors.FeverPointMax), nameof(Factors.MaxGearLevelup),
            nameof(Factors.RelicOpenTime), nameof(Factors.SupplyOpenTime), nameof(Factors.TargetDecisionDistance),
            nameof(Factors.AiDestinationSearchRange), nameof(Factors.AiTargetSearchRange), nameof(Factors.MonsterPracticeCount),
            nameof(Factors.MaxRirerEnergyFromUser), nameof(Factors.RequireRirerEnergy), nameof(Factors.MaxEnergySave),
            nameof(Factors.MaxRirerSpecialenergyFromUser), nameof(Factors.RequireRirerSpecialenergy),
            nameof(Factors.MaxEnergySaveTeamMode), nameof(Factors.MyFriendlistLimit), nameof(Factors.FriendRequestLimit),
            nameof(Factors.FriendRecommendLimit), nameof(Factors.ChatByteLimit), nameof(Factors.SeasonquestSkipIncreaserate),
            nameof(Factors.ContentsOpenNormalmodePopup), nameof(Factors.MailStoragePeriod),
        ];

        foreach (var constant in typeof(FactorREF).GetProperties())
        {
            var isBound = names.Contains(constant.Name)
                || constant.Name.StartsWith("Character") || constant.Name.StartsWith("Regain");
            // The conversion accepts any numeric type, and it runs only for bound names, so arrays
            // and texts elsewhere in the class are not touched. A property with one of the two
            // prefixes must be a number, as an array there would throw.
            if (isBound && Convert.ToDouble(constant.GetValue(Factors)) <= 0)
                Fail(Factors, constant.Name, "must be above 0");
        }
    }

    void CheckLengths()
    {
        // The lengths are minimums: more elements are fine, fewer fail.
        RequireLength(
            3, nameof(Factors.SpeedMax), nameof(Factors.ChatSendingWaitingtime), nameof(Factors.ChallengedailyCompleteRewardid),
            nameof(Factors.ArmorAbilityType26Conditions));
        RequireLength(
            2, nameof(Factors.CreditAmountValue), nameof(Factors.MatchWaitSecInitialShow), nameof(Factors.MatchWaitSecIncreaseShow),
            nameof(Factors.NormalEnergyPurchase), nameof(Factors.NormalEnergyPurchaseTeamMode), nameof(Factors.ArenaShopRefresh),
            nameof(Factors.EventTutorialWeaponGift), nameof(Factors.ArmorAbility55NoncombatBuff));
        RequireLength(1, nameof(Factors.AwakeningAbilityChangeCostModule), nameof(Factors.AwakeningAbilityChangeCostGold));
        // Dividing values split a range into one more band than there are dividers: two in
        // FootMarkDivHp make three bands, and each band needs its own duration and colour.
        RequireLength(
            Factors.FootMarkDivHp.Length + 1, nameof(Factors.FootMarkDuration), nameof(Factors.FootMarkColorR),
            nameof(Factors.FootMarkColorG), nameof(Factors.FootMarkColorB));
    }

    /// <summary>
    /// The names must be public array properties with a value. A misspelt name, a null or a
    /// constant that is no array throws instead of being reported, so pass them with nameof.
    /// </summary>
    void RequireLength(int length, params string[] names)
    {
        foreach (var name in names.Where(name => ((Array)typeof(FactorREF).GetProperty(name)!.GetValue(Factors)!).Length < length))
            Fail(Factors, name, $"needs {length} elements");
    }

    void CheckTutorials()
    {
        // The tutorials are the byte constants of this prefix. The weapon gift is an array whose
        // first element is a tutorial's number and whose second is a weapon, so it is appended by
        // hand. If it is empty, FirstOrDefault gives 0, which the range below refuses.
        var tutorials = Columns<byte>(Factors, name => name.StartsWith("EventTutorial"))
            .Select(tutorial => (tutorial.Field, Id: (int)tutorial.Value))
            .Append((nameof(Factors.EventTutorialWeaponGift), Factors.EventTutorialWeaponGift.FirstOrDefault()));

        var taken = new HashSet<int>();
        foreach (var (field, id) in tutorials)
        {
            // A number is noted as taken only once it is in range. Of two constants that both say
            // 5, the first passes and the second is reported.
            if (id is < 1 or > LastTutorial || !taken.Add(id))
                Fail(Factors, field, $"must be a number of its own from 1 to {LastTutorial}");
        }
    }

    void CheckRows()
    {
        Refer(Factors, nameof(Factors.ShopFree1Productid), Factors.ShopFree1Productid, Tables.ProductList);
        Refer(Factors, nameof(Factors.ShopFree2Productid), Factors.ShopFree2Productid, Tables.ProductList);
        Refer(Factors, nameof(Factors.ProductAdBatteryId), Factors.ProductAdBatteryId, Tables.ProductList);
        Refer(Factors, nameof(Factors.SpecialRirerIndex), Factors.SpecialRirerIndex, Tables.Rirer);
        // Each element is a reward's id, so the whole array is followed, not just the three
        // elements that CheckLengths asks for.
        ReferAll(Factors, nameof(Factors.ChallengedailyCompleteRewardid), Factors.ChallengedailyCompleteRewardid, Tables.Reward);

        Refer(Factors, nameof(Factors.BattleclashAvailableLeague), Factors.BattleclashAvailableLeague, Tables.LeagueTwo);
        // The row alone is not enough: the first league exists in the table, yet it may not be
        // named here.
        if (Factors.BattleclashAvailableLeague <= (int)eLeague.Bigenner)
            Fail(Factors, nameof(Factors.BattleclashAvailableLeague), "must lie above the first league");

        Refer(Factors, nameof(Factors.AllUserGiftEventDroneIndex), Factors.AllUserGiftEventDroneIndex, Tables.Drone);
        // An array that is too short gives 0 here instead of an exception, so the remaining checks
        // still run.
        Refer(Factors, nameof(Factors.EventTutorialWeaponGift), Factors.EventTutorialWeaponGift.ElementAtOrDefault(1), Tables.Gear);
        Refer(
            Factors, nameof(Factors.ArmorAbility55NoncombatBuff), Factors.ArmorAbility55NoncombatBuff.ElementAtOrDefault(1),
            Tables.ConditionEffect);
        Refer(
            Factors, nameof(Factors.TeamRebirthImmortalConditionEffectId), Factors.TeamRebirthImmortalConditionEffectId,
            Tables.ConditionEffect);
    }
}
