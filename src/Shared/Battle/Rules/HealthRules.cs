using Tolvan;
using TolvanBattle;

namespace Shared;

/// <summary>The changes of hit points that are no verdict of a hit: heals, burns, thorns, auras and areas.</summary>
public sealed class HealthRules(BattleRules battle)
{
    /// <summary>Nothing is sent for the dead, nor for harm to the invincible.</summary>
    public void SendBuffHp(IFighter target, float change, eHpChangeType type, short cause = BattleRules.Nobody)
    {
        if (target.IsDead || (change < 0 && battle.IsInvincible(target)))
            return;

        if (target.HitPoint + change <= 0)
            battle.Passives.Disturb(target);

        battle.Deliver(new BuffHp { ChangeHpInfos = [Entry(target, change, type, cause)] });
    }

    /// <summary>One message for all. The invincible are left out even of a heal.</summary>
    public void SendBuffHp(IEnumerable<IFighter> targets, float change, eHpChangeType type, short cause = BattleRules.Nobody) =>
        battle.Deliver(new BuffHp
        {
            ChangeHpInfos = [.. targets
                .Where(target => !target.IsDead && !battle.IsInvincible(target))
                .Select(target => Entry(target, change, type, cause))],
        });

    /// <summary>Heals a fighter, by its own doing, for a share of its most hit points.</summary>
    public void HealShare(IFighter target, float share, eHpChangeType type) =>
        SendBuffHp(target, target.HitPointMax * share, type, target.Index);

    /// <summary>One second of burning, if the fighter burns.</summary>
    public void Burn(IFighter target)
    {
        if (target.BuffStat.BurnDamagePerSec > 0)
            SendBuffHp(target, Vitals.BurnChange(target.BuffStat, target.Hero?.Current), eHpChangeType.BuffDamage);
    }

    ChangeHpInfo Entry(IFighter target, float change, eHpChangeType type, short cause)
    {
        if (change > 0 && target.Has(eAbnormal.Bleed))
            change = 0;

        var hitPoint = battle.Leave(target, Math.Min(target.HitPointMax, target.HitPoint + change));
        return new ChangeHpInfo(target.Index, change, hitPoint, type, cause);
    }
}
