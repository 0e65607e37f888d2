/*
 * Turns goods, kinds of money, icons and effects into sprite names and colours, and merges lists
 * of goods. The names come from fixed strings, from the resource name in a data table, or from
 * RewardSprite, which builds one out of type and id. Missing rows and unlisted values end in an
 * empty name, a default or -1 rather than an exception, so callers have to expect those.
 * SortGoodsList is the one method here that changes what it is given, and it relies on IsCurrency
 * to know which goods merge across ids.
 */
using Tolvan;

// The pictures and colours of goods.
public static partial class Utils
{
    /// <summary>
    /// The name of the enum member is put behind this prefix, so renaming a member also changes the
    /// sprite that is asked for.
    /// </summary>
    const string AttackIconPrefix = "AttackInfo_Icon_";

    /// <summary>
    /// Pictures of equipment and skins depend on the sex; with no current hero the male ones are
    /// used.
    /// </summary>
    static eSex OwnHeroSex => ModelCenter.Player.CurrentHero?.Sex ?? eSex.Male;

    /// <summary>The name of the goods' sprite; empty when their row is missing.</summary>
    public static string GetGoodsSprite(eGoodsType type, int id) => type switch
    {
        eGoodsType.FreeGold or eGoodsType.Gold => id == 0 ? "Gold" : RewardSprite(eGoodsType.FreeGold, id),
        eGoodsType.FreeCash or eGoodsType.Cash => id == 0 ? "Gem" : RewardSprite(eGoodsType.FreeCash, id),
        eGoodsType.Equip => EquipmentUtil.GetThumbnailSpriteName(id, OwnHeroSex),
        eGoodsType.Skin => SkinUtil.GetThumbnailSpriteName(id, OwnHeroSex),
        eGoodsType.Rirer => RirerData.Instance.GetData(id)?.SpriteResourceName,
        eGoodsType.PIcon => PlayerIconData.Instance.GetData(id)?.ResourceName,
        eGoodsType.Drone => DroneData.Instance.GetData(id)?.ResourceName,
        eGoodsType.PlayerIconFrame => PlayerIconFrameData.Instance.GetData(id)?.ResourceName,
        eGoodsType.Emoticon => EmoticonData.Instance.GetData(id)?.ResourceName,
        eGoodsType.SkinSet => SkinSetData.Instance.GetData(id)?.ResourceName,
        eGoodsType.SelectableReward => SelectableRewardData.Instance.GetData(id)?.ResourceName,
        eGoodsType.EquipCostume => GearCostumeData.Instance.GetData(id)?.ResourceName,
        eGoodsType.EventCoin or eGoodsType.GachaBoardCoin =>
            EventCoinData.Instance.GetData(id)?.IconResourceKey ?? $"eventCoin_resource_name_{id}",
        eGoodsType.BattleStarEventPass => (eBattlePassType)id switch
        {
            eBattlePassType.EpicPass => "Icon_EpicPass",
            eBattlePassType.RoyalPass => "Icon_RoyalPass",
            _ => null,
        },
        eGoodsType.AwakeningModuleGear => "Awaken_Icon_01",
        eGoodsType.AwakeningModuleArmor => "Awaken_Icon_02",
        eGoodsType.AwakeningModuleLegend => "Awaken_Icon_03",
        eGoodsType.AbilityChangeModule => "AwakenAbility_Icon_01",
        eGoodsType.FreeGachaCoupon => "Ticket_Common",
        eGoodsType.Paint => "Ticket_Paint",
        eGoodsType.SkinCoupon => "Ticket_Skin",
        _ => RewardSprite(type, id),
    } ?? "";

