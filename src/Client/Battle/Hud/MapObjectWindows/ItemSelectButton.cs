/*
 * Holds the look and state of one item button, which derived classes fill through Show and
 * SetUsable, or through ShowEmpty for a place without goods. Show sets texts and icon, lets the
 * button be tapped and drops the selection, but leaves IsCanSelect alone; SetUsable decides that,
 * and Confirm returns it unless overridden.
 */
using Brimzel.Design;

namespace Client;

/// <summary>One place in a window of goods.</summary>
public abstract class ItemSelectButton : Component
{
    const float UnusableAlpha = 0.5f;

    public Sprite background = null!;
    public Sprite IconBack = null!;
    public Sprite productIcon = null!;
    public Label nameText = null!;

    public bool IsCanSelect { get; private set; }

    public string Description { get; private set; } = "";

    /// <summary>Null for other goods.</summary>
    public PlayItem? PlayItem { get; private set; }

    public void SelectUI(bool isSelect) => background.SpriteName = isSelect ? "Chest_Background_Normal_Selected" : "Row_Background";

    /// <summary>The player has tapped it: whether he may have it.</summary>
    public virtual bool Confirm() => IsCanSelect;

    protected void ShowEmpty(string text = "")
    {
        // Has to come first: Show switches the icon on and clears Deaf, and the lines below
        // reverse both.
        Show(text, "", "");
        productIcon.Node.Active = false;
        SetUsable(false, "ItemSlot_Disable");
        Node.Deaf = true;
    }

    protected void Show(string name, string description, string icon, PlayItem? playItem = null)
    {
        (nameText.Text, Description, PlayItem) = (name, description, playItem);
        productIcon.Node.Active = true;
        productIcon.SpriteName = icon;
        productIcon.Color = Color.White;
        productIcon.SetPlayItemIcon(playItem);
        Node.Deaf = false;
        SelectUI(false);
    }

    protected void SetUsable(bool isUsable, string frame)
    {
        IsCanSelect = isUsable;
        IconBack.SpriteName = frame;
        productIcon.Alpha = isUsable ? 1 : UnusableAlpha;
        nameText.Color = isUsable ? UiColors.Bone : UiColors.Stone;
    }
}
