using Brimzel.Character;
using Tolvan;
using static eHeroAnimationState;
using GearAnim = HeroGearAnimState.eHeroGearAnimationState;

/// <summary>Plays the states that a hero asks for, and returns the hero to rest when its graph does.</summary>
public sealed class HeroAnimState : CharacterAnimController, iAnimatorOnState
{
    /// <summary>The states that a weapon with moving parts plays along with.</summary>
    static readonly Dictionary<eHeroAnimationState, GearAnim> WeaponStates = new()
    {
        [Attack1] = GearAnim.Attack1,
        [Attack2] = GearAnim.Attack2,
        [Attack3] = GearAnim.Attack3,
        [Attack4] = GearAnim.Attack4,
        [Attack5] = GearAnim.Attack5,
        [Attack6] = GearAnim.Attack6,
        [Attack7] = GearAnim.Attack7,
        [Attack8] = GearAnim.Attack8,
        [SpecialSkill1Start] = GearAnim.SpecialSkill1Start,
        [SpecialSkill1Action1] = GearAnim.SpecialSkill1Action1,
        [SpecialSkill1Action2] = GearAnim.SpecialSkill1Action2,
    };

    readonly Dictionary<string, AnimStateBehaviour> _animStateBehaviours = [];

    /// <summary>The state last asked for.</summary>
    public eHeroAnimationState AnimState { get; private set; }

    /// <summary>The next attack may cut this one short: its clip has come far enough, and it has landed.</summary>
    public bool IsCanAttackActionSkip
    {
        get => field && owner.IsAttacking && (owner.IsAttackSucces || owner.Has(eAbnormal.AttackSkip));
        set;
    }

    protected override float ClipSpeed => GetAnimSpeed(AnimState);

    BattleHero Hero => (BattleHero)owner;

    public override void Init(Character character)
    {
        base.Init(character);
        UpdateAnimator();
    }

    public void ChangeGear() => UpdateAnimator();

    public override void Rebind()
    {
        base.Rebind();
        AnimState = None;
    }

    /// <param name="onFinished">For attacks and skills: hears whether the clip was played through.</param>
    /// <param name="isSendAState">Whether the other clients are told, when the hero is driven here.</param>
    public void SetAnimationState(eHeroAnimationState state, Action<bool>? onFinished = null, bool isSendAState = true)
    {
        if (owner.IsDead && state is not (Die or Fall))
            return;

        ResetTrigger(AnimState);
        AnimState = state;
        SetAnimatorSpeed(GetAnimSpeed(state));
        SetIgnorePhysicsState(state);

        if (WeaponStates.TryGetValue(state, out var weaponState))
            Hero.SetGearAnimationState(weaponState);

        if (state is Victory or Defeat)
            SetTrigger(nameof(ImmediatelyNormal));

        if (TriggerOf(state) is { } trigger)
            SetTrigger(trigger);

        if (onFinished is not null && IsAttackOrSkill(state))
            TellEnd(state, onFinished);

        if (isSendAState && owner.IsLive && owner.IsControlMe())
            GameSceneManager.Instance?.SendSyncAStateQProtocol(owner, (short)state);
    }

    public void ResetTrigger(eHeroAnimationState state)
    {
        if (TriggerOf(state) is { } trigger)
            ResetTrigger(trigger);
    }

    /// <summary>Abilities quicken some attacks.</summary>
    public float GetAnimSpeed(eHeroAnimationState state) => Hero.HeroInfo.Build.QuickeningOf(state switch
    {
        Attack1 => eAttackNum.Attack1,
        Attack2 => eAttackNum.Attack2,
        Attack3 => eAttackNum.Attack3,
        _ => eAttackNum.None,
    });

