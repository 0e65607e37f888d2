using Brimzel.Design;
using Tolvan;

/// <summary>One skin of a set that is on sale: its picture on the player's hero, its name and its part.</summary>
public sealed class SkinMiniIconSlot : Component
{
    public Label skinName = null!;
    public Sprite skinSprite = null!;
    public Label skinCount = null!;

    /// <summary>Without a skin the slot stays as it is.</summary>
    public void SetSkin(Skin? skin)
    {
        if (skin is null)
            return;

        GameTextTag? part = (eEquipParts)skin.EquipParts switch
        {
            eEquipParts.Head => GameTextTag.armor_type_head,
            eEquipParts.Body => GameTextTag.armor_type_body,
            eEquipParts.Cape => GameTextTag.armor_type_cape,
            _ => null,
        };
        if (part is { } known)
            skinName.Text = $"{GameTextManager.GetText(skin.NameKey)} {GameTextManager.GetText(known)}";

        skinSprite.KeepAspect = true;
        skinSprite.SpriteName = SkinUtil.GetThumbnailSpriteName(skin.Id, ModelCenter.Player.CurrentHero?.Sex ?? eSex.Male);
        skinCount.Text = "x1";
    }
}
