using TolvanGame;

namespace Tolvan;

/// <summary>Asks the gate whether the service is open and where it is, and keeps the player informed until it is.</summary>
/// <remarks>A check never fails: it stays in its dialogs until the gate says live or the player quits.</remarks>
public sealed class ServiceMaintenance
{
    const byte Resends = 5;
    const uint TimeOutMilliseconds = 5000;

    static ServiceMaintenance? running;

    readonly WebClient webClient;
    readonly ShowDialog showDialog;
    readonly OnAction onAction;
    readonly Action<ServiceMaintenance> ask;

    string contents = "";
    string time = "";
    bool showsError;
    bool showsMaintenance;

    static ServiceMaintenance() => Game.OnReset(() => running = null);

    ServiceMaintenance(string url, ShowDialog showDialog, OnAction onAction, Action<ServiceMaintenance> ask)
    {
        this.showDialog = showDialog;
        this.onAction = onAction;
        this.ask = ask;

        webClient = WebClient.GetInstance(url, DontDestroy: false);
        webClient.RetryMax = Resends;
        webClient.TimeOut = TimeOutMilliseconds;
        webClient.Logged += text => Log.Warning($"Gate: {text}");
        webClient.ErrorOccurred += _ => OnError();
        webClient.RetryFailed += _ => OnError();
        webClient.MaintenanceStarted += () => OnClosed(null, DateTime.UtcNow, DateTime.UtcNow + WebClient.AssumedMaintenance);
    }

    public delegate void OnLive(string serverUrl, string? patchUrl);

    public delegate void OnLiveV2(string? commonUrl, string gameUrl, string? patchUrl);

    /// <summary>Asks for the error popup or the maintenance dialog; any later word of the gate ends an error popup.</summary>
    public delegate void ShowDialog(bool isError, string contents, string time, System.Action onRetry);

    /// <summary>Updates the maintenance dialog.</summary>
    public delegate void OnAction(Action op, string contents, string time);

    /// <summary>What happens to the maintenance dialog's button.</summary>
    public enum Action
    {
        DisableInput,
        EnableInput,
    }

    public static void CheckStatus(string url, string serverName, ShowDialog showDialog, OnAction onAction, OnLive callback) =>
        Start(url, showDialog, onAction, check => check.webClient.RequestMaintenanceCheck(serverName,
            (_, isMaintenance, contents, start, end, serverUrl, patchUrl) =>
                check.OnStatus(isMaintenance, contents, start, end, serverUrl, () => callback(serverUrl!, patchUrl))));

    public static void CheckStatusV2(string url, string serverName, ShowDialog showDialog, OnAction onAction, OnLiveV2 callback) =>
        Start(url, showDialog, onAction, check => check.webClient.RequestMaintenanceCheckV2(serverName,
            (_, isMaintenance, contents, start, end, commonUrl, gameUrl, patchUrl) =>
                check.OnStatus(isMaintenance, contents, start, end, gameUrl, () => callback(commonUrl, gameUrl!, patchUrl))));

    /// <summary>Asks the gate and passes over the outcome, so that the real check finds the way there ready. From any thread.</summary>
    public static void Knock(string url)
    {
        var question = new ReqAndRes(0, new MaintenanceCheckReq());
        var body = new WebCiphers().WriteRequest(question.Encrypted, 0, question.Req);
        WebPost.Start(new Uri(url), body, answered: delegate { }, failed: delegate { }, CancellationToken.None);
    }

    static void Start(string url, ShowDialog showDialog, OnAction onAction, Action<ServiceMaintenance> ask)
    {
        running?.End();
        running = new ServiceMaintenance(url, showDialog, onAction, ask);
        ask(running);
    }

    static string TimeText(DateTime startUtc, DateTime endUtc) => $"{startUtc.ToLocalTime():g} ~ {endUtc.ToLocalTime():g}";

    void OnStatus(bool isMaintenance, string? message, DateTime startUtc, DateTime endUtc, string? address, System.Action goOn)
    {
        if (isMaintenance)
        {
            OnClosed(message, startUtc, endUtc);
        }
        else if (Uri.TryCreate(address, UriKind.Absolute, out var api) && api.Scheme is "http" or "https")
        {
            End();
            goOn();
        }
        else
        {
            Log.Warning("The gate is open but names no web address.");
            OnError();
        }
    }

    void OnClosed(string? message, DateTime startUtc, DateTime endUtc)
    {
        contents = message ?? "";
        time = TimeText(startUtc, endUtc);
        showsError = false;

        if (showsMaintenance)
        {
            onAction(Action.EnableInput, contents, time);
            return;
        }

        showsMaintenance = true;
        showDialog(isError: false, contents, time, Retry);
    }

    /// <summary>The resends go on behind the popup, and may yet be answered.</summary>
    void OnError()
    {
        if (showsError || running != this)
            return;

        showsError = true;
        showDialog(isError: true, "", TimeText(DateTime.UtcNow, DateTime.UtcNow + WebClient.AssumedMaintenance), Retry);
    }

    void Retry()
    {
        if (running != this)
            return;

        showsError = false;
        onAction(Action.DisableInput, contents, time);
        webClient.DropRequests();
        ask(this);
    }

    void End()
    {
        running = null;
        webClient.Close();
    }
}
