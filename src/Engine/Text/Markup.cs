namespace Engine;

/// <summary>
/// The tags of label text: <c>[RRGGBB]</c> or <c>[RRGGBBAA]</c> up to <c>[-]</c>, <c>[b]…[/b]</c> and <c>[u]…[/u]</c>.
/// They nest and may stay open; brackets around anything else are shown as they stand.
/// </summary>
public static class Markup
{
    /// <summary>An invisible character that is dropped when the text is read, and keeps brackets from making a tag.</summary>
    const char Joiner = '\u2060';
    const int LongestTag = 10;
    const int DeepestNesting = 16;

    /// <summary>Makes foreign text safe to put into marked-up text, also between brackets: it is shown letter for letter.</summary>
    public static string Escape(string text) => Joiner + text.Replace("[", "[" + Joiner) + Joiner;

    /// <summary>The text as the player reads it, without its tags.</summary>
    public static string Strip(string text)
    {
        var letters = new List<char>();
        Read(text, letters, []);
        return string.Concat(letters);
    }

    /// <summary>The length of the tag that the text begins with, or 0: a typewriter reveals that many characters at once.</summary>
    public static int TagLength(ReadOnlySpan<char> text)
    {
        if (text is not ['[', ..])
            return 0;

        var end = text[..Math.Min(text.Length, LongestTag)].IndexOf(']');
        if (end < 0)
            return 0;

        var tag = text[1..end];
        return tag is "-" or "b" or "/b" or "u" or "/u" || tag is not ['#', ..] && Color.TryParse(tag, out _) ? end + 1 : 0;
    }

    /// <summary>Adds the shown letters of the text to one list and the style of each to the other.</summary>
    internal static void Read(ReadOnlySpan<char> text, List<char> letters, List<LetterStyle> styles)
    {
        Span<Color?> outer = stackalloc Color?[DeepestNesting];
        var depth = 0;
        var style = default(LetterStyle);

        for (var i = 0; i < text.Length; i++)
        {
            var length = TagLength(text[i..]);
            if (length == 0)
            {
                if (text[i] != Joiner)
                {
                    letters.Add(text[i]);
                    styles.Add(style);
                }

                continue;
            }

            var tag = text.Slice(i + 1, length - 2);
            i += length - 1;
            if (Color.TryParse(tag, out var color))
            {
                if (depth < DeepestNesting)
                    outer[depth++] = style.Color;
                style = style with { Color = color };
            }
            else
            {
                style = tag switch
                {
                    "-" => style with { Color = depth > 0 ? outer[--depth] : null },
                    "b" or "/b" => style with { Bold = tag is "b" },
                    _ => style with { Underlined = tag is "u" },
                };
            }
        }
    }
}

/// <summary>What the tags around a letter say; without a colour it takes the label's.</summary>
readonly record struct LetterStyle(Color? Color, bool Bold, bool Underlined);
