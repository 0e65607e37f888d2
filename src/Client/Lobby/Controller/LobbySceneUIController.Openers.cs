/*
 * Gives callers a named way to each page and popup of the lobby, so that they need not know its
 * target or arguments. Pages pass through Go, while nearly all popups pass through Open, which
 * hands them to the common window. The finish callback of both carries a bool that tells whether
 * the thing was shown, and the close callback runs when a popup goes away. Methods with steps of
 * their own test a condition first, pick between two targets or wrap these callbacks. The shop is
 * the most involved: a shop that is open is turned to another tab, and closing it refreshes the
 * page below and the guide.
 */
using Brimzel.Character;
using Brimzel.Shop;
using Tolvan;
using Closed = Window.ChageWindowStatus;

// The pages and popups by name. What a row of the links can say is said there; here stand only the steps of their own.
public sealed partial class LobbySceneUIController
{
    /// <summary>The shop while it is open.</summary>
    public ShopWindow? ShownShop => Links.Find<ShopWindow>(LobbyTarget.Shop) is { IsShown: true } shop ? shop : null;

    public void GoHomewWindow() => Go(LobbyTarget.Home);

    /// <summary>
    /// Callers that enter a room wait for the result: GoFriendRoom and AcceptRoomInviteProcess
    /// connect only on true, since the page has to be there to hear of the room.
    /// </summary>
    public void GoBattleRoomWindow(Action<bool>? onFinished = null) => Go(LobbyTarget.BattleRoom, onFinished);

    public void GoWBZWindow(Action<bool>? onFinished = null) => Go(LobbyTarget.WBZ, onFinished);

    public void GoEquipmentWindow(Action<bool>? onFinished = null) => Go(LobbyTarget.Equipment, onFinished);

    public void GoOpeningMissionWindow(Action<bool>? onFinished = null) => Go(LobbyTarget.OpeningMission, onFinished);

    public void GoDictionaryWindow(Action<bool>? onFinished = null) => Go(LobbyTarget.Dictionary, onFinished);

    public void GoSkinWindow(Action<bool>? onFinished = null) => Go(LobbyTarget.Skin, onFinished);

    public void GoDroneWindow(Action<bool>? onFinished = null) => Go(LobbyTarget.Drone, onFinished);

    public void GoProfileWindow(Action<bool>? onFinished = null) => Go(LobbyTarget.Profile, onFinished);

    public void GoSeasonQuestWindow(Action<bool>? onFinished = null) => Go(LobbyTarget.SeasonQuest, onFinished);

    public void GoInventoryWindow(Action<bool>? onFinished = null) => Go(LobbyTarget.Inventory, onFinished);

    public void GoGachaBoardWindow(Action<bool>? onFinished = null) => Go(LobbyTarget.GachaBoard, onFinished);

    public void GoMarbleWindow(Action<bool>? onFinished = null) => Go(LobbyTarget.Marble, onFinished);

    public void GoArenaWindow(Action<bool>? onFinished = null) => Go(LobbyTarget.Arena, onFinished);

    /// <summary>
    /// Closes nothing by itself; ReturnPartyRoom clears the popups before it comes here.
    /// </summary>
    public void GoPartyRoomWindow(Action<bool>? onFinished = null) => Go(LobbyTarget.PartyRoom, onFinished);

    /// <summary>
    /// The id travels as the page's only argument, behind the callback.
    /// </summary>
    public void GoAwakeningWindow(int equipmentId, Action<bool>? onFinished = null) =>
        Go(LobbyTarget.Awakening, onFinished, equipmentId);

    public void GoEventPageWindow(Action<bool>? onFinished = null)
    {
        // When the event page is not in use nothing happens, and onFinished is not called either,
        // so a caller must not wait for it.
        if (IsUseEventPage())
            Go(LobbyTarget.EventPage, onFinished);
    }

