namespace Server;

/// <summary>
/// Sets the pace of a battle royal through its bots. Left to themselves they would wipe each other out in the first minute,
/// and since they open no chests they would fall behind the players ever after.
/// </summary>
sealed class BotTemper(Battle battle) : Duty(battle)
{
    /// <summary>What bots and monsters do to a bot while no death is due.</summary>
    const float SparringShare = 0.04f;

    /// <summary>Added to that for each hero who is alive beyond the plan.</summary>
    const float SharePerOverdueDeath = 0.5f;

    public override void Start()
    {
        if (Battle.Contest is not BattleRoyal)
            return;

        foreach (var bot in Battle.Heroes.Where(hero => hero.IsBot))
            Rules.Timeline.Start(Forage(bot));
    }

    public float ShareOf(IFighter attacker, IFighter target) => (attacker, target) switch
    {
        (not Contender { IsBot: false }, Contender { IsBot: true }) when Battle.SafeZone.Present is not null =>
            Math.Min(SparringShare + SharePerOverdueDeath * OverdueDeaths(), 1),
        (Contender { IsBot: true } bot, Contender { IsBot: false }) => bot.Strength * Planned(Battle.MapRules.BotGrowth),
        _ => 1,
    };

    /// <summary>Orbs stand in for what a player would find on the way.</summary>
    IEnumerator<float> Forage(Contender bot)
    {
        while (!bot.IsDead)
        {
            yield return Battle.Rates.BotOrbSeconds * (0.5f + Random.NextSingle());
            Battle.Orbs.HandOut(bot, [Random.Pick(Battle.Rates.BotOrbs)]);
        }
    }

    float OverdueDeaths()
    {
        var planned = Planned(Battle.MapRules.Survivors) * Battle.Heroes.Count;
        return Math.Max(Battle.Heroes.Count(hero => hero.IsStanding) - planned, 0);
    }

    /// <summary>The present value of a figure that is given for the start and for the end of each step of the zone.</summary>
    float Planned(float[] figures) => Battle.SafeZone.Present is { ReductionDataStep: var step }
        ? float.Lerp(figures[step - 1], figures[step], Battle.SafeZone.StepProgress)
        : 1;
}
