/*
 * Moves thrown projectiles along straight lines and settles their hits on the server. Launch turns
 * a delivered SpecialSkillFireA into flights, and each Step advances them all before dropping
 * those that are over. Advance finds the enemies passed since the last step, strikes them or
 * bursts a bomb, and otherwise lets CrossBorders tell the clients whose view the projectile enters
 * or leaves.
 */
using System.Numerics;
using Brimzel.Design;
using TolvanBattle;

namespace Server;

/// <summary>Flies what skills throw and finds whom it meets, since no client reports that.</summary>
sealed class Projectiles : Duty
{
    readonly List<Flight> flights = [];

    public Projectiles(Battle battle)
        : base(battle) => battle.Delivered += Launch;

    public override void Step()
    {
        foreach (var flight in flights)
            Advance(flight);

        // Flights are only marked during the loop, as removing one there would break the
        // enumeration.
        flights.RemoveAll(static flight => flight.IsOver);
    }

    void Launch(Protocol message)
    {
        if (message is not SpecialSkillFireA { Projectiles: { } thrown } fire)
            return;

        foreach (var info in thrown)
            flights.Add(new Flight(info, Tables.Projectile.GetData(info.DataId)!, Battle.Find(fire.HeroIndex)!, Now));
    }

    void Advance(Flight flight)
    {
        var (row, from) = (flight.Row, flight.Distance);
        flight.IsOver = Now >= flight.Info.ExpireTime;
        // Time stops at the expiry, so a late step does not overshoot: at speed 20, expiring after
        // 1.5 seconds, a step at 1.53 still ends at 30 metres.
        flight.Distance = (float)((flight.IsOver ? flight.Info.ExpireTime : Now) - flight.StartTime).TotalSeconds * row.Speed;

        var enemies = Battle.Actors.Where(actor => actor.IsStanding && actor.IsEnemyOf(flight.Owner)).ToList();
        // Add comes last, so only enemies really swept are remembered, and none is met twice. The
        // list is made at once because Add must run just once for each; nearest come first.
        var met = enemies.Where(enemy => flight.Sweeps(enemy, from) && flight.Met.Add(enemy)).OrderBy(flight.DistanceAlong).ToList();

        if (row.DestroyType != (int)eProjectileDestroyType.Bomb)
        {
            if (met.Count > 0)
                Strike(flight, met);
        }
        else if (met.Count > 0 || flight.IsOver)
        {
            // A bomb bursts level with the first enemy met, or at the end of its path if it met
            // none, and hits enemies around that point even if the path missed them.
            var centre = flight.PlaceAt(met.Count > 0 ? flight.DistanceAlong(met[0]) : flight.Distance);
            Strike(flight, enemies.FindAll(enemy => enemy.Touches(centre, row.DestroyHitRadius)));
            flight.IsOver = true;
        }

        if (!flight.IsOver)
            CrossBorders(flight, from);
    }

    void Strike(Flight flight, List<Actor> targets)
    {
        Rules.Projectiles.Settle(new ProjectileHitQ
        {
            ProjectileIndex = flight.Info.Index,
            CharacterIndexs = targets.ConvertAll(target => target.Index),
        });
        // Read after Settle, so that hits which use up the projectile end its flight.
        flight.IsOver |= flight.Info.HpCnt < 1;
    }

    void CrossBorders(Flight flight, float from)
    {
        var (before, after) = (flight.PlaceAt(from), flight.PlaceAt(flight.Distance));
        foreach (var seat in Battle.Seats.Where(seat => Audience.Holds(seat, before) != Audience.Holds(seat, after)))
        {
            // A client that first sees the projectile midway needs its present place, not where it
            // was thrown.
            var info = Codec.Copy(flight.Info);
            (info.PosX, info.PosZ) = (after.X, after.Y);
            Audience.Tell(seat, Audience.Holds(seat, after)
                ? new ZoneProjectileIn { ZoneIndex = Battle.ZoneOf(after), ProjectileInfo = info }
                : new ZoneProjectileOut { ProjectileIndex = info.Index });
        }
    }

    sealed record Flight(ProjectileInfo Info, Projectile Row, Actor Owner, DateTime StartTime)
    {
        readonly Vector2 start = new(Info.PosX, Info.PosZ);
        /// <summary>
        /// Angle 0 points along Z and 90 along X. The vector's Y holds the map's Z.
        /// </summary>
        readonly Vector2 heading = new(float.Sin(float.DegreesToRadians(Info.Angle)), float.Cos(float.DegreesToRadians(Info.Angle)));

        public float Distance { get; set; }
        public bool IsOver { get; set; }
        public HashSet<Actor> Met { get; } = [];

        public Vector2 PlaceAt(float distance) => start + heading * distance;

        public float DistanceAlong(Actor actor) => Vector2.Dot(actor.Place - start, heading);

        /// <summary>
        /// Tests the whole stretch since the last step, so fast projectiles do not skip anyone.
        /// With depth 1 and radius 0.5 the reach is 1, and a step from 10 to 12 covers 9 to 13.
        /// </summary>
        public bool Sweeps(Actor actor, float from)
        {
            var (along, reach) = (DistanceAlong(actor), Row.Depth / 2 + actor.Radius);
            return along >= from - reach && along <= Distance + reach && actor.Touches(PlaceAt(along), Row.Width / 2);
        }
    }
}
