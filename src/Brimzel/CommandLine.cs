/*
 * Reads the program's arguments into a record whose properties start at their defaults. Parse goes
 * through the arguments in pairs and copies the record with one property replaced for each pair. A
 * mistake ends it with a FormatException, whose message Launcher.Run prints above Usage.
 */
using System.Globalization;
using Shared;

namespace Brimzel;

/// <summary>What the player asked for when starting the program.</summary>
public sealed record CommandLine
{
    public const string Usage = """
        Usage: Brimzel [--server URL] [--data DIR] [--link ADDRESS] [--for SECONDS] [--shot FILE]
        From the source, ./play takes the same options.

          --server URL     play on the servers behind this gate instead of starting local ones
          --data DIR       keep settings, files and accounts in this folder: a second player, or a fresh start
          --link ADDRESS   start as if this deep link had been opened
          --for SECONDS    end after this time; needs no display
          --shot FILE      save the last picture as a PNG
        """;

    /// <summary>The gate of other servers; null for the local ones.</summary>
    public Uri? Server { get; init; }

    /// <summary>
    /// DoNotVerify returns the path without checking that it exists; DataFolder.Claim creates the
    /// folder later.
    /// </summary>
    public string DataFolder { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        GameIdentity.Name);

    public string? Link { get; init; }

    /// <summary>
    /// Null plays until the game is quit. A value also makes the display optional and keeps
    /// Launcher.Run from showing a failure in a message box.
    /// </summary>
    public double? Seconds { get; init; }

    public string? Shot { get; init; }

    /// <exception cref="FormatException">An argument is unknown or has no fitting value; the message says which.</exception>
    public static CommandLine Parse(string[] arguments)
    {
        var line = new CommandLine();
        // Two steps at a time, option and value. An option given twice keeps its last value.
        for (var index = 0; index < arguments.Length; index += 2)
        {
            var option = arguments[index];
            // A missing last value becomes empty text, so it fails in the parsers or in the check
            // below instead of overrunning the array.
            var value = index + 1 < arguments.Length ? arguments[index + 1] : "";
            line = option switch
            {
                "--server" => line with { Server = ParseAddress(value) },
                "--data" => line with { DataFolder = value },
                "--link" => line with { Link = value },
                "--for" => line with { Seconds = ParseSeconds(value) },
                "--shot" => line with { Shot = value },
                _ => throw new FormatException($"There is no option \"{option}\"."),
            };

            // Checked after the switch, so that an unknown option is reported as unknown even when
            // it has no value. This also catches "--data --link x", where the next option would be
            // taken for the folder.
            if (value.Length == 0 || value.StartsWith("--", StringComparison.Ordinal))
                throw new FormatException($"{option} needs a value.");
        }

        return line;
    }

    static Uri ParseAddress(string text) =>
        Uri.TryCreate(text, UriKind.Absolute, out var address) && address.Scheme is "http" or "https"
            ? address
            : throw new FormatException($"--server needs an http or https address, not \"{text}\".");

    /// <summary>
    /// The invariant culture reads "1.5" alike on every system. NaN fails the comparison and is
    /// refused like a negative number; 0 is accepted.
    /// </summary>
    static double ParseSeconds(string text) => double.TryParse(text, CultureInfo.InvariantCulture, out var seconds) && seconds >= 0
        ? seconds
        : throw new FormatException($"--for needs a number of seconds, not \"{text}\".");
}
