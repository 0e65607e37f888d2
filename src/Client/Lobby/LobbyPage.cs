namespace Client;

/// <summary>A page of the lobby. It says which menu and wallet are its own.</summary>
public class LobbyPage : FrameWindow
{
    /// <summary>The menu whose denial keeps the page shut.</summary>
    public eLobbyMenu menu;
    public WalletEntries wallet;

    protected static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    private protected override bool IsAdmitted => LobbySceneUIController.Admits(menu);

    private protected override void Enter()
    {
        if (wallet != WalletEntries.None)
            Lobby.SetWalletUI(this, wallet);

        base.Enter();
    }
}
