/*
 * Keeps a colour as four floats and converts it to and from hex text, bytes, vectors and hue,
 * saturation and value. Hex text runs through TryParse, then FromRgb or FromRgba, which cut the
 * number into bytes for FromBytes. Construction does not limit the channels, so they may leave 0
 * to 1 until ToByte clamps them for Pack and ToHex.
 */
using System.Globalization;

namespace Engine;

/// <summary>A colour as it is written and shown, each channel from 0 to 1, alpha not multiplied in.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White => new(1, 1, 1);

    public static Color Black => new(0, 0, 0);

    public static Color Red => new(1, 0, 0);

    public static Color Green => new(0, 1, 0);

    public static Color Blue => new(0, 0, 1);

    /// <summary>
    /// A default struct skips the constructor, so alpha is 0 here despite its default of 1.
    /// </summary>
    public static Color Clear => default;

    public static implicit operator Vector4(Color color) => new(color.R, color.G, color.B, color.A);

    public static explicit operator Color(Vector4 channels) => new(channels.X, channels.Y, channels.Z, channels.W);

    public static Color operator *(Color one, Color other) => (Color)((Vector4)one * (Vector4)other);

    public static Color FromBytes(int r, int g, int b, int a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>From 0xRRGGBB.</summary>
    public static Color FromRgb(uint rgb) => FromRgba((rgb << 8) | 0xFF);

    /// <summary>From 0xRRGGBBAA.</summary>
    public static Color FromRgba(uint rgba) => FromBytes((byte)(rgba >> 24), (byte)(rgba >> 16), (byte)(rgba >> 8), (byte)rgba);

    /// <summary>Hue, saturation and value, each from 0 to 1.</summary>
    public static Color FromHsv(float hue, float saturation, float value)
    {
        return new Color(Channel(5), Channel(3), Channel(1));

        // Each channel is the same trapezoid over six sectors of hue, shifted. Hue 0 puts red at
        // sector 5, which keeps the full value, and green and blue at 3 and 1, which lose the
        // saturated part.
        float Channel(int shift)
        {
            var sector = Maths.Repeat(shift + (hue * 6), 6);
            return value * (1 - (saturation * Maths.Clamp01(MathF.Min(sector, 4 - sector))));
        }
    }

    /// <summary>Reads RRGGBB or RRGGBBAA, with or without a leading #.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = default;
        var digits = text.TrimStart('#');
        // AllowHexSpecifier refuses signs, spaces and a 0x prefix. On failure the colour stays
        // Clear.
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out var number))
            return false;

        color = digits.Length == 6 ? FromRgb(number) : FromRgba(number);
        return true;
    }

    public static Color Parse(ReadOnlySpan<char> text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"\"{text}\" is not a colour.");

    public static Color Lerp(Color from, Color to, float share) => (Color)Vector4.Lerp(from, to, Maths.Clamp01(share));

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public (float Hue, float Saturation, float Value) ToHsv()
    {
        var value = MathF.Max(R, MathF.Max(G, B));
        var spread = value - MathF.Min(R, MathF.Min(G, B));
        // Greys have no hue, and leaving here avoids dividing by a zero spread.
        if (spread <= 0)
            return (0, 0, value);

        // The strongest channel sets the base sector. Red may give a negative one, which Repeat
        // wraps: (1, 0, 0.5) gives -0.5, so hue 0.917.
        var sector = value == R ? (G - B) / spread : value == G ? 2 + ((B - R) / spread) : 4 + ((R - G) / spread);
        return (Maths.Repeat(sector / 6, 1), spread / value, value);
    }

    /// <summary>Four bytes that lie in memory as red, green, blue, alpha.</summary>
    public uint Pack() => ToByte(R) | (ToByte(G) << 8) | (ToByte(B) << 16) | (ToByte(A) << 24);

    /// <summary>RRGGBB, as mark-up takes it.</summary>
    public string ToHex() => $"{ToByte(R):X2}{ToByte(G):X2}{ToByte(B):X2}";

    /// <summary>
    /// Adding a half makes the cast round to nearest: 0.5 becomes 128.
    /// </summary>
    static uint ToByte(float channel) => (uint)((Maths.Clamp01(channel) * 255) + 0.5f);
}
