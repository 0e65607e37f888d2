namespace Client;

/// <summary>What the connections tell the screen on which the player waits for a match: the lobby's, the result's, or none.</summary>
static class MatchScreens
{
    static LobbySceneUIController? Lobby => LobbySceneUIController.Instance;

    public static void OnQueued()
    {
        // TODO(GameResultUIController): in the result scene its OnRoomEnter()
        if (Lobby is { ShownBattleReady: null } lobby)
            lobby.commonWindow.OpenBattleReady(BattleReady.eReadyType.MatchWait);
    }

    // TODO(GameResultUIController): in the result scene its MatchOkEnter()
    public static void OnMatchMade() => Lobby?.MatchOkEnter();

    // TODO(GameResultUIController): in the result scene close its BattleReady popup, if that is shown
    public static void OnMatchFailed() => Lobby?.MatchErrorOrDisconnect();

    public static void OnBattleUnreachable() => Lobby?.ShownBattleReady?.MatchEnterDisconnect();

    public static void OnBattleBegins() => Lobby?.ShownBattleReady?.Close();
}
