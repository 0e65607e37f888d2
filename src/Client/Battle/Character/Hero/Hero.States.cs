/*
 * Turns each change of a hero's behaviour state into animation, stance, sound and camera work. A
 * change enters through SetBehaviourState, with isClient true on the client that drives the hero
 * and false when it comes in through RecvBStateSync. The base class takes the change first, and
 * the protected overrides supply the hero's part for the single states. Afterwards the driving
 * client alone goes through KeepChainAndStance, which weighs the previous state against the new
 * one to settle the attack chain and the timer that ends the combat stance. Stance, behaviourState
 * and IsCanGuardOff are shared by these steps.
 */
using Tolvan;
using static Brimzel.Character.CharacterMove;
using Anim = eHeroAnimationState;
using GearAnim = HeroGearAnimState.eHeroGearAnimationState;

namespace Brimzel.Character;

// What a hero adds to each state: above all its animation, which only the driving client asks for. The others are sent it.
public sealed partial class Hero
{
    /// <summary>
    /// How long the GuardOff state is held before WaitGuardOff moves the hero on to Idle.
    /// </summary>
    const float GuardOffSeconds = 0.15f;
    /// <summary>
    /// A factor on SoundVolume, not a volume of its own: at a SoundVolume of 0.8 the weapon is
    /// heard at 0.4.
    /// </summary>
    const float SheathVolume = 0.5f;

    /// <summary>The music steps back while the own hero has a target.</summary>
    const float MusicInAFight = 0.5f;

    public override void SetBehaviourState(
        eBehaviourState state, bool isClient, float time = 0, float time2 = 0, float distance = 0,
        EaseType easeType = EaseType.linear, Vector3? targetPos = null)
    {
        // Must be read before the base call, which may change behaviourState; KeepChainAndStance
        // needs both the old state and the new.
        var previous = behaviourState;
        // Drops the speed and the skip permission that the last state may have left. This comes
        // before the base call so that it cannot wipe out what the new state sets for itself.
        animationController.SetAnimatorSpeed(1);
        animationController.IsCanAttackActionSkip = false;

        base.SetBehaviourState(state, isClient, time, time2, distance, easeType, targetPos);
        // A state that came over the network, or the Idle that breaks off a dance for a play item,
        // passes false and so leaves chain and timer alone.
        if (isClient)
            KeepChainAndStance(previous);

        if (IsMe)
            SoundManager.Instance?.SetSoundRatio(FindTarget.IsExistTarget ? MusicInAFight : 1);
    }

    /// <param name="isClient">Whether to play it here at all.</param>
    /// <param name="onFinished">For attacks and skills: hears whether the clip was played through.</param>
    public void SetAnimationState(Anim state, bool isClient = true, Action<bool>? onFinished = null, bool isSendAState = true)
    {
        // With isClient false nothing is played, and onFinished is dropped without being called.
        if (isClient)
            animationController.SetAnimationState(state, onFinished, isSendAState);
    }

    public override void RecvBStateSync(SyncInfoBState info)
    {
        base.RecvBStateSync(info);

        var state = (eBehaviourState)info.BehaviourState;
        // Only attacks and skills take over the sender's facing. It is set before the state
        // begins, so that the blow starts in the right direction.
        if (state.IsAttackOrSkill)
        {
            Node.Yaw = info.AngleY;
            BuffMgr.UpdateFromAction(eBuffUpdateAction.Attack);
        }

        SetBehaviourState(state, isClient: false);
    }

    /// <summary>
    /// Supplies what RecvBStateSync leaves out: the state handlers get isClient false there and
    /// play nothing, so the animation has to come by this message. isClient keeps its default of
    /// true here, which lets it play.
    /// </summary>
    public override void RecvAStateSync(short animationState) => SetAnimationState((Anim)animationState);

    public override void SettingHitState(bool isClient)
    {
        base.SettingHitState(isClient);
        if (IsMe)
        {
            OwnCamera?.TweenFovClear();
            HideGuideUI();
        }

        // From here LowerGuardIfLetGo returns at once, so a hit that breaks into a guard is not
        // followed by a second lowering of it.
        IsCanGuardOff = false;
        Stance = eStance.CombatStance;
    }

    protected override void Idle(bool isClient)
    {
        // A Dash trigger that is still pending would play after the hero has come to rest. Like
        // Move, this ignores isClient, so the gear follows the stance on watching clients too.
        animationController.ResetTrigger(Anim.Dash);
        SetGearAnimationState(Stance == eStance.NormalStance ? GearAnim.NormalStance : GearAnim.CombatStance);
    }

    protected override void Move(bool isClient) => SetGearAnimationState(GearAnim.Move);

