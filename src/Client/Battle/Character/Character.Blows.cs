/*
 * Turns a judged blow into a visible reaction and, for most outcomes, a new behaviour state.
 * ReactToMelee and ReactToMissile are called by the SetDamage overloads once the new hit points
 * are stored and the character has survived, and their return value tells the caller whether to
 * record the condition stack. The helpers below them change state through SetBehaviourState,
 * passing IsControlMe() so that the controlling client is the one that later ends the state. The
 * stamina that HoldGuard tests must therefore be stored before a melee reaction starts.
 */
using Tolvan;
using static Brimzel.Character.CharacterMove;
using static Tolvan.eAttackResultType;

namespace Brimzel.Character;

// How a character takes the blow that the server has judged: it flinches, is thrown or grabbed, guards or parries.
public abstract partial class Character
{
    /// <summary>Whether a melee hit may push, stun or fell it at this moment.</summary>
    protected virtual bool TakesHitEffects => true;

    /// <summary>Only monsters flinch from a plain hit, and not all of them.</summary>
    bool Flinches => characterType == eCharacterType.Monster && Info.CharacterData.IsSkipHitMotion != 1;

    /// <summary>
    /// KnockDown's wait ends in KnockUp, so the two states together cover the fall and the rise.
    /// Flinch reads this so that a further hit does not cut them short with BeHit.
    /// </summary>
    bool IsOnTheGround => behaviourState is eBehaviourState.KnockDown or eBehaviourState.KnockUp;

    /// <returns>Whether the blow came through far enough to leave its condition.</returns>
    bool ReactToMelee(eAttackResultType result, in Strike strike, Character attacker, bool parriedAttack)
    {
        switch (result)
        {
            case AttackSuccess_Hit:
                // A grab can arrive under a plain hit and still pulls. Any other effect in the row
                // was not granted by this verdict, so a notice appears in place of the push or
                // stun.
                if (strike.Grabs)
                    BeGrabbed(strike, isGuarding: false);
                else if (strike.Effect != eDamageEffect.Hit)
                    BuffMgr.BuffTextKeyNoticeEffect(nameof(GameTextTag.characterNotice_9));

                Show(strike);
                // The state is tested rather than strike.Grabs, because SetGrabState changes
                // nothing when the attacker is off the map, and then the hit should still make a
                // monster flinch. While a pull is running, BeHit would interrupt it.
                if (behaviourState is not (eBehaviourState.Grab or eBehaviourState.GuardingGrab))
                    Flinch();

                return true;

            case AttackSuccess_EffectHit:
                // Monsters are thrown whatever parriedAttack says. Another character with
                // parriedAttack set to true keeps its state, yet still shows the wound and returns
                // true, so its condition is recorded.
                if (characterType == eCharacterType.Monster || (!parriedAttack && TakesHitEffects))
                    BeThrown(strike, attacker);

                Show(strike);
                return true;

            // The wound is shown but no state changes, so whatever the character was doing goes
            // on.
            case AttackSuccess_HyperArmor:
                Show(strike);
                return true;

            case Guard or ParryFailGuard:
                GuardMelee(strike, attacker, missedParry: result == ParryFailGuard);
                return true;

            case Parrying:
                ParryMelee(attacker);
                // A parried blow leaves no condition stack.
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

            // Results without a case, such as AttackFail and Dodge, show nothing and record
            // nothing.
            default:
                return false;
        }
    }

    /// <inheritdoc cref="ReactToMelee"/>
    bool ReactToMissile(eAttackResultType result, in Strike strike, short attackerIndex)
    {
        // The strike of a projectile carries no attacker, so the index is looked up just where the
        // push needs somebody to face.
        switch (result)
        {
            case AttackSuccess_Hit:
                Show(strike);
                Flinch();
                return true;

            case AttackSuccess_EffectHit:
                Show(strike);
                // FindCharacter may yield null; FaceAttacker then does nothing and the push goes
                // backward from the present facing.
                BeThrown(strike, HeroManager.Instance.FindCharacter(attackerIndex));
                return true;

            case Guard:
                ShowGuard(strike);
                // The result of HoldGuard is not needed: there is no attacker to throw off
                // balance, and the condition is recorded even if the guard breaks.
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
                // These two change nothing on screen here but still let the condition be recorded.
                return result is AttackSuccess_HyperArmor or ParryFailGuard;
        }
    }

