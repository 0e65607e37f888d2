/*
 * Runs what the home page shows on entry, from battle rewards and tours through league news and
 * check-in boards to gifts and offers, one after the other. StartProcess ends the page's routines
 * and starts RunChain, which calls the Steps in order and waits for each to answer: true goes on,
 * false ends the chain. There is no time limit, so a step that never answers holds up all that
 * follow. Steps that open a window mostly go through WindowStep, which releases the touch block in
 * chainHold first.
 */
using Tolvan;
using TolvanGame;
using static GameTextManager;

// What the page has to tell or offer each time it is shown, one thing after the other.
public sealed partial class HomeWindow
{
    public BattleRewardNotice battleRewards = null!;
    public LeagueUpdateAnimation leagueUpdateAnimation = null!;
    public Node fx_arena_unlock_Effect = null!;

    /// <summary>
    /// The touch block of the running step. A step that needs the player's taps disposes it early
    /// and RunChain disposes it again, so a second Dispose has to do no harm.
    /// </summary>
    BusyHold? chainHold;
    bool _isDroneGiftOpen;
    bool _isNotifyArenaMode;

    /// <summary>Calls back, at once or later, whether the chain goes on.</summary>
    delegate void Step(Action<bool> onFinished);

    public bool IsStartProcessing { get; private set; }

    public bool IsPlayedBattleRewardEffect { get; private set; }

    static CheckInModel CheckIn => ModelCenter.CheckIn;

    static bool MayPromote => OnceADay.IsDue(Utils.DateTimeParse(Option.Instance.CheckOutProductPromotionPopup));

    /// <summary>
    /// DroneGift must stay ahead of ProductPromotionPopupCheck, which reads the flag it sets.
    /// </summary>
    Step[] Steps =>
    [
        CheckEventShop, BattleRewardEffect, CheckFreeRirerTutorial, CharacterTutorialCheck, CheckOpeningMission,
        CheckLeagueResultShow, CheckNotifyOpenMap, CheckSeasonResult, CheckChangedRanking, PersonalCheckIn,
        CheckNewUserCheckInReward, CheckReturnUserCheckInReward, DroneGift, ProductPromotionPopupCheck,
        CheckPeriodBooster, CheckProvideEquipment, CheckNotifyArenaMode, CheckSpecialOffer,
    ];

    public override void StartProcess()
    {
        // Stops a chain that may still be running, so that two never answer side by side.
        StopRoutines();
        // Read before the page is set back to its home face, so that RunChain can open the menu
        // again at the end.
        var wasMenuOpen = isMenuUIOpen;
        OnClickHomeButton();
        Lobby.SetWalletUI(this, WalletEntries.Battery | WalletEntries.Gold | WalletEntries.Gem | WalletEntries.XCoin);
        Run(RunChain(wasMenuOpen));
    }

    public void BattleRewardEffect(Action<bool> onFinished) => Run(PlayBattleReward(onFinished));

    public void ProductPromotionPopupCloseProc() =>
        shopButton_PromotionBanner.Wanted = MayPromote && ModelCenter.Product.GetPromotionProduct().Count > 0;

    public void OpenProductPromotionPopup(Action<bool>? onFinished, Action? onClose)
    {
        if (ModelCenter.Product.GetPromotionProduct() is { Count: > 0 } products
            && Lobby.Links.Get<PopupWindow>(LobbyTarget.ProductPromotion, Node) is { } popup)
        {
            popup.Open(onFinished, this, _ => onClose?.Invoke(), args: products);
        }
        else
        {
            // False says here that nothing opened. Within the chain, WindowStep turns that into
            // going on.
            onFinished?.Invoke(false);
        }
    }

    static void AnnounceBoost(PeriodBoostInfo boost)
    {
        var (etc, type) = (ModelCenter.Etc, (ePeriodBoostType)boost.BoostType);
        // A boost counts as told only with the same end time, so the same type running again with
        // a new end is announced once more.
        if (etc.PeriodBoostNotiryHistory.Exists(told => told.type == type && told.endTime == boost.EndTime))
            return;

        if (PeriodBoostLook.Of(type) is { } look)
            DialogManager.Instance.SystemEventMessage(GetText(GameTextTag.boost_weekend_active, GetText(look.Name)));

        // Drops the older entry, which leaves one per type. A type without a look is recorded too,
        // though nothing was said.
        etc.PeriodBoostNotiryHistory.RemoveAll(told => told.type == type);
        etc.PeriodBoostNotiryHistory.Add(new() { type = type, endTime = boost.EndTime });
        etc.SavePeriodBoostNotiryHistory();
    }

