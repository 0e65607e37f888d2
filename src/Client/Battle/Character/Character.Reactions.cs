/*
 * Carries out the states that follow a hit, and the way through death to rebirth. The usual
 * handler first ends the running action with SettingHitState, then moves the character, and on the
 * client that made the change starts a timed wait for the next state. That wait is kept in
 * pendingWait for the rare halberd skill, and Groggy and Retired stop pendingWait so that no late
 * change disturbs them. Directions are relative to the character, so FaceAttacker has to run
 * before a push or pull begins.
 */
using static Brimzel.Character.CharacterMove;

namespace Brimzel.Character;

public abstract partial class Character
{
    protected static Design.FactorREF Factors => FactorREFData.Instance.data;

    protected static eBattleMatchType MatchType => ModelCenter.Battle.MatchType;

    /// <summary>The share by which it shortens being stunned, down or off balance.</summary>
    protected virtual float PostureRecovery => Info.CharacterData.FastPostureRecovery;

    /// <summary>The further share by which it shortens being parried.</summary>
    protected virtual float ParryRecovery => Info.CharacterData.BeParriedRecorvery;

    /// <summary>
    /// A share of 0.25 turns 2 seconds into 0.75 * 2 = 1.5.
    /// </summary>
    public float FastPostureRecoveryTime(float time) => (1 - PostureRecovery) * time;

    /// <summary>Draws whether the push, stun or fall of a hit takes hold: true when it does.</summary>
    public bool InvalidateEffectHit(Design.HitReference? data) =>
        Immunity.EffectTakesHold(data, (this as Hero)?.Stat, BuffMgr.Stat, Rand.Source);

    /// <summary>Pulls it to the attacker, at the speed of <paramref name="distance"/> in <paramref name="time"/>.</summary>
    public void SetGrabState(bool isGuardingGrab, Character? attacker, float time, float distance)
    {
        // Without an attacker on the map there is nowhere to be pulled, so the state stays as it
        // was.
        if (attacker is not { IsOnMap: true })
            return;

        attacker.IsGrabAttackSucces = true;
        // The pull moves Forward, so the turn must come before the state change that starts it.
        FaceAttacker(attacker);

        var state = isGuardingGrab ? eBehaviourState.GuardingGrab : eBehaviourState.Grab;
        // The attacker's position is taken now, so the pull ends where it stood at the hit even if
        // it walks on.
        SetBehaviourState(state, IsControlMe(), time, distance: distance, targetPos: attacker.Node.WorldPosition);
    }

    /// <summary>Its hit points have run out: it dies, or in team battle royal first goes down and waits for a rescue.</summary>
    public void ChangeDeadState(bool isImmediate)
    {
        // Dead is entered on whichever client runs this, with isClient true. Groggy is entered by
        // the controlling client alone; the others change nothing here.
        if (isImmediate || characterType != eCharacterType.Hero || MatchType != eBattleMatchType.TeamBattleRoyal)
            SetBehaviourState(eBehaviourState.Dead, isClient: true);
        else if (IsControlMe())
            SetBehaviourState(eBehaviourState.Groggy, isClient: true);
    }

    /// <summary>Takes it out of play.</summary>
    public virtual void Retired()
    {
        // A wait left running could later move the dead character into another state.
        pendingWait?.Stop();
        Cloaking(false);
        // From here on the melee and condition overloads of SetDamage ignore further results.
        IsDead = true;
        Layer = eLayer.ViewObject;
        if (IsMe && !MatchInfo.IsRoundMatch)
            GameSceneManager.PlayVoice(eSound.V_killed);

        marking.HideAll();
        // Rebirth switches the capsule on again.
        MoveController.Capsule.Enabled = false;
        Clear();
        StopMove(isNetSyncClear: true);
    }

    /// <summary>Its death has been played to the end.</summary>
    public virtual void DeadFinished()
    {
        if (GameSceneManager.Instance is { IsPlaying: true })
            Effect(eCharacter_CommonEffect.Fx_Disappear);
    }

    public virtual void GroggyAwake() { }

    public virtual void Rebirth()
    {
        ForgetBush();
        // Death can cut an action off halfway, so its flags are cleared here or they would carry
        // over into the new life.
        IsSpecialSkillMove = IsSpecialSkillRotate = IsCanGuardOff = IsIgnorePhysicsState = false;
        IsAttackSucces = IsGrabAttackSucces = false;
        IsDead = false;
        KillingHeroSlot = -1;
        BuffMgr.Clear();
        MoveController.Capsule.Enabled = true;
    }

    /// <summary>How every reaction to a hit begins: whatever it was doing ends.</summary>
    public virtual void SettingHitState(bool isClient)
    {
        // Movement is stopped by the client that made the change, while disarming and clearing the
        // attack effects happen wherever the state is entered.
        if (isClient)
            StopMove(isNetSyncClear: false);

        Disarm();
        EffectPool.ResetAttackEffect(forceStop: false);
    }

    protected virtual void BeHit(bool isClient)
    {
        // SettingHitState stops movement just when isClient is true; this call makes it stop on
        // the other clients too.
        StopMove(isNetSyncClear: false);
        SettingHitState(isClient);
    }

