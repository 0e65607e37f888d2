namespace Client;

/// <summary>A page of the lobby. It says which menu and wallet are its own, and may stage its own coming and going.</summary>
public class LobbyPage : FrameWindow
{
    /// <summary>The menu whose denial keeps the page shut.</summary>
    public eLobbyMenu menu;
    public WalletEntries wallet;

    protected static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    public override void OpenReady(Action<bool>? onFinished, params object[] args) =>
        onFinished?.Invoke(LobbySceneUIController.Admits(menu));

    /// <summary>Sets the stage, behind the fade that the page before has left.</summary>
    public virtual IEnumerator<Wait> EnterStage(LobbyTarget from) => Lobby.EnterPlainly(this);

    public virtual IEnumerator<Wait> ExitStage(LobbyTarget to) => LobbySceneUIController.FadeIn();

    protected override void OnShow()
    {
        if (wallet != WalletEntries.None)
            Lobby.SetWalletUI(this, wallet);

        base.OnShow();
    }
}
