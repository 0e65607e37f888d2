/*
 * Takes a product from the tap to its presentation. BuyProduct turns away a free product that
 * still waits, asks before a change of gender and hands the rest to Pay, which parts real money
 * from the wallet. The wallet path checks the funds, sends the request and, on success, shows the
 * notice and any boxes before it calls onFinished. ApplyData stands apart from that chain and
 * writes a purchase into the models.
 */
using System.Globalization;
using Brimzel.Design;
using Tolvan;
using TolvanGame;
using static GameTextManager;

// Buying a product, and what a purchase changes.
public partial class ProductModel
{
    /// <summary>
    /// Turns the price of a real-money purchase into whole units for the VIP sum: 499 becomes 4.99.
    /// </summary>
    const float MoneyPerCent = 0.01f;

    /// <summary>The answers which say that the product cannot be had, not that something went wrong.</summary>
    static readonly Result[] Restrictions =
    [
        Result.DataProductListTotalLimitCount, Result.DataProductListNull, Result.DataProductListProductType,
        Result.DataProductListMoneyType, Result.DataProductListAvailable, Result.DataProductListUserLimitCount,
        Result.DataProductListUserDailyLimitCount, Result.DataProductListTotalDailyLimitCount, Result.DataProductListSaleDate,
    ];

    /// <summary>
    /// Keyed by product id. CompleteWalletPurchase looks a product up here after a successful
    /// purchase, and one without an entry reports nothing.
    /// </summary>
    static readonly Dictionary<int, string> AttributionEvents = new()
    {
        [7] = "content_special_loot_60gem",
        [8] = "content_premium_loot_720gem",
        [9] = "content_batterysmall",
        [10] = "content_batterymiddle",
        [11] = "content_batterylarge",
    };

    /// <summary>The way in for every purchase.</summary>
    /// <param name="onFinished">Is not called for a free product that still waits, nor for a change of gender.</param>
    public void BuyProduct(ProductInfo productInfo, Action<bool, ProductBuyRes?>? onFinished)
    {
        // Without a countdown the comparison with null is false, so the product goes on to Pay, as
        // it does once the remaining time has reached zero.
        if (productInfo.payMoneyType == eProductPayMoneyType.Free
            && LobbyState.CountdownOf(productInfo.productId)?.RemainTime > TimeSpan.Zero)
        {
            Popups.Outcome(GameTextTag.shop_freeRirer_Time, isGood: false);
        }
        else if (productInfo.productData is { Product1Type: (short)eGoodsType.HeroGenderChange })
        {
            var question = $"{GetText(GameTextTag.shop_changesex_popup_text1)}\n\n{GetText(GameTextTag.shop_changesex_popup_text2)}";
            // ChangeGender takes the place of onFinished, because the purchase alone does not
            // change the hero: a second request and a restart follow it.
            Popups.Confirm(question, () => Pay(productInfo, ChangeGender));
        }
        else
        {
            Pay(productInfo, onFinished);
        }
    }

    /// <inheritdoc cref="BuyProduct(ProductInfo, Action{bool, ProductBuyRes})"/>
    public void BuyProduct(ProductList row, Action<bool, ProductBuyRes?>? onFinished) =>
        BuyProduct(new ProductInfo(row), onFinished);

    /// <summary>Buys the epic pass.</summary>
    public void BuyBattlePassProduct(Action<bool, List<GoodsInfo>?>? onFinished)
    {
        // The goods are passed on only after a success. A failure gives null even when there is an
        // answer, and a missing pass is reported as a failure at once.
        if (BattlePassProductInfo is { } pass)
            BuyProduct(pass, (isBought, answer) => onFinished?.Invoke(isBought, isBought ? answer?.Takes : null));
        else
            onFinished?.Invoke(false, null);
    }

