/// <summary>One button that shows, in turn, each running banner and each group of boxes in the shop.</summary>
public sealed class BannerButton : Component
{
    const float ROLLING_TIME = 5;
    const int DESC_TEXT_FONT_SIZE = 16;

    /// <summary>
    /// A group of boxes is left out when its first product has one of these ids.
    /// </summary>
    static readonly int[] IGNORE_PRODUCT_ID_ARRAY = [1014, 1015, 1514, 1515, 1066, 1067];

    public Node mainGroup = null!;
    public Sprite image = null!;
    public Label productText = null!;
    public RemainingTime remainTime = null!;
    public Node mileageEvent = null!;

    List<BannerInfo> _bannerInfos = [];
    BannerInfo? _currentBannerInfo;

    public void OnClick() => _currentBannerInfo?.Follow();

    protected override void OnShow()
    {
        // The banners are gathered again when the day ends, as the running ones may have changed.
        if (LobbySceneUIController.Instance.passTheDayTimer is { } day)
            Listen(day.OnTimeEnd, BannerSetting);

        BannerSetting();
    }

    /// <summary>
    /// The awakening banner gets no end time, so its countdown stays hidden.
    /// </summary>
    static BannerInfo Describe(Brimzel.Design.Banner banner) => new(
        banner.LobbyResourceName,
        GameTextManager.GetOptional(banner.NameKey),
        (eBannerLinkedContents)banner.LinkedContents == eBannerLinkedContents.AwakeningPage ? null : banner.ScheduledEndTime,
        () => BannerLinks.Follow(banner));

    static BannerInfo Describe(ProductInfo product, int subTab)
    {
        // A name may carry its size in front: "20:key".
        var row = product.productData!;
        // "20:key" splits into size 20 and the text of "key"; a plain "key" has no second part, so
        // the first is the key and the default size applies.
        var name = row.NameKey1.Split(':');
        // A product sold in cycles ends with its current cycle, any other at its own limit date.
        var end = row.SaleCycle != 0 ? ModelCenter.Product.GetCycleEndDate(product.productId) : product.limitDate;
        return new(row.BannerResourceName, GameTextManager.GetOptional(name.ElementAtOrDefault(1) ?? name[0]),
            row.SaleDateDisplay != 0 ? end : null,
            () => LobbySceneUIController.Instance.OpenShopPopup(eShopType.Common, eShopCategory.Gacha, subTabIndex: subTab))
        {
            FontSize = name.Length > 1 && int.TryParse(name[0], out var size) ? size : DESC_TEXT_FONT_SIZE,
            EarnsMileage = (row.GachaMileageAmount & 1) == 0,
        };
    }

    void BannerSetting()
    {
        var boxes = LobbySceneUIController.Instance.Links.Has(LobbyTarget.Shop)
            ? ModelCenter.Product.GetGachaGroups()
            : [];
        // Indexed before filtering, because the index becomes the shop's sub-tab: if the second of
        // three groups is ignored, the others keep 0 and 2.
        var groups = boxes.Index().Where(group => !IGNORE_PRODUCT_ID_ARRAY.Contains(group.Item[0].productId));
        _bannerInfos = [.. BannerLinks.Running().Select(Describe), .. groups.Select(group => Describe(group.Item[0], group.Index))];
        // With nothing to show the button is hidden, and RollingBanner ends at its first check.
        mainGroup.Active = _bannerInfos.Count > 0;
        Run(RollingBanner(), nameof(RollingBanner));
    }

    IEnumerator<Wait> RollingBanner()
    {
        // The index keeps growing and the remainder wraps it: with 3 entries, index 4 shows entry
        // 1.
        for (var index = 0; _bannerInfos.Count > 0; index++)
        {
            // The entry is kept in the field too, so that a tap follows the banner now on view.
            var entry = _currentBannerInfo = _bannerInfos[index % _bannerInfos.Count];
            image.SpriteName = BannerLinks.PictureOf(entry.Sprite);
            (productText.Text, productText.FontSize, mileageEvent.Active) = (entry.Text, entry.FontSize, entry.EarnsMileage);
            // Comparing a null end gives false, so an entry without a time hides the countdown, as
            // does one already past.
            remainTime.Node.Active = entry.End > GameConfig.NowTime;
            remainTime.Show(() => entry.End ?? default, BannerSetting, Utils.ToStringBrimzel);
            yield return Wait.Seconds(ROLLING_TIME);
        }
    }

    /// <param name="End">Null when no time is shown.</param>
    sealed record BannerInfo(string Sprite, string Text, DateTime? End, Action Follow)
    {
        /// <summary>
        /// Applies to the banners; the boxes set their own size.
        /// </summary>
        public int FontSize { get; init; } = 22;

        public bool EarnsMileage { get; init; }
    }
}
