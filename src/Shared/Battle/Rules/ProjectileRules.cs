/*
 * Keeps the projectiles in flight and settles the hits that clients report for them.
 * CrateProjectile works out start, flight time and number of hits and adds the projectile to
 * Flying, leaving it to the caller to announce it. Settle finds it there again, uses up one hit,
 * judges each reported target and delivers one answer for all of them.
 */
using System.Numerics;
using Brimzel.Design;
using Tolvan;
using TolvanBattle;

namespace Shared;

/// <summary>What special skills throw: how long it flies, and what it does to those it meets. It cannot be guarded.</summary>
public sealed class ProjectileRules(BattleRules battle)
{
    const float NoDistance = 0.00001f;

    public SpawnedObjects<ProjectileInfo> Flying { get; } = new(projectile => projectile.ExpireTime);

    /// <returns>False when there is no such projectile.</returns>
    public bool Settle(ProjectileHitQ request)
    {
        // All four lookups come before any change, so a refused report costs the projectile
        // nothing.
        if (Flying.Find(request.ProjectileIndex) is not { } projectile
            || battle.Host.Find(projectile.UseCharacterIndex) is not { } owner
            || battle.Tables.Projectile.GetData(projectile.DataId) is not { } row
            || battle.Tables.HitReference.GetData(row.HitReference) is not { } hit)
        {
            return false;
        }

        // One report uses up one hit, however many targets it names. With a count of 2, the first
        // report leaves it flying and the second removes it.
        projectile.HpCnt--;
        var isSpent = projectile.HpCnt < 1;
        if (isSpent)
            Flying.Remove(projectile.Index);

        List<IFighter> fullyStacked = [];
        // ToList makes the judging happen now. Judge lowers health and fills fullyStacked, and a
        // lazy sequence would leave that list empty for the loop below.
        var units = battle.FindAll(request.CharacterIndexs).Select(target => Judge(hit, owner, target, fullyStacked)).ToList();
        var answer = new ProjectileHitA
        {
            ProjectileIndex = projectile.Index,
            RemoveProjectile = isSpent,
            UseCharacterIndex = owner.Index,
            HitReferenceId = hit.Id,
            ProjectileHitUnits = units,
        };

        foreach (var target in fullyStacked)
            battle.Conditions.TakeHold(target, hit.ConditionEffectIndex);

        battle.Deliver(answer);
        return true;
    }

    /// <param name="ahead">How far towards the target it starts.</param>
    internal ProjectileInfo CrateProjectile(IFighter owner, Projectile row, Vector2 from, Vector2 to, float angle, float ahead)
    {
        // Normalising a zero vector gives no usable direction, hence the least distance.
        if (ahead > 0 && Vector2.Distance(from, to) >= NoDistance)
            from += Vector2.Normalize(to - from) * ahead;

        var isBomb = row.DestroyType == (int)eProjectileDestroyType.Bomb;
        // A bomb ends at its target, measured from the start after it was moved ahead. From (0, 0)
        // to (0, 10) with 2 ahead, it flies 8, unless the row's maximum is shorter.
        var flight = isBomb ? Math.Min(Vector2.Distance(from, to), row.MaxDistance) : row.MaxDistance;

        // A hit count below one in the row stands for no practical limit. The lifetime is distance
        // over speed: 8 units at a speed of 4 last 2 seconds.
        return Flying.Add(index => new ProjectileInfo
        {
            Index = index,
            DataId = row.Id,
            PosX = from.X,
            PosZ = from.Y,
            Angle = angle,
            HpCnt = row.HpCnt < 1 ? int.MaxValue : row.HpCnt,
            ExpireTime = battle.Now.AddSeconds(flight / row.Speed),
            UseCharacterIndex = owner.Index,
        });
    }

    ProjectileHitUnit Judge(HitReference hit, IFighter owner, IFighter target, List<IFighter> fullyStacked)
    {
        var unit = new ProjectileHitUnit
        {
            CharacterIndex = target.Index,
            AttackResultType = eAttackResultType.IsInvincibility,
            CurrentHp = target.HitPoint,
            TargetStamina = target.Stamina,
        };
        // The unit already holds the target's present health and stamina, so it can go back as it
        // is.
        if (battle.IsInvincible(target))
            return unit;

        unit.TargetStamina = DamageRules.StaminaAfterGuard(hit, owner, target);
        // The transformed target loses stamina as if it guarded, but neither health nor a
        // condition stack is touched.
        if (target.Has(eAbnormal.HalberdLegendSkillTransform))
        {
            unit.AttackResultType = eAttackResultType.HalberdLegendSkillTransform_Sheild;
            return unit;
        }

        unit.AttackResultType = hit.DamageEffectIndex > 0
            ? battle.Damage.DrawEffect(hit, target)
            : eAttackResultType.AttackSuccess_Hit;
        unit.Damage = hit.DamageVariable * DamageRules.WeaponDamage(owner);
        // The answer tells the health that Leave returns, not the plain difference.
        unit.CurrentHp = battle.Leave(target, target.HitPoint - unit.Damage);
        unit.GearBuffStackCnt = battle.Conditions.StackAfter(hit, target, fullyStacked);
        return unit;
    }
}
