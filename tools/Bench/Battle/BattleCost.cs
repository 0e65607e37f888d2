using System.Diagnostics;
using Staging;
using Tolvan;

namespace Bench;

/// <summary>What a fixed step and its frame cost in a full battle on the largest map, without drawing.</summary>
sealed class BattleCost : Measurement
{
    const int Field = 2;
    const int Heroes = 12;
    const int StepsASecond = 50;

    /// <summary>Long enough for most of it to run as optimised code.</summary>
    const int Seconds = 180;

    public override string[] Names => ["battle.tick", "battle.alloc"];

    public override void Take(Report report)
    {
        // TODO(Monster): and 60 monsters, brought into view by ZoneMonsterIn
        HeroInfo[] heroes = [.. Enumerable.Range(1, Heroes).Select(index => StagedBattle.Fighter(index, index - 6, index % 3 * 2))];
        new StagedBattle { Map = Field, Sent = null }.Start(heroes);

        var step = Median(Enumerable.Range(0, Seconds).Select(_ => PlaySecond().TotalMilliseconds / StepsASecond));
        var before = GC.GetAllocatedBytesForCurrentThread();
        PlaySecond();
        var garbage = GC.GetAllocatedBytesForCurrentThread() - before;

        report.Figure("battle.tick", Math.Round(step, 3), "ms");
        report.Figure("battle.alloc", garbage, "bytes");
    }

    static TimeSpan PlaySecond()
    {
        var start = Stopwatch.GetTimestamp();
        for (var step = 0; step < StepsASecond; step++)
            Game.Step(Time.Step);

        return Stopwatch.GetElapsedTime(start);
    }
}
