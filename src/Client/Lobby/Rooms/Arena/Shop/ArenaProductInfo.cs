/*
 * Joins an offer from the server with its design rows. The rows are looked up once at
 * construction, while Name, Coin and Price are worked out at each read.
 */
using Brimzel.Design;
using Tolvan;

/// <summary>An offer of the arena shop, with the rows that it refers to.</summary>
public sealed record ArenaProductInfo(Tolvan.ProductArenaInfo productArenaInfo)
{
    public ArenaProduct? arenaProductData { get; } = ArenaProductData.Instance.GetData(productArenaInfo.ApId);

    public Equipment? equipmentData { get; } = EquipmentData.Instance.GetData(productArenaInfo.EquipId);

    public bool isSoldout { get; } = productArenaInfo.State < 1;

    public string Name => equipmentData is { } item ? GameTextManager.GetText(item.NameKey) : "";

    public EventCoin? Coin => EventCoinData.Instance.GetData(arenaProductData?.MoneyTypeReference ?? 0);

    /// <summary>
    /// Without a shop row this is a price of 0 in coin type 0.
    /// </summary>
    public Price Price => new(eGoodsType.EventCoin, arenaProductData?.MoneyCost ?? 0, arenaProductData?.MoneyTypeReference ?? 0);
}