    // A routine, so that hiding the page ends it and a late answer finds nobody waiting.
    IEnumerator<Wait> RunChain(bool wasMenuOpen)
    {
        IsStartProcessing = true;
        try
        {
            foreach (var step in Steps)
            {
                // Null means that the step has not answered yet.
                bool? goesOn = null;
                using (chainHold = DialogManager.BlockTouches())
                {
                    // The first answer counts and later ones are ignored. A step may answer at
                    // once, before the wait begins.
                    step(result => goesOn ??= result);
                    yield return Wait.Until(() => goesOn != null);
                }

                // Ends the remaining steps only; the menu and the page are still brought up to
                // date below.
                if (goesOn == false)
                    break;
            }
        }
        finally
        {
            IsStartProcessing = false;
        }

        // A tour points at what lies under the menu.
        isMenuUIOpen = wasMenuOpen && !GameManager.Instance.isTutorial;
        UpdateUI();
    }

    /// <summary>Opens a window if it is due, frees the screen for it, and goes on when it has closed or did not open.</summary>
    void WindowStep(bool isDue, Action<Action<bool>, Action> open, Action<bool> onFinished)
    {
        if (!isDue)
        {
            onFinished(true);
            return;
        }

        // Must come before the window opens, or the chain's own block would keep the player from
        // closing it.
        chainHold?.Dispose();
        open(OnOpened, () => onFinished(true));

        // An opened window is not an answer yet: the chain then waits for the close callback. Only
        // a failed opening goes on from here.
        void OnOpened(bool isOpen)
        {
            if (!isOpen)
                onFinished(true);
        }
    }

    void WindowStep(bool isDue, LobbyTarget popup, Action<bool> onFinished) =>
        WindowStep(isDue, (opened, closed) => Lobby.Open(popup, opened, _ => closed()), onFinished);

    IEnumerator<Wait> PlayBattleReward(Action<bool> onFinished)
    {
        // Both flags must fit, so the notice comes once after a battle whose result the page has
        // not yet shown.
        if (Battle is { isLobbyEffectBattleReward: true, PreBattleData: { didHomeUpdateUI: false } before })
        {
            var energy = Inventory.Energy1 - before.rirerEnergy1;
            // The battle's own figure comes first. Without it the gain is the difference to the
            // state before: 1200 gold now and 1000 then gives 200.
            var gold = Battle.BattleReward?.GoldAll ?? Inventory.Gold - before.playerGold;
            var levels = UserLevelData.Instance;
            // Compares totals over all levels, since the experience within a level can drop on a
            // level up. If level 6 began at a total of 500, going from 490 to 510 would give 20.
            // The subtraction belongs to the fallback alone.
            var exp = Battle.BattleReward?.ExpAll ?? levels.CurrentCumulativeExp(Player.Level, Player.Expe)
                - levels.CurrentCumulativeExp(before.playerLv, before.playerExp);
            // Stars are tested against zero and not for a gain, so a loss is shown as well.
            if (energy > 0 || gold > 0 || exp > 0 || leagueTwoButton.AddBattleStar != 0)
                yield return Wait.For(battleRewards.ShowBattleRewardNotice(energy, leagueTwoButton.AddBattleStar, gold, exp));
        }

        // Done whether or not a notice was shown, and only after the amounts were taken from the
        // old state.
        Battle.isLobbyEffectBattleReward = false;
        Battle.SaveInitializePreBattleData();
        IsPlayedBattleRewardEffect = true;
        leagueTwoButton.ResetUI();
        UpdateRirerButtons();
        onFinished(true);
    }

    void CheckOpeningMission(Action<bool> onFinished)
    {
        openingMissionButton.Wanted = !HasFinishedOpeningMissions && Player.CheckTutorial(Factors.EventTutorialOpening);
        // The tour needs at least two battles, while the button above waits for the tutorial's own
        // check.
        TourStep(Factors.EventTutorialOpening, !HasFinishedOpeningMissions && Player.PlayerInfo.BattleCnt > 1, onFinished);
    }

