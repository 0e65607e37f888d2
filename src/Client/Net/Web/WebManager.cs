using Tolvan;
using TolvanGame;

/// <summary>The game's door to the web API: a request goes in, its answer reaches the models and then the callback.</summary>
public sealed partial class WebManager : SingletonBehaviour<WebManager>, IManager
{
    const uint TimeOutMilliseconds = 5000;
    const byte Resends = 3;
    const int AliveSeconds = 30;

    readonly Dictionary<ProtocolId, ProtocolHandler> handlerMap = [];
    string _serverURL = "";

    /// <summary>The kinds of deployment that a build can talk to.</summary>
    public enum eServerType
    {
        Development = 2,
    }

    public G.Util.Version ClientVersion { get; } = new(GameIdentity.Version + ".0");

    /// <summary>Null until the gate has named the web API, and again after <see cref="Clear"/>.</summary>
    public WebClient? webClient { get; private set; }

    /// <summary>Whether the player is in a match that must not be broken off for the web API's sake.</summary>
    static bool IsInMatch => IsInOnlineScene
        || IBattleEntry.Current is { IsOccupied: true }
        || BattleMatchManager.Instance is { ConnectType: not BattleMatchManager.eConnectType.None };

    static bool IsInOnlineScene => IGame.Running is null or { GameMode: eGameMode.Battle }
        && (Utils.IsScene(eScene.GameRoom) || Utils.IsScene(eScene.GameResult));

    public void Initialize()
    {
        var handlers = typeof(ProtocolHandler).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(ProtocolHandler)) && !type.IsAbstract);
        foreach (var type in handlers)
            Register((ProtocolHandler)Activator.CreateInstance(type)!);
    }

    /// <summary>Makes the web client for the address that the gate has named, unless there is one.</summary>
    public void NetworkConfig()
    {
        if (webClient != null)
            return;

        webClient = WebClient.GetInstance(_serverURL, DontDestroy: true);
        webClient.Node.Attach(Node);
        webClient.Logged += text => Log.Warning($"Web API: {text}");
        webClient.RetryFailed += OnRetryFailed;
        webClient.Processing += OnProcessing;
        webClient.MaintenanceStarted += OnMaintenanceStarted;
        webClient.TimeOut = TimeOutMilliseconds;
        webClient.RetryMax = Resends;
    }

    /// <summary>
    /// Sends a request. The callback gets failed answers too, after the player was told: it must look at the result.
    /// </summary>
    /// <returns>False before the gate has passed, or without a handler for its id: then it is dropped and nobody is called.</returns>
    public bool Request(Protocol message, Action<ProtocolRes>? callback = null)
    {
        if (webClient == null)
            return false;

        if (GetHandler(message.ProtocolId) is not { } handler)
        {
            Log.Error($"{message.GetType().Name} is not sent, since no handler takes its answer.");
            return false;
        }

        handler.Request(webClient, message, callback);
        return true;
    }

    /// <inheritdoc cref="Request(Protocol, Action{ProtocolRes})"/>
    public bool Request<TAnswer>(Protocol<TAnswer> message, Action<TAnswer> callback) where TAnswer : ProtocolRes =>
        Request((Protocol)message, answer => callback((TAnswer)answer));

    public ProtocolHandler? GetHandler(ProtocolId protocolId) => handlerMap.GetValueOrDefault(protocolId);

    public ProtocolHandler? GetHandler(int protocolId) => GetHandler((ProtocolId)protocolId);

    /// <summary>Ends the session before a restart; whoever still waits for an answer is forgotten.</summary>
    public void Clear()
    {
        webClient?.Close();
        webClient = null;
        foreach (var handler in handlerMap.Values)
            handler.DropWaiting();
    }

    /// <summary>From now on the alive answers set the server clock, bring the server's notices and keep the player in the chat.</summary>
    public void AliveProcess() => webClient?.SetAliveConfig(AliveSeconds, answer =>
    {
        if (answer.Result != Result.OK)
            return;

        IDialogs.Current?.Announce(answer);
        GameConfig.ServerTime = answer.ServerUTCNow;
        ChattingServerManager.Instance?.ReturnIfLost();
    });

    internal void Register(ProtocolHandler handler) => handlerMap[handler.GetProtocolId()] = handler;

    static void Show(FailureNotice? notice)
    {
        if (notice is FailureNotice.Shortage shortage)
            Popups.Lack(shortage.Goods);
        else if (notice is FailureNotice.Message { Quits: true } end)
            IDialogs.Current?.EndGame(end.Title, end.Body);
        else if (notice is FailureNotice.Message message)
            IDialogs.Current?.Ask(ePopupBtnType.Ok, message.Title, message.Body, null);
    }

    static void OnMaintenanceStarted() => Show(new FailureNotice.Message(
        TextManager.GetString(StringTag.ServerMaintenanceTitle), TextManager.GetString(StringTag.ServerMaintenance), Quits: true));

    void OnProcessing(ReqAndRes rar)
    {
        var answer = rar.Res!;
        var handler = GetHandler(rar.Protocol.ProtocolId);
        if (webClient == null || (handler == null && answer is not ErrorRes))
            return;

        if (handler?.Takes(answer) != true)
        {
            var result = answer.Result == Result.OK ? WebClient.Unanswered : answer.Result;
            Refuse(rar.Protocol, result);
            handler?.OnFinished(handler.FailureOf(result));
        }
        else if (answer.Result != Result.OK)
        {
            Refuse(rar.Protocol, answer.Result);
            handler.OnFinished(answer);
        }
        else
        {
            handler.Succeed(webClient, rar.Protocol, answer);
        }
    }

    void Refuse(Protocol request, Result result)
    {
        Log.Info($"The web API refused {request.ProtocolId} of player {webClient?.Suid} with {result}.");
        Show(FailureNotice.Of(result, inBattle: IGame.Running is { Scene: eScene.GameRoom }));
        BusyHold.VoidAll();
    }

    void OnRetryFailed(Protocol request)
    {
        Log.Warning($"The web API never answered {request.ProtocolId}.");
        if (IsInMatch || LobbyTimers.Instance is { IsStartingUp: true })
        {
            // The whole queue is gone, so nobody who waits will be answered otherwise.
            var awaited = handlerMap.Values.Where(handler => handler.IsAwaited).ToList();
            webClient?.FailOpenCalls();
            awaited.ForEach(handler => handler.OnFinished(handler.FailureOf(WebClient.Unanswered)));
            return;
        }

        BusyHold.VoidAll();
        IGame.Running?.SetTimeScale(0, 1);
        IDialogs.Current?.ShowErrorRestart();
        webClient?.StopRoutines();
    }
}
