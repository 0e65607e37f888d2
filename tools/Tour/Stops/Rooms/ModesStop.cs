/*
 * Shoots the mode page as a newcomer has it, raises the player to a veteran and shoots it again,
 * then follows a quick battle through waiting, found and lost. The later pictures depend on state
 * set by the earlier steps, so the order matters.
 */
namespace Tour;

/// <summary>The mode page with its popups, and the wait for a match.</summary>
sealed class ModesStop : LobbyStop
{
    const byte VeteranLeague = 6;

    protected override void Visit()
    {
        var lobby = LobbySceneUIController.Instance;
        lobby.GoBattleRoomWindow();
        play.Seconds(3);
        Shoot("newcomer");

        var page = (BattleRoomWindow)lobby.CurrentFrameWindow!;
        ShootPopup("maps", () => lobby.OpenMapInfoPopup());
        var league = BattleModeData.Instance.GetData(ModelCenter.League.MatchingModeId)!;
        ShootPopup("newMaps", () => lobby.OpenMapInfoPopup(
            null, null, league.MapIndex1, league.MapIndex3, league.MapIndex4, league.MapIndex5, league.MapIndex6));
        ShootPopup("teamMaps", () => page.teamMapInfoPopup.Open(null, page));
        ShootPopup("prizes", () => page.challengeModeWindow.Open(null, page));
        ShootPopup("battery", () => page.checkDroneBatteryPopup.Open(null, page));
        ShootPopup("testModes", page.OpenDevelopmentMode);

        page.centerOnChild.CenterOn(page.arenaModeElement.Node);
        Shoot("locked");

        ModelCenter.Player.PlayerInfo.BattleCnt = 40;
        ModelCenter.Player.rirerState.Energy1StackCnt = 30;
        // The league is raised in the server's account here and in the client's model just below,
        // so that the two agree.
        play.Servers.Accounts.Change(play.PlayerId, player => player.Info.League = player.Account.League.League = VeteranLeague);
        ModelCenter.League.SetLeagueTwo(new()
        {
            League = VeteranLeague,
            State = Tolvan.eLeagueTwoState.Promotion,
            PromotionBattleCnt = 2,
            PromotionPoint = 7,
        });
        // The page is already open, so it is restarted to take up the changed values.
        page.Node.Restart();
        play.Seconds(1);
        play.Tap("foldButton");
        Shoot("veteran");

        // Undoes the tap made before the veteran picture.
        play.Tap("foldButton");
        // Back to no battles, for the picture of locked maps. The popup opens after this, so the
        // page needs no restart.
        ModelCenter.Player.PlayerInfo.BattleCnt = 0;
        ShootPopup("lockedMaps", () => lobby.OpenMapInfoPopup());
        play.Seconds(1);
        page.QuickBattle();
        play.Until(() => lobby.ShownBattleReady != null);
        Shoot("waiting");
        lobby.MatchOkEnter();
        Shoot("found");
        ModelCenter.League.SetLeagueTwo(new() { League = 1 });
        lobby.ShownBattleReady!.MatchEnterDisconnect();
        Shoot("lost");

        void Shoot(string view) => stage.Look(view, after: 1.2);

        // Opens a popup, shoots it and leaves it by the back button, so the next one starts from
        // the page. The second at the start gives the previous popup time to go.
        void ShootPopup(string view, Action open)
        {
            play.Seconds(1);
            open();
            Shoot(view);
            lobby.BackPress();
        }
    }
}
