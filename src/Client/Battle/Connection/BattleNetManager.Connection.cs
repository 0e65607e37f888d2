/*
 * Opens the connection to the battle server, measures its delay with pings, and tries to restore
 * it after a drop. PingPong and OnPong keep each other going by timer, and a missing answer leads
 * to ForceReconnect, which only disconnects. OnDisconnected then resets the count, and
 * DisconnectProcess chooses by ProcessState whether to report the drop, wait for the map or begin
 * an attempt. ReconnectBattle makes one attempt and returns to DisconnectProcess if it fails.
 * _disconnectProcess holds the waiting or attempting routine, so that it can be stopped.
 */
using Brimzel.String.Notification;
using G.Network;
using static GameTextTag;

// The connection to the battle server: making it, keeping it alive, and getting it back.
public sealed partial class BattleNetManager
{
    public const int MAX_TRY_RECONNECT_COUNT = 3;
    public const int RECONNECT_TIME = 5;
    public const float RECONNECT_CHECK_DELAY = 0.1f;

    const int LeaveAnswerSeconds = 5;

    TolvanBattle.Client? _battleClient;
    double _pingPrevRealTime;
    int _tryReconnectCount;
    Routine? _disconnectProcess;

    public bool IsConnected => _battleClient is { State: not TcpState.Disconnected };

    public bool IsReconnecting => _tryReconnectCount > 0;

    public bool IsWaitingForAnswer => _battleClient is { IsWaitingForAnswer: true };

    public void MatchOk(TolvanMatch.MatchOK matchInfo)
    {
        MatchNews.Made.Raise();
        GameManager.Instance.SetGameMode(eGameMode.Battle);
        // Connect takes the address and key from the properties, so they have to be set before it
        // runs.
        SetBattleServerInfo(matchInfo.BattleServer ?? "", matchInfo.BattlePort, matchInfo.BattleKey ?? "", matchInfo.BattleIdx);
        Connect(isReconnect: false);
        BattleMatchManager.Instance?.ForceDisconnect();
        ChattingServerManager.Instance?.DisconnectProcess();
    }

    /// <param name="isReconnect">The drop of an attempt is no news: the attempt runs out instead.</param>
    public void Connect(bool isReconnect)
    {
        CloseClient();
        Line = _battleClient = new TolvanBattle.Client();
        if (!isReconnect)
            _battleClient.Disconnected.Add(OnDisconnected);

        _battleClient.Connect(BattleServer, BattlePort, BattleKey);
    }

    /// <summary>Starts the round of pings. One that stays unanswered drops the connection.</summary>
    public void PingPong()
    {
        if (IsSingleServer)
            return;

        StopPinging();
        if (_battleClient is not { IsSendable: true })
            return;

        _pingPrevRealTime = Time.Real;
        // The deadline for this ping, which OnPong cancels. Without a sendable client the method
        // has already returned, and no timer is left running.
        After(PING_CHECK_DELAY, ForceReconnect, realTime: true);
        _battleClient.SendPing(Ping, OnPong);
    }

    public void ForceReconnect() => _battleClient?.Disconnect();

    /// <summary>The server has let the player go.</summary>
    public void OnLeaveGranted() => Cancel(GiveUpLeaving);

    protected override void FixedStep() => _battleClient?.ProcessUpdate();

    protected override void OnCreate() => IBattleEntry.Current = this;

    protected override void OnDestroy()
    {
        // Another instance may have taken the entry since, and must not be cleared away by this
        // one.
        if (IBattleEntry.Current == this)
            IBattleEntry.Current = null;

        CloseClient();
    }

    /// <summary>
    /// Runs unless OnLeaveGranted cancels it within LeaveAnswerSeconds of the request to leave.
    /// </summary>
    static void GiveUpLeaving() => GameManager.Instance.BattleEndToLobby(isRestartApp: true);

    void OnPong()
    {
        StopPinging();
        Ping = TcpClient.MillisecondsSince(_pingPrevRealTime);
        NotificationCenter.Instance.PostNotification(GameMessage.RefreshPingUI);
        After(pingCheckDelay, PingPong, realTime: true);
    }

