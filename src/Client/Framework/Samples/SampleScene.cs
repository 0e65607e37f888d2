using static Tolvan.UICommon;

namespace Tolvan;

/// <summary>The base of the sample scenes: the back key, and the popups that all of them have. Whatever it hears ends with it.</summary>
/// <remarks>A service may answer after the scene has gone, so whoever takes an answer looks at <c>IsAlive</c> first.</remarks>
public abstract class SampleScene : Component
{
    const float Margin = 32;

    /// <summary>Holds every dialog.</summary>
    public Panel canvas = null!;

    public Prefab systemDialog = null!;
    public Prefab eulaText = null!;

    /// <summary>Its two halves lie side by side, or above each other on an upright screen.</summary>
    public Table? body;

    protected WebClient? webClient;

    public void OnSystemBackKey() => Ask(StringTag.Quit, StringTag.QuitConfirm, ThreadSafeDispatcher.ApplicationQuit);

    protected static string Text(StringTag tag, params object[] arguments) => string.Format(TextManager.GetString(tag), arguments);

    /// <summary>Every restart leads back to the first scene.</summary>
    protected static void Restart() => Scenes.Load(0);

    protected override void OnCreate()
    {
        ListenForLife(Ui.Resized, _ => FollowScreen());
        FollowScreen();
        ThreadSafeDispatcher.Instance.PushSystemBackKeyListener(OnSystemBackKey);
    }

    protected override void OnDestroy()
    {
        // Those of open dialogs go too.
        ThreadSafeDispatcher.Instance.ClearSystemBackKeyListener();
        if (webClient == null)
            return;

        webClient.RetryFailed -= OnRetryFailed;
        webClient.MaintenanceStarted -= OnMaintenanceStarted;
    }

    /// <summary>Tells the player from now on when the server cannot be reached.</summary>
    protected void Hear(WebClient client)
    {
        webClient = client;
        client.RetryFailed += OnRetryFailed;
        client.MaintenanceStarted += OnMaintenanceStarted;
    }

    protected void OnNetworkError() =>
        Tell(Text(StringTag.NetworkError), Text(StringTag.NetworkErrorMessage), Restart);

    /// <summary>Shows a message with one button. The back key only closes it, unless it is told otherwise.</summary>
    protected void Tell(string title, string message, Action? then = null, string? button = null, Action? onBack = null) =>
        ShowMessageDialog(
            systemDialog, eulaText, canvas, title, message, answer => (answer == ButtonType.Ok ? then : onBack)?.Invoke(), button);

    protected void Ask(StringTag title, StringTag question, Action agreed, Action? refused = null) => ShowYesNoDialog(
        systemDialog, eulaText, canvas, Text(title), Text(question),
        answer => (answer == ButtonType.Yes ? agreed : refused)?.Invoke());

    /// <summary>Drops an answer that comes after the scene has gone.</summary>
    protected void WhileHere(Action step)
    {
        if (IsAlive)
            step();
    }

    void FollowScreen()
    {
        ResetCanvasReferenceSize(canvas);
        if (body == null)
            return;

        body.Axis = canvas.Height > canvas.Width ? Axis.Vertical : Axis.Horizontal;
        body.Reposition();
        body.Node.Scale = new(Math.Min(1, (canvas.Width - Margin) / body.Width));
    }

    void OnRetryFailed(TolvanGame.Protocol request) => OnNetworkError();

    void OnMaintenanceStarted() => Tell(Text(StringTag.ServerMaintenanceTitle), Text(StringTag.ServerMaintenance), Restart);
}
