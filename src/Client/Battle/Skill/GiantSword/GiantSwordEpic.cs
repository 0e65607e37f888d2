using static eGame_Hero_GiantSword_EpicEffect;

namespace Brimzel.Character;

/// <summary>Springs to the aimed point, and there lays its conditions on all around and hits them.</summary>
public sealed class GiantSwordEpic : SpecialSkill
{
    EffectSystem? _moveEffect;

    protected override bool TravelsToTarget => true;

    int[] ConditionEffectIds => field ??= Skill1Data.VariableValue5 > 0
        ? [(int)Skill1Data.VariableValue1, (int)Skill1Data.VariableValue5]
        : [(int)Skill1Data.VariableValue1];

    protected override IEnumerator<Wait> UseProcess()
    {
        Turn();
        var distance = Vector3.Distance(Here, Target);
        yield return Play(eHeroAnimationState.SpecialSkill1Start);

        SendSpecialSkillFire();
        Turn();
        yield return Rush(Skill1Data.VariableValue4 * distance / Skill1Data.VariableValue3, distance);
        yield return Play(eHeroAnimationState.SpecialSkill1Action1);
        End();
    }

    protected override void Show(eSpecialSkillCommand command)
    {
        if (command == eSpecialSkillCommand.Command1)
        {
            // Forgotten when it runs out, since the pool may then lend it to another hero.
            _moveEffect = owner.Effect(
                ePrefabResourceType.Hero_GiantSword_Epic, "Fx_GSword_TypeB_SpecialSkill_Body", onComplete: () => _moveEffect = null);
            return;
        }

        ShowOnGround(owner.IsAwakeningGear ? Fx_GSword_TypeB_SpecialSkill_Landing_02 : Fx_GSword_TypeB_SpecialSkill_Landing_01, Here);
        _moveEffect?.FinishedEffect();
    }

    protected override void TakeEffect(eSpecialSkillCommand command)
    {
        if (command == eSpecialSkillCommand.Command2)
            Area.Circle(Skill1Data.VariableValue2 / 2).Buff(ConditionEffectIds).Hit(Skill1Data.Hit1);
    }
}
