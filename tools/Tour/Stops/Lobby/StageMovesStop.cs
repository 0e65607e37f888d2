namespace Tour;

/// <summary>The bare stage on the way from the home page to the mode page, back, and off into a battle.</summary>
sealed class StageMovesStop : LobbyStop
{
    protected override void Visit()
    {
        var lobby = LobbySceneUIController.Instance;
        ModelCenter.Player.SelDroneId = GameConfig.DRONEID_BASIC;
        stage.Look("home", after: 3);

        lobby.GoBattleRoomWindow();
        stage.Look("leaving", after: 0.15);
        stage.Look("modes", after: 1.5);

        lobby.GoHomewWindow();
        stage.Look("returning", after: 1);

        lobby.GoBattleRoomWindow();
        play.Seconds(1.5);
        lobby.StartBattleAnimation(() => { });
        stage.Look("departure-1", after: 0.5);
        stage.Look("departure-2", after: 0.7);
        stage.Look("departure-3", after: 0.7);
    }
}
