using System.Numerics;
using Brimzel.Design;

namespace Server;

/// <summary>
/// How far and how often an actor can have moved, dashed and struck by now. Each reserve is half as large again as the most that
/// honest play needs on a bad line, which Bench "match.honest" shows.
/// </summary>
sealed class Pace(Actor actor, Battle battle)
{
    const float MetresInReserve = 15;
    const float DashSecondsInReserve = 4;
    const float BlowsInReserve = 4.4f;
    const float BlowsPerSecondOfAMonster = 1.25f;

    /// <summary>One swing may meet a row of ice walls, and more than once.</summary>
    const float KnocksPerSecond = 12;

    /// <summary>For so long after a warp it may still strike from the place that it has left.</summary>
    const double StrikeSeconds = 3;

    /// <summary>Metres that it may have run from where a warp has put it before its driver's first report.</summary>
    const float FirstSteps = 3;

    readonly Allowance knocks = new(battle.Clock, KnocksPerSecond, reserve: 20, Allowance.LongestLag);

    (Vector2 Place, DateTime Time) departure;

    /// <summary>When the last report from before the warp must have arrived; null until its driver is heard of again.</summary>
    DateTime? latestEcho;

    /// <summary>Where it stood before a warp of which its driver may not have heard yet.</summary>
    public Vector2? Departure => (battle.Now - departure.Time).TotalSeconds < StrikeSeconds ? departure.Place : null;

    public Allowance Metres { get; } = new(battle.Clock, actor.Speed, MetresInReserve, Allowance.LongestLag);

    /// <summary>Of cool time.</summary>
    public Allowance DashSeconds { get; } = new(battle.Clock, perSecond: 1, DashSecondsInReserve, Allowance.LongestLag);

    public Allowance Blows { get; } = new(battle.Clock, BlowsPerSecondOf(actor, battle), BlowsInReserve, Allowance.LongestLag);

    /// <summary>Its driver has been heard of.</summary>
    public void Refill()
    {
        Metres.PerSecond = actor.Speed;
        Metres.Refill();
        DashSeconds.Refill();
        Blows.Refill();
        knocks.Refill();
    }

    /// <summary>To be called before the server itself puts the actor elsewhere.</summary>
    public void Depart() => (departure, latestEcho) = ((actor.Place, battle.Now), null);

    /// <summary>Its driver has been away, and hears of a warp only now.</summary>
    public void Return() => latestEcho = null;

    /// <summary>Whether the report was sent before its driver heard of a warp.</summary>
    public bool IsStale(Vector2 claimed)
    {
        latestEcho ??= battle.Now.AddSeconds(Allowance.LongestLag);
        var distance = Vector2.Distance(claimed, actor.Place);
        if (departure != default && battle.Now < latestEcho
            && distance > FirstSteps && Vector2.Distance(claimed, departure.Place) < distance)
        {
            return true;
        }

        departure = default;
        return false;
    }

    /// <returns>The claimed place, or as far towards it as the actor can have come.</returns>
    public Vector2 Approach(Vector2 claimed)
    {
        var distance = Vector2.Distance(actor.Place, claimed);
        var covered = (float)Metres.TakeUpTo(distance);
        return covered < distance ? Vector2.Lerp(actor.Place, claimed, covered / distance) : claimed;
    }

    public bool TryDash(HeroBuild hero, PlayItem dash)
    {
        if (!DashSeconds.TryTake(hero.CoolTimeOf(dash)))
            return false;

        Metres.Add(hero.DistanceOf(dash));
        return true;
    }

    public void RenewDash() => DashSeconds.Add(DashSecondsInReserve);

    public bool TryAttack(eAttackNum attack)
    {
        if (!Blows.TryTake(1 / (actor.Hero?.QuickeningOf(attack) ?? 1)))
            return false;

        // Monsters leap at their prey, and report no use of a skill.
        if (!actor.IsHero && attack >= eAttackNum.SpecialSkill1 && actor.SkillOf(attack) is { } leap)
            Metres.Add(Hits.ReachOf(leap));

        return true;
    }

    /// <summary>A blow at a wall or a gate.</summary>
    public bool TryKnock() => knocks.TryTake(1);

    static float BlowsPerSecondOf(Actor actor, Battle battle) =>
        battle.Tables.WeaponPace.GetData((int?)actor.Hero?.Family ?? 0)?.BlowsPerSecond ?? BlowsPerSecondOfAMonster;
}
