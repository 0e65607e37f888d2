/*
 * Sorts ping and reachability into one state, which picks icon and colour and drives the battle
 * window's network warning. Measurements come in with the RefreshPingUI message, while Frame
 * watches reachability: it enters Disconnect when that is lost and measures again when it is back.
 * Both ways lead through SetNetworkState, which acts on changes only.
 */
using Brimzel.String.Notification;

/// <summary>Shows how fast the battle server answers, and raises the network warning when it is too slow or gone.</summary>
public sealed class UIPing : Component
{
    public enum eNetworkState
    {
        Fast,
        Normal,
        Slow,
        VerySlow,
        Disconnect,
    }

    public Sprite networkImage = null!;
    public Label speed = null!;

    /// <summary>
    /// Starts as Fast, the enum's zero value. A first result of Fast is therefore no change, which
    /// is why OnStart calls Draw itself.
    /// </summary>
    eNetworkState state;

    static BattleNetManager Net => BattleNetManager.Instance;

    static bool IsReachable => Device.Current.Reachability != Reachability.None;

    public void SetNetworkState(eNetworkState next)
    {
        if (next == state)
            return;

        state = next;
        Draw();
        Node.Up<BattleWindow>()?.networkWarning.SetState(state switch
        {
            eNetworkState.Disconnect => NetworkWarnigUI.eState.Block,
            eNetworkState.VerySlow => NetworkWarnigUI.eState.Warning,
            _ => NetworkWarnigUI.eState.None,
        });
    }

    protected override void OnStart()
    {
        NotificationCenter.Instance.AddObserver(this, GameMessage.RefreshPingUI, RefreshPingUI);
        Draw();
        RefreshPingUI();
    }

    protected override void Frame()
    {
        if (!IsReachable)
            SetNetworkState(eNetworkState.Disconnect);
        else if (state == eNetworkState.Disconnect)
            RefreshPingUI();
    }

    void RefreshPingUI()
    {
        // Until the connection can send again the last reading stands; after a loss the state then
        // stays Disconnect and Frame tries again every frame.
        if (!IsReachable || !Net.CheckTcpSendableState())
            return;

        speed.Text = $"{Net.Ping} ms";
        speed.Node.Active = Net.pingCheckDelay < BattleNetManager.PING_CHECK_DELAY;
        // The limits are inclusive and must rise in this order: with limits of 50 and 100, a ping
        // of 100 would be Normal.
        SetNetworkState(
            Net.Ping <= GameConfig.PingSpeedFastMAX ? eNetworkState.Fast
            : Net.Ping <= GameConfig.PingSpeedNormalMAX ? eNetworkState.Normal
            : Net.Ping <= GameConfig.PingSpeedSlowMAX ? eNetworkState.Slow
            : eNetworkState.VerySlow);
    }

    void Draw()
    {
        var network = Device.Current.Reachability == Reachability.Carrier ? "LTE" : "WIFI";
        (networkImage.SpriteName, speed.Color) = state switch
        {
            eNetworkState.Fast => ($"{network}_001", Color.Green),
            eNetworkState.Normal => ($"{network}_002", GameConfig.orange),
            eNetworkState.Disconnect => ("WIFI_004", Color.Red),
            _ => ($"{network}_003", Color.Red),
        };

        // Replaces the milliseconds, which the next successful RefreshPingUI writes back.
        if (state == eNetworkState.Disconnect)
            speed.Text = "Disconnect";
    }
}
