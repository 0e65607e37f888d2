/*
 * Generates the leagues, a wheel for each league class, the ranking seasons, the rewards for
 * battles played and the prize brackets. Many league values are formulas over the league's id,
 * from which AddLeague also derives class and tier, so shifting the ids shifts the balance.
 * WheelOf joins leagues to wheels: AddLeague stores its number and AddWheel writes the pieces
 * under it. RankingGroup likewise joins seasons, battle rewards and brackets, which must carry the
 * same group.
 */
using Tolvan;
using static Content.Goods;
using static eEquipmentRarity;

namespace Content;

/// <summary>The ladder of leagues with their daily wheels and gifts, and the ranking seasons with their prizes.</summary>
/// <remarks>A battle earns from 20 battle stars down to -6, so the first league takes a few battles and the last weeks.</remarks>
sealed class LeagueFormula : EconomyFormula
{
    const int TiersPerClass = 3;
    const int DaysOfDeduction = 15;
    const int DaysOfGrace = 7;
    const int RankingGroup = 1;
    /// <summary>
    /// Leagues up to this id have no demotion score and no daily deductions; league 6 is the first
    /// that can drop.
    /// </summary>
    const int LeaguesWithoutRelegation = 5;

    /// <summary>The stars are shown only up to the row's value, and in the highest league they have no end.</summary>
    const int OutOfReach = 1_000_000;

    static readonly int[] PointsByPlace = [30, 22, 16, 12, 8, 5, 2, 1, -2, -4, -6, -8];

    protected override void Generate()
    {
        for (var id = (int)eLeague.Bigenner; id <= (int)eLeague.Challenger3; id++)
            AddLeague(id);

        foreach (var leagueClass in Enum.GetValues<eLeagueType>())
            AddWheel(leagueClass);

        AddRankingSeasons();
        AddPlayRewards();
        for (var league = Factors.BattleclashAvailableLeague; league <= (int)eLeague.Challenger3; league++)
            AddBrackets(league);
    }

    /// <summary>
    /// FestivalFormula passes wheel 10 to AddPieces as well, so the numbers of the class wheels
    /// must stay clear of it.
    /// </summary>
    static int WheelOf(eLeagueType leagueClass) => 1 + (int)leagueClass;

    void AddLeague(int id)
    {
        // Whole-number division puts three leagues in a class, shifted so that id 1 falls in class
        // 0. Ids 2, 3 and 4 give class 1 with tiers 1, 2 and 3, and id 5 begins class 2.
        var leagueClass = (eLeagueType)((id + 1) / TiersPerClass);
        var isBeginner = leagueClass == eLeagueType.Bigenner;
        var isTop = id == (int)eLeague.Challenger3;
        var canDrop = id > LeaguesWithoutRelegation;
        // PromotionAvailableScore is 40 in league 1, 90 in league 2 and 850 in league 10. The
        // highest league has nothing above it, hence its PromotionScore of -1. The chance for
        // rarity 2 is zero in league 1, and that for rarity 3 is zero below class 2.
        var league = new LeagueTwo
        {
            Id = id,
            LeagueType = (byte)leagueClass,
            LeagueTier = (byte)(isBeginner ? 0 : (id + 1) % TiersPerClass + 1),
            PromotionAvailableScore = isTop ? OutOfReach : 5 * id * (id + 7),
            PromotionScore = isTop ? -1 : 8 + 2 * id,
            DemotionScore = canDrop ? 50 : 0,
            DemotionUiscore = canDrop ? 25 : -1,
            RouletteRewardId = WheelOf(leagueClass),
            MatchingGroupBattleModeIndex = isBeginner
                ? GameConstants.BattleModeId_BeginnerBattleRoyal
                : GameConstants.BattleModeId_NormalBattleRoyal,
            AdFreeGiftMaxViewCount = 5,
            InGameTpbonusRarity0Probability = 0.3f,
            InGameTpbonusRarity0Amount = 3 + id,
            InGameTpbonusRarity1Probability = 0.1f + 0.01f * id,
            InGameTpbonusRarity1Amount = 2 + id / 2,
            InGameTpbonusRarity2Probability = 0.01f * (id - 1),
            InGameTpbonusRarity2Amount = 1 + id / 4,
            InGameTpbonusRarity3Probability = 0.01f * Math.Max(0, (int)leagueClass - 1),
            InGameTpbonusRarity3Amount = 1,
            InGameTpbonusRarity4Probability = leagueClass == eLeagueType.Challenger ? 0.002f : 0,
            InGameTpbonusRarity4Amount = 1,
            GiveupBattleStarDeductionAmount = 2 + 2 * (int)leagueClass,
            GiveupRoyalRumblePointDeductionAmount = 10,
            SpinCount = 1,
            AdSpinCount = 2,
            LeagueNameKey = $"league_name_{(int)leagueClass}",
            LeagueEmblemResource = $"League_{id:00}",
            LeagueIconFrameResource = $"PlayerIconFrame_{1 + (int)leagueClass}",
        };

        // There is one gift for each of the five views that AdFreeGiftMaxViewCount allows, so the
        // two must change together.
        Goods[] gifts = [Gold(40 + 10 * id), Energy(20), Battery(5), Pack(Normal, 10), Gems(5 + (int)leagueClass)];
        Fill(league, "AdFreeGiftRewardIdStep{0}", Grant(gifts));

        var idleDays = Enumerable.Range(1, DaysOfDeduction);
        // The first seven days cost nothing. From day 8 to day 15 a league that can drop holds its
        // own id, so league 6 has 6 in each of those columns.
        Add(Fill(league, "Day{0}Deduction", idleDays.Select(day => canDrop && day > DaysOfGrace ? id : 0)));
    }

