using Brimzel.Design;
using Tolvan;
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

    static sbyte MaxPlayerOf(BattleMode? mode) => (sbyte)(mode?.MaxPlayer ?? 0);

    static void RestartAtTitle()
    {
        if (IsAtTitle)
            IGame.Running?.RestartGame();
    }

    void Prepare(int battleModeId, sbyte allPlayerCount)
    {
        Initialize();

        // Whatever comes next, the player's room and its search go on without them.
        if (Room.TeamRoomEnterA != null)
            Room.ExecuteChangePartyState();
        if (Room.ArenaRoomEnterA != null)
            Room.ExecuteChangeArenaState();

        (BattleModeId, AllPlayerCount, ServerZone) = (battleModeId, allPlayerCount, Option.Instance.ServerZone);
    }

    void LeaveForGood()
    {
        SendMatchLeave();
        MatchNews.Failed.Raise();
        ForceDisconnect();
    }
}
