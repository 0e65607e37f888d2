/*
 * Plays friend rooms over sockets against the match server, reading what comes back to each
 * member. xunit builds a new instance for each test, so the constructor gives each one a fresh
 * room that host leads and guest has entered, with the news of the arrival already read. Ask sends
 * a request and reads its answer, while Send leaves what follows to Receive or HearAll. A player's
 * messages are read in the order they come, so the readings must follow the order of the server's
 * news. Waiting is done by moving the game's clock with Pass, not by sleeping.
 */
using TolvanMatch;

namespace Server.Tests;

/// <summary>A room of friends, with its leader and one guest.</summary>
public sealed class FriendRoomTests : RoomTest
{
    const int Teams = GameConstants.BattleModeId_TogetherTeamPlay;
    const int TempleWithBots = GameConstants.BattleModeId_TogetherSinglePlay_AncientTemple_AI;
    /// <summary>
    /// Whoever stands here does not fight: with the members at 12 and 13 a start is refused for
    /// want of players. Slot 16 is refused altogether.
    /// </summary>
    const int ObserversPlace = 12;

    readonly SocketPlayer<Protocol> host;
    readonly SocketPlayer<Protocol> guest;
    readonly SocketPlayer<Protocol>[] both;
    /// <summary>
    /// Kept so that tests can come back to the same room. It claims gear 999 each time, which the
    /// server replaces with the guest's own weapon.
    /// </summary>
    readonly FriendRoomEnterQ ticket;
    readonly FriendRoomEnterA view;

    /// <summary>
    /// Searched anew at each reading, but the first match in an unchanged list is the same one, so
    /// a request and the check of its news agree.
    /// </summary>
    int AnotherWeapon => Tables.Equipment.GetGearList().First(weapon => weapon.Id != OwnWeapon).Id;

    public FriendRoomTests()
    {
        // The elements are evaluated from left to right, so the host connects first and both holds
        // the same two objects as the fields.
        both = [host = EnterMatchServer(), guest = EnterMatchServer()];
        var room = host.Ask<FriendRoomCreateA>(new FriendRoomCreateQ { BattleModeId = Field, AiSelect = 1 });
        ticket = new FriendRoomEnterQ { RoomIdx = room.RoomIdx, GearId = 999 };
        view = guest.Ask<FriendRoomEnterA>(ticket);
        // The host has to read the arrival here, or it would be the first message that each test
        // finds. The claimed 999 must already have become OwnWeapon.
        var arrival = host.Receive<FriendRoomEnter>().PlayerMatchInfo;
        Assert.Equal((guest.Id, OwnWeapon), (arrival.PlayerId, arrival.GearId));
    }

    [Fact]
    public void EverybodySeesTheSameRoom()
    {
        // Both bounds are included, so 99999 is never the number of a room, and other tests use it
        // for one that does not exist.
        Assert.InRange(ticket.RoomIdx, 10000, 99998);
        Assert.Equal(host.Id, view.BossPlayerId);
        // The creator holds slot 0 and the next to enter gets slot 1. The cast makes the slot an
        // int, so that the tuples compare.
        Assert.Equal([(host.Id, 0), (guest.Id, 1)], view.PlayerMatchInfos!.Select(each => (each.PlayerId, (int)each.SlotPos)));

        // A claim to other gear reaches nobody.
        guest.Send(new FriendRoomChangeQ { GearId = 999 });
        // The sender hears his own change too, and what he hears is OwnWeapon, not the 999 he
        // asked for.
        HearAll<FriendRoomChange>(both, news => Assert.Equal(OwnWeapon, news.GearId));

        // The asker first gets an answer of his own and then, like the host, the news for the
        // whole room. Ask takes the first away, so that HearAll finds the second.
        guest.Ask<FriendRoomSlotChangeReqA>(new FriendRoomSlotChangeReqQ { SlotPos = ObserversPlace });
        HearAll<FriendRoomSlotChangeRes>(both, news => Assert.Equal(ObserversPlace, news.PlayerIDSlots![guest.Id]));
        guest.Send(new FriendRoomChatQ { Text = "ready" });
        HearAll<FriendRoomChat>(both, line => Assert.Equal((guest.Id, "ready"), (line.PlayerId, line.Text)));

        host.Send(new FriendRoomBanEquipQ { BanEquips = [AnotherWeapon] });
        HearAll<FriendRoomBanEquip>(both, news => Assert.Equal([AnotherWeapon], news.BanEquips!));
    }

