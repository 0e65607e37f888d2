/*
 * Turns a goods type and id into a sprite and a short name, for cards and other screens. Show
 * takes the sprite name from Utils and sets the scale, and its Reward overload unpacks the row and
 * can fill a tooltip too. NameOf looks first for kinds whose name comes from their own data row or
 * from Utils.GetGoodsName, and sends the rest to TagOf for a general text tag. Nothing is kept
 * between calls.
 */
using Brimzel.Design;
using Tolvan;
using static GameTextTag;

namespace Client;

/// <summary>The picture of any goods, and the name that they have on a card.</summary>
public static class GoodsPicture
{
    /// <summary>Fits the goods' picture into the size that the layout gave the sprite.</summary>
    /// <param name="scales">The screen's own scales, for the kinds that it draws larger or smaller.</param>
    public static void Show(Sprite sprite, eGoodsType type, int id, IReadOnlyDictionary<eGoodsType, float>? scales = null)
    {
        // Without a table, or for a kind that is not in it, the scale is 1. It is written each
        // time, so a sprite that showed an Equip at 1.2 returns to 1 for gold.
        var scale = scales?.GetValueOrDefault(type, 1) ?? 1;
        sprite.SpriteName = Utils.GetGoodsSprite(type, id);
        sprite.KeepAspect = true;
        sprite.Node.Scale = new Vector3(scale, scale, 1);
    }

    /// <param name="tooltip">Says what it is and how many.</param>
    public static void Show(Sprite sprite, Reward reward, BrimZelTooltip? tooltip = null)
    {
        Show(sprite, (eGoodsType)reward.Type, reward.ReferenceIndex);
        tooltip?.text = Utils.GetGoodsInfoTooltipText(reward);
    }

    /// <summary>Shorter than <see cref="Utils.GetGoodsName"/> for most kinds: "Box", not which box.</summary>
    public static string NameOf(eGoodsType type, int id) => type switch
    {
        eGoodsType.Equip => Text(EquipmentData.Instance.GetData(id)?.NameKey),
        eGoodsType.Drone => Text(DroneData.Instance.GetData(id)?.NameKey),
        eGoodsType.PlayerIconFrame => Text(PlayerIconFrameData.Instance.GetData(id)?.ExplanationKey),
        eGoodsType.SkinSet => Text(SkinSetData.Instance.GetData(id)?.NameKey ?? nameof(skin_text)),
        eGoodsType.AwakeningModuleArmor or eGoodsType.AwakeningModuleGear or eGoodsType.AwakeningModuleLegend
            or eGoodsType.AbilityChangeModule or eGoodsType.EventCoin or eGoodsType.GachaBoardCoin
            or eGoodsType.EquipCostume => Utils.GetGoodsName(type, id),
        _ => GameTextManager.GetText(TagOf(type, id)),
    };

    /// <summary>
    /// A missing row arrives here as a null key and gets the text of the None tag. A skin set
    /// without a name brings skin_text instead.
    /// </summary>
    static string Text(string? key) => GameTextManager.GetText(key ?? nameof(None));

    /// <summary>
    /// Some kinds need the id as well. A BattleStarEventPass is named only for the two listed
    /// passes, and another id falls through to None. A Rirer without a row still gets the general
    /// rirer tag, because null lands in the default case, whereas a Boost without a row is caught
    /// by its own null case and gives None. A kind that is added to eGoodsType without a case here
    /// or in NameOf also ends at None.
    /// </summary>
    static GameTextTag TagOf(eGoodsType type, int id) => type switch
    {
        eGoodsType.FreeGold or eGoodsType.Gold => goods_gold,
        eGoodsType.FreeCash or eGoodsType.Cash => goods_gem,
        eGoodsType.Energy1 => energy_normal,
        eGoodsType.Energy2 => energy_special,
        eGoodsType.DroneBattery => goods_battery,
        eGoodsType.SeasonChip => goods_seasonchip,
        eGoodsType.XCoin => goods_xcoin,
        eGoodsType.PIcon => playerIcon,
        eGoodsType.Megaphone => goods_megaphone,
        eGoodsType.UserLevelEXP => goods_userlevelexp,
        eGoodsType.Emoticon => emoji,
        eGoodsType.Skin => skin_text,
        eGoodsType.SelectableReward => goods_TPSelectCoupon,
        eGoodsType.FreeGachaCoupon => inventory_item_freeGachaCoupon_name,
        eGoodsType.Paint => inventory_item_paint_name,
        eGoodsType.BattleStarEventPass when id == (int)eBattlePassType.EpicPass => battlepass_epic_product_name,
        eGoodsType.BattleStarEventPass when id == (int)eBattlePassType.RoyalPass => battlepass_royal_product_name,
        eGoodsType.Rirer => (eRirerTypeTextIndex?)RirerData.Instance.GetData(id)?.RirerTypeTextIndex switch
        {
            eRirerTypeTextIndex.SpecialTPPackage => goods_special_tp_pack,
            eRirerTypeTextIndex.TPPackage => goods_tp_pack,
            _ => rirer,
        },
        eGoodsType.Boost => (eBoostCategory?)BoostData.Instance.GetData(id)?.BoostCategory switch
        {
            null => None,
            eBoostCategory.BattleRewordGold => goods_boost_gold,
            eBoostCategory.Energy1 => goods_boost_energy,
            _ => goods_boost,
        },
        _ => None,
    };
}
