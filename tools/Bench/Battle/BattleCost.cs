using System.Diagnostics;
using Tolvan;

namespace Bench;

/// <summary>What a fixed step and its frame cost in a full battle on the largest map, without drawing.</summary>
sealed class BattleCost : Measurement
{
    const int Field = 2;
    const int Heroes = 12;
    const int Monsters = 60;
    const int Crawler = 3;
    const float MonsterRing = 45;
    const int StepsASecond = 50;

    /// <summary>Long enough for most of it to run as optimised code.</summary>
    const int Seconds = 180;

    /// <summary>So early no monster has wandered into a fight.</summary>
    const int QuietSeconds = 30;

    public override string[] Names => ["battle.tick", "battle.alloc"];

    public override void Take(Report report)
    {
        HeroInfo[] heroes = [.. Enumerable.Range(1, Heroes).Select(index => StagedBattle.Fighter(index, index - 6, index % 3 * 2))];
        var battle = new StagedBattle { Map = Field, Sent = null }.Start(heroes);

        // This client drives them all. They stand in a ring out of the heroes' sight, and wander.
        Rand.Seed(1);
        for (var i = 0; i < Monsters; i++)
        {
            var place = Maths.Heading(i * 360f / Monsters) * MonsterRing;
            battle.Summon(Crawler, place.X, place.Z, isDriven: true);
        }

        var garbage = Median(Enumerable.Range(0, QuietSeconds).Select(_ => GarbageOfASecond()));
        var step = Median(Enumerable.Range(0, Seconds).Select(_ => PlaySecond().TotalMilliseconds / StepsASecond));

        report.Figure("battle.tick", Math.Round(step, 3), "ms");
        report.Figure("battle.alloc", garbage, "bytes");
    }

    static double GarbageOfASecond()
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        PlaySecond();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    static TimeSpan PlaySecond()
    {
        var start = Stopwatch.GetTimestamp();
        StagedBattle.Play(StepsASecond);
        return Stopwatch.GetElapsedTime(start);
    }
}
