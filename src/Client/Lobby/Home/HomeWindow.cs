/*
 * Draws the lobby's home page, passes its taps on to Lobby and keeps its buttons in step with the
 * models. OnCreate sets what hangs on the league and on finished tours. Enter subscribes to model
 * events and timers, then calls the drawing methods itself, and Redraw follows isMenuUIOpen to
 * choose between the board and the main contents. A LinkButton's visibility depends on the page's
 * Wanted as well as on the lobby's targets, so code here sets Wanted and leaves the node alone.
 * The event shops' timers get their handlers in CheckEventShop, not in Enter.
 */
using Brimzel.Design;
using Tolvan;
using TolvanGame;
using static GameTextManager;

/// <summary>The lobby's first page, from which the player reaches all the rest.</summary>
public sealed partial class HomeWindow : LobbyPage
{
    const float ArenaCheckSeconds = 5;

    public Node mainLobbyContents = null!;
    public SpinMouseForLobbyHero heroTouch = null!;
    public SpinMouseForDrone droneTouch = null!;
    public LinkButton battleButton = null!;
    public LinkButton partyButton = null!;
    public LinkButton challengeButton = null!;
    public LinkButton openingMissionButton = null!;
    public LinkButton droneButton = null!;
    public LinkButton shopButton = null!;
    public LinkButton equipmentButton = null!;
    public LinkButton profileButton = null!;
    public LinkButton specialOfferButton = null!;
    public LinkButton weekendButton = null!;
    public LinkButton eventShopButton = null!;
    public LinkButton blackFridayShopButton = null!;
    public LinkButton shopButton_PromotionBanner = null!;
    public Node quickLockGroup = null!;
    public Sprite quickButtonDivision = null!;
    public Sprite userBuffButtonIcon = null!;
    public Label energyLabel = null!;
    public LeagueTwoButton leagueTwoButton = null!;
    public RirerButton normalRirerButton = null!;
    public RirerButton specialRirerButton = null!;
    public BattleStarButton battleStarButton = null!;

    public Node menuGroup = null!;

    /// <summary>The side menu is shown in place of the main page.</summary>
    public bool isMenuUIOpen;

    /// <summary>Nothing lies over the page, nor is anything about to.</summary>
    public bool IsBare => !IsStartProcessing && !Lobby.IsCovered(this) && !DialogManager.Instance.IsShowPopup
        && !DialogManager.IsShowIndicator && !GameManager.Instance.isTutorial;

    static PlayerModel Player => ModelCenter.Player;

    static BattleModel Battle => ModelCenter.Battle;

    static LeagueModel League => ModelCenter.League;

    static FactorREF Factors => FactorREFData.Instance.data;

    /// <summary>
    /// A product list that has not arrived counts as no inspection, since null == true is false.
    /// </summary>
    static bool IsInspection => ModelCenter.Product.productListRes?.IsInspection == true;

    static bool IsArenaOpen => ModelCenter.Etc.IsOpenContents(eContentsOpenType.Arena);

    static bool HasFinishedOpeningMissions => Player.MissionModeFinishGroups.Exists(group => group.FinishGroup == 1);

    /// <summary>
    /// An open menu takes the key for itself and closes. Otherwise the base page decides whether to
    /// ask about quitting, and the game ends only if the player confirms. The result is false in
    /// each case.
    /// </summary>
    public override bool BackPress()
    {
        if (isMenuUIOpen)
            OnClickHomeButton();
        else if (base.BackPress())
            Popups.Confirm(GetText(GameTextTag.close_game_1), Game.Quit);

        return false;
    }

    public void OnClickMenuButton()
    {
        isMenuUIOpen = true;
        UpdateUI();
    }

    public override void OnClickHomeButton()
    {
        isMenuUIOpen = false;
        UpdateUI();
    }

    /// <summary>The tap of every button that needs no more than its target.</summary>
    public void OnClickPage(LinkButton button) => Lobby.Go(button.leadsTo);

    public void OnClickPopup(LinkButton button) => Lobby.Open(button.leadsTo);

