using Brimzel.Design;
using static Server.Refusals;

namespace Server;

/// <summary>Makes the heroes of a battle: the players' from their accounts, then bots, all in teams and at start places.</summary>
sealed class Casting(Battle battle, Transaction accounts)
{
    const ushort FirstColor = 1;

    readonly List<Contender> heroes = [];
    readonly List<DungeonComponent> freeStarts =
        [.. battle.Random.Shuffled(battle.Field.Rows(eDungeonComponentType.HeroStartPosition))];

    ServerTables Tables => battle.Tables;

    public List<Contender> Cast(BattleOrder order)
    {
        var places = Math.Min(order.HeroCount > 0 ? order.HeroCount : battle.Mode.MaxPlayer, freeStarts.Count);
        Require(order.Entrants.Count > 0 && order.Entrants.Count <= places, Result.BattleState);

        foreach (var entrant in order.Entrants.OrderByDescending(entrant => entrant.Team))
            AddPlayer(entrant, accounts.Open(entrant.PlayerId));

        var isGentle = battle.Mode.BattleVariation == (int)eBattleVariation.BeginnerMode;
        var league = isGentle ? (int)eLeague.Bigenner : (int)heroes.Average(hero => hero.Seat!.Standings.League.Id);
        var namesakes = battle.Random.Shuffled(Tables.Robot.Rows.OrderBy(robot => Math.Abs(robot.League - league)).Take(2 * places));
        if (battle.Mode.UseAi == 1)
        {
            foreach (var robot in namesakes.Take(places - heroes.Count))
                AddBot(robot.Id, league);
        }

        return heroes;
    }

    void AddPlayer(Entrant entrant, Player player)
    {
        var hero = Add(entrant.Team, new HeroInfo
        {
            PlayerId = player.Id,
            PlayerIconInfo = player.Account.Badge(),
            HeroId = player.Hero.Id,
            EquipInfos = player.Account.WornEquipment(),
            SkinInfos = player.Account.WornSkins(),
            SelDroneId = BookingOffice.BatteriesFor(player, battle.Mode) <= player.Info.DroneBatteryCnt ? player.Info.SelDroneId : 0,
            SelEmoticonId = player.Info.SelEmoticonId,
        });
        hero.Driver = hero.Seat = new Seat(entrant, hero, new Standings(player), battle.Now);
        BonusCards.Choose(battle, hero.Record, hero.Seat.Standings.League);
    }

    /// <summary>A bot borrows a robot's name, and is as sharp and as well armed as the league asks.</summary>
    void AddBot(int robotId, int league)
    {
        var (rates, column) = (battle.Rates, league - (int)eLeague.Bigenner);
        var badge = accounts.Find(robotId)!.Badge();
        var outfit = battle.Random.Next();
        badge.League = (byte)league;

        var bot = Add(team: 0, new HeroInfo
        {
            PlayerId = GameConstants.BotHeroSuid,
            PlayerIconInfo = badge,
            HeroId = rates.BotBodies[column] + battle.Random.Next(2),
            EquipInfos = [.. Enum.GetValues<eEquipParts>().Select(Wear)],
            SkinInfos = [],
        });

        bot.Strength = rates.BotStrengths[column];
        foreach (var (slot, itemId) in bot.Slots.Zip(battle.Random.Shuffled(rates.BotItems)))
            slot.Take(Tables.PlayItem.GetData(itemId));

        // One number picks all pieces, so that they belong to one set.
        EquipSimpleInfo Wear(eEquipParts part)
        {
            var choices = Tables.Equipment.Rows
                .Where(item => item.Available == 1 && item.EquipParts == (int)part && item.Rarity == rates.BotRarities[column])
                .ToList();
            var item = choices[outfit % choices.Count];
            return new EquipSimpleInfo { Id = item.Id, Lv = rates.BotLevels[column], SelColor = FirstColor };
        }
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

    /// <summary>The levels that a drone adds to the weapon are part of the record, as every client expects.</summary>
    Loadout Arm(HeroInfo record)
    {
        var weapon = record.EquipInfos!.Find(item => Loadout.IsWeaponId(item.Id))!;
        var droneLevels = (record.SelDroneId > 0 ? Tables.Drone.GetAbilityList(record.SelDroneId) : [])
            .Where(ability => ability.AbliltyType == (int)eDroneAbility.GearLvUp)
            .Sum(ability => (int)ability.VariableValue1);
        weapon.Lv = (short)Math.Min(weapon.Lv + droneLevels, battle.Factors.MaxGearLevelup);

        return Loadout.Of(record, Tables) with
        {
            MapVisibilityModification = battle.Map.VisibilityModification,
            MapRebirthDelay = battle.Map.TeamMatchRebirthDelayTime,
        };
    }
}
