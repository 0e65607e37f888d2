using Tolvan;

// The gate, and the dialogs that the player sees until it is open.
public partial class WebManager
{
    CommonPopup? networkErrorPopup;

    static string ServerName => $"Android_REAL|{GameIdentity.Version}";

    /// <summary>Null unless it is shown.</summary>
    static ServerCheckPopup? MaintenanceNotice =>
        LoginSceneUIController.Instance?.loginWindow.serverCheckPopup is { Node.Active: true } notice ? notice : null;

    /// <summary>A step of the chain before sign-in: it succeeds once the gate is open, and never fails.</summary>
    public void CheckServiceStatus(Action<bool> callback)
    {
        var gate = ProjectSettings.GateAddress;
        WarnIfPlain(gate);
        ServiceMaintenance.CheckStatus(gate, ServerName, ShowServerMaintenanceWin, OnServerMaintenanceAction, (serverUrl, patchUrl) =>
        {
            CloseNetworkErrorPopup();
            MaintenanceNotice?.Close();
            if (PatchManager.IsLive())
                PatchManager.Instance.PatchURL = patchUrl;

            WarnIfPlain(serverUrl);
            _serverURL = serverUrl;
            NetworkConfig();
            callback(true);
        });
    }

    /// <summary>The handshake's key travels in the clear, so only TLS keeps the account's pass from a listener.</summary>
    static void WarnIfPlain(string address)
    {
        if (new Uri(address) is { Scheme: "http", IsLoopback: false } plain)
            Log.Once($"{plain.Host} is reached over plain HTTP: anyone on the way can read and take over the account.");
    }

    void ShowServerMaintenanceWin(bool isError, string contents, string time, Action onRetry)
    {
        if (isError)
        {
            ShowNetworkErrorPopup(onRetry);
            return;
        }

        CloseNetworkErrorPopup();
        LoginSceneUIController.Instance?.loginWindow.OpenServerCheckPopup(time, contents, onRetry, isOkEnable: false);
    }

    void OnServerMaintenanceAction(ServiceMaintenance.Action op, string contents, string time)
    {
        MaintenanceNotice?.okButton.Active = op == ServiceMaintenance.Action.EnableInput;
        if (op == ServiceMaintenance.Action.EnableInput)
        {
            CloseNetworkErrorPopup();
            MaintenanceNotice?.Tell(time, contents);
        }
    }

    void ShowNetworkErrorPopup(Action onRetry)
    {
        if (!DialogManager.IsLive())
            return;

        CloseNetworkErrorPopup();
        var title = TextManager.GetString(StringTag.MaintenanceNetworkError);
        var message = TextManager.GetString(StringTag.MaintenanceNetworkErrorMessage);
        networkErrorPopup = DialogManager.Instance.ShowPopup(ePopupBtnType.YesNo, title, message, answer =>
        {
            // When the gate answers after all and takes the popup away, that is no "No" of the player's.
            if (networkErrorPopup == null)
                return;

            networkErrorPopup = null;
            if (answer == ePopupEventType.Yes)
                onRetry();
            else
                Device.Current.Quit();
        });
    }

    void CloseNetworkErrorPopup()
    {
        var popup = networkErrorPopup;
        networkErrorPopup = null;
        if (popup is { IsAlive: true })
            popup.CloseAtOnce();
    }
}
