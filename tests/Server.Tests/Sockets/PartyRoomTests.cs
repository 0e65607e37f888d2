/*
 * Takes a party from its room code through getting ready and searching to a team battle. The
 * constructor gives each test a party of host and guest, with the news of the guest's arrival
 * already read. GetReady reads the member's answer and then the news at all members, and
 * StartSearch does this for each member before it reads the start of the search. Whoever calls
 * them must therefore pass all members of the party, and none of them may have unread messages.
 */
using TolvanMatch;

namespace Server.Tests;

/// <summary>A party, with its leader and one guest, on its way into a team battle.</summary>
public sealed class PartyRoomTests : RoomTest
{
    const int MostMembers = 4;

    readonly SocketPlayer<Protocol> host;
    readonly SocketPlayer<Protocol> guest;
    readonly SocketPlayer<Protocol>[] both;
    readonly string code;

    public PartyRoomTests()
    {
        both = [host = EnterMatchServer(), guest = EnterMatchServer()];
        code = host.Ask<TeamRoomEnterA>(NewParty).RoomCode!;

        // A code counts as people write it.
        var ticket = new TeamRoomEnterQ { RoomCode = $" {code[..3].ToLowerInvariant()} {code[3..]}", NeedCreate = true };
        // The ticket asks for a new party if need be, but the code is known in spite of its blanks
        // and small letters, so the guest lands with the host.
        Assert.Equal(host.Id, guest.Ask<TeamRoomEnterA>(ticket).BossPlayerId);
        host.Receive<TeamRoomEnter>();
        Assert.Equal(2, Servers.Presence.InTeamRoom.Count);
    }

    [Fact]
    public void APartySearchesOnceAllAreReadyAndUntilOneGivesUpOrIsCutOff()
    {
        StartSearch(both);
        guest.Ask<TeamRoomMatchCancelA>(new TeamRoomMatchCancelQ());
        HearAll<TeamRoomMatchCancel>(both, news => Assert.Equal(guest.Id, news.DoPlayerId));

        // Who has not given up is still ready.
        GetReady(guest, both);
        // One member getting ready is enough to start again, because the host's readiness has
        // outlasted the cancelling.
        HearAll<TeamRoomMatchStart>(both);

        // Nobody searches on for a party that has become smaller.
        guest.Dispose();
        // The host hears three things in this order: the search is off, the guest has gone, and he
        // himself is no longer ready.
        Assert.Equal(guest.Id, host.Receive<TeamRoomMatchCancel>().DoPlayerId);
        Assert.Equal(host.Id, host.Receive<TeamRoomLeave>().BossPlayerId);
        Assert.False(host.Receive<TeamRoomReady>().IsReady);
    }

    [Fact]
    public void TwoPartiesFightEachOtherAndEachFindsBackToItsRoom()
    {
        var rival = EnterMatchServer();
        rival.Ask<TeamRoomEnterA>(NewParty);
        StartSearch(both);
        // The rival is a party of one, so getting ready starts his search at once.
        StartSearch([rival]);

        var battleIdx = host.Receive<MatchOK>().BattleIdx;
        Assert.Equal(battleIdx, rival.Receive<MatchOK>().BattleIdx);
        Servers.Battles.Visit(battleIdx, battle =>
        {
            // Team 1 has two members and team 2 has one. Sorting makes it irrelevant who sits
            // where.
            Assert.Equal([1, 1, 2], battle.Seats.Select(seat => (int)seat.Hero!.Team).Order());
            // The seat carries the room code into the battle, by which the player can find his
            // party again.
            Assert.Equal(code, battle.Seats.Single(seat => seat.Entrant.PlayerId == host.Id).Entrant.RoomCode);
        });
        // All three have gone from their rooms into the battle.
        Assert.Empty(Servers.Presence.InTeamRoom);
    }

    [Fact]
    public void AClaimToOtherGearReachesNobody()
    {
        guest.Ask<TeamRoomChangeA>(new TeamRoomChangeQ { EquipInfos = [new() { Id = 999 }] });
        // The list may hold other items too, so the check looks for the weapon the guest really
        // owns.
        HearAll<TeamRoomChange>(both, news => Assert.Contains(news.EquipInfos!, item => item.Id == OwnWeapon));
    }

    [Fact]
    public void ARefusalChangesNothingAndNobodyElseHearsOfIt()
    {
        var stranger = EnterMatchServer();
        Refuse(stranger, Result.MatchRoomMemberNo, new TeamRoomKickOutQ());
        Assert.Equal(Result.MatchTeamRoomNull, Enter(stranger, "AAAAAA"));
        Refuse(guest, Result.MatchBossPlayerId, new TeamRoomKickOutQ { KickOutPlayerId = host.Id }, new TeamRoomBattleModeQ());
        Refuse(host, Result.CheckDataBattleMode, new TeamRoomBattleModeQ { BattleModeId = Field });
        // Without a search there is nothing to cancel. This refusal comes in the usual answer, not
        // as a ReqError, so Refuse cannot read it.
        Assert.Equal(Result.MatchTeamRoomState, host.Ask<TeamRoomMatchCancelA>(new TeamRoomMatchCancelQ()).Result);

        StartSearch(both);
        // During the search the party is closed: nobody is sent away, changes his readiness or
        // comes in.
        Refuse(host, Result.MatchTeamRoomStart, new TeamRoomKickOutQ { KickOutPlayerId = guest.Id });
        Assert.Equal(Result.MatchTeamRoomStart, host.Ask<TeamRoomReadyA>(new TeamRoomReadyQ()).Result);
        Assert.Equal(Result.MatchTeamRoomStart, Enter(stranger, code));

        host.Ask<TeamRoomMatchCancelA>(new TeamRoomMatchCancelQ());
        // If a refused request had made news, it would be read here in place of the cancelling and
        // fail the test.
        HearAll<TeamRoomMatchCancel>(both);
    }

    [Fact]
    public void AFullPartyTakesNobodyIn()
    {
        List<SocketPlayer<Protocol>> members = [.. both];
        while (members.Count < MostMembers)
        {
            var newcomer = EnterMatchServer();
            Assert.Equal(Result.OK, Enter(newcomer, code));
            // The newcomer is added after this reading, since those already there hear of him and
            // he does not. The loop runs twice, for the third and the fourth member.
            HearAll<TeamRoomEnter>([.. members]);
            members.Add(newcomer);
        }

        Assert.Equal(Result.MatchTeamRoomMaxPlayer, Enter(EnterMatchServer(), code));
    }

    static Result Enter(SocketPlayer<Protocol> player, string code) =>
        player.Ask<TeamRoomEnterA>(new TeamRoomEnterQ { RoomCode = code }).Result;

    static void StartSearch(SocketPlayer<Protocol>[] party)
    {
        Array.ForEach(party, member => GetReady(member, party));
        HearAll<TeamRoomMatchStart>(party);
    }

    static void GetReady(SocketPlayer<Protocol> member, SocketPlayer<Protocol>[] party)
    {
        // The member's own answer comes before the news, which he hears like all the others.
        member.Ask<TeamRoomReadyA>(new TeamRoomReadyQ { IsReady = true });
        HearAll<TeamRoomReady>(party, news => Assert.Equal((member.Id, true), (news.DoPlayerId, news.IsReady)));
    }
}
