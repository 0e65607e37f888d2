/*
 * Fills the panel that GearInfoPopup puts in the free place beside a legendary weapon. Set draws
 * the fever first, taking its words and icon either from a condition effect or from the weapon's
 * own row, and then the ability, whose text gets its numbers from ValuesOf. The weapon must have
 * gear data.
 */
using Brimzel.Character;
using Brimzel.Design;
using Tolvan;

/// <summary>What only a legendary weapon has: the fever that it builds up, and an ability of its own.</summary>
public sealed class GearDetail : Component
{
    /// <summary>The condition that a bleeding weapon makes worse.</summary>
    const int Bleeding = 301;

    public Sprite titleBackground = null!;
    public Sprite feverGround = null!;
    public Sprite feverIcon = null!;
    public Label feverTitle = null!;
    public Label feverEffect = null!;
    public Sprite abilityGround = null!;
    public Sprite additionalEffectIcon = null!;
    public Label additionalEffect_desc = null!;

    public void Set(EquipmentModel weapon)
    {
        var gear = weapon.GearData!;
        titleBackground.Color = EquipmentUtil.GetEquipmentRarityColor((eEquipmentRarity)weapon.EquipmentData.Rarity, isStrong: false);
        // Only a fever of the buff type refers to a condition. For others, or when the row is
        // missing, this is null and the weapon's own icon, title and explanation are used below.
        var condition = gear.FeverType == (int)eGearFeverType.Buff ? ConditionEffectData.Instance.GetData(gear.FeverReferenceIndex) : null;
        feverGround.Node.Active = gear.FeverType != (int)eGearFeverType.None;
        feverIcon.SpriteName = condition?.IconName ?? gear.FeverIcon;
        feverTitle.Text = GameTextManager.GetText(condition?.NameKey ?? gear.FeverTitle)
            + GameTextManager.GetText(GameTextTag.gear_legend_fever_title);
        feverEffect.Text = condition == null
            ? GameTextManager.GetText(gear.FeverExplanation)
            : ConditionEffectData.Instance.GetDesciption(condition);
        abilityGround.SpriteName = (eLegendAbilityIconFrameType)gear.LegendAbilityIconFrameType switch
        {
            eLegendAbilityIconFrameType.ButtonType => "Slot_Selected",
            eLegendAbilityIconFrameType.BuffType => "Slot_Empty",
            _ => "",
        };
        additionalEffectIcon.SpriteName = gear.LegendAbilityIcon;
        additionalEffect_desc.Text = GameTextManager.GetText(gear.LegendAbilityExplanation, ValuesOf(gear));
    }

    /// <summary>
    /// Shapes the numbers as each ability's text expects them. For bleeding they join into one
    /// multiplier: a condition value of 0.5 and an ability value of 0.3 give 1.8. For chilled
    /// targets both are shares turned into percentages, 0.2 becoming 20; otherwise only the second
    /// is.
    /// </summary>
    static object[] ValuesOf(Gear gear) => (eAbilityType)gear.Ability1Type switch
    {
        eAbilityType.BleedDamageAdd_Rate =>
            [((ConditionEffectData.Instance.GetData(Bleeding)?.Variable1 ?? 0) + 1 + gear.Ability1Value1).ToString("0.0")],
        eAbilityType.AttackDamageAddRate_Chilled => [gear.Ability1Value1 * 100, gear.Ability1Value2 * 100],
        _ => [gear.Ability1Value1, gear.Ability1Value2 * 100],
    };
}
