using System.Diagnostics;
using System.Globalization;
using Server;

namespace Bench;

/// <summary>The memory that the game and its servers hold: in the first match, and what eight more matches leave behind.</summary>
sealed class MemoryHeld : Measurement
{
    public const string Command = "--matches";

    const int FirstReading = 2;
    const int MatchCount = 10;
    const double SecondsOfAMatch = 20;

    /// <summary>Drawing takes most of the time, and what it holds is held after one picture.</summary>
    const double SecondsBetweenPictures = 0.5;

    const double SecondsInTheLobby = 8;

    const double Megabyte = 1 << 20;

    static readonly int[] Maps = [3, 2, 1];

    public override string[] Names => ["memory.match", "memory.growth"];

    /// <summary>Plays in a process of its own, and prints its memory in the first match and then after each in the lobby.</summary>
    public static int Play()
    {
        using var game = new FreshGame();
        using var window = GameWindow.Open(new() { Offscreen = true });
        Gpu.SkipsFrames = true;
        using var play = new Playthrough().EnterLobby();
        for (var match = 0; match < MatchCount; match++)
        {
            var map = Maps[match % Maps.Length];
            play.EnterBattle(new BattleOrder(GameConfig.BattleModeId_NormalBattleRoyal, map, [new Entrant(play.PlayerId)]));
            Watch(play);
            if (match == 0)
                Print();

            play.AbandonBattle();
            Watch(play, SecondsInTheLobby);
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            Print();
        }

        return 0;
    }

    public override void Take(Report report)
    {
        using var process = Start(typeof(MemoryHeld), Command);
        var readings = process.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Where(line => char.IsAsciiDigit(line[0]) && !line.Contains(':'))
            .Select(line => double.Parse(line, CultureInfo.InvariantCulture)).ToList();
        process.WaitForExit();
        if (process.ExitCode != 0 || readings.Count != 1 + MatchCount)
        {
            report.Fault("The matches were not played to the end.");
            return;
        }

        report.Figure("memory.match", readings[0], "MB");
        report.Figure("memory.growth", readings[MatchCount] - readings[FirstReading], "MB");
    }

    static void Watch(Playthrough play, double seconds = SecondsOfAMatch)
    {
        for (var elapsed = 0.0; elapsed < seconds; elapsed += SecondsBetweenPictures)
        {
            play.Seconds(SecondsBetweenPictures);
            Gpu.SkipsFrames = false;
            play.Seconds(FrameTime);
            GameWindow.Current!.Present();
            Gpu.SkipsFrames = true;
        }
    }

    static void Print()
    {
        using var self = Process.GetCurrentProcess();
        Console.WriteLine((self.WorkingSet64 / Megabyte).ToString("0.0", CultureInfo.InvariantCulture));
    }
}
