/*
 * Fills a hero's fever gauge when it is hit or guards, and sets off the weapon's fever effect once
 * the gauge is full. Both ways in lead to Gain, which adds the points, lets CheckFullFever trigger
 * Burst, and then stores the new count. Burst picks the effect by the gear's fever type: a buff, a
 * drawn prize, a strike on the enemies around, or a message alone.
 */
using Brimzel.Design;
using Tolvan;
using TolvanBattle;

namespace Shared;

/// <summary>A hero's fever gauge: what fills it, and what the weapon does when it is full.</summary>
public sealed class FeverRules(BattleRules battle)
{
    public bool IsFull(int points) => points >= battle.Factors.FeverPointMax;

    /// <returns>The points that the target has now.</returns>
    public int BeHitHeroAddFeverPoint(IFighter target) => Gain(target, share: 1);

    /// <inheritdoc cref="BeHitHeroAddFeverPoint"/>
    public int GuardHeroAddFeverPoint(IFighter target) => Gain(target, battle.Factors.FeverPointRateGuard);

    /// <summary>Sets off what the weapon does at a full gauge, if these points fill it.</summary>
    public bool CheckFullFever(IFighter owner, int feverPoint)
    {
        if (!IsFull(feverPoint))
            return false;

        // The gauge is not emptied here. A caller that gets true has to store zero itself, as Gain
        // does.
        Burst(owner);
        return true;
    }

    void Burst(IFighter hero)
    {
        if (hero.Hero?.Gear is not { } gear)
            return;

        // A prize that cannot be drawn or a hit that is not in the table matches no case, so
        // nothing is sent, yet the gauge still counts as spent.
        switch ((eGearFeverType)gear.FeverType)
        {
            case eGearFeverType.Buff:
                battle.Conditions.SendCharacterBuffAdd([hero], gear.FeverReferenceIndex);
                break;
            case eGearFeverType.ItemSelect when battle.Tables.FeverItemSelect.RandomSelect(battle.Host.Random) is { } prize:
                Award(hero, prize);
                break;
            case eGearFeverType.HitReference when battle.Tables.HitReference.GetData(gear.FeverReferenceIndex) is { } hit:
                StrikeAround(hero, hit, gear.FeverReferenceValue);
                break;
            case eGearFeverType.CoolTimeZero:
                battle.Deliver(new FeverCommon { HeroIndex = hero.Index, FeverType = gear.FeverType });
                break;
        }
    }

    int Gain(IFighter target, float share)
    {
        if (target.Hero is not { Gear: { FeverPointNonAttack: >= 1 } gear } hero)
            return target.FeverPoint;

        // The cast rounds down: half of 5 points adds 2.
        var points = target.FeverPoint + (int)(share * gear.FeverPointNonAttack);
        if (CheckFullFever(target, points))
            points = 0;

        hero.SetFeverPoint(points);
        return points;
    }

    void Award(IFighter hero, FeverItemSelect prize)
    {
        var type = (byte)prize.Type;
        battle.Deliver(new FeverItemGet { DoHeroIndex = hero.Index, FeverItemType = type, ReferenceId = prize.ReferenceId });

        // A prize of another type ends with the message above.
        if (type == (byte)eFeverItemSelectType.Orb)
            battle.Goods.SendOrbTakeA(hero, prize.ReferenceId);
        else if (type == (byte)eFeverItemSelectType.ConditionEffect)
            battle.Conditions.SendCharacterBuffAdd([hero], prize.ReferenceId);
    }

    void StrikeAround(IFighter hero, HitReference hit, float radius)
    {
        // Worked out once for all targets. A count of 0 keeps the bonus for many targets out, and
        // no attack number means no bonus for a particular attack.
        var damage = battle.Damage.CalcAttackDamage(eAttackNum.None, hit, hero, targetCount: 0)
            * battle.Damage.CalcAttackDamageRate(hero);

        battle.Deliver(new FeverHitReference
        {
            HeroIndex = hero.Index,
            HeroPosX = hero.Place.X,
            HeroPosZ = hero.Place.Y,
            HitReferenceId = hit.Id,
            HitReferenceUnits = battle.EnemiesWithin(hero, hero.Place, radius).ConvertAll(Judge),
        });

        // Runs for each enemy while the message is being built, so hit points are settled before
        // it is delivered.
        FeverHitReferenceUnit Judge(IFighter target)
        {
            // Invincibility is asked first, so such a target neither guards nor parries.
            var result = battle.IsInvincible(target)
                ? eAttackResultType.IsInvincibility
                : battle.Damage.GetAttackResultType(hit, hero, target, hit.CanParrying == 1);
            // Results from AttackFail upward, a guard among them, cost no hit points.
            var taken = result < eAttackResultType.AttackFail ? damage : 0;

            return new FeverHitReferenceUnit
            {
                CharacterIndex = target.Index,
                AttackResultType = result,
                Damage = taken,
                CurrentHp = battle.Leave(target, Math.Max(target.HitPoint - taken, 0)),
            };
        }
    }
}
