/*
 * Builds one message of 12 heroes and 60 monsters and takes it through encoding and decoding, by
 * the shared codec and by MessagePack alone. Batches of the two alternate for three seconds, and
 * the fastest batch of each goes into the ratio. A figure of 2 means that the codec needs twice
 * the library's time for the same trip.
 */
using System.Diagnostics;
using MessagePack;
using Shared;
using TolvanBattle;

namespace Bench;

/// <summary>Times the codec against the bare library on the largest message of a running battle.</summary>
sealed class CodecRatio : Measurement
{
    const short Heroes = 12;
    const short Monsters = 60;
    const short FirstMonsterIndex = 1000;
    /// <summary>
    /// Trips are timed 200 at a time, so that reading the clock weighs little.
    /// </summary>
    const int TripsInBatch = 200;

    static readonly TimeSpan Duration = TimeSpan.FromSeconds(3);

    public override string[] Names => ["codec.ratio"];

    /// <summary>The best batch of each counts, which leaves out warming up and whatever else the machine is doing.</summary>
    public override void Take(Report report)
    {
        var sync = FullSync();
        var (codec, library) = (double.MaxValue, double.MaxValue);

        // The clock is checked only between pairs: both sides get equally many batches, and the
        // last pair may overrun.
        for (var clock = Stopwatch.StartNew(); clock.Elapsed < Duration;)
        {
            codec = Math.Min(codec, Batch(() => Codec.Decode<Protocol>(Codec.Encode<Protocol>(sync))));
            library = Math.Min(library, Batch(() => BareTrip(sync)));
        }

        report.Figure("codec.ratio", codec / library, "x");
    }

    static void BareTrip(HeroSyncAll sync) =>
        MessagePackSerializer.Deserialize<HeroSyncAll>(MessagePackSerializer.Serialize(sync));

    static double Batch(Action trip)
    {
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < TripsInBatch; i++)
            trip();

        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    static HeroSyncAll FullSync()
    {
        var now = DateTime.UtcNow;
        var sync = new HeroSyncAll { HeroSyncInfos = [], MonsterSyncInfos = [] };

        for (short index = 0; index < Heroes; index++)
            sync.HeroSyncInfos[index] = new() { PosX = index, AngleY = 90, HitPoint = 800, Stamina = 60, SyncTime = now };
        // Monsters take the keys 1000 to 1059, heroes 0 to 11.
        for (var index = FirstMonsterIndex; index < FirstMonsterIndex + Monsters; index++)
            sync.MonsterSyncInfos[index] = new() { PosZ = index, HitPoint = 120, SyncTime = now };

        return sync;
    }
}
