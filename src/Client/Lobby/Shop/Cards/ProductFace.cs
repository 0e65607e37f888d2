using Brimzel.Design;
using Tolvan;
using static GameTextManager;

namespace Brimzel.Shop;

/// <summary>How a product, an exchange or a daily offer names and pictures what it sells.</summary>
static class ProductFace
{
    /// <summary>The daily offers sell one item three times, each time for another price.</summary>
    const int DailyStock = 3;

    static readonly eGoodsType[] Money = [eGoodsType.FreeGold, eGoodsType.FreeCash, eGoodsType.Cash, eGoodsType.Gold];

    static ProductModel Model => ModelCenter.Product;

    static FactorREF Factors => FactorREFData.Instance.data;

    extension(ProductInfo product)
    {
        public string Name =>
            GetOptional(product.goodsExchangeData?.NameKey2 ?? product.productData?.NameKey2 ?? product.equipmentData?.NameKey);

        /// <summary>What the product's row says of it; empty for most.</summary>
        public string Description =>
            GetOptional((product.goodsExchangeData?.NameKey1 ?? product.productData?.NameKey1)?.Split(':')[^1]);

        /// <summary>What the player receives. A subscription stands for what it delivers each day, after what comes at once.</summary>
        public List<GoodsInfo> Goods
        {
            get
            {
                if (product.goodsExchangeData is { } trade)
                    return [GoodsOf(trade.RewardGoodsType, trade.RewardGoodsId, trade.RewardGoodsQuantity)];
                if (product.productData is not { } row)
                    return [GoodsOf((int)eGoodsType.Equip, product.equipId, product.equipCnt)];

                var goods = ProductListData.Instance.GetGoodsInfos(row);
                if (goods is [{ Type: eGoodsType.PeriodPackage } first, var now, ..]
                    && PeriodPackageListData.Instance.GetData(first.Id) is { } period)
                {
                    var daily = GoodsOf(period.Goods1Type, period.Goods1RefernceId, period.Goods1Quantity);
                    return [now, daily, .. goods.Skip(2)];
                }

                return goods;
            }
        }

        /// <summary>The name of the sprite; goods without a picture of their own show what they are.</summary>
        public string Picture
        {
            get
            {
                var name = product.goodsExchangeData?.ResourceName ?? product.productData?.ResourceName;
                return name is not (null or "" or "none") ? name
                    : product.Goods is [var first, ..] ? Utils.GetGoodsSprite(first.Type, first.Id)
                    : "";
            }
        }

        /// <summary>That of the one item or kind of box that is sold; null for other goods.</summary>
        public eEquipmentRarity? Rarity => product.Goods is not [var only] ? null : only.Type switch
        {
            eGoodsType.Equip => (eEquipmentRarity?)EquipmentData.Instance.GetData(only.Id)?.Rarity,
            eGoodsType.Rirer => (eEquipmentRarity?)RirerData.Instance.GetData(only.Id)?.RirerRarity,
            _ => null,
        };

        /// <summary>How much there is of the one thing that is sold, with the bonus.</summary>
        public string Amount
        {
            get
            {
                if (product.Goods is not [var only])
                    return "";
                if (product.productData is null && product.goodsExchangeData is null)
                    return $"TP +{only.Cnt:n0}";

                return Money.Contains(only.Type) ? $"{only.Cnt:n0}" : only.Cnt > 1 ? $"X{only.Cnt:n0}" : "";
            }
        }

        /// <summary>How much of the amount is a bonus; empty without one.</summary>
        public string Bonus => product.productData is { Product1BonusQuantity: > 0 and var bonus, Product1TotalQuantity: var amount }
            ? $"{amount - bonus:n0} [FFFF00]+{bonus:n0}[-]"
            : "";

        /// <summary>It is delivered in parts, day by day, which takes words to tell.</summary>
        public bool IsSubscription => product is
        {
            productSaleType: eProductSaleType.DailyBonus, productData.ShopUidisplayType: (int)eShopUidisplayType.None,
        };

        /// <summary>The purchases made and allowed; null for a product that is not counted.</summary>
        public (int Count, int Limit)? Purchases
        {
            get
            {
                if (product.productSaleType == eProductSaleType.DailyTP)
                    return (DailyStock - product.amountOfStock, DailyStock);
                if (product.productData is not { } row)
                    return null;
                if (Model.IsBattlePassProduct(row.Id))
                    return (0, 1);
                if (product.IsBatteryForVideo)
                    return (ModelCenter.Player.GetAdCount(eAdType.DroneBattery), Factors.AdDroneMaxViewCount);
                if (product.productSaleType == eProductSaleType.SpecialDisplay)
                    return (row.UserLimitCountForCycle - product.amountOfStock, row.UserLimitCountForCycle);

                var (count, limit, _) = Model.GetPurchaseLimit(row);
                return limit > 0 ? (count, limit) : null;
            }
        }

        /// <summary>The card tells what is left, not what has been bought: of the short-lived offers, and of the videos.</summary>
        public bool CountsDown => product.IsBatteryForVideo
            || product.shopCategory is eShopCategory.DailyEvent or eShopCategory.WeeklyEvent or eShopCategory.GroupPurchaseEvent;

        /// <summary>When the offer ends, for those that say so.</summary>
        public DateTime? End => (eSaleDateDisplay?)product.productData?.SaleDateDisplay != eSaleDateDisplay.Show ? null
            : product.shopCategory == eShopCategory.XCoin_TP ? Model.GetCycleEndDateFromXCoinTP(product.productId)
            : product.limitDate;

        /// <summary>Until a product that is free every few hours is so again; null for any other.</summary>
        public MultiTimer? Countdown => product.productData is { } row ? LobbyState.CountdownOf(row.Id) : null;

        public bool WaitsToBeFree => product.Countdown?.RemainTime > TimeSpan.Zero;

        /// <summary>How much less it costs than usual, from 0 to 1.</summary>
        public float Discount =>
            product.productData is { OriginalPrice: > 0 and var before } row ? 1 - (row.SellPrice / (float)before) : 0;

        public bool IsBatteryForVideo => product.productData is { } row && row.Id == Factors.ProductAdBatteryId;

        /// <summary>Nothing is left of it for now. The videos for batteries are counted apart from what the shop sells.</summary>
        public bool IsGone => product.isSoldout || (product.IsBatteryForVideo && product.Purchases is var (seen, most) && seen >= most);

        /// <summary>It costs nothing now, or is one of the two main offers, which are worth a look until they are bought.</summary>
        public bool CallsForLook => !product.IsGone && !product.isLock && !product.WaitsToBeFree
            && (product.payMoneyType is eProductPayMoneyType.Free or eProductPayMoneyType.Ad
                || product.productId is ProductModel.SPECIAL_MAIN_PRODUCT_ID or ProductModel.PACKAGE_MAIN_PRODUCT_ID);
    }

    static GoodsInfo GoodsOf(int type, int id, int count) => new() { Type = (eGoodsType)type, Id = id, Cnt = count };
}
