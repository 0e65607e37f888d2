using Tolvan;
using static Brimzel.Character.CharacterMove;
using static Tolvan.eAttackResultType;
using HitReference = Brimzel.Design.HitReference;

namespace Brimzel.Character;

// The server judges every hit. Here its verdict is written down and turned into a reaction.
public abstract partial class Character
{
    const float LastKillTimeScale = 0.1f;
    const float LastKillSeconds = 2;

    /// <summary>Whether a melee hit may push, stun or fell it at this moment.</summary>
    protected virtual bool TakesHitEffects => true;

    /// <summary>Only monsters flinch from a plain hit, and not all of them.</summary>
    bool Flinches => characterType == eCharacterType.Monster && Info.CharacterData.IsSkipHitMotion != 1;

    bool IsOnTheGround => behaviourState is eBehaviourState.KnockDown or eBehaviourState.KnockUp;

    /// <summary>The verdict on a melee attack or an area strike.</summary>
    public void SetDamage(
        eAttackResultType result, float hp, float damage, float attackerStamina, float targetStamina, Character attacker,
        float targetHyperArmor, sbyte gearBuffStackCnt, eAttackNum attackNum, eAttackCritical criticalType, bool parriedAttack,
        int hitReferenceId)
    {
        if (IsDead || HitReferenceData.Instance.GetData(hitReferenceId) is not { } row)
            return;

        (attacker as Hero)?.SyncInfo.Stamina = attackerStamina;
        CountDamage(damage);
        if (result is not (AttackFail or Dodge or RangeFail))
            CreditAttacker(attacker);

        var strike = new Strike(row, HitPoint, damage, eHpChangeType.AttackDamage, attacker, attackNum, criticalType);
        HitPoint = characterType == eCharacterType.Monster ? MathF.Max(hp, 0) : hp;
        if (this is Hero hero)
        {
            hero.Stat.HyperArmor = targetHyperArmor;
            hero.SyncInfo.Stamina = targetStamina;
        }

        if (hp <= 0)
        {
            DieOf(strike);
            SlowDownForLastKill();
            return;
        }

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
        if (this is Hero && hpChangeType == eHpChangeType.AuraSpecialSkillDamage_Guard)
        {
            PlaySound(eSound.Battle3, SoundVolume);
            Effect(eCharacter_CommonEffect.Fx_Blocking_01);
            return;
        }

        if (this is Hero && hpChangeType == eHpChangeType.LimitZone)
            PlaySound(eSound.buffDamage, SoundVolume);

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
        var strike = new Strike(row, HitPoint, damage, hpChangeType);
        HitPoint = MathF.Max(hp, 0);

        if (hp <= 0)
            DieOf(strike);
        else if (ReactToMissile(attackResultType, strike, attackerIndex))
            RecordConditionStack(row, gearBuffStackCnt);
    }

    /// <summary>It has been struck or has guarded, and may take the attacker as its target.</summary>
    protected virtual void TurnOnAttacker(Character attacker) { }

    /// <returns>Whether the blow came through far enough to leave its condition.</returns>
    bool ReactToMelee(eAttackResultType result, in Strike strike, Character attacker, bool parriedAttack)
    {
        switch (result)
        {
            case AttackSuccess_Hit:
                if (strike.Grabs)
                    BeGrabbed(strike, isGuarding: false);
                else if (strike.Effect != eDamageEffect.Hit)
                    BuffMgr.BuffTextKeyNoticeEffect(nameof(GameTextTag.characterNotice_9));

                Show(strike);
                if (behaviourState is not (eBehaviourState.Grab or eBehaviourState.GuardingGrab))
                    Flinch();

                return true;

            case AttackSuccess_EffectHit:
                if (characterType == eCharacterType.Monster || (!parriedAttack && TakesHitEffects))
                    BeThrown(strike, attacker);

                Show(strike);
                return true;

            case AttackSuccess_HyperArmor:
                Show(strike);
                return true;

            case Guard or ParryFailGuard:
                GuardMelee(strike, attacker, missedParry: result == ParryFailGuard);
                return true;

            case Parrying:
                ParryMelee(attacker);
                return false;

            case HalberdLegendSkillTransform_Sheild:
                BuffMgr.UpdateFromAction(eBuffUpdateAction.HalberdLegendSkillShieldDamage);
                Show(strike, isShowDamageText: false);
                if (strike.Grabs)
                    BeGrabbed(strike, isGuarding: false);

                return true;

            case IsInvincibility:
                BuffMgr.BuffTextKeyNoticeEffect(nameof(GameTextTag.invincibility));
                return false;

            case RangeFail:
                ShowText(eTextEffectType.Damage, "[FF0000]Miss");
                return false;

            default:
                return false;
        }
    }

    /// <inheritdoc cref="ReactToMelee"/>
    bool ReactToMissile(eAttackResultType result, in Strike strike, short attackerIndex)
    {
        switch (result)
        {
            case AttackSuccess_Hit:
                Show(strike);
                Flinch();
                return true;

            case AttackSuccess_EffectHit:
                Show(strike);
                BeThrown(strike, HeroManager.Instance.FindCharacter(attackerIndex));
                return true;

            case Guard:
                ShowGuard(strike);
                HoldGuard();
                return true;

            case HalberdLegendSkillTransform_Sheild:
                Show(strike, isShowDamageText: false);
                BuffMgr.UpdateFromAction(eBuffUpdateAction.HalberdLegendSkillShieldDamage);
                return true;

            case IsInvincibility:
                BuffMgr.BuffTextKeyNoticeEffect(nameof(GameTextTag.invincibility));
                return false;

            default:
                return result is AttackSuccess_HyperArmor or ParryFailGuard;
        }
    }