    /// <summary>
    /// Only equipment looks at the id, to find its rarity. A missing row makes the cast null, which
    /// matches no rarity and ends in the default, as do the types not listed.
    /// </summary>
    public static Color GetGoodsColor(eGoodsType type, int id) => type switch
    {
        eGoodsType.FreeGold or eGoodsType.Gold => GameConfig.GOLDCOLOR,
        eGoodsType.FreeCash or eGoodsType.Cash => GameConfig.GEMCOLOR,
        eGoodsType.DroneBattery => GameConfig.BETTERYCOLOR,
        eGoodsType.Equip => (eEquipmentRarity?)EquipmentData.Instance.GetData(id)?.Rarity switch
        {
            eEquipmentRarity.Basic => GameConfig.BASICCOLOR,
            eEquipmentRarity.Normal => GameConfig.NORMALCOLOR,
            eEquipmentRarity.Rare => GameConfig.RARECOLOR,
            eEquipmentRarity.Epic => GameConfig.EPICCOLOR,
            eEquipmentRarity.Legend => GameConfig.LEGENDCOLOR,
            _ => default,
        },
        _ => default,
    };

    public static string GetMoneyIconSprite(eMoneyType money) => money switch
    {
        eMoneyType.Gold => "Gold",
        eMoneyType.Gem or eMoneyType.Cash => "Gem",
        eMoneyType.Energy => "Energy1",
        eMoneyType.Battery => "Battery",
        eMoneyType.SpecialEnergy => "Energy2",
        _ => "",
    };

    /// <summary>
    /// Prices in real money share the gem's picture; kinds not listed give an empty name.
    /// </summary>
    public static string GetMoneyIconSprite(eProductPayMoneyType money) => money switch
    {
        eProductPayMoneyType.Gold => "Gold",
        eProductPayMoneyType.Cash or eProductPayMoneyType.Real => "Gem",
        eProductPayMoneyType.XCoin => "Icon_Xcoin",
        eProductPayMoneyType.DroneBattery => "battery",
        eProductPayMoneyType.FreeGachaCoupon => "Ticket_Common",
        eProductPayMoneyType.SkinCoupon => "Ticket_Skin",
        eProductPayMoneyType.EventCoin => "Event_1st_Coin",
        _ => "",
    };

    /// <summary>
    /// Takes no id, unlike GetGoodsSprite: gold with id 3 is plain "Gold" here, but a reward
    /// picture there.
    /// </summary>
    public static string GetMoneyIconSprite(eGoodsType type) => type switch
    {
        eGoodsType.FreeGold or eGoodsType.Gold => "Gold",
        eGoodsType.FreeCash or eGoodsType.Cash => "Gem",
        eGoodsType.Energy1 => "Energy1",
        eGoodsType.Energy2 => "Energy2",
        eGoodsType.XCoin => "Icon_Xcoin",
        eGoodsType.Rirer => "Rirerbox_01",
        _ => "",
    };

    /// <summary>
    /// An unknown id, or a row without a resource name, falls back to the default icon of the
    /// factor table.
    /// </summary>
    public static string GetPlayerIcon(int iconId) =>
        PlayerIconData.Instance.GetData(iconId)?.ResourceName ?? FactorREFData.Instance.data.DefaultPicon;

    public static string GetPlayerIcon(HeroInfo hero) => GetPlayerIcon(hero.PlayerIconInfo.SelPIcon);

    public static string GetPlayerIcon(Brimzel.Character.CharacterInfo character) => GetPlayerIcon(character.SelPIcon);

    public static string GetPlayerIconFrame(Brimzel.Character.CharacterInfo character) => GetPlayerIconFrame(character.SelPIconFrame);

    /// <summary>
    /// Falls back like GetPlayerIcon, but to the default frame.
    /// </summary>
    public static string GetPlayerIconFrame(int frameId) =>
        PlayerIconFrameData.Instance.GetData(frameId)?.ResourceName ?? FactorREFData.Instance.data.DefaultPiconframe;

    /// <summary>
    /// The range goes by the numeric order of the enum, so a new effect gets an icon only if its
    /// value lies between these two. Burn gives "AttackInfo_Icon_Burn"; values outside give an
    /// empty name.
    /// </summary>
    public static string GetConditionEffectIcon(eSkillConditionEffectIcon effect) =>
        effect is >= eSkillConditionEffectIcon.Burn and <= eSkillConditionEffectIcon.Exhaustion ? AttackIconPrefix + effect : "";

