/*
 * Formats and parses small texts without keeping any state. The list methods join values with a
 * separator or convert pieces back. The case methods form a chain: abbreviations become ordinary
 * words, separators and changes of character kind cut the text, and the pieces are lowered and
 * joined again with capitals.
 */
using System.Globalization;

namespace G.Util;

/// <summary>Text tools: titled lines, separated lists, and identifiers in camel or Pascal case.</summary>
public static class StringEx
{
    /// <summary>
    /// Replaced in this order and only in capitals, so an earlier entry claims shared letters:
    /// "SNO" becomes "SnO", and "NO" no longer matches.
    /// </summary>
    static readonly string[] Abbreviations = ["ID", "SN", "NO", "LV", "MIN", "MAX", "HP", "MP", "BGM", "EXP", "NAME"];

    public static string LineText(char character, int length, string? title)
    {
        if (string.IsNullOrEmpty(title))
            return new string(character, length);

        // The title and its blank count towards the length: "Shop" in 10 dashes gives "Shop
        // -----". A title that leaves no room for filling is returned whole, never cut.
        return title.Length + 1 < length ? (title + ' ').PadRight(length, character) : title;
    }

    public static string LineSingle(int length, string? title) => LineText('-', length, title);

    public static string LineDouble(int length, string? title) => LineText('=', length, title);

    public static string ToStringWithSeparator<T>(char separator, IEnumerable<T>? values) => string.Join(separator, values ?? []);

    public static string ToStringWithComma<T>(IEnumerable<T>? values) => ToStringWithSeparator(',', values);

    public static string ToStringWithDot<T>(IEnumerable<T>? values) => ToStringWithSeparator('.', values);

    /// <summary>
    /// Keeps a string whole; the generic overload would take it as a sequence of characters and
    /// turn "abc" into "a.b.c".
    /// </summary>
    public static string ToStringWithDot(string? value) => value ?? "";

    /// <summary>One value a piece; a blank piece gives <paramref name="fallback"/>.</summary>
    public static List<T> FromStringWithSeparator<T>(char separator, string text, T fallback) =>
    [
        .. text.Split(separator).Select(piece =>
            string.IsNullOrWhiteSpace(piece) ? fallback : (T)Convert.ChangeType(piece, typeof(T), CultureInfo.InvariantCulture)),
    ];

    public static List<T> FromStringWithComma<T>(string text, T fallback) => FromStringWithSeparator(',', text, fallback);

    /// <summary>
    /// "1..3" with fallback 0 gives 1, 0, 3. A piece that is not blank but cannot be converted
    /// throws.
    /// </summary>
    public static List<T> FromStringWithDot<T>(string text, T fallback) => FromStringWithSeparator('.', text, fallback);

    public static string? ToUpperFirstCharacter(string? text) =>
        string.IsNullOrEmpty(text) ? text : char.ToUpperInvariant(text[0]) + text[1..];

    public static string? ToLowerFirstCharacter(string? text) =>
        string.IsNullOrEmpty(text) ? text : char.ToLowerInvariant(text[0]) + text[1..];

    /// <summary>Writes the usual abbreviations as words, so that "MAXHP" splits into two.</summary>
    public static string ArrageCase(string text) =>
        Abbreviations.Aggregate(text, (result, word) => result.Replace(word, word[0] + word[1..].ToLowerInvariant()));

    /// <summary>
    /// Separators vanish and leave no empty words, so "_" alone gives an empty array, whereas ""
    /// gives one empty word.
    /// </summary>
    public static string[]? SplitToCamelPascal(string? text) => text switch
    {
        null => null,
        "" => [""],
        _ => [.. text.Split('_', '-', ' ', '\t').SelectMany(piece => _SplitToCamelPascal(piece)!)
            .Where(word => !string.IsNullOrWhiteSpace(word))],
    };

    /// <summary>Cuts wherever the kind of character changes, except between a capital and its small letters.</summary>
    public static string[]? _SplitToCamelPascal(string? text)
    {
        if (text == null)
            return null;

        var words = new List<string>();
        var start = 0;
        // Starts at the second character because each cut depends on a pair; the last word is
        // added after the loop.
        for (var i = 1; i < text.Length; i++)
        {
            if (!StartsWord(text[i - 1], text[i]))
                continue;

            words.Add(text[start..i]);
            start = i;
        }

        return [.. words, text[start..]];
    }

    public static string? ToCamelPascalString(string? text, bool pascal)
    {
        if (string.IsNullOrEmpty(text))
            return text;

        // Abbreviations must be rewritten before the split, since a run of capitals is never cut:
        // "MAXHP" becomes "MaxHp", then "max" and "hp", and finally "maxHp" or, in Pascal case,
        // "MaxHp".
        var words = SplitToCamelPascal(ArrageCase(text))!.Select(word => word.ToLowerInvariant());
        return string.Concat(words.Select((word, index) => pascal || index > 0 ? ToUpperFirstCharacter(word) : word));
    }

    public static string? ToCamelString(string? text) => ToCamelPascalString(text, false);

    public static string? ToPascalString(string? text) => ToCamelPascalString(text, true);

    /// <summary>
    /// A capital starts a word unless it follows a capital, a small letter only after a non-letter,
    /// and anything else only after a letter: "maxHp10" gives "max", "Hp", "10".
    /// </summary>
    static bool StartsWord(char before, char character) =>
        char.IsUpper(character) ? !char.IsUpper(before) : char.IsLower(character) != (char.IsUpper(before) || char.IsLower(before));
}
