/*
 * Applies the server's results to hit points, stamina and hyper armour, then hands over to the
 * reaction or to death. Three SetDamage overloads serve melee and area strikes, losses without a
 * blow, and projectiles or fever hits. The first and last pack the hit into a Strike, which
 * carries the old hit points to the display code, so it has to be built before HitPoint is
 * overwritten. A lethal result goes to ChangeDeadState and skips the reaction; otherwise
 * ReactToMelee or ReactToMissile decides whether the condition stack is recorded.
 */
using Tolvan;
using static Tolvan.eAttackResultType;
using HitReference = Brimzel.Design.HitReference;

namespace Brimzel.Character;

// The server judges every hit. Here its verdict is written down.
public abstract partial class Character
{
    /// <summary>
    /// Passed to SetTimeScale together with LastKillSeconds; 0.1 is a tenth of normal speed.
    /// </summary>
    const float LastKillTimeScale = 0.1f;
    const float LastKillSeconds = 2;

    /// <summary>The verdict on a melee attack or an area strike.</summary>
    public void SetDamage(
        eAttackResultType result, float hp, float damage, float attackerStamina, float targetStamina, Character attacker,
        float targetHyperArmor, sbyte gearBuffStackCnt, eAttackNum attackNum, eAttackCritical criticalType, bool parriedAttack,
        int hitReferenceId)
    {
        // Without a row for the id nothing is written, neither hit points nor stamina.
        if (IsDead || HitReferenceData.Instance.GetData(hitReferenceId) is not { } row)
            return;

        (attacker as Hero)?.SyncInfo.Stamina = attackerStamina;
        CountDamage(damage);
        // Guard, Parrying and IsInvincibility also count as a success for the attacker, since just
        // the three misses are left out.
        if (result is not (AttackFail or Dodge or RangeFail))
            CreditAttacker(attacker);

        // HitPoint still holds the old value here. Going from 120 to 90, the strike keeps PreHP
        // 120 and the hit filter later gets 30 / 120 = 0.25.
        var strike = new Strike(row, HitPoint, damage, eHpChangeType.AttackDamage, attacker, attackNum, criticalType);
        // A result of -15 is stored as 0 for a monster and as -15 for others. The death test below
        // uses the raw value, so both die.
        HitPoint = characterType == eCharacterType.Monster ? MathF.Max(hp, 0) : hp;
        if (this is Hero hero)
        {
            // Stored before the reaction, because HoldGuard decides by this stamina whether the
            // guard breaks.
            hero.Stat.HyperArmor = targetHyperArmor;
            hero.SyncInfo.Stamina = targetStamina;
        }

        if (hp <= 0)
        {
            DieOf(strike);
            SlowDownForLastKill();
            return;
        }

        // HyperArmor and IsInvincibility are not in this list, so such hits do not draw the
        // character to the attacker.
        if (result is AttackSuccess_Hit or AttackSuccess_EffectHit or Guard or Parrying or ParryFailGuard
            or HalberdLegendSkillTransform_Sheild)
        {
            TurnOnAttacker(attacker);
        }

        if (ReactToMelee(result, strike, attacker, parriedAttack))
            RecordConditionStack(row, gearBuffStackCnt);
    }

    /// <summary>A loss of hit points without a blow: the shrinking zone, burning, an aura.</summary>
    public void SetDamage(float hp, float damage, eHpChangeType hpChangeType, short attackerIndex)
    {
        if (IsDead)
            return;

        var preHP = HitPoint;
        HitPoint = hp;
        // An aura caught on the guard shows a block and ends here, without a wound or a damage
        // number.
        if (this is Hero && hpChangeType == eHpChangeType.AuraSpecialSkillDamage_Guard)
        {
            PlaySound(eSound.Battle3, SoundVolume);
            Effect(eCharacter_CommonEffect.Fx_Blocking_01);
            return;
        }

        if (this is Hero && hpChangeType == eHpChangeType.LimitZone)
            PlaySound(eSound.buffDamage, SoundVolume);

        // A lethal loss is shown even with zero damage. With hit points left and zero damage, the
        // value is updated silently.
        if (hp <= 0 || damage != 0)
            HitEffect(preHP, MathF.Abs(damage), default, eHitEffectType.ConditionHit, null, eAttackNum.None, hpChangeType);

        if (hp <= 0)
            ChangeDeadState(isImmediate: false);
    }

