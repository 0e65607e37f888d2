/*
 * Plays one order at a time on the game that runs in this process. Obey turns an order into taps,
 * typed text or network calls, waits where the order has a visible outcome, lets CatchUp take in
 * the battle server's messages and returns a fresh BattleView. Orders that its switch does not
 * name go to RoomGuest. What it reads and changes lives in the game's singletons, so orders build
 * on each other: Strike needs a running battle, and ComeBack the popup that follows a lost
 * connection.
 */
using System.Numerics;
using Engine;

namespace Brimzel.Tests;

/// <summary>Plays the game of this process by orders, and tells after each what it sees.</summary>
sealed class Duellist(Playthrough play)
{
    /// <summary>How long waiting and striking take.</summary>
    public const double TurnSeconds = 0.2;

    public const sbyte HeroCount = 6;

    /// <summary>A free-for-all on the open field, for any number of heroes.</summary>
    const int TestMode = 101;

    /// <summary>
    /// World units. At exactly this distance StrikeAtRival still strikes from where the hero
    /// stands.
    /// </summary>
    const float Reach = 2;

    static BattleMatchManager Match => BattleMatchManager.Instance;

    /// <summary>
    /// The code is the node to tap or the text to type, or goes on to RoomGuest; the other orders
    /// ignore it.
    /// </summary>
    public BattleView Obey(Order order, string code = "")
    {
        switch (order)
        {
            case Order.SignIn:
                play.EnterLobby();
                break;
            case Order.Queue:
                Match.MatchEnterConnect(TestMode, HeroCount, eBettingType.None, eMatchMode.None);
                // Returns once the lobby shows the coming battle, not once it has begun, so the
                // caller must let more turns pass until IsPlaying.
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
                // Stops while the connection is still down. BattleView reports IsPlaying as false
                // for as long as that lasts.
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
                RoomGuest.Obey(play, order, code);
                break;
        }

        CatchUp();
        return BattleView.Take();
    }

    /// <summary>Takes in all that the battle server has said until now, without time passing.</summary>
    static void CatchUp()
    {
        // Without an open line, as in the lobby or after LoseConnection, there is nobody to ask
        // and the view is taken as it stands.
        if (BattleNetManager.Instance.Line is not TolvanBattle.Client { IsSendable: true } line)
            return;

        // The ping serves as a marker: once its answer is in, what the server sent ahead of it has
        // been handled too.
        line.Send(new TolvanBattle.CheckPing());
        // Spins on the line alone instead of running the game through play, and fails the test
        // when patience runs out.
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
        // Bots have player id 0, so this finds the one human rival; Single throws if there is none
        // or more than one.
        var rival = HeroManager.Instance.OtherHeros.Values.Single(hero => hero.HeroInfo.PlayerId != 0);
        // A dead or hidden rival has no meaningful place, so the order then just uses up its turn.
        if (!HeroView.Of(rival).IsOnMap)
            return;

        // This spares the walk; the server follows at a run.
        if (Vector3.Distance(me.WorldPosition, rival.Node.WorldPosition) > Reach)
            me.WorldPosition = rival.Node.WorldPosition - Vector3.UnitZ;

        // Must follow the move. With the rival at (5, 0, 5) the hero has been put at (5, 0, 4),
        // and now faces (0, 0, 1).
        me.Forward = rival.Node.WorldPosition - me.WorldPosition;
        Inject.Click(Ui.ToScreen(GameSceneUIController.OnScreen(rival.Node.WorldPosition).AsVector2()));
    }
}
