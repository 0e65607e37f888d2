using Tolvan;

// The gate, and the dialogs that the player sees until it is open.
public partial class WebManager
{
    CommonPopup? networkErrorPopup;

    static string ServerName => $"Android_REAL|{GameIdentity.Version}";

    /// <summary>A step of the chain before sign-in: it succeeds once the gate is open, and never fails.</summary>
    public void CheckServiceStatus(Action<bool> callback)
    {
        var gate = ProjectSettings.GateAddress;
        WarnIfPlain(gate);
        ServiceMaintenance.CheckStatus(gate, ServerName, ShowServerMaintenanceWin, OnServerMaintenanceAction, (serverUrl, patchUrl) =>
        {
            CloseNetworkErrorPopup();
            // TODO(LoginWindow): close its server-check popup if it is active
            // TODO(PatchManager): PatchManager.Instance.PatchURL = patchUrl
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
        // TODO(LoginWindow): OpenServerCheckPopup(time, contents, onRetry, false) unless it is open
    }

    void OnServerMaintenanceAction(ServiceMaintenance.Action op, string contents, string time)
    {
        if (op == ServiceMaintenance.Action.EnableInput)
            CloseNetworkErrorPopup();
        // TODO(LoginWindow): while its server-check popup is active: EnableInput sets time and contents and shows OK;
        //   DisableInput hides OK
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
