/*
 * Fills a card from an item's design data and a number of points, all in one call to Show, with
 * frame and icon looked up by the item's id.
 */
using Tolvan;
using Equipment = Brimzel.Design.Equipment;

namespace Client;

/// <summary>The face of a card of training points: the picture of its item in the frame of its rarity.</summary>
public sealed class BonusCard : Component
{
    public Picture equipmentThumbnail = null!;
    public Sprite cardFrame = null!;
    public Sprite cardFrame_Front = null!;
    public Sprite equipmentTitleIcon = null!;
    public Label amount = null!;

    public void Show(Equipment item, int points)
    {
        equipmentThumbnail.Texture = GameResourcePool.Instance.InGameTPCardTexture;
        // The picture comes from the shared pool, not from the item; while the pool has none, its
        // node is hidden.
        equipmentThumbnail.Node.Active = equipmentThumbnail.Texture != null;
        cardFrame.SpriteName = EquipmentUtil.GetNewFrameSpriteName(item.Id);
        // The front frame is an extra layer that only legendary items get.
        cardFrame_Front.Node.Active = (eEquipmentRarity)item.Rarity == eEquipmentRarity.Legend;
        // Weapons carry a title icon, all other parts a brand icon.
        equipmentTitleIcon.SpriteName = (eEquipParts)item.EquipParts == eEquipParts.Weapon
            ? EquipmentUtil.GetTitleIconSpriteName(item.Id)
            : EquipmentUtil.GetBrandIconSpriteName(item.Id);
        amount.Text = $"X{points}";
    }
}