    /// <summary>
    /// Works by enum order as well, from KnockBack to Taken, with the same prefix.
    /// </summary>
    public static string GetDamageEffectIcon(eSkillDamageEffectIcon effect) =>
        effect is >= eSkillDamageEffectIcon.KnockBack and <= eSkillDamageEffectIcon.Taken ? AttackIconPrefix + effect : "";

    /// <summary>The id of the player icon that stands for a monster; -1 when there is none.</summary>
    public static int GetMonsterIcon(int characterId) =>
        (eCharacterResourceType?)CharacterData.Instance.GetData(characterId)?.ResourceType switch
        {
            eCharacterResourceType.ExcubitorMachina => GameConfig.PLAYERICON_MONSTER_0,
            eCharacterResourceType.Intercessor => GameConfig.PLAYERICON_MONSTER_1,
            eCharacterResourceType.Intercessor_Special => GameConfig.PLAYERICON_MONSTER_2,
            eCharacterResourceType.ExcubitorMachina_Desert => GameConfig.PLAYERICON_MONSTER_3,
            eCharacterResourceType.ExcubitorMachina_Event => GameConfig.PLAYERICON_MONSTER_4,
            _ => -1,
        };

    /// <summary>Merges entries of the same goods into the first of them, in place; a currency is the same whatever its id.</summary>
    public static void SortGoodsList(List<GoodsInfo> goods)
    {
        // Runs backwards so that removing entry i does not shift those still to be visited. The
        // first entry has nothing before it, so the loop ends at 1.
        for (var i = goods.Count - 1; i > 0; i--)
        {
            var entry = goods[i];
            // Searches back from i - 1 for the nearest match, and the sums travel forward step by
            // step. Gold 10 with id 0, a helmet, gold 5 with id 3 and gold 2 with id 0 become 7
            // with id 3 first, then 17 with id 3 ahead of the helmet. The type has to be equal, so
            // Gold and FreeGold stay apart. The comparison with entry keeps an object that is
            // listed twice from being added to itself.
            var earlier = goods.FindLastIndex(i - 1, other =>
                other != entry && other.Type == entry.Type && (other.Id == entry.Id || IsCurrency(entry.Type)));
            if (earlier < 0)
                continue;

            goods[earlier].Cnt += entry.Cnt;
            // Matters for currencies alone, where the ids may differ and the larger one stays; for
            // other goods both are equal.
            goods[earlier].Id = Math.Max(goods[earlier].Id, entry.Id);
            goods.RemoveAt(i);
        }
    }

    /// <summary>What an awakening uses up, or a new draw of its abilities.</summary>
    internal static bool IsModule(this eGoodsType type) => type is eGoodsType.AwakeningModuleArmor or eGoodsType.AwakeningModuleGear
        or eGoodsType.AwakeningModuleLegend or eGoodsType.AbilityChangeModule;

    /// <summary>
    /// Takes no target in spite of its name: the result of Codec.Copy is returned.
    /// </summary>
    public static HeroEquipInfo CopyTo(this HeroEquipInfo equipment) => Codec.Copy(equipment);

    /// <summary>
    /// Goods missing from this list, such as XCoin and the two energies, merge only when their ids
    /// are equal.
    /// </summary>
    static bool IsCurrency(eGoodsType type) =>
        type is eGoodsType.FreeGold or eGoodsType.Gold or eGoodsType.FreeCash or eGoodsType.Cash or eGoodsType.DroneBattery;

    /// <summary>
    /// The number of the enum value goes into the name, so renumbering eGoodsType would point to
    /// other sprites. A type of value 7 with id 3 gives "Reward_7_3".
    /// </summary>
    static string RewardSprite(eGoodsType type, int id) => $"Reward_{(int)type}_{id}";
}