    /// <summary>The verdict on a projectile or a fever hit.</summary>
    public void SetDamage(
        eAttackResultType attackResultType, int hitRefId, float hp, float damage, eHpChangeType hpChangeType, short attackerIndex,
        sbyte gearBuffStackCnt)
    {
        if (HitReferenceData.Instance.GetData(hitRefId) is not { } row)
            return;

        CountDamage(damage);
        // No attacker is given, so Show freezes this character's animation alone and adds no
        // weapon extra.
        var strike = new Strike(row, HitPoint, damage, hpChangeType);
        HitPoint = MathF.Max(hp, 0);

        if (hp <= 0)
            DieOf(strike);
        else if (ReactToMissile(attackResultType, strike, attackerIndex))
            RecordConditionStack(row, gearBuffStackCnt);
    }

    /// <summary>It has been struck or has guarded, and may take the attacker as its target.</summary>
    protected virtual void TurnOnAttacker(Character attacker) { }

    void CountDamage(float damage)
    {
        // A verdict without damage must not set off the buffs that react to being hurt.
        if (damage > 0)
            BuffMgr.UpdateFromAction(eBuffUpdateAction.Damage);
    }

    void CreditAttacker(Character attacker)
    {
        if (attacker.IsControlMe())
            attacker.IsAttackSucces = true;

        attacker.BuffMgr.UpdateFromAction(eBuffUpdateAction.AttackSuccess);
        // An attacker in bush 3 gets the buff for hitting someone in bush 5 or in the open, but
        // not for hitting someone who shares bush 3.
        if (attacker.IsInBush && attacker.InBushID != InBushID)
            attacker.BuffMgr.AddPersonalBuff(GameConfig.AttackSuccessShowInBushID);
    }

    void DieOf(in Strike strike)
    {
        // Shown first, because entering Dead retires the character, which clears it and switches
        // off its capsule.
        Show(strike);
        ChangeDeadState(isImmediate: false);
    }

    void SlowDownForLastKill()
    {
        // Goes on for another player's hero alone: monsters, the own hero and the two named match
        // types leave here.
        if (this is not Hero { IsMe: false } || MatchType is eBattleMatchType.TeamDeathMatch or eBattleMatchType.SingleRoundMatch)
            return;

        if (HeroManager.Instance.GetCurrentLiveHeroCount() <= 1)
            GameManager.Instance?.SetTimeScale(LastKillTimeScale, LastKillSeconds);
    }

    void RecordConditionStack(HitReference row, sbyte count)
    {
        // Stacks are kept for the own hero, or for everybody when this process is also the single
        // server.
        var isCountedHere = IsMe || BattleNetManager.Instance.IsSingleServer;
        if (!isCountedHere || ConditionEffectData.Instance.GetData(row.ConditionEffectIndex) is not { } condition)
            return;

        var type = (eConditionType)condition.ConditionType;
        // The range follows the numeric order of the enum, so a member placed between Burn and
        // ElectricShock would be counted as well.
        if (type is (>= eConditionType.Burn and <= eConditionType.ElectricShock) or eConditionType.Drained)
            BuffMgr.SetGearBuffStackCnt(condition, count);
    }

    /// <summary>One blow as the server judged it.</summary>
    readonly record struct Strike(
        HitReference Row, float PreHP, float Damage, eHpChangeType Cause, Character? Attacker = null,
        eAttackNum AttackNum = eAttackNum.None, eAttackCritical Critical = eAttackCritical.None)
    {
        /// <summary>
        /// A plain cast of the row's number; a value that matches no case in BeThrown causes no
        /// state change.
        /// </summary>
        public eDamageEffect Effect => (eDamageEffect)Row.DamageEffectIndex;

        public bool Grabs => Effect == eDamageEffect.Grab;
    }
}
