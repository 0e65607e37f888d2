using Tolvan;

// The gate, and the dialogs that the player sees until it is open.
public partial class WebManager
{
    static string ServerName => $"Android_REAL|{GameIdentity.Version}";

    /// <summary>A step of the chain before sign-in: it succeeds once the gate is open, and never fails.</summary>
    public void CheckServiceStatus(Action<bool> callback)
    {
        var gate = ProjectSettings.GateAddress;
        WarnIfPlain(gate);
        ServiceMaintenance.CheckStatus(gate, ServerName, ShowServerMaintenanceWin, OnServerMaintenanceAction, (serverUrl, patchUrl) =>
        {
            // TODO(DialogManager): close the gate's network-error popup if it is open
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
        // TODO(DialogManager): isError: keep a Yes/No popup of StringTag.MaintenanceNetworkError(Message); Yes runs onRetry,
        //   all else quits
        // TODO(LoginWindow): otherwise close that popup, and OpenServerCheckPopup(time, contents, onRetry, false) unless it is open
    }

    void OnServerMaintenanceAction(ServiceMaintenance.Action op, string contents, string time)
    {
        // TODO(DialogManager): EnableInput: close the gate's network-error popup if it is open
        // TODO(LoginWindow): while its server-check popup is active: EnableInput sets time and contents and shows OK;
        //   DisableInput hides OK
    }
}
