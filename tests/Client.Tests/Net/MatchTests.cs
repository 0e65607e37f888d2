/*
 * Signs in, enters the match queue and, once a match is confirmed, asserts that the battle
 * connection is up and the queue's closed.
 */
namespace Client.Tests;

public sealed class MatchTests : WholeGameTest
{
    [Fact]
    public void TheQueueLeadsToTheBattleServer()
    {
        Play.EnterLobby();
        BattleMatchManager.Instance.MatchEnterConnect(2, 0, eBettingType.None, eMatchMode.None);
        Play.Until(() => BattleMatchManager.Instance.IsMatchOK);
        Play.Seconds(0.02);
        Assert.True(BattleNetManager.Instance.IsConnected);
        Assert.False(BattleMatchManager.Instance.IsConnected);
    }
}
