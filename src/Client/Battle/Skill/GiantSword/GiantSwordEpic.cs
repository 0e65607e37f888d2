/*
 * Runs a leap as a sequence: start clip, fire, turn, rush, landing clip, End. The clip's commands
 * drive the rest: Command1 starts the effect on the body, and Command2 strikes around the hero.
 * End also lands the hero, so a skill that ends before its last step does not leave it aloft.
 */
using static eGame_Hero_GiantSword_EpicEffect;

namespace Brimzel.Character;

/// <summary>Springs to the aimed point, and there lays its conditions on all around and hits them.</summary>
public sealed class GiantSwordEpic : SpecialSkill
{
    /// <summary>Forgotten when it stops, since the pool then lends it to other heroes.</summary>
    EffectSystem? _moveEffect;

    protected override bool TravelsToTarget => true;

    /// <summary>In metres a second.</summary>
    float LeapSpeed => Skill1Data.VariableValue3 / Skill1Data.VariableValue4;

    /// <summary>
    /// Built once and kept. The second condition joins only when VariableValue5 is above zero.
    /// </summary>
    int[] ConditionEffectIds => field ??= Skill1Data.VariableValue5 > 0
        ? [(int)Skill1Data.VariableValue1, (int)Skill1Data.VariableValue5]
        : [(int)Skill1Data.VariableValue1];

    public override void End()
    {
        Land();
        base.End();
    }

    protected override IEnumerator<Wait> UseProcess()
    {
        var distance = Vector3.Distance(Here, Target);
        yield return Play(eHeroAnimationState.SpecialSkill1Start);

        SendSpecialSkillFire();
        Turn();
        IsAloft = true;
        // With VariableValue3 at 12 and VariableValue4 at 0.5 the speed is 24, so 6 metres take
        // 0.25 seconds.
        yield return Rush(distance / LeapSpeed, distance);
        yield return Play(eHeroAnimationState.SpecialSkill1Action1);
        End();
    }

    protected override void Show(eSpecialSkillCommand command)
    {
        if (command == eSpecialSkillCommand.Command1)
        {
            _moveEffect = owner.Effect(ePrefabResourceType.Hero_GiantSword_Epic, "Fx_GSword_TypeB_SpecialSkill_Body");
            _moveEffect?.onFinished += () => _moveEffect = null;
            return;
        }

        // Any command but Command1 counts as the landing here, while the strike answers to
        // Command2 alone.
        ShowOnGround(owner.IsAwakeningGear ? Fx_GSword_TypeB_SpecialSkill_Landing_02 : Fx_GSword_TypeB_SpecialSkill_Landing_01, Here);
        _moveEffect?.Stop();
    }

    protected override void TakeEffect(eSpecialSkillCommand command)
    {
        if (command == eSpecialSkillCommand.Command2)
            Area.Circle(Skill1Data.VariableValue2 / 2).Buff(ConditionEffectIds).Hit(Skill1Data.Hit1);
    }
}