    public void OnClickawakeningButton() => Lobby.GoAwakeningWindow(0);

    /// <summary>
    /// The callback brings the counters up to date with whatever the challenges left in Lobby's
    /// counts.
    /// </summary>
    public void OnClickChallengeButton() => Lobby.OpenChallengeWindow(_ => UpdateChallengeResult());

    public void OnClickMonthlyCheckEventButton() => Lobby.OpenMonthlyCheckEventWindow();

    public void OnClickUserBuffButton() => Lobby.OpenUserBuffPopup();

    public void OnClickShop(eShopType shop) => Lobby.OpenShopPopup(shop);

    public void OnClickShopButton()
    {
        // ShownShop is read when the callback runs and not at the tap, and a shop that is no
        // longer there is passed over.
        if (Lobby.HaveFreeProduct())
            Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Gacha, onFinished: () => Lobby.ShownShop?.GoFreeRirer());
        else
            Lobby.OpenShopPopup(eShopType.Common);
    }

    public void OnClickSpecialOfferButton()
    {
        if (IsInspection)
            DialogManager.Instance.OpenSpecialOfferPopup([.. PopupProductData.Instance.Rows.Select(offer => offer.Id)]);
    }

    public void OnClickPromotionBanner()
    {
        ProductPromotionPopupCloseProc();
        OpenProductPromotionPopup(null, ProductPromotionPopupCloseProc);
    }

    /// <summary>
    /// The cast is made once the lobby reports back. If another page is current by then, it gives
    /// null and no quick battle starts.
    /// </summary>
    public void QuickRankMode() =>
        Lobby.GoBattleRoomWindow(_ => (Lobby.CurrentFrameWindow as BattleRoomWindow)?.QuickBattle_RankMode());

    /// <summary>
    /// There are three outcomes: league high enough and arena open enters it, league high enough
    /// but arena closed says it is unavailable, and too low a league names the one that is needed.
    /// </summary>
    public void OnClickQuickButton()
    {
        if (ReachesArena(League.League) && IsArenaOpen)
            Lobby.GoBattleRoomWindow(_ => (Lobby.CurrentFrameWindow as BattleRoomWindow)?.QuickEnterArena());
        else if (ReachesArena(League.League))
            Popups.Toast(GameTextTag.error_access_unavailable);
        else
            Popups.Toast(LeagueStanding.TellClashLeague(GameTextTag.contents_lock_info_junior));
    }

    public void OnClickPartyButton()
    {
        if (Battle.IsPossibleReturnRoom)
            Lobby.ReturnPartyRoom(null);
        else
            Popups.Toast(GameTextTag.error_access_unavailable);
    }

    public void OnClickTrainingButton() => PracticeGround.Ask(() => ModelCenter.Hero.MakeCurrentMyHeroInfo()!);

    /// <summary>
    /// Sets which event buttons are wanted and reports true to the caller's chain. It also runs
    /// with null when the day changes, as there is no chain to carry on then.
    /// </summary>
    public void CheckEventShop(Action<bool>? onFinished)
    {
        weekendButton.Wanted = GameConfig.IsWBZDate;
        eventShopButton.Wanted =
            HasShop(Lobby.eventShopTimer, eShopCategory.DailyEvent, eShopCategory.WeeklyEvent, eShopCategory.SpecialEvent);
        blackFridayShopButton.Wanted =
            HasShop(Lobby.blackFridayShopTimer, eShopCategory.BlackFriday, eShopCategory.SpecialBlackFriday);

        // Here and not at the page's showing, since a shop that opens at midnight gets its timer only then.
        WhenEnded(Lobby.eventShopTimer, OnTimeEndEventShopTimer);
        WhenEnded(Lobby.blackFridayShopTimer, OnTimeEndBlackFridayShopTimer);
        onFinished?.Invoke(true);
    }

    protected override void OnCreate()
    {
        leagueUpdateAnimation.RestingEmblem = leagueTwoButton.emblem;
        heroTouch.Target = Lobby.lobbyHeroController.hero.Node;
        // The lock is lifted only if the arena is open and the league is high enough. This first
        // drawing goes by OldLeague, while UpdateArenaCheckTimer goes by League.
        quickLockGroup.Active = !(IsArenaOpen && ReachesArena(League.OldLeague));
        // Wanted from the end of the opening tour until finish group 1 appears among the player's
        // finished missions.
        openingMissionButton.Wanted = !HasFinishedOpeningMissions && Player.CheckTutorial(Factors.EventTutorialOpening);
        droneButton.Wanted = Player.CheckTutorial(Factors.EventTutorialDrone);
    }

    /// <summary>
    /// Runs again and again while the page lives, so the popup is held back by IsBare: it waits
    /// until tours, dialogs and the page's own chain are out of the way.
    /// </summary>
    protected override void LateFrame()
    {
        droneTouch.Cover(Lobby.lobbyDroneController.MyDrone);

        // A season may also end, or its result arrive, while the player is here.
        if (League.HasNewSeasonResult && IsBare)
            Lobby.OpenCheckLeaguePopup();
    }

    protected override void Redraw()
    {
        // ShowMenu does nothing when the flag matches what is on show, so a redraw may come at any
        // time.
        ShowMenu(isMenuUIOpen);
        Lobby.commonWindow.UpdateHomeButtonUI(isMenuUIOpen);
        specialOfferButton.Wanted = IsInspection;
    }

    private protected override void Enter()
    {
        // Events tell only of later changes, so the page subscribes first and then draws the
        // present state by calling the same handlers below.
        Lobby.OrderMyUserInfoUI(this);
        Listen(Battle.ChangePartyState, UpdateUIBattleButton);
        Listen(Player.ChangeUserBuff, UpdateUserBuffButtonIcon);
        Listen(Player.ChangeChallengeList, SetRirerButton);
        Listen(Player.OnBuyBattlePass, SetRirerButton);
        WhenEnded(Lobby.energyCountTimer, OnTimeEndEnergyTimeCount);
        WhenEnded(Lobby.passTheDayTimer, OnTimeEndPassTheDay);
        WhenEnded(Lobby.battleStarEventStartTimer, OnTimeEndBattleStarEvent);

        InitEffectUI();
        UpdateUserBuffButtonIcon();
        OnTimeEndEnergyTimeCount();
        UpdateUIBattleButton();
        UpdateQuickButtonUI();
        // The button is reset here and once more when the battle's rewards have been played.
        leagueTwoButton.ResetUI();
        SetRirerButton();
        RefreshButtons();

        TellRoom();
        // The base goes last, when the page is drawn and the party has been told.
        base.Enter();
    }

    protected override void OnHide()
    {
        normalRirerButton.InitUI();
        specialRirerButton.InitUI();
    }

    /// <summary>Lets the player's party know that they have stepped out into the lobby.</summary>
    static void TellRoom()
    {
        // Without a room there is nobody to tell.
        if (!Battle.IsConnectingRoom)
            return;

        var match = BattleMatchManager.Instance;
        // A connection that is not a team room is treated as an arena room.
        if (match.ConnectType == BattleMatchManager.eConnectType.TeamRoom)
            match.SendTeamRoomPlayerState(eTeamRoomState.Lobby);
        else
            match.SendArenaRoomPlayerState(eArenaRoomState.Lobby);
    }

    /// <summary>
    /// Leagues compare by their number, and the limit itself counts: with a limit of 5, league 5
    /// gets in and league 4 does not.
    /// </summary>
    static bool ReachesArena(eLeague league) => (int)league >= Factors.BattleclashAvailableLeague;

    /// <summary>An event's shop is there while its timer runs; under inspection, while it has goods.</summary>
    static bool HasShop(MultiTimer? timer, params eShopCategory[] tabs) =>
        IsInspection ? tabs.Any(tab => ModelCenter.Product.ListOnSale(tab).Count > 0) : timer is { IsRun: true };

    static void OnTimeEndBattleStarEvent()
    {
        // The schedule id of the last season announced is kept in the model, so each new id brings
        // one message and a timer that ends again for the same season brings none.
        if (Player.BattleStarEventInfo is not { } season || season.ScheduleId == ModelCenter.Etc.PrevBattleStarEventScheduleId)
            return;

        ModelCenter.Etc.PrevBattleStarEventScheduleId = season.ScheduleId;
        DialogManager.Instance.SystemEventMessage(GetText(GameTextTag.battlestar_event_started));
    }

    void ShowMenu(bool isOpen)
    {
        // Only a real change goes on from here, so routines are not stopped by a redraw that
        // leaves the page as it was.
        if (menuGroup.Active == isOpen)
            return;

        Ui.EndDoubleClick();
        (menuGroup.Active, mainLobbyContents.Active) = (isOpen, !isOpen);
        if (!isOpen)
        {
            // Done on closing alone; opening the board leaves running routines as they are.
            StopRoutines();
            Lobby.commonWindow.menuButtonGuide.Check();
        }

        RefreshButtons();
    }

    /// <summary>
    /// Setting Wanted refreshes a button only under a shown parent. This catches up with those
    /// whose value changed while they were hidden, and with targets the lobby has gained or lost.
    /// </summary>
    void RefreshButtons() => Node.All<LinkButton>().ForEach(button => button.Refresh());

    /// <summary>
    /// Some of the lobby's timers may not exist yet. Those are passed over, and a later call can
    /// subscribe once they do.
    /// </summary>
    void WhenEnded(MultiTimer? timer, Action handler)
    {
        if (timer != null)
            Listen(timer.OnTimeEnd, handler);
    }

    /// <summary>
    /// Set as a pair from one test, so one of the two is wanted and the other is not.
    /// </summary>
    void UpdateUIBattleButton() => (battleButton.Wanted, partyButton.Wanted) = (!Battle.IsConnectingRoom, Battle.IsConnectingRoom);

    void UpdateQuickButtonUI() => quickButtonDivision.SpriteName = LeagueStanding.EmblemOf(League.MyLeagueTwoData);

    void UpdateUserBuffButtonIcon() =>
        userBuffButtonIcon.SpriteName = Player.UserBuffList.Count > 0 ? "Home_Icon_UserBuff_02" : "Home_Icon_UserBuff_01";

    /// <summary>
    /// A new day can open or close shops, so all three buttons are worked out afresh.
    /// </summary>
    void OnTimeEndPassTheDay() => CheckEventShop(null);

    void OnTimeEndEventShopTimer() => eventShopButton.Wanted = false;

    void OnTimeEndBlackFridayShopTimer() => blackFridayShopButton.Wanted = false;

    /// <summary>
    /// The colour tag covers the count alone: 3 stacks of 10 read as 3/10 with the 3 in blue.
    /// </summary>
    void OnTimeEndEnergyTimeCount() => energyLabel.Text = $"[01DFFD]{Player.rirerState.Energy1StackCnt}[-]/{Factors.MaxEnergySave}";

    /// <summary>
    /// The boxes need the player's rirer state. When it is missing, it is asked for first and they
    /// are drawn with the reply; until then they keep their present look.
    /// </summary>
    void SetRirerButton()
    {
        if (Player.HasRirerState)
            UpdateRirerButtons();
        else
            this.Send(new RirerListReq(), _ => UpdateRirerButtons());
    }

    void UpdateRirerButtons()
    {
        // The label shares that state with the boxes, so it is written again here in case a reply
        // has just brought it.
        OnTimeEndEnergyTimeCount();
        normalRirerButton.UpdateUI();
        specialRirerButton.UpdateUI();
    }

    /// <summary>
    /// Starts locked, so a league below the limit leaves the lock up without entering the loop.
    /// Above it, the lock follows the arena's opening hours, up to five seconds late.
    /// </summary>
    IEnumerator<Wait> UpdateArenaCheckTimer()
    {
        quickLockGroup.Active = true;
        while (ReachesArena(League.League))
        {
            quickLockGroup.Active = !IsArenaOpen;
            yield return Wait.Seconds(ArenaCheckSeconds);
        }
    }
}
