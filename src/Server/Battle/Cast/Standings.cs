using Brimzel.Design;

namespace Server;

/// <summary>What a battle must know of a player's account while it runs, taken when it opens.</summary>
sealed class Standings
{
    /// <param name="isForNothing">Neither quest nor event goes on in the battle.</param>
    public Standings(Player player, bool isForNothing)
    {
        League = player.LeagueRow;
        if (isForNothing)
            return;

        var progress = player.RunningSeasonQuest();
        var rounds = player.Tables.SeasonQuestSchedule.GetData(progress.SeasonId)?.MaxRound ?? 0;
        if (progress.CompletedCnt < rounds && player.Tables.SeasonQuest.GetData(progress.Id) is { } quest)
        {
            QuestCategory = (eSeasonQuestCategory)quest.Category;
            QuestCount = progress.Cnt;
            QuestGoal = SeasonQuestScaling.Goal(quest, progress.CompletedCnt);
            QuestThreshold = SeasonQuestScaling.Reference(quest, progress.CompletedCnt);
        }

        if (player.RunningEvent(eEventContentChangeType.InGameBoxBonus) is { } chestEvent)
        {
            ChestEvent = new DailyPrize(chestEvent);
            ChestPrizesToday = player.Account.BoxBonusEvent.InGameBoxBonusLimitGetCnt;
        }
    }

    public LeagueTwo League { get; }

    public eSeasonQuestCategory QuestCategory { get; }
    public int QuestCount { get; }
    public int QuestGoal { get; }

    /// <summary>The hit points, credits or map that the season quest names.</summary>
    public int QuestThreshold { get; }

    public DailyPrize? ChestEvent { get; }
    public int ChestPrizesToday { get; }
}

/// <summary>An event that pays goods for something done in battle, up to a number a day.</summary>
sealed class DailyPrize(EventContentsChange row)
{
    public int Amount => row.ReferenceValue3;
    public int WorstRank => row.ReferenceValue4;

    /// <returns>Null once the day's limit is reached.</returns>
    public GoodsInfo? Within(int wanted, int gotToday) =>
        Math.Min(wanted, row.ReferenceValue5 - gotToday) is > 0 and var count
            ? Goods.Of((eGoodsType)row.ReferenceValue1, row.ReferenceValue2, count)
            : null;
}
