using System.Diagnostics;
using System.Text.Json;

namespace Bench;

/// <summary>One run that gives a family of figures. A subclass is found by itself and gets a fresh game.</summary>
abstract class Measurement
{
    /// <summary>Stands before the names of the figures, with a number behind it.</summary>
    public const string CoresOption = "--cores";

    protected const double FrameTime = 1.0 / 60;

    /// <summary>How many processes of its own a measurement may run at once.</summary>
    public static int Cores { get; set; } = Math.Max(Environment.ProcessorCount / 2, 1);

    /// <summary>The figures that it reports.</summary>
    public abstract string[] Names { get; }

    public static Measurement[] FindAll() =>
    [
        .. typeof(Measurement).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Measurement)) && !type.IsAbstract)
            .Select(type => (Measurement)Activator.CreateInstance(type)!)
            .OrderBy(measurement => measurement.Names[0], StringComparer.Ordinal),
    ];

    /// <summary>"frame" asks for "frame.cpu" and "frame.alloc".</summary>
    public static bool Matches(string figure, string asked) =>
        figure == asked || figure.StartsWith($"{asked}.", StringComparison.Ordinal);

    public bool Answers(string asked) => Names.Any(name => Matches(name, asked));

    public abstract void Take(Report report);

    /// <summary>Runs a program in a process of its own, whose output can be read.</summary>
    protected static Process Start(Type program, params IEnumerable<string> arguments) =>
        Process.Start(new ProcessStartInfo("dotnet", [program.Assembly.Location, .. arguments]) { RedirectStandardOutput = true })!;

    /// <summary>What one of Bench's own commands prints as JSON, in a process of its own.</summary>
    protected static T Ask<T>(string command, params int[] arguments)
    {
        using var process = Start(typeof(Measurement), [command, .. arguments.Select(number => $"{number}")]);
        var result = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0
            ? JsonSerializer.Deserialize<T>(result)!
            : throw new InvalidOperationException($"{command} {string.Join(' ', arguments)} did not come to its end.");
    }

    /// <summary>Leaves a guest's account in the data folder, so that the next start goes to the lobby by itself.</summary>
    protected static void SignInOnce()
    {
        using (var firstStart = new Playthrough())
            firstStart.EnterLobby();

        Settings.Flush();
    }

    protected static double Median(IEnumerable<double> values)
    {
        double[] sorted = [.. values.Order()];
        return sorted[sorted.Length / 2];
    }
}
