using Brimzel.Design;
using Tolvan;

namespace Client;

/// <summary>How every screen pictures an item: its frame, photograph, sign, name and the light of its awakening.</summary>
static class ItemPicture
{
    /// <summary>Armour is photographed as the player's hero wears it.</summary>
    static eSex Wearer => ModelCenter.Player.CurrentHero?.Sex ?? eSex.Male;

    /// <param name="front">The gold corners, on which a light plays; only legends have them.</param>
    public static void ShowFrame(Equipment item, Sprite frame, Sprite front)
    {
        frame.SpriteName = EquipmentUtil.GetNewFrameSpriteName(item.Id);
        var isLegend = (eEquipmentRarity)item.Rarity == eEquipmentRarity.Legend;
        front.Node.Active = isLegend;
        front.Material = isLegend ? EquipmentColorUIThemaController.Instance.legend_Material : null;
    }

    public static void ShowThumbnail(Equipment item, Sprite thumbnail)
    {
        thumbnail.KeepAspect = true;
        thumbnail.SpriteName = EquipmentUtil.GetThumbnailSpriteName(item.Id, Wearer);
    }

    /// <summary>The sign of a weapon's kind, or of an armour's brand.</summary>
    public static void ShowSign(Equipment item, Sprite sign) =>
        sign.SpriteName = (eEquipParts)item.EquipParts == eEquipParts.Weapon
            ? EquipmentUtil.GetTitleIconSpriteName(item)
            : EquipmentUtil.GetBrandIconSpriteName(item.Id);

    /// <summary>The name in the colours of the item's rarity.</summary>
    public static void ShowName(Equipment item, Label name)
    {
        (name.Text, name.Color) = (GameTextManager.GetText(item.NameKey), Color.White);
        EquipmentColorUIThemaController.Instance.SetColorChanger(name, (eEquipmentRarity)item.Rarity);
    }
}
