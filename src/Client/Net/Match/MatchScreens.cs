namespace Client;

/// <summary>What the connections tell the screen on which the player waits for a match: the lobby's, the result's, or none.</summary>
static class MatchScreens
{
    public static void OnQueued()
    {
        // TODO(BattleRoomWindow): in the lobby its OnRoomEnter()
        // TODO(GameResultUIController): in the result scene its OnRoomEnter()
    }

    public static void OnMatchMade()
    {
        // TODO(BattleReady): in the lobby its controller's MatchOkEnter()
        // TODO(GameResultUIController): in the result scene its MatchOkEnter()
    }

    public static void OnMatchFailed()
    {
        // TODO(BattleReady): the lobby controller's MatchErrorOrDisconnect()
    }

    public static void OnBattleUnreachable()
    {
        // TODO(BattleReady): MatchEnterDisconnect() of the lobby's popup
    }
}