    protected override void Attack1(bool isClient) => SetAnimationState(Anim.Attack1, isClient);
    protected override void Attack2(bool isClient) => SetAnimationState(Anim.Attack2, isClient);
    protected override void Attack3(bool isClient) => SetAnimationState(Anim.Attack3, isClient);
    protected override void Attack4(bool isClient) => SetAnimationState(Anim.Attack4, isClient);
    protected override void Attack5(bool isClient) => SetAnimationState(Anim.Attack5, isClient);
    protected override void Attack6(bool isClient) => SetAnimationState(Anim.Attack6, isClient);
    protected override void Attack7(bool isClient) => SetAnimationState(Anim.Attack7, isClient);
    protected override void Attack8(bool isClient) => SetAnimationState(Anim.Attack8, isClient);
    protected override void Landing(bool isClient) => SetAnimationState(Anim.Landing, isClient);
    protected override void KnockUp(bool isClient) => SetAnimationState(Anim.KnockUp, isClient);
    protected override void BeParriedEnd(bool isClient) => SetAnimationState(Anim.BeParriedEnd, isClient);
    protected override void VictoryPose(bool isClient) => SetAnimationState(Anim.Victory, isClient);
    protected override void DefeatPose(bool isClient) => SetAnimationState(Anim.Defeat, isClient);

    /// <summary>
    /// Both skill states end in the same call, because the choice between the two was already
    /// stored with SaveData before the state was set.
    /// </summary>
    protected override void SpecialSkill1(bool isClient) => UseSpecialSkill(isClient);
    protected override void SpecialSkill2(bool isClient) => UseSpecialSkill(isClient);

    protected override void SheathWeapon(bool isClient) => ShiftWeapon(Anim.WeaponSheath, eSound.Battle5, isClient);
    protected override void UnSheathWeapon(bool isClient) => ShiftWeapon(Anim.WeaponUnsheath, eSound.Battle6, isClient);

    protected override void SelectingChest(bool isClient) => Handle(Anim.OpenChest, isClient);
    protected override void TouchRelic(bool isClient) => Handle(Anim.TouchRelic, isClient);
    protected override void LootingJarOfSouls(bool isClient) => Handle(Anim.Looting, isClient);

    protected override void Emotion(bool isClient)
    {
        Stance = eStance.NormalStance;
        // The upper bound is one past Emotion4, so that a range which excludes its end can still
        // draw it. A watching client draws a number too, but SetAnimationState drops it, and the
        // one it is sent is played.
        SetAnimationState((Anim)Rand.Range((int)Anim.Emotion1, (int)Anim.Emotion4 + 1), isClient);
    }

    protected override void Dash(bool isClient)
    {
        // A DashEnd left over from an earlier dash would cut this one short.
        animationController.ResetTrigger(Anim.DashEnd);
        SetAnimationState(Anim.Dash, isClient);
    }

    protected override void GuardOn(bool isClient)
    {
        // Triggers left from the last guard would end the new one as it begins. The stance changes
        // on all clients, while the animation and the search for a target belong to the driving
        // one.
        animationController.ResetTrigger(Anim.Parry);
        animationController.ResetTrigger(Anim.GuardOff);
        Stance = eStance.CombatStance;
        if (!isClient)
            return;

        SetAnimationState(Anim.GuardOn);
        FindTarget.FindGuardTarget(Factors.TargetDecisionDistance);
    }

    protected override void GuardOff(bool isClient)
    {
        if (!isClient)
            return;

        SetAnimationState(Anim.GuardOff);
        // The driving client alone runs the timer that leads from GuardOff to Idle.
        Run(WaitGuardOff(), nameof(WaitGuardOff));
    }

    protected override void Parry(bool isClient)
    {
        IsCanGuardOff = false;
        HideGuideUI();
        SetAnimationState(Anim.Parry, isClient);
        if (IsMe)
            SoundManager.Instance?.Play(eSound.parry_success);
    }

    protected override void GuardBreak(bool isClient)
    {
        base.GuardBreak(isClient);
        SetAnimationState(Anim.GuardBreak, isClient);
    }

    protected override void BeParried(bool isClient)
    {
        SetAnimationState(Anim.BeParried, isClient);
        // Not bound to isClient, so the effect is also asked for where the animation is not.
        Effect(eCharacter_CommonEffect.Fx_Parring_01);
        base.BeParried(isClient);
    }

    protected override void BeHit(bool isClient)
    {
        base.BeHit(isClient);
        SetAnimationState(Anim.BeHit, isClient);
    }

    protected override void Impact(bool isClient, float waitTime, Action? onFinished)
    {
        // A StunEnd still pending from an earlier stun would end this one at once. The animation
        // that closes the stun is handed to the base as its callback, since the base is given the
        // waiting time.
        animationController.ResetTrigger(Anim.StunEnd);
        SetAnimationState(Anim.Stun, isClient);
        base.Impact(isClient, waitTime, () => SetAnimationState(Anim.StunEnd));
    }

