using System.Numerics;
using Brimzel.Design;
using Tolvan;

namespace Shared;

/// <summary>
/// A hero or monster as the battle rules see it. What has no setter here changes only through the messages they deliver.
/// </summary>
public interface IFighter
{
    short Index { get; }
    sbyte Team { get; }
    Character Row { get; }

    /// <summary>Null for a monster.</summary>
    HeroBuild? Hero { get; }

    BuffBook Buffs { get; }

    /// <summary>On the ground: x and z.</summary>
    Vector2 Place { get; }

    /// <summary>In degrees, clockwise from +z.</summary>
    float Yaw { get; }

    float Radius { get; }
    eBehaviourState State { get; }
    DateTime GuardOnTime { get; }

    /// <summary>The attack that it is making, or made last.</summary>
    eAttackNum AttackNum { get; }

    bool IsDead { get; }
    float HitPoint { get; set; }
    float Stamina { get; set; }

    /// <summary>The special skill's charge, in seconds.</summary>
    float ChargeTime { get; set; }

    float MaxChargeTime { get; }
    int GearLevel { get; }

    Skill? SkillOf(eAttackNum attack);

    /// <summary>Builds a hero's statistics anew, after its weapon has changed level.</summary>
    void Rebuild();
}

/// <summary>What follows from a fighter's values.</summary>
public static class FighterQueries
{
    extension(IFighter fighter)
    {
        public bool IsHero => fighter.Hero is not null;
        public BuffStat BuffStat => fighter.Buffs.Stat;
        public float HitPointMax => fighter.Hero?.Current.HitPointMax ?? fighter.Row.HitPoint;

        /// <summary>Metres a second, at a run.</summary>
        public float Speed => fighter.Hero?.Current.SpeedNormal ?? fighter.Row.SpeedNormal * fighter.BuffStat.MoveSpeed;

        public int FeverPoint => fighter.Hero?.Current.FeverPoint ?? 0;
        public bool IsImmortal => Immunity.IsImmortal(fighter.IsDead, fighter.State, fighter.Buffs.Stat);

        public bool Has(eAbnormal state) => fighter.Buffs.Stat.IsAnyAbnormal(state);

        /// <summary>Monsters are everybody's enemies but each other's.</summary>
        public bool IsEnemyOf(IFighter other) => fighter.IsHero != other.IsHero || (fighter.IsHero && fighter.Team != other.Team);

        /// <summary>Whether its centre lies in the circle.</summary>
        public bool IsWithin(Vector2 centre, float radius) => Vector2.DistanceSquared(fighter.Place, centre) <= radius * radius;

        /// <summary>Whether any of its body reaches into the circle.</summary>
        public bool Touches(Vector2 centre, float radius) => fighter.IsWithin(centre, radius + fighter.Radius);

        /// <summary>The degrees, from 0 to 180, that it would have to turn to face the other.</summary>
        public float AngleTo(IFighter other)
        {
            var toOther = other.Place - fighter.Place;
            if (toOther == Vector2.Zero)
                return 0;

            var bearing = double.RadiansToDegrees(Math.Atan2(toOther.X, toOther.Y));
            return (float)Math.Abs(Math.IEEERemainder(bearing - fighter.Yaw, 360));
        }
    }
}
