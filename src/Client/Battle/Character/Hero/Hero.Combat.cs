using Tolvan;

namespace Brimzel.Character;

// The attack chain, the two stances and the target.
public sealed partial class Hero
{
    Routine? _resetCombatStanceTimer;

    /// <summary>Putting the weapon away drops the target.</summary>
    public eStance Stance
    {
        get;
        set
        {
            field = value;
            if (value == eStance.NormalStance)
                DropTarget();

            ChangedStance();
        }
    } = eStance.NormalStance;

    /// <summary>It is a colossus, whose weapon cannot be put away.</summary>
    public bool IsTransformed => Has(eAbnormal.HalberdLegendSkillTransform);

    /// <summary>The legend giant hammer is dragged along on its wheel while it is put away.</summary>
    public bool RidesWheel => Stance == eStance.NormalStance && Wields(eWeaponCategory.GiantHammer, eEquipmentRarity.Legend);

    protected override Character? CurrentTarget => IsMe && FindTarget.Target is { } target ? target : base.CurrentTarget;

    protected override float PostureRecovery => Stat.FastPostureRecovery;

    protected override float ParryRecovery => Stat.BeParriedRecorvery;

    /// <summary>
    /// No hit throws it out of its skill. Only its driver knows when one may again, and then tells the others of its new state.
    /// </summary>
    protected override bool TakesHitEffects => IsControlMe()
        ? SpecialSkill is not { IsSpecialSkillIgnoreHitEffect: true }
        : behaviourState is not (eBehaviourState.SpecialSkill1 or eBehaviourState.SpecialSkill2);

    float SecondsInCombatAfterAttack =>
        !IsMe && !IsAI ? 0
        : CurrentTarget is null ? Factors.ComboInitializeNonTargetTime
        : Factors.ComboInitializeTime;

    /// <param name="checkTarget">True takes the target only while none is held; false changes only one that is held.</param>
    public override void SetTarget(Character? target, bool checkTarget)
    {
        if (!IsControlMe() || target?.Index == Index || checkTarget == FindTarget.IsExistTarget)
            return;

        if (target is not null && Stance == eStance.NormalStance && IsCanAction)
            SnapToCombatStance();

        FindTarget.SetTarget(target);
    }

    /// <summary>Goes one step along the chain and enters that attack.</summary>
    public void AttackBehaviourState()
    {
        if (IsControlMe())
            AttackNum = NextAttack();

        Stance = eStance.CombatStance;
        if (AttackNum.State.IsAttack && GetSkillData(AttackNum) is not null)
            SetBehaviourState(AttackNum.State, isClient: true);
    }

    public void InitAttackCombo() => AttackNum = eAttackNum.None;

    /// <summary>The reach of the attack that it is making, or would make now.</summary>
    public float GetNextAttackInvokeDistance() =>
        GetSkillData(WithinChain(IsCanAction ? AttackNum + 1 : AttackNum))?.InvokeAttackDistance ?? 0;

    public bool IsLastOfChain(eAttackNum attack) =>
        (int)attack == (attack >= eAttackNum.Attack5 ? HeroInfo.SpecialAttackComboMax : HeroInfo.AttackComboMax);

    public void ChangedStance()
    {
        if (RidesWheel && IsOnMap)
            GameResourcePool.Instance?.PrintTireSkidMark(this);
    }

    /// <summary>Puts the weapon away after so many seconds, unless the hero fights on.</summary>
    public void StartResetCombatStance(float time)
    {
        StopResetCombatStanceTimer();
        if (!IsTransformed)
            _resetCombatStanceTimer = Run(ResetCombatStance(time));
    }

    public void StopResetCombatStanceTimer()
    {
        _resetCombatStanceTimer?.Stop();
        _resetCombatStanceTimer = null;
    }

    protected override void TurnOnAttacker(Character attacker)
    {
        if (!IsMe || AttackType == Option.eAttackType.AutoTarget)
            SetTarget(attacker, checkTarget: true);
    }

    IEnumerator<Wait> ResetCombatStance(float time)
    {
        yield return Wait.Seconds(time);

        Stance = eStance.NormalStance;
        SetBehaviourState(eBehaviourState.SheathWeapon, isClient: true);
    }

    void DropTarget() => SetTarget(null, checkTarget: false);

    void SnapToCombatStance()
    {
        Stance = eStance.CombatStance;
        SetAnimationState(eHeroAnimationState.ImmediatelyCombat);
    }

    /// <returns>False when the hero is out of breath.</returns>
    bool BeginAttack()
    {
        if (SyncInfo.Stamina <= 0)
        {
            if (IsMe)
                GameNotificationUI.Instance?.ShowStaminaNotification();

            return false;
        }

        BuffMgr.UpdateFromAction(eBuffUpdateAction.Attack);
        return true;
    }

    void MakeAttack()
    {
        // The step along the chain still has to see how the last attack went.
        AttackBehaviourState();
        IsAttackSucces = IsGrabAttackSucces = false;
    }

    eAttackNum NextAttack()
    {
        var next = AttackNum + 1;
        if (IsTransformed)
        {
            var step = next - eAttackNum.Attack5;
            return step > 0 && step < HeroInfo.SpecialAttackComboMax ? next : eAttackNum.Attack5;
        }

        // The legend sword finishes its chain only on someone it has grabbed.
        if (Wields(eWeaponCategory.Sword, eEquipmentRarity.Legend) && (int)next == HeroInfo.AttackComboMax && !IsGrabAttackSucces)
            return eAttackNum.Attack1;

        return WithinChain(next);
    }

    eAttackNum WithinChain(eAttackNum attack) =>
        attack >= eAttackNum.Attack1 && (int)attack <= HeroInfo.AttackComboMax ? attack : eAttackNum.Attack1;
}
