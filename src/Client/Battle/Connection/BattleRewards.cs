/*
 * Carries one BattleReward into the player, inventory, league, quest and event models. Client
 * calls Book, which saves the reward and then runs the private steps in turn. Some figures are
 * totals from the server and overwrite what is there, such as gold and the daily reward sums;
 * others are gains and are added, such as experience, goods and challenge counts. Booking the same
 * reward twice would therefore count the gains twice, and Client.Process(BattleReward) turns
 * repeats away before calling. Nothing is sent back to the server except the key count of a new
 * player's early battles.
 */
using Tolvan;
using TolvanBattle;

namespace Client;

/// <summary>Writes what a battle has earned into the models, as the server has already booked it.</summary>
static class BattleRewards
{
    /// <summary>
    /// A reward with this count brings no news of the season quest, and BookGoals then leaves the
    /// stored count alone.
    /// </summary>
    const int NoSeasonQuestCount = -1;
    /// <summary>
    /// Ranks up to this one lengthen the good streak and ranks from BestBadRank on the bad one; the
    /// ranks between, 5 to 8, end both.
    /// </summary>
    const int WorstGoodRank = 4;
    const int BestBadRank = 9;

    /// <summary>A new player's first battles are counted on the server, under keys that go on from those of the tutorial.</summary>
    const int CountedBattles = 10;

    /// <summary>
    /// Added to the battle count to make the key: the first battle asks for adjust_9 and the tenth
    /// for adjust_18.
    /// </summary>
    const int KeysBeforeBattles = 8;

    /// <summary>
    /// False as well when the quest's info or its schedule is missing, so callers need no null
    /// checks of their own.
    /// </summary>
    public static bool IsSeasonQuestOpen =>
        ModelCenter.SeasonQuest is { Info: { } info, QuestScheduleData: { } season } && info.CompletedCnt < season.MaxRound;

    static PlayerModel Player => ModelCenter.Player;

    static BattleModel Battle => ModelCenter.Battle;

    static InventoryModel Inventory => ModelCenter.Inventory;

    /// <summary>
    /// Must run once for each reward, because several steps add to what is stored. The weekend
    /// streak counts only when the battle had a betting type.
    /// </summary>
    public static void Book(BattleReward reward)
    {
        Battle.SaveBattleReward(reward);
        CountBattle(reward);
        BookEarnings(reward);
        WriteRecord(reward);
        BookGoals(reward);
        BookEventGoods(reward);
        if (Battle.eBettingType != eBettingType.None)
            CountWeekendStreak(Player.WeekendBZInfo, reward.BattleRank);
    }

    static void CountBattle(BattleReward reward)
    {
        // Has to be read before AddBattleCount, for it asks whether the player had no battle at
        // all before this one.
        if (Player.PlayerInfo.BattleCnt == 0)
            Device.Current.Report(ReportKind.Attribution, "tutorial_completion af_success=yes");

        Player.AddBattleCount(reward);
        // Reads the count again after AddBattleCount, so this battle is included; from the
        // eleventh on no key is sent.
        if (Player.PlayerInfo.BattleCnt is > 0 and <= CountedBattles and var count)
            WebManager.Instance.RequestKeyCount($"adjust_{count + KeysBeforeBattles}");

        if (reward.MvpHeroIndex == HeroManager.Instance.MyHero?.Index)
            Player.PlayerInfo.MvpCnt++;
    }

    static void BookEarnings(BattleReward reward)
    {
        // Gold is set to the server's balance, not raised by what was earned.
        Inventory.SetGold(reward.HeroGold, reward.HeroFreeGold);
        // A battle that earned no gold does not use up the gold boost.
        if (reward.GoldAll > 0)
            Player.UseBoost(eBoostCategory.BattleRewordGold);

        Player.AddLevelExp(reward.ExpAll, isUpdateUI: true);
        Inventory.SetEnergy1(reward.MyRirerEnergy1);
        Inventory.AddEquipmentModel(reward.BonusTpId, reward.BonusTpAmount);
        Inventory.AddGoods(reward.ArenaReward);
        BookLeague(reward.LeagueTwoInfo);

        // These stacks and times, like the daily sums below, are the server's own running values.
        // They are copied over rather than added to, which brings a client that had drifted back
        // into step.
        var energy = Player.rirerState;
        energy.Energy1StackCnt = reward.RirerEnergy1StackCnt;
        energy.Energy1StackTime = reward.RirerEnergy1StackTime;
        energy.Energy1TeamStackCnt = reward.RirerEnergy1TeamStackCnt;
        energy.Energy1TeamStackTime = reward.RirerEnergy1TeamStackTime;

        var today = Player.PlayerInfo;
        today.BattleRewardGold = reward.BattleRewardGold;
        today.BattleRewardGoldDate = reward.BattleRewardGoldDate;
        today.TeamBattleRewardGold = reward.TeamBattleRewardGold;
        today.BattleRewardEnergy1 = reward.BattleRewardEnergy1;
    }

