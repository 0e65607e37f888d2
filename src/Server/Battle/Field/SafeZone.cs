/*
 * Drives the shrinking circle with two timeline runs that share Present and damageShare. Close
 * walks through the steps of the map's rules, announces each one and then raises the damage for as
 * long as it runs; Hurt works out once a second where the circle stands and wounds the standing
 * heroes outside. Start opens the zone only in a battle royal, so other contests must call Open
 * themselves, and Lift ends both runs.
 */
using System.Numerics;
using TolvanBattle;

namespace Server;

/// <summary>
/// The circle that closes step by step, and hurts whoever is outside. It ends every battle royal, and hurries each round of a duel.
/// </summary>
sealed class SafeZone(Battle battle) : Duty(battle)
{
    const float WarningSeconds = 10;
    const float ExposureSeconds = 10;

    /// <summary>What the closed zone adds to its share of damage each second, so that no healing outlasts it.</summary>
    const float RiseWhenClosed = 0.01f;

    readonly List<Timeline.Run> runs = [];
    float damageShare;
    DateTime exposureEnd;

    /// <summary>Null on a map without a zone.</summary>
    public LimitZoneChange? Present { get; private set; }

    /// <summary>
    /// True for a few seconds after each step of the zone has finished.
    /// </summary>
    public bool ExposesAll => Now < exposureEnd;

    public override void Start()
    {
        if (Battle.Contest is BattleRoyal)
            Open();
    }

    /// <summary>
    /// Hurt relies on Close to have set Present. Close starts first, and Hurt waits a second before
    /// it reads the value.
    /// </summary>
    public void Open() => runs.AddRange([Rules.Timeline.Start(Close()), Rules.Timeline.Start(Hurt())]);

    public void Lift()
    {
        // The runs must stop before Present is cleared, because Hurt reads it without a check for
        // null.
        runs.ForEach(run => run.Stop());
        runs.Clear();
        Present = null;
    }

    IEnumerator<float> Close()
    {
        var rules = Battle.MapRules;
        var (centre, steps) = (Vector2.Zero, rules.ZoneWaits.Length);
        for (var step = 0; step < steps; step++)
        {
            // Each step reads its own radius and the one after it, so the rules need one more
            // radius than waits: four steps take five radii.
            var (radius, nextRadius) = (rules.ZoneRadii[step], rules.ZoneRadii[step + 1]);
            // The leeway keeps the next circle inside the present one: from radius 100 to 60 the
            // centre may move by 40 at most. If no navigation point fits, it stays where it is.
            var next = Battle.Map.HasFinalStage ? centre : DrawCentre(centre, radius - nextRadius);
            var seconds = rules.ZoneWaits[step] + rules.ZoneShrinks[step];

            damageShare = rules.ZoneDamages[step];
            // StartTime is when the circle begins to shrink, not when the step begins. With a wait
            // of 60 and a shrink of 30 it moves from second 60 to second 90. On a map with a final
            // stage, the last two steps carry the flag for it.
            Present = new LimitZoneChange
            {
                CenterX = centre.X,
                CenterZ = centre.Y,
                Radius = radius,
                NextCenterX = next.X,
                NextCenterZ = next.Y,
                NextRadius = nextRadius,
                StartTime = Now.AddSeconds(rules.ZoneWaits[step]),
                EndTime = Now.AddSeconds(seconds),
                AlarmStartCount = WarningSeconds,
                ReductionDataStep = (byte)(step + 1),
                IsFinalStageStart = Battle.Map.HasFinalStage && step >= steps - 2,
            };
            Audience.TellAll(Present);
            yield return seconds;

            centre = next;
            exposureEnd = Now.AddSeconds(ExposureSeconds);
        }

        while (true)
        {
            yield return 1;
            // The share grows by a hundredth of full health each second: from 0.05 it reaches 0.15
            // after ten seconds. Present stays at the last step, so the circle rests at its final
            // size.
            damageShare += RiseWhenClosed;
        }
    }

    /// <summary>Around a navigation point there is always ground to stand on.</summary>
    Vector2 DrawCentre(Vector2 last, float leeway) => Random.Pick(
    [
        .. Battle.Field.Rows(eDungeonComponentType.NavPoint)
            .Select(point => point.Place)
            .Where(place => Vector2.Distance(place, last) <= leeway && place.Length() <= Battle.MapRules.ZoneRadii[1])
            .DefaultIfEmpty(last),
    ]);

    IEnumerator<float> Hurt()
    {
        while (true)
        {
            yield return 1;
            HurtOutsiders(Present!);
        }
    }

    void HurtOutsiders(LimitZoneChange zone)
    {
        // The clamp holds the circle still before StartTime and after EndTime. Halfway between
        // them, a shrink from 100 to 60 gives a radius of 80.
        var progress = (float)Math.Clamp((Now - zone.StartTime) / (zone.EndTime - zone.StartTime), 0, 1);
        var centre = Vector2.Lerp(new Vector2(zone.CenterX, zone.CenterZ), new Vector2(zone.NextCenterX, zone.NextCenterZ), progress);
        var radius = float.Lerp(zone.Radius, zone.NextRadius, progress);

        // The edge itself counts as outside, so at radius 0 even a hero in the exact centre is
        // hurt.
        foreach (var hero in Battle.Heroes.Where(hero => hero.IsStanding && Vector2.Distance(hero.Place, centre) >= radius))
        {
            var resistance = hero.Build.DroneBonus(eDroneAbility.LimitZoneDamageResist);
            // Rounded up: 500 full health, a share of 0.5 and a resistance of 0.25 give 187.5,
            // which becomes 188.
            var damage = MathF.Ceiling(hero.HitPointMax * damageShare * (1 - resistance));
            hero.HitPoint = Rules.Leave(hero, hero.HitPoint - damage);
            Rules.Passives.Disturb(hero);
            Audience.Show(new LimitZoneDamage { HeroIndex = hero.Index, Damage = damage, PlayerHp = hero.HitPoint }, hero);
            Battle.Deaths.NoteWound(hero.Index, damage, eHpChangeType.LimitZone);
        }
    }
}
