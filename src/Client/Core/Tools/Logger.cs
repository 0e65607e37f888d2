using System.Globalization;

namespace G.Util;

/// <summary>A time-stamped log for command-line tools, with outputs that can be replaced from any thread.</summary>
public static class Logger
{
    public static event Action<string>? LogEvent = DisplayLog;

    public static void DisplayLog(string text) => Console.Out.Write(text + '\n');

    public static void Log(string text) => Write(() => text);

    public static void Log(Exception exception) => Write(() => $"{exception.Message}\n{exception.StackTrace}");

    public static void Log(string text, Exception exception) => Write(() => $"{text}\n{exception.Message}\n{exception.StackTrace}");

    public static void Log(string format, params object?[] args) => Write(() => string.Format(format, args));

    static void Write(Func<string> text)
    {
        try
        {
            LogEvent?.Invoke(string.Create(CultureInfo.InvariantCulture, $"[{DateTime.Now:yy/MM/dd hh:mm:ss}] {text()}"));
        }
        catch (Exception failure)
        {
            // Logging must never fail its caller.
            Engine.Log.Error("Writing a tool's log line", failure);
        }
    }
}
