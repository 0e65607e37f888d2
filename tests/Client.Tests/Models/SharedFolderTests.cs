/*
 * Checks that accounts sharing one data folder keep their heroes and records apart, and that a
 * server is recognised by more than its address. StartServers gives each server a folder below
 * DataFolder, so the same name brings back the same accounts after a stop. SignIn restarts the
 * game, presses the given buttons and returns the player's id, and the tests compare those ids.
 * Changes of address are staged by rewriting the first entry of Account.KnownServers, which relies
 * on a single sign-in having come before.
 */
using Server;
using Tolvan;

namespace Client.Tests;

/// <summary>One data folder on which several accounts play: on other servers, or one after the other.</summary>
public sealed class SharedFolderTests : WholeGameTest
{
    /// <summary>
    /// The button a newcomer has to press. SignIn is given it only where a new hero is expected.
    /// </summary>
    const string Agree = "firstButton";

    [Fact]
    public void ANewcomerIsToldNothingOfTheLastPlayerWhoFindsAllHisOwnAgain()
    {
        Play.ReachSignInButtons();
        Play.Tap("Google");
        Play.CreateIdentity("Mira");
        Play.Tap("yesButton");
        Play.ArriveInLobby();
        var id = Play.PlayerId;
        // Leaves a battle record, markers and notices behind, which the visitor below must not get
        // to see.
        BreakOffABattle();

        using (var friend = StartServers("friend"))
        {
            var visit = Visit(friend);
            visit.Tap("firstButton");
            AssertNothingIsKnown(visit);

            Assert.True(Account.IsGuestAccount());
            visit.ArriveInLobby();
            RestartEngine();
        }

        Play.ArriveInLobby();
        Assert.Equal((id, false), (Play.PlayerId, Account.IsGuestAccount()));
        // The one battle broken off before the visit to the other server.
        Assert.Single(ModelCenter.Player.RecordData.RecordDataList);

        // The second half repeats the check on the same server, where forgetting the account is
        // all that makes a newcomer.
        BreakOffABattle();
        Account.ForgetAccount();
        Play.Tap("firstButton");
        AssertNothingIsKnown(Play);
    }

    /// <summary>
    /// The first value is the folder the servers come back with: "friend" holds the hero,
    /// "stranger" does not. The second is the answer to the question about a new host, or null
    /// where none is asked. Even the right folder gives a new hero if the player says no.
    /// </summary>
    [Theory]
    [InlineData("friend", null, true)]
    [InlineData("stranger", null, false)]
    [InlineData("friend", "yesButton", true)]
    [InlineData("friend", "noButton", false)]
    public void AFriendsServersAreKnownAgainAtANewAddress(string data, string? answer, bool isSameHero)
    {
        long hero;
        // The servers stop at the end of this statement, so that the same folder can be started
        // again below.
        using (var friend = StartServers("friend"))
            hero = SignIn(friend, Agree);

        // Only about another host is there a question.
        if (answer != null)
            Account.KnownServers = [Account.KnownServers[0] with { Gate = "http://friend.invalid:5080/Gate" }];

        using var moved = StartServers(data);
        // Whoever is not recognised must also agree as a newcomer. The null for an unasked
        // question is skipped by SignIn.
        Assert.Equal(isSameHero, SignIn(moved, answer, isSameHero ? null : Agree) == hero);
        // No button is given this time: the decision has to be remembered, as a question would
        // keep the sign-in from finishing.
        Assert.Equal(isSameHero, SignIn(moved) == hero);
    }

    [Fact]
    public void AStrangerAtAFriendsOldAddressGetsAHeroOfHisOwnAndTheFriendsIsKept()
    {
        using var friend = StartServers("friend");
        using var stranger = StartServers("stranger");
        var hero = SignIn(friend, Agree);
        // The entry of the friend's server now points to the stranger's address, as if the
        // stranger had moved in there.
        Account.KnownServers = [Account.KnownServers[0] with { Gate = stranger.GateAddress }];

        var other = SignIn(stranger, Agree);
        Assert.Equal((other, hero), (SignIn(stranger), SignIn(friend)));
    }

