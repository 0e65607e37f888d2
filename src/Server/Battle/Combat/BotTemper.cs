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

    /// <summary>
    /// The part of a blow on a player that the player's bot team-mates take. They draw most of the blows, and while they only
    /// sparred they were a shield that never broke.
    /// </summary>
    const float MateExposure = 0.45f;

    /// <summary>What those team-mates do to rivals at least, so that a fight at the player's side can be won by them too.</summary>
    const float MateShare = 0.15f;

    public override void Start()
    {
        if (Battle.Contest is not BattleRoyal)
            return;

        foreach (var bot in Battle.Heroes.Where(hero => hero.IsBot))
            Rules.Timeline.Start(Forage(bot));
    }

    public float ShareOf(IFighter attacker, IFighter target) => (attacker, target) switch
    {
        (Contender { IsBot: false }, _) => 1,
        (Contender bot, Contender { IsBot: false }) => ShareOnPlayers(bot),
        (_, Contender { IsBot: true } victim) when Battle.SafeZone.Present is not null =>
            Math.Max(PacedShare(), LeastShare(attacker as Contender, victim)),
        _ => 1,
    };

    float ShareOnPlayers(Contender bot) => bot.Strength * Planned(Battle.MapRules.BotGrowth);

    float PacedShare() => Math.Min(SparringShare + SharePerOverdueDeath * OverdueDeaths(), 1);

    /// <summary>A fight with a player's team is always in earnest.</summary>
    /// <param name="bot">Null for a monster.</param>
    float LeastShare(Contender? bot, Contender victim)
    {
        if (bot is null)
            return 0;

        if (IsPlayersMate(victim))
            return MateExposure * ShareOnPlayers(bot);

        return IsPlayersMate(bot) ? MateShare : 0;
    }

    bool IsPlayersMate(Contender bot) => Battle.Seats.Exists(seat => seat.Hero.Team == bot.Team);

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
