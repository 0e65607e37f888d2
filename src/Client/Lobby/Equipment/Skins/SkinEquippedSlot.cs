using Brimzel.Character;
using Tolvan;

/// <summary>The skin that the hero tries on one part, with a mark when the player does not own it.</summary>
public sealed class SkinEquippedSlot : Component
{
    public eEquipParts equipParts;
    public Sprite frame = null!;
    public Sprite skinThumbnail = null!;
    public Node unequipButton = null!;
    public Node notHaveGroup = null!;

    public void UpdateUI(SkinModel? model)
    {
        var isOwned = model?.skinData is { Id: var id } && ModelCenter.Inventory.HasSkin(id);
        frame.SpriteName = isOwned ? "Side_Skin" : "Side_Skin_02";
        unequipButton.Active = model is not null;
        notHaveGroup.Active = model is not null && !isOwned;
        skinThumbnail.Node.Active = model is not null;
        if (model?.skinData is { } skin)
            skinThumbnail.SpriteName = Utils.GetGoodsSprite(eGoodsType.Skin, skin.Id);
    }
}
