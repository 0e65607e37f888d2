using System.Text;
using G.Util;

namespace Tolvan;

/// <summary>
/// The code under which a player's id is shown and shared: its low 60 bits in base 32, least significant digit first.
/// </summary>
public static class LongStrConverter
{
    const string ComChars = Coupon.couponTable;
    const int Digits = 12;
    const int DigitsInGroup = 4;

    public static string LongToComStrD(long v)
    {
        if (v == 0)
            return "";

        var code = new StringBuilder();
        for (var digit = 0; digit < Digits; digit++, v >>= Coupon.GroupBits)
        {
            if (digit > 0 && digit % DigitsInGroup == 0)
                code.Append('-');

            code.Append(ComChars[(int)(v & (ComChars.Length - 1))]);
        }

        return code.ToString();
    }

    /// <summary>The id that a code stands for, or 0 when the text is no code.</summary>
    public static long ComStrToLong(string? text)
    {
        var code = Coupon.Bare(text ?? "");
        if (code.Length < Digits)
            return 0;

        long id = 0;
        for (var digit = Digits - 1; digit >= 0; digit--)
        {
            var value = ComChars.IndexOf(code[digit]);
            if (value < 0)
                return 0;

            id = id * ComChars.Length + value;
        }

        return id;
    }
}
