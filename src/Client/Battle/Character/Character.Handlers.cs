/*
 * Maps a behaviour state to the method that runs when a character enters it. EnterState looks the
 * state up in one shared table, and the entry unpacks the Transition into the arguments its
 * handler takes. The handlers are virtual, so a derived class changes a reaction by overriding the
 * method while the table stays as it is. The methods declared here are empty hooks or just stop
 * movement; the reactions to hits have their bodies beside the code for death and rebirth.
 */
using static Brimzel.Character.CharacterMove;

namespace Brimzel.Character;

// One handler for each state, run on entering it. Its flag tells whether this client made the change, and so has to end the state.
public abstract partial class Character
{
    /// <summary>
    /// The table is static and serves all characters, which is why an entry receives the character
    /// as self; the call through self still reaches a derived override. Time changes its meaning by
    /// state: for KnockDown and HalberdRareSkillTarget it is the time down or stunned and Time2 is
    /// the movement, while for KnockBack, Blow and the grabs Time is the movement itself. A new
    /// state needs an entry here as well as a method, or entering it runs nothing.
    /// </summary>
    static readonly Dictionary<eBehaviourState, Action<Character, Transition>> Handlers = new()
    {
        [eBehaviourState.Idle] = (self, change) => self.Idle(change.IsClient),
        [eBehaviourState.Attack1] = (self, change) => self.Attack1(change.IsClient),
        [eBehaviourState.Attack2] = (self, change) => self.Attack2(change.IsClient),
        [eBehaviourState.Attack3] = (self, change) => self.Attack3(change.IsClient),
        [eBehaviourState.Attack4] = (self, change) => self.Attack4(change.IsClient),
        [eBehaviourState.Attack5] = (self, change) => self.Attack5(change.IsClient),
        [eBehaviourState.Attack6] = (self, change) => self.Attack6(change.IsClient),
        [eBehaviourState.Attack7] = (self, change) => self.Attack7(change.IsClient),
        [eBehaviourState.Attack8] = (self, change) => self.Attack8(change.IsClient),
        [eBehaviourState.SpecialSkill1] = (self, change) => self.SpecialSkill1(change.IsClient),
        [eBehaviourState.SpecialSkill2] = (self, change) => self.SpecialSkill2(change.IsClient),
        [eBehaviourState.GuardOn] = (self, change) => self.GuardOn(change.IsClient),
        [eBehaviourState.GuardOff] = (self, change) => self.GuardOff(change.IsClient),
        [eBehaviourState.BeParriedEnd] = (self, change) => self.BeParriedEnd(change.IsClient),
        [eBehaviourState.Parry] = (self, change) => self.Parry(change.IsClient),
        [eBehaviourState.Landing] = (self, change) => self.Landing(change.IsClient),
        [eBehaviourState.Dash] = (self, change) => self.Dash(change.IsClient),
        [eBehaviourState.Move] = (self, change) => self.Move(change.IsClient),
        [eBehaviourState.FastMove] = (self, change) => self.FastMove(change.IsClient),
        [eBehaviourState.VictoryPose] = (self, change) => self.VictoryPose(change.IsClient),
        [eBehaviourState.DefeatPose] = (self, change) => self.DefeatPose(change.IsClient),
        [eBehaviourState.MapIn] = (self, change) => self.MapIn(change.IsClient),
        [eBehaviourState.BeGuarded] = (self, change) => self.BeGuarded(change.IsClient),
        [eBehaviourState.KnockUp] = (self, change) => self.KnockUp(change.IsClient),
        [eBehaviourState.Emotion] = (self, change) => self.Emotion(change.IsClient),
        [eBehaviourState.SheathWeapon] = (self, change) => self.SheathWeapon(change.IsClient),
        [eBehaviourState.UnSheathWeapon] = (self, change) => self.UnSheathWeapon(change.IsClient),
        [eBehaviourState.SelectingChest] = (self, change) => self.SelectingChest(change.IsClient),
        [eBehaviourState.TouchRelic] = (self, change) => self.TouchRelic(change.IsClient),
        [eBehaviourState.LootingJarOfSouls] = (self, change) => self.LootingJarOfSouls(change.IsClient),
        [eBehaviourState.GuardBreak] = (self, change) => self.GuardBreak(change.IsClient),
        [eBehaviourState.BeParried] = (self, change) => self.BeParried(change.IsClient),
        [eBehaviourState.BeHit] = (self, change) => self.BeHit(change.IsClient),
        [eBehaviourState.Fall] = (self, change) => self.Fall(change.IsClient),
        [eBehaviourState.Dead] = (self, change) => self.Dead(change.IsClient),
        [eBehaviourState.Groggy] = (self, change) => self.Groggy(change.IsClient),
        [eBehaviourState.Impact] = (self, change) => self.Impact(change.IsClient, change.Time, null),
        [eBehaviourState.KnockBack] = (self, change) => self.KnockBack(change.IsClient, change.Time, change.Distance, change.Ease),
        [eBehaviourState.Blow] = (self, change) => self.Blow(change.IsClient, change.Time, change.Distance, change.Ease),
        [eBehaviourState.HalberdNormalSkillTarget] = (self, change) =>
            self.HalberdNormalSkillTarget(change.IsClient, change.Time, change.Distance, change.Ease),
        [eBehaviourState.KnockDown] = (self, change) =>
            self.KnockDown(change.IsClient, change.Time, change.Time2, change.Distance, change.Ease),
        [eBehaviourState.HalberdRareSkillTarget] = (self, change) =>
            self.HalberdRareSkillTarget(change.IsClient, change.Time, change.Time2, change.Distance, change.Ease),
        [eBehaviourState.Grab] = (self, change) =>
            self.Grab(change.IsClient, change.Time, change.Distance, change.TargetPos, change.Ease),
        [eBehaviourState.GuardingGrab] = (self, change) =>
            self.GuardingGrab(change.IsClient, change.Time, change.Distance, change.TargetPos, change.Ease),
    };

