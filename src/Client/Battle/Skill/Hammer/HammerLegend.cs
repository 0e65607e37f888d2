namespace Brimzel.Character;

/// <summary>Shatters the ground in a fan before the hero.</summary>
public sealed class HammerLegend : SectorSkill
{
    protected override void Show(eSpecialSkillCommand command) =>
        ShowAlongAim(eGame_Hero_Hammer_LegendEffect.FX_HammerAndShield_SpecialSkill_LE_Bottom01);
}
