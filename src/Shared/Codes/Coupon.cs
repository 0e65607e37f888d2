using System.Text;

namespace G.Util;

/// <summary>Writes bytes as a code that players can read out and type: five bits a character, without 0, 1, I and O.</summary>
public static class Coupon
{
    internal const string couponTable = "23456789ABCDEFGHJKLMNPQRSTUVWXYZ";
    internal const int GroupBits = 5;

    /// <summary>
    /// Bits after the last whole group are lost. A dash stands wherever the bit offset is a multiple of <paramref name="dash"/>.
    /// </summary>
    public static string ToString(byte[] bytes, int dash)
    {
        var bits = new BitStream(bytes);
        var text = new StringBuilder();
        while (bits.Position + GroupBits <= bits.Length)
        {
            if (dash > 0 && bits.Position > 0 && bits.Position % dash == 0)
                text.Append('-');

            text.Append(couponTable[bits.ReadNumber(GroupBits)]);
        }

        return text.ToString();
    }

    /// <exception cref="FormatException">A character lies outside '2' to 'Z'.</exception>
    public static byte[] FromString(string text)
    {
        var code = Bare(text);
        var bits = new BitStream((code.Length * GroupBits + 7) / 8);
        foreach (var character in code)
        {
            if (character < couponTable[0] || character > couponTable[^1])
                throw new FormatException($"'{character}' cannot stand in a code.");

            bits.WriteNumber(Math.Max(couponTable.IndexOf(character), 0), GroupBits);
        }

        return bits.Source;
    }

    /// <summary>A code as typed, without its dashes and blanks and in capitals.</summary>
    internal static string Bare(string text) => text.Replace("-", "").Replace(" ", "").ToUpperInvariant();
}
