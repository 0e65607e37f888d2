using Brimzel.Design;
using G.Network;
using Tolvan;
using TolvanMatch;
using static GameTextTag;

/// <summary>Owns the connection to the match server, through which the player queues for a battle or sits in a room.</summary>
public sealed partial class BattleMatchManager : SingletonBehaviour<BattleMatchManager>
{
    /// <summary>What the connection is for, and so what it asks first.</summary>
    public enum eConnectType
    {
        None,
        MatchEnter,
        CreateTogetherSinglePlayRoom,
        CreateTogetherTeamPlayRoom,
        EnterTogetherPlayRoom,
        TeamRoom,
        ArenaRoom,
    }

    public const int RECONNECT_TIME = 5;
    public const float RECONNECT_CHECK_DELAY = 0.1f;
    public const int MAX_TRY_RECONNECT_COUNT = 2;

    TolvanMatch.Client? _matchClient;
    BusyHold? connecting;
    (string Server, int Port, string Key) reconnectTarget;
    bool _isBeforeConnected;
    int _tryReconnectCount;

    public eConnectType ConnectType { get; private set; }
    public int BattleModeId { get; private set; }
    public sbyte AllPlayerCount { get; private set; }
    public sbyte ServerZone { get; private set; }
    public eBettingType BettingType { get; set; }
    public int GMChallengeScheduleId { get; private set; }
    public int GMChallengeUseCash { get; private set; }
    public int RankingTwoScheduleId { get; private set; }
    public int RankingTwoUseGold { get; private set; }
    public int MyRemoteID { get; set; }

    /// <summary>A match is made, and the player is on the way to its battle server.</summary>
    public bool IsMatchOK { get; set; }

    public bool IsConnected => _matchClient is { State: not TcpState.Disconnected };

    public bool IsReconnecting => _tryReconnectCount > 0;

    public bool IsWaitingForAnswer => _matchClient is { IsWaitingForAnswer: true };

    /// <summary>The mode that the player is about to pay for.</summary>
    public eMatchMode MatchMode => (GMChallengeScheduleId, RankingTwoScheduleId) switch
    {
        (not 0, _) => eMatchMode.Challenge,
        (_, not 0) => eMatchMode.RankingTwo,
        _ => eMatchMode.Normal,
    };

    /// <summary>On the way to the first battle. The title screen has no button that would lead on from a refusal.</summary>
    static bool IsAtTitle => Utils.IsScene(eScene.Login);

    static BattleModel Room => ModelCenter.Battle;

    static PlayerModel Player => ModelCenter.Player;

    /// <summary>The client while it can send. Without it a request is dropped, not queued.</summary>
    TolvanMatch.Client? Line => _matchClient is { IsSendable: true } ? _matchClient : null;

    public bool CheckTcpSendableState() => Line != null;

    /// <summary>Queues for a battle among strangers.</summary>
    /// <param name="allPlayerCount">0 for the mode's own number.</param>
    public void MatchEnterConnect(int battleModeId, sbyte allPlayerCount, eBettingType bettingType, eMatchMode matchMode)
    {
        Prepare(battleModeId, allPlayerCount != 0 ? allPlayerCount : MaxPlayerOf(BattleModeData.Instance.GetData(battleModeId)));
        BettingType = bettingType;
        if (matchMode == eMatchMode.RankingTwo && ModelCenter.League.rankingTwoSchedule is { } season)
        {
            (RankingTwoScheduleId, RankingTwoUseGold) = (season.Id, season.EnterGoldFee);
        }
        else if (matchMode == eMatchMode.Challenge && Player.GameModeChallengeSchedule is { } day)
        {
            GMChallengeScheduleId = day.Id;
            GMChallengeUseCash = Player.PlayerInfo.GMChallengeCnt < day.PlayCountFree ? 0 : day.RetryCostAmount;
        }

        Room.SetMatchMode(MatchMode);
        AskForServer(eConnectType.MatchEnter);
    }

    public void SendMatchEnter() => Line?.SendRoomEnterQ(
        BattleModeId, AllPlayerCount, ServerZone, BettingType, GMChallengeScheduleId, GMChallengeUseCash, RankingTwoScheduleId,
        RankingTwoUseGold);

    public void SendMatchLeave() => Line?.SendRoomLeaveQ();

    public void SendCheckMatchOk() => Line?.SendCheckMatchOKQ();

    public void RoomEnterSucess() => MatchNews.Queued.Raise();

    /// <summary>Tells the player of a refused request.</summary>
    public void Error(Result error)
    {
        switch (error)
        {
            case Result.MatchStop:
                Popups.Tell(popup_title_error, error_server_check, RestartAtTitle);
                LeaveForGood();
                break;

            case Result.UserBlockCheck:
                var code = LongStrConverter.LongToComStrD(Player.PlayerId);
                Popups.Tell(error_restriction_text,
                    GameTextManager.GetText(error_hacking_9, GameTextManager.GetText(error_hacking_2), code), RestartAtTitle);
                LeaveForGood();
                break;

            case Result.MatchFriendTeamCount:
                Popups.Tell(popup_title_error, kinMerle_start_team);
                break;

            case Result.FriendRoomSlotPos or Result.FriendRoomSlotPosSame
                or Result.DataGameModeChallengeScheduleNull or Result.GameModeChallengeScheduleId:
                break;

            default:
                Popups.Tell(popup_title_error, error_connect_message_1, RestartAtTitle);
                break;
        }
    }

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

    /// <summary>Closes the connection, and with it the player's room.</summary>
    public void ForceDisconnect()
    {
        Clear();
        Room.ExecuteChangePartyState();
    }

    public void Clear()
    {
        Initialize();
        Stop(nameof(CoReconnectProcess));
        (FindTogetherPlayRoomIdx, _tryReconnectCount) = (0, 0);
        CloseClient();
    }

    /// <summary>Forgets the last request and the room's chat.</summary>
    public void Initialize()
    {
        (ConnectType, BettingType) = (eConnectType.None, eBettingType.None);
        (BattleModeId, AllPlayerCount, ServerZone) = (0, 0, 0);
        (GMChallengeScheduleId, GMChallengeUseCash, RankingTwoScheduleId, RankingTwoUseGold) = (0, 0, 0, 0);
        (IsBattleEndEnterTogetherTeamPlay, FindTeamRoomCode) = (false, "");
        chatLogs.Clear();
    }

    protected override void FixedStep() => _matchClient?.ProcessUpdate();

    /// <summary>The server does not stand still while a tutorial's card has stopped the game, and with it the fixed steps.</summary>
    protected override void Frame()
    {
        if (Time.Scale == 0)
            _matchClient?.ProcessUpdate();
    }

    protected override void OnDestroy() => CloseClient();

    static sbyte MaxPlayerOf(BattleMode? mode) => (sbyte)(mode?.MaxPlayer ?? 0);

    static void RestartAtTitle()
    {
        if (IsAtTitle)
            IGame.Running?.RestartGame();
    }

    void Prepare(int battleModeId, sbyte allPlayerCount)
    {
        Initialize();

        // Whatever comes next, the player's party goes on without them.
        if (Room.TeamRoomEnterA != null)
            Room.ExecuteChangePartyState();

        (BattleModeId, AllPlayerCount, ServerZone) = (battleModeId, allPlayerCount, Option.Instance.ServerZone);
    }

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

    void LeaveForGood()
    {
        SendMatchLeave();
        MatchNews.Failed.Raise();
        ForceDisconnect();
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
