/*
 * Runs the opening lessons as coroutines, each of which teaches, waits for the player's success
 * and moves on through GoNextStep. MonsterBattle nests LearnToGuard and LearnToParry around the
 * one monster kept in _monster. AttackKey and LearnToGuard poll counters that they first set to
 * zero. Parrying works in two coroutines: LearnToParry waits on isParringTutorial, while the first
 * blow reaches StartParringTutorial, which starts ParringTutorial, and that clears the flag.
 */
using Tolvan;
using static GameTextTag;
using Kind = DungeonComponentBase.eType;
using Monster = Brimzel.Character.Monster;

namespace Client;

// The first three lessons: the controls, the attack, and how to guard and parry.
public sealed partial class MainTutorial
{
    /// <summary>A monster that has not struck the hero by then comes and tries again.</summary>
    const float MissedBlowSeconds = 2.5f;

    Monster _monster = null!;

    /// <summary>Its blows are part of the lesson, and do no harm.</summary>
    bool isParringTutorial;

    /// <summary>Its first blow is still to come.</summary>
    bool isParringTutorialStart;

    /// <summary>
    /// Returns true for every blow during the parry lesson, but only the first one starts the
    /// coroutine; later blows leave the running lesson alone.
    /// </summary>
    public bool StartParringTutorial(Monster monster, int skillHitReferenceIndex)
    {
        if (!isParringTutorial)
            return false;

        if (isParringTutorialStart)
        {
            isParringTutorialStart = false;
            Run(ParringTutorial(monster, skillHitReferenceIndex));
        }

        return true;
    }

    IEnumerator<Wait> MoveToPosition()
    {
        // The joystick stays stopped through all three cards and is given back only after the last
        // one.
        Me.IsStopJoystick = true;
        yield return Teach(eTutorialStep.Joystick);
        yield return Teach(eTutorialStep.Dash, Pad.dashButton);
        yield return Teach(
            eTutorialStep.Attack, Pad.attackButton.Node.Active ? Pad.attackButton : Pad.attackDirectionButton);
        Me.IsStopJoystick = false;
        Window?.ShowSkipButton();
        yield return Wait.For(GoNextStep(eMainTutorialStep.MoveToPosition));
    }

    IEnumerator<Wait> AttackKey()
    {
        brokenObjectCount = 0;
        var shown = 0;
        var mission = ShowMission(t_attack_mission, t_attack_mission_desc, Progress());
        ShowAll(Kind.BreakableObject, true);
        while (brokenObjectCount < IMainTutorial.UrnsToBreak)
        {
            // Redraws only on a change, so two urns broken between polls give one effect and a
            // count that jumps by two. The urn that reaches the goal ends the loop, and
            // CompleteMission follows instead of another count.
            if (brokenObjectCount != shown)
            {
                shown = brokenObjectCount;
                mission.CompleteProgressEffect();
                mission.SetProgressCount(Progress());
            }

            yield return Wait.Seconds(0.1f);
        }

        yield return CompleteMission();
        yield return Wait.For(GoNextStep(eMainTutorialStep.AttackKey));

        string Progress() => $"[{brokenObjectCount}/{IMainTutorial.UrnsToBreak}]";
    }

    IEnumerator<Wait> MonsterBattle()
    {
        RaiseCreditTo(_itemPrice);
        HidePad();
        yield return Wait.Frame;

        StandStill();
        _monster = Manager.CreateMonster(monsterDataId, monsterPos)!;
        yield return Wait.Frame;

        // The monster has to survive the guard and parry lessons. This is lifted before the real
        // fight, as the wait for its death could not end otherwise.
        _monster.SetImmortal(true);
        _monster.StopAI();
        Me.SetBehaviourState(eBehaviourState.UnSheathWeapon, isClient: true);
        yield return Wait.Seconds(0.7f);

        Me.IsStopJoystick = true;
        _monster.StartAI();
        yield return Wait.Seconds(0.2f);

        yield return Wait.For(LearnToGuard());
        yield return SayPaused(t_guard_done);
        yield return Wait.For(LearnToParry());
        yield return SayPaused(t_parry_done);

        ShowMission(t_monster_mission, t_monster_mission_desc);
        yield return Wait.Seconds(1);

        Pad.ShowUI();
        Me.IsStopJoystick = false;
        _monster.SetImmortal(false);
        yield return Wait.Frame;

        // LearnToParry left the AI stopped, so it must be started again for the fight.
        _monster.StartAI();
        yield return Wait.Until(() => _monster.IsDead);
        yield return CompleteMission();

        // The hero enters the next lesson with full health, whatever the fight cost him.
        Me.HitPoint = Me.Stat.HitPointMax;
        yield return Wait.For(GoNextStep(eMainTutorialStep.MonsterBattle));
    }

    IEnumerator<Wait> LearnToGuard()
    {
        // Reset before the card is shown, since the loop below ends at the first defence counted
        // from here on.
        successDefenseCount = 0;
        yield return Teach(eTutorialStep.GuardOn);

        var hold = Card(eTutorialStep.GuardPress);
        yield return Wait.For(hold.Show(isPress: true));
        Me.SetBehaviourState(eBehaviourState.Idle, isClient: true);

        // The guard covers only the front, and a blow past it ends it.
        while (successDefenseCount == 0)
        {
            Me.Node.Yaw = Maths.YawOf(_monster.Node.WorldPosition - Me.Node.WorldPosition);
            if (!Me.IsGuarding)
                Me.FireGuardOn();

            yield return Wait.Frame;
        }

        hold.Close();
        Me.FireGuardOff();
        _monster.StopAI();
        yield return Wait.Seconds(0.2f);
    }

    IEnumerator<Wait> LearnToParry()
    {
        // Both flags must be up before the monster attacks, or StartParringTutorial would turn its
        // first blow away with false.
        isParringTutorial = isParringTutorialStart = true;
        _monster.SetBehaviourState(eBehaviourState.Attack1, isClient: true);
        for (var patience = MissedBlowSeconds; isParringTutorial; patience -= Time.Delta)
        {
            // After 2.5 seconds without a blow the AI is started so that the monster can try
            // again. The huge new patience makes this happen once. If the first blow has already
            // landed, isParringTutorialStart is false and the AI stays off while the player is
            // being taught.
            if (patience <= 0 && isParringTutorialStart)
            {
                _monster.StartAI();
                patience = float.MaxValue;
            }

            yield return Wait.Frame;
        }

        _monster.StopAI();
        yield return Wait.Seconds(0.5f);
    }

    /// <summary>The blow has landed: the player parries it, however late the answer comes.</summary>
    IEnumerator<Wait> ParringTutorial(Monster monster, int skillHitReferenceIndex)
    {
        var skill = monster.GetSkillData(monster.GetCurrentAttackNum());
        yield return Teach(eTutorialStep.GuardParring);

        // First, so that the lesson goes on whatever becomes of the blow.
        isParringTutorial = false;
        // Without skill data there is no hit to look up, so no parry is sent and the lesson simply
        // ends.
        if (skill != null)
        {
            BattleNetManager.Instance.SendAttackDamage(
                eAttackTryType.Parrying, monster.Index, HeroManager.Instance.MyHeroIndex, monster.GetCurrentAttackNum(),
                SkillData.Instance.GetHitReferenceData(skill, skillHitReferenceIndex), monster.GetSyncInfoPos());
        }
    }
}
