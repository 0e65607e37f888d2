using System.Text;

namespace G.Util;

/// <summary>The code of key texts: bits packed six to a character, but only five into 'y' (11110) and 'z' (11111).</summary>
public static class Base62
{
    const string codes = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";
    const int GroupBits = 6;
    const int ShortGroupBits = 5;
    const int FirstShortCode = 60;
    const int FirstShortGroup = 0b11110;

    public static string ToBase62(byte[] bytes)
    {
        var bits = new BitStream(bytes);
        var text = new StringBuilder();
        while (bits.Position < bits.Length)
        {
            var value = bits.ReadNumber((int)Math.Min(GroupBits, bits.Length - bits.Position));
            if (value >= FirstShortCode)
            {
                // The sixth bit opens the next group.
                value = FirstShortCode + (value >> 1) - FirstShortGroup;
                bits.Position--;
            }

            text.Append(codes[value]);
        }

        return text.ToString();
    }

    /// <exception cref="FormatException">A character is foreign, or the last one does not close the bytes.</exception>
    public static byte[] FromBase62(string text)
    {
        if (text.Length == 0)
            return [];

        var bits = new BitStream(text.Length * GroupBits / 8);
        foreach (var character in text.AsSpan(..^1))
        {
            var value = ValueOf(character);
            if (value >= FirstShortCode)
                bits.WriteNumber(FirstShortGroup + value - FirstShortCode, ShortGroupBits);
            else
                bits.WriteNumber(value, GroupBits);
        }

        var missing = (int)(-bits.Position & 7);
        if (missing == 0)
            throw new FormatException("An extra character was found");

        var ending = ValueOf(text[^1]);
        if (ending >> missing != 0)
            throw new FormatException("Invalid ending character was found");

        bits.WriteNumber(ending, missing);
        return bits.Source[..(int)(bits.Position / 8)];
    }

    static int ValueOf(char character) =>
        codes.IndexOf(character) is >= 0 and var value ? value : throw new FormatException("An invalid character was found");
}