    /// <summary>Whoever rises into another class of leagues has been given its frame.</summary>
    static void BookLeague(LeagueTwoInfo? standing)
    {
        var league = ModelCenter.League;
        league.SetLeagueTwo(standing);
        (Player.PlayerInfo.League, Player.PlayerInfo.HighLeague) = ((byte)league.League, (byte)league.HighLeague);
        // League and OldLeague are compared only after SetLeagueTwo has taken in the new standing.
        // Staying in the same league or falling gives no frame.
        if (league.League <= league.OldLeague)
            return;

        var picture = league.MyLeagueTwoData?.LeagueIconFrameResource;
        // The frame is found by the name of its picture; if no row carries that name, nothing is
        // added.
        var frame = PlayerIconFrameData.Instance.Rows.FirstOrDefault(row => row.ResourceName == picture);
        if (frame != null)
            Player.AddPlayerIconFrame(frame.Id);
    }

    static void WriteRecord(BattleReward reward)
    {
        // Achievements that the local table does not know are left out of the record, though their
        // gold is still within GoldAll.
        List<int> feats = [.. (reward.GoldFromAchieves ?? []).Keys.Where(id => BattleAchievementData.Instance.GetData(id) != null)];
        Player.RecordData.ModifyData(
            BattleNetManager.Instance.BattleIdx, reward.BattleRank, GameConfig.NowTime, reward.KillCount, reward.GoldAll, feats,
            Battle.BattleModeVariation, Battle.MatchMode);

        // Battles among friends go into the player's record above but are not registered with the
        // product model.
        if (!Battle.IsAmongFriends)
            ModelCenter.Product.RegisterBattleRecord(Battle.MatchMode, reward.BattleRank);
    }

    static void BookGoals(BattleReward reward)
    {
        // A missing list counts as empty and a challenge that the reward does not mention gains 0,
        // so the loop runs over the player's challenges and not over the reward's.
        foreach (var challenge in Player.ChallengeList?.DailyInfos ?? [])
            challenge.Cnt += reward.ChallengeDailyCnts?.GetValueOrDefault(challenge.Id) ?? 0;

        foreach (var challenge in Player.ChallengeList?.WeeklyInfos ?? [])
            challenge.Cnt += reward.ChallengeWeeklyCnts?.GetValueOrDefault(challenge.Id) ?? 0;

        // Progress is a gain added to the quest with the same category and first condition; if the
        // player has no such quest it is passed over.
        foreach (var progress in reward.QuestDoValues ?? [])
            Player.FindQuest((eQuestCategory)progress.Category, progress.CondV1)?.DoValue += progress.DoValue;

        // The season count is a total and replaces the old one, unlike the quest gains above.
        if (reward.SeasonQuestInfoCnt != NoSeasonQuestCount && IsSeasonQuestOpen)
            ModelCenter.SeasonQuest.SetCount(reward.SeasonQuestInfoCnt);

        // Points earned under another schedule than the one the player holds are not added.
        if (Player.BattleStarEventInfo?.ScheduleId == reward.BattleStarEventScheduleId)
            Player.AddBattleStarEventWinPoint(reward.AddWinPoint);
    }

    static void BookEventGoods(BattleReward reward)
    {
        var (monsters, chests, ranks) =
            (Player.EventChangeMonsterKillRewardInfo, Player.EventChangeGetInGameBoxBonusInfo, Player.EventChangeRankRewardInfo);
        Take(reward.EventMonsterKillReward, ref monsters.LimitDate, ref monsters.MonsterKillRewardLimitGetCnt);
        Take(reward.EventInGameBoxBonus, ref chests.LimitDate, ref chests.InGameBoxBonusLimitGetCnt);
        Take(reward.EventRankReward, ref ranks.LimitDate, ref ranks.RankRewardLimitGetCnt);

        // Each kind has a limit a day, which starts anew when the server's day has turned.
        void Take(GoodsInfo? earned, ref DateTime limitDate, ref int count)
        {
            // Without goods of this kind, the date and the count stay as they were, even if the
            // day has turned.
            if (earned == null)
                return;

            Inventory.AddGoods(earned);
            // The renewal must come before the addition, or today's goods would be wiped out
            // together with yesterday's count.
            if (limitDate != reward.EventChangeLimitDate)
                DailyCounter.Renew(ref limitDate, ref count, GameConfig.NowTime);

            count += earned.Cnt;
        }
    }

    /// <summary>
    /// At most one streak can grow, and the other falls to 0. With streaks of 2 and 0, rank 3 gives
    /// 3 and 0, rank 6 gives 0 and 0, and rank 9 gives 0 and 1.
    /// </summary>
    static void CountWeekendStreak(WeekendBZInfo streaks, int rank)
    {
        streaks.rank4UpContinue = (ushort)(rank <= WorstGoodRank ? streaks.rank4UpContinue + 1 : 0);
        streaks.rank9UnderContinue = (ushort)(rank >= BestBadRank ? streaks.rank9UnderContinue + 1 : 0);
    }
}
