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

    /// <summary>In a battle, which has loaded the picture of its one card beforehand.</summary>
    public void Show(Equipment item, int points) => Show(item, points, GameResourcePool.Instance.InGameTPCardTexture);

    public void Show(Equipment item, int points, Texture? picture)
    {
        equipmentThumbnail.Texture = picture;
        equipmentThumbnail.Node.Active = picture != null;
        cardFrame.SpriteName = EquipmentUtil.GetNewFrameSpriteName(item.Id);
        cardFrame_Front.Node.Active = (eEquipmentRarity)item.Rarity == eEquipmentRarity.Legend;
        equipmentTitleIcon.SpriteName = (eEquipParts)item.EquipParts == eEquipParts.Weapon
            ? EquipmentUtil.GetTitleIconSpriteName(item.Id)
            : EquipmentUtil.GetBrandIconSpriteName(item.Id);
        amount.Text = $"X{points}";
    }
}