    [Fact]
    public void TheBattleIsAsTheLeaderWantsItAndTheRoomOutlastsIt()
    {
        // The guest leaves slot 1 so that his return after the battle can show whether slot 12 was
        // kept for him.
        guest.Ask<FriendRoomSlotChangeReqA>(new FriendRoomSlotChangeReqQ { SlotPos = ObserversPlace });
        HearAll<FriendRoomSlotChangeRes>(both);
        // Three requests go out before any news is read. The news waits at both players in the
        // order of sending, so the three readings below must keep that order.
        host.Send(new FriendRoomAiSelectQ { AiSelect = 3 });
        host.Send(new FriendRoomGearLvFixQ { GearLvFix = 1 });
        host.Send(new FriendRoomBattleModeQ { BattleModeId = TempleWithBots });
        HearAll<FriendRoomAiSelect>(both, news => Assert.Equal(3, news.AiSelect));
        HearAll<FriendRoomGearLvFix>(both, news => Assert.Equal(1, news.GearLvFix));
        HearAll<FriendRoomBattleMode>(both, news => Assert.Equal(TempleWithBots, news.BattleModeId));

        host.Send(new FriendRoomStartQ());
        var battleIdx = host.Receive<MatchOK>().BattleIdx;
        Assert.Equal(battleIdx, guest.Receive<MatchOK>().BattleIdx);
        Servers.Battles.Visit(battleIdx, battle =>
        {
            // Two people are in the room, so bots must make up the twelve.
            Assert.Equal(12, battle.Heroes.Count);
            // GearLvFix 1 puts the items of all heroes at level 15, bots included.
            Assert.All(battle.Heroes, hero => Assert.All(hero.Record.EquipInfos!, item => Assert.Equal(15, item.Lv)));
        });

        // Nobody comes to it, so it is soon over.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            // Each try moves the game's clock by one second, while the limit of thirty seconds
            // below is real time. SpinUntil returns false when that runs out, and the assertion
            // fails.
            Pass(TimeSpan.FromSeconds(1));
            return !Servers.Battles.IsRunning(battleIdx);
        }, TimeSpan.FromSeconds(30)));

        // Who returns first leads until the leader is back, and everybody finds his position free.
        var room = guest.Ask<FriendRoomEnterA>(ticket);
        // The mode, the bots' setting and the level rule chosen before the battle still hold,
        // though the room now has another leader.
        Assert.Equal((guest.Id, TempleWithBots, 3, 1), (room.BossPlayerId, room.BattleModeId, room.AiSelect, room.GearLvFix));
        room = host.Ask<FriendRoomEnterA>(ticket);
        // The list follows the order of return: the guest with 12 comes first, then the host with
        // 0.
        Assert.Equal([ObserversPlace, 0], room.PlayerMatchInfos!.Select(each => (int)each.SlotPos));
        // The guest hears of the host's entry first and then of the new leader. The second news
        // comes as a FriendRoomLeave, which is read here just for its BossPlayerId.
        guest.Receive<FriendRoomEnter>();
        Assert.Equal((host.Id, host.Id), (room.BossPlayerId, guest.Receive<FriendRoomLeave>().BossPlayerId));
    }

    [Fact]
    public void WhoIsCutOffHasLeftAndAnEmptyRoomWaitsForFiveMinutes()
    {
        // Closing the connection sends no leave request, yet the guest must hear of a departure
        // that makes him the leader.
        host.Dispose();
        var departure = guest.Receive<FriendRoomLeave>();
        Assert.Equal((host.Id, guest.Id), (departure.LeavePlayerId, departure.BossPlayerId));

        guest.Ask<FriendRoomLeaveA>(new FriendRoomLeaveQ());
        // Four minutes empty leave the room open. The short visit ends that wait, and six minutes
        // after it the number leads nowhere, so the limit lies between the two.
        Pass(TimeSpan.FromMinutes(4));
        Assert.Equal(Result.OK, guest.Ask<FriendRoomEnterA>(ticket).Result);
        guest.Ask<FriendRoomLeaveA>(new FriendRoomLeaveQ());
        Pass(TimeSpan.FromMinutes(6));
        Assert.Equal(Result.MatchFriendRoomNull, guest.Ask<FriendRoomEnterA>(ticket).Result);
    }

    [Fact]
    public void WhoOpensRoomAfterRoomKeepsOnlyTheLast()
    {
        // Two newcomers are used, so that the room of host and guest stays out of the count.
        var (builder, visitor) = (EnterMatchServer(), EnterMatchServer());
        // ToList sends the ten requests now, before the visitor tries the first number.
        var numbers = Enumerable.Range(0, 10)
            .Select(_ => builder.Ask<FriendRoomCreateA>(new FriendRoomCreateQ { BattleModeId = Field }).RoomIdx)
            .ToList();

        var open = numbers.FindAll(number =>
        {
            // Five numbers may be tried at once and then one a second. Without this pause the
            // later tries would be refused even where the room is open.
            Pass(TimeSpan.FromSeconds(1));
            return visitor.Ask<FriendRoomEnterA>(new FriendRoomEnterQ { RoomIdx = number }).Result == Result.OK;
        });
        // Of the rooms 0 to 9, those at 6 to 9 can still be entered and the first six are gone.
        // FindAll keeps the order, so the lists compare one by one.
        Assert.Equal(numbers[^4..], open);
    }

    [Fact]
    public void WhoIsSentAwayStaysOutUntilTheLeaderInvitesHimAgain()
    {
        // The web sessions are kept because the same two people must later appear on the chat
        // server as well.
        var (leader, outcast) = (Connect().Join(), Connect().Join());
        var (room, visitor) = (EnterMatchServer(leader), EnterMatchServer(outcast));
        var number = room.Ask<FriendRoomCreateA>(new FriendRoomCreateQ { BattleModeId = Field }).RoomIdx;
        Assert.Equal(Result.OK, Enter(visitor, number));
        room.Receive<FriendRoomEnter>();
        // The news of the dismissal serves as the leader's answer, and the visitor gets his own
        // copy, which must be read before his next try.
        room.Ask<FriendRoomKickOut>(new FriendRoomKickOutQ { KickOutPlayerId = outcast.Id });
        visitor.Receive<FriendRoomKickOut>();

        // The outcast invites himself, which must not open the door. He gets the same answer as
        // for a room that does not exist.
        Invite(outcast);
        Assert.Equal(Result.MatchFriendRoomNull, Enter(visitor, number));
        Invite(leader);
        Assert.Equal(Result.OK, Enter(visitor, number));

        void Invite(WebSession by)
        {
            var invitation = new CustomChatCommand(ChatProtocolType.InviteRoomReq, new InviteRoomReq(eInviteType.TogetherPlay, $"{number}"));
            var chat = EnterChatServer(by);
            chat.Send(new TolvanChat.MsgToUserQ { ToPlayerId = outcast.Id, Msg = invitation.ToText() });
            // The message brings its sender no answer to wait for. The pong comes after it on the
            // same connection, so by then the invitation has been dealt with, and whatever is read
            // before the pong is dropped.
            chat.Send(new TolvanChat.Ping());
            while (chat.Receive() is not TolvanChat.Pong)
            {
            }
        }
    }

    [Fact]
    public void FiveNumbersMayBeTriedAtOnceAndThenOneASecond()
    {
        var guesser = EnterMatchServer();
        // A newcomer has his full allowance, and these five misses use it up.
        Assert.All(Enumerable.Range(0, 5), _ => Assert.Equal(Result.MatchFriendRoomNull, Enter(guesser, 99999)));
        // The sixth try names a room that is open and still gets the answer for a missing one. One
        // second later the same number lets him in.
        Assert.Equal(Result.MatchFriendRoomNull, Enter(guesser, ticket.RoomIdx));
        Pass(TimeSpan.FromSeconds(1));
        Assert.Equal(Result.OK, Enter(guesser, ticket.RoomIdx));
    }

    [Fact]
    public void AStrangerOpensNoRoomForAnotherModeAndSpeaksInNone()
    {
        var stranger = EnterMatchServer();
        Refuse(stranger, Result.MatchRoomMemberNo, new FriendRoomChatQ { Text = "hello" });
        // IsTeam and the mode must fit together: a team room in a mode for single players is
        // refused, and so is the team mode without IsTeam. The third mode is not open to friend
        // rooms.
        Refuse(stranger, Result.CheckDataBattleMode,
            new FriendRoomCreateQ { BattleModeId = Field, IsTeam = true },
            new FriendRoomCreateQ { BattleModeId = Teams },
            new FriendRoomCreateQ { BattleModeId = GameConstants.BattleModeId_TogetherSinglePlay_Lego });
        Assert.Equal(Result.MatchFriendRoomNull, stranger.Ask<FriendRoomEnterA>(new FriendRoomEnterQ { RoomIdx = 99999 }).Result);
    }

    [Fact]
    public void ARefusalChangesNothingAndNobodyElseHearsOfIt()
    {
        var everyWeapon = Tables.Equipment.GetGearList().ConvertAll(weapon => weapon.Id);

        // These are the leader's rights, so the guest is refused whatever the request holds.
        Refuse(guest, Result.MatchBossPlayerId, new FriendRoomStartQ(), new FriendRoomKickOutQ { KickOutPlayerId = host.Id },
            new FriendRoomAiSelectQ(), new FriendRoomGearLvFixQ(), new FriendRoomBanEquipQ(),
            new FriendRoomBattleModeQ { BattleModeId = TempleWithBots });
        // Slot 0 is the host's and 16 does not exist, and both get the same code. The guest's own
        // slot 1 has a code of its own.
        Refuse(guest, Result.FriendRoomSlotPos,
            new FriendRoomSlotChangeReqQ { SlotPos = 0 }, new FriendRoomSlotChangeReqQ { SlotPos = 16 });
        Refuse(guest, Result.FriendRoomSlotPosSame, new FriendRoomSlotChangeReqQ { SlotPos = 1 });
        Refuse(guest, Result.ChatTextIsNullOrEmpty, new FriendRoomChatQ(), new FriendRoomMsgQ());
        Refuse(guest, Result.ChatTextByteLimit, new FriendRoomChatQ { Text = new('a', 2000) });
        // The guest is in a friend room, but that does not make him a member of a party.
        Refuse(guest, Result.MatchRoomMemberNo, new TeamRoomBattleModeQ());

        Refuse(host, Result.MatchKickOutPlayerIdMe, new FriendRoomKickOutQ { KickOutPlayerId = host.Id });
        // Me has not entered this room, so there is nobody to send away.
        Refuse(host, Result.MatchKickOutPlayerId, new FriendRoomKickOutQ { KickOutPlayerId = Me.Id });
        Refuse(host, Result.DataAiCharacterSelectionNull, new FriendRoomAiSelectQ { AiSelect = 4 });
        Refuse(host, Result.CheckDataBattleMode, new FriendRoomBattleModeQ { BattleModeId = Teams });
        // Banning the whole list would leave nothing to fight with. The id 1 is refused with the
        // same code.
        Refuse(host, Result.FriendRoomBanEquip,
            new FriendRoomBanEquipQ { BanEquips = everyWeapon }, new FriendRoomBanEquipQ { BanEquips = [1] });

        foreach (var _ in Enumerable.Range(0, 13))
        {
            // Thirteen lines pass without the clock moving, and the fourteenth is refused. Reading
            // them at both players also shows that none of the refusals above left news behind,
            // for it would come first.
            host.Send(new FriendRoomChatQ { Text = "next" });
            HearAll<FriendRoomChat>(both);
        }

        Refuse(host, Result.ChatToChannelCountTime, new FriendRoomChatQ { Text = "one too many" });
    }

    [Fact]
    public void NoBattleStartsWithABannedWeaponWithoutAFighterOrWithoutASecondTeam()
    {
        // The host takes the news as his answer, while the guest's copy waits until it is read
        // below. Both carry the banned weapon, so the start is refused.
        host.Ask<FriendRoomBanEquip>(new FriendRoomBanEquipQ { BanEquips = [OwnWeapon] });
        Refuse(host, Result.FriendRoomBanEquip, new FriendRoomStartQ());
        guest.Receive<FriendRoomBanEquip>();

        for (var place = 0; place < both.Length; place++)
        {
            // The host goes to 12 and the guest to 13, which leaves no fighter. The sum is an int
            // and needs the cast to the slot's type.
            both[place].Ask<FriendRoomSlotChangeReqA>(new FriendRoomSlotChangeReqQ { SlotPos = (sbyte)(ObserversPlace + place) });
            HearAll<FriendRoomSlotChangeRes>(both);
        }

        // The ban still stands, but the refusal is now for the missing fighters.
        Refuse(host, Result.MatchPlayerCnt0, new FriendRoomStartQ());

        var loneLeader = EnterMatchServer();
        // A team room with one person in it has one team at most, so its start is refused. It
        // takes no setting for bots either.
        loneLeader.Ask<FriendRoomCreateA>(new FriendRoomCreateQ { BattleModeId = Teams, IsTeam = true });
        Refuse(loneLeader, Result.CheckDataBattleMode, new FriendRoomAiSelectQ());
        Refuse(loneLeader, Result.MatchFriendTeamCount, new FriendRoomStartQ());
    }

    /// <summary>
    /// Success and refusal both come as a FriendRoomEnterA, so the result can be compared directly.
    /// Refuse would not do here, as it expects a ReqError.
    /// </summary>
    static Result Enter(SocketPlayer<Protocol> player, int number) =>
        player.Ask<FriendRoomEnterA>(new FriendRoomEnterQ { RoomIdx = number }).Result;
}
