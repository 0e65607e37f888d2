/*
 * Chooses at most one pop-up offer to wait for display, and keeps between runs what that choice
 * depends on. An event is reported by type; CheckSpecialOffer then tests stock, earlier showings,
 * VIP grade and the type's own condition, and puts the id in PopupProductId, which shuts out other
 * offers until it is reset. RegisterPopupProductCheckList later sets when the offer may return.
 * Gold use, shown offers and battles are read from storage on first access and saved on change.
 * Until SetVIPInfo has led to a grade, no offer qualifies.
 */
using Brimzel.Design;
using Tolvan;

// The offers that pop up when something happens to the player, and the VIP grade that gates them.
public partial class ProductModel
{
    public const int NoOffer = -1;

    /// <summary>
    /// Storage keys: after a rename, what players have already saved is no longer found.
    /// </summary>
    const string TODAY_TOTAL_USEGOLD = "TodayTotalUseGold";
    const string POPUPPRODUCTRECORD_CHECKLIST = "PopupProductRecordCheckList";
    const string BATTLERECORD_LIST = "BattleRecordList";
    /// <summary>
    /// Also caps ExposureCount2: an offer that looks at more than 30 battles never finds enough of
    /// them in HasStreak.
    /// </summary>
    const int BattlesRemembered = 30;

    /// <summary>In a row's days: never again. In its grades: no bound.</summary>
    const int Unset = -1;

    /// <summary>The offer that waits to be shown. The first to qualify keeps the place.</summary>
    public int PopupProductId { get; set; } = NoOffer;

    public VIPInfo? VipInfo { get; private set; }

    /// <summary>
    /// Saved only through the setter, so assign a new object; changing a field of the current one
    /// is not stored.
    /// </summary>
    TodayUseGold GoldUse
    {
        get => field ??= StoredObject.Read<TodayUseGold>(TODAY_TOTAL_USEGOLD) ?? new();
        set => Utils.Save(TODAY_TOTAL_USEGOLD, field = value);
    }

    /// <summary>
    /// Read once and then shared. After changing the list, save it under its key.
    /// </summary>
    List<PopupProductRecord> OffersShown => field ??= StoredObject.ReadList<PopupProductRecord>(POPUPPRODUCTRECORD_CHECKLIST);

    /// <summary>Oldest first.</summary>
    List<BattleRecord> RecentBattles => field ??= StoredObject.ReadList<BattleRecord>(BATTLERECORD_LIST);

    /// <summary>Only the first totals of a run count: later purchases are added as they are made.</summary>
    public void SetVIPInfo(IapInfo? iapInfo) => VipInfo ??= new VIPInfo(iapInfo ?? new());

    public void ResetPopupProductId() => PopupProductId = NoOffer;

    /// <summary>An offer with the products that it sells; null for one that is unknown or withdrawn.</summary>
    public PopupProductInfo? FindOffer(int popupProductId) =>
        PopupProductData.Instance.GetData(popupProductId) is { Available: 1 } offer
            ? new PopupProductInfo(offer, Products.GetData(offer.ProductId1), Products.GetData(offer.ProductId2))
            : null;

    /// <summary>
    /// When several offers qualify, the first in table order wins, since CheckSpecialOffer returns
    /// at once when the place is taken.
    /// </summary>
    public void CheckSpecialOfferByType(ePopupProductExposureType type)
    {
        foreach (var offer in PopupProductData.Instance.GetAllData())
        {
            if ((ePopupProductExposureType)offer.ExposureType == type)
                CheckSpecialOffer(offer.Id);
        }
    }

    public void CheckSpecialOffer(int popupProductId)
    {
        // The offer must be available and its first product known; the second product may be
        // missing.
        if (PopupProductId != NoOffer || FindOffer(popupProductId) is not { popupProductData: var offer, productData1: { } product })
            return;

        if (!IsBoughtOut(product) && MayShowAgain(offer) && SuitsGrade(offer) && IsTimely(offer))
            PopupProductId = popupProductId;
    }

