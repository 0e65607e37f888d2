namespace Client;

/// <summary>A popup of the lobby. It says which menu is its own, and which money stays bright above it.</summary>
public class LobbyPopup : PopupWindow
{
    /// <summary>The menu whose denial keeps the popup shut.</summary>
    public eLobbyMenu menu;
    public WalletEntries wallet;

    protected static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    public override void OpenReady(Action<bool>? onFinished, params object[] args) =>
        onFinished?.Invoke(LobbySceneUIController.Admits(menu));

    protected override void OnShow()
    {
        if (wallet != WalletEntries.None)
            Lobby.SetWalletUI(this, wallet);

        base.OnShow();
    }
}
