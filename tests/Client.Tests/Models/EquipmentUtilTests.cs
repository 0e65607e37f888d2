/*
 * Checks the sprite names, text keys and name colours that `EquipmentUtil` and the colour
 * controller give for equipment. The constructor loads the design data first, because the id
 * lookups read from it. The table tests compare plain return values, while the shimmer test lets
 * play time run.
 */
namespace Client.Tests;

/// <summary>What the screens show of equipment.</summary>
public sealed class EquipmentUtilTests : GameTest
{
    public EquipmentUtilTests() => DesignDataManager.LoadAtOnce();

    [Theory]
    [InlineData(10820, "CardFrame_Rare_02", "Icon_LongSword", "gear_type_8")]
    [InlineData(20412, "CardFrame_Basic_02", "CardIcon_Body", "armor_brand_4")]
    [InlineData(-1, "", "", "")]
    public void AnItemHasTheFrameOfItsRarityAndTheSignOfItsKind(int id, string frame, string icon, string category) => Assert.Equal(
        (frame, icon, category),
        (EquipmentUtil.GetNewFrameSpriteName(id), EquipmentUtil.GetTitleIconSpriteName(id), EquipmentUtil.GetCategoryTextKey(id)));

    /// <summary>
    /// Weapon category 0 and armour category 7 stand for tabs without a sign, which give an empty
    /// name.
    /// </summary>
    [Theory]
    [InlineData(eEquipType.Weapon, 0, "")]
    [InlineData(eEquipType.Weapon, 9, "Icon_Sword")]
    [InlineData(eEquipType.Armor, 3, "armorBrand_icon_3")]
    [InlineData(eEquipType.Armor, 7, "")]
    public void ATabHasTheSignOfItsCategory(eEquipType type, int category, string icon) =>
        Assert.Equal(icon, EquipmentUtil.GetCategoryIconSpriteName(type, category));

    [Fact]
    public void ANameStopsShimmeringWhenItIsGivenOneColour()
    {
        var themes = new Node("themes").Add<EquipmentColorUIThemaController>();
        var name = new Node("name").Add<Label>();
        // Rarity 5 gets no colour changer, so the controller returns null.
        Assert.Null(themes.SetColorChanger(name, (eEquipmentRarity)5));
        Assert.True(themes.SetColorChanger(name, eEquipmentRarity.Legend)!.isPlay);

        themes.SetColorChanger(name, eEquipmentRarity.Rare);
        // Half a second passes because a changer still playing would overwrite the colour by then;
        // checking at once would prove nothing.
        Seconds(0.5f);
        Assert.Equal(GameConfig.RARECOLOR_STRONG, name.Color);

        name.ShowRarity(eEquipmentRarity.Legend);
        name.ShowPlain(UiColors.Stone);
        Seconds(0.5f);
        Assert.Equal(UiColors.Stone, name.Color);
    }
}
