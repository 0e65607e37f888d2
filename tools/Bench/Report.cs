namespace Bench;

/// <summary>Prints the figures that were asked for as "name value unit", and remembers whether a run found a fault.</summary>
sealed class Report(string[] asked)
{
    /// <summary>Whatever takes longer, the player sees as a hitch.</summary>
    const double LongestFrame = 50;

    public bool HasFaults { get; private set; }

    /// <summary>The log of a process whose standard output is for its result alone.</summary>
    public static void PassOnTrouble(LogLevel level, string text)
    {
        if (level is LogLevel.Warning or LogLevel.Error)
            Log.ToConsole(level, text);
    }

    public void Figure(string name, double value, string unit)
    {
        if (asked.Length == 0 || asked.Any(word => Measurement.Matches(name, word)))
            Console.WriteLine(FormattableString.Invariant($"{name} {value:0.###} {unit}"));
    }

    /// <summary>The longest frame of a run, which is a fault if the player would notice it.</summary>
    /// <param name="moment">When it was, if the run has several moments.</param>
    public void Hitch(string name, double milliseconds, object? moment = null)
    {
        Figure(name, milliseconds, moment is null ? "ms" : $"ms ({moment})");
        if (milliseconds > LongestFrame)
            Fault(FormattableString.Invariant($"The longest frame of {moment ?? name} takes {milliseconds:0} ms."));
    }

    /// <summary>Makes Bench end with code 1. An exception or a logged error counts as a fault too.</summary>
    public void Fault(string text)
    {
        HasFaults = true;
        Console.Error.WriteLine($"Fault: {text}");
    }

    public void Take(Measurement measurement)
    {
        Log.Sink = Listen;
        using var game = new FreshGame();
        Rand.Seed(1);
        try
        {
            measurement.Take(this);
        }
        catch (Exception failure)
        {
            Fault($"{measurement.GetType().Name}: {failure}");
        }
    }

    /// <summary>Nothing but figures may reach the standard output.</summary>
    void Listen(LogLevel level, string text)
    {
        if (level == LogLevel.Error)
            Fault(text);
        else if (level == LogLevel.Warning)
            Log.ToConsole(level, text);
    }
}
