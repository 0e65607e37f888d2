using Brimzel.Design;
using static Server.Refusals;

namespace Server;

/// <summary>Makes a battle's heroes, the players' from their accounts and then bots, all in teams and at start places.</summary>
sealed class Casting(Battle battle, BattleOrder order, Transaction accounts)
{
    /// <summary>As many as a room's leader can choose from.</summary>
    const int BotLevels = 3;

    const ushort FirstColor = 1;

    /// <summary>The paints of a piece of armour besides the first.</summary>
    const int OtherColors = 3;

    readonly List<Contender> heroes = [];
    readonly List<Seat> seats = [];
    readonly List<DungeonComponent> freeStarts =
        [.. battle.Random.Shuffled(battle.Field.Rows(eDungeonComponentType.HeroStartPosition))];

    /// <summary>Each bot takes the next, so that no two look alike before all have been worn.</summary>
    int nextOutfit = battle.Random.Next(ushort.MaxValue);

    ServerTables Tables => battle.Tables;

    public (List<Contender> Heroes, List<Seat> Seats) Cast()
    {
        var places = Math.Min(order.HeroCount > 0 ? order.HeroCount : battle.Mode.MaxPlayer, freeStarts.Count);
        var players = order.Entrants.Where(entrant => !entrant.IsObserver).OrderByDescending(entrant => entrant.Team).ToList();
        Require(players.Count + order.Robots.Count is > 0 and var count && count <= places, Result.BattleState);

        foreach (var entrant in players)
            AddPlayer(entrant, accounts.Open(entrant.PlayerId));

        foreach (var robot in order.Robots)
            AddRobot(robot);

        var league = LeagueOfBots();
        var namesakes = battle.Random.Shuffled(Tables.Robot.Rows
            .Where(robot => !order.Robots.Any(entrant => entrant.PlayerId == robot.Id))
            .OrderBy(robot => Math.Abs(robot.League - league))
            .Take(2 * places));
        if (battle.Mode.UseAi == 1)
        {
            foreach (var robot in namesakes.Take(places - heroes.Count))
                AddBot(robot.Id, league);
        }

        foreach (var observer in order.Entrants.Where(entrant => entrant.IsObserver))
            seats.Add(new Seat(observer, heroes[0], new Standings(accounts.Open(observer.PlayerId), isForNothing: true), battle.Now));

        return (heroes, seats);
    }

    /// <summary>A level that players have chosen stands for the top, the middle and the first league.</summary>
    int LeagueOfBots()
    {
        const int First = (int)eLeague.Bigenner;
        if (order.BotLevel > 0)
            return First + (BotLevels - order.BotLevel) * (battle.Rates.BotLevels.Length - 1) / (BotLevels - 1);

        var isGentle = battle.Mode.BattleVariation == (int)eBattleVariation.BeginnerMode;
        return isGentle ? First : (int)heroes.Average(hero => hero.Record.PlayerIconInfo!.League);
    }

    void AddPlayer(Entrant entrant, Player player)
    {
        var canUseDrone = BookingOffice.BatteriesFor(player, battle.Mode) <= player.Info.DroneBatteryCnt;
        var record = new HeroInfo
        {
            PlayerId = player.Id,
            PlayerIconInfo = player.Account.Badge(),
            HeroId = player.Hero.Id,
            EquipInfos = player.Account.WornEquipment(),
            SkinInfos = player.Account.WornSkins(),
            SelDroneId = canUseDrone ? player.Info.SelDroneId : 0,
            SelEmoticonId = player.Info.SelEmoticonId,

            // A client counts the streak on by itself, from here through all games of the battle.
            PlayerArenaInfo = Codec.Copy(player.Account.Arena),
        };
        if (Tables.ArenaArmorSet.GetData(entrant.ArmorSetId) is { } armor)
            Lend(armor, record);

        var hero = Add(entrant.Team, record);
        hero.Driver = hero.Seat = new Seat(entrant, hero, new Standings(player, battle.IsAmongFriends), battle.Now);
        seats.Add(hero.Seat);
        if (!battle.IsAmongFriends)
            BonusCards.Choose(battle, hero.Record, hero.Seat.Standings.League);
    }

    /// <summary>The set takes the place of the hero's armour and of the skins over it.</summary>
    void Lend(ArenaArmorSet set, HeroInfo hero)
    {
        hero.EquipInfos!.RemoveAll(item => Loadout.IsArmorId(item.Id));
        hero.EquipInfos.AddRange(
        [
            Piece(set.EquipmentId1, set.EquipmentLv1),
            Piece(set.EquipmentId2, set.EquipmentLv2),
            Piece(set.EquipmentId3, set.EquipmentLv3),
        ]);
        hero.SkinInfos!.RemoveAll(skin => Tables.Skin.GetData(skin.Id)?.EquipParts != (int)eEquipParts.Weapon);

        static EquipSimpleInfo Piece(int id, int level) => new() { Id = id, Lv = (short)level, SelColor = FirstColor };
    }

