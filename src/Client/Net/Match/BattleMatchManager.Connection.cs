using G.Network;
using TolvanMatch;
using static GameTextTag;

// The way onto the match server, what is asked there first, and the way back after a drop.
public sealed partial class BattleMatchManager
{
    public const int RECONNECT_TIME = 5;
    public const float RECONNECT_CHECK_DELAY = 0.1f;
    public const int MAX_TRY_RECONNECT_COUNT = 2;

    TolvanMatch.Client? _matchClient;
    BusyHold? connecting;
    (string Server, int Port, string Key) reconnectTarget;
    bool _isBeforeConnected;
    int _tryReconnectCount;

    public bool IsConnected => _matchClient is { State: not TcpState.Disconnected };

    public bool IsReconnecting => _tryReconnectCount > 0;

    public bool IsWaitingForAnswer => _matchClient is { IsWaitingForAnswer: true };

    /// <summary>The client while it can send. Without it a request is dropped, not queued.</summary>
    TolvanMatch.Client? Line => _matchClient is { IsSendable: true } ? _matchClient : null;

    public bool CheckTcpSendableState() => Line != null;

    /// <param name="isReconnect">The drop of an attempt is no news: the attempt runs out instead.</param>
    public void Connect(string server, int port, string key, bool isReconnect)
    {
        CloseClient();
        connecting = BusyHold.Take();
        _matchClient = new TolvanMatch.Client(this);
        _matchClient.Authed.Add(OnAuthed);
        if (!isReconnect)
        {
            _matchClient.Disconnected.Add(OnDisconnected);
            (reconnectTarget, _isBeforeConnected) = ((server, port, key), false);
        }

        _matchClient.Connect(server, port, key);
    }

    protected override void FixedStep() => _matchClient?.ProcessUpdate();

    /// <summary>The server does not stand still while a tutorial's card has stopped the game, and with it the fixed steps.</summary>
    protected override void Frame()
    {
        if (Time.Scale == 0)
            _matchClient?.ProcessUpdate();
    }

    protected override void OnDestroy() => CloseClient();

    void AskForServer(eConnectType purpose) => WebManager.Instance.ReqMatchConnect(answer =>
    {
        if (!answer.Succeeded)
        {
            // A notice is up already, so the way on comes as a second one.
            if (IsAtTitle)
                IDialogs.Current?.ShowErrorRestart();

            return;
        }

        ConnectType = purpose;
        if (purpose == eConnectType.MatchEnter)
            IGame.Running?.GameMode = eGameMode.Battle;

        Connect(answer.MatchServer ?? "", answer.MatchPort, answer.MatchKey ?? "", isReconnect: false);
    });

    void OnAuthed(AuthA authA)
    {
        connecting?.Dispose();
        _matchClient?.Disconnected.Add(OnDisconnected);
        (IsMatchOK, _tryReconnectCount) = (false, 0);
        Room.myPlayerMatchInfo?.IsReady = authA.NowMatch;
        Room.myPlayerArenaMatchInfo?.IsReady = authA.NowMatch;
        Room.IsMatching = authA.NowMatch;
        if (authA.NowMatch && ConnectType == eConnectType.TeamRoom)
            Room.reconnectMatchServerInfo = null;
        else if (!authA.NowMatch && !authA.NowBattle)
            SendFirstRequest();

        _isBeforeConnected = true;
    }

    void SendFirstRequest()
    {
        switch (ConnectType)
        {
            case eConnectType.MatchEnter:
                SendMatchEnter();
                break;

            case eConnectType.CreateTogetherSinglePlayRoom or eConnectType.CreateTogetherTeamPlayRoom when !_isBeforeConnected:
                SendFriendRoomCreate(isTeam: ConnectType == eConnectType.CreateTogetherTeamPlayRoom, isGearLvFix: false);
                break;

            case eConnectType.CreateTogetherSinglePlayRoom or eConnectType.CreateTogetherTeamPlayRoom
                or eConnectType.EnterTogetherPlayRoom:
                SendFriendRoomEnter(FindTogetherPlayRoomIdx, IsBattleEndEnterTogetherTeamPlay && !_isBeforeConnected);
                break;

            // The room to which the sign-in led back no longer searches.
            case eConnectType.TeamRoom or eConnectType.ArenaRoom when Room.reconnectMatchServerInfo != null:
                Room.reconnectMatchServerInfo = null;
                ForceDisconnect();
                break;

            case eConnectType.TeamRoom:
                SendTeamRoomEnter();
                break;

            case eConnectType.ArenaRoom:
                SendArenaRoomEnter();
                break;
        }
    }

    void CloseClient()
    {
        connecting?.Dispose();
        _matchClient?.Authed.Set(null);
        _matchClient?.Close();
        _matchClient = null;
    }

    void OnDisconnected()
    {
        if (ConnectType == eConnectType.TeamRoom)
            Room.ExecuteChangePartyState();

        _tryReconnectCount = 0;
        MatchNews.Failed.Raise();
        ReconnectProcess();
    }

    void ReconnectProcess()
    {
        CloseClient();
        if (++_tryReconnectCount > MAX_TRY_RECONNECT_COUNT)
            IGame.Running?.NetworkReconnectFail();
        else
            Popups.Tell(unconnected, matching_reconnect_2, () => Run(CoReconnectProcess(), nameof(CoReconnectProcess)));
    }

    /// <summary>One attempt, which has succeeded once the server has accepted the player.</summary>
    IEnumerator<Wait> CoReconnectProcess()
    {
        if (!IsReconnecting)
            yield break;

        Connect(reconnectTarget.Server, reconnectTarget.Port, reconnectTarget.Key, isReconnect: true);
        var end = Time.Real + RECONNECT_TIME;
        while (IsReconnecting && Time.Real < end)
            yield return Wait.RealSeconds(RECONNECT_CHECK_DELAY);

        if (IsReconnecting)
            ReconnectProcess();
    }
}