    /// <summary>Buys with the wallet.</summary>
    public void RequestBuyProduct(ProductInfo productInfo, Action<bool, ProductBuyRes?>? onFinished)
    {
        // Without the means nothing is sent and the answer is null. A purchase that the server
        // refuses also reports false, but with its answer, so callers must accept both.
        if (!ValidationBuyProduct(productInfo))
        {
            onFinished?.Invoke(false, null);
            return;
        }

        var request = new ProductBuyReq
        {
            ProductSaleType = productInfo.productSaleType,
            Slot = productInfo.slot,
            ProductId = productInfo.productId,
            EquipId = productInfo.equipId,
            EquipCnt = productInfo.equipCnt,
            PayMoneyType = productInfo.payMoneyType,
            Price = productInfo.price,
        };
        ModelRequest.Send(request, Waiting.Spinner, answer =>
        {
            if (answer.Succeeded)
                CompleteWalletPurchase(productInfo, answer);
            else if (Restrictions.Contains(answer.Result))
                Popups.Outcome(GameTextTag.shop_purchase_fail_restriction, isGood: false);
            else
                Popups.Inform(GameTextTag.shop_error_purchase_failed);

            onFinished?.Invoke(answer.Succeeded, answer);
        });
    }

    /// <summary>Whether the player can pay. One who lacks a currency is told so.</summary>
    public bool ValidationBuyProduct(ProductInfo productInfo)
    {
        // The coupons are checked without the Lack popup, and real money only needs a matching
        // store product, as the price is not held against the wallet. Kinds that are not listed,
        // such as Free and Free1Ticket, pass without a check here.
        return productInfo.payMoneyType switch
        {
            eProductPayMoneyType.Gold => HoldsOrIsTold(eGoodsType.Gold),
            eProductPayMoneyType.Cash => HoldsOrIsTold(eGoodsType.Cash),
            eProductPayMoneyType.XCoin => HoldsOrIsTold(eGoodsType.XCoin),
            eProductPayMoneyType.DroneBattery => HoldsOrIsTold(eGoodsType.DroneBattery),
            eProductPayMoneyType.FreeGachaCoupon => Utils.ValidationBuy(eGoodsType.FreeGachaCoupon, productInfo.price),
            eProductPayMoneyType.SkinCoupon => Utils.ValidationBuy(eGoodsType.SkinCoupon, productInfo.price),
            eProductPayMoneyType.Real => FindStoreProduct(productInfo.productData) is not null,
            _ => true,
        };

        bool HoldsOrIsTold(eGoodsType currency)
        {
            var holds = Utils.ValidationBuy(currency, productInfo.price);
            if (!holds)
                Popups.Lack(currency);

            return holds;
        }
    }

    /// <summary>Writes a purchase into the models, all but its price.</summary>
    public void ApplyData(ProductBuyRes res)
    {
        // A product id may have no row; the purchase is then noted under event group 0.
        var row = Products.GetData(res.ProductId);
        if (res.PayMoneyType == eProductPayMoneyType.Free1Ticket)
            UseFree1Ticket();

        productListRes?.CountPurchase(res, row, Now);
        ModelCenter.Inventory.AddGoods(res.Takes, isUpdateUI: true);
        Player.EventChangeProductBuyBonusInfo.NotePurchase(row?.GroupPurchaseEventIndex ?? 0, Now);
        NotePassPurchase(res.ProductId);
        if (res.PayMoneyType == eProductPayMoneyType.Real)
            VipInfo?.Add(res.Price * MoneyPerCent);

        // Some products are delivered by mail, so the mail is fetched again after the goods are
        // added.
        ModelRequest.RefreshMail();
    }

    public void UseFree1Ticket()
    {
        // Without a product list or a ticket left nothing is raised, and the count does not fall
        // below zero. Otherwise it is lowered before the signal, so listeners read the new value.
        if (productListRes is not { Free1Ticket: > 0 })
            return;

        productListRes.Free1Ticket--;
        ChangeFree1Ticket.Raise();
        ModelCenter.Guide.CheckShopFree1Ticket(notify: true);
    }

    public void NotificationBuyProduct(ProductInfo productInfo, ProductBuyRes? res)
    {
        if (productInfo.productData is { } row)
        {
            // AnnounceGoods shows the amount of the first good only, which would mislead for a
            // bundle of several, so a bundle passes null and is announced by name alone.
            var isBundle = productInfo.shopCategory == eShopCategory.Package || IsBattlePassProduct(row.Id);
            AnnounceGoods(row.NameKey2, (eGoodsType)row.Product1Type, isBundle ? null : res?.Takes, row.IsMailDeliver == 1);
        }
        else if (productInfo is { productSaleType: eProductSaleType.DailyTP, equipmentData: { } item })
        {
            var goods = $"{GetText(item.NameKey)}X{productInfo.equipCnt}";
            Popups.Outcome(GetText(GameTextTag.shop_purchase_complete, goods), isGood: true);
        }
    }

