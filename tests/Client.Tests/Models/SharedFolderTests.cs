using Server;
using Tolvan;

namespace Client.Tests;

/// <summary>One data folder on which several accounts play: on other servers, or one after the other.</summary>
public sealed class SharedFolderTests : WholeGameTest
{
    [Fact]
    public void ANewcomerIsToldNothingOfTheLastPlayerWhoFindsAllHisOwnAgain()
    {
        Play.ReachSignInButtons();
        Play.Tap("Google");
        Play.CreateIdentity("Mira");
        Play.Tap("yesButton");
        Play.ArriveInLobby();
        var id = Play.PlayerId;
        BreakOffABattle();

        using (var friend = StartFriendsServers())
        {
            var visit = new Playthrough(() =>
            {
                ProjectSettings.GateAddress = friend.GateAddress;
                Account.SetAccountInfoStore(Account.StorePrefixFor(friend.GateAddress));
                StartUp.Begin();
            });
            visit.Tap("firstButton");
            AssertNothingIsKnown(visit);

            Assert.True(Account.IsGuestAccount());
            visit.ArriveInLobby();
            RestartEngine();
        }

        Play.ArriveInLobby();
        Assert.Equal((id, false), (Play.PlayerId, Account.IsGuestAccount()));
        Assert.Single(ModelCenter.Player.RecordData.RecordDataList);

        BreakOffABattle();
        Account.ForgetAccount();
        Play.Tap("firstButton");
        AssertNothingIsKnown(Play);
    }

    static void AssertNothingIsKnown(Playthrough play)
    {
        play.Until(() => Utils.IsScene(eScene.Lobby));
        Assert.Empty(ModelCenter.Player.RecordData.RecordDataList);
        Assert.NotEqual(false, ModelCenter.Battle.PreBattleData?.didHomeUpdateUI);
        Assert.False(ModelCenter.Etc.IsNotifyOpenMap || ModelCenter.Etc.IsNotifyOpenChallengeMode);
    }

    LocalServers StartFriendsServers() => LocalServers.StartAsync(Path.Combine(DataFolder, "friend"), seasoned: true).Result;

    /// <summary>The home page has yet to show what it brought, and has told of all that opens with the first battles.</summary>
    void BreakOffABattle()
    {
        ModelCenter.Etc.IsNotifyOpenMap = ModelCenter.Etc.IsNotifyOpenChallengeMode = true;
        Play.EnterBattle(new BattleOrder(GameConfig.BattleModeId_NormalBattleRoyal, 1, [new Entrant(Play.PlayerId)]));
        EndRun();
    }
}
