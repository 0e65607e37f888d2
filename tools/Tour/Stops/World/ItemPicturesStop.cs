/*
 * Gathers sprite names from the design tables and hands them to SpritesStop as one list to lay out
 * in pages. The tables are loaded first, as each query reads their rows.
 */
namespace Tour;

/// <summary>The picture of every weapon, costume, piece of armour, skin and drone.</summary>
sealed class ItemPicturesStop : Stop
{
    public override void Visit(Stage stage)
    {
        DesignDataManager.LoadAtOnce();
        stage.Backdrop(UiColors.Basalt2);

        var items = EquipmentData.Instance.Rows.Select(item => EquipmentUtil.GetThumbnailSpriteName(item.Id, SexOf(item.Id / 10)));
        var skins = SkinData.Instance.Rows.Select(skin => SkinUtil.GetThumbnailSpriteName(skin.Id, SexOf(skin.Id)));
        SpritesStop.ShowPages(stage,
        [
            .. items,
            .. skins,
            .. GearCostumeData.Instance.Rows.Select(costume => costume.ResourceName),
            .. SkinSetData.Instance.Rows.Select(set => set.ResourceName),
            .. DroneData.Instance.Rows.Select(drone => drone.ResourceName),
        ]);
    }

    /// <summary>
    /// The last digit of an equipment id is dropped before this test: 123 becomes 12, which is even
    /// and so male.
    /// </summary>
    static eSex SexOf(int number) => number % 2 == 0 ? eSex.Male : eSex.Female;
}
