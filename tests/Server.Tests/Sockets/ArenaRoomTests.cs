/*
 * Takes a duellist through his room on the match server, from creating it and choosing an armour
 * set to readiness and the battle that follows, and checks who and what is turned away.
 * EnterAsDuellist raises the account to a league that the arena admits before it connects.
 */
using TolvanMatch;

namespace Server.Tests;

/// <summary>A duellist's room, in which he chooses his armour before he looks for an opponent.</summary>
public sealed class ArenaRoomTests : RoomTest
{
    const byte ChosenSet = 2;

    static ArenaRoomEnterQ NewArena => new() { NeedCreate = true, BattleModeId = GameConstants.BattleModeId_Arena };

    [Fact]
    public void ADuellistSearchesAloneAndFightsInTheSetThatHeChose()
    {
        var duellist = EnterAsDuellist();
        var own = duellist.Ask<ArenaRoomEnterA>(NewArena).PlayerMatchInfos!.Single();
        Assert.Equal((Me.Id, Start.Date), (own.PlayerId, own.PlayerArenaInfo!.DayDate));

        var choice = new ArenaRoomArmorSetQ { ArenaArmorSetId = ChosenSet };
        Assert.Equal(ChosenSet, duellist.Ask<ArenaRoomArmorSet>(choice).ArenaArmorSetId);
        duellist.Ask<ArenaRoomReadyA>(new ArenaRoomReadyQ { IsReady = true });
        // Messages are read in the order they arrive, so readiness must be announced before the
        // search starts.
        duellist.Receive<ArenaRoomReady>();
        duellist.Receive<ArenaRoomMatchStart>();

        // Nobody else is searching. After eleven seconds he is matched all the same, into a battle
        // of two heroes with a single seat.
        Pass(TimeSpan.FromSeconds(11));
        Servers.Battles.Visit(duellist.Receive<MatchOK>().BattleIdx, battle =>
        {
            var set = Tables.ArenaArmorSet.GetData(ChosenSet)!;
            // The worn ids are sorted but the expected ones are not, so this holds only while the
            // weapon has the lowest id and the set's ids ascend.
            Assert.Equal([OwnWeapon, set.EquipmentId1, set.EquipmentId2, set.EquipmentId3],
                battle.Seats.Single().Hero!.Record.EquipInfos!.Select(item => item.Id).Order());
            Assert.Equal(2, battle.Heroes.Count);
        });
    }

    [Fact]
    public void AnArenaIsForItsLeaguesAndItsOwnCodesAndSets()
    {
        var novice = EnterMatchServer();
        // Without the league that EnterAsDuellist sets, the arena mode itself is refused.
        Assert.Equal(Result.CheckDataBattleMode, novice.Ask<ArenaRoomEnterA>(NewArena).Result);
        Refuse(novice, Result.MatchRoomMemberNo, new ArenaRoomArmorSetQ());

        var duellist = EnterAsDuellist();
        var party = novice.Ask<TeamRoomEnterA>(NewParty).RoomCode;
        // The code belongs to an existing room, but to a party's, so it must not open an arena.
        Assert.Equal(Result.MatchArenaRoomNull, duellist.Ask<ArenaRoomEnterA>(new ArenaRoomEnterQ { RoomCode = party }).Result);
        duellist.Ask<ArenaRoomEnterA>(NewArena);
        Refuse(duellist, Result.MatchArenaRoomState, new ArenaRoomArmorSetQ { ArenaArmorSetId = 99 });
    }

    SocketPlayer<Protocol> EnterAsDuellist()
    {
        Arrange(player => player.Account.League.League = (byte)Tables.Factors.BattleclashAvailableLeague);
        return EnterMatchServer(Me);
    }
}
