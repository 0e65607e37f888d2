/// <summary>Owns the connection to the chat server.</summary>
public sealed partial class ChattingServerManager : SingletonBehaviour<ChattingServerManager>, IManager
{
    const int ConnectSeconds = 5;
    const byte FirstChannel = 1;

    readonly List<Action<bool>> whenConnected = [];
    TolvanChat.Client? _tcpClient;

    public string ChatServer { get; private set; } = "";
    public int ChatPort { get; private set; }
    public string ChatKey { get; private set; } = "";
    public eChannelLanguageType LanguageType { get; set; } = eChannelLanguageType.English;
    public byte Channel { get; set; } = FirstChannel;
    public int MyRemoteID { get; set; }

    /// <summary>The web API has answered where the chat is, whether with success or not.</summary>
    public bool IsTriedConnect { get; private set; }

    public bool IsConnected => _tcpClient is { IsAuthenticated: true };

    public bool IsWaitingForAnswer => _tcpClient is { IsWaitingForAnswer: true };

    public Signal OnChangeChatLanguage { get; } = new();
    public Signal OnChattingServerConnect { get; } = new();
    public Signal OnChattingServerDisconnect { get; } = new();

    static eChannelLanguageType PreferredLanguage => (Option.Instance.ChatLanguageType, Option.Instance.Language) switch
    {
        (not eChannelLanguageType.None and var chosen, _) => chosen,
        (_, SystemLanguage.ChineseSimplified or SystemLanguage.ChineseTraditional) => eChannelLanguageType.Chinese,
        var (_, spoken) => Enum.TryParse(spoken.ToString(), out eChannelLanguageType same) ? same : eChannelLanguageType.English,
    };

    /// <summary>The client while it can send; without it a request is dropped.</summary>
    TolvanChat.Client? Line => _tcpClient is { IsSendable: true } ? _tcpClient : null;

    public void Initialize()
    {
        ReadFloodLimit();
        LoadChattingLog();
        IsTriedConnect = false;
        ConnectProcess();
    }

    public void ConnectProcess(Action<bool>? onFinished = null)
    {
        (LanguageType, Channel) = (PreferredLanguage, FirstChannel);
        RequestChatConnect(LanguageType, Channel, onFinished);
    }

    public void Reconnect(Action<bool>? onFinished) => ConnectProcess(onFinished);

    public void SelfConnect() => ConnectProcess();

    /// <summary>Moves to the chat of another language, which starts with empty logs.</summary>
    public void RequestChatConnect(eChannelLanguageType languageType, Action<bool>? onFinished)
    {
        var hold = BusyHold.Take();
        RequestChatConnect(languageType, Channel, isConnected =>
        {
            hold.Dispose();
            if (isConnected)
                chatLogs.Clear();

            onFinished?.Invoke(isConnected);
            if (isConnected)
                OnChangeChatLanguage.Raise();
        });
    }

    public void RequestChatConnect(eChannelLanguageType languageType, byte channel, Action<bool>? onFinished)
    {
        SendChannelLeave();
        DisconnectProcess();
        var request = new TolvanGame.ChatConnectReq { LanguageType = (byte)languageType, Channel = channel };
        ModelRequest.Ask(request, Waiting.Free, isKnown =>
        {
            IsTriedConnect = true;
            if (isKnown)
                Connect(onFinished);
            else
                onFinished?.Invoke(false);
        });
    }

    public void SetChatServerInfo(string server, int port, string key, eChannelLanguageType languageType, byte channel) =>
        (ChatServer, ChatPort, ChatKey, LanguageType, Channel) = (server, port, key, languageType, channel);

    public void Connect(Action<bool>? onFinished)
    {
        _tcpClient?.Close();
        _tcpClient = new TolvanChat.Client(this);
        _tcpClient.Disconnected.Add(DisconnectProcess);
        _tcpClient.Connect(ChatServer, ChatPort, ChatKey);
        Run(CheckConnect(_tcpClient, onFinished));
    }

    /// <summary>Whoever is not in the chat is offline to his friends, so in the lobby a lost connection is made anew.</summary>
    public void ReturnIfLost()
    {
        if (_tcpClient == null && IsTriedConnect && Utils.IsScene(eScene.Lobby) && IBattleEntry.Current is not { IsConnected: true })
            WhenConnected(delegate { });
    }

    public void DisconnectProcess()
    {
        if (_tcpClient == null)
            return;

        _tcpClient.Close();
        _tcpClient = null;
        OnChattingServerDisconnect.Raise();
    }

    /// <summary>Also forgets who waits for the connection: the answer that they need may never come.</summary>
    public void ForceDisconnect()
    {
        whenConnected.Clear();
        DisconnectProcess();
    }

    public void EnterChannel() => SendChannelEnter(LanguageType, Channel);

    public void SendChannelEnter(eChannelLanguageType languageType, byte channel) => Line?.SendChannelEnterQ(languageType, channel);

    public void SendChannelLeave() => Line?.SendChannelLeaveQ();

    public void SendChatRecvOption(ushort chatRecvOption)
    {
        if (Line is not { } line)
            return;

        ModelCenter.Player.PlayerInfo.ChatRecvOption = chatRecvOption;
        line.SendChatRecvOptionQ(chatRecvOption);
    }

    protected override void FixedStep() => _tcpClient?.ProcessUpdate();

    /// <summary>The server does not stand still while a tutorial's card has stopped the game, and with it the fixed steps.</summary>
    protected override void Frame()
    {
        if (Time.Scale == 0)
            _tcpClient?.ProcessUpdate();
    }

    /// <summary>The game's own lines in the logs are worded in the language that it leaves.</summary>
    protected override void OnCreate() => ListenForLife(GameTextManager.Instance.ChangeLanguage, _ => chatLogs.Clear());

    protected override void OnHide()
    {
        ForceDisconnect();
        SaveChattingLog();
    }

    /// <summary>All who wait share one attempt, since another would end it, and go on in their order.</summary>
    void WhenConnected(Action<bool> then)
    {
        if (IsConnected)
        {
            then(true);
            return;
        }

        whenConnected.Add(then);
        if (whenConnected.Count == 1)
            ConnectProcess(GoOn);

        void GoOn(bool isConnected)
        {
            var waiting = whenConnected.ToArray();
            whenConnected.Clear();
            Array.ForEach(waiting, next => next(isConnected));
        }
    }

    /// <summary>Always reports, also when the client is replaced meanwhile: its caller may hold the screen.</summary>
    IEnumerator<Wait> CheckConnect(TolvanChat.Client client, Action<bool>? onFinished)
    {
        var end = Time.Real + ConnectSeconds;
        yield return Wait.Until(() => client.IsAuthenticated || client != _tcpClient || Time.Real > end);

        if (client.IsAuthenticated)
            OnChattingServerConnect.Raise();

        onFinished?.Invoke(client.IsAuthenticated);
    }
}