    void AddWheel(eLeagueType leagueClass)
    {
        // The class scales gold, gems, packs and X coins, but not battery, energy or the box.
        // Class 1 has scale 3, so its gold pieces are worth 75 and 150.
        var scale = 2 + (int)leagueClass;
        AddPieces(WheelOf(leagueClass),
            (Gold(25 * scale), eRouletteRewardState.Basic), (Gems(5 * scale), eRouletteRewardState.Rare),
            (Battery(5), eRouletteRewardState.Basic), (Pack(Normal, 5 * scale), eRouletteRewardState.Normal),
            (Gold(50 * scale), eRouletteRewardState.Basic), (Box(BoxKind.Rare), eRouletteRewardState.Epic),
            (Energy(20), eRouletteRewardState.Basic), (XCoins(10 * scale), eRouletteRewardState.Normal));
    }

    /// <summary>The seasons rank by battle stars and by points of place in turn.</summary>
    void AddRankingSeasons()
    {
        foreach (var season in Calendar.RankingSeasons)
        {
            var category = season.Pick(eRankingTwoScheduleRankCategory.BattleStar, eRankingTwoScheduleRankCategory.RoyalRumble);
            var row = new Brimzel.Design.RankingTwoSchedule
            {
                Id = season.Number,
                MyRankingGroupSizeMax = 50,
                PlayCountLimit = 60,
                GroupId = RankingGroup,
                PlayRewardGroupId = RankingGroup,
                EnterGoldFee = 20,
                RankCategory = (int)category,
            };
            Add(Fill(row, "RoyalRumblePointRank{0}", PointsByPlace));
        }
    }

    void AddPlayRewards()
    {
        (int Battles, Goods Reward)[] steps =
            [(3, Gold(300)), (10, Pack(Rare, 10)), (20, Gems(30)), (35, Box(BoxKind.Rare)), (50, Pack(Epic, 5))];
        foreach (var (battles, reward) in steps)
        {
            Add(new RankingTwoPlayReward
            {
                Id = NextId<RankingTwoPlayReward>(),
                GroupId = RankingGroup,
                Type = (int)eRankingTwoPlayRewardType.BattleCnt,
                ReferenceValue = battles,
                RewardId = Grant(reward),
            });
        }
    }

    /// <summary>
    /// Higher leagues get more boxes, in whole-number steps: in league 8 first place gets 3 epic
    /// boxes and second place 4 rare ones. LastRank closes a bracket, so 10 covers places 4 to 10.
    /// The list must stay in rising order, because its last entry is also the divisor for
    /// GroupLimitRate.
    /// </summary>
    void AddBrackets(int league)
    {
        // The list shows a prize only if it is a box. No colour comes again further down, or a low place would look like a high one.
        (int LastRank, Goods Reward)[] brackets =
        [
            (1, Box(BoxKind.Epic, 1 + league / 4)), (2, Box(BoxKind.Rare, 2 + league / 3)), (3, Box(BoxKind.Rare, 2 + league / 4)),
            (10, Box(BoxKind.Rare, 1 + league / 8)), (25, Box(BoxKind.Energy, 1 + league / 4)),
            (100, Box(BoxKind.Small, 1 + league / 3)),
        ];
        foreach (var (lastRank, reward) in brackets)
        {
            // GroupLimitRate multiplies before it divides, as whole-number division would
            // otherwise give 0. With 100 as the last rank, the rate equals the rank.
            Add(new RankingTwoReward
            {
                Id = NextId<RankingTwoReward>(),
                GroupId = RankingGroup,
                LeagueId = league,
                GroupLimitRank = lastRank,
                GroupLimitRate = 100 * lastRank / brackets[^1].LastRank,
                RewardId = Grant(reward),
            });
        }
    }
}
