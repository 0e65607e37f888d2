/*
 * Offers the epic pass, the royal pass and, when the shop has one, a package of both. OpenReady
 * lets the popup open only when the season and both single products are there, and Redraw relies
 * on that. The three ways to buy end in ResultBuy, which reads from the bought product which
 * passes it held, hands that to the battle pass popup and closes this one.
 */
using Brimzel.Design;
using Brimzel.Shop;
using Tolvan;
using TolvanGame;

/// <summary>Sells the season's two passes, one by one or together.</summary>
public sealed class BattlePassBuyPopup : LobbyPopup
{
    public Label battleStarEventDate = null!;
    public BattlePassProduct epicPassProduct = null!;
    public BattlePassProduct royalPassProduct = null!;
    public Node packageGroup = null!;
    public PriceButton buyPassPackageButton = null!;
    public Label passPackageOffLabel = null!;
    public Grid passPackageGoodsInfoCardGrid = null!;
    public Node passPackageLockGroup = null!;

    static ProductModel Products => ModelCenter.Product;

    static BattleStarEventSchedule? Season => ModelCenter.Player.currentBattleStarEventScheduleData;

    /// <summary>Both together are for those who have neither; a store's reviewers can buy them again.</summary>
    static bool IsPackageClosed => Products.productListRes?.IsInspection != true
        && ModelCenter.Player.BattleStarEventInfo is { IsBattlePass: true } or { IsBattlePass2: true };

    /// <summary>
    /// These checks are the precondition of Redraw, which uses the season and both single products
    /// without testing them again. The package is not among them, as Redraw can do without it.
    /// </summary>
    public override void OpenReady(Action<bool>? onFinished, params object[] args) => onFinished?.Invoke(
        Products.IsBuyBattlePassPossibleTime() && Season != null
        && Products is { BattlePassProductInfo: not null, BattlePass2ProductInfo: not null });

    public void OnBuyPassPackageButton()
    {
        // The state is tested again on the click, since the sale can end or the passes can be
        // bought while the popup is open.
        if (!IsPackageClosed && Products is { PackagePassProductInfo: { } package } && Products.IsBuyBattlePassPossibleTime())
            Products.BuyProduct(package, ResultBuy);
    }

    public void OnHelpButton() => DialogManager.Instance.ShowAcquirePossibilityWebViewPopup();

    protected override void OnCreate() => epicPassProduct.onBuyProduct = royalPassProduct.onBuyProduct = ResultBuy;

    protected override void Redraw()
    {
        epicPassProduct.SetProduct(Products.BattlePassProductInfo!);
        royalPassProduct.SetProduct(Products.BattlePass2ProductInfo!);
        // The end is shown one day early, as the last day of the season: an end on the 15th is
        // written as the 14th.
        var (first, last) = (Season!.ScheduledStartTime, Season.ScheduledEndTime.AddDays(-1));
        battleStarEventDate.Text = $"{first.ToDay()}~{last.ToDay()}";

        packageGroup.Active = Products.PackagePassProductInfo != null;
        if (Products.PackagePassProductInfo is not { } package)
            return;

        var rewards = BattleStarEventRewardData.Instance;
        Lists.Bind(
            passPackageGoodsInfoCardGrid,
            [.. rewards.GetSelectEpicPassMainRewards(Season.Id), .. rewards.GetSelectRoyalPassMainRewards(Season.Id)],
            (GoodsInfoCard card, Reward reward) => card.SetData(reward));
        passPackageOffLabel.Text = GameTextManager.GetText(GameTextTag.shop_product_discountRate);
        buyPassPackageButton.Show(package);
        passPackageLockGroup.Active = IsPackageClosed;
    }

    /// <summary>The pass itself then shows what was unlocked.</summary>
    void ResultBuy(bool isSuccess, ProductBuyRes? answer)
    {
        // After a failed purchase the popup stays open, so that the player can try again.
        if (!isSuccess || answer == null)
            return;

        // A product that is missing from the list counts as one without passes; the popup then
        // just closes.
        var passes = ProductListData.Instance.GetData(answer.ProductId) is { } row
            ? ProductListData.Instance.GetGoodsInfos(row).FindAll(goods => goods.Type == eGoodsType.BattleStarEventPass)
            : [];
        if (passes.Count > 0)
        {
            Lobby.OpenBattleStarEventPopup(
                null, null, Holds(eBattlePassType.EpicPass), Holds(eBattlePassType.RoyalPass), answer.Takes);
        }

        Close();

        // The Id of a pass among the goods is the number of its eBattlePassType. A package with
        // both entries makes both calls true, a single pass only one.
        bool Holds(eBattlePassType pass) => passes.Exists(goods => goods.Id == (int)pass);
    }
}