    /// <summary>
    /// The waits of Impact, Stagger and BePulled end in this state. The empty bodies from here on
    /// schedule no end, so an override for a passing state has to arrange its own when isClient is
    /// true.
    /// </summary>
    protected virtual void Idle(bool isClient) { }
    protected virtual void Attack1(bool isClient) { }
    protected virtual void Attack2(bool isClient) { }
    protected virtual void Attack3(bool isClient) { }
    protected virtual void Attack4(bool isClient) { }
    protected virtual void Attack5(bool isClient) { }
    protected virtual void Attack6(bool isClient) { }
    protected virtual void Attack7(bool isClient) { }
    protected virtual void Attack8(bool isClient) { }
    protected virtual void SpecialSkill1(bool isClient) { }
    protected virtual void SpecialSkill2(bool isClient) { }
    /// <summary>
    /// GuardOn and GuardOff are separate states with separate handlers, so an override that starts
    /// something in one has to end it in the other.
    /// </summary>
    protected virtual void GuardOn(bool isClient) { }
    protected virtual void GuardOff(bool isClient) { }
    /// <summary>
    /// Entered when the wait of BeParried or GuardBreak runs out, so an override serves both
    /// recoveries.
    /// </summary>
    protected virtual void BeParriedEnd(bool isClient) { }
    /// <summary>
    /// Entered by the defender in ParryMelee, at the same moment as the attacker enters BeParried.
    /// </summary>
    protected virtual void Parry(bool isClient) { }
    protected virtual void Landing(bool isClient) { }
    protected virtual void Dash(bool isClient) { }
    protected virtual void Move(bool isClient) { }
    protected virtual void FastMove(bool isClient) { }
    protected virtual void VictoryPose(bool isClient) { }
    protected virtual void DefeatPose(bool isClient) { }
    protected virtual void MapIn(bool isClient) { }
    /// <summary>
    /// GuardMelee puts the attacker, not the defender, into this state, after a guard has held
    /// against a monster's ordinary attack.
    /// </summary>
    protected virtual void BeGuarded(bool isClient) { }
    /// <summary>
    /// Follows KnockDown when its wait ends. The character still counts as on the ground, so plain
    /// hits do not make it flinch until it leaves this state.
    /// </summary>
    protected virtual void KnockUp(bool isClient) { }
    protected virtual void Emotion(bool isClient) { }

    /// <summary>
    /// This and the next four ignore isClient: movement stops on whichever client enters the state.
    /// They pass false for isNetSyncClear, whereas Groggy and Retired pass true.
    /// </summary>
    protected virtual void SheathWeapon(bool isClient) => StopMove(isNetSyncClear: false);
    protected virtual void UnSheathWeapon(bool isClient) => StopMove(isNetSyncClear: false);
    protected virtual void SelectingChest(bool isClient) => StopMove(isNetSyncClear: false);
    protected virtual void TouchRelic(bool isClient) => StopMove(isNetSyncClear: false);
    protected virtual void LootingJarOfSouls(bool isClient) => StopMove(isNetSyncClear: false);

    /// <summary>
    /// A state without an entry is skipped silently. The handler runs inside this call, so state
    /// changes it makes at once happen before EnterState returns.
    /// </summary>
    void EnterState(eBehaviourState state, Transition change) => Handlers.GetValueOrDefault(state)?.Invoke(this, change);

    /// <summary>What comes with a change of state; each handler takes the values it needs.</summary>
    readonly record struct Transition(bool IsClient, float Time, float Time2, float Distance, EaseType Ease, Vector3? TargetPos);
}