    /// <summary>Notes that an offer was shown, and with that when the offers of its type may come again.</summary>
    public void RegisterPopupProductCheckList(int popupProductId, bool isBuyProduct)
    {
        var offers = PopupProductData.Instance;
        if (offers.GetData(popupProductId) is not { } offer)
            return;

        // A new record starts with today's date and may be shown again, until the steps below
        // change that.
        if (FindShown(offer.Id) is not { } shown)
            OffersShown.Add(shown = new PopupProductRecord { popupProductId = offer.Id });

        var days = isBuyProduct ? offer.PurchasedReexposure : offer.UnpurchasedReexposure;
        // A wait of 3 days set on the 10th gives the 13th, and as MayShowAgain wants a date before
        // today, the offer returns on the 14th.
        if ((ePopupProductExposureType)offer.ExposureType == ePopupProductExposureType.RemoteServerControl)
            PostponeWithinWindows(shown, offer, days);
        else if (days == Unset)
            shown.isExposure = false;
        else
            shown.date = Now.Date.AddDays(days);

        // Drops the time of day, which the end of a window can bring in.
        var next = shown.date.Date;
        // Only the date is shared within the type. isExposure stays with the offer shown, and
        // offers without a record are not held back.
        foreach (var record in OffersShown)
        {
            if (offers.GetData(record.popupProductId)?.ExposureType == offer.ExposureType)
                record.date = next;
        }

        Utils.Save(POPUPPRODUCTRECORD_CHECKLIST, OffersShown);
    }

    public void RequestKeyCountByPopupProduct(int productId) => WebManager.Instance.RequestKeyCount($"Popup_{productId}");

    /// <param name="useGold">Negative for a gain.</param>
    public void UpdateTodayUseGold(long useGold) =>
        GoldUse = new TodayUseGold { useGold = (GoldUse.date == Now.Date ? GoldUse.useGold : 0) + useGold };

    public void RegisterBattleRecord(eMatchMode matchMode, int rank)
    {
        if (matchMode is not (eMatchMode.Normal or eMatchMode.Challenge or eMatchMode.RankingTwo))
            return;

        RecentBattles.Add(new BattleRecord(matchMode, rank));
        // One battle is added per call, so removing the oldest one is enough to keep the bound.
        if (RecentBattles.Count > BattlesRemembered)
            RecentBattles.RemoveAt(0);

        Utils.Save(BATTLERECORD_LIST, RecentBattles);
    }

    public void ClearPopupProductData()
    {
        // The setter saves this one; the two lists need the explicit saves below.
        GoldUse = new TodayUseGold();
        OffersShown.Clear();
        RecentBattles.Clear();
        Utils.Save(POPUPPRODUCTRECORD_CHECKLIST, OffersShown);
        Utils.Save(BATTLERECORD_LIST, RecentBattles);
    }

    PopupProductRecord? FindShown(int offerId) => OffersShown.Find(record => record.popupProductId == offerId);

    IEnumerable<ProductOpenInfo> WindowsOf(PopupProduct offer) =>
        Ledger.ProductOpenInfos?.Where(window => window.ProductId == offer.ProductId1) ?? [];

    /// <summary>
    /// A total limit takes precedence, and the cycle limit is then not looked at. A product with
    /// neither limit is never bought out.
    /// </summary>
    bool IsBoughtOut(ProductList product) => product.UserTotalLimitCount > 0
        ? Ledger.BoughtInAll(product.Id) >= product.UserTotalLimitCount
        : product.UserLimitCountForCycle != 0 && Ledger.RunningCycle(product.Id, Now)?.Cnt >= product.UserLimitCountForCycle;

    bool MayShowAgain(PopupProduct offer) => FindShown(offer.Id) is not { } shown || (shown.isExposure && shown.date < Now.Date);

