using TolvanBattle;

/// <summary>The one door between a battle and its server, be that across the network or inside the game.</summary>
public sealed partial class BattleNetManager : SingletonBehaviour<BattleNetManager>, IBattleEntry
{
    public enum eProcessState
    {
        None,
        MatchEnter,
        BattleEnter,
        BattleLoadingEnd,
        BattleStart,
        BattleEnd,
    }

    public const int PING_CHECK_DELAY = 5;

    readonly LocalLine localLine = new();
    IDisposable? waiting;

    public string BattleServer { get; set; } = "";

    public int BattlePort { get; set; }

    public string BattleKey { get; set; } = "";

    public long BattleIdx { get; set; }

    public int MyRemoteID { get; set; }

    /// <summary>The last round trip, in milliseconds.</summary>
    public int Ping { get; set; }

    /// <summary>Seconds from a ping's answer to the next ping.</summary>
    public int pingCheckDelay { get; set; } = PING_CHECK_DELAY;

    public eReconnectType ReconnectType { get; set; }

    public eProcessState ProcessState { get; set; }

    /// <summary>Null while there is no connection.</summary>
    public IBattleLine? Line { get; set; }

    public bool IsOccupied => ProcessState != eProcessState.None;

    public bool IsSingleServer => GameManager.Instance is { IsBattleMode: false };

    // A request without a line is dropped: nothing is queued while the connection is down.
    IBattleLine? Remote => !IsSingleServer && Line is { IsSendable: true } ? Line : null;

    IBattleLine? Local => IsSingleServer && localLine.IsSendable ? localLine : null;

    IBattleLine? Either => Local ?? Remote;

    public void Initialize() => ProcessState = eProcessState.None;

    public void SetProcessState(eProcessState state) => ProcessState = state;

    public bool CheckTcpSendableState() => IsSingleServer || Line is { IsSendable: true };

    /// <summary>Keeps the screen busy until the server answers a request to leave or to watch, or the battle is cleared.</summary>
    public void BeginWaiting()
    {
        EndWaiting();
        waiting = DialogManager.ShowIndicator();
    }

    public void EndWaiting()
    {
        waiting?.Dispose();
        waiting = null;
    }

    public void SetBattleServerInfo(string server, int port, string key, long idx)
    {
        ProcessState = eProcessState.None;
        BattleServer = server;
        BattlePort = port;
        BattleKey = key;
        BattleIdx = idx;
    }

    public void OfferReconnect(TolvanGame.ReconnectBattleServerInfo battle)
    {
        ReconnectType = eReconnectType.Reconnect_In_Login;
        SetBattleServerInfo(battle.BattleServer ?? "", battle.BattlePort, battle.BattleKey ?? "", battle.BattleIdx);
    }

    public void BattlMatchStart(BattleMatch protocol)
    {
        foreach (var hero in protocol.HeroInfos)
            hero.PlayerIconInfo?.PhotoUrl = Utils.ConvertPhotoUrl(hero.PlayerIconInfo.PhotoUrl);

        pingCheckDelay = PING_CHECK_DELAY;
        ReconnectType = eReconnectType.Reconnect_In_Game;

        MatchNews.BattleBegins.Raise();
        ModelCenter.League.SavePrevRankingTwoList();
        ModelCenter.Friends.SetRecommendHeroInfos(protocol.HeroInfos);
        GameManager.Instance.StartGame(
            eGameMode.Battle,
            protocol.MapId,
            protocol.StartCredit,
            protocol.BattleModeId,
            (eBattleMatchType)protocol.MatchType,
            protocol.EventContentsChangeID,
            [.. protocol.HeroInfos]);
    }

    /// <summary>Forgets the battle, and drops its connection without reconnecting.</summary>
    public void Clear()
    {
        _disconnectProcess?.Stop();
        Cancel(GiveUpLeaving);
        CloseClient();
        EndWaiting();
        ReconnectType = eReconnectType.None;
        (Ping, _tryReconnectCount) = (0, 0);
        SetBattleServerInfo("", 0, "", 0);
    }

    /// <summary>The way to the server inside the game.</summary>
    sealed class LocalLine : IBattleLine
    {
        public bool IsSendable => SingleServer.IsLive();

        public void Send(Protocol protocol) => SingleServer.Instance.Send(protocol);
    }
}
