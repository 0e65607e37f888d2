/*
 * Fills a bar and a count label from the player's failed openings of one box product, and names
 * the rarity that is promised. Show does it in one pass: the product row gives the limit, the box
 * row the rarity, and the product model's list the failures so far.
 */
using Brimzel.Design;
using static GameTextManager;

namespace Brimzel.Shop;

/// <summary>How many boxes in a row have held no top result. The one that would fill the gauge is sure to.</summary>
public sealed class GuaranteeGauge : Component
{
    public Sprite confirmCountMark = null!;
    public Label confirmLabel = null!;
    public Bar confirmCountProgress = null!;
    public Label confirmCountLabel = null!;
    public BrimZelTooltip confirmTooltip = null!;

    /// <summary>Hidden for a product that promises nothing.</summary>
    public void Show(ProductList? product)
    {
        Node.Active = product is { CheckGachaFailCount: > 0 };
        if (product is not { CheckGachaFailCount: > 0 and var most }
            || RirerData.Instance.GetData(product.Product1ReferenceId) is not { } box)
        {
            return;
        }

        // Epic keeps its own name and sprites; a box of whatever other rarity is shown as Rare.
        var isEpic = (eEquipmentRarity)box.RirerRarity == eEquipmentRarity.Epic;
        var rarity = isEpic ? eEquipmentRarity.Epic : eEquipmentRarity.Rare;
        var name = EquipmentUtil.InColorOf(rarity, EquipmentUtil.GetRariryName(rarity));
        confirmCountMark.SpriteName = isEpic ? "Confirm_Epic" : "Confirm_rare";
        confirmLabel.Text = $"{name} {GetText(GameTextTag.guaranteed_text)}";
        confirmTooltip.text = GetText(
            GameTextTag.lootbox_TP_chance_info, name, EquipmentUtil.InColorOf(rarity, GetText(box.NameKey)));

        var failures = ModelCenter.Product.productListRes?.ProductGachaFailInfos?.Find(entry => entry.Id == product.Id);
        // No entry counts as 0 misses, and a count above the limit is cut to it, so 12 failures of
        // 10 show as 10/10 and the bar stops at 1.
        var misses = Math.Min(failures?.FailCnt ?? 0, most);
        confirmCountProgress.Front!.Node.Get<Sprite>()!.SpriteName =
            isEpic ? "BoxOpen_Scrollbar_Foreground_04" : "BoxOpen_Scrollbar_Foreground_03";
        confirmCountProgress.Value = misses / (float)most;
        confirmCountLabel.Text = $"{misses}/{most}";
    }
}
