namespace Client;

/// <summary>A popup of the lobby. It says which menu is its own, and which money stays bright above it.</summary>
public class LobbyPopup : PopupWindow
{
    /// <summary>The menu whose denial keeps the popup shut.</summary>
    public eLobbyMenu menu;
    public WalletEntries wallet;

    /// <summary>Shows the wallet also over a page without a top bar.</summary>
    public bool bringsWallet;

    protected static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    private protected override bool IsAdmitted => LobbySceneUIController.Admits(menu);

    private protected override void Enter()
    {
        if (wallet != WalletEntries.None)
            Lobby.SetWalletUI(this, wallet);

        base.Enter();
    }
}
