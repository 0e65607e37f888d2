using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>The device of this game: a recording one until the program puts in the desktop.</summary>
public static class Device
{
    static Device() => Game.OnReset(() => Current = new RecordingDevice());

    public static IDevice Current { get; set; } = new RecordingDevice();

    /// <summary>Addresses come from servers and pages, and any other scheme could start a program or open a file.</summary>
    internal static bool MayOpen(string address, [NotNullWhen(true)] out Uri? parsed)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out parsed) && parsed.Scheme is "http" or "https" or "mailto")
            return true;

        Log.Warning($"Only web and mail addresses are opened, not \"{address.Split('?')[0]}\".");
        return false;
    }
}
