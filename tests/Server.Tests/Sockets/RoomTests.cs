using TolvanMatch;

namespace Server.Tests;

/// <summary>
/// Who hears what in the match server's rooms. Each message is read in turn, so one that went astray fails the next reading.
/// </summary>
public sealed class RoomTests : ServerTest
{
    const int Field = GameConstants.BattleModeId_TogetherSinglePlay_OverField;
    const int TempleWithBots = GameConstants.BattleModeId_TogetherSinglePlay_AncientTemple_AI;

    [Fact]
    public void AFriendRoomShowsEverybodyTheSameAndOutlastsItsBattle()
    {
        using SocketPlayer<Protocol> host = EnterMatchServer(), guest = EnterMatchServer(), late = EnterMatchServer();
        SocketPlayer<Protocol>[] both = [host, guest];
        var deed = host.Ask<FriendRoomCreateA>(new FriendRoomCreateQ { BattleModeId = Field, AiSelect = 1 });
        var ticket = new FriendRoomEnterQ { RoomIdx = deed.RoomIdx, GearId = 999 };
        Assert.InRange(deed.RoomIdx, 10000, 99998);

        var room = guest.Ask<FriendRoomEnterA>(ticket);
        var arrival = host.Receive<FriendRoomEnter>().PlayerMatchInfo;
        Assert.Equal([(host.Id, 0), (guest.Id, 1)], room.PlayerMatchInfos!.Select(each => (each.PlayerId, (int)each.SlotPos)));
        Assert.Equal((host.Id, guest.Id, GameConstants.DefaultWeaponId), (room.BossPlayerId, arrival.PlayerId, arrival.GearId));

        // A claim to other gear reaches nobody.
        guest.Send(new FriendRoomChangeQ { GearId = 999 });
        HearAll<FriendRoomChange>(both, news => Assert.Equal(GameConstants.DefaultWeaponId, news.GearId));

        guest.Ask<FriendRoomSlotChangeReqA>(new FriendRoomSlotChangeReqQ { SlotPos = 12 });
        HearAll<FriendRoomSlotChangeRes>(both, news => Assert.Equal(12, news.PlayerIDSlots![guest.Id]));
        guest.Send(new FriendRoomChatQ { Text = "ready" });
        HearAll<FriendRoomChat>(both, line => Assert.Equal((guest.Id, "ready"), (line.PlayerId, line.Text)));

        var banned = Tables.Equipment.Rows.First(item => item.Available == 1 && item.EquipParts == (int)eEquipParts.Weapon
            && item.Id != GameConstants.DefaultWeaponId).Id;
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
        Assert.Equal(battleIdx, guest.Receive<MatchOK>().BattleIdx);
        Servers.Battles.Visit(battleIdx, battle =>
        {
            Assert.Equal(12, battle.Heroes.Count);
            Assert.All(battle.Heroes, hero => Assert.All(hero.Record.EquipInfos!, item => Assert.Equal(15, item.Lv)));
        });

        // Nobody comes to it, so it is soon over.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            PassDays(1.0 / 86400);
            return !Servers.Battles.IsRunning(battleIdx);
        }, TimeSpan.FromSeconds(30)));

        // Who returns first leads, and everybody finds his position free.
        room = guest.Ask<FriendRoomEnterA>(ticket);
        Assert.Equal((guest.Id, TempleWithBots, 3, 1), (room.BossPlayerId, room.BattleModeId, room.AiSelect, room.GearLvFix));
        room = host.Ask<FriendRoomEnterA>(ticket);
        guest.Receive<FriendRoomEnter>();
        Assert.Equal([12, 0], room.PlayerMatchInfos!.Select(each => (int)each.SlotPos));

        // A drop is a leave, and the room waits for five minutes.
        guest.Dispose();
        var departure = host.Receive<FriendRoomLeave>();
        Assert.Equal((guest.Id, host.Id), (departure.LeavePlayerId, departure.BossPlayerId));
        host.Ask<FriendRoomLeaveA>(new FriendRoomLeaveQ());
        PassDays(4.0 / 1440);
        late.Ask<FriendRoomEnterA>(ticket);
        late.Ask<FriendRoomLeaveA>(new FriendRoomLeaveQ());
        PassDays(6.0 / 1440);
        Assert.Equal(Result.MatchFriendRoomNull, late.Ask<FriendRoomEnterA>(ticket).Result);
    }

    static void HearAll<T>(SocketPlayer<Protocol>[] members, Action<T> check) =>
        Array.ForEach(members, member => check(member.Receive<T>()));
}