    void CheckLeagueResultShow(Action<bool> onFinished)
    {
        var name = LeagueStanding.NameOf((int)League.League);
        // A league without a name skips the state and falls to the default, so the chain goes on.
        switch (name == null ? null : League.LeagueTwoInfo?.State)
        {
            case eLeagueTwoState.ResultShow_Demotion:
                TellLeagueResult(GetText(GameTextTag.division_demoted, name!), onFinished);
                break;
            case eLeagueTwoState.ResultShow_PromotionFail:
                TellLeagueResult(GetText(GameTextTag.division_promotion_failed), onFinished);
                break;
            case eLeagueTwoState.ResultShow_PromotionSuccess:
                CelebratePromotion(onFinished);
                break;
            default:
                onFinished(true);
                break;
        }
    }

    void TellLeagueResult(string message, Action<bool> onFinished)
    {
        DialogManager.Instance.SystemEventMessage(message);
        // Goes on even if the report fails, unlike the promotion below.
        ReportLeagueResultShown(_ =>
        {
            leagueTwoButton.ResetUI();
            onFinished(true);
        });
    }

    void ReportLeagueResultShown(Action<bool> onAnswered)
    {
        var hold = DialogManager.BlockTouches(this);
        League.RequestLeagueTwoResultShow(succeeded =>
        {
            // Released before the page is checked, so that the block also ends when the page is
            // gone. In that case nobody is called back.
            hold.Dispose();
            if (IsAlive)
                onAnswered(succeeded);
        });
    }

    // When the request fails the overlay stays, and confirming sends it again.
    void CelebratePromotion(Action<bool> onFinished)
    {
        if (League.League == eLeague.Junior3)
            Device.Current.Report(ReportKind.Attribution, $"junior3_promotion af_nickname={Player.Nickname}");

        // The overlay waits for a tap, which the chain's block would swallow.
        chainHold?.Dispose();
        leagueUpdateAnimation.CheckLeagueUpAnimation(() => ReportLeagueResultShown(succeeded =>
        {
            if (!succeeded)
                return;

            Lobby.commonWindow.myUserInfo.UpdateUI_FrameByLeague();
            Lobby.commonWindow.myUserInfo.PlayChangeFrameEffect();
            leagueTwoButton.ResetUI();
            leagueTwoButton.fx_Division_Promotion_Finish.Restart();
            leagueUpdateAnimation.Close();
            onFinished(true);
        }));
    }

    void CheckNotifyOpenMap(Action<bool> onFinished)
    {
        // Due at exactly this number of battles, not beyond it. The flag keeps a second visit at
        // the same number from repeating it.
        var isDue = !ModelCenter.Etc.IsNotifyOpenMap && Player.PlayerInfo.BattleCnt == Factors.ContentsOpenNormalmodePopup;
        if (isDue)
            ModelCenter.Etc.IsNotifyOpenMap = true;

        object[] maps = BattleModeData.Instance.GetData(League.MatchingModeId) is { } mode
            ? [mode.MapIndex1, mode.MapIndex3, mode.MapIndex4, mode.MapIndex5, mode.MapIndex6]
            : [];
        WindowStep(isDue && maps.Length > 0, (opened, closed) => Lobby.OpenMapInfoPopup(opened, _ => closed(), maps), onFinished);
    }

    void CheckSeasonResult(Action<bool> onFinished) => WindowStep(League.HasNewSeasonResult, LobbyTarget.CheckLeague, onFinished);

    void CheckChangedRanking(Action<bool> onFinished) =>
        WindowStep(League.IsChangedRankingTwoList, LobbyTarget.MiniRanking, onFinished);

    void PersonalCheckIn(Action<bool> onFinished)
    {
        // A new month is fetched before any board is offered, and its outcome is not looked at.
        if (CheckIn.HasNewMonth)
            CheckIn.RequestMonthlyCheckEventInfo(_ => OfferDailyBoard(onFinished));
        else
            OfferDailyBoard(onFinished);
    }

