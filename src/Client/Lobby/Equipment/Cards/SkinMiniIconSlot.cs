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

        // A skin's tooltip is its name with its part.
        skinName.Text = Utils.GetGoodsInfoTooltipText(eGoodsType.Skin, skin.Id, count: 1);
        GoodsPicture.Show(skinSprite, eGoodsType.Skin, skin.Id);
        skinCount.Text = "x1";
    }
}