    void StopPinging()
    {
        Cancel(PingPong);
        Cancel(ForceReconnect);
    }

    void CloseClient()
    {
        StopPinging();
        _battleClient?.Close();
        Line = _battleClient = null;
    }

    void OnDisconnected()
    {
        GameSceneUIController.Instance?.battleWindow.myHeroActionDetect.DetectClear();
        CloseClient();
        (Ping, _tryReconnectCount) = (0, 0);
        DisconnectProcess();
    }

    void DisconnectProcess()
    {
        _disconnectProcess?.Stop();
        EndWaiting();
        // The cases are tried in order: the plain reconnect for the early states is reached only
        // after the lobby and map tests have failed. A state that is not listed starts no attempt.
        switch (ProcessState)
        {
            case eProcessState.None or eProcessState.MatchEnter when Utils.IsScene(eScene.Lobby):
                MatchNews.BattleUnreachable.Raise();
                break;

            case eProcessState.BattleEnter when MapManager.Instance.State != MapManager.eMapState.Loaded:
                _disconnectProcess = Run(ReconnectWaitMapLoaded());
                break;

            case eProcessState.None or eProcessState.MatchEnter or eProcessState.BattleEnter:
                ReconnectBattleProcess();
                break;

            case eProcessState.BattleLoadingEnd or eProcessState.BattleStart:
                HeroManager.Instance.InitAiControlAll();
                if (IsBattleAhead())
                    ReconnectBattleProcess();

                break;
        }
    }

    /// <summary>The battle runs, or the player still waits for it to begin.</summary>
    bool IsBattleAhead() => GameSceneManager.Instance is { } scene
        && (scene.IsPlaying || ProcessState == eProcessState.BattleLoadingEnd
            || DialogManager.Instance.CurrentSceneLoadingPanel != null);

    IEnumerator<Wait> ReconnectWaitMapLoaded()
    {
        yield return Wait.Until(() => MapManager.Instance.State == MapManager.eMapState.Loaded);
        ReconnectBattleProcess();
    }

    void ReconnectBattleProcess()
    {
        // With a limit of 3, the drop itself reads 0 and starts an attempt at once; the first and
        // second failures read 1 and 2 and go through a popup; the third reads 3 and gives up.
        // That makes three attempts at most.
        var failedAttempts = _tryReconnectCount++;
        if (failedAttempts == 0)
            StartAttempt();
        else if (failedAttempts < MAX_TRY_RECONNECT_COUNT)
            Popups.Tell(unconnected, reconnect_text_1, StartAttempt);
        else
            GameManager.Instance.NetworkReconnectFail();
    }

    /// <summary>The battle may have been cleared while the player read the question.</summary>
    void StartAttempt()
    {
        if (IsReconnecting)
            _disconnectProcess = Run(ReconnectBattle());
    }

    void Warn(NetworkWarnigUI.eState state)
    {
        if (ProcessState == eProcessState.BattleStart)
            GameSceneUIController.Instance?.battleWindow.networkWarning.SetState(state);
    }

    IEnumerator<Wait> ReconnectBattle()
    {
        Warn(NetworkWarnigUI.eState.Block);
        Connect(isReconnect: true);
        var client = _battleClient!;
        // Measured in real time: 5 seconds, looked at every 0.1, give about 50 checks before the
        // attempt counts as failed.
        var end = Time.Real + RECONNECT_TIME;
        while (!client.HasEntered && Time.Real < end)
            yield return Wait.RealSeconds(RECONNECT_CHECK_DELAY);

        // Cleared before DisconnectProcess is called below, since that stops the stored routine,
        // which would be this one while it still runs.
        _disconnectProcess = null;
        if (client.HasEntered)
        {
            _tryReconnectCount = 0;
            // Connect left this handler out for the attempt; from here on a drop starts a new
            // series.
            client.Disconnected.Add(OnDisconnected);
            Warn(NetworkWarnigUI.eState.None);
        }
        else
        {
            CloseClient();
            DisconnectProcess();
        }
    }
}
