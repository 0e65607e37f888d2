using Tolvan;
using static Brimzel.Character.CharacterMove;
using static Brimzel.Character.Intercessor.eMonster_IntercessorEffect;
using static HeroManager;

namespace Brimzel.Character;

/// <summary>The stone sentinel. It sends a shock wave ahead of it, and leaps onto a target that keeps away.</summary>
public sealed class Intercessor : Monster
{
    const float LeapSeconds = 0.5f;

    /// <summary>Marks the ground that its leap will shake; its radius is 1.</summary>
    public EffectSystem leapWarning = null!;

    Vector3 _specialSkillTargetPosition;

    public enum eMonster_IntercessorEffect
    {
        Fx_Intercessor_Normal_Atk01,
        Fx_Intercessor_Normal_Atk02,
        Fx_Intercessor_Normal_Atk03,
        Fx_Intercessor_Normal_Atk04,
        Fx_Intercessor_Special_Atk01_Fire,
        Fx_Intercessor_Special_Atk01_Ready,
        Fx_Intercessor_Special_Atk02_Jump,
        Fx_Intercessor_Special_Atk02_Landing,
        Fx_Intercessor_Special_Atk02_Ready,
    }

    /// <remarks>Runs at every change of state, which is all that a watching client hears of an interrupted leap.</remarks>
    public override void InitState()
    {
        base.InitState();
        leapWarning.Stop();
    }

    public override void InitSpecialAttack(bool isCheckFired) => EffectPool.ResetAttackEffect(forceStop: false);

    public override void SpecialAttack1Ready() => AttackEffect(nameof(Fx_Intercessor_Special_Atk01_Ready));

    public override void SpecialAttack1Fire()
    {
        AttackEffect(nameof(Fx_Intercessor_Special_Atk01_Fire));
        if (!IsControlMe() || GetSkillData(eAttackNum.SpecialSkill1) is not { } cone)
            return;

        ReportHits(eAttackNum.SpecialSkill1, HeroesWithin(cone.VariableValue2 / 2).Where(hero =>
            Utils.AbsContAngle(Node.Forward, hero.Node.WorldPosition - Node.WorldPosition) <= cone.VariableValue3 / 2));
    }

    public override void SpecialAttack2Ready()
    {
        if (IsControlMe())
        {
            var distance = Vector3.Distance(Node.WorldPosition, _specialSkillTargetPosition);
            ForceMove(Forward, LeapSeconds, distance, EaseType.linear, isMovePhysics: false);
            BattleNetManager.Instance.SendDirectionMove(
                Index, GetSyncInfoPos(), Forward, LeapSeconds, distance, EaseType.linear, isMovePhysics: false);
        }

        AttackEffect(nameof(Fx_Intercessor_Special_Atk02_Jump));
    }

    public override void SpecialAttack2Fire()
    {
        leapWarning.Stop();
        AttackEffect(nameof(Fx_Intercessor_Special_Atk02_Landing));
        if (!IsControlMe() || GetSkillData(eAttackNum.SpecialSkill2) is not { } landing)
            return;

        StopMove(isNetSyncClear: false);

        // Here the value is the radius itself; the other special attacks take it as a diameter.
        ReportHits(eAttackNum.SpecialSkill2, HeroesWithin(landing.VariableValue2));
    }

    protected override void SpecialAttack2Start(bool isClient)
    {
        AttackEffect(nameof(Fx_Intercessor_Special_Atk02_Ready));
        if (SyncInfoTarget is { } prey)
            WarnOfLanding(prey.Node.WorldPosition);

        if (!IsControlMe())
            return;

        if (aiDetectTarget.Target is not { } target)
        {
            CancelSpecialAttack();
            return;
        }

        _specialSkillTargetPosition = target.Node.WorldPosition;
        MoveController.LookRotation(_specialSkillTargetPosition);
    }

    /// <summary>The mark leaves the monster, so that it stays where it lies.</summary>
    void WarnOfLanding(Vector3 place)
    {
        var mark = leapWarning.Node;
        mark.Attach(null);
        mark.WorldPosition = place;
        mark.Scale = new Vector3(GetSkillData(eAttackNum.SpecialSkill2)?.VariableValue2 ?? 0);
        mark.Restart();
    }

    List<Hero> HeroesWithin(float radius) => HeroManager.Instance.FindNearHeros(
        Node.WorldPosition.X, Node.WorldPosition.Z, radius, isVibleCheck: false, eTarget.Me | eTarget.Enemy | eTarget.Friend) ?? [];
}
