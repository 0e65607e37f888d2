using System.Numerics;
using TolvanBattle;

namespace Server;

/// <summary>Decides who hears a message. Only a client that has finished loading hears anything of the fight.</summary>
sealed class Audience(Battle battle)
{
    public static void Tell(Seat? seat, Protocol message)
    {
        if (seat?.State == SeatState.Playing)
            seat.Send(message);
    }

    public void TellAll(Protocol message) => Tell(message, _ => true);

    public void TellTeam(Protocol message, sbyte team) => Tell(message, seat => seat.Hero?.Team == team);

    public void Show(Protocol message, Actor actor) => Tell(message, seat => seat.Sees(actor));

    /// <summary>For what an actor does to something that stands in a zone, which need not be its own.</summary>
    public void Show(Protocol message, Actor actor, Vector2 place) => Tell(message, seat => seat.Sees(actor) || Holds(seat, place));

    /// <summary>To all viewers but the driver, from whom it came.</summary>
    public void Relay(Protocol message, Actor actor) => Tell(message, seat => seat != actor.Driver && seat.Sees(actor));

    /// <summary>Sends a message of the battle rules to the viewers of those whom it concerns.</summary>
    public void Route(Protocol message) => Tell(message, message switch
    {
        AttackDamageA attack => Viewers(attack.AttackDamageTargets.Select(hit => hit.TargetIndex).Append(attack.AttackIndex)),
        ProjectileHitA shot => Viewers(shot.ProjectileHitUnits!.Select(hit => hit.CharacterIndex).Append(shot.UseCharacterIndex)),
        FeverHitReference burst => Viewers(burst.HitReferenceUnits!.Select(hit => hit.CharacterIndex).Append(burst.HeroIndex)),
        BuffHp changes => Viewers(changes.ChangeHpInfos.Select(change => change.Index)),
        CharacterBuffAdd grant =>
            Viewers(grant.BuffId_CharacterIndexs.Concat(grant.BuffId_ImmuneCharacterIndexs).SelectMany(buff => buff.Value)),
        DamageStackBuff stack => Viewers([stack.CharacterIndex]),
        SpecialSkillUseA use => Viewers([use.HeroIndex]),
        SpecialSkillFireA fire => Viewers([fire.HeroIndex]),
        SpecialSkillTargetA grab => Viewers([grab.HeroIndex, grab.TargetCharacterIndex]),
        SpecialSkillBuffA buffs => Viewers([buffs.DoHeroIndex]),
        AreaBuffAdd { AreaBuff: var area } => seat => Holds(seat, new Vector2(area.PosX, area.PosZ)),
        ObstacleAdd added => seat => added.Obstacles.Exists(obstacle => Holds(seat, new Vector2(obstacle.PosX, obstacle.PosZ))),

        // Orbs, purchases and blows at things are rare, and no zone record makes up for a weapon level that was missed.
        _ => _ => true,
    });

    public bool Holds(Seat seat, Vector2 place) => seat.Zones.Contains(battle.ZoneOf(place));

    Func<Seat, bool> Viewers(IEnumerable<short> indexes) => seat => indexes.Any(index => seat.Sees(battle.Find(index)));

    void Tell(Protocol message, Func<Seat, bool> hears)
    {
        foreach (var seat in battle.Seats)
        {
            if (seat.State == SeatState.Playing && hears(seat))
                seat.Send(message);
        }
    }
}