    protected virtual void Impact(bool isClient, float waitTime, Action? onFinished)
    {
        SettingHitState(isClient);
        if (Effect(eCharacter_CommonEffect.Fx_Stun, waitTime) is EffectSystemCharacterBState stars)
            stars.Set(this, eBehaviourState.Impact, isSameStop: false);

        // The wait is as long as the stun effect. onFinished is passed on to it, and is null when
        // the handler table makes the call.
        if (isClient)
            WaitForEndOfSecondsSetState(eBehaviourState.Idle, waitTime, onFinished);
    }

    protected virtual void KnockBack(bool isClient, float time, float distance, EaseType easeType) =>
        Stagger(isClient, time, distance, easeType);

    protected virtual void Blow(bool isClient, float time, float distance, EaseType easeType) =>
        Stagger(isClient, time, distance, easeType);

    protected virtual void HalberdNormalSkillTarget(bool isClient, float time, float distance, EaseType easeType) =>
        Stagger(isClient, time, distance, easeType);

    protected virtual void KnockDown(bool isClient, float waitTime, float time, float distance, EaseType easeType)
    {
        SettingHitState(isClient);
        // The push and the time on the ground run independently: the push lasts time, while
        // KnockUp comes after waitTime.
        Push(Backward, time, distance, easeType);
        if (isClient)
            WaitForEndOfSecondsSetState(eBehaviourState.KnockUp, waitTime);
    }

    protected virtual void HalberdRareSkillTarget(bool isClient, float impactTime, float time, float distance, EaseType easeType)
    {
        SettingHitState(isClient);
        Push(Forward, time, distance, easeType);
        // No target state is given, since Arrive chooses it once the movement time is over.
        if (isClient)
            pendingWait = Run(ChangeAfter(Wait.Seconds(time), Arrive, state: null));

        void Arrive()
        {
            // True means that the stun takes hold, despite the method's name; the character is
            // then stunned for the shortened impactTime. Otherwise it goes straight back to Idle.
            if (InvalidateEffectHit(null))
                SetBehaviourState(eBehaviourState.Impact, IsControlMe(), FastPostureRecoveryTime(impactTime));
            else
                SetBehaviourState(eBehaviourState.Idle, IsControlMe());
        }
    }

    protected virtual void Grab(bool isClient, float time, float distance, Vector3? targetPos, EaseType easeType) =>
        BePulled(isClient, time, distance, targetPos, easeType);

    protected virtual void GuardingGrab(bool isClient, float time, float distance, Vector3? targetPos, EaseType easeType) =>
        BePulled(isClient, time, distance, targetPos, easeType);

    protected virtual void BeParried(bool isClient)
    {
        SettingHitState(isClient);
        // The two shares are added, not multiplied: 2 seconds with shares of 0.2 and 0.1 become 2
        // * 0.7 = 1.4.
        var seconds = Factors.ParryDownDuration * (1 - ParryRecovery - PostureRecovery);
        if (isClient)
            WaitForEndOfSecondsSetState(eBehaviourState.BeParriedEnd, seconds);

        ForceMove(Backward, Factors.ParryDownMoveTime, Factors.ParryDownMoveDistacne, EaseType.linear);
    }

    protected virtual void GuardBreak(bool isClient)
    {
        // Other clients do nothing on entering, so the stop and the timed end belong to the one
        // that made the change.
        if (!isClient)
            return;

        StopMove(isNetSyncClear: false);
        WaitForEndOfSecondsSetState(eBehaviourState.BeParriedEnd, FastPostureRecoveryTime(Factors.GuardbreakDownDuration));
    }

    /// <summary>
    /// Resembles Retired, but leaves IsDead and the capsule alone, so SetDamage still accepts
    /// results for a character that is down.
    /// </summary>
    protected virtual void Groggy(bool isClient)
    {
        pendingWait?.Stop();
        Cloaking(false);
        Disarm();
        StopMove(isNetSyncClear: true);
    }

    protected virtual void Dead(bool isClient) => Retired();

    protected virtual void Fall(bool isClient) => Retired();

    /// <summary>
    /// The wait equals the push time, so Idle comes as the push ends.
    /// </summary>
    void Stagger(bool isClient, float time, float distance, EaseType easeType)
    {
        SettingHitState(isClient);
        Push(Backward, time, distance, easeType);
        if (isClient)
            WaitForEndOfSecondsSetState(eBehaviourState.Idle, time);
    }

    void BePulled(bool isClient, float time, float distance, Vector3? targetPos, EaseType easeType)
    {
        // The distance test also protects the division below. Without a target or distance the
        // character stays put and waits out the given time.
        if (targetPos is { } target && distance > 0)
        {
            var way = Vector3.Distance(Node.WorldPosition, target);
            // Keeps the speed and adapts the time. A row of 5 in 0.5 seconds with the attacker 2
            // away gives 0.5 * 2 / 5 = 0.2, and the wait below uses this shortened time.
            time *= way / distance;
            ForceMove(Forward, time, way, easeType);
        }

        if (isClient)
            WaitForEndOfSecondsSetState(eBehaviourState.Idle, time);
    }

    void Push(float degree, float time, float distance, EaseType easeType)
    {
        // A zero time or distance means no movement, but the caller's wait still runs.
        if (time > 0 && distance > 0)
            ForceMove(degree, time, distance, easeType);
    }

    /// <summary>On every client, or each would push it another way.</summary>
    void FaceAttacker(Character? attacker)
    {
        // Without an attacker on the map the present facing is kept, and the push follows that.
        if (attacker is { IsOnMap: true })
            MoveController.LookRotation(attacker.Node);
    }
}