    /// <summary>Opens a popup over the whole lobby. One without a row reports false.</summary>
    public void Open(LobbyTarget popup, Action<bool>? onFinished = null, Closed? onClose = null, params object[] args) =>
        commonWindow.OpenPopup(popup, onFinished, onClose, args);

    /// <summary>
    /// The arguments travel as plain objects, so the compiler checks neither their order nor their
    /// types. OpenItemInfo shows the full set for this popup: item, controller flag, compare flag,
    /// default view, soul list flag.
    /// </summary>
    public void OpenGearInfoPopup(Action<bool>? onFinished = null, Closed? onClose = null, params object[] args) =>
        Open(LobbyTarget.GearInfo, onFinished, onClose, args);

    public void OpenArmorInfoPopup(Action<bool>? onFinished = null, Closed? onClose = null, params object[] args) =>
        Open(LobbyTarget.ArmorInfo, onFinished, onClose, args);

    /// <summary>
    /// OpenOfferInfo passes the drone's data row as the single argument.
    /// </summary>
    public void OpenDroneInfoPopup(Action<bool>? onFinished = null, Closed? onClose = null, params object[] args) =>
        Open(LobbyTarget.DroneInfo, onFinished, onClose, args);

    /// <summary>Explains an item: at its own level, or at one that the player steps, and if asked beside the worn one.</summary>
    public void OpenItemInfo(
        EquipmentModel item, bool isUseController, bool isUseCompareView,
        ItemInfoPopup.eDefaultView defaultView = ItemInfoPopup.eDefaultView.Right, bool isUseArmorSoulListController = false) =>
        Open(
            item.GearData is null ? LobbyTarget.ArmorInfo : LobbyTarget.GearInfo, null, null,
            item, isUseController, isUseCompareView, defaultView, isUseArmorSoulListController);

    /// <summary>Explains equipment or a drone that is on offer. Other goods have no such popup.</summary>
    public void OpenOfferInfo(eGoodsType type, int id)
    {
        // An id that yields no catalogue copy falls through to the drone test, which fails on the
        // type, so nothing opens. The same holds for a drone id without a row.
        if (type == eGoodsType.Equip && InventoryModel.CatalogueCopy(id) is { } item)
            OpenItemInfo(item, isUseController: false, isUseCompareView: false, ItemInfoPopup.eDefaultView.Left);
        else if (type == eGoodsType.Drone && DroneData.Instance.GetData(id) is { } drone)
            OpenDroneInfoPopup(null, null, drone);
    }

    public void OpenCheckInNewUserWindow(Action<bool>? onFinished = null, Closed? onClose = null, params object[] args) =>
        Open(LobbyTarget.CheckInNewUser, onFinished, onClose, args);

    public void OpenCheckInReturnUserWindow(Action<bool>? onFinished = null, Closed? onClose = null, params object[] args) =>
        Open(LobbyTarget.CheckInReturnUser, onFinished, onClose, args);

    public void OpenGuideHelperWindow(Action<bool>? onFinished = null, Closed? onClose = null, params object[] args) =>
        Open(LobbyTarget.GuideHelper, onFinished, onClose, args);

    public void OpenRouletteWindow(Action<bool>? onFinished = null, Closed? onClose = null, params object[] args) =>
        Open(LobbyTarget.Roulette, onFinished, onClose, args);

    public void OpenLeagueTwoInfoWindow(Action<bool>? onFinished = null, Closed? onClose = null, params object[] args) =>
        Open(LobbyTarget.LeagueTwoInfo, onFinished, onClose, args);

    public void OpenDroneGiftWindow(Action<bool>? onFinished = null, Closed? onClose = null, params object[] args) =>
        Open(LobbyTarget.DroneGift, onFinished, onClose, args);

    public void OpenFreeRewardWindow(Action<bool>? onFinished = null, Closed? onClose = null, params object[] args) =>
        Open(LobbyTarget.FreeReward, onFinished, onClose, args);

