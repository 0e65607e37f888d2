using System.Diagnostics;

/// <summary>Notes for a developer that a release never shows; what a run should report goes to <see cref="Engine.Log"/>.</summary>
/// <remarks>No build defines the symbol, so the calls vanish together with their arguments.</remarks>
public static class Debug
{
    const string Symbol = "DEVELOPER_NOTES";

    public static bool isDebugBuild => false;

    public static Action<LogLevel, string> Logger => Engine.Log.Sink;

    [Conditional(Symbol)]
    public static void Log(object? message, object? context = null) { }

    [Conditional(Symbol)]
    public static void LogWarning(object? message, object? context = null) { }

    [Conditional(Symbol)]
    public static void LogError(object? message, object? context = null) { }

    [Conditional(Symbol)]
    public static void LogException(Exception exception, object? context = null) { }

    [Conditional(Symbol)]
    public static void Assert(bool condition, object? message = null) { }

    [Conditional(Symbol)]
    public static void LogErrorFormat(string format, params object?[] args) { }

    [Conditional(Symbol)]
    public static void LogErrorFormat(Component context, string format, params object?[] args) { }

    [Conditional(Symbol)]
    public static void DrawRay(Vector3 start, Vector3 dir, Color color) { }

    [Conditional(Symbol)]
    public static void ClearDeveloperConsole() { }
}

/// <summary>Dresses the notes of <see cref="Debug"/>, and is as silent.</summary>
public static class DebugUtil
{
    public static string ColorLog(object? message, Color color) => "";
}
