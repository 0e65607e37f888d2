/*
 * Turns a goods type, an id and an amount into the texts, picture and frame of a loot button.
 * Subclasses hand their own records to ShowLoot, which first chooses the look by type and then
 * decides whether the hero gains anything by taking it.
 */
using Tolvan;
using static GameTextManager;

namespace Client;

/// <summary>Something found, which costs nothing to take.</summary>
public abstract class LootButton : ItemSelectButton
{
    public Label amountText = null!;

    protected void ShowLoot(eGoodsType? type, int id, int amount)
    {
        amountText.Text = type == eGoodsType.Credit ? $"{amount}" : "";
        var frame = "Chest_ItemSlot_Enable_03";
        switch (type)
        {
            case null or eGoodsType.None:
                ShowEmpty();
                return;

            case eGoodsType.Credit:
                Show(GetText(GameTextTag.goods_credit), $"{GetText(GameTextTag.goods_credit)} +{amount}", "Chest_Product_Credit");
                break;

            case eGoodsType.Free_FinalStageGatePass:
                Show(GetText(GameTextTag.freePass_name), GetText(GameTextTag.freePass_name), "Chest_Product_FreePass");
                break;

            case eGoodsType.Orb when OrbData.Instance.GetData(id) is { } orb:
                var effect = OrbData.Instance.GetDescription(orb, HeroManager.Instance.MyHero);
                Show(effect, effect, orb.ResourceName);
                frame = "Chest_ItemSlot_Enable_02";
                break;

            case eGoodsType.PlayItem when PlayItemData.Instance.GetData(id) is { } item:
                Show(GetText(item.NameKey), PlayItemData.Instance.GetDescription(item), "", item);
                frame = "Chest_ItemSlot_Enable";
                break;

            // An orb or play item whose id has no data row fails its when clause and ends up here,
            // so it shows a question mark.
            default:
                Show("", "", "Icon_QuestionMark");
                break;
        }

        // A held item of the same kind at level 3 makes a found one of level 3 or lower unusable,
        // while level 4 stays usable. Holding none of that kind compares as false, so the find is
        // worth taking.
        var isWorthTaking = PlayItem == null || !PlayItemSlotChooser.HoldsAsGood(PlayItem);
        SetUsable(isWorthTaking, isWorthTaking ? frame : "Chest_ItemSlot_Disable");
        Node.Deaf = !isWorthTaking;
    }
}
