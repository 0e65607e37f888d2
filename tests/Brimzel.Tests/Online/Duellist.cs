using System.Numerics;
using Engine;

namespace Brimzel.Tests;

/// <summary>What a player of an online test can be told to do.</summary>
enum Order
{
    SignIn,
    Queue,
    Look,
    Wait,

    /// <summary>Waits, but shows that somebody is there: who does nothing for long is sent away.</summary>
    Stir,

    Strike,
    LoseConnection,
    ComeBack,
    Leave,

    OpenParty,

    /// <summary>With the party's code.</summary>
    EnterParty,

    /// <summary>Looks up who the player's friends are by now.</summary>
    ReadFriends,

    /// <summary>From the home page to the card of friend play, and through it.</summary>
    PlayWithFriends,

    /// <summary>With the friend's number.</summary>
    Invite,

    /// <summary>With the member's number.</summary>
    KickOut,

    /// <summary>Takes the first of the observers' places.</summary>
    Watch,

    /// <summary>With the name of a widget.</summary>
    Tap,
    Type,

    /// <summary>From a result back into the room.</summary>
    LeaveResult,
    GoHome,

    EnterArena,
    GetReady,
    GetReadyForRound,
    AcceptRematch,
    DeclineRematch,

    OpenChat,

    /// <summary>With the text, escaped as in an address.</summary>
    Say,

    /// <summary>The same, to the players of all languages.</summary>
    CallAll,

    /// <summary>Sends what no text box would take.</summary>
    SayUnchecked,

    /// <summary>Calls a room out to all, with its number and the key of its server's name.</summary>
    AdvertiseRoom,

    ScrollUp,
    SpeakFrench,

    /// <summary>Asks whoever wrote the first line in view to be a friend.</summary>
    AskWriter,

    /// <summary>With the name of the one who asks.</summary>
    AcceptAsk,

    OpenFriends,
    RemoveFriend,
}

/// <summary>Plays the game of this process by orders, and tells after each what it sees.</summary>
sealed class Duellist(Playthrough play)
{
    /// <summary>How long waiting and striking take.</summary>
    public const double TurnSeconds = 0.2;

    public const sbyte HeroCount = 6;

    /// <summary>A free-for-all on the open field, for any number of heroes.</summary>
    const int TestMode = 101;

    const float Reach = 2;

    static BattleMatchManager Match => BattleMatchManager.Instance;

    static BattleModel Room => ModelCenter.Battle;

    public BattleView Obey(Order order, string code = "")
    {
        switch (order)
        {
            case Order.SignIn:
                play.EnterLobby();
                break;
            case Order.Queue:
                Match.MatchEnterConnect(TestMode, HeroCount, eBettingType.None, eMatchMode.None);
                play.Until(() => LobbySceneUIController.Instance.ShownBattleReady != null);
                break;
            case Order.Wait:
                play.Seconds(TurnSeconds);
                break;
            case Order.Stir:
                Inject.Tap(Key.F);
                play.Seconds(TurnSeconds);
                break;
            case Order.Strike:
                StrikeAtRival();
                play.Seconds(TurnSeconds);
                break;
            case Order.LoseConnection:
                BattleNetManager.Instance.ForceReconnect();
                play.Until(() => BattleNetManager.Instance.IsReconnecting);
                break;
            case Order.ComeBack:
                play.Tap("okButton");
                play.Until(() => GameSceneManager.Instance is { IsPlaying: true });
                break;
            case Order.Leave:
                BattleNetManager.Instance.SendBattleLeaveQ();
                play.Until(() => Playthrough.IsSettledIn(eScene.GameResult));
                break;
            case Order.OpenParty:
                Match.CreateTeamRoomConnect(GameConfig.BattleModeId_TeamPlay, 0);
                play.Until(() => Room.myPlayerMatchInfo != null);
                break;
            case Order.EnterParty:
                play.FindMode(eBattleSelect.TeamBatttleRoyal);
                play.Tap("enterRoomButton");
                play.Seconds(0.5);
                Obey(Order.Type, code);
                play.Tap("enterButton");
                play.Until(() => Room.myPlayerMatchInfo != null);
                break;
            case Order.ReadFriends:
                ModelCenter.Friends.RequestFriendGameList(null);
                play.Until(() => !DialogManager.IsShowIndicator);
                break;
            case Order.PlayWithFriends:
                play.ChooseMode(eBattleSelect.TogetherPlay);
                break;
            case Order.Invite:
                play.Tap("friendsInviteButton");
                play.Seconds(0.5);
                play.Tap(Scenes.FindAll<InviteFriendsElement>().Single(row => row.Friend.ToString() == code).inviteButton.Node);
                Inject.Tap(Key.Escape);
                play.Seconds(0.5);
                break;
            case Order.KickOut:
                Match.SendFriendRoomKickOut(long.Parse(code));
                break;
            case Order.Watch:
                play.Seconds(0.5);
                play.Tap(Scenes.FindAll<TogetherObserverMatchInfo>()[0].changeTrigger);
                break;
            case Order.Tap:
                play.Tap(code);
                break;
            case Order.Type:
                Inject.Text(code);
                play.Seconds(0.1);
                break;
            case Order.LeaveResult:
                play.CloseResult();
                break;
            case Order.GoHome:
                play.LeaveResult();
                break;
            case Order.EnterArena:
                Match.CreateArenaRoomConnect(isSingle: true, 0);
                play.Until(() => Room.myPlayerArenaMatchInfo != null);
                break;
            case Order.GetReady:
                Room.SendMyReadyState();
                Room.SendMyReadyState_ArenaRoom();
                play.Until(() => !Match.IsWaitingForAnswer);
                break;
            case Order.GetReadyForRound:
                BattleNetManager.Instance.SendRoundReady();
                break;
            case Order.AcceptRematch:
                Question().OnAccept();
                break;
            case Order.DeclineRematch:
                Question().OnReject();
                break;
            default:
                LobbyGuest.Obey(play, order, code);
                break;
        }

        CatchUp();
        return BattleView.Take();
    }

    /// <summary>Takes in all that the battle server has said until now, without time passing.</summary>
    static void CatchUp()
    {
        if (BattleNetManager.Instance.Line is not TolvanBattle.Client { IsSendable: true } line)
            return;

        line.Send(new TolvanBattle.CheckPing());
        Assert.True(SpinWait.SpinUntil(IsAnswered, ChildProcess.Patience));

        bool IsAnswered()
        {
            line.ProcessUpdate();
            return !line.HasOpenQuestion;
        }
    }

    /// <summary>It comes after the banner.</summary>
    RoundMatchResult Question()
    {
        var question = GameSceneUIController.Instance.battleWindow.roundMatchResult;
        play.Until(() => question.root.Shown);
        return question;
    }

    static void StrikeAtRival()
    {
        var me = HeroManager.Instance.MyHero!.Node;
        var rival = HeroManager.Instance.OtherHeros.Values.Single(hero => hero.HeroInfo.PlayerId != 0);
        if (!HeroView.Of(rival).IsOnMap)
            return;

        // This spares the walk; the server follows at a run.
        if (Vector3.Distance(me.WorldPosition, rival.Node.WorldPosition) > Reach)
            me.WorldPosition = rival.Node.WorldPosition - Vector3.UnitZ;

        me.Forward = rival.Node.WorldPosition - me.WorldPosition;
        Inject.Click(Ui.ToScreen(GameSceneUIController.OnScreen(rival.Node.WorldPosition).AsVector2()));
    }
}
