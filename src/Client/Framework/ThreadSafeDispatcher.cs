using System.Net;
using System.Text;

namespace Tolvan;

/// <summary>Hands work to the main thread, gives the back key to the topmost dialog, and hosts what must outlive a scene.</summary>
/// <remarks>Work goes through the engine's one <see cref="Dispatcher"/>, so it keeps its order with everything else.</remarks>
public sealed class ThreadSafeDispatcher : Component
{
    const float ResumeDelay = 0.5f;

    readonly Stack<Action?> systemBackKeyListeners = [];
    Action? onApplicationResumeTimerCallback;
    bool paused;
    long lastBackKey;

    static ThreadSafeDispatcher() => Game.OnReset(() => Instance = null!);

    /// <summary>Null until <see cref="Initialize"/> has run, which is the first thing the game does.</summary>
    public static ThreadSafeDispatcher Instance { get; private set; } = null!;

    public int systemBackKeyListenersSize => systemBackKeyListeners.Count;

    /// <summary>Whether the back key is for a listener here, or was in this frame: then nobody else may take it.</summary>
    public bool HasBackKey => lastBackKey == Time.FrameCount || systemBackKeyListenersSize > 0;

    /// <summary>Makes the dispatcher if there is none, and forgets the back-key listeners that an earlier scene left.</summary>
    public static void Initialize()
    {
        Instance ??= new Node(nameof(ThreadSafeDispatcher)) { OutlivesScenes = true }.Add<ThreadSafeDispatcher>();
        Instance.ClearSystemBackKeyListener();
    }

    public static void ApplicationQuit() => Device.Current.Quit();

    /// <summary>
    /// Runs the action on the main thread, in the next frame or after so much game time. Workers may not ask for a delay.
    /// </summary>
    public void Invoke(Action action, float seconds = 0)
    {
        if (seconds > 0)
            After(seconds, () => Dispatcher.Post(action));
        else
            Dispatcher.Post(action);
    }

    /// <summary>Calls the action every second of game time until the routine is stopped.</summary>
    public Routine InvokeEvenyOneSeconds(Action action) => Run(EverySecond(action));

    public void PushSystemBackKeyListener(Action? listener)
    {
        lock (systemBackKeyListeners)
            systemBackKeyListeners.Push(listener);
    }

    public void PopSystemBackKeyListener()
    {
        lock (systemBackKeyListeners)
            systemBackKeyListeners.TryPop(out _);
    }

    public void ClearSystemBackKeyListener()
    {
        lock (systemBackKeyListeners)
            systemBackKeyListeners.Clear();
    }

    /// <summary>Has the action called once, shortly after the application has been paused and has come back.</summary>
    public void SetOnApplicationResumeTimerCallback(Action? action) => (onApplicationResumeTimerCallback, paused) = (action, false);

    public void ResetOnApplicationResumeTimerCallback() => SetOnApplicationResumeTimerCallback(null);

    /// <summary>Posts JSON, and answers whether the status was 200 and what text came.</summary>
    /// <param name="timeout">Milliseconds, cut to whole seconds; none at all below one second.</param>
    public void SendWebRequestJSON(string uri, uint timeout, string json, Action<bool, string> callback) =>
        Run(PostJson(uri, timeout / 1000, json, callback));

    /// <summary>Answers null when the address gives no picture.</summary>
    public void LoadImageFromUrl(string uri, Action<Texture?> callback) =>
        Download.Get(uri, download => callback(download.Succeeded ? Texture.Decode(download.Bytes) : null));

    /// <summary>Sends the push service's token to the web API, if it gives one.</summary>
    public void GetFCMToken() => Device.Current.Push.RequestToken(token =>
    {
        if (token != null)
            Notification.SendToken(token);
    });

    public void NativeCallbackFromAppTrackingAuthorization(string status) => Invoke(ATT.CallCallback);

    protected override void OnCreate() => ListenForLife(Game.PauseChanged, OnPauseChanged);

    protected override void Frame()
    {
        if (!Input.Back)
            return;

        Action? top;
        lock (systemBackKeyListeners)
            systemBackKeyListeners.TryPeek(out top);

        if (top == null)
            return;

        lastBackKey = Time.FrameCount;
        top();
    }

    static IEnumerator<Wait> EverySecond(Action action)
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            action();
        }
    }

    static IEnumerator<Wait> PostJson(string uri, uint seconds, string json, Action<bool, string> callback)
    {
        using var stop = seconds > 0 ? new CancellationTokenSource(TimeSpan.FromSeconds(seconds)) : new CancellationTokenSource();
        var exchange = Task.Run(async () =>
        {
            using var body = new StringContent(json, Encoding.UTF8, "application/json");
            using var response = await WebPost.Http.PostAsync(uri, body, stop.Token);
            return (Succeeded: response.StatusCode == HttpStatusCode.OK, Text: await response.Content.ReadAsStringAsync(stop.Token));
        });
        yield return Wait.For(exchange);

        var (succeeded, text) = exchange.IsCompletedSuccessfully ? exchange.Result : (false, "");
        callback(succeeded, text);
    }

    void OnPauseChanged(bool pausing)
    {
        if (onApplicationResumeTimerCallback == null)
            return;

        if (!pausing && paused)
            Invoke(CallResumeCallback, ResumeDelay);
        else if (!pausing)
            onApplicationResumeTimerCallback = null;

        paused = pausing;
    }

    void CallResumeCallback()
    {
        var callback = onApplicationResumeTimerCallback;
        onApplicationResumeTimerCallback = null;
        callback?.Invoke();
    }
}
