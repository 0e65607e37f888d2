using System.Globalization;

namespace Engine;

/// <summary>What setting text needs to know of the world's scripts: which way they run and where their lines may break.</summary>
static class Scripts
{
    /// <summary>Signs that close or join on, and the small kana, which belong to the sound before them.</summary>
    const string NeverFirst = ",.!?:;)]}%°…‥’”»›、。，．！？：；％）］｝」』】〕〉》〗〙〟・ー～〜゠々〻ゝゞヽヾ"
        + "ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ";

    const string NeverLast = "([{‘“«‹#$€£¥₩＃＄￥（［｛「『【〔〈《〖〘〝";

    public static bool IsBlank(char letter) => letter is ' ' or '\t' or '\n' or '\r' or '\u3000' or '\u200B';

    /// <summary>True for what belongs to the letter before it, and so to that letter's font.</summary>
    public static bool IsAttached(char letter) =>
        char.IsLowSurrogate(letter) || char.GetUnicodeCategory(letter) is UnicodeCategory.NonSpacingMark or UnicodeCategory.Format;

    /// <summary>Whether a new line may begin with that letter of the text.</summary>
    public static bool MayBreakBefore(ReadOnlySpan<char> text, int letter)
    {
        var (before, after) = (text[letter - 1], text[letter]);
        if (IsBlank(after))
            return false;
        if (IsBlank(before) || before == '-' && char.IsLetter(after))
            return true;

        var withoutBlanks = IsIdeographic(before) || IsIdeographic(after) || StartsThaiSyllable(after) && !MarksItsWords(text);
        return withoutBlanks && !NeverFirst.Contains(after) && !NeverLast.Contains(before);
    }

    /// <summary>
    /// Gives each letter of a paragraph its depth of direction: odd runs from right to left, and each deeper level is
    /// turned round once more when the line is drawn. Signs between two directions follow the paragraph's first letter.
    /// </summary>
    public static void FindLevels(ReadOnlySpan<char> paragraph, Span<byte> levels)
    {
        levels.Clear();
        if (paragraph.IndexOfAnyInRange('\u0590', '\u08FF') < 0)
            return;

        var outer = BeginsRightToLeft(paragraph) ? (byte)1 : (byte)0;
        var lastLetter = outer;
        var (settled, before) = (0, outer);
        for (var i = 0; i < paragraph.Length; i++)
        {
            byte level;
            if (char.IsDigit(paragraph[i]))
                level = (byte)(outer == 1 || lastLetter == 1 ? 2 : 0);
            else if (IsRightToLeft(paragraph[i]))
                level = lastLetter = 1;
            else if (char.IsLetter(paragraph[i]))
                level = lastLetter = (byte)(outer * 2);
            else
                continue;

            levels[settled..i].Fill(Math.Min(before, level));
            levels[i] = before = level;
            settled = i + 1;
        }

        levels[settled..].Fill(outer);
    }

    static bool BeginsRightToLeft(ReadOnlySpan<char> paragraph)
    {
        foreach (var letter in paragraph)
        {
            if (char.IsLetter(letter))
                return IsRightToLeft(letter);
        }

        return false;
    }

    /// <summary>The signs in Arabic and Persian numbers have no direction, no more than a point or a comma has.</summary>
    static bool IsRightToLeft(char letter) => letter is >= '\u0590' and <= '\u08FF'
        and not ('\u061C' or '\u066A' or '\u066B' or '\u066C');

    static bool IsIdeographic(char letter) => letter is >= '\u2E80' and <= '\u30FF' or >= '\u3400' and <= '\u9FFF'
        or >= '\uFF00' and <= '\uFFEF';

    /// <summary>The game's own Thai texts carry an invisible blank between words. What players type does not.</summary>
    static bool MarksItsWords(ReadOnlySpan<char> text) => text.Contains('\u200B');

    // Thai has no blanks between words; the vowels written before their consonant are sure to begin a syllable.
    static bool StartsThaiSyllable(char letter) => letter is >= '\u0E40' and <= '\u0E44';
}
