/*
 * Removes emoji in one walk over the UTF-16 units of a text, joining surrogate pairs into code
 * points and looking each up in a table of ranges. Strip is the entry; the table is parsed once,
 * when the class is initialized.
 */
using System.Globalization;
using System.Text;

namespace Tolvan;

/// <summary>Takes the emoji out of a text, by a table of its own: what a nickname may hold is decided by another.</summary>
static class EmojiFilter
{
    const char Keycap = '\u20E3';

    /// <summary>
    /// Both ends of a range are inclusive. A lone code splits into one piece, which serves as first
    /// and last: 00A9 becomes (0xA9, 0xA9).
    /// </summary>
    static readonly (int First, int Last)[] Emoji = [.. """
        00A9 00AE 203C 2049 2122 2139 2194-2199 21A9-21AA 231A-231B 2328 23CF 23E9-23F3 23F8-23FA 25AA-25AB 25B6 25C0
        25FB-25FE 2600-2604 260E 2611 2614-2615 2618 261D 2620 2622-2623 2626 262A 262E-262F 2638-263A 2648-2653 2660
        2663 2665-2666 2668 267B 267F 2692-2694 2696-2697 2699 269B-269C 26A0-26A1 26AA-26AB 26B0-26B1 26BD-26BE
        26C4-26C5 26C8 26CE-26CF 26D1 26D3-26D4 26E9-26EA 26F0-26F5 26F7-26FA 26FD 2702 2705 2708-270D 270F 2712 2714
        2716 271D 2721 2728 2733-2734 2744 2747 274C 274E 2753-2755 2757 2763-2764 2795-2797 27A1 27B0 27BF 2934-2935
        2B05-2B07 2B1B-2B1C 2B50 2B55 3030 303D 3297 3299
        1D000-1F9FF 1FA70-1FA74 1FA78-1FA7A 1FA80-1FA86 1FA90-1FAA8 1FAC0-1FAC2 1FAD0-1FAD6
        """
        .Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)
        .Select(range => range.Split('-'))
        .Select(ends => (NumberOf(ends[0]), NumberOf(ends[^1])))];

    /// <summary>The text itself when it has none.</summary>
    public static string Strip(string text)
    {
        var kept = new StringBuilder(text.Length);
        for (var i = 0; i < text.Length; i++)
        {
            var isLast = i == text.Length - 1;
            if (char.IsHighSurrogate(text[i]) && !isLast)
            {
                // For D83D DE00 this gives 0x10000 + 0x3D * 0x400 + 0x200 = 0x1F600, which lies in
                // 1D000-1F9FF, so both units are dropped.
                var code = 0x10000 + ((text[i] - 0xD800) * 0x400) + text[i + 1] - 0xDC00;
                if (!IsEmoji(code))
                    kept.Append(text, i, 2);

                i++;
            }
            else if (!isLast && text[i + 1] == Keycap)
            {
                // The character before a keycap goes with it, so a digit directly followed by one
                // leaves nothing behind.
                i++;
            }
            else if (!IsEmoji(text[i]))
            {
                kept.Append(text[i]);
            }
        }

        // Units are only ever left out, so equal length means that nothing was removed.
        return kept.Length == text.Length ? text : kept.ToString();
    }

    static bool IsEmoji(int code) => Array.Exists(Emoji, range => code >= range.First && code <= range.Last);

    static int NumberOf(string code) => int.Parse(code, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
}
