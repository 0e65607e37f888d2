/*
 * Drives the real client through the match server: queueing, leaving the queue, being matched,
 * fighting, and queueing again from the result scene. Further tests cover entries the server
 * refuses, friend rooms and the ping of a server location. Most steps act through the managers or
 * tapped buttons and then wait for the state that must follow, so the order of the waits is part
 * of what is tested. The ping test moves the game's clock by hand to get an exact figure.
 */
using Tolvan;

namespace Client.Tests;

/// <summary>From the lobby's battle button through the queue, against the real match server.</summary>
public sealed class MatchTests : WholeGameTest
{
    static BattleMatchManager Match => BattleMatchManager.Instance;

    static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    [Fact]
    public void TheQueueCanBeLeftAndLeadsIntoBattleFromTheLobbyAndFromTheResult()
    {
        var page = Play.EnterLobby().OpenModePage();
        Hand.Tap(page.normalModeElement.playButton);
        Play.Until(() => Lobby.ShownBattleReady != null);
        // The pages are faded out while the queue window stands, and line up with full alpha again
        // only after the queue has been left.
        Assert.Equal(0, Lobby.pages.Get<Widget>()!.Alpha);
        Play.Tap("cancelButton");
        Play.Until(() => !Match.IsConnected && !DialogManager.IsShowIndicator);
        Assert.Equal(1, Lobby.pages.Get<Widget>()!.Alpha);
        // The second entry below is matched within seven seconds, so ten quiet seconds show that
        // the cancelled one no longer stands in the queue.
        Play.Seconds(10);
        Assert.False(Match.IsMatchOK);

        Hand.Tap(page.normalModeElement.playButton);
        Play.Until(() => Match.IsMatchOK, seconds: 7);
        Assert.Equal(BattleReady.eReadyType.MatchEnter, Lobby.ShownBattleReady!.readyType);
        // Being matched ends the connections to both the match server and the chat server before
        // the battle loads.
        Assert.False(Match.IsConnected || ChattingServerManager.Instance.IsConnected);

        Play.Until(() => DialogManager.Instance.CurrentSceneLoadingPanel is GameSceneLoadingPanel);
        // The slots are kept in a variable because their percentages are checked after the battle
        // has started, when the panel need no longer be the current one.
        var slots = DialogManager.Instance.CurrentSceneLoadingPanel!.Node.All<SceneLoadingUser>(hidden: false);
        Assert.Equal((12, 1), (slots.Count, slots.Count(slot => slot.IsMe)));
        Play.Until(() => BattleNetManager.Instance.ProcessState == BattleNetManager.eProcessState.BattleStart);
        Assert.All(slots, slot => Assert.Equal(LoadingSlot.Done, slot.Percent));

        Play.Seconds(5);
        // The drop must first be noticed and then mended, each within a second; waiting only for
        // the mended state would pass before the drop was seen.
        BattleNetManager.Instance.ForceReconnect();
        Play.Until(() => BattleNetManager.Instance.IsReconnecting, seconds: 1);
        Play.Until(() => !BattleNetManager.Instance.IsReconnecting, seconds: 1);
        Play.Seconds(1);

        BattleNetManager.Instance.SendBattleLeaveQ();
        Play.Until(() => Playthrough.IsSettledIn(eScene.GameResult));

        // The next battle begins while this one's result is still being revealed.
        Match.MatchEnterConnect(BattleRoomWindow.NormalModeId, 0, eBettingType.None, eMatchMode.None);
        // While the result scene has no controller yet, the null-conditional gives null and the
        // wait simply goes on.
        Play.Until(() => GameResultUIController.Instance?.ShownBattleReady != null);
        Play.Until(() => BattleNetManager.Instance.ProcessState == BattleNetManager.eProcessState.BattleStart);
    }

