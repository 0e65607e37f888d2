/// <summary>The weapons of one family in a row.</summary>
public sealed class MiniWeaponList : Component
{
    /// <summary>
    /// Rows alternate by the parity of the family number: family 2 gets EvenRow, family 3 OddRow.
    /// </summary>
    static readonly Color EvenRow = Color.FromBytes(10, 19, 87, 76);
    static readonly Color OddRow = Color.FromBytes(0, 0, 0, 128);

    public Sprite background = null!;
    public Sprite familySign = null!;
    public Label categoryName = null!;
    public Grid cardGrid = null!;

    public List<MiniEquipmentCard> MiniCards { get; private set; } = [];

    /// <param name="isShowAllWeapon">Off, only weapons that the player owns are shown.</param>
    public void SetCategory(eWeaponCategory category, bool isShowAllWeapon)
    {
        // Keeps the catalogue weapons of this family, or just the owned ones, and sorts them by
        // rising rarity. The sort is stable, so weapons of equal rarity stay in catalogue order.
        var weapons = EquipmentData.Instance.GetGearList()
            .Where(weapon => weapon.EquipmentCategory == (int)category && (isShowAllWeapon || IsOwned(weapon.Id)))
            .OrderBy(weapon => weapon.Rarity).ToList();
        familySign.SpriteName = EquipmentUtil.GetCategoryIconSpriteName(eEquipType.Weapon, (int)category);
        categoryName.Text = EquipmentUtil.GetCategoryText(isGear: true, (int)category);
        background.Color = (int)category % 2 == 0 ? EvenRow : OddRow;
        // Setting a card clears its choice and its lock, so the caller has to put both back after
        // each call.
        MiniCards = Lists.Bind(cardGrid, weapons, (MiniEquipmentCard card, Brimzel.Design.Equipment weapon) => card.Set(weapon.Id));
    }

    static bool IsOwned(int weaponId) => ModelCenter.Inventory.GearList.Exists(owned => owned.Id == weaponId);
}
