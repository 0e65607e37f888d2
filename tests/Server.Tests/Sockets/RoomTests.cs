/*
 * Leads players through friend rooms, parties, arena rooms and a robot's visits on the match
 * server. Each test connects its own players, and most of them are closed by using declarations
 * when it ends. HearAll takes one message from each member, GetReady builds on it for parties, and
 * Refuse checks requests that must end in a ReqError. Since nothing may be skipped, each test has
 * to read all news that comes before the message it wants. Time passes when the test moves the
 * clock.
 */
using TolvanMatch;

namespace Server.Tests;

/// <summary>
/// Who hears what in the match server's rooms. Each message is read in turn, so one that went astray fails the next reading.
/// </summary>
public sealed class RoomTests : ServerTest
{
    const int OwnWeapon = GameConstants.DefaultWeaponId;
    const int Field = GameConstants.BattleModeId_TogetherSinglePlay_OverField;
    const int Teams = GameConstants.BattleModeId_TogetherTeamPlay;
    const int TempleWithBots = GameConstants.BattleModeId_TogetherSinglePlay_AncientTemple_AI;

    [Fact]
    public void AFriendRoomShowsEverybodyTheSameAndOutlastsItsBattle()
    {
        using SocketPlayer<Protocol> host = EnterMatchServer(), guest = EnterMatchServer(), late = EnterMatchServer();
        // The third player stays out of the list because he enters only at the end, and hears
        // nothing until then.
        SocketPlayer<Protocol>[] both = [host, guest];
        var deed = host.Ask<FriendRoomCreateA>(new FriendRoomCreateQ { BattleModeId = Field, AiSelect = 1 });
        // The ticket is used again after the battle and by the late player. Its claim to gear 999
        // must not be believed.
        var ticket = new FriendRoomEnterQ { RoomIdx = deed.RoomIdx, GearId = 999 };
        // Both bounds count as valid, so 99999 can stand for a missing room elsewhere.
        Assert.InRange(deed.RoomIdx, 10000, 99998);

        var room = guest.Ask<FriendRoomEnterA>(ticket);
        // The arrival is the first news for the host and must be read before any that the requests
        // below cause.
        var arrival = host.Receive<FriendRoomEnter>().PlayerMatchInfo;
        // The leader is in slot 0 and the guest in slot 1, the next free one.
        Assert.Equal([(host.Id, 0), (guest.Id, 1)], room.PlayerMatchInfos!.Select(each => (each.PlayerId, (int)each.SlotPos)));
        Assert.Equal((host.Id, guest.Id, OwnWeapon), (room.BossPlayerId, arrival.PlayerId, arrival.GearId));

        // A claim to other gear reaches nobody.
        guest.Send(new FriendRoomChangeQ { GearId = 999 });
        HearAll<FriendRoomChange>(both, news => Assert.Equal(OwnWeapon, news.GearId));

        // Slot 12 is kept through the battle, which the end of this test checks. The guest gets
        // his own answer first and then the news that goes to both.
        guest.Ask<FriendRoomSlotChangeReqA>(new FriendRoomSlotChangeReqQ { SlotPos = 12 });
        HearAll<FriendRoomSlotChangeRes>(both, news => Assert.Equal(12, news.PlayerIDSlots![guest.Id]));
        guest.Send(new FriendRoomChatQ { Text = "ready" });
        HearAll<FriendRoomChat>(both, line => Assert.Equal((guest.Id, "ready"), (line.PlayerId, line.Text)));

        // The ban must spare OwnWeapon, which both players carry. A start with a banned weapon in
        // the room is refused.
        var banned = Tables.Equipment.GetGearList().First(weapon => weapon.Id != OwnWeapon).Id;
        // Four requests are sent in one go. Their news waits at each player in the order of
        // sending, so the four readings below must not change places.
        host.Send(new FriendRoomAiSelectQ { AiSelect = 3 });
        host.Send(new FriendRoomGearLvFixQ { GearLvFix = 1 });
        host.Send(new FriendRoomBattleModeQ { BattleModeId = TempleWithBots });
        host.Send(new FriendRoomBanEquipQ { BanEquips = [banned] });
        HearAll<FriendRoomAiSelect>(both, news => Assert.Equal(3, news.AiSelect));
        HearAll<FriendRoomGearLvFix>(both, news => Assert.Equal(1, news.GearLvFix));
        HearAll<FriendRoomBattleMode>(both, news => Assert.Equal(TempleWithBots, news.BattleModeId));
        HearAll<FriendRoomBanEquip>(both, news => Assert.Equal([banned], news.BanEquips!));

        host.Send(new FriendRoomStartQ());
        var battleIdx = host.Receive<MatchOK>().BattleIdx;
        // The guest has done nothing for the start and still gets the same battle as the leader.
        Assert.Equal(battleIdx, guest.Receive<MatchOK>().BattleIdx);
        Servers.Battles.Visit(battleIdx, battle =>
        {
            // With two people in the room, bots must fill the battle up to twelve.
            Assert.Equal(12, battle.Heroes.Count);
            // This is the effect of GearLvFix 1: the items of all heroes stand at level 15.
            Assert.All(battle.Heroes, hero => Assert.All(hero.Record.EquipInfos!, item => Assert.Equal(15, item.Lv)));
        });

        // Nobody comes to it, so it is soon over.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            // One part in 86400 of a day is one second. The clock moves this far at each try,
            // while the thirty seconds below are real time.
            PassDays(1.0 / 86400);
            return !Servers.Battles.IsRunning(battleIdx);
        }, TimeSpan.FromSeconds(30)));

        // Who returns first leads, and everybody finds his position free.
        room = guest.Ask<FriendRoomEnterA>(ticket);
        // The guest leads because he is back first, and he finds the mode, the bots' setting and
        // the level rule as the former leader left them.
        Assert.Equal((guest.Id, TempleWithBots, 3, 1), (room.BossPlayerId, room.BattleModeId, room.AiSelect, room.GearLvFix));
        room = host.Ask<FriendRoomEnterA>(ticket);
        guest.Receive<FriendRoomEnter>();
        // The order is that of the return, so the guest's 12 comes before the host's 0. Neither
        // was given a new slot.
        Assert.Equal([12, 0], room.PlayerMatchInfos!.Select(each => (int)each.SlotPos));

        // A drop is a leave, and the room waits for five minutes.
        guest.Dispose();
        // The guest sent no leave request, but the host hears the same news as if he had, and
        // leads from now on.
        var departure = host.Receive<FriendRoomLeave>();
        Assert.Equal((guest.Id, host.Id), (departure.LeavePlayerId, departure.BossPlayerId));
        host.Ask<FriendRoomLeaveA>(new FriendRoomLeaveQ());
        // Four parts in 1440 of a day are four minutes, less than the room waits when it is empty.
        PassDays(4.0 / 1440);
        late.Ask<FriendRoomEnterA>(ticket);
        late.Ask<FriendRoomLeaveA>(new FriendRoomLeaveQ());
        // The late player's visit ended the first wait, so the room is given six full minutes
        // here, more than the five it has.
        PassDays(6.0 / 1440);
        Assert.Equal(Result.MatchFriendRoomNull, late.Ask<FriendRoomEnterA>(ticket).Result);
    }

    [Fact]
    public void WhoOpensRoomAfterRoomKeepsOnlyTheLast()
    {
        using SocketPlayer<Protocol> host = EnterMatchServer(), guest = EnterMatchServer();
        // The list is filled before the first number is tried, so all ten rooms have been opened
        // by then.
        var numbers = Enumerable.Range(0, 10)
            .Select(_ => host.Ask<FriendRoomCreateA>(new FriendRoomCreateQ { BattleModeId = Field }).RoomIdx)
            .ToList();

        var open = numbers.FindAll(number => guest.Ask<FriendRoomEnterA>(new FriendRoomEnterQ { RoomIdx = number }).Result == Result.OK);
        // Ten rooms have the places 0 to 9, and those at 6 to 9 are still open. FindAll keeps the
        // order of opening, so the two lists must match one by one.
        Assert.Equal(numbers[^4..], open);
    }

    [Fact]
    public void APartySearchesOnceAllAreReadyAndNobodyLeavesItHangingWhenHeGoes()
    {
        using SocketPlayer<Protocol> host = EnterMatchServer(), guest = EnterMatchServer(), rival = EnterMatchServer();
        SocketPlayer<Protocol>[] both = [host, guest];
        var code = host.Ask<TeamRoomEnterA>(NewParty).RoomCode!;
        var ticket = new TeamRoomEnterQ { RoomCode = $" {code[..3].ToLowerInvariant()} {code[3..]}", NeedCreate = true };
        // NeedCreate is set, yet no new party arises: the code is recognised despite the blanks
        // and small letters, and the host is named as leader.
        Assert.Equal(host.Id, guest.Ask<TeamRoomEnterA>(ticket).BossPlayerId);
        host.Receive<TeamRoomEnter>();
        Assert.Equal(2, Servers.Presence.InTeamRoom.Count);

        // The answer goes to the guest alone and the news to both. The list of items may hold more
        // than the weapon, so the check is that OwnWeapon is among them.
        guest.Ask<TeamRoomChangeA>(new TeamRoomChangeQ { EquipInfos = [new() { Id = 999 }] });
        HearAll<TeamRoomChange>(both, news => Assert.Contains(news.EquipInfos!, item => item.Id == OwnWeapon));
        GetReady(host, both);
        // With the host ready and the guest not, no search begins. The second readiness is the one
        // that starts it, so the start is read after this.
        GetReady(guest, both);
        HearAll<TeamRoomMatchStart>(both);

        guest.Ask<TeamRoomMatchCancelA>(new TeamRoomMatchCancelQ());
        HearAll<TeamRoomMatchCancel>(both, news => Assert.Equal(guest.Id, news.DoPlayerId));
        // The host stays ready when the guest cancels, so one GetReady is enough for the second
        // search.
        GetReady(guest, both);
        HearAll<TeamRoomMatchStart>(both);

        // The guest is cut off during the search, so the host must get ready anew.
        guest.Dispose();
        // The order matters to the host's readings: first the search ends, then the guest is gone,
        // and last the host's own readiness is taken back.
        Assert.Equal(guest.Id, host.Receive<TeamRoomMatchCancel>().DoPlayerId);
        Assert.Equal(host.Id, host.Receive<TeamRoomLeave>().BossPlayerId);
        Assert.False(host.Receive<TeamRoomReady>().IsReady);

        // A second party that searches becomes the other side, and each finds back to its own room.
        rival.Ask<TeamRoomEnterA>(NewParty);
        foreach (var leader in new[] { host, rival })
        {
            // Each leader is alone in his party, so he is the one to hear the news, and his
            // readiness alone starts the search.
            GetReady(leader, [leader]);
            leader.Receive<TeamRoomMatchStart>();
        }

        var battleIdx = host.Receive<MatchOK>().BattleIdx;
        Assert.Equal(battleIdx, rival.Receive<MatchOK>().BattleIdx);
        Servers.Battles.Visit(battleIdx, battle =>
        {
            // One seat on each side. The teams are sorted, as it does not matter which party
            // became which.
            Assert.Equal([1, 2], battle.Seats.Select(seat => (int)seat.Hero!.Team).Order());
            // The code travels with the player, so that he can go back to his own party
            // afterwards.
            Assert.Equal(code, battle.Seats.Single(seat => seat.Entrant.PlayerId == host.Id).Entrant.RoomCode);
        });
        // Whoever has gone into the battle no longer counts as being in a party.
        Assert.Empty(Servers.Presence.InTeamRoom);
    }

    [Fact]
    public void ADuellistSearchesAloneAndFightsInTheSetThatHeChose()
    {
        const byte Set = 2;
        using var duellist = EnterMatchServer(Me);
        // With the starting league the arena is closed. The refusal comes in the usual answer, so
        // it is read from Result.
        Assert.Equal(Result.CheckDataBattleMode, duellist.Ask<ArenaRoomEnterA>(NewArena).Result);

        // The league is raised on the stored account while the player stays connected, and the
        // next request already counts it.
        Arrange(player => player.Account.League.League = (byte)Tables.Factors.BattleclashAvailableLeague);
        var own = duellist.Ask<ArenaRoomEnterA>(NewArena).PlayerMatchInfos!.Single();
        // The arena record is dated by the day of the game's clock, without the time.
        Assert.Equal((Me.Id, Start.Date), (own.PlayerId, own.PlayerArenaInfo!.DayDate));

        // The news of the chosen set serves as the answer, and there is nobody else in the room to
        // hear it.
        Assert.Equal(Set, duellist.Ask<ArenaRoomArmorSet>(new ArenaRoomArmorSetQ { ArenaArmorSetId = Set }).ArenaArmorSetId);
        duellist.Ask<ArenaRoomReadyA>(new ArenaRoomReadyQ { IsReady = true });
        // After the answer the player hears his own readiness as news, and then the start of the
        // search, as he is alone.
        duellist.Receive<ArenaRoomReady>();
        duellist.Receive<ArenaRoomMatchStart>();
        // Eleven seconds pass without a rival, after which the battle starts all the same.
        PassDays(11.0 / 86400);
        Servers.Battles.Visit(duellist.Receive<MatchOK>().BattleIdx, battle =>
        {
            var set = Tables.ArenaArmorSet.GetData(Set)!;
            // The found ids are sorted, so the expected ones must stand in rising order too: the
            // weapon first, then the three pieces of the set.
            Assert.Equal([OwnWeapon, set.EquipmentId1, set.EquipmentId2, set.EquipmentId3],
                battle.Seats.Single().Hero!.Record.EquipInfos!.Select(item => item.Id).Order());
            // One seat but two heroes, so the opponent is not a player.
            Assert.Equal(2, battle.Heroes.Count);
        });
    }

    [Fact]
    public void ARobotComesToItsFriendGreetsGetsReadyAndFightsInItsOwnGear()
    {
        var (robot, stranger) = (Tables.Robot.Rows[0].Id, Tables.Robot.Rows[1].Id);
        using var host = EnterMatchServer(Me);
        using var chat = new SocketPlayer<TolvanChat.Protocol>(Servers.Chat);
        // Signing in must come first on this connection, because its answer carries the key that
        // the later messages need.
        chat.TakeKey(chat.Ask<TolvanChat.AuthA>(new TolvanChat.AuthQ { Suid = Me.Id, AccountPass = Me.Pass }).RemoteKey);
        // Friendship takes two steps: the web request records it and the chat message has the
        // robot agree. The invitations below depend on both.
        Ask<TolvanGame.FriendGameAskRes>(new TolvanGame.FriendGameAskReq { FriendPlayerId = robot });
        Assert.Equal(true, Tell(robot, new(ChatProtocolType.GameFriendAskReq)));

        var party = host.Ask<TeamRoomEnterA>(NewParty).RoomCode;
        // A robot that is no friend declines, and so does a friend who is given an unknown code.
        Assert.Equal(eResInviteResult.Busy, Invite(stranger, eInviteType.TeamPlay, party));
        Assert.Equal(eResInviteResult.Busy, Invite(robot, eInviteType.TeamPlay, "AAAAAA"));
        Assert.Equal(eResInviteResult.Yes, Invite(robot, eInviteType.TeamPlay, party));
        Assert.Equal(robot, host.Receive<TeamRoomEnter>().PlayerMatchInfo.PlayerId);
        // The robot greets and gets ready after a short while on the game's clock. Without this
        // wait neither message would come.
        Wait(2);
        Assert.StartsWith(GameConstants.EMOTICON_START, host.Receive<TeamRoomChat>().Text);
        Assert.True(host.Receive<TeamRoomReady>().IsReady);
        // The robot is already in the party, so a second invitation finds it busy.
        Assert.Equal(eResInviteResult.Busy, Invite(robot, eInviteType.TeamPlay, party));
        // The host gives up the party before he opens a friend room.
        host.Ask<TeamRoomLeaveA>(new TeamRoomLeaveQ());

        // In a friend room it lays a banned weapon down, and fights with what it has shown instead.
        var room = host.Ask<FriendRoomCreateA>(new FriendRoomCreateQ { BattleModeId = Field }).RoomIdx;
        Assert.Equal(eResInviteResult.Yes, Invite(robot, eInviteType.TogetherPlay, $"{room}"));
        var banned = host.Receive<FriendRoomEnter>().PlayerMatchInfo.GearId;
        Wait(2);
        // The greeting is read so that it is not found in place of the change of weapon.
        host.Receive<FriendRoomChat>();
        host.Ask<FriendRoomBanEquip>(new FriendRoomBanEquipQ { BanEquips = [banned] });
        // At this moment the robot still carries the banned weapon. Three seconds later it has
        // shown another, and the same request starts the battle.
        Assert.Equal(Result.FriendRoomBanEquip, host.Ask<ReqError>(new FriendRoomStartQ()).ReqResult);
        Wait(3);
        var shown = host.Receive<FriendRoomChange>().GearId;
        Assert.NotEqual(banned, shown);
        Servers.Battles.Visit(host.Ask<MatchOK>(new FriendRoomStartQ()).BattleIdx, battle =>
        {
            var fighter = battle.Heroes.Single(hero => hero.IsBot).Record;
            // A robot takes part as a bot, so its player id is 0, and the nickname shows which
            // robot it is.
            Assert.Equal((0, Tables.Robot.GetData(robot)!.Nickname), (fighter.PlayerId, fighter.PlayerIconInfo!.Nickname));
            Assert.Contains(fighter.EquipInfos!, item => item.Id == shown);
        });

        void Wait(int seconds) => Clock.Now = Clock.Now.AddSeconds(seconds);

        object? Tell(long to, CustomChatCommand command)
        {
            chat.Send(new TolvanChat.MsgToUserQ { ToPlayerId = to, Msg = command.ToText() });
            for (var waits = 0; !chat.Stream.DataAvailable; Thread.Sleep(10))
            {
                // A round takes ten milliseconds and moves the clock by one second, so the wait
                // ends in failure after about thirty real seconds.
                Assert.InRange(waits++, 0, 3000);
                Wait(1);
            }

            // What comes back depends on the command: a plain true for friendship, an
            // InviteRoomRes for an invitation.
            return CustomChatCommand.Parse(chat.Receive<TolvanChat.MsgToUser>().Msg!).serializeObj;
        }

        eResInviteResult Invite(long to, eInviteType type, string? code) =>
            ((InviteRoomRes)Tell(to, new(ChatProtocolType.InviteRoomReq, new InviteRoomReq(type, code)))!).result;
    }

    [Fact]
    public void ARefusalChangesNothingAndNobodyElseHearsOfIt()
    {
        var weapons = Tables.Equipment.GetGearList().ConvertAll(weapon => weapon.Id);
        using SocketPlayer<Protocol> host = EnterMatchServer(), guest = EnterMatchServer(), stranger = EnterMatchServer();
        using SocketPlayer<Protocol> partyHost = EnterMatchServer(), partyGuest = EnterMatchServer();
        using var teamHost = EnterMatchServer();

        var room = host.Ask<FriendRoomCreateA>(new FriendRoomCreateQ { BattleModeId = Field }).RoomIdx;
        guest.Ask<FriendRoomEnterA>(new FriendRoomEnterQ { RoomIdx = room });
        // The two leaders read the arrivals here, so that nobody has unread news when the refusals
        // begin.
        host.Receive<FriendRoomEnter>();
        teamHost.Ask<FriendRoomCreateA>(new FriendRoomCreateQ { BattleModeId = Teams, IsTeam = true });
        var party = partyHost.Ask<TeamRoomEnterA>(NewParty).RoomCode;
        partyGuest.Ask<TeamRoomEnterA>(new TeamRoomEnterQ { RoomCode = party });
        partyHost.Receive<TeamRoomEnter>();
        SocketPlayer<Protocol>[] inParty = [partyHost, partyGuest];

        // The stranger is in no room of any kind, so all three kinds of request fail for the same
        // reason.
        Refuse(stranger, Result.MatchRoomMemberNo,
            new FriendRoomChatQ { Text = "hello" }, new TeamRoomKickOutQ(), new ArenaRoomArmorSetQ());
        // A team room needs the team mode and the team mode needs a team room, so either one alone
        // is refused. The third mode is not meant for friend rooms.
        Refuse(stranger, Result.CheckDataBattleMode,
            new FriendRoomCreateQ { BattleModeId = Field, IsTeam = true },
            new FriendRoomCreateQ { BattleModeId = Teams },
            new FriendRoomCreateQ { BattleModeId = GameConstants.BattleModeId_TogetherSinglePlay_Lego });
        // Numbers end at 99998, so this one cannot belong to a room.
        Assert.Equal(Result.MatchFriendRoomNull, stranger.Ask<FriendRoomEnterA>(new FriendRoomEnterQ { RoomIdx = 99999 }).Result);
        Assert.Equal(Result.MatchTeamRoomNull, stranger.Ask<TeamRoomEnterA>(new TeamRoomEnterQ { RoomCode = "AAAAAA" }).Result);

        // All of these are for the leader, and the guest's request is refused before its content
        // matters.
        Refuse(guest, Result.MatchBossPlayerId, new FriendRoomStartQ(), new FriendRoomKickOutQ { KickOutPlayerId = host.Id },
            new FriendRoomAiSelectQ(), new FriendRoomGearLvFixQ(), new FriendRoomBanEquipQ(),
            new FriendRoomBattleModeQ { BattleModeId = TempleWithBots });
        // Slot 0 is taken by the host and 16 lies outside the room. Asking for one's own slot 1 is
        // told apart by another code.
        Refuse(guest, Result.FriendRoomSlotPos,
            new FriendRoomSlotChangeReqQ { SlotPos = 0 }, new FriendRoomSlotChangeReqQ { SlotPos = 16 });
        Refuse(guest, Result.FriendRoomSlotPosSame, new FriendRoomSlotChangeReqQ { SlotPos = 1 });
        Refuse(guest, Result.ChatTextIsNullOrEmpty, new FriendRoomChatQ(), new FriendRoomMsgQ());
        Refuse(guest, Result.ChatTextByteLimit, new FriendRoomChatQ { Text = new('a', 2000) });
        // Being in a friend room does not count as being in a party.
        Refuse(guest, Result.MatchRoomMemberNo, new TeamRoomBattleModeQ());
        Refuse(host, Result.MatchKickOutPlayerIdMe, new FriendRoomKickOutQ { KickOutPlayerId = host.Id });
        // The stranger is connected but not in this room, so he cannot be sent away.
        Refuse(host, Result.MatchKickOutPlayerId, new FriendRoomKickOutQ { KickOutPlayerId = stranger.Id });
        Refuse(host, Result.DataAiCharacterSelectionNull, new FriendRoomAiSelectQ { AiSelect = 4 });
        // The room was opened without IsTeam, so the team mode stays closed to it later as well.
        Refuse(host, Result.CheckDataBattleMode, new FriendRoomBattleModeQ { BattleModeId = Teams });
        // If all weapons could be banned, nobody could fight. An id of 1 gets the same refusal.
        Refuse(host, Result.FriendRoomBanEquip,
            new FriendRoomBanEquipQ { BanEquips = weapons }, new FriendRoomBanEquipQ { BanEquips = [1] });
        // In a team room the setting for bots is refused, and a leader who is alone has no second
        // team to start against.
        Refuse(teamHost, Result.CheckDataBattleMode, new FriendRoomAiSelectQ());
        Refuse(teamHost, Result.MatchFriendTeamCount, new FriendRoomStartQ());

        // The host reads the ban as his answer and the guest reads his copy. Both carry OwnWeapon,
        // so the start is refused.
        host.Ask<FriendRoomBanEquip>(new FriendRoomBanEquipQ { BanEquips = [OwnWeapon] });
        guest.Receive<FriendRoomBanEquip>();
        Refuse(host, Result.FriendRoomBanEquip, new FriendRoomStartQ());
        // Slots 12 and 13 are for onlookers. Both hear of both moves, so two pieces of news are
        // read at each player.
        foreach (var (member, position) in new (SocketPlayer<Protocol>, sbyte)[] { (host, 12), (guest, 13) })
        {
            member.Ask<FriendRoomSlotChangeReqA>(new FriendRoomSlotChangeReqQ { SlotPos = position });
            HearAll<FriendRoomSlotChangeRes>([host, guest]);
        }

        // The banned weapon is still in the room, but now it is the lack of fighters that is
        // reported.
        Refuse(host, Result.MatchPlayerCnt0, new FriendRoomStartQ());

        Refuse(partyGuest, Result.MatchBossPlayerId,
            new TeamRoomKickOutQ { KickOutPlayerId = partyHost.Id }, new TeamRoomBattleModeQ());
        Refuse(partyHost, Result.CheckDataBattleMode, new TeamRoomBattleModeQ { BattleModeId = Field });
        // No search is running yet. Cancelling answers with a result of its own here, and not with
        // a ReqError.
        Assert.Equal(Result.MatchTeamRoomState, partyHost.Ask<TeamRoomMatchCancelA>(new TeamRoomMatchCancelQ()).Result);
        GetReady(partyHost, inParty);
        GetReady(partyGuest, inParty);
        HearAll<TeamRoomMatchStart>(inParty);
        // While the search runs, the party can lose nobody by dismissal, change no readiness and
        // take nobody in.
        Refuse(partyHost, Result.MatchTeamRoomStart, new TeamRoomKickOutQ { KickOutPlayerId = partyGuest.Id });
        Assert.Equal(Result.MatchTeamRoomStart, partyHost.Ask<TeamRoomReadyA>(new TeamRoomReadyQ()).Result);
        Assert.Equal(Result.MatchTeamRoomStart, stranger.Ask<TeamRoomEnterA>(new TeamRoomEnterQ { RoomCode = party }).Result);
        // The cancelling opens the party again for the newcomers below, and its news has to be
        // read before theirs.
        partyHost.Ask<TeamRoomMatchCancelA>(new TeamRoomMatchCancelQ());
        HearAll<TeamRoomMatchCancel>(inParty);

        // The league is raised before the duellist connects, so that it is not what the refusals
        // below are about.
        Arrange(player => player.Account.League.League = (byte)Tables.Factors.BattleclashAvailableLeague);
        using var duellist = EnterMatchServer(Me);
        // The code belongs to a party, and an arena room cannot be reached by it.
        Assert.Equal(Result.MatchArenaRoomNull, duellist.Ask<ArenaRoomEnterA>(new ArenaRoomEnterQ { RoomCode = party }).Result);
        duellist.Ask<ArenaRoomEnterA>(NewArena);
        Assert.Equal(Result.MatchArenaRoomState, duellist.Ask<ReqError>(new ArenaRoomArmorSetQ { ArenaArmorSetId = 99 }).ReqResult);

        List<SocketPlayer<Protocol>> crowd = [.. inParty];
        for (var place = 3; place <= 4; place++)
        {
            var newcomer = EnterMatchServer();
            newcomer.Ask<TeamRoomEnterA>(new TeamRoomEnterQ { RoomCode = party });
            // The newcomer joins the list after this reading, because his arrival is told to those
            // who were there before him.
            HearAll<TeamRoomEnter>([.. crowd]);
            crowd.Add(newcomer);
        }

        // The party now has its four members, so the stranger is refused as the fifth.
        Assert.Equal(Result.MatchTeamRoomMaxPlayer, stranger.Ask<TeamRoomEnterA>(new TeamRoomEnterQ { RoomCode = party }).Result);
        // The first two belong to using declarations above. The two newcomers were made inside the
        // loop and have to be closed here.
        crowd[2..].ForEach(player => player.Dispose());
    }

    /// <summary>
    /// Builds a new request at each reading, so no two players share one.
    /// </summary>
    static TeamRoomEnterQ NewParty => new() { NeedCreate = true, BattleModeId = GameConstants.BattleModeId_TeamPlay };

    static ArenaRoomEnterQ NewArena => new() { NeedCreate = true, BattleModeId = GameConstants.BattleModeId_Arena };

    /// <summary>
    /// Takes exactly one message from each member, in the order of the list. Without a check the
    /// news is merely cleared away, which the next reading depends on.
    /// </summary>
    static void HearAll<T>(SocketPlayer<Protocol>[] members, Action<T>? check = null) => Array.ForEach(members, member =>
    {
        var news = member.Receive<T>();
        check?.Invoke(news);
    });

    /// <summary>
    /// The list must name all members, the one who gets ready included. A member left out would
    /// keep unread news and fail at his next reading.
    /// </summary>
    static void GetReady(SocketPlayer<Protocol> member, SocketPlayer<Protocol>[] party)
    {
        member.Ask<TeamRoomReadyA>(new TeamRoomReadyQ { IsReady = true });
        HearAll<TeamRoomReady>(party, news => Assert.Equal((member.Id, true), (news.DoPlayerId, news.IsReady)));
    }

    /// <summary>
    /// Sends the requests one after another and goes on when one of them fails, since Assert.All
    /// gathers the failures. The refusal must name the request it answers, so a late answer to
    /// another request does not pass for it.
    /// </summary>
    static void Refuse(SocketPlayer<Protocol> player, Result code, params Protocol[] requests) => Assert.All(requests, request =>
    {
        var refusal = player.Ask<ReqError>(request);
        Assert.Equal((request.ProtocolId, code), (refusal.ReqId, refusal.ReqResult));
    });
}
