namespace Brimzel.Character;

/// <summary>The mark of the rare hammer on the ground, which strikes all who still stand on it when its delay is over.</summary>
public sealed class HammerTypeAEffectDamage : EffectSystemColorChange
{
    public float damageDelayTime = 1;

    short _ownerIndex;

    public void StartDamageDelayTime(short ownerIndex, bool isControlMe)
    {
        _ownerIndex = ownerIndex;
        if (isControlMe)
            After(damageDelayTime, SetDamage);
    }

    public void SetDamage()
    {
        if (HeroManager.Instance.FindHero(_ownerIndex)?.SpecialSkill is { } skill)
            skill.WideArea.Circle(Node.WorldPosition, skill.Skill1Data.GuideUiPointerLength / 2).Hit(skill.Skill1Data.Hit1);
    }
}
