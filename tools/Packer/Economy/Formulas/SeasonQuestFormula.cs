/*
 * Builds the season quests from the table Sets and schedules one set for each quest season. AddSet
 * numbers the errands of a set by their place in the array and closes the set with a prize quest.
 * That place also decides id, experience and reward, so moving an errand changes all three. The
 * schedule refers to a set by its place in Sets, counted from 1.
 */
using Tolvan;
using static Content.Goods;

namespace Content;

/// <summary>The sets of season quests, which take turns; each round of a set asks for a little more.</summary>
sealed class SeasonQuestFormula : EconomyFormula
{
    const int Rounds = 3;
    const byte AddPerRound = 1;

    /// <summary>
    /// The two numbers of an errand are the count of the first round and what each further round
    /// adds: 5 and 3 ask for 5, 8 and 11 over the three rounds. With 0 as the second, the count
    /// stays the same.
    /// </summary>
    static readonly Errand[][] Sets =
    [
        [
            new(eSeasonQuestCategory.KillMonster, 5, 3),
            new(eSeasonQuestCategory.UpgradeEquipment, 1, 1, eShortcutLocation.CharacterWindow),
            new(eSeasonQuestCategory.KillHero, 3, 2), new(eSeasonQuestCategory.FindBreakObjectFrog, 2, 1),
            new(eSeasonQuestCategory.OpenRirer, 1, 1, eShortcutLocation.Lobby),
            new(eSeasonQuestCategory.EarnGoldInBattleResult, 300, 150),
        ],
        [
            new(eSeasonQuestCategory.Parring, 5, 3), new(eSeasonQuestCategory.FindMonsterPiece, 3, 2),
            new(eSeasonQuestCategory.ChallengeDailyCompleted, 2, 1, eShortcutLocation.ChallengeWindow),
            new(eSeasonQuestCategory.HpMaxUpInBattle, 3, 2),
            new(eSeasonQuestCategory.UseGoldInProductDailyShop, 200, 200, eShortcutLocation.ShopWindow_Daily),
            new(eSeasonQuestCategory.EarnBattleStarInBattleResult, 40, 20),
        ],
        [
            new(eSeasonQuestCategory.EarnEnergy1InBattleResult, 30, 20),
            new(eSeasonQuestCategory.SendGiftToFriends, 1, 1, eShortcutLocation.FriendsWindow),
            new(eSeasonQuestCategory.CreditCollectCredit, 1, 0, Threshold: 100), new(eSeasonQuestCategory.FirstKill, 1, 0),
            new(eSeasonQuestCategory.ExchangeXcoin, 10, 10, eShortcutLocation.CharacterWindow),
            new(eSeasonQuestCategory.KillHeroWithLessHp, 1, 1, Threshold: 500),
        ],
    ];

    protected override void Generate()
    {
        foreach (var (index, errands) in Sets.Index())
            AddSet(index + 1, errands);

        // With three sets, seasons 1, 2 and 3 take sets 1, 2 and 3, and season 4 starts again with
        // set 1.
        foreach (var season in Calendar.QuestSeasons)
        {
            Add(new SeasonQuestSchedule
            {
                Id = season.Number,
                ScheduledStartTime = season.Start,
                SeasonQuestSet = (season.Number - 1) % Sets.Length + 1,
                MaxRound = Rounds,
                ButtonResourceName = "Home_Icon_HeroChallenge",
            });
        }
    }

    void AddSet(int set, Errand[] errands)
    {
        foreach (var (index, errand) in errands.Index())
        {
            var order = index + 1;
            // An errand that names no place has BattleRoomWindow and so counts as one done in
            // battle. Only those get a second explanation, which repeats the first.
            var inBattle = errand.Place == eShortcutLocation.BattleRoomWindow;
            // Set 2, errand 3 gets the id 203. Experience runs from 25 for the first errand to 50
            // for the sixth. Even places pay X coins and odd ones gold, while places 3 and 6 add
            // 10 gems.
            Add(new SeasonQuest
            {
                Id = 100 * set + order,
                SeasonQuestSet = set,
                Category = (short)errand.Category,
                Order = (short)order,
                ShortcutLocation = (byte)errand.Place,
                IsBattle = Flag(inBattle),
                ReferenceValue = errand.Threshold,
                Count = errand.Count,
                CountOperation = AddPerRound,
                CountOperationValue = errand.MorePerRound,
                RewardExp = 20 + 5 * order,
                RewardId = Grant(order % 2 == 0 ? XCoins(20) : Gold(150)),
                AddionalRewardId = order % 3 == 0 ? Grant(Gems(10)) : 0,
                SkipCost = 20,
                NameKey = $"seasonQuest_{errand.Category}_name",
                ExplanationKey = $"seasonQuest_{errand.Category}_desc",
                ExplanationKey2 = inBattle ? $"seasonQuest_{errand.Category}_desc" : "none",
            });
        }

        // The prize quest stands behind the errands in order, but its id ends in the number of its
        // category. That number must differ from the places of the errands, or two quests of a set
        // would share an id.
        Add(new SeasonQuest
        {
            Id = 100 * set + (int)eSeasonQuestCategory.StopCompleted,
            SeasonQuestSet = set,
            Category = (short)eSeasonQuestCategory.StopCompleted,
            Order = (short)(errands.Length + 1),
            Count = 1,
            RewardId = Grant(Box(BoxKind.Rare)),
            NameKey = "seasonQuest_prize_name",
            ExplanationKey = "seasonQuest_prize_desc",
            ExplanationKey2 = "none",
        });
    }

    /// <summary>
    /// The defaults describe an errand done in battle without a threshold, so the table spells out
    /// only what differs. Threshold ends up in ReferenceValue.
    /// </summary>
    sealed record Errand(
        eSeasonQuestCategory Category, int Count, int MorePerRound,
        eShortcutLocation Place = eShortcutLocation.BattleRoomWindow, int Threshold = 0);
}