    public void OpenCheckLeaguePopup(Action<bool>? onFinished = null, Closed? onClose = null, params object[] args) =>
        Open(LobbyTarget.CheckLeague, onFinished, onClose, args);

    public void OpenMiniRankingPopup(Action<bool>? onFinished = null, Closed? onClose = null, params object[] args) =>
        Open(LobbyTarget.MiniRanking, onFinished, onClose, args);

    public void OpenMapInfoPopup(Action<bool>? onFinished = null, Closed? onClose = null, params object[] args) =>
        Open(LobbyTarget.MapInfo, onFinished, onClose, args);

    public void OpenFriendsWindow(Action<bool>? onFinished = null, Closed? onClose = null, params object[] args) =>
        Open(LobbyTarget.Friends, onFinished, onClose, args);

    public void OpenNoticePopup(Action<bool>? onFinished = null, Closed? onClose = null, params object[] args) =>
        Open(LobbyTarget.Notice, onFinished, onClose, args);

    public void OpenBannerPopup(Action<bool>? onFinished = null, Closed? onClose = null, params object[] args) =>
        Open(LobbyTarget.Banner, onFinished, onClose, args);

    /// <summary>
    /// This one and the openers down to the challenge window take no finish callback, so their
    /// callers do not hear whether the popup opened.
    /// </summary>
    public void OpenRankingPopupWindow(Closed? onClose = null, params object[] args) =>
        Open(LobbyTarget.Ranking, null, onClose, args);

    public void OpenMailWindow(Closed? onClose = null, params object[] args) => Open(LobbyTarget.Mail, null, onClose, args);

    public void OpenChattingWindow(Closed? onClose = null, params object[] args) => Open(LobbyTarget.Chatting, null, onClose, args);

    public void OpenQuestPopupWindow(Closed? onClose = null, params object[] args) => Open(LobbyTarget.Quest, null, onClose, args);

    public void OpenOptionWindow(Closed? onClose = null, params object[] args) => Open(LobbyTarget.Option, null, onClose, args);

    public void OpenUserBuffPopup(Closed? onClose = null, params object[] args) => Open(LobbyTarget.UserBuff, null, onClose, args);

    public void OpenChallengeWindow(Closed? onClose = null, params object[] args) => Open(LobbyTarget.Challenge, null, onClose, args);

    /// <summary>
    /// The value that comes with the closing is dropped, since the caller takes a plain Action; a
    /// null onClose is allowed.
    /// </summary>
    public void OpenBattlePassBuyPopup(Action? onClose = null) => Open(LobbyTarget.BattlePassBuy, null, _ => onClose?.Invoke());

    /// <summary>
    /// Has a target of its own and does not pass through OpenShopPopup, so the refresh of page and
    /// guide that follows the closing of the shop does not run here.
    /// </summary>
    public void OpenArenaShopWindow(Action? onClose = null) => Open(LobbyTarget.ArenaShop, null, _ => onClose?.Invoke());

    /// <summary>
    /// Also serves as the fallback of OpenMonthlyCheckEventWindow, which passes its own callbacks
    /// on to it.
    /// </summary>
    public void OpenPersonalCheckInWindow(Action<bool>? onFinished = null, Action? onClose = null) =>
        Open(LobbyTarget.PersonalCheckIn, onFinished, _ => onClose?.Invoke());

    public void OpenProvideEquipmentPopup(Action<bool>? onFinished = null, Action? onClose = null) =>
        Open(LobbyTarget.ProvideEquipment, onFinished, _ => onClose?.Invoke());

    /// <summary>
    /// There is no separate profile popup here: this is the option window, told by its argument to
    /// begin at the profile tab. It shares its target with OpenOptionWindow.
    /// </summary>
    public void OpenProfilePopupWindow(Action<bool>? onFinished = null, Closed? onClose = null) =>
        Open(LobbyTarget.Option, onFinished, onClose, OptionWindow.eMainTab_Lobby.Profile);

