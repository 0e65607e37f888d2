/*
 * Brings a hero or monster in line with the server's zone record when it comes into view. The
 * hero's Restore places him, then branches: the player's own hero, another player's, or a bot,
 * whose unfinished states are wound up. After that come the rescue time, auras, buffs, stats and
 * sync data. The monster's Restore creates the monster if it is not there yet. Poses and stances
 * are derived from the recorded action state by PoseOf and StanceOf.
 */
using Brimzel.Character;
using Tolvan;

namespace Client;

/// <summary>Makes a character that comes into view what the server's record of it says.</summary>
static class ZoneCharacters
{
    static HeroManager Heroes => HeroManager.Instance;

    public static void Restore(HeroInfoZone record)
    {
        // A hero is only looked up, not created: without one the record is dropped.
        if (Heroes.FindHero(record.Index) is not { } hero)
            return;

        hero.MoveController.SetForcePosition(record.SyncInfo);
        if (hero.IsMe)
            RestoreMyState(hero, record.ActionState);
        else
            RestoreOthersState(hero, record);

        // Whoever was rescued unseen must not die when the time is up that was his until then.
        if (record.ActionState == eActionState.Groggy)
            hero.groggyAwakeGage.GroggyAwakeLimitTime = record.GroggyAwakeLimitTime;
        else
            hero.groggyAwakeGage.PutAway();

        foreach (var aura in record.Auras ?? [])
            hero.Effect(aura.AuraType, aura.ExpireTime, aura.AreaLength);

        hero.RenderController.SetDefaultRimColor();
        hero.BuffMgr.ResetBuffManager(record.Buffs, record.RelicBuffs);
        hero.HeroInfo.UpdateHeroStat(record.HeroStat);
        hero.SyncInfo.CopyFrom(record.SyncInfo);
        hero.MyDrone?.StartAI();
        hero.SpecialSkill?.SetUseTime(record.SpecialSkillUseTime);
    }

    public static void Restore(MonsterInfoZone record)
    {
        var info = record.MonsterInfo;
        // A record without life left is skipped, so no dead monster is created.
        if (info.SyncInfo.HitPoint <= 0)
            return;

        if ((Heroes.FindMonster(info.Index) ?? Heroes.CreateMonster(info, isNewCreate: false)) is not { } monster)
            return;

        monster.SetSize(monster.Row.Bodysize);
        monster.MonsterInfo.SyncInfo.CopyFrom(info.SyncInfo);
        monster.MoveController.SetForcePosition(info.SyncInfo);
        monster.BuffMgr.ResetBuffManager(record.Buffs, null);
        TakeControlIfHanded(monster, record.AiControlRemoteId);
        monster.SetVisibleLayer(false);
    }

    static void TakeControlIfHanded(Character character, int remoteId)
    {
        // Only an AI character whose record names this client as its driver is taken over.
        if (character.IsAI && remoteId == BattleNetManager.Instance.MyRemoteID)
            Heroes.TakeControl(character);
    }

    static void RestoreMyState(BattleHero hero, eActionState action)
    {
        // The stance first: the report of the new state tells it to the server.
        hero.Stance = StanceOf(action);
        if (action == eActionState.Groggy)
        {
            // Goes through Show, which marks the state as not the client's own and does not send
            // the pose.
            Show(hero, eBehaviourState.Groggy, eHeroAnimationState.Groggy);
            return;
        }

        hero.SetBehaviourState(eBehaviourState.Idle, isClient: true);
        if (PoseOf(action) is { } pose)
            hero.SetAnimationState(pose);
    }

    static void RestoreOthersState(BattleHero hero, HeroInfoZone record)
    {
        // Comes before the bot's state is restored, so that control is already settled when its
        // timers start.
        TakeControlIfHanded(hero, record.AiControlRemoteId);
        if (hero.IsAI)
            RestoreBotState(hero, record);
        else
            Show(hero, (eBehaviourState)record.BehaviourState, PoseOf(record.ActionState));

        hero.Stance = StanceOf(record.ActionState);
    }

    /// <summary>Whoever drove the bot may be gone, so it is left in no state that only its driver would end.</summary>
    static void RestoreBotState(BattleHero bot, HeroInfoZone record)
    {
        // Negative once the effect has run out; the guarded cases below then fail and the bot goes
        // straight to Idle.
        var secondsLeft = (float)(record.DamageEffectEndTime - GameConfig.NowTime).TotalSeconds;
        switch ((eBehaviourState)record.BehaviourState)
        {
            case eBehaviourState.Dash:
                Show(bot, eBehaviourState.Idle, eHeroAnimationState.DashEnd);
                break;

            case eBehaviourState.KnockDown when secondsLeft > 0:
                Show(bot, eBehaviourState.KnockDown, eHeroAnimationState.KnockDown);
                // Plays out only the rest: a knock-down that ends 2 seconds from now leads to
                // KnockUp after those 2 seconds.
                bot.WaitForEndOfSecondsSetState(eBehaviourState.KnockUp, secondsLeft, null);
                break;

            case eBehaviourState.Impact when secondsLeft > 0:
                Show(bot, eBehaviourState.Impact, eHeroAnimationState.Stun);
                bot.WaitForEndOfSecondsSetState(eBehaviourState.Idle, secondsLeft, () => Play(bot, eHeroAnimationState.StunEnd));
                break;

            // Reached only when no time is left, since the guarded cases above take the others.
            case eBehaviourState.KnockDown or eBehaviourState.Impact:
                Show(bot, eBehaviourState.Idle, eHeroAnimationState.ImmediatelyCombat);
                break;

            // Takes the remaining states: the recorded one is set first, then replaced at once by
            // Groggy or Idle, as the action state says.
            case var state:
                bot.SetBehaviourState(state, isClient: false);
                var isDown = record.ActionState == eActionState.Groggy;
                Show(bot, isDown ? eBehaviourState.Groggy : eBehaviourState.Idle, PoseOf(record.ActionState));
                break;
        }
    }

    static void Show(BattleHero hero, eBehaviourState state, eHeroAnimationState? pose)
    {
        hero.SetBehaviourState(state, isClient: false);
        if (pose != null)
            Play(hero, pose.Value);
    }

    static void Play(BattleHero hero, eHeroAnimationState pose) => hero.SetAnimationState(pose, isSendAState: false);

    static eStance StanceOf(eActionState action) =>
        action is eActionState.Combat or eActionState.Guard ? eStance.CombatStance : eStance.NormalStance;

    /// <summary>
    /// Null means that the current pose is left alone; Guard is such a case, though StanceOf gives
    /// it the combat stance.
    /// </summary>
    static eHeroAnimationState? PoseOf(eActionState action) => action switch
    {
        eActionState.Normal => eHeroAnimationState.ImmediatelyNormal,
        eActionState.Combat => eHeroAnimationState.ImmediatelyCombat,
        eActionState.Groggy => eHeroAnimationState.Groggy,
        _ => null,
    };
}
