/*
 * Paints one tab from its ShopTab entry and in its lit or unlit look, while the choice of the
 * selected tab stays with CustomToggleController, which calls SetEnable.
 */
using Brimzel.Shop;

/// <summary>One tab of the shop's tab bar.</summary>
public sealed class CustomToggleTab : Component
{
    public Sprite icon = null!;
    public Label nameLabel = null!;
    public Node enableTab = null!;
    public Node guideMark = null!;

    public void SetData(ShopTab tab) =>
        (icon.SpriteName, nameLabel.Text) = (tab.Icon, GameTextManager.GetText(tab.NameKey));

    public void SetEnable(bool isEnable)
    {
        enableTab.Active = isEnable;
        nameLabel.Color = isEnable ? UiColors.Bone : UiColors.Stone;
    }
}
