/*
 * Finds the text key for goods and has it turned into the player's language by GetOptional. Names
 * start at GetGoodsName and tooltips at GetGoodsInfoTooltipText, which words equipment, skins,
 * icons and drones itself and asks TooltipKey about the rest. Both ways end in NameAndTooltipKey,
 * so goods with one text for both purposes are listed there once. Keys written with nameof are the
 * names of the GameTextTag members, so renaming a member changes the key that is looked up.
 */
using Brimzel.Design;
using Tolvan;
using static GameTextManager;

// The names and tooltips of goods.
public static partial class Utils
{
    /// <summary>The goods' name in the player's language; empty when they have none.</summary>
    public static string GetGoodsName(eGoodsType type, int id) => GetOptional(type switch
    {
        eGoodsType.FreeGold or eGoodsType.Gold => nameof(GameTextTag.goods_gold),
        eGoodsType.FreeCash or eGoodsType.Cash => nameof(GameTextTag.goods_gem),
        eGoodsType.Energy1 => nameof(GameTextTag.energy_normal),
        eGoodsType.Energy2 => nameof(GameTextTag.energy_special),
        eGoodsType.DroneBattery => nameof(GameTextTag.goods_battery),
        eGoodsType.SeasonChip => nameof(GameTextTag.goods_seasonchip),
        eGoodsType.XCoin => nameof(GameTextTag.goods_xcoin),
        eGoodsType.Megaphone => nameof(GameTextTag.product_shopname2_megaphone),
        eGoodsType.Equip => EquipmentData.Instance.GetData(id)?.NameKey,
        eGoodsType.PIcon => PlayerIconData.Instance.GetData(id)?.NameKey,
        eGoodsType.Drone => DroneData.Instance.GetData(id)?.NameKey,
        eGoodsType.Skin => SkinData.Instance.GetData(id)?.NameKey,
        _ => NameAndTooltipKey(type, id),
    });

    public static string GetGoodsInfoTooltipText(GoodsInfo goods) => GetGoodsInfoTooltipText(goods.Type, goods.Id, goods.Cnt);

    /// <summary>
    /// The count in the tooltip is the reward's lower amount, RewardMin.
    /// </summary>
    public static string GetGoodsInfoTooltipText(Reward reward) =>
        GetGoodsInfoTooltipText((eGoodsType)reward.Type, reward.ReferenceIndex, reward.RewardMin);

    /// <summary>
    /// The count is handed on for equipment and for the goods of the last case; skins, icons and
    /// drones are described without it.
    /// </summary>
    public static string GetGoodsInfoTooltipText(eGoodsType type, int id, int count) => type switch
    {
        eGoodsType.Equip => EquipmentTooltip(EquipmentData.Instance.GetData(id), count),
        eGoodsType.Skin => SkinTooltip(SkinData.Instance.GetData(id)),
        eGoodsType.PIcon => PlayerIconTooltip(id),
        eGoodsType.Drone => $"{GetText(GameTextTag.drone_text_1)} '{GetGoodsName(type, id)}'",
        _ => GetOptional(TooltipKey(type, id), count),
    };

    /// <summary>
    /// A pass whose id is neither of the two fails both conditions and drops to the last case,
    /// which has no key for it. Emoticons, icon frames, skin sets, passes and level experience have
    /// a key here but none in GetGoodsName, so they have a tooltip and an empty name.
    /// </summary>
    internal static string? TooltipKey(eGoodsType type, int id) => type switch
    {
        eGoodsType.FreeGold or eGoodsType.Gold => nameof(GameTextTag.reward_gold),
        eGoodsType.FreeCash or eGoodsType.Cash => nameof(GameTextTag.reward_gem),
        eGoodsType.Energy1 => nameof(GameTextTag.reward_energy1),
        eGoodsType.Energy2 => nameof(GameTextTag.reward_specialenergy_1),
        eGoodsType.DroneBattery => nameof(GameTextTag.reward_battery),
        eGoodsType.SeasonChip => nameof(GameTextTag.reward_seasonchip_1),
        eGoodsType.XCoin => nameof(GameTextTag.reward_xcoin),
        eGoodsType.Megaphone => nameof(GameTextTag.reward_megaphone),
        eGoodsType.UserLevelEXP => nameof(GameTextTag.reward_userlevelexp),
        eGoodsType.BattleStarEventPass when id == (int)eBattlePassType.EpicPass => nameof(GameTextTag.battlepass_epic_product_name),
        eGoodsType.BattleStarEventPass when id == (int)eBattlePassType.RoyalPass => nameof(GameTextTag.battlepass_royal_product_name),
        eGoodsType.Emoticon => EmoticonData.Instance.GetData(id)?.NameKey,
        eGoodsType.PlayerIconFrame => PlayerIconFrameData.Instance.GetData(id)?.ExplanationKey,
        eGoodsType.SkinSet => SkinSetData.Instance.GetData(id)?.NameKey ?? nameof(GameTextTag.skin_text),
        _ => NameAndTooltipKey(type, id),
    };