    /// <summary>A completion for product cards: fetches the product list, which redraws an open shop.</summary>
    public void ResultBuy(bool isSuccess, ProductBuyRes? res) => WebManager.Instance.RequestProductList(null);

    static void Attribute(string eventName, string values) => Device.Current.Report(ReportKind.Attribution, $"{eventName} {values}");

    static void AnnounceGoods(string nameKey, eGoodsType type, List<GoodsInfo>? goods, bool comesByMail)
    {
        var count = goods is [var first, ..] ? first.Cnt.ToString("n0", CultureInfo.CurrentCulture) : null;
        // The arm for a missing count must stay first, or the later ones would add a bare space or
        // X. With a count of 5, gold gives " 5" and a type not named here gives "X5"; equipment,
        // boxes and emoticons show no amount.
        var amount = type switch
        {
            _ when count is null => "",
            eGoodsType.Equip or eGoodsType.Rirer or eGoodsType.Emoticon => "",
            eGoodsType.FreeGold or eGoodsType.FreeCash or eGoodsType.Cash or eGoodsType.Gold => $" {count}",
            _ => $"X{count}",
        };
        var text = GetText(GameTextTag.shop_purchase_complete, GetText(nameKey) + amount);
        UiSound.Play(eSound.Shop_Buy_Notice);
        Popups.Outcome(comesByMail ? $"{text}\n{GetText(GameTextTag.shop_purchase_mail)}" : text, isGood: true);
    }

    static void ChangeGender(bool isBought, ProductBuyRes? purchase)
    {
        if (!isBought)
            return;

        // A male hero gives the female id; anything else, a missing hero included, gives the male
        // one.
        var other = Player.CurrentHero?.Sex == eSex.Male ? Hero.FemaleId : Hero.MaleId;
        ModelRequest.Ask(new GenderChangeReq { HeroId = other }, Waiting.Spinner, null, () => IGame.Running?.RestartGame());
    }

    void Pay(ProductInfo product, Action<bool, ProductBuyRes?>? onFinished)
    {
        // A guest is shown a notice first, and the real-money purchase starts from that popup's
        // callback.
        if (product.payMoneyType != eProductPayMoneyType.Real)
            RequestBuyProduct(product, onFinished);
        else if (Account.IsGuestAccount())
            Popups.Inform(GameTextTag.shop_purchase_popup_1, () => RequestBuyProduct_Real(product, onFinished));
        else
            RequestBuyProduct_Real(product, onFinished);
    }

    void CompleteWalletPurchase(ProductInfo product, ProductBuyRes purchase)
    {
        // BoxesClosed is raised through the box popup, so a purchase without boxes does not raise
        // it.
        Present(product, purchase, BoxesClosed.Raise);
        // Only gold spent on a daily offer counts for this season quest, by the price in the
        // answer, not the one on the card.
        if (purchase is { ProductSaleType: eProductSaleType.DailyTP, PayMoneyType: eProductPayMoneyType.Gold })
            ModelCenter.SeasonQuest.AddCount(eSeasonQuestCategory.UseGoldInProductDailyShop, purchase.Price);

        if (AttributionEvents.TryGetValue(product.productId, out var eventName))
            Attribute(eventName, "af_success=yes");
    }

    void Present(ProductInfo product, ProductBuyRes purchase, Action? onBoxesClosed = null)
    {
        // A daily bonus changes the player's period packages, so their list is requested again.
        if (product.productSaleType == eProductSaleType.DailyBonus)
            Player.RequestPeriodPackageList(null);

        NotificationBuyProduct(product, purchase);
        lastBuyProduct = product;
        // The last product is already set when the boxes open. With null or empty boxes no popup
        // opens and onBoxesClosed is not called.
        if (purchase.RirerTakes is { Count: > 0 } boxes)
            Popups.OpenBoxes(boxes, eRirerOpenType.Shop, onBoxesClosed);
    }
}
