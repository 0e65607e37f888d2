namespace Brimzel.Character;

// Choosing and beginning the weapon's skill.
public sealed partial class Hero
{
    /// <summary>Null for a weapon without one.</summary>
    public SpecialSkill? SpecialSkill { get; private set; }

    /// <summary>Gives it its weapon's skill.</summary>
    public void SetSpecialSkill()
    {
        SpecialSkill?.Remove();
        SpecialSkill = null;
        if (SpecialSkill.Of(WeaponCategory, WeaponRarity) is not { } skill)
            return;

        SpecialSkill = Node.Add(skill);
        skill.MaxCount = HeroInfo.Build.SkillCharges;
    }

    public void FireSpecialSkill(float x, float y, float angle, bool isUseCameraRelativeInput = true)
    {
        HideGuideUI();
        if (!HearCommand() || Has(eAbnormal.NoSkill) || SpecialSkill is not { IsCanUse: true } skill || !IsCanAction)
        {
            OwnCamera?.EndAim();
            return;
        }

        NarrowView();
        var target = Node.WorldPosition + AimedOffset(skill.GetCurrentSkillData(), Utils.CameraRelativeInput(x, y));
        FireSpecialSkillForAI(target.X, target.Z, angle);
    }

    /// <summary>Begins the skill at a point on the ground, without asking whether the hero may.</summary>
    public override void FireSpecialSkillForAI(float posX, float posZ, float angle)
    {
        if (SpecialSkill is not { } skill)
            return;

        var target = skill.ConvertSafetyArea(new Vector3(posX, 0, posZ));
        var isSecond = skill.IsDualSkill && Stance == eStance.NormalStance;
        var number = isSecond ? SpecialSkill.eSkillNo.SpecialSkill2 : SpecialSkill.eSkillNo.SpecialSkill1;
        var chainStep = (int)WithinChain(AttackNum + 1);
        skill.SaveData((byte)number, target.X, target.Z, angle, Nobody, chainStep, combatStanceStateNo: 0);
        SetBehaviourState(isSecond ? eBehaviourState.SpecialSkill2 : eBehaviourState.SpecialSkill1, isClient: true);
    }

    /// <summary>
    /// A skill that is aimed by direction always goes its full range; one aimed at a place goes as far as the stick.
    /// </summary>
    static Vector3 AimedOffset(Design.Skill row, Vector3 stick)
    {
        if (row.GuideUiPointerType < 1)
            return Vector3.Zero;

        var byDirection = (eGuideUIRotateType)row.GuideUiRotate is eGuideUIRotateType.Direction or eGuideUIRotateType.DirectionArea;
        return (byDirection ? stick.Normalized() : stick) * (row.GuideUiRangeRadius == 0 ? 1 : row.GuideUiRangeRadius);
    }
}
