/*
 * Gathers what a client needs at its start: PlayerSnapshot reads the account record, and
 * StartSnapshot calls the desks of the other subjects as well as the list methods here. Those
 * desks are opened on the same Visit, so they share its transaction and player, and a refusal from
 * any one of them fails the whole start answer. Most of the list methods therefore have two
 * callers, Route for a request of their own and StartSnapshot. All of it needs a session, because
 * Account is reached through Player.
 */
using TolvanGame;

namespace Server;

/// <summary>The two answers that fill a client at its start, and the plain lists among them.</summary>
sealed class SnapshotDesk(Visit visit) : Desk(visit)
{
    /// <summary>The client hears of the arena's hours only at sign-in, so they reach far in both directions.</summary>
    static readonly TimeSpan OpenHours = TimeSpan.FromDays(365);

    /// <summary>
    /// Info carries its own copy of the league, while Account.League is what the rest reads. The
    /// copy is brought up to date first, or the client would be shown an outdated league.
    /// </summary>
    public PlayerInfoRes PlayerSnapshot(PlayerInfoReq _)
    {
        (Info.League, Info.HighLeague) = (Account.League.League, Account.League.HighLeague);
        // An item that is missing from the equipment table compares as false and so is sent among
        // the armours. A lookup gives an empty sequence for an absent key, so an account without
        // weapons gets an empty list and no exception.
        var isWeapon = Account.Equipment.ToLookup(item => Tables.Equipment.GetData(item.Id)?.EquipParts == (int)eEquipParts.Weapon);
        return new()
        {
            PlayerInfo = Info,
            PlayerAddInfo = Account.AddInfo,
            ServerUTCNow = Now,
            CountryCode = Info.Country,
            Heroes = Account.Hero is { } hero ? [hero] : [],
            Gears = [.. isWeapon[true]],
            Armors = [.. isWeapon[false]],
            SkinInfos = Account.Skins,
            EmoticonIds = Account.Emoticons,
            MissionModeInfos = Account.Missions,
            MissionModeFinishGroupInfos = Account.MissionGroups,
            WeekendBZInfo = Account.Weekend,
            ADInfos = Account.Adverts,
            GachaMileageInfo = Account.Mileage,
            IapInfo = Account.Spending,
            EventChangeGetInGameBoxBonusInfo = Account.BoxBonusEvent,
            EventChangeProductBuyBonusInfo = Account.PurchaseBonusEvent,
            EventChangeRankRewardInfo = Account.RankEvent,
            EventChangeMonsterKillRewardInfo = Account.MonsterEvent,
            ContentsOpenInfos =
                [new() { Type = eContentsOpenType.Arena, StartTime = Now.Date - OpenHours, EndTime = Now.Date + OpenHours }],
            ReconnectBattleServerInfo = WayBackToBattle(),
            ReconnectMatchServerInfo = WayBackToTeamRoom(),
        };
    }

    /// <summary>
    /// The requests made here are blank because only the server zone has to be handed on. The card
    /// board and the ring are asked for only while their schedules run: outside a festival
    /// BoardDesk refuses, and that would cost the client this entire answer. Null tells it that
    /// there is no such game now.
    /// </summary>
    public StartInfoSetRes StartSnapshot(StartInfoSetReq request) => new()
    {
        ProductListRes = new ShopDesk(Visit).Products(new()),
        PIconListRes = Icons(new()),
        RirerListRes = new BoxDesk(Visit).State(new()),
        DroneListRes = Drones(new()),
        ChallengeListRes = new QuestDesk(Visit).Challenges(new()),
        QuestListRes = new QuestDesk(Visit).Quests(new()),
        PeriodBoostListRes = PeriodBoosts(new()),
        BattleStarEventInfoRes = new PassDesk(Visit).State(new()),
        BoostListRes = Boosts(new()),
        MonthlyCheckEventInfoRes = new CheckInDesk(Visit).Month(new()),
        ServerLocationRes = new ServiceDesk(Visit).Locations(new() { ServerZone = request.ServerZone }),
        PeriodPackageListRes = Packages(new()),
        FriendGameListRes = new FriendDesk(Visit).Friends(new()),
        FriendGameAskListRes = new FriendDesk(Visit).Asks(new()),
        SeasonQuestInfoRes = new QuestDesk(Visit).SeasonQuestState(new()),
        ArmorSoulListRes = Souls(new()),
        RouletteInfoRes = new WheelDesk(Visit).State(new()),
        LeagueTwoInfoRes = League(new()),
        InvenItemListRes = Items(new()),
        GachaBoardInfoRes = Tables.GachaBoardSchedule.GetCurrentData(Now) is null ? null : new BoardDesk(Visit).Cards(new()),
        EventMarbleInfoRes = Tables.MarbleSchedule.GetCurrentData(Now) is null ? null : new BoardDesk(Visit).Ring(new()),
    };

    public PIconListRes Icons(PIconListReq _) => new() { PIcons = Account.Icons, PIconFrames = Account.Frames };

    public DroneListRes Drones(DroneListReq _) => new() { Drones = Account.Drones };

    public BoostListRes Boosts(BoostListReq _) => new() { BoostInfos = Account.Boosts };

    /// <summary>
    /// Sent whole, whereas Packages leaves out those that have run their course.
    /// </summary>
    public PeriodBoostListRes PeriodBoosts(PeriodBoostListReq _) => new() { PeriodBoostInfos = Account.PeriodBoosts };

    /// <summary>The client drops a package with its last day's goods.</summary>
    public PeriodPackageListRes Packages(PeriodPackageListReq _) =>
        new() { PeriodPackageInfos = Account.Packages.FindAll(package => package.AbleDate < package.EndDate) };

    /// <summary>
    /// WardrobeDesk.MakeSoul adds to this list; which piece wears a soul is kept on the equipment,
    /// not here.
    /// </summary>
    public ArmorSoulListRes Souls(ArmorSoulListReq _) => new() { ArmorSouls = Account.Souls };

    /// <summary>
    /// The same record from which PlayerSnapshot copies the two league fields.
    /// </summary>
    public LeagueTwoInfoRes League(LeagueTwoInfoReq _) => new() { LeagueTwoInfo = Account.League };

    public InvenItemListRes Items(InvenItemListReq _) => new() { InvenItems = Account.Items };

    public AchieveListRes Achievements(AchieveListReq _) =>
        new() { AchieveInfos = Account.Achievements, GearAchieveInfos = Account.WeaponRecords };

    /// <summary>
    /// Null when the player has no seat in a battle. Otherwise the seat supplies the battle's
    /// index, and the battle server's door the port and key to get back in.
    /// </summary>
    ReconnectBattleServerInfo? WayBackToBattle()
    {
        var door = Visit.Servers.Battle;
        return Visit.Servers.Presence.InBattle.TryGetValue(Player.Id, out var seat)
            ? new() { BattleServer = Visit.Origin.Host, BattlePort = door.Port, BattleKey = door.Key, BattleIdx = seat.BattleIdx }
            : null;
    }

    /// <summary>
    /// Presence keeps the room's code itself for each player, so no seat has to be looked into.
    /// This is decided independently of WayBackToBattle, and either answer may be null without the
    /// other.
    /// </summary>
    ReconnectMatchServerInfo? WayBackToTeamRoom()
    {
        var door = Visit.Servers.Match;
        return Visit.Servers.Presence.InTeamRoom.TryGetValue(Player.Id, out var code)
            ? new() { MatchServer = Visit.Origin.Host, MatchPort = door.Port, MatchKey = door.Key, RoomCode = code }
            : null;
    }
}
