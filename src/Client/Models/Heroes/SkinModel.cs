using Brimzel.Design;
using Tolvan;

namespace Brimzel.Character;

/// <summary>A look worn over a piece of armour or the weapon, with its colour.</summary>
public sealed class SkinModel(Skin? row)
{
    public Skin? skinData = row;
    public ushort selectColor = 1;
    public ushort haveColor = 1;

    public SkinModel(SkinInfo? owned) : this(owned is null ? null : SkinData.Instance.GetData(owned.Id))
    {
        if (owned is not null)
            UpdateSkinInfo(owned);
    }

    public SkinModel(SkinSimpleInfo? worn) : this(worn is null ? null : SkinData.Instance.GetData(worn.Id)) =>
        selectColor = worn?.SelColor ?? selectColor;

    public void UpdateSkinInfo(SkinInfo skinInfo) => (selectColor, haveColor) = (skinInfo.SelColor, skinInfo.HaveColor);
}