    [Fact]
    public void AnOlderCopyOfAFriendsServerGetsAHeroOfItsOwnAndTheFriendsIsKept()
    {
        // Started and stopped at once, only to have an accounts.db to copy while no server is
        // using it. The copy is made before the hero exists, so it cannot know him.
        StartServers("friend").Dispose();
        Directory.CreateDirectory(Path.Combine(DataFolder, "copy"));
        File.Copy(Path.Combine(DataFolder, "friend", "accounts.db"), Path.Combine(DataFolder, "copy", "accounts.db"));
        using var friend = StartServers("friend");
        using var copy = StartServers("copy");
        var hero = SignIn(friend, Agree);

        // The copy does not know him yet.
        RestartEngine();
        var visit = Visit(copy);
        visit.Tap("okButton");
        // The message has to lead on to the newcomer's button. The SignIn that follows starts anew
        // and must find that button straight away, without the message.
        visit.Until(() => Hand.Sees(Agree));
        var other = SignIn(copy, Agree);
        Assert.NotEqual(hero, other);
        Assert.Equal((other, hero), (SignIn(copy), SignIn(friend)));
    }

    /// <summary>Starts the game anew on these servers, and signs in as whoever it finds or makes there.</summary>
    long SignIn(LocalServers servers, params string?[] taps)
    {
        RestartEngine();
        var visit = Visit(servers);
        foreach (var button in taps.OfType<string>())
        {
            // Whoever clicks beside the question, or presses Escape, has not answered it.
            visit.Until(() => Hand.Sees(button));
            Inject.Click(new(5, 5));
            Inject.Tap(Key.Escape);
            visit.Seconds(0.5);
            visit.Tap(button);
        }

        // The id is read only once the server has given one; before that it would say nothing
        // about the hero.
        visit.Until(() => WebManager.Instance is { webClient.Suid: > 0 });
        return visit.PlayerId;
    }

    static Playthrough Visit(LocalServers servers) => new(() =>
    {
        // The server has to be chosen before the start-up begins, or the game would set out for
        // the previous one.
        Account.TurnToServer(servers.GateAddress);
        StartUp.Begin();
    });

    static void AssertNothingIsKnown(Playthrough play)
    {
        play.Until(() => Utils.IsScene(eScene.Lobby));
        Assert.Empty(ModelCenter.Player.RecordData.RecordDataList);
        // Having no data passes as well. Only a battle whose result the home page has yet to show,
        // the value false, counts as a trace.
        Assert.NotEqual(false, ModelCenter.Battle.PreBattleData?.didHomeUpdateUI);
        Assert.DoesNotContain(
            new[] { eGuideType.Drone, eGuideType.Inventory }, type => ModelCenter.Guide.MarkOf(type).IsActive);
        Assert.DoesNotContain(ModelCenter.Guide.guideHelperList, line => line.type == eGuideHelperType.Quest);
        Assert.False(ModelCenter.Etc.IsNotifyOpenMap || ModelCenter.Etc.IsNotifyOpenChallengeMode);
    }

    LocalServers StartServers(string data) => LocalServers.StartAsync(Path.Combine(DataFolder, data), seasoned: true).Result;

    /// <summary>The home page has yet to show what it brought, and has told of all that opens with the first battles.</summary>
    void BreakOffABattle()
    {
        ModelCenter.Etc.IsNotifyOpenMap = ModelCenter.Etc.IsNotifyOpenChallengeMode = true;
        ModelCenter.Player.AddDrone(102);
        ModelCenter.Inventory.AddGoods([new() { Type = eGoodsType.Paint, Cnt = 1 }]);
        ModelCenter.Guide.SetGuideHelper(eGuideHelperType.Quest, 1);
        ModelCenter.Guide.SaveGuideHelperList();
        Play.EnterBattle(new BattleOrder(GameConfig.BattleModeId_NormalBattleRoyal, 1, [new Entrant(Play.PlayerId)]));
        // The run ends without leaving the battle first, so what it would have brought is still
        // pending.
        EndRun();
    }
}
