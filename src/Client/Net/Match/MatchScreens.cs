namespace Client;

/// <summary>What the connections tell the screen on which the player waits for a match: the lobby's, the result's, or none.</summary>
static class MatchScreens
{
    static LobbySceneUIController? Lobby => LobbySceneUIController.Instance;

    public static void OnQueued()
    {
        GameResultUIController.Instance?.OnRoomEnter();
        BattleRoomWindow.OnRoomEnter();
    }

    public static void OnMatchMade()
    {
        Lobby?.MatchOkEnter();
        GameResultUIController.Instance?.MatchOkEnter();
    }

    public static void OnMatchFailed()
    {
        Lobby?.MatchErrorOrDisconnect();
        GameResultUIController.Instance?.ShownBattleReady?.Close();
    }

    public static void OnBattleUnreachable() => Lobby?.ShownBattleReady?.MatchEnterDisconnect();

    public static void OnBattleBegins() => Lobby?.ShownBattleReady?.Close();
}
