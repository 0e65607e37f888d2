using Tolvan;
using TolvanGame;
using static GameTextManager;

namespace Brimzel.Shop;

/// <summary>The four shops: a bar of tabs, and the goods of the one that is chosen.</summary>
public sealed partial class ShopWindow : LobbyPopup
{
    const float MusicVolume = 0.3f;
    const float RenewalPause = 10;

    public Node background_Common = null!;
    public Node background_BlackFriDay = null!;
    public Label windowTitle = null!;
    public CustomToggleController toggleController = null!;
    public TabController productTab = null!;
    public Node goods = null!;
    public Node limitTimer = null!;
    public RemainingTime remainTime = null!;
    public Label groupPurchaseEventInfo = null!;

    /// <summary>What the player holds of the shops' rarer moneys. No shop shows it at present.</summary>
    public Node shopUserPropertyGroup = null!;
    public Node term = null!;
    public Label termText = null!;
    public Table footButtons = null!;
    public Node termButton = null!;
    public Node helpRirerButton = null!;

    /// <summary>Replaces the day's offers for gems. No tab shows it at present.</summary>
    public Node dailyRefreshButton = null!;
    public Label dailyRefreshPrice = null!;

    eShopType _shopType;
    eShopCategory _currentCategory;
    int _subTabIndex;
    bool isStale;

    protected override ISignal[] Signals =>
        [Model.ChangeProducts, Model.ChangeFree1Ticket, ModelCenter.Player.OnChangeGachaMileage, ModelCenter.Inventory.ChangeInventory];

    static ProductModel Model => ModelCenter.Product;

    WalletEntries Money => _shopType switch
    {
        eShopType.Common => WalletEntries.Battery | WalletEntries.Gold | WalletEntries.Gem,
        eShopType.XCoin => WalletEntries.XCoin,
        _ => WalletEntries.Battery | WalletEntries.Gold | WalletEntries.Gem | WalletEntries.XCoin,
    };

    /// <param name="args">The shop, and if wanted a tab and the page of boxes on it.</param>
    public override void OpenReady(Action<bool>? onFinished, params object[] args) => this.Send(
        new ProductBuyCntTotalListReq(),
        _ =>
        {
            if (args is [eShopType shop, ..])
                SetStart(shop, args.ElementAtOrDefault(1) as eShopCategory? ?? default, args.ElementAtOrDefault(2) as int? ?? 0);

            onFinished?.Invoke(true);
        },
        () => onFinished?.Invoke(false));

    public override void StartProcess()
    {
        Lobby.SetWalletUI(this, Money);
        SoundManager.Instance.Play(eSound.BGM_shop, MusicVolume, loop: true);
        ShowShop();

        Listen(toggleController.Chosen, OnChosen);
        foreach (var festival in (MultiTimer?[])[Lobby.eventShopTimer, Lobby.blackFridayShopTimer])
        {
            if (festival != null)
                Listen(festival.OnTimeEnd, CloseEndedShop);
        }

        Run(KeepDailyOffersFresh(), nameof(KeepDailyOffersFresh));
    }

    /// <summary>Turns a shop that is open already to another of its tabs, or into another shop.</summary>
    public void GoTo(eShopType shop, eShopCategory category)
    {
        SetStart(shop, category, subTabIndex: 0);
        Lobby.ChangeWallet(this, Money);
        ShowShop();
    }

    public override void Close()
    {
        (_currentCategory, _subTabIndex) = (default, 0);
        ModelCenter.Guide.CheckShopCommon();
        base.Close();
    }

    public void OpenBuyDetailPopup(ProductInfo product)
    {
        if (product is { shopCategory: eShopCategory.XCoin_Skin, productData: { } row })
            PopupOf<SkinBuyPopup>().Open(null, this, _ => UpdateUI(), args: row);
        else
            PopupOf<BuyDetailPopup>().Open(null, this, _ => UpdateUI(), args: [product, _shopType]);

        // The lights round new items would shine through the popup.
        productTab.productItemList.ForEach(card => card.productElement.fx_ShopProduct_NewFrame?.Active = false);
    }

