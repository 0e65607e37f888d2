namespace Staging;

/// <summary>The home page with every button that it can have at once, and a line of chat.</summary>
public static class FullHomePage
{
    /// <param name="play">At the bare home page.</param>
    public static void Show(Playthrough play)
    {
        var lobby = LobbySceneUIController.Instance;
        ModelCenter.Player.SelDroneId = GameConfig.DRONEID_BASIC;
        foreach (var target in Enum.GetValues<LobbyTarget>())
            lobby.Links.Rows.TryAdd(target, new());

        foreach (var button in lobby.homeWindow.Node.All<LinkButton>())
            button.Wanted = button != lobby.homeWindow.partyButton;

        lobby.commonWindow.walletController.SetActiveBuyButton(true);
        ChattingServerManager.Instance.ReceiveLog(
            ChattingServerManager.ALL_TYPE, "Who joins my room? We need two more for a team battle", "Pipkin", playerId: 1);
        play.Seconds(2.5);
    }
}
