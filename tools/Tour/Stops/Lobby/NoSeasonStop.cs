namespace Tour;

/// <summary>The rankings while the servers have no season, which is before the first of all.</summary>
sealed class NoSeasonStop : Stop
{
    public override void Visit(Stage stage)
    {
        stage.Hold(new Playthrough(start: new DateTimeOffset(2023, 12, 20, 10, 0, 0, TimeSpan.Zero))).EnterLobby().Seconds(1);
        LobbySceneUIController.Instance.OpenRankingPopupWindow();
    }
}
