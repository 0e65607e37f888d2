using System.Globalization;

namespace Engine;

/// <summary>How much a line of the log matters.</summary>
public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>The one log of the process; it may be written from any thread.</summary>
public static class Log
{
    static readonly Lock Gate = new();
    static readonly HashSet<string> Said = [];

    /// <summary>Where lines go: the console, unless a test or tool listens instead.</summary>
    public static Action<LogLevel, string> Sink { get; set; } = ToConsole;

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    public static void Error(string during, Exception failure) => Write(LogLevel.Error, $"{during}: {failure}");

    /// <summary>Warns of something that would otherwise be said in every frame.</summary>
    public static void Once(string text)
    {
        lock (Gate)
        {
            if (Said.Add(text))
                Sink(LogLevel.Warning, text);
        }
    }

    public static void ToConsole(LogLevel level, string text)
    {
        var time = DateTime.Now.ToString("HH:mm:ss.fff", CultureInfo.InvariantCulture);
        var stream = level == LogLevel.Info ? Console.Out : Console.Error;
        Print(stream, $"{time} {level,-7} {text}");
    }

    /// <summary>The terminal may be closed by now, or the disk full that the output goes to. Neither ends a game.</summary>
    /// <param name="line">It may quote a server, and control characters would give a terminal orders: they are left out.</param>
    public static void Print(TextWriter console, string line)
    {
        try
        {
            console.WriteLine(string.Concat(line.Where(letter => !char.IsControl(letter) || letter is '\n' or '\r' or '\t')));
        }
        catch (IOException)
        {
            // There is nowhere left to report it.
        }
    }

    internal static void Reset()
    {
        lock (Gate)
            Said.Clear();
    }

    static void Write(LogLevel level, string text)
    {
        lock (Gate)
            Sink(level, text);
    }
}
