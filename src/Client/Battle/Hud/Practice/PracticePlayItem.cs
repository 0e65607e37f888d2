/// <summary>One kind of item on the practice ground's shelf.</summary>
public sealed class PracticePlayItem : Component
{
    public Sprite icon = null!;
    public Label eMark = null!;
    public Node selectFrame = null!;

    /// <summary>
    /// Stays Max until Init gives the entry its kind, which also names the node and picks the icon.
    /// </summary>
    public ePlayItemType PlayItemType { get; private set; } = ePlayItemType.Max;

    /// <summary>It is handed out at its highest level.</summary>
    public bool IsSpecial { get; private set; }

    public void Init(ePlayItemType type, bool isSpecial, bool isEquip)
    {
        PlayItemType = type;
        Node.Name = type.ToString();
        // D2 pads the number to two digits, so a type with the value 3 asks for PlayItem_03.
        icon.SpriteName = $"PlayItem_{(int)type:D2}";
        SetGrade(isSpecial);
        SetEquip(isEquip);
    }

    public void SetGrade(bool isSpecial)
    {
        IsSpecial = isSpecial;
        // The mark is tinted even while hidden, so SetEquip can turn it on without knowing the
        // grade.
        icon.Color = eMark.Color = isSpecial ? GameConfig.ItemLevel3Color : GameConfig.ItemLevel1Color;
    }

    public void SetEquip(bool isEquip) => eMark.Node.Active = isEquip;

    public void SetSelect(bool isSelect) => selectFrame.Active = isSelect;
}