    public void OpenBuyDetailRirerEventPopup(ProductInfo product) =>
        PopupOf<BuyDetailGachaPopup>().Open(null, this, _ => UpdateUI(), args: product);

    public void OnClickHelpButton() => DialogManager.Instance.ShowAcquirePossibilityWebViewPopup();

    public void OnClickHelpTPRirerButton() => PopupOf<ProbabilityPopup>().Open(null, this);

    public void OnClickTerm() => DialogManager.Instance.ShowTerms();

    /// <summary>Replaces the day's offers for gems.</summary>
    public void OnClickDailyRefresh()
    {
        var price = Model.GetDailyRefreshPrice();
        if (price < 0)
            return;

        Popups.Confirm(GameTextTag.productdaily_change_popup, () =>
        {
            if (new Price(eGoodsType.Cash, price).Require())
                this.Send(new ProductDailyReplaceReq { UseCash = price }, _ => UpdateUI());
        });
    }

    /// <summary>Several models may call for a new look in one frame; it is drawn once, at the end of that frame.</summary>
    protected override void Redraw() => isStale = true;

    protected override void LateFrame()
    {
        if (!isStale)
            return;

        DrawTabs();
        if (toggleController.Current is { } tab && !HasGoods(tab))
            TurnTo(tab.Index);
        else
            DrawGoods();
    }

    protected override void OnHide()
    {
        if (SoundManager.IsLive())
            SoundManager.Instance.Play(eSound.BGM6, loop: true);
    }

    static void TellOfNewGoods() => Popups.Toast(GameTextTag.popup_refresh_shop, delay: 0.5f);

    /// <summary>The popups and the boxes are made at their first use, since all at once would hold up the opening.</summary>
    static T MadeOnce<T>(Node parent, bool active) where T : Component =>
        parent.Down<T>() ?? Prefab.Find(typeof(T).Name)!.Spawn(parent, active).Get<T>()!;

    T PopupOf<T>() where T : PopupWindow => MadeOnce<T>(Node, active: false);

    bool HasGoods(ShopTab tab) => tab.IsOffered && tab.Shop == _shopType && tab.Products().Count > 0;

    void SetStart(eShopType shop, eShopCategory category, int subTabIndex)
    {
        (_shopType, _subTabIndex) = (shop, shop == eShopType.Common ? subTabIndex : 0);
        _currentCategory = shop == eShopType.Common || ShopTab.Of(category)?.Shop == shop ? category : shop switch
        {
            eShopType.XCoin => eShopCategory.RareTP,
            eShopType.Event => eShopCategory.DailyEvent,
            _ => eShopCategory.BlackFriday,
        };
    }

    void CloseEndedShop()
    {
        var festival = _shopType switch
        {
            eShopType.Event => Lobby.eventShopTimer,
            eShopType.BlackFriday => Lobby.blackFridayShopTimer,
            _ => null,
        };
        if (festival?.RemainTime <= TimeSpan.Zero)
            Close();
    }

    void ShowShop()
    {
        background_BlackFriDay.Active = _shopType == eShopType.BlackFriday;
        background_Common.Active = !background_BlackFriDay.Active;
        windowTitle.Text = GetText(_shopType switch
        {
            eShopType.XCoin => GameTextTag.xcoin_shop_title,
            eShopType.Event => GameTextTag.event_shop_title,
            eShopType.BlackFriday => GameTextTag.shop_title_awakening,
            _ => GameTextTag.shop_1,
        });
        termText.Text = _shopType == eShopType.XCoin
            ? $"{GetText(GameTextTag.xcoin_shop_explanation)}\n{GetText(GameTextTag.xcoin_shop_explanation2)}"
            : GetText("store_no_money");

        DrawTabs();
        TurnTo(ShopTab.Of(_currentCategory)?.Index ?? default);
    }

