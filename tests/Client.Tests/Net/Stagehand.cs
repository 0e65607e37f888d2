using Brimzel.Map;
using Server;
using Tolvan;
using TolvanBattle;

namespace Client.Tests;

/// <summary>
/// Reaches into the player's battle on the server, so that what a test must see comes about in every match, whatever the
/// bots do and however the map is laid out. The client hears of it all through ordinary messages.
/// </summary>
sealed class Stagehand(Playthrough play)
{
    /// <summary>Near enough to be the first thing in sight, and clear of its body.</summary>
    static readonly Vector3 Beside = new(0, 0, -2);

    public int MonsterKills
    {
        get
        {
            var kills = 0;
            Visit((_, player) => kills = player.Tally.MonsterKills);
            return kills;
        }
    }

    /// <summary>The queue of the normal mode draws that map and no other, until the result is disposed.</summary>
    public IDisposable OfferOnly(int map) =>
        new MapOffer(play.Servers.Tables.BattleMode.GetData(GameConfig.BattleModeId_NormalBattleRoyal)!, map);

    /// <summary>The player's hero, or everybody's.</summary>
    public void Heal(bool isForAll = false) => Visit((battle, player) =>
    {
        foreach (var hero in battle.Heroes.Where(hero => isForAll || hero == player))
        {
            if (hero.IsStanding && !battle.IsDecided && hero.HitPoint < hero.HitPointMax)
                battle.Rules.Health.SendBuffHp(hero, hero.HitPointMax - hero.HitPoint, eHpChangeType.BuffHeal);
        }
    });

    /// <summary>Takes all of a hero's hit points, as a burn would.</summary>
    public void Fell(BattleHero hero)
    {
        Visit((battle, _) =>
        {
            battle.Rules.Health.SendBuffHp(battle.Find(hero.Index)!, -battle.Factors.IngameLimitMaxHp, eHpChangeType.BuffDamage);
            battle.Deaths.Resolve();
        });
        play.Until(() => !hero.IsOnFeet);
    }

    /// <summary>For good, where a team-mate could help up whoever is felled.</summary>
    public void Kill(short index) => Visit((battle, _) => battle.Deaths.Kill(battle.Find(index)!, eHpChangeType.Fall));

    /// <summary>A battle that is left before anybody has fallen neither pays nor counts.</summary>
    public void MakeItCount() => Kill(HeroManager.Instance.AllHeros.First(hero => !hero.IsMe && !hero.IsDead).Index);

    public void Pay(int credits) => Visit((_, player) =>
    {
        player.Earn(credits);
        player.Seat!.Send(new CreditGetA { GetHeroIndex = player.Index, CreditIndex = -1, AddCredit = credits });
    });

    /// <summary>Sets the player's hero down beside a place, as a warp would.</summary>
    public void CarryTo(Vector3 place)
    {
        Assert.True(Ground.Near(place + Beside, Beside.Length() * 2, Ground.AllAreas, out var ground));
        Visit((battle, player) =>
        {
            player.Pace.Depart();
            player.Put(ground.XZ(), 0, battle.Now);
            player.Seat!.Send(new ForceMoveA { CharacterIndex = player.Index, PosX = ground.X, PosZ = ground.Z });
        });
    }

    /// <summary>Does nothing once the player is out of the battle.</summary>
    void Visit(Action<Server.Battle, Contender> work)
    {
        if (play.Servers.Presence.InBattle.TryGetValue(play.PlayerId, out var seat))
            play.Servers.Battles.Visit(seat.BattleIdx, battle => work(battle, battle.Seats.Single().Hero!));
    }

    /// <summary>The servers of all tests share their tables, so the row gets its own maps back.</summary>
    sealed class MapOffer : IDisposable
    {
        readonly Action restore;

        public MapOffer(Brimzel.Design.BattleMode mode, int map)
        {
            var slots = mode.GetType().GetProperties().Where(slot => slot.Name.StartsWith("MapIndex")).ToList();
            var usual = slots.ConvertAll(slot => (Slot: slot, Map: slot.GetValue(mode)));
            slots.ForEach(slot => slot.SetValue(mode, map));
            restore = () => usual.ForEach(entry => entry.Slot.SetValue(mode, entry.Map));
        }

        public void Dispose() => restore();
    }
}