    protected override void Blow(bool isClient, float time, float distance, EaseType easeType)
    {
        SetAnimationState(Anim.Blow, isClient);
        base.Blow(isClient, time, distance, easeType);
    }

    protected override void KnockBack(bool isClient, float time, float distance, EaseType easeType)
    {
        SetAnimationState(Anim.KnockBack, isClient);
        base.KnockBack(isClient, time, distance, easeType);
    }

    protected override void KnockDown(bool isClient, float waitTime, float time, float distance, EaseType easeType)
    {
        // A KnockUp still pending would raise the hero as soon as it falls.
        animationController.ResetTrigger(Anim.KnockUp);
        SetAnimationState(Anim.KnockDown, isClient);
        base.KnockDown(isClient, waitTime, time, distance, easeType);
    }

    protected override void HalberdNormalSkillTarget(bool isClient, float time, float distance, EaseType easeType)
    {
        SetAnimationState(Anim.BeHit, isClient);
        base.HalberdNormalSkillTarget(isClient, time, distance, easeType);
    }

    protected override void HalberdRareSkillTarget(bool isClient, float impactTime, float time, float distance, EaseType easeType)
    {
        SetAnimationState(Anim.BeHit, isClient);
        base.HalberdRareSkillTarget(isClient, impactTime, time, distance, easeType);
    }

    /// <summary>
    /// Walking and standing keep the chain going, fighting keeps the weapon drawn, all else begins the chain anew.
    /// </summary>
    void KeepChainAndStance(eBehaviourState previous)
    {
        // Idle may start the timer, Move touches nothing, and any other state stops it. Dash and
        // Emotion stop it but spare the chain: Attack2 followed by Dash does not reach
        // InitAttackCombo, while Attack2 followed by GuardOn does.
        if (behaviourState == eBehaviourState.Idle)
        {
            ComeToRest(previous);
        }
        else if (behaviourState != eBehaviourState.Move)
        {
            StopResetCombatStanceTimer();
            if (!behaviourState.IsAttackOrSkill && behaviourState is not (eBehaviourState.Dash or eBehaviourState.Emotion))
                InitAttackCombo();
        }
    }

    void ComeToRest(eBehaviourState previous)
    {
        // The two grabs are checked before the stance, so neither of them reaches PlanToSheathe
        // from here, even in combat stance.
        if (previous == eBehaviourState.Grab)
            SnapToCombatStance();
        else if (previous == eBehaviourState.GuardingGrab)
            LowerGuardIfLetGo();
        else if (Stance == eStance.CombatStance)
            PlanToSheathe(previous);
    }

    /// <summary>A release of the guard button is not heard during a grab, so it is made good afterwards.</summary>
    void LowerGuardIfLetGo()
    {
        if (!IsCanGuardOff || _isGuardPressed)
            return;

        // This runs inside the change to Idle and sets GuardOff on top of it. WaitGuardOff then
        // brings Idle back with GuardOff as the previous state, and that second Idle can plan the
        // sheathing.
        FireGuardOff();
        SetBehaviourState(eBehaviourState.GuardOff, isClient: true);
    }

    void PlanToSheathe(eBehaviourState previous)
    {
        // Attack8 is left to the other branch: it waits ComboInitializeNonTargetTime instead, and
        // in the main tutorial it starts no timer. The other attacks and skills start theirs in
        // the tutorial as well.
        if (previous.IsAttackOrSkill && previous != eBehaviourState.Attack8)
            StartResetCombatStance(SecondsInCombatAfterAttack);
        else if (!IsMainTutorial)
            StartResetCombatStance(Factors.ComboInitializeNonTargetTime);
    }

    void UseSpecialSkill(bool isClient)
    {
        StopMove(isNetSyncClear: false);
        // Use is given no aim, so SaveData must have stored it before the state is set, as
        // FireSpecialSkillForAI does. A watching client only stops the hero.
        if (isClient)
            SpecialSkill?.Use(isClient: true);
    }

    void ShiftWeapon(Anim animation, eSound sound, bool isClient)
    {
        StopMove(isNetSyncClear: false);
        SetAnimationState(animation, isClient);
        // Played whatever isClient says, unlike the animation.
        PlaySound(sound, SoundVolume * SheathVolume);
    }

    /// <summary>Stops, puts the weapon away and turns to a thing on the map.</summary>
    void Handle(Anim animation, bool isClient)
    {
        StopMove(isNetSyncClear: false);
        Stance = eStance.NormalStance;
        SetAnimationState(animation, isClient);
    }

    IEnumerator<Wait> WaitGuardOff()
    {
        yield return Wait.Seconds(GuardOffSeconds);

        // Another state may have begun during the wait, and Idle would break it off. If the guard
        // is raised again after 0.1 seconds, the state is GuardOn at 0.15 and nothing happens.
        if (behaviourState == eBehaviourState.GuardOff)
            SetBehaviourState(eBehaviourState.Idle, isClient: true);
    }
}