    void Flinch()
    {
        if (Flinches && !IsOnTheGround)
            SetBehaviourState(eBehaviourState.BeHit, IsControlMe());
    }

    /// <summary>Enters the reaction that the hit prescribes. A push goes backward, so it first turns to whoever struck.</summary>
    void BeThrown(in Strike strike, Character? attacker)
    {
        // The columns change meaning with the effect. The first is the push time for KnockBack,
        // Blow and KnockDown but the stun time for Impact; the third is read for KnockDown alone.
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
                // The KnockDown handler takes the time on the ground first and the push time
                // second. With parameters 0.3, 2 and 1.5 and a recovery of 0.2, it is pushed 2
                // over 0.3 seconds and rises after 0.8 * 1.5 = 1.2.
                BePushed(eBehaviourState.KnockDown, FastPostureRecoveryTime(secondsDown), seconds);
                break;

            case eDamageEffect.Impact:
                SetBehaviourState(eBehaviourState.Impact, IsControlMe(), FastPostureRecoveryTime(seconds));
                break;
        }

        void BePushed(eBehaviourState state, float time, float time2)
        {
            FaceAttacker(attacker);
            SetBehaviourState(state, IsControlMe(), time, time2, metres, EaseType.easeOutQuad);
        }
    }

    /// <summary>
    /// The two parameters are a time and a distance, which BePulled uses together as a speed.
    /// </summary>
    void BeGrabbed(in Strike strike, bool isGuarding) =>
        SetGrabState(isGuarding, strike.Attacker, strike.Row.DamageEffectParameter1, strike.Row.DamageEffectParameter2);

    void GuardMelee(in Strike strike, Character attacker, bool missedParry)
    {
        ShowGuard(strike);
        if (missedParry)
            ShowText(eTextEffectType.ParryFailGuard, GameTextManager.GetText(GameTextTag.failParrying));

        if (IsMe)
            IMainTutorial.Current?.successDefenseCount += 1;

        // A guarded grab goes round HoldGuard, so empty stamina does not break the guard here; the
        // character is pulled in GuardingGrab instead.
        if (strike.Grabs)
        {
            ShowBlock();
            BeGrabbed(strike, isGuarding: true);
        }
        else if (HoldGuard() && attacker.Flinches && strike.AttackNum < eAttackNum.SpecialSkill1)
        {
            // Reached when the guard held, the attacker is a monster that flinches, and the attack
            // number lies below SpecialSkill1. Special skills thus run on through a guard.
            attacker.SetBehaviourState(eBehaviourState.BeGuarded, attacker.IsControlMe());
        }
    }

    /// <returns>False when the blow took its last stamina, and the guard broke.</returns>
    bool HoldGuard()
    {
        // Anything but a hero holds without limit. For a melee blow SetDamage has already stored
        // the stamina left after it, so 0 means that this blow used up the rest.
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
        // Both fighters change state, each with its own IsControlMe(), since they may be
        // controlled by different clients.
        attacker.SetBehaviourState(eBehaviourState.BeParried, attacker.IsControlMe());

        // The own chime rings apart from the clash. Another's stands for both, since a second sound would cut the first.
        PlaySound(IsMe ? eSound.Battle3 : eSound.parry_success, SoundVolume);
        OwnCamera?.TweenFovPlay(CameraTweenFOV.eType.Parring, forward: true, clearDelay: 0);
        ShowText(eTextEffectType.Parried);
    }
}
