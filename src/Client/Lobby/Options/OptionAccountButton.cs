/// <summary>Says whether the account is linked to one of the platforms, and links it.</summary>
public sealed class OptionAccountButton : Component
{
    public Button button = null!;

    /// <summary>A linked platform offers to sign out.</summary>
    public bool isCanLogout;

    public bool IsConnected { get; private set; }

    public void SetConnected(bool connected)
    {
        IsConnected = connected;
        button.SpriteName = connected ? "Btn_Enable_03" : "Btn_Enable_02";
        button.Text = GameTextManager.GetText(connected
            ? isCanLogout ? GameTextTag.logout_title : GameTextTag.connected
            : GameTextTag.disconnected);
    }

    public void SetConnectedTrue() => SetConnected(true);

    public void SetConnectedFalse() => SetConnected(false);
}