    /// <summary>Lets a hero that leaps, whirls or lies downed pass through the others.</summary>
    public void SetIgnorePhysicsState(eHeroAnimationState state)
    {
        owner.IsIgnorePhysicsState = (state, owner.WeaponCategory, owner.WeaponRarity)
            is (SpecialSkill1Start, eWeaponCategory.GiantHammer, eEquipmentRarity.Normal)
            or (SpecialSkill1Start, eWeaponCategory.GiantSword, eEquipmentRarity.Legend)
            or (SpecialSkill1Start, eWeaponCategory.Sword, eEquipmentRarity.Rare)
            or (SpecialSkill1Action1, eWeaponCategory.Sword, eEquipmentRarity.Legend)
            or (SpecialSkill1Action1, eWeaponCategory.LongSword, eEquipmentRarity.Epic)
            or (Groggy, _, _);

        // An enemy's layer is chosen anew with each look at it, but a team-mate is not looked for.
        if (owner.IsMe || owner.Layer == eLayer.PhysicsIgnoreHero)
            owner.SetVisibleLayer(true);
    }

    /// <summary>Metres a second, to the hero's right and ahead.</summary>
    public void SetMoveVelocity(float x, float z)
    {
        SetFloat(AnimHashID.Instance.VelocityX, x);
        SetFloat(AnimHashID.Instance.VelocityZ, z);
    }

    public bool IsLandingLoopState() => animator.In(STATE_NAME_LANDING_LOOP);

    public void AttackSkipState() => IsCanAttackActionSkip = true;

    public override void OnClipEvent(ClipEvent clipEvent)
    {
        if (clipEvent.Name == nameof(AttackSkipState))
            AttackSkipState();
        else
            base.OnClipEvent(clipEvent);
    }

    public void OnStateEnter(eHeroAnimationState state)
    {
        if (state == GuardOn)
        {
            owner.IsCanGuardOff = true;
        }
        else if (state is NormalMoving or CombatMoving)
        {
            // A clip that was cut short, as by a grab, never came to the end of its blow.
            owner.Disarm();
            Hero.Stance = state == NormalMoving ? eStance.NormalStance : eStance.CombatStance;
            ReturnToIdle();
        }
    }

    public void OnStateExit(eHeroAnimationState state)
    {
        if (state == Landing)
            ReturnToIdle();
    }

    /// <summary>Standing and walking have none: they follow the velocity.</summary>
    static string? TriggerOf(eHeroAnimationState state) => state switch
    {
        None or Idle or Move or CombatMoving or NormalMoving => null,
        BeHit => "Hit",
        _ => Enum.GetName(state),
    };

    static bool IsAttackOrSkill(eHeroAnimationState state) =>
        state is (>= Attack1 and <= SpecialSkill2Action2) or (>= Attack5 and <= Attack8);

    void ReturnToIdle() => owner.SetBehaviourState(eBehaviourState.Idle, owner.IsControlMe());

    void TellEnd(eHeroAnimationState state, Action<bool> onFinished)
    {
        var name = state.ToString();
        if (state is SpecialSkill1Start or SpecialSkill1Action1 && _animStateBehaviours.TryGetValue(name, out var behaviour))
            behaviour.StateExit = onFinished;
        else
            AnimationChecker(name, onFinished);
    }

    void UpdateAnimator()
    {
        if (!IsSameAnimator(animator.Graph, owner.WeaponCategory, owner.WeaponRarity, Hero.Sex))
        {
            animator.Graph = GetAnimator(owner.WeaponCategory, owner.WeaponRarity, Hero.Sex);
            GameResourcePool.Instance?.CachingAnimationClipSound(animator.Graph?.Events ?? []);
        }

        Rebind();
        foreach (var observer in animator.Hooks<HeroAnimStateObserver>())
            observer.animController = this;

        _animStateBehaviours.Clear();
        foreach (var behaviour in animator.Hooks<AnimStateBehaviour>())
            _animStateBehaviours[behaviour.stateName] = behaviour;

        SetInteger(AnimHashID.Instance.GearId, Hero.HeroInfo.GearDataInfo?.Id ?? 0);
    }
}