    /// <summary>
    /// Both bounds are inclusive. Without a grade the pattern fails, even for an offer with no
    /// bounds.
    /// </summary>
    bool SuitsGrade(PopupProduct offer) => VipInfo?.vipGrade is { Id: var grade }
        && (offer.VipGrade1 == Unset || grade >= offer.VipGrade1)
        && (offer.VipGrade2 == Unset || grade <= offer.VipGrade2);

    /// <summary>
    /// The meaning of ExposureValue2 depends on the type: the highest league for BuyGacha10 and
    /// DailyUseGold_NewUser, the worst rank that counts for WinningStreak, the lower end of the
    /// rank band for NotBadGrades. Missing ranked battles compare as false, and an unlisted type
    /// never qualifies.
    /// </summary>
    bool IsTimely(PopupProduct offer)
    {
        var standing = ModelCenter.League;
        var league = (int)standing.League;
        var rankedBattles = standing.rankingTwoListRes?.RankingTwoInfoMy?.BattleCnt;
        var isHighEnough = league >= offer.ExposureValue1;
        var isInLeagues = isHighEnough && league <= offer.ExposureValue2;
        return (ePopupProductExposureType)offer.ExposureType switch
        {
            ePopupProductExposureType.BuyGacha10 => isInLeagues,
            ePopupProductExposureType.DailyUseGold_NewUser => isInLeagues && GoldUse.useGold >= offer.ExposureCount1,
            ePopupProductExposureType.DailyUseGold => GoldUse.useGold >= offer.ExposureCount1,
            ePopupProductExposureType.WinningStreak => isHighEnough && HasStreak(offer, rank => rank <= offer.ExposureValue2),
            ePopupProductExposureType.NotBadGrades => isHighEnough && HasStreak(offer, IsInBand),
            ePopupProductExposureType.NotBadGrades_RoyalRumble =>
                isHighEnough && rankedBattles >= offer.ExposureCount1 && IsInBand(standing.MyRank),
            ePopupProductExposureType.RemainGem => ModelCenter.Inventory.Cash <= offer.ExposureCount1,
            ePopupProductExposureType.LeaguePromotion => standing.OldLeague < standing.League,
            ePopupProductExposureType.SuccessAwakening => ModelCenter.Etc.IsSuccessAwakening,
            ePopupProductExposureType.RemoteServerControl =>
                WindowsOf(offer).Any(window => window.StartTime <= Now && Now <= window.EndTime),
            _ => false,
        };

        bool IsInBand(int rank) => offer.ExposureValue2 <= rank && rank <= offer.ExposureValue3;
    }

    /// <summary>Whether enough battles in a row count, among as many of the newest as the offer looks at.</summary>
    bool HasStreak(PopupProduct offer, Func<int, bool> counts)
    {
        if (offer.ExposureCount2 < 1 || RecentBattles.Count < offer.ExposureCount2)
            return false;

        // With ExposureCount2 = 5 and ExposureCount1 = 3, yes-no-yes-yes-yes reaches 3 and
        // qualifies, while yes-yes-no-yes-yes stops at 2, as a miss resets the run.
        var run = 0;
        foreach (var battle in RecentBattles.TakeLast(offer.ExposureCount2))
        {
            run = counts(battle.rank) ? run + 1 : 0;
            if (run >= offer.ExposureCount1)
                return true;
        }

        return false;
    }

    void PostponeWithinWindows(PopupProductRecord shown, PopupProduct offer, int days)
    {
        // Unset does not mean never again here: it counts as 0 days, and the windows decide.
        shown.isExposure = true;
        foreach (var window in WindowsOf(offer))
        {
            // A date from before the window is replaced by today. With a window up to the 10th, a
            // date of the 8th and 5 days, the 13th is cut to the 10th, so the offer does not
            // return in that window.
            var next = (shown.date < window.StartTime ? Now.Date : shown.date).AddDays(days == Unset ? 0 : days);
            shown.date = next > window.EndTime ? window.EndTime : next;
        }
    }
}
