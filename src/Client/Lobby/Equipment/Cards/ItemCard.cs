using Brimzel.Character;

namespace Client;

/// <summary>An item as a small card in a list to choose from.</summary>
public sealed class ItemCard : Component
{
    public Sprite cardFrame = null!;
    public Sprite cardFrame_Front = null!;
    public Sprite thumbnail = null!;
    public Sprite typeIcon = null!;
    public Label equipmentName = null!;
    public Node coverSprite = null!;
    public Node selectSprite = null!;
    public Node checkSprite = null!;
    public Node fx_Normal_Awakening = null!;
    public Node fx_Super_Awakening = null!;
    public Tween cardScaleTween = null!;

    /// <summary>Explains the item; only lists that can do so have it, on the card that is chosen.</summary>
    public Node? detailButton;

    public EquipmentModel EquipmentModel { get; private set; } = null!;

    public void SetData(EquipmentModel item, bool isOwned)
    {
        EquipmentModel = item;
        ItemPicture.ShowFrame(item.EquipmentData, cardFrame, cardFrame_Front);
        ItemPicture.ShowThumbnail(item.EquipmentData, thumbnail);
        ItemPicture.ShowSign(item.EquipmentData, typeIcon);
        ItemPicture.ShowName(item.EquipmentData, equipmentName);
        ItemLooks.ShowAwakening(item.Awakening, fx_Normal_Awakening, fx_Super_Awakening);
        coverSprite.Active = !isOwned;
    }

    /// <summary>The mark closes in on the card anew, also on one that was chosen already.</summary>
    public void SetSelectUI(bool isSelected)
    {
        selectSprite.Active = false;
        selectSprite.Active = isSelected;
        detailButton?.Active = isSelected;
    }

    public void SetActiveCheck(bool isWorn) => checkSprite.Active = isWorn;
}