    void OfferDailyBoard(Action<bool> onFinished)
    {
        if (CheckIn is { MonthlyCheckEventInfo: { } monthly, CurrentMonthlyCheckEventData: null })
            CheckIn.SetMonthlyCheckEventInfo(monthly);

        // The monthly event takes precedence, so at most one of the two boards opens in a run of
        // the chain.
        if (CheckIn.IsReadyForCheck(CheckInModel.eType.MonthlyCheckEvent))
            WindowStep(isDue: true, Lobby.OpenMonthlyCheckEventWindow, onFinished);
        else
            WindowStep(CheckIn.IsReadyForCheck(CheckInModel.eType.PersonalCheck), LobbyTarget.PersonalCheckIn, onFinished);
    }

    void CheckNewUserCheckInReward(Action<bool> onFinished) =>
        WindowStep(CheckIn.IsReadyForCheck(CheckInModel.eType.NewUserCheck), LobbyTarget.CheckInNewUser, onFinished);

    void CheckReturnUserCheckInReward(Action<bool> onFinished) =>
        WindowStep(CheckIn.IsReadyForCheck(CheckInModel.eType.ReturnUserCheck), LobbyTarget.CheckInReturnUser, onFinished);

    void DroneGift(Action<bool> onFinished)
    {
        var isDue = !Player.HasDrone(Factors.AllUserGiftEventDroneIndex);
        _isDroneGiftOpen |= isDue;
        WindowStep(isDue, LobbyTarget.DroneGift, onFinished);
    }

    // Once a start of the game, and not in a visit that has offered the drone. The button that opens it again stays.
    void ProductPromotionPopupCheck(Action<bool> onFinished)
    {
        if (!_isDroneGiftOpen && !GameConfig.isShowProductPromotion)
            ProductPromotionPopupCloseProc();

        // Read before the next line changes the flag. Without a drone offer the flag drops to
        // false, and later visits only refresh the button. With one, it keeps its value and the
        // promotion waits for another visit.
        var isDue = !_isDroneGiftOpen && GameConfig.isShowProductPromotion && MayPromote;
        GameConfig.isShowProductPromotion &= _isDroneGiftOpen;
        // The combined delegate refreshes the button first and then lets the chain go on.
        WindowStep(isDue, (opened, closed) => OpenProductPromotionPopup(opened, ProductPromotionPopupCloseProc + closed), onFinished);
    }

    /// <summary>
    /// Boosts are only announcements, so a failed request or an answer without a list does not stop
    /// the chain.
    /// </summary>
    void CheckPeriodBooster(Action<bool> onFinished) => this.Send(
        new PeriodBoostListReq(),
        answer =>
        {
            answer.PeriodBoostInfos?.ForEach(AnnounceBoost);
            onFinished(true);
        },
        () => onFinished(true),
        waiting: Waiting.Dimmed);

    void CheckProvideEquipment(Action<bool> onFinished) => WindowStep(
        Player.IsFinishedMapTutorial() && !Player.CheckTutorial((uint)Factors.EventTutorialWeaponGift[0]),
        LobbyTarget.ProvideEquipment,
        onFinished);

    void CheckNotifyArenaMode(Action<bool> onFinished)
    {
        // Both leagues are compared, so the notice comes on crossing the threshold and not to a
        // player who was already above it.
        if (!_isNotifyArenaMode && IsArenaOpen && !ReachesArena(League.OldLeague) && ReachesArena(League.League))
        {
            _isNotifyArenaMode = true;
            Popups.Outcome(GameTextTag.arena_unlocked, isGood: true);
            fx_arena_unlock_Effect.Restart();
        }

        Run(UpdateArenaCheckTimer());
        // Answers at once, without waiting for the notice to go away.
        onFinished(true);
    }

    void CheckSpecialOffer(Action<bool> onFinished) => WindowStep(!GameManager.Instance.isTutorial, (opened, closed) =>
    {
        ModelCenter.Product.CheckSpecialOfferByType(ePopupProductExposureType.SuccessAwakening);
        ModelCenter.Product.CheckSpecialOfferByType(ePopupProductExposureType.NotBadGrades_RoyalRumble);
        ModelCenter.Product.CheckSpecialOfferByType(ePopupProductExposureType.RemoteServerControl);
        DialogManager.Instance.OpenSpecialOfferPopup(opened, _ => closed());
        // Lowered only when the step is run, so a visit during a tutorial leaves it as it was.
        ModelCenter.Etc.IsSuccessAwakening = false;
    }, onFinished);
}
