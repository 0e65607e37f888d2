using Brimzel.Design;
using Tolvan;

namespace Client;

/// <summary>How every screen pictures an item: its frame, photograph, sign, name and kind.</summary>
static class ItemPicture
{
    /// <param name="front">The gold corners, on which a light plays; only legends have them.</param>
    public static void ShowFrame(Equipment item, Sprite frame, Sprite front)
    {
        frame.SpriteName = EquipmentUtil.GetNewFrameSpriteName(item.Id);
        front.Node.Active = EquipmentData.IsLegend(item);
        front.Material = front.Node.Active ? EquipmentColorUIThemaController.Instance.legend_Material : null;
    }

    /// <summary>Armour is photographed as the player's hero wears it.</summary>
    public static void ShowThumbnail(Equipment item, Sprite thumbnail)
    {
        thumbnail.KeepAspect = true;
        thumbnail.SpriteName = Utils.GetGoodsSprite(eGoodsType.Equip, item.Id);
    }

    /// <summary>The sign of a weapon's kind, or of an armour's brand.</summary>
    public static void ShowSign(Equipment item, Sprite sign) =>
        sign.SpriteName = EquipmentData.IsWeapon(item)
            ? EquipmentUtil.GetTitleIconSpriteName(item)
            : EquipmentUtil.GetBrandIconSpriteName(item.Id);

    /// <summary>The name in the colours of the item's rarity.</summary>
    public static void ShowName(Equipment item, Label name)
    {
        (name.Text, name.Color) = (GameTextManager.GetText(item.NameKey), Color.White);
        name.ShowRarity((eEquipmentRarity)item.Rarity);
    }

    /// <summary>The item's rarity, in its colour, and its kind.</summary>
    public static void ShowKind(Equipment item, Label rarity, Label kind)
    {
        var grade = (eEquipmentRarity)item.Rarity;
        (rarity.Text, rarity.Color) =
            (EquipmentUtil.GetRariryName(grade), EquipmentUtil.GetEquipmentRarityColor(grade, isStrong: false));
        kind.Text = EquipmentUtil.GetEquipmentTypeName(item.Id);
    }
}
