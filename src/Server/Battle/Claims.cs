using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using static Server.Refusals;

namespace Server;

/// <summary>The checks on what a client claims, with which the handling of a request begins.</summary>
static class Claims
{
    /// <summary>Metres to a thing that is struck. Both reaches are generous, since the known places are a little old.</summary>
    public const float StrikeReach = 20;

    public const float HandReach = 8;

    /// <summary>Beyond any place, angle, speed or duration that a battle has.</summary>
    const float LargestNumber = 10_000;

    /// <summary>How far a client's clock may be ahead of the server's.</summary>
    public static readonly TimeSpan ClockTolerance = TimeSpan.FromSeconds(1);

    extension(Battle battle)
    {
        /// <summary>A hero or monster that the sender drives and that is not dead.</summary>
        public Actor Driven(Seat seat, short index)
        {
            var actor = battle.Find(index).OrRefuse(Result.CharacterInfoNull);
            Require(seat.State == SeatState.Playing && actor.Driver == seat, Result.AiControlRemoteId);
            Require(!actor.IsDead, Result.CharacterDead);
            return actor;
        }

        /// <summary>A hero that the sender drives and that is on its feet.</summary>
        public Contender ActingHero(Seat seat, short index)
        {
            var hero = (battle.Driven(seat, index) as Contender).OrRefuse(Result.BattleHeroInfoNull);
            Require(hero.IsStanding, Result.HeroDead);
            return hero;
        }

        /// <summary>The sender's own hero, on its feet; an observer has none.</summary>
        public Contender OwnHero(Seat seat) => battle.ActingHero(seat, seat.Hero?.Index ?? BattleRules.Nobody);

        /// <summary>Whether that time has come by the clock of a client.</summary>
        public bool IsDue(DateTime time) => time <= battle.Now + ClockTolerance;

        /// <summary>Refuses and logs what a sound client never claims, however bad its line.</summary>
        public void RequireSound([DoesNotReturnIf(false)] bool holds, Actor actor, string claim, Result code)
        {
            if (!holds)
                battle.Suspect(actor, claim);

            Require(holds, code);
        }
    }

    public static bool AreSane(params ReadOnlySpan<float> numbers)
    {
        foreach (var number in numbers)
        {
            // False for what is no number, too.
            if (!(Math.Abs(number) <= LargestNumber))
                return false;
        }

        return true;
    }

    public static T Sane<T>(T? sample) where T : SyncInfoPos
    {
        Require(
            sample is not null && AreSane(sample.PosX, sample.PosZ, sample.AngleY, sample.VelocityX, sample.VelocityZ),
            Result.SyncInfoNull);
        return sample;
    }

    public static void RequireNear(this Actor actor, Vector2 place, float reach = HandReach) =>
        Require(actor.IsWithin(place, reach), Result.HeroDistance);
}
