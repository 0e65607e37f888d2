/*
 * Puts a play item's area on the ground and runs its effect over time. Lay announces the area,
 * then hands the timeline one of three iterators, Heal, Poison or Collapse, which yield the wait
 * before their next step. They look up who is inside anew at each tick, so fighters may walk in or
 * out. The changes of hit points go through HealthRules.
 */
using System.Numerics;
using Brimzel.Design;
using Tolvan;
using TolvanBattle;

namespace Shared;

/// <summary>The areas that play items leave on the ground, and what they do to the hit points of those inside.</summary>
public sealed class AreaRules(BattleRules battle)
{
    short lastIndex;

    /// <summary>Announces the area and starts its ticks.</summary>
    public MapAreaBuffInfo Lay(IFighter user, PlayItem item, eAreaBuffType type, Vector2 centre)
    {
        var area = new MapAreaBuffInfo
        {
            Index = ++lastIndex,
            BuffType = type,
            DataId = item.Id,
            PosX = centre.X,
            PosZ = centre.Y,
            ExpireTime = battle.Now.AddSeconds(item.DurationTime),
            OwnerTeam = user.Team,
        };
        battle.Deliver(new AreaBuffAdd { AreaBuff = area });

        // A heal or poison area whose item has no area values falls to the last arm: it is
        // announced and returned, but never ticks.
        var ticks = type switch
        {
            eAreaBuffType.Heal when battle.Host.AreaValues(item) is { } values => Heal(user, values, centre, area.ExpireTime),
            eAreaBuffType.Cloudkill when battle.Host.AreaValues(item) is { } values => Poison(user, values, centre),
            eAreaBuffType.Blackhole => Collapse(user, item, centre),
            _ => null,
        };
        if (ticks is not null)
            battle.Timeline.Start(ticks);

        return area;
    }

    IEnumerator<float> Heal(IFighter user, PlayItem item, Vector2 centre, DateTime end)
    {
        while (battle.Now < end)
        {
            // Sent hero by hero, since the overload for a list leaves out the invincible even when
            // it heals.
            foreach (var hero in battle.TeamWithin(user, centre, item.GuideUiPointerLength / 2))
                battle.Health.SendBuffHp(hero, item.Variable1, eHpChangeType.AreaBuffHeal);

            yield return item.Variable2;
        }
    }

    IEnumerator<float> Poison(IFighter user, PlayItem item, Vector2 centre)
    {
        yield return Timeline.NextStep;

        var interval = item.Variable3;
        // The cast drops a part interval: 5 seconds at 2 a tick give 2 ticks.
        for (var ticks = (int)(item.DurationTime / interval); ticks > 0; ticks--)
        {
            // The overload for a list would deliver a message even with nobody in it.
            if (battle.EnemiesWithin(user, centre, item.GuideUiPointerLength / 2) is { Count: > 0 } enemies)
                battle.Health.SendBuffHp(enemies, -item.Variable1, eHpChangeType.AreaBuffCloudkill, user.Index);

            yield return interval;
        }
    }

    /// <summary>A black hole spares nobody, not even its user.</summary>
    IEnumerator<float> Collapse(IFighter user, PlayItem item, Vector2 centre)
    {
        yield return item.PreDelayTime;

        foreach (var victim in battle.Living(fighter => fighter.IsWithin(centre, item.GuideUiPointerLength / 2)))
        {
            // Variable1 is the share kept: at 0.25, a victim with 200 points loses 150.
            var loss = victim.HitPoint - victim.HitPoint * item.Variable1;
            battle.Health.SendBuffHp(victim, -loss, eHpChangeType.AreaBuffBlackhole, user.Index);
        }
    }
}
