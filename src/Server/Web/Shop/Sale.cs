using Brimzel.Design;
using TolvanGame;

namespace Server;

/// <summary>One purchase of a product, however it is paid: whether it may happen, and all that it brings.</summary>
/// <param name="slot">The place of a special offer; 0 for all other products.</param>
sealed class Sale(Player player, ProductList product, sbyte slot = 0)
{
    readonly List<GoodsInfo> goods = player.Tables.ProductList.GetGoodsInfos(product);

    ProductListRes Shop => player.Account.Shop;

    eProductSaleType SaleType => (eProductSaleType)product.SaleType;

    IEnumerable<eBattlePassType> Passes =>
        goods.Where(each => each.Type == eGoodsType.BattleStarEventPass).Select(each => (eBattlePassType)each.Id);

    /// <summary>Why the product cannot be bought now; null when it can.</summary>
    public Result? Restriction()
    {
        var state = SaleState.Of(product, Shop, player, player.Now);
        if (state.IsSoldOut == true || IsSpecialSlotEmpty() || HasPassAlready())
            return Result.DataProductListUserLimitCount;

        if (!state.IsListed || player.Info.Lv < product.SaleLimitUserLevel)
            return Result.DataProductListAvailable;

        var isWeekendOffer = SaleType is eProductSaleType.WBZSpecialOffer or eProductSaleType.WBZPopupOffer;
        var isWaiting = Shop.FreeBuyProductIdDates!.GetValueOrDefault(product.Id) > player.Now;
        return isWaiting || (isWeekendOffer && !GameConstants.IsWeekend(player.Now)) ? Result.DataProductListSaleDate : null;
    }

    /// <summary>Grants and counts the product. The answer lacks only the balances.</summary>
    public ProductBuyRes Deliver()
    {
        var answer = new ProductBuyRes
        {
            ProductSaleType = SaleType,
            Slot = slot,
            ProductId = product.Id,
            PayMoneyType = (eProductPayMoneyType)product.PayMoneyType,
            Price = product.SellPrice,
            Takes = [],
            MailIdxs = [],
        };
        goods.AddRange([.. Passes.SelectMany(UnlockLane), .. TakeGroupBonus()]);
        if (product.IsMailDeliver == 1)
        {
            answer.MailIdxs.Add(player.Mail(eMailType.ProductBuy, goods, new MailType_ProductBuy { ProductId = product.Id }));
        }
        else
        {
            // The client opens its box popup for any list, also an empty one.
            var haul = player.GrantOpened(goods, product.CheckGachaFailCount > 0 ? OpenWithGuarantee : null);
            (answer.Takes, answer.RirerTakes) = (haul.Goods, haul.Boxes.Count == 0 ? null : AsSpread(haul.Boxes));
        }

        answer.FailCnt = Shop.ProductGachaFailInfos!.Find(misses => misses.Id == product.Id)?.FailCnt ?? 0;
        Count(answer);
        return answer;
    }

    void Count(ProductBuyRes purchase)
    {
        var (account, factors) = (player.Account, player.Tables.Factors);
        Shop.CountPurchase(purchase, product, player.Now);
        account.Purchases[product.Id] = account.Purchases.GetValueOrDefault(product.Id) + 1;

        var mileage = product.GachaMileageAmount * Math.Max(product.GachaCardCount, 1);
        account.Mileage.MileageAll += mileage;
        account.Mileage.Mileage = short.CreateSaturating(account.Mileage.Mileage + mileage);

        if (Shop.FreeBuyProductIdDates!.ContainsKey(product.Id))
        {
            var hours = product.Id == factors.ShopFree1Productid ? factors.ShopFree1Hourtime : factors.ShopFree2Hourtime;
            Shop.FreeBuyProductIdDates[product.Id] = player.Now.AddHours(hours);
        }
    }

    bool IsSpecialSlotEmpty() => SaleType == eProductSaleType.SpecialDisplay
        && !Shop.ProductSpecialInfos!.Exists(offer =>
            offer.ProductId == product.Id && offer.Slot == slot && offer.AmountOfStock > 0);

    bool HasPassAlready() => Passes.Any(lane => player.RunningPass() is not { } pass || PassLanes.IsBought(pass, lane));

    /// <summary>A pass that comes late pays its lane for the steps already taken.</summary>
    List<GoodsInfo> UnlockLane(eBattlePassType lane)
    {
        var pass = player.RunningPass()!;
        PassLanes.Buy(pass, lane);
        return PassLanes.GoodsOf(player.Tables, pass, lane, after: 0, upTo: pass.RewardedStep);
    }

    /// <summary>The day's first purchase from the group brings a bonus.</summary>
    List<GoodsInfo> TakeGroupBonus()
    {
        var dates = player.Account.PurchaseBonusEvent;
        var wasTaken = dates.LimitDate1 > player.Now;
        dates.NotePurchase(product.GroupPurchaseEventIndex, player.Now);
        return !wasTaken && dates.LimitDate1 > player.Now
            && player.RunningEvent(eEventContentChangeType.GroupPurchaseEvent) is { } bonus
            ? player.Tables.GoodsOf(bonus.ReferenceValue1)
            : [];
    }

    /// <summary>The box that would fill the miss counter holds a top result.</summary>
    RirerTakeInfo OpenWithGuarantee(int boxId)
    {
        var misses = Shop.ProductGachaFailInfos!.FindOrAdd(entry => entry.Id == product.Id, () => new() { Id = product.Id });
        var box = new LootBox(player.Tables, player.Random, boxId);
        var opened = box.Open(misses.FailCnt + 1 >= product.CheckGachaFailCount ? box.TopRarity : 0);
        misses.FailCnt = box.HoldsTopResult(opened) ? (byte)0 : (byte)(misses.FailCnt + 1);
        return opened;
    }

    /// <summary>Ten boxes of one card are shown as one box of ten.</summary>
    List<RirerTakeInfo> AsSpread(List<RirerTakeInfo> boxes) =>
        product.GachaCardCount > 1 && boxes.TrueForAll(box => box.Rewards is [_])
            ? [new RirerTakeInfo { RirerId = boxes[0].RirerId, Rewards = [.. boxes.SelectMany(box => box.Rewards!)] }]
            : boxes;
}
