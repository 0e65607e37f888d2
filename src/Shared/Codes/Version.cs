/*
 * Holds a version as four ushort parts in one array, which the constructors fill from parts,
 * numbers or text. Missing parts are 0, so the array has four entries whichever constructor built
 * it, and the Check methods compare just the first two.
 */
using System.Globalization;

namespace G.Util;

/// <summary>A version of four parts, such as 1.2.3.0, of which the first two decide whether two versions agree.</summary>
public sealed class Version
{
    const int PartCount = 4;

    readonly ushort[] array = new ushort[PartCount];

    public Version()
    {
    }

    public Version(ushort[]? parts)
    {
        // Copying keeps the caller's array apart from this one. Parts beyond the fourth are
        // dropped, and null leaves 0.0.0.0.
        if (parts != null)
            Array.Copy(parts, array, Math.Min(parts.Length, PartCount));
    }

    public Version(ushort major, ushort minor, ushort build, ushort revision) => array = [major, minor, build, revision];

    public Version(string? text) => array = ToArray(text);

    /// <exception cref="FormatException">A piece is no number up to 65535, or there are more than four.</exception>
    public static ushort[] ToArray(string? text)
    {
        var parts = new ushort[PartCount];
        if (string.IsNullOrEmpty(text))
            return parts;

        var pieces = text.Split('.');
        for (var i = 0; i < pieces.Length; i++)
        {
            if (i == PartCount || !ushort.TryParse(pieces[i], CultureInfo.InvariantCulture, out parts[i]))
                throw new FormatException($"\"{text}\" is not a version.");
        }

        return parts;
    }

    public static ushort[] ToArray(Version? version) => version?.array ?? new ushort[PartCount];

    public static string ToString(ushort[]? parts) => new Version(parts).ToString();

    public static string ToString(Version? version) => ToString(version?.array);

    /// <summary>
    /// Hands out the version's own array, not a copy: writing to it changes this version.
    /// </summary>
    public ushort[] ToArray() => array;

    public bool Check(ushort major, ushort minor) => array[0] == major && array[1] == minor;

    /// <summary>
    /// Null or fewer than two parts answer false, whereas the text overload pads first, so "1"
    /// matches 1.0.
    /// </summary>
    public bool Check(ushort[]? parts) => parts is [var major, var minor, ..] && Check(major, minor);

    public bool Check(string? text) => Check(ToArray(text));

    public override string ToString() => string.Join('.', array);
}