    void DrawTabs() => toggleController.UpdateUI(HasGoods);

    /// <summary>Chooses a tab, or one near it that has something to sell.</summary>
    void TurnTo(eShopTab tab)
    {
        toggleController.SetTab((int)tab);
        toggleController.CheckSelectTab();
        OnChosen();
    }

    /// <summary>The player looks into another tab, which may settle its mark.</summary>
    void OnChosen()
    {
        _currentCategory = toggleController.Current?.Category ?? default;
        if (toggleController.Current?.Visit() == true)
            TellOfNewGoods();

        DrawTabs();
        DrawGoods();
    }

    void DrawGoods()
    {
        isStale = false;
        var tab = toggleController.Current;
        var showsBoxes = tab?.Category == eShopCategory.Gacha;
        goods.Down<GachaTab>()?.Node.Active = showsBoxes;
        productTab.Node.Active = tab != null && !showsBoxes;
        if (showsBoxes)
            MadeOnce<GachaTab>(goods, active: true).SetData(_subTabIndex);
        else if (tab != null)
            productTab.SetData(tab, tab.Products());

        groupPurchaseEventInfo.Node.Active = tab?.Category == eShopCategory.GroupPurchaseEvent;
        if (groupPurchaseEventInfo.Node.Active)
            ShowGroupBonus();

        helpRirerButton.Active = tab?.SellsChances == true;
        term.Active = !showsBoxes;
        termButton.Active = !showsBoxes && _shopType != eShopType.XCoin;
        footButtons.Reposition();
        dailyRefreshPrice.Text = $"{Math.Max(0, Model.GetDailyRefreshPrice()):n0}";
        ShowEnd(tab);
    }

    void ShowEnd(ShopTab? tab)
    {
        limitTimer.Active = tab?.End() != null;
        if (limitTimer.Active)
            remainTime.Show(() => tab!.End() ?? default, text: Utils.ToStringBrimzel);
    }

    /// <summary>What the day's first purchase from the group brings, or that it has been had.</summary>
    void ShowGroupBonus()
    {
        var text = GetText(GameTextTag.group_purchase_eventshop_desc_01);
        if (Model.HasGroupPurchaseBonus)
        {
            groupPurchaseEventInfo.Text = $"[989898]{text}[-] [00FF00]{GetText(GameTextTag.group_purchase_eventshop_desc_02)}[-]";
        }
        else if (Model.GroupPurchaseBonus is { } reward)
        {
            var name = Utils.GetGoodsName((eGoodsType)reward.Type, reward.ReferenceIndex);
            groupPurchaseEventInfo.Text = $"{text} ({name}x{reward.RewardMin})";
        }
    }

    /// <summary>
    /// Fetches the day's offers when the last ones have run out or have never been seen: one request at a time, and a pause when the
    /// server is away.
    /// </summary>
    IEnumerator<Wait> KeepDailyOffersFresh()
    {
        var seen = ModelCenter.Guide.CheckDailyProductDate;
        while (true)
        {
            yield return Wait.Until(() => _currentCategory == eShopCategory.Daily && (seen.isNew || HasDayEnded()));

            bool? isRenewed = null;
            WebManager.Instance.RequestProductList(succeeded => isRenewed = succeeded);
            yield return Wait.Until(() => isRenewed != null);

            if (isRenewed == true && seen.isNew)
            {
                seen.isNew = false;
                ModelCenter.Guide.SaveCheckDailyProductDate();
                TellOfNewGoods();
                UpdateUI();
            }

            if (isRenewed == false || HasDayEnded())
                yield return Wait.Seconds(RenewalPause);
        }

        static bool HasDayEnded() => Model.productListRes?.DailyLimitDate <= GameConfig.NowTime;
    }
}
