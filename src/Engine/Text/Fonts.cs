using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Engine;

/// <summary>Finds a font for each letter: the main font, and the system's others for other scripts.</summary>
/// <remarks>A published game brings the main font along. Run from its source, it asks the system for it.</remarks>
public static class Fonts
{
    const string Family = "Noto Sans";
    const string Published = "fonts/NotoSans-Bold.ttf";
    const string DefaultLanguage = "en";

    /// <summary>A plain bold face of each system, for one without the main font.</summary>
    static readonly string[] StandIns = ["Segoe UI", "Helvetica Neue", "Arial", "DejaVu Sans", "Liberation Sans"];

    static readonly Lazy<Font> MainFont = new(OpenMain);
    static readonly Dictionary<string, Font> ByFamily = [];
    static readonly Dictionary<(int CodePoint, string Language), Font> ByLetter = [];

    static Fonts() => Game.OnReset(() => Language = DefaultLanguage);

    /// <summary>The ISO code ("ja", "zh-TW") that decides between the regional forms of Chinese characters.</summary>
    public static string Language { get; set; } = DefaultLanguage;

    /// <summary>Whether any font can draw the letter. What is never seen, such as a line break, needs none.</summary>
    public static bool Has(Rune letter, string language) =>
        Rune.GetUnicodeCategory(letter) is UnicodeCategory.Control or UnicodeCategory.Format || For(letter.Value, language).Has(letter.Value);

    internal static Font Main => MainFont.Value;

    internal static Font For(int codePoint, string language)
    {
        if (Main.Has(codePoint))
            return Main;

        if (!ByLetter.TryGetValue((codePoint, language), out var font))
            ByLetter[(codePoint, language)] = font = FindFallback(codePoint, language);
        return font;
    }

    static Font OpenMain()
    {
        var file = Path.Combine(Assets.ContentFolder, Published);
        var typeface = (File.Exists(file) ? SKTypeface.FromFile(file) : null)
            ?? StandIns.Prepend(Family).Select(MatchBold).FirstOrDefault(match => match is not null)
            ?? SKTypeface.FromFamilyName(null, SKFontStyle.Bold);
        return new Font(typeface, isMain: true);
    }

    static Font FindFallback(int codePoint, string language)
    {
        if (PreferredFamily(codePoint, language) is { } family && Open(family) is { } preferred && preferred.Has(codePoint))
            return preferred;

        var match = SKFontManager.Default.MatchCharacter(Family, SKFontStyle.Bold, [language], codePoint);
        return match is null ? Main : Remember(match);
    }

    static string? PreferredFamily(int codePoint, string language) => codePoint switch
    {
        >= 0x0600 and <= 0x06FF => "Noto Sans Arabic",
        >= 0x0E00 and <= 0x0E7F => "Noto Sans Thai",
        >= 0x1100 and <= 0x11FF or >= 0x2460 and <= 0xD7FF or >= 0xFF00 and <= 0xFFEF => language switch
        {
            "ja" => "Noto Sans CJK JP",
            "ko" => "Noto Sans CJK KR",
            "zh-TW" or "zh-Hant" => "Noto Sans CJK TC",
            _ => "Noto Sans CJK SC",
        },
        _ => null,
    };

    static SKTypeface? MatchBold(string family) => SKFontManager.Default.MatchFamily(family, SKFontStyle.Bold);

    static Font? Open(string family)
    {
        if (ByFamily.TryGetValue(family, out var font))
            return font;

        return MatchBold(family) is { } typeface ? Remember(typeface) : null;
    }

    static Font Remember(SKTypeface typeface)
    {
        if (!ByFamily.TryGetValue(typeface.FamilyName, out var font))
            ByFamily[typeface.FamilyName] = font = new Font(typeface, isMain: false);
        return font;
    }
}
