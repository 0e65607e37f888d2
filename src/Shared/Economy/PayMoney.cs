using Tolvan;

namespace Shared;

/// <summary>The goods that stand behind the ways to pay for a product.</summary>
public static class PayMoney
{
    /// <summary>None for what is paid outside the game's own purse, or not at all.</summary>
    public static eGoodsType AsGoods(this eProductPayMoneyType money) => money switch
    {
        eProductPayMoneyType.Gold => eGoodsType.Gold,
        eProductPayMoneyType.Cash => eGoodsType.Cash,
        eProductPayMoneyType.XCoin => eGoodsType.XCoin,
        eProductPayMoneyType.DroneBattery => eGoodsType.DroneBattery,
        eProductPayMoneyType.FreeGachaCoupon => eGoodsType.FreeGachaCoupon,
        eProductPayMoneyType.SkinCoupon => eGoodsType.SkinCoupon,
        _ => eGoodsType.None,
    };
}