    /// <summary>Only one hero is drawn at a time: the one on the ranking's page is away while the popup is open.</summary>
    public void OpenUserInfoPopup(long playerId, Action<bool>? onFinished = null, Closed? onClose = null)
    {
        // Taken once, before the opening, and kept by both local functions, so the node that is
        // hidden is the one that comes back. Without a ranking window it is null, and the
        // assignments below do nothing.
        var rival = Links.Find<RankingWindow>(LobbyTarget.Ranking)?.rankingTwoPage.characterInfoUI.renderTexture.Node;
        Open(LobbyTarget.UserInfo, OnOpened, OnClosed, playerId);

        void OnOpened(bool isOpen)
        {
            // With isOpen false this sets the node active, so an opening that fails leaves the
            // ranking's hero in view.
            rival?.Active = !isOpen;
            onFinished?.Invoke(isOpen);
        }

        void OnClosed(object? param)
        {
            // Comes before the caller's own callback, which therefore finds the hero back in
            // place.
            rival?.Active = true;
            onClose?.Invoke(param);
        }
    }

    /// <summary>
    /// The mode goes before the item in the popup's arguments.
    /// </summary>
    public void OpenEquipmentUpgradePopup(
        EquipmentUpgradePopup.ePopupMode popupMode, EquipmentModel item, Action<bool>? onFinished = null, Action? onClose = null) =>
        Open(LobbyTarget.EquipmentUpgrade, onFinished, _ => onClose?.Invoke(), popupMode, item);

    public void OpenSelectableRewardPopup(InventoryItem? item, Action<bool>? onFinished = null, Action? onClose = null)
    {
        // A null item opens nothing and calls neither callback. The popup gets the id and the
        // count, not the item itself, so 3 pieces of one reward arrive as that id and 3.
        if (item != null)
            Open(LobbyTarget.SelectableReward, onFinished, _ => onClose?.Invoke(), item.referenceId, item.count);
    }

    public void OpenRankingTwoRewardInfoWindow(Action<bool>? onFinished = null, Closed? onClose = null, params object[] args)
    {
        // Both the running season and its row in the schedule table are needed. If either is
        // missing the method returns without a word, and neither callback is called.
        if (ModelCenter.League.rankingTwoSchedule is not { } season || RankingTwoScheduleData.Instance.GetData(season.Id) is not { } row)
            return;

        // The category of the season's row picks the target: battle stars lead to the window, any
        // other category to the popup. Both get the same callbacks and arguments.
        var ranksByStars = row.RankCategory == (int)eRankingTwoScheduleRankCategory.BattleStar;
        Open(ranksByStars ? LobbyTarget.RankingRewardWindow : LobbyTarget.RankingRewardPopup, onFinished, onClose, args);
    }

    /// <summary>Without a monthly event the personal board opens in its place. The monthly one does not report its opening.</summary>
    public void OpenMonthlyCheckEventWindow(Action<bool>? onFinished = null, Action? onClose = null)
    {
        Open(LobbyTarget.MonthlyCheckEvent, OnOpened, _ => onClose?.Invoke());

        void OnOpened(bool isOpen)
        {
            // Both callbacks move over to the personal board, so onFinished then tells whether
            // that board opened, and can still bring false.
            if (!isOpen)
                OpenPersonalCheckInWindow(onFinished, onClose);
        }
    }

