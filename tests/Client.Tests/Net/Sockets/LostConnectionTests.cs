/*
 * Checks how the client gives up on match and battle servers that accept a connection and then say
 * nothing. Most tests point the client at a bare port, which takes the connection without ever
 * answering, and then follow the popups or the state of the waiting window. Accepting the client's
 * sockets one after another counts its attempts, and each socket must be closed by the time its
 * popup stands. The waits are bounded in game time, so a client that gives up too late fails as
 * well.
 */
using System.Net.Sockets;
using static GameTextTag;

namespace Client.Tests;

/// <summary>Whatever a server fails to do, the player ends where he can go on.</summary>
public sealed class LostConnectionTests : WholeGameTest
{
    readonly BarePort silent = new();

    static BattleNetManager Battle => BattleNetManager.Instance;

    [Fact]
    public void ASilentMatchServerIsTriedTwiceMoreAndThenGivenUp()
    {
        Play.EnterLobby();
        // The address is the bare port's but the key is the real match server's, so silence is the
        // only thing wrong with this server.
        BattleMatchManager.Instance.Connect(BarePort.Host, silent.Number, Play.Servers.Match.Key, isReconnect: false);

        foreach (var text in new[] { matching_reconnect_2, matching_reconnect_2, reconnect_text_fail })
        {
            Assert.True(DialogManager.IsShowIndicator);
            AwaitPopup(text);
            AssertClosed(silent.Accept());
            // The last popup offers no further attempt, so it is left standing; confirming the
            // first two is what starts attempts two and three.
            if (text != reconnect_text_fail)
                Confirm();
        }
    }

    [Fact]
    public void ASilentBattleServerLeavesTheWaitingPlayerAWayOut()
    {
        Play.EnterLobby();
        Battle.MatchOk(new() { BattleServer = BarePort.Host, BattlePort = silent.Number, BattleKey = Play.Servers.Battle.Key });
        var popup = LobbySceneUIController.Instance.ShownBattleReady!;
        // The way out is hidden at first and may be tapped only once the window has turned to
        // MatchEnterDisconnect.
        Assert.False(popup.cancelButton.Node.Active);

        Await(() => !Battle.IsWaitingForAnswer);
        Until(() => popup.readyType == BattleReady.eReadyType.MatchEnterDisconnect, seconds: 21);
        Hand.Tap(popup.cancelButton);
        Play.Until(() => Utils.IsScene(eScene.Splash));
    }

    [Fact]
    public void ABattleThatNeverBeginsIsGivenUpAfterTwentySeconds()
    {
        Play.EnterLobby();
        LobbySceneUIController.Instance.MatchOkEnter();
        var popup = LobbySceneUIController.Instance.ShownBattleReady!;

        // Nineteen seconds must change nothing and the next two must bring the change, which
        // places the limit between 19 and 21.
        Play.Seconds(19);
        Assert.Equal(BattleReady.eReadyType.MatchEnter, popup.readyType);
        Play.Until(() => popup.readyType == BattleReady.eReadyType.MatchEnterDisconnect, seconds: 2);
    }

    [Fact]
    public void ADropBeforeTheStartIsReconnectedAndOnlyASeatCountsAsSuccess()
    {
        new Staging.StagedBattle().Load(Staging.StagedBattle.Fighter(1), Staging.StagedBattle.Fighter(2));
        Battle.SetBattleServerInfo(BarePort.Host, silent.Number, new Server.Doorway().Key, idx: 1);
        Battle.SetProcessState(BattleNetManager.eProcessState.BattleLoadingEnd);
        Battle.Connect(isReconnect: false);
        // Takes the first connection out of the port's queue, so that the sockets accepted in the
        // loop are those of the reconnects.
        silent.Accept();
        Battle.ForceReconnect();
        Until(() => Battle.IsReconnecting, seconds: 1);

        foreach (var text in new[] { reconnect_text_1, reconnect_text_1, reconnect_text_fail })
        {
            AwaitPopup(text);
            AssertClosed(silent.Accept());
            if (text != reconnect_text_fail)
                Confirm();
        }
    }

    [Fact]
    public void ALeaveThatIsNeverAnsweredEndsTheBattle()
    {
        new Staging.StagedBattle().Start(Staging.StagedBattle.Fighter(1), Staging.StagedBattle.Fighter(2));
        Battle.SendBattleLeaveQ();

        // At 4.5 seconds the client must still be waiting behind its indicator; only then may the
        // popup come.
        Seconds(4.5);
        Assert.True(DialogManager.IsShowIndicator);
        AwaitPopup(error_battle_end_reentry);
    }

    protected override void End()
    {
        silent.Dispose();
        base.End();
    }

    static CommonPopup? Popup => Scenes.FindOne<CommonPopup>();

    static void Confirm()
    {
        // Waiting until the popup is gone keeps the next AwaitPopup from finding this one again.
        Seconds(0.5);
        Hand.Tap("okButton");
        Until(() => Popup == null, seconds: 1);
    }

    static void AssertClosed(Socket peer)
    {
        // Drains whatever the client has sent until Receive returns zero, which means a close or
        // an error. A reset counts as closed too; only a timeout shows that the client still holds
        // the line.
        SocketError error;
        while (peer.Receive(new byte[256], SocketFlags.None, out error) > 0)
        {
        }

        Assert.NotEqual(SocketError.TimedOut, error);
    }

    /// <summary>The game's clock may outrun a connect, which is then logged as timed out.</summary>
    void AwaitPopup(GameTextTag text)
    {
        Until(() => Popup != null, seconds: 16);
        Assert.Contains(Popup!.Node.All<Label>(), label => label.Text == GameTextManager.GetText(text));
        Assert.False(DialogManager.IsShowIndicator);
        TakeLog(LogLevel.Warning);
    }
}
