using System.Numerics;
using Brimzel.Design;

namespace Server;

/// <summary>A fighter whom one client drives and the others watch.</summary>
abstract class Actor : Fighter
{
    protected Actor(Battle battle, short index, Character row)
        : base(battle.Tables, battle.Clock, index, row) => Pace = new Pace(this, battle);

    protected Actor(Battle battle, short index, sbyte team, Loadout loadout)
        : base(battle.Tables, battle.Clock, index, team, loadout) => Pace = new Pace(this, battle);

    public Pace Pace { get; }
    public Trail Trail { get; } = new();

    /// <summary>Where the clients show it from a throw until they hear of its state from its driver.</summary>
    public Vector2? Thrown { get; set; }

    /// <summary>A player's hero stays with its seat, connected or not.</summary>
    public Seat? Driver { get; set; }

    public eActionState Posture { get; set; }
    public eStance Stance => Posture == eActionState.Normal ? eStance.NormalStance : eStance.CombatStance;

    /// <summary>The last enemy to hurt it.</summary>
    public Actor? Assailant { get; set; }

    public DateTime AssailedTime { get; set; }

    /// <summary>What last took hit points from it.</summary>
    public eHpChangeType Wound { get; set; }

    /// <summary>The live record of its last sample, with the present vitals.</summary>
    public abstract SyncInfoPos Sample { get; }

    protected int DriverId => Driver?.Line?.Id ?? 0;

    /// <summary>Neither dead nor lying on the ground.</summary>
    public virtual bool IsStanding => !IsDead;

    public abstract ZoneObject ToZoneRecord();

    public void Move(SyncInfoPos sample)
    {
        Put(new Vector2(sample.PosX, sample.PosZ), sample.AngleY, sample.SyncTime);
        (Sample.VelocityX, Sample.VelocityZ) = (sample.VelocityX, sample.VelocityZ);
    }

    public void Put(Vector2 place, float yaw, DateTime time)
    {
        (Place, Yaw) = (place, yaw);

        var sample = Sample;
        (sample.PosX, sample.PosZ, sample.AngleY, sample.SyncTime) = (place.X, place.Y, yaw, time);
        sample.VelocityX = sample.VelocityZ = 0;
    }

    /// <summary>A blow throws it away from its assailant. Every client shows that at once, and its driver may hear of it late.</summary>
    public void Throw(float metres, Vector2 assailant, DateTime now)
    {
        var place = Thrown ?? Place;
        if (place != assailant)
            place += metres * Vector2.Normalize(place - assailant);

        Thrown = place;
        Trail.Note(now, place);
    }

    /// <summary>Its driver is gone, and will report the end of neither its walk nor its guard or landing.</summary>
    public void Halt(DateTime now)
    {
        Put(Place, Yaw, now);
        if (State is not (eBehaviourState.Groggy or eBehaviourState.Dead))
        {
            Enter(eBehaviourState.Idle);
            Posture = eActionState.Normal;
        }
    }

    protected static List<BuffInfo> RecordsOf(List<Buff> buffs) =>
        [.. buffs.Where(buff => buff.IsLive).Select(buff => buff.ToRecord())];
}