    void CountDamage(float damage)
    {
        if (damage > 0)
            BuffMgr.UpdateFromAction(eBuffUpdateAction.Damage);
    }

    void CreditAttacker(Character attacker)
    {
        if (attacker.IsControlMe())
            attacker.IsAttackSucces = true;

        attacker.BuffMgr.UpdateFromAction(eBuffUpdateAction.AttackSuccess);
        if (attacker.IsInBush && attacker.InBushID != InBushID)
            attacker.BuffMgr.AddPersonalBuff(GameConfig.AttackSuccessShowInBushID);
    }

    void DieOf(in Strike strike)
    {
        Show(strike);
        ChangeDeadState(isImmediate: false);
    }

    void SlowDownForLastKill()
    {
        if (this is not Hero { IsMe: false } || MatchType is eBattleMatchType.TeamDeathMatch or eBattleMatchType.SingleRoundMatch)
            return;

        if (HeroManager.Instance.GetCurrentLiveHeroCount() <= 1)
            GameManager.Instance?.SetTimeScale(LastKillTimeScale, LastKillSeconds);
    }

    void Flinch()
    {
        if (Flinches && !IsOnTheGround)
            SetBehaviourState(eBehaviourState.BeHit, IsControlMe());
    }

    /// <summary>Enters the reaction that the hit prescribes. A push goes backward, so it first turns to whoever struck.</summary>
    void BeThrown(in Strike strike, Character? attacker)
    {
        var (seconds, metres, secondsDown) =
            (strike.Row.DamageEffectParameter1, strike.Row.DamageEffectParameter2, strike.Row.DamageEffectParameter3);

        switch (strike.Effect)
        {
            case eDamageEffect.KnockBack:
                BePushed(eBehaviourState.KnockBack, seconds, 0);
                break;

            case eDamageEffect.Blow:
                BePushed(eBehaviourState.Blow, seconds, 0);
                break;

            case eDamageEffect.KnockDown:
                BePushed(eBehaviourState.KnockDown, FastPostureRecoveryTime(secondsDown), seconds);
                break;

            case eDamageEffect.Impact:
                SetBehaviourState(eBehaviourState.Impact, IsControlMe(), FastPostureRecoveryTime(seconds));
                break;
        }

        void BePushed(eBehaviourState state, float time, float time2)
        {
            FaceIfDriven(attacker);
            SetBehaviourState(state, IsControlMe(), time, time2, metres, EaseType.easeOutQuad);
        }
    }

    void BeGrabbed(in Strike strike, bool isGuarding) =>
        SetGrabState(isGuarding, strike.Attacker, strike.Row.DamageEffectParameter1, strike.Row.DamageEffectParameter2);

    void GuardMelee(in Strike strike, Character attacker, bool missedParry)
    {
        ShowGuard(strike);
        if (missedParry)
            ShowText(eTextEffectType.ParryFailGuard, GameTextManager.GetText(GameTextTag.failParrying));

        if (IsMe)
            IMainTutorial.Current?.successDefenseCount += 1;

        if (strike.Grabs)
        {
            ShowBlock();
            BeGrabbed(strike, isGuarding: true);
        }
        else if (HoldGuard() && attacker.Flinches && strike.AttackNum < eAttackNum.SpecialSkill1)
        {
            attacker.SetBehaviourState(eBehaviourState.BeGuarded, attacker.IsControlMe());
        }
    }

    /// <returns>False when the blow took its last stamina, and the guard broke.</returns>
    bool HoldGuard()
    {
        if (this is not Hero { SyncInfo.Stamina: <= 0 })
        {
            ShowBlock();
            return true;
        }

        Effect(eCharacter_CommonEffect.Fx_GuardBreak_01);
        SetBehaviourState(eBehaviourState.GuardBreak, IsControlMe());
        ShowText(eTextEffectType.GuardGreak);
        OwnCamera?.TweenFovPlay(CameraTweenFOV.eType.GuardBreak, forward: true, clearDelay: 0);
        return false;
    }

    void ParryMelee(Character attacker)
    {
        SetBehaviourState(eBehaviourState.Parry, IsControlMe());
        attacker.SetBehaviourState(eBehaviourState.BeParried, attacker.IsControlMe());
        PlaySound(eSound.Battle3, SoundVolume);
        OwnCamera?.TweenFovPlay(CameraTweenFOV.eType.Parring, forward: true, clearDelay: 0);
        ShowText(eTextEffectType.Parried);
    }

    void RecordConditionStack(HitReference row, sbyte count)
    {
        var isCountedHere = IsMe || BattleNetManager.Instance.IsSingleServer;
        if (!isCountedHere || ConditionEffectData.Instance.GetData(row.ConditionEffectIndex) is not { } condition)
            return;

        var type = (eConditionType)condition.ConditionType;
        if (type is (>= eConditionType.Burn and <= eConditionType.ElectricShock) or eConditionType.Drained)
            BuffMgr.SetGearBuffStackCnt(condition, count);
    }

    /// <summary>One blow as the server judged it.</summary>
    readonly record struct Strike(
        HitReference Row, float PreHP, float Damage, eHpChangeType Cause, Character? Attacker = null,
        eAttackNum AttackNum = eAttackNum.None, eAttackCritical Critical = eAttackCritical.None)
    {
        public eDamageEffect Effect => (eDamageEffect)Row.DamageEffectIndex;

        public bool Grabs => Effect == eDamageEffect.Grab;
    }
}
