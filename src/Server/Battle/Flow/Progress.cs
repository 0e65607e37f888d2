/*
 * Measures each player's hero against the achievement table and adds to his season quest, telling
 * him of each gain. Start sets up a regular review of achievements, and Note listens to delivered
 * messages for orbs and parries. Review, Search and Note all pass quest gains to Count, which
 * keeps them within the goal. What has been earned is kept in the hero's Tally, which also
 * prevents a second notice.
 */
using TolvanBattle;

namespace Server;

/// <summary>Tells players of their achievements and of their season quest's progress while they play.</summary>
sealed class Progress : Duty
{
    /// <summary>By the id of the achievement's row: what is held against its goal.</summary>
    static readonly Dictionary<int, Func<Contender, int>> Measures = new()
    {
        [1] = hero => hero.Rank == 1 ? 1 : 0,
        [2] = hero => hero.Tally.Kills,
        [3] = hero => hero.Tally.GiantKills,
        [4] = hero => hero.Tally.HasFirstBlood ? 1 : 0,
        [5] = hero => hero.Tally.Kills,
        [6] = hero => hero.Tally.Parries,
        [7] = hero => (int)hero.Tally.DamageDealt,
        [8] = hero => hero.Tally.SecondsAlive,
        [9] = hero => hero.Tally.MonsterKills,
        [10] = hero => hero.Tally.Chests.Count,
        [11] = hero => hero.Tally.Relics,
        [12] = hero => hero.Tally.CreditsSpent,
    };

    public Progress(Battle battle)
        : base(battle) => battle.Delivered += Note;

    public override void Start() => Battle.Every(1, () =>
    {
        // Heroes without a seat are passed over, and so are those whose seat is settled.
        foreach (var hero in Battle.Heroes.Where(hero => hero.Seat is { IsSettled: false }))
        {
            // This measures the present life only: a hero who dies after 40 seconds goes to 0 and
            // counts from 1 again once he is reborn.
            hero.Tally.SecondsAlive = hero.IsDead ? 0 : hero.Tally.SecondsAlive + 1;
            Review(hero);
        }
    });

    /// <summary>
    /// The hero must have a seat, for the seat is used without a check.
    /// </summary>
    public void Review(Contender hero)
    {
        var (seat, earned) = (hero.Seat!, hero.Tally.Achievements);
        foreach (var row in Tables.BattleAchievement.Rows)
        {
            // A row without a measure yields null, and a comparison with null is false, so the
            // negation skips it. With a goal of 5 kills, 4 are skipped and the fifth earns it.
            if (earned.Contains(row.Id) || !(Measures.GetValueOrDefault(row.Id)?.Invoke(hero) >= row.ConditionValue1))
                continue;

            earned.Add(row.Id);
            Audience.Tell(seat, new BattleAchievementGet { HeroIndex = hero.Index, BattleAchievementId = row.Id });
        }

        // Credits count once in a battle: after the first gain the count is no longer 0. Until
        // then each review tries again, and Count turns away a quest of another category.
        if (hero.Tally.SeasonQuestCount == 0 && hero.Tally.CreditsEarned >= seat.Standings.QuestThreshold)
            Count(hero, eSeasonQuestCategory.CreditCollectCredit);
    }

    /// <summary>Counts for the player's season quest, if it is of that category and not yet complete.</summary>
    public void Count(Contender hero, eSeasonQuestCategory category, int amount = 1)
    {
        if (hero.Seat is not { IsSettled: false, Standings: var quest } seat || quest.QuestCategory != category)
            return;

        var tally = hero.Tally;
        // Only what is missing is added. With a goal of 10, 7 from before and 2 from this battle,
        // an amount of 3 adds 1. A complete quest leaves less than 1, and nothing is sent.
        var added = Math.Min(amount, quest.QuestGoal - quest.QuestCount - tally.SeasonQuestCount);
        if (added < 1)
            return;

        tally.SeasonQuestCount += added;
        Audience.Tell(seat, new SeasonQuestAddCnt
        {
            AddCnt = added,
            ThisBattleAddCnt = tally.SeasonQuestCount,
            SeasonQuestInfoCnt = quest.QuestCount + tally.SeasonQuestCount,
        });
    }

    /// <param name="odds">The chance of a find, and how many are found.</param>
    public void Search(Contender hero, eSeasonQuestCategory category, float[] odds)
    {
        // Odds that are not a pair find nothing. The draw is below 1, so a chance of 1 always
        // succeeds and a chance of 0 never does. The cast drops any fraction of the count.
        if (odds is [var chance, var count] && Random.NextSingle() < chance)
            Count(hero, category, (int)count);
    }

    void Note(Protocol message)
    {
        if (message is OrbTakeA orb && Tables.Orb.GetData(orb.OrbId)?.OrbType == (int)eOrbType.MaxHp)
            Count(Battle.FindHero(orb.HeroIndex)!, eSeasonQuestCategory.HpMaxUpInBattle);

        if (message is not AttackDamageA attack)
            return;

        // One attack can hit several targets, and each has its own verdict. The parry goes to the
        // target who made it, not to the attacker.
        foreach (var verdict in attack.AttackDamageTargets)
        {
            if (verdict.AttackResultType == eAttackResultType.Parrying && Battle.FindHero(verdict.TargetIndex) is { } defender)
            {
                defender.Tally.Parries++;
                Count(defender, eSeasonQuestCategory.Parring);
            }
        }
    }
}
