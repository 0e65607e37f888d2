using Tolvan;

namespace Brimzel.Shop;

/// <summary>The look of a card: its frame, the colour of the name on it, and that of the light behind its picture.</summary>
public sealed record ProductUIThema(string BackgroundSpriteName, Color TitleColor, Color EdgeColor);

/// <summary>
/// The looks of the shop's cards. Money and rarity have frames of their own; all else lies on stone, in a light of its shelf.
/// </summary>
public static class ProductUIThemaController
{
    static readonly ProductUIThema Gold = new("CardFrame_Gold_02", UiColors.Bone, UiColors.Gold);
    static readonly ProductUIThema Gem = new("CardFrame_Gem_02", UiColors.Bone, UiColors.Gem);
    static readonly ProductUIThema Plain = Stone(UiColors.Edge);
    static readonly ProductUIThema JadeLit = Stone(UiColors.Jade);
    static readonly ProductUIThema GemLit = Stone(UiColors.Gem);
    static readonly ProductUIThema GoldLit = Stone(UiColors.Gold);
    static readonly ProductUIThema VioletLit = Stone(GameConfig.EPICCOLOR);

    static readonly ProductUIThema[] Rarities = [.. Enum.GetValues<eEquipmentRarity>().Select(Rare)];

    /// <summary>By the number that a product's row gives.</summary>
    static readonly Dictionary<int, ProductUIThema> Shelves = new()
    {
        // Special offers: the large card, the ordinary ones, and those for collectors.
        [101] = Gold,
        [102] = JadeLit,
        [103] = VioletLit,

        // Packages, which grow with the player's level.
        [201] = Gold,
        [202] = JadeLit,
        [203] = GemLit,
        [204] = VioletLit,

        // Goods, looks and training packs.
        [301] = Plain,
        [401] = Plain,
        [501] = JadeLit,
        [502] = GoldLit,

        // The event shops: of the day, of the week, of the festival, and the three of a group.
        [601] = VioletLit,
        [602] = Gold,
        [603] = JadeLit,
        [604] = Gem,

        // The awakening shop.
        [701] = VioletLit,
        [702] = Gold,

        // The exchanges of training points.
        [801] = Rarities[(int)eEquipmentRarity.Normal],
        [802] = Rarities[(int)eEquipmentRarity.Rare],
        [803] = Rarities[(int)eEquipmentRarity.Epic],
    };

    public static ProductUIThema GetThema(int number) => Shelves.GetValueOrDefault(number, Plain);

    public static ProductUIThema GetThema(eEquipmentRarity rarity) => Rarities.ElementAtOrDefault((int)rarity) ?? Rarities[0];

    public static ProductUIThema GetThema(eGoodsType money) =>
        money is eGoodsType.FreeCash or eGoodsType.Cash or eGoodsType.EventCoin ? Gem : Gold;

    /// <summary>A card that sells one item or box shows its rarity, whatever the shelf.</summary>
    public static ProductUIThema GetThema(ProductInfo product) =>
        product.Rarity is { } rarity ? GetThema(rarity)
        : product is { shopCategory: eShopCategory.GoldGem, Goods: [var money, ..] } ? GetThema(money.Type)
        : GetThema(product.productData?.BackgroundThemeIndex ?? 0);

    static ProductUIThema Stone(Color light) => new("Shop_Item_Background", UiColors.Bone, light);

    static ProductUIThema Rare(eEquipmentRarity rarity)
    {
        var color = EquipmentUtil.GetEquipmentRarityColor(rarity, isStrong: false);
        return new($"Shop_Item_Background_{rarity}", color, color);
    }
}
