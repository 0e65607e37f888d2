using System.Numerics;
using Brimzel.Design;

namespace Server;

/// <summary>
/// How far and how often an actor can have moved, dashed and struck by now. Every limit lies well above what a client can do,
/// and the time for which a slow line holds its reports back is made good. Bench "match.honest" shows how near honest play comes to
/// the actor's own rows.
/// </summary>
sealed class Pace(Actor actor, Battle battle)
{
    /// <summary>Lunges, pushes and pulls come on top of running.</summary>
    const float SpeedLeeway = 1.5f;

    const float MetresOfADash = 8;

    /// <summary>Light gear and abilities shorten a dash's cool time, but never to this share.</summary>
    const float LeastCoolShare = 0.4f;

    const float AttacksPerSecond = 3.5f;

    /// <summary>What the rows allow is counted, but not held against anybody.</summary>
    const float Boundless = 1000;

    const float BlowsPerSecondOfAMonster = 1;

    /// <summary>One swing may meet a row of ice walls, and more than once.</summary>
    const float KnocksPerSecond = 12;

    /// <summary>For so long after a warp its driver may still report the place that it has left.</summary>
    static readonly TimeSpan WarpPatience = TimeSpan.FromSeconds(3);

    readonly Allowance metres = new(battle.Clock, battle.Factors.SpeedMax.Max() * SpeedLeeway, reserve: 25, Allowance.LongestLag);
    readonly Allowance dashSeconds = new(battle.Clock, perSecond: 1, reserve: 3, Allowance.LongestLag);
    readonly Allowance attacks = new(battle.Clock, AttacksPerSecond, reserve: 5, Allowance.LongestLag);
    readonly Allowance knocks = new(battle.Clock, KnocksPerSecond, reserve: 20, Allowance.LongestLag);

    (Vector2 Place, DateTime Until) departure;

    public Allowance Metres { get; } = new(battle.Clock, actor.Speed, Boundless, Allowance.LongestLag);

    /// <summary>Of cool time.</summary>
    public Allowance DashSeconds { get; } = new(battle.Clock, perSecond: 1, Boundless, Allowance.LongestLag);

    public Allowance Blows { get; } = new(battle.Clock, BlowsPerSecondOf(actor, battle), Boundless, Allowance.LongestLag);

    /// <summary>Its driver has been heard of.</summary>
    public void Refill()
    {
        Metres.PerSecond = actor.Speed;
        Metres.Refill();
        DashSeconds.Refill();
        Blows.Refill();
        metres.Refill();
        dashSeconds.Refill();
        attacks.Refill();
        knocks.Refill();
    }

    /// <summary>To be called before the server itself puts the actor elsewhere.</summary>
    public void Depart() => departure = (actor.Place, battle.Now + WarpPatience);

    /// <summary>Whether the report was sent before its driver heard of a warp.</summary>
    public bool IsStale(Vector2 claimed)
    {
        if (battle.Now < departure.Until && Vector2.Distance(claimed, departure.Place) < Vector2.Distance(claimed, actor.Place))
            return true;

        departure = default;
        return false;
    }

    /// <returns>The claimed place, or as far towards it as the actor can have come.</returns>
    public Vector2 Approach(Vector2 claimed)
    {
        var distance = Vector2.Distance(actor.Place, claimed);
        var covered = (float)metres.TakeUpTo(distance);
        Metres.TakeUpTo(covered);
        return covered < distance ? Vector2.Lerp(actor.Place, claimed, covered / distance) : claimed;
    }

    public bool TryDash(HeroBuild hero, PlayItem dash)
    {
        var buffs = actor.Buffs.Stat;
        var coolTime = buffs.FixedDashCoolTime > 0 ? buffs.FixedDashCoolTime : dash.CoolTime * Math.Min(buffs.DashCoolTime, 1);
        if (!dashSeconds.TryTake(coolTime * LeastCoolShare))
            return false;

        metres.Add(MetresOfADash);
        DashSeconds.TakeUpTo(hero.CoolTimeOf(dash));
        Metres.Add(hero.DistanceOf(dash));
        return true;
    }

    public void RenewDash() => DashSeconds.Add(Boundless);

    public bool TryAttack(eAttackNum attack) =>
        attacks.TryTake(1) && Blows.TryTake(1 / (actor.Hero?.QuickeningOf(attack) ?? 1));

    /// <summary>A blow at a wall or a gate.</summary>
    public bool TryKnock() => knocks.TryTake(1);

    static float BlowsPerSecondOf(Actor actor, Battle battle) =>
        battle.Tables.WeaponPace.GetData((int?)actor.Hero?.Family ?? 0)?.BlowsPerSecond ?? BlowsPerSecondOfAMonster;
}
