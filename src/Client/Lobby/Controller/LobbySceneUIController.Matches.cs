// What reaches the lobby from outside: news of rooms and matches, and the start of a battle.
public sealed partial class LobbySceneUIController
{
    const float DropSeconds = 2;
    const int MostOpenPopups = 10;

    /// <summary>The popup that covers the wait for a match; null while it is not up.</summary>
    public BattleReady? ShownBattleReady =>
        Links.Find<BattleReady>(LobbyTarget.BattleReady) is { Node.Active: true } popup ? popup : null;

    FriendRoomPopup? ShownFriendRoom => Links.Find<BattleRoomWindow>(LobbyTarget.BattleRoom)?.ShownFriendRoom;

    public void ExitArenaWindow() => ExitRoom(LobbyTarget.Arena);

    public void ExitPartyRoomWindow() => ExitRoom(LobbyTarget.PartyRoom);

    /// <summary>Enters a friend room once the mode page is there to hear of it; without the page nothing is asked.</summary>
    public void GoFriendRoom(string room) => ModelCenter.Battle.LeavePartyFor(() =>
    {
        // Before anything is entered, since closing it ends the connection.
        ShownFriendRoom?.CloseAtOnce();
        GoBattleRoomWindow(isShown =>
        {
            if (isShown)
                Match.EnterTogetherPlayRoomConnect(room, isBattleEndEnter: false);
        });
    });

    public void ReturnPartyRoom(Action<bool>? onFinish)
    {
        ClosePopups(withDialogs: true);
        GoPartyRoomWindow(onFinish);
    }

    public void MatchOkEnter()
    {
        ShownFriendRoom?.EnterMatch();
        if (ShownBattleReady is { } waiting)
            waiting.EnterMatch();
        else
            commonWindow.OpenBattleReady(BattleReady.eReadyType.MatchEnter);

        commonWindow.HideUI();
        CurrentFrameWindow?.Node.Active = false;
    }

    public void MatchErrorOrDisconnect()
    {
        Match.IsMatchOK = false;
        ShownFriendRoom?.Close();
        ShownBattleReady?.Close();

        // A match that was found has hidden the page.
        if (CurrentFrameWindow is { Node.Active: false } page && commonWindow.Node.Active)
        {
            page.Node.Active = true;
            commonWindow.ShowUI(page);
            (page as StagePage)?.ShowLobbyHeroTouchContoller();
        }
    }

    /// <summary>Clears the screen and sends the hero off; <paramref name="onFinished"/> then loads the battle.</summary>
    public void StartBattleAnimation(Action onFinished)
    {
        StopRoutines();
        commonWindow.Node.Active = false;
        pages.Active = false;
        Run(StartBattle(onFinished));
    }

    // Closing one may open the next, as in the home page's chain; hence the limit.
    static void ClosePopupsOf(Window frame)
    {
        for (var i = 0; i < MostOpenPopups && frame.childrenWindows is [.., var newest]; i++)
            newest.CloseAtOnce();
    }

    /// <summary>What models, connections and dialogs want of the lobby, which they do not know.</summary>
    void HearOthers()
    {
        ListenForLife(MatchNews.Queued, BattleRoomWindow.OnRoomEnter);
        ListenForLife(MatchNews.Made, MatchOkEnter);
        ListenForLife(MatchNews.Failed, MatchErrorOrDisconnect);
        ListenForLife(MatchNews.BattleUnreachable, () => ShownBattleReady?.MatchEnterDisconnect());
        ListenForLife(MatchNews.BattleBegins, () => ShownBattleReady?.Close());
        ListenForLife(BattleModel.PartyRoomEntered, () => EnterRoom(LobbyTarget.PartyRoom));
        ListenForLife(BattleModel.ArenaRoomEntered, () => EnterRoom(LobbyTarget.Arena));
        ListenForLife(BattleModel.PartyRoomEnded, ExitPartyRoomWindow);
        ListenForLife(BattleModel.ArenaRoomEnded, ExitArenaWindow);
        ListenForLife(FriendsModel.InviteReceived, ShowInviteReceivePopup);
        ListenForLife(FriendsModel.InviteRejected, CloseInviteReceivePopup);
        ListenForLife(FriendsModel.PlayerOccupied, ForceRejectInvite);
        ListenForLife(GameManager.Instance.Departing, StartBattleAnimation);
        ListenForLife(PopupWindow.ClosedOverPage, () => CheckSoundRatio(null));
        ListenForLife(BuyPopup.WalletWanted, asked => SetWalletUI(asked.Question, asked.Money));
        ListenForLife(
            DialogManager.Instance.ShopWanted, visit => OpenShopFor(visit.Goods, visit.Page, visit.OnClosed, visit.OnOpened));
    }

    void EnterRoom(LobbyTarget room)
    {
        if (CurrentPage != room)
            Go(room);
    }

    void ExitRoom(LobbyTarget room)
    {
        // The start-up chooses the first page itself.
        if (CurrentPage == room || (CurrentPage == LobbyTarget.None && !IsStartingUp))
            GoHomewWindow();
    }

    void ClosePopups(bool withDialogs)
    {
        ClosePopupsOf(commonWindow);
        if (withDialogs)
            ClosePopupsOf(DialogManager.Instance.dialogWindow);

        DialogManager.Instance.ClearPopupPool();
        DialogManager.HideIndicator(forceHide: true);
    }

    IEnumerator<Wait> StartBattle(Action onFinished)
    {
        using var hold = DialogManager.BlockTouches();
        Option.Instance.Vibration();
        if (ModelCenter.Battle.BattleModeVariation is not (eBattleVariation.TeamMode or eBattleVariation.Arena))
        {
            lobbyTubeEnter.Active = true;
            SoundManager.Instance.SetSoundRatio(QuietMusic, isTween: false);
            CameraClips.Play("LobbyToBattle");
            StageHero.SetAnimState(LobbyHero.eAnimState.Drop);
            yield return Wait.Seconds(DropSeconds);
        }

        onFinished();
        SoundManager.Instance.SetSoundRatio(1, isTween: false);
    }
}