    /// <summary>Opens the battle pass. One that is open already begins anew.</summary>
    /// <param name="goodsInfos">What came with the passes just bought.</param>
    public void OpenBattleStarEventPopup(
        Action<bool>? onFinished = null, Action? onClose = null,
        bool isBuyEpicPass = false, bool isBuyRoyalPass = false, List<GoodsInfo>? goodsInfos = null)
    {
        // In this branch neither onFinished nor onClose is used; a close callback given when the
        // pass was first opened stays the one in force. The data is set before Begin, which starts
        // the popup over with it.
        if (Links.Find<BattleStarEventPopup>(LobbyTarget.BattleStarEvent) is { IsShown: true } pass)
        {
            pass.SetData(isBuyEpicPass, isBuyRoyalPass, goodsInfos ?? []);
            pass.Begin();
            return;
        }

        // A null list becomes an empty one here as in the branch above, so the popup gets a list
        // either way.
        Open(LobbyTarget.BattleStarEvent, onFinished, OnClosed, isBuyEpicPass, isBuyRoyalPass, goodsInfos ?? []);

        void OnClosed(object? _)
        {
            onClose?.Invoke();
            // The home page's button is refreshed after the caller's callback, and so takes in
            // what that callback changed.
            homeWindow.battleStarButton.SetButton();
        }
    }

    public void OpenServerPopup(Action<bool>? onFinished = null, Closed? onClose = null, params object[] args)
    {
        // While RequireNoRoom says no, nothing opens and the callbacks stay silent. The popup has
        // its own opener on the common window and does not pass through Open.
        if (ModelCenter.Battle.RequireNoRoom())
            commonWindow.OpenServerPopup(onFinished, onClose, args);
    }

    /// <summary>Opens the shop where these goods are sold, and brings them into view.</summary>
    public void OpenShopFor(eGoodsType goods, eShopCategory category, Action? onClose = null, Action? onFinished = null) =>
        OpenShopPopup(eShopType.Common, category, onClose, () =>
        {
            // The shop is looked up only now, because before the opening there may have been none.
            // The goods are brought into view before the caller hears of it. If the shop is
            // refused, this step and onFinished are both skipped.
            ShownShop?.Go(goods);
            onFinished?.Invoke();
        });

    /// <summary>Opens a shop, or turns the open one to that tab; then it does not tell this caller of its closing.</summary>
    public void OpenShopPopup(
        eShopType shopType, eShopCategory category = default, Action? onClose = null, Action? onFinished = null, int subTabIndex = 0,
        Action? onRefused = null)
    {
        // For a shop that is open, onFinished runs before this method returns, and subTabIndex,
        // onClose and onRefused are not used. A caller that must act on the closing cannot count
        // on it here.
        if (ShownShop is { } shop)
        {
            shop.GoTo(shopType, category);
            onFinished?.Invoke();
            return;
        }

        Open(LobbyTarget.Shop, OnOpened, OnClosed, shopType, category, subTabIndex);

        // Splits the one result into two callbacks: a shop that opens calls onFinished, one that
        // does not calls onRefused.
        void OnOpened(bool isOpen)
        {
            if (isOpen)
                onFinished?.Invoke();
            else
                onRefused?.Invoke();
        }

        // Runs for the call that opened the shop, even if later calls have turned it to other
        // tabs.
        void OnClosed(object? _)
        {
            Guide.CheckFreeProduct();
            (CurrentFrameWindow as EquipmentWindow)?.equipmentListController.Restock();
            // The page is read at the closing, not at the opening, so it is the one that lies
            // below the shop now.
            if (CurrentFrameWindow is HomeWindow home)
            {
                home.ProductPromotionPopupCloseProc();
                // The special offer is held back while the home page is still in its start process
                // or the tutorial runs, so that it does not come up in the midst of either.
                if (!home.IsStartProcessing && !GameManager.Instance.isTutorial)
                    DialogManager.Instance.OpenSpecialOfferPopup();
            }

            Guide.CheckDrone(notify: true);
            Guide.CheckOutGuideHelper(eGuideHelperType.ShopDaily_Ad);
            Guide.CheckDailyDroneBatteryProduct(notify: true);
            Guide.CheckDailyGemProduct(notify: true);
            // The caller comes last, when page and guide have taken in what was bought. Whatever
            // it opens therefore follows the home page's own promotion steps.
            onClose?.Invoke();
        }
    }
}
