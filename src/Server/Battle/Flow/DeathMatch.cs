/*
 * Scores a battle in which each death gives points to the other team and the dead come back after
 * a delay. Describe adds the points of a death, and AfterDeath then checks whether the score,
 * sudden death or a wiped-out team ends the battle. Step brings back those whose time has come,
 * while KeepTime runs beside it as a timeline and ends the battle by the clock. Scores and
 * IsSuddenDeath are shared by these paths and are also sent to returning players.
 */
using TolvanBattle;

namespace Server;

/// <summary>Two teams score by each other's deaths, and the dead are reborn.</summary>
sealed class DeathMatch(Battle battle) : Contest(battle)
{
    const float SuddenDeathSeconds = 60;

    /// <summary>A client's clock is late by the way of the answer that set it. It, too, must have run out before the end.</summary>
    const float GraceSeconds = 0.5f;

    /// <summary>
    /// The teams are fixed when the contest is made, so the battle's heroes must be known by then.
    /// ScoreOf fails for a team that is not among these keys.
    /// </summary>
    public Dictionary<sbyte, int> Scores { get; } =
        battle.Heroes.Select(hero => hero.Team).Distinct().ToDictionary(team => team, _ => 0);

    public bool IsSuddenDeath { get; private set; }

    public override int WorstOpenRank => 2;

    public override int ShopGroup => Battle.Map.TeamMatchCreditShopGroupId;

    /// <summary>The clients play their banner after the end.</summary>
    protected override TimeSpan Pause => TimeSpan.Zero;

    protected override IEnumerable<IGrouping<sbyte, Contender>> Contestants => Battle.Heroes.GroupBy(hero => hero.Team);

    public override void Start()
    {
        // With a limit of zero or less no clock runs, and so there is no sudden death either.
        if (Battle.Map.TeamMatchTimeLimit > 0)
            Rules.Timeline.Start(KeepTime());
    }

    public override void Step()
    {
        foreach (var hero in Battle.Heroes)
        {
            if (hero.IsDead && !IsOutForGood(hero) && hero.Death!.RebirthTime <= Now)
                BringBack(hero);
        }

        // A hero who leaves while he waits for rebirth becomes out for good without a new death,
        // so this is checked at each step too.
        if (Battle.Heroes.Exists(IsOutForGood))
            DecideIfWipedOut();
    }

    public override void Describe(Contender victim, Contender? killer, DeadCharacter death)
    {
        var factors = Battle.Factors;
        int[][] bonuses =
        [
            factors.TeamDeathmatchRuleRetireScoreBonus1,
            factors.TeamDeathmatchRuleRetireScoreBonus2,
            factors.TeamDeathmatchRuleRetireScoreBonus3,
        ];
        // The bonuses add up. With pairs [3, 1] and [5, 2], a victim with five kills in this life
        // is worth 3 points above the base, and one with four kills 1. An array that is not a pair
        // adds nothing. Rebirth clears the count of kills.
        var points = factors.TeamDeathmatchRuleRetireScore
            + bonuses.Sum(bonus => bonus is [var streak, var extra] && victim.Tally.KillsThisLife >= streak ? extra : 0);

        // The keys are copied first, so that the scores are not written while their dictionary is
        // being walked.
        foreach (var team in Scores.Keys.Where(team => team != victim.Team).ToList())
            Scores[team] += points;

        // Without a killer the other team still has its points, and only the personal score goes
        // to nobody.
        killer?.Tally.Score += points;
        (death.AddDeathMatchScore, death.TeamDeathMatchScores) = (points, Scores);
    }

    public override void AfterDeath(Contender victim)
    {
        victim.Strip();
        // This reads the scores after Describe has added the points of this death. In sudden death
        // a single death is enough.
        if (IsSuddenDeath || Scores.Values.Max() >= Battle.Map.TeamMatchWinScore)
            DecideNow();
        else
            DecideIfWipedOut();
    }

    protected override int ScoreOf(sbyte team) => Scores[team];

    bool IsOutForGood(Contender hero) => hero.IsDead && (hero.HasLeft || Battle.Map.TeamMatchRebirthDelayTime <= 0);

    void DecideIfWipedOut()
    {
        // False sorts before true, so the team that can still fight comes first and wins, whatever
        // the score.
        if (Contestants.Any(team => team.All(IsOutForGood)))
            Decide(Contestants.OrderBy(team => team.All(IsOutForGood)));
    }

    IEnumerator<float> KeepTime()
    {
        while (Battle.Elapsed < Battle.Map.TeamMatchTimeLimit + GraceSeconds)
            yield return Timeline.NextStep;

        // Fewer distinct scores than teams means a tie: 20 to 20 gives one value for two teams. If
        // the extra time runs out as well, DecideNow breaks the tie by hit points left, then by
        // kills.
        if (Scores.Values.Distinct().Count() < Scores.Count)
        {
            IsSuddenDeath = true;
            Audience.TellAll(new BattleNotice { BattleNoticeType = eBattleNoticeType.SuddenDeath });
            yield return SuddenDeathSeconds;
        }

        DecideNow();
    }

    void BringBack(Contender hero)
    {
        Rebirth(hero);

        // Every client adds this buff by itself.
        hero.Buffs.Add(Battle.Factors.TeamRebirthImmortalConditionEffectId);
    }
}
