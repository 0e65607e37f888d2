using Tolvan;

namespace Client;

/// <summary>What something costs: whether the player can pay it, how that looks, and the question before they do.</summary>
public readonly record struct Price(eGoodsType Money, long Amount)
{
    public static eGoodsType MoneyOf(eBuyType type) => type switch
    {
        eBuyType.Gold => eGoodsType.Gold,
        eBuyType.XCoin => eGoodsType.XCoin,
        _ => eGoodsType.Cash,
    };
}