    /// <summary>For the goods whose name is their tooltip too.</summary>
    static string? NameAndTooltipKey(eGoodsType type, int id) => type switch
    {
        eGoodsType.Rirer => RirerData.Instance.GetData(id)?.NameKey,
        eGoodsType.Boost => BoostData.Instance.GetData(id)?.NameKey,
        eGoodsType.EquipCostume => GearCostumeData.Instance.GetData(id)?.NameKey,
        eGoodsType.SelectableReward => RewardData.Instance.GetData(type, id)?.InventoryNameKey,
        eGoodsType.EventCoin or eGoodsType.GachaBoardCoin => EventCoinData.Instance.GetData(id)?.NameKey ?? $"eventCoin_name_{id}",
        eGoodsType.AwakeningModuleArmor => nameof(GameTextTag.awakening_module_armor),
        eGoodsType.AwakeningModuleGear => nameof(GameTextTag.awakening_module_gear),
        eGoodsType.AwakeningModuleLegend => nameof(GameTextTag.awakening_module_legend),
        eGoodsType.AbilityChangeModule => nameof(GameTextTag.ability_change_module),
        eGoodsType.FreeGachaCoupon => nameof(GameTextTag.inventory_item_freeGachaCoupon_name),
        eGoodsType.Paint => nameof(GameTextTag.inventory_item_paint_name),
        eGoodsType.SkinCoupon => nameof(GameTextTag.inventory_item_skincoupon_name),
        _ => null,
    };

    /// <summary>
    /// Accepts null so that a part from a missing row can be passed straight in; null and unlisted
    /// parts have no key.
    /// </summary>
    internal static string PartName(eEquipParts? part) => GetOptional(part switch
    {
        eEquipParts.Head => nameof(GameTextTag.armor_type_head),
        eEquipParts.Body => nameof(GameTextTag.armor_type_body),
        eEquipParts.Cape => nameof(GameTextTag.armor_type_cape),
        eEquipParts.Weapon => nameof(GameTextTag.weapon),
        _ => null,
    });

    /// <summary>
    /// Armour reads "part - name" and leaves out the count. Weapons, parts without a name and
    /// missing rows take the second way, where the count goes along with the name's key; for a
    /// missing row that key is null.
    /// </summary>
    static string EquipmentTooltip(Equipment? equipment, int count) =>
        (eEquipParts?)equipment?.EquipParts is { } part and not eEquipParts.Weapon && PartName(part) is { Length: > 0 } partName
            ? $"{partName} - {GetOptional(equipment?.NameKey)}"
            : GetOptional(equipment?.NameKey, count);

    /// <summary>
    /// The trim removes the space that is left over when the part has no name.
    /// </summary>
    static string SkinTooltip(Skin? skin) =>
        skin == null ? "" : $"{GetOptional(skin.NameKey)} {PartName((eEquipParts)skin.EquipParts)}".TrimEnd();

    /// <summary>An icon may be named after a weapon, and its reward after the icon.</summary>
    static string PlayerIconTooltip(int id)
    {
        var icon = PlayerIconData.Instance.GetData(id);
        // Variable1 is used as an equipment id, and that equipment's name is passed along with the
        // icon's own text.
        var name = icon == null ? "" : GetOptional(icon.NameKey, GetGoodsName(eGoodsType.Equip, icon.Variable1));
        // The texts nest: the equipment's name goes into the icon's name, and that into the
        // reward's. Without a reward row the icon's name stands alone; without an icon row the
        // reward's text is given an empty name.
        return RewardData.Instance.GetData(eGoodsType.PIcon, id) is { } reward ? GetOptional(reward.NameKey, name) : name;
    }
}
