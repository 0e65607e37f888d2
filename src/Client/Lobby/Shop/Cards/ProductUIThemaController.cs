using Tolvan;

namespace Brimzel.Shop;

/// <summary>The look of a card: its frame, and the colour of the name on it.</summary>
public sealed record ProductUIThema(string BackgroundSpriteName, Color TitleColor);

/// <summary>The looks of the shop's cards. Money and rarity have frames of their own; all else lies on plain stone.</summary>
public static class ProductUIThemaController
{
    static readonly ProductUIThema Stone = new("Shop_Item_Background", UiColors.Bone);
    static readonly ProductUIThema Gold = new("CardFrame_Gold_02", UiColors.Bone);
    static readonly ProductUIThema Gem = new("CardFrame_Gem_02", UiColors.Bone);

    static readonly ProductUIThema[] Rarities =
    [
        .. Enum.GetValues<eEquipmentRarity>().Select(rarity =>
            new ProductUIThema($"Shop_Item_Background_{rarity}", EquipmentUtil.GetEquipmentRarityColor(rarity, isStrong: false))),
    ];

    /// <summary>By the number that a product's row gives.</summary>
    static readonly Dictionary<int, ProductUIThema> Shelves = new()
    {
        // Special offers: the large card, the ordinary ones, and those for collectors.
        [101] = Gold,
        [102] = Stone,
        [103] = Stone,

        // Packages, which grow with the player's level.
        [201] = Gold,
        [202] = Stone,
        [203] = Stone,
        [204] = Stone,

        // Goods, looks and training packs.
        [301] = Stone,
        [401] = Stone,
        [501] = Stone,
        [502] = Stone,

        // The event shops: of the day, of the week, of the festival, and the three of a group.
        [601] = Stone,
        [602] = Gold,
        [603] = Stone,
        [604] = Gem,

        // The awakening shop.
        [701] = Stone,
        [702] = Gold,

        // The exchanges of training points.
        [801] = Rarities[(int)eEquipmentRarity.Normal],
        [802] = Rarities[(int)eEquipmentRarity.Rare],
        [803] = Rarities[(int)eEquipmentRarity.Epic],
    };

    public static ProductUIThema GetThema(int number) => Shelves.GetValueOrDefault(number, Stone);

    public static ProductUIThema GetThema(eEquipmentRarity rarity) => Rarities.ElementAtOrDefault((int)rarity) ?? Rarities[0];

    public static ProductUIThema GetThema(eGoodsType money) =>
        money is eGoodsType.FreeCash or eGoodsType.Cash or eGoodsType.EventCoin ? Gem : Gold;

    /// <summary>A card that sells one item or box shows its rarity, whatever the shelf.</summary>
    public static ProductUIThema GetThema(ProductInfo product) =>
        product.Rarity is { } rarity ? GetThema(rarity)
        : product is { shopCategory: eShopCategory.GoldGem, Goods: [var money, ..] } ? GetThema(money.Type)
        : GetThema(product.productData?.BackgroundThemeIndex ?? 0);
}
