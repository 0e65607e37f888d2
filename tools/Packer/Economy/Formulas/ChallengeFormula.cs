/*
 * Fills the tables for the daily and weekly challenges and for the challenge mode. Generate grants
 * the two daily rewards and hands their group ids to AddDaily, one call per step, while AddWeekly
 * and AddModeDays grant their own. Daily and weekly rows both come from Goals, so a change there
 * moves both. The mode's days take their dates from Calendar and choose between three prize lists
 * that are prepared once, before the loop.
 */
using Tolvan;
using static Content.Goods;
using static eEquipmentRarity;

namespace Content;

/// <summary>The daily and weekly challenges, and the days of the challenge mode.</summary>
sealed class ChallengeFormula : EconomyFormula
{
    const int Places = 12;

    /// <summary>The goal of a first daily step; a second step asks for twice as much, a week for ten times.</summary>
    static readonly (ChallengeGoal Goal, int Count)[] Goals =
    [
        (ChallengeGoal.PlayBattles, 2), (ChallengeGoal.FinishInTopThree, 1), (ChallengeGoal.WinBattles, 1),
        (ChallengeGoal.DefeatHeroes, 3), (ChallengeGoal.DefeatMonsters, 4), (ChallengeGoal.CollectCredits, 150),
        (ChallengeGoal.PlayTeamBattles, 1),
    ];

    protected override void Generate()
    {
        // A challenge has room for one reward beside the festival's.
        AddDaily(step: 1, GrantTogether(Gold(180)));
        AddDaily(step: 2, GrantTogether(SpecialEnergy(5)));
        AddWeekly();
        AddModeDays();
    }

    /// <summary>
    /// One call writes eight rows, the seven goals and the brand challenge, which share one reward
    /// group. CollectCredits, for example, asks for 150 in step 1 and 300 in step 2.
    /// </summary>
    void AddDaily(int step, int rewardGroup)
    {
        // The only brand that is asked for is that of the starting armour, which every player owns. The challenge's text names it.
        var startingBrand = (int)eBasicEquipment.Head / 100 % 10;
        // Brand 0 stands for no brand, and it also chooses the text key below.
        var challenges = Goals.Select(each => (each.Goal, each.Count, Brand: 0))
            .Append((ChallengeGoal.PlayBattles, 1, startingBrand));
        foreach (var (goal, count, brand) in challenges)
        {
            // The id comes from NextId and not from the goal, because a goal returns in the second
            // step and PlayBattles also in the brand challenge.
            Add(new ChallengeDaily
            {
                Id = NextId<ChallengeDaily>(),
                Category = (int)goal,
                ChallengeType = step,
                StepType1 = step == 1 ? step : 0,
                StepType2 = step == 2 ? step : 0,
                CheckCount = count * step,
                ConditionValue2 = brand,
                RewardGroupId = rewardGroup,
                ExplanationKey = brand == 0 ? $"challenge_{goal}" : "challenge_PlayInBrand",
                ExplanationKey2 = "challenge_brand",
            });
        }
    }

    void AddWeekly()
    {
        var rewards = GrantTogether(new Goods(eGoodsType.SeasonChip, 0, 50), Gold(500));
        foreach (var (goal, count) in Goals)
        {
            // The goal itself can be the id here, as long as Goals lists no goal twice.
            Add(new ChallengeWeekly
            {
                Id = (int)goal,
                Category = (int)goal,
                CheckCount = 10 * count,
                RewardGroupId = rewards,
                ExplanationKey = $"challenge_{goal}",
            });
        }

        var wholeWeek = GrantTogether(Box(BoxKind.Rare));
        foreach (var week in Calendar.Weeks)
            Add(new ChallengeWeeklySchedule { Id = week.Number, ScheduledTime = week.Start, RewardGroupId = wholeWeek });
    }

    /// <summary>Prizes go by weekday. The days 623 to 625, whose tables the game shows, are Sunday to Tuesday.</summary>
    void AddModeDays()
    {
        var places = Enumerable.Range(1, Places).ToList();
        // These are plain numbers, not reward ids: places 1 to 7 get 8 down to 2, and places 8 to
        // 12 stay at 2.
        int[] multipliers = [.. places.Select(place => Math.Max(2, 9 - place))];
        var gold = (Kind: eGMChallengeModeUITitleType.Gold, Icon: "Gold", Values: multipliers);
        var coins = (eGMChallengeModeUITitleType.XCoin, "Xcoin", Grant(places.Select(CoinsFor)));
        var packs = (eGMChallengeModeUITitleType.TPPack, "TP", Grant(places.Select(PackFor)));
        foreach (var day in Calendar.Days)
        {
            // Gold comes three times in the seven days, coins and packs twice each. Only gold's
            // values are multipliers, so RewardType below must say Gold for it and None for the
            // others, whose values are reward ids.
            var (kind, icon, values) = day.Pick(gold, coins, packs, gold, coins, gold, packs);
            var row = new GameModeChallengeSchedule
            {
                Id = day.Number,
                ScheduledStartTime = day.Start,
                ScheduledEndTime = day.End,
                PlayCountFree = 3,
                RetryMaxCount = 2,
                RetryCostMoneyType = (int)eProductPayMoneyType.Cash,
                RetryCostAmount = 10,
                RewardType = (int)(kind == gold.Kind ? eGMChallengeModeRewardReference.Gold : eGMChallengeModeRewardReference.None),
                IconName = $"Icon_GameMode_{icon}",
                ModeTitle = $"challengeMode_title_{kind}",
                UiTitleType = (int)kind,
            };
            Add(Fill(row, "RankRewardId{0}", values));
        }
    }

    /// <summary>
    /// First place gets 80 coins and each place below it 10 fewer, until place 8 reaches the floor
    /// of 10.
    /// </summary>
    static Goods CoinsFor(int place) => XCoins(Math.Max(10, 90 - 10 * place));

    static Goods PackFor(int place) => place switch
    {
        1 => Pack(Epic, 3),
        2 => Pack(Rare, 10),
        3 => Pack(Rare, 5),
        <= 6 => Pack(Normal, 15),
        _ => Pack(Normal, 10),
    };
}
