/*
 * Invites a robot by chat and watches at the match server what it does in the player's rooms. The
 * constructor makes it a friend first, by a web request and then a chat message, because a robot
 * that is no friend answers Busy. Tell and Invite read the robot's answer from the chat
 * connection, and Await reads its deeds from the host's. Both go through PassUntilHeard, which
 * moves the game's clock until something has arrived.
 */
using TolvanMatch;

namespace Server.Tests;

/// <summary>A robot that has become the player's friend, and comes into his rooms when he invites it.</summary>
public sealed class RobotGuestTests : RoomTest
{
    readonly SocketPlayer<Protocol> host;
    readonly SocketPlayer<TolvanChat.Protocol> chat;
    readonly int robot;

    public RobotGuestTests()
    {
        robot = Tables.Robot.Rows[0].Id;
        host = EnterMatchServer(Me);
        chat = EnterChatServer(Me);
        Ask<TolvanGame.FriendGameAskRes>(new TolvanGame.FriendGameAskReq { FriendPlayerId = robot });
        // The robot answers the chat message with true, which must have happened before it can be
        // invited.
        Assert.Equal(true, Tell(robot, new(ChatProtocolType.GameFriendAskReq)));
    }

    [Fact]
    public void ItComesToItsFriendsPartyAloneGreetsAndGetsReady()
    {
        var stranger = Tables.Robot.Rows[1].Id;
        var party = host.Ask<TeamRoomEnterA>(NewParty).RoomCode;
        // Three things are needed for a Yes: the robot is a friend, the room exists, and the robot
        // is not in a room already. The last call of this test checks the third.
        Assert.Equal(eResInviteResult.Busy, Invite(stranger, eInviteType.TeamPlay, party));
        Assert.Equal(eResInviteResult.Busy, Invite(robot, eInviteType.TeamPlay, "AAAAAA"));
        Assert.Equal(eResInviteResult.Yes, Invite(robot, eInviteType.TeamPlay, party));
        Assert.Equal(robot, host.Receive<TeamRoomEnter>().PlayerMatchInfo.PlayerId);

        // The greeting comes before the readiness, so they must be read in that order.
        Assert.StartsWith(GameConstants.EMOTICON_START, Await<TeamRoomChat>().Text);
        Assert.True(Await<TeamRoomReady>().IsReady);
        Assert.Equal(eResInviteResult.Busy, Invite(robot, eInviteType.TeamPlay, party));
    }

    [Fact]
    public void ItLaysABannedWeaponDownAndFightsWithWhatItHasShownInstead()
    {
        var room = host.Ask<FriendRoomCreateA>(new FriendRoomCreateQ { BattleModeId = Field }).RoomIdx;
        Assert.Equal(eResInviteResult.Yes, Invite(robot, eInviteType.TogetherPlay, $"{room}"));
        var banned = host.Receive<FriendRoomEnter>().PlayerMatchInfo.GearId;
        // The greeting has to be read, or it would be found where the change of weapon is expected
        // below.
        Await<FriendRoomChat>();

        host.Ask<FriendRoomBanEquip>(new FriendRoomBanEquipQ { BanEquips = [banned] });
        // The robot still holds the banned weapon, so the start has to wait until it has shown
        // another.
        Refuse(host, Result.FriendRoomBanEquip, new FriendRoomStartQ());
        var shown = Await<FriendRoomChange>().GearId;
        Assert.NotEqual(banned, shown);

        Servers.Battles.Visit(host.Ask<MatchOK>(new FriendRoomStartQ()).BattleIdx, battle =>
        {
            var fighter = battle.Heroes.Single(hero => hero.IsBot).Record;
            // The robot fights as a bot, with player id 0 but under its own nickname. Single also
            // demands that it is the one bot in the battle.
            Assert.Equal((0, Tables.Robot.GetData(robot)!.Nickname), (fighter.PlayerId, fighter.PlayerIconInfo!.Nickname));
            Assert.Contains(fighter.EquipInfos!, item => item.Id == shown);
        });
    }

    /// <summary>The next that the host hears, some seconds later on the game's clock.</summary>
    T Await<T>()
    {
        PassUntilHeard(host);
        return host.Receive<T>();
    }

    /// <returns>What it answers after some seconds of the game's clock.</returns>
    object? Tell(long to, CustomChatCommand command)
    {
        chat.Send(new TolvanChat.MsgToUserQ { ToPlayerId = to, Msg = command.ToText() });
        PassUntilHeard(chat);
        // The answer has no fixed type: it is true for a friend request and an InviteRoomRes for
        // an invitation, so the caller compares or casts it.
        return CustomChatCommand.Parse(chat.Receive<TolvanChat.MsgToUser>().Msg!).serializeObj;
    }

    /// <summary>The robot may form its intention only after its last news has come, so the clock runs on meanwhile.</summary>
    void PassUntilHeard<T>(SocketPlayer<T> player) where T : class, IUnionMember
    {
        for (var waits = 0; !player.Stream.DataAvailable; Thread.Sleep(10))
        {
            // Each round sleeps ten milliseconds and moves the clock by one second. The test thus
            // gives up after some thirty real seconds, or 3000 seconds of the game.
            Assert.InRange(waits++, 0, 3000);
            Pass(TimeSpan.FromSeconds(1));
        }
    }

    eResInviteResult Invite(long to, eInviteType type, string? code) =>
        ((InviteRoomRes)Tell(to, new(ChatProtocolType.InviteRoomReq, new InviteRoomReq(type, code)))!).result;
}