    [Fact]
    public void OnlyATapOnTheCentredCardQueuesAndTheBackgroundLeavesTheQueue()
    {
        var page = Play.EnterLobby().OpenModePage();
        // A tap on the card itself selects the challenge but must not connect; only its play
        // button does that.
        Hand.Tap(page.challengeModeElement);
        Play.Seconds(1);
        Assert.Equal((eBattleSelect.Challenge, false), (BattleRoomWindow.current, Match.IsConnected));

        Hand.Tap(page.challengeModeElement.playButton);
        Play.Until(() => Lobby.ShownBattleReady != null);
        Assert.Equal(eMatchMode.Challenge, ModelCenter.Battle.MatchMode);
        Assert.False(page.arenaModeElement.IsAvailable);

        // Pausing the game takes the player out of the queue, and the popup that tells him so has
        // to be confirmed.
        Game.PauseChanged.Raise(true);
        Play.Tap("okButton");
        Assert.False(Match.IsConnected || Lobby.ShownBattleReady != null);
    }

    /// <summary>
    /// A null mode stands for the league's matching mode, so only the first row asks for an unfit
    /// mode. The challenge rows differ in the games already played today: 3 is refused for its
    /// cost, 5 for the limit.
    /// </summary>
    [Theory]
    [InlineData(30, eMatchMode.None, 0, Result.CheckDataBattleMode)]
    [InlineData(null, eMatchMode.RankingTwo, 0, Result.RankingTwoScheduleNo)]
    [InlineData(null, eMatchMode.Challenge, 3, Result.GameModeChallengeScheduleUseCost)]
    [InlineData(null, eMatchMode.Challenge, 5, Result.GameModeChallengeScheduleRetryMaxCount)]
    public void ARefusedEntryIsToldAndFreesTheScreen(int? mode, eMatchMode matchMode, byte playedToday, Result reason)
    {
        Play.EnterLobby();
        // The count is changed in the server's account after the client has signed in, and the
        // client does not sign in again before it asks.
        Play.Servers.Accounts.Change(Play.PlayerId, player => player.Info.GMChallengeCnt = playedToday);

        Match.MatchEnterConnect(mode ?? ModelCenter.League.MatchingModeId, 0, eBettingType.None, matchMode);
        Play.Until(() => Scenes.FindOne<CommonPopup>() != null);
        Assert.False(DialogManager.IsShowIndicator);
        Assert.Contains(TakeLog(LogLevel.Info), line => line.EndsWith($": {reason}", StringComparison.Ordinal));
    }

    [Fact]
    public void AFriendRoomIsCreatedAfreshAfterARefusal()
    {
        Play.EnterLobby();
        for (var attempt = 0; attempt < 2; attempt++)
        {
            // A team mode that is not one of the Together modes is refused. The second round shows
            // that the refusal leaves nothing behind that spoils another creation.
            Match.CreateTogetherPlayRoomConnect(GameConfig.BattleModeId_TeamPlay, isTeam: true);
            Play.Tap("okButton");
            Play.Seconds(1);

            // A refused entry into the room of a stale number would have closed the connection.
            Assert.True(Match.IsConnected);
        }
    }

    [Fact]
    public void TheServersLocationAnswersItsPing()
    {
        Play.EnterLobby();
        var (location, ping) = (Option.Instance.ServerLocations[0], new TolvanBattle.ServerLocationCheckPing());
        List<int> results = [];

        ping.SendCheckPing(location.PingUrl!, location.PingPort, location.ClientToBattleEncKey, results.Add);
        // Each answer is awaited first and handled by a ProcessUpdate called by hand. The clock is
        // stepped by 0.0426 seconds between the two, so the result is 42.6 milliseconds, reported
        // as 43.
        Await(() => !ping.IsWaitingForAnswer);
        ping.ProcessUpdate();
        Game.Step(0.0426);
        Await(() => !ping.IsWaitingForAnswer);
        ping.ProcessUpdate();

        Assert.Equal([43], results);
        Assert.Equal(G.Network.TcpState.Disconnected, ping.State);
    }
}