    void AddRobot(RobotEntrant robot)
    {
        var account = accounts.Find(robot.PlayerId)!;
        var bot = Add(robot.Team, new HeroInfo
        {
            PlayerId = GameConstants.BotHeroSuid,
            PlayerIconInfo = account.Badge(),
            HeroId = account.Hero!.Id,
            EquipInfos = [Codec.Copy(robot.Weapon), .. account.WornEquipment().Where(item => Loadout.IsArmorId(item.Id))],
            SkinInfos = account.WornSkins(),
            SelEmoticonId = account.Info.SelEmoticonId,
        });
        GiveItems(bot);
    }

    /// <summary>A bot borrows a robot's name and sex, and is as sharp and as well armed as the league asks.</summary>
    void AddBot(int robotId, int league)
    {
        var (rates, column) = (battle.Rates, league - (int)eLeague.Bigenner);
        var robot = accounts.Find(robotId)!;
        var sex = Tables.Character.GetData(robot.Hero!.Id)!.Sex;
        var badge = robot.Badge();
        var outfit = nextOutfit++;
        badge.League = (byte)league;

        List<EquipSimpleInfo> gear = [.. Enum.GetValues<eEquipParts>().Select(Wear)];
        var weapon = Tables.Equipment.GetData(gear.Find(item => Loadout.IsWeaponId(item.Id))!.Id)!;
        var bot = Add(team: 0, new HeroInfo
        {
            PlayerId = GameConstants.BotHeroSuid,
            PlayerIconInfo = badge,
            HeroId = CharacterData.BodyWith(weapon.EquipmentCategory, rates.BotBodies[column]) + sex,
            EquipInfos = gear,
            SkinInfos = [],
            SelEmoticonId = robot.Info.SelEmoticonId,
        });

        GiveItems(bot);

        // One number picks all pieces, so that they belong to one set.
        EquipSimpleInfo Wear(eEquipParts part)
        {
            List<Equipment> choices =
            [
                .. Tables.Equipment.Rows
                    .Where(item => item.Available == 1 && item.EquipParts == (int)part && !order.BannedWeapons.Contains(item.Id))
                    .GroupBy(item => item.Rarity)
                    .MinBy(rarity => Math.Abs(rarity.Key - rates.BotRarities[column]))!,
            ];
            var item = choices[outfit % choices.Count];
            return new EquipSimpleInfo { Id = item.Id, Lv = rates.BotLevels[column], SelColor = BotColor(outfit / choices.Count) };
        }
    }

    /// <summary>Any but the first paint: it is the one in which players begin, and by which they find themselves.</summary>
    static ushort BotColor(int round) => (ushort)(FirstColor << (1 + round % OtherColors));

    void GiveItems(Contender bot)
    {
        foreach (var (slot, itemId) in bot.Slots.Zip(battle.Random.Shuffled(battle.Rates.BotItems)))
            slot.Take(Tables.PlayItem.GetData(itemId));
    }

    Contender Add(sbyte team, HeroInfo record)
    {
        var start = battle.HasTeams
            ? freeStarts.Where(start => team == 0 || start.TeamGroupId == team)
                .MinBy(start => (SizeOf(start.TeamGroupId), start.TeamGroupId))
            : freeStarts.FirstOrDefault();
        freeStarts.Remove(start.OrRefuse(Result.MatchFriendTeamCount));

        record.HeroIndex = (short)(heroes.Count + 1);
        record.Team = (sbyte)(battle.HasTeams ? start.TeamGroupId : record.HeroIndex);
        heroes.Add(new Contender(battle, record, Arm(record), start));
        return heroes[^1];
    }

    int SizeOf(int team) => heroes.Count(hero => hero.Team == team);

    Loadout Arm(HeroInfo record)
    {
        // The drone's levels are part of the record, as every client expects.
        foreach (var item in record.EquipInfos!)
        {
            if (order.FixedLevel > 0)
                item.Lv = order.FixedLevel;
            else if (Loadout.IsWeaponId(item.Id))
                item.Lv = Tables.Drone.RaiseWeapon(record.SelDroneId, item.Lv);
        }

        return Loadout.Of(record, Tables) with
        {
            MapVisibilityModification = battle.Map.VisibilityModification,
            MapRebirthDelay = battle.Map.TeamMatchRebirthDelayTime,
        };
    }
}
