using System.ComponentModel;
using System.Globalization;
using System.Reflection;
using System.Text;
using System.Text.RegularExpressions;
using Tolvan;

public static partial class Utils
{
    /// <summary>Stands before a price in battle credits.</summary>
    public const string CREDIT_MARK = "C";

    const string SiSuffixes = "KMGTPE";

    static readonly (string Letters, int Value)[] romanNumerals =
    [
        ("M", 1000), ("CM", 900), ("D", 500), ("CD", 400), ("C", 100), ("XC", 90), ("L", 50), ("XL", 40),
        ("X", 10), ("IX", 9), ("V", 5), ("IV", 4), ("I", 1),
    ];

    /// <summary>By <see cref="SystemLanguage"/>. The web API knows Belarusian, Hebrew and Indonesian as BY, IW and IN.</summary>
    static readonly string[] isoCodes =
    [
        "AF", "AR", "EU", "BY", "BG", "CA", "ZH", "CS", "DA", "NL", "EN", "ET", "FO", "FI", "FR", "DE", "EL", "IW", "HU", "IS", "IN",
        "IT", "JA", "KO", "LV", "LT", "NO", "PL", "PT", "RO", "RU", "SH", "SK", "SL", "ES", "SV", "TH", "TR", "UK", "VI", "ZH", "ZH",
    ];

    [GeneratedRegex(@"^([\w\.\-]+)@([\w\-]+)((\.(\w){2,3})+)$")]
    private static partial Regex MailAddress { get; }

    public static bool IsMailAddress(string text) => MailAddress.IsMatch(text);

    public static bool ValidationNickName(string text) => NicknameRules.IsWellFormed(text);

    public static bool IsContainsSpace(string text) => NicknameRules.ContainsSpace(text);

    public static bool ContainsEmoji(string text) => NicknameRules.ContainsEmoji(text);

    public static string ConvertRomanosNumber(int number)
    {
        var text = new StringBuilder();
        foreach (var (letters, value) in romanNumerals)
        {
            for (; number >= value; number -= value)
                text.Append(letters);
        }

        return text.ToString();
    }

    /// <summary>A number in at most three digits and one decimal, such as 1.2K.</summary>
    public static string ChangeSI(long value)
    {
        var groups = 0;
        var below = 0L;
        for (; value is >= 1000 or <= -1000; value /= 1000, groups++)
            below = value % 1000;

        return groups == 0 ? value.ToString() : (value + below / 1000f).ToString("#.#") + SiSuffixes[groups - 1];
    }

    public static string GetCreditPriceString(int price) => CREDIT_MARK + price.ToString("N0", CultureInfo.CurrentCulture);

    public static string AppendString(params ReadOnlySpan<string?> texts) => string.Concat(texts);

    /// <summary>The member's description, else its name; empty for a value that is no member.</summary>
    public static string StringValueOfEnum(Enum value) =>
        value.GetType().GetField(value.ToString()) is { } member
            ? member.GetCustomAttribute<DescriptionAttribute>()?.Description ?? member.Name
            : "";

    public static string GetSystemLanguageToISOCode(SystemLanguage language) => isoCodes.ElementAtOrDefault((int)language) ?? "EN";

    /// <summary>Gives one label the letter forms of a language, whichever the game is set to.</summary>
    public static void ChangeUILabelFont(Label label, SystemLanguage language) => label.Language = FontLanguageOf(language);

    /// <summary>Decides between the regional forms of the characters that Chinese, Japanese and Korean share.</summary>
    public static string FontLanguageOf(SystemLanguage language) => language switch
    {
        SystemLanguage.ChineseTraditional => "zh-TW",
        SystemLanguage.Chinese or SystemLanguage.ChineseSimplified => "zh-CN",
        _ => GetSystemLanguageToISOCode(language).ToLowerInvariant(),
    };

    /// <summary>The language's own name for itself.</summary>
    public static string GetLanguageUIName(SystemLanguage language) => language switch
    {
        SystemLanguage.French => "Français",
        SystemLanguage.Indonesian => "Bahasa Indonesia",
        SystemLanguage.Japanese => "日本語",
        SystemLanguage.Korean => "한국어",
        SystemLanguage.Spanish => "Español",
        SystemLanguage.Thai => "ภาษาไทย",
        SystemLanguage.Vietnamese => "Tiếng Việt",
        SystemLanguage.ChineseSimplified => "中文(簡體)",
        SystemLanguage.ChineseTraditional => "中文(繁體)",
        _ => "English",
    };

    public static byte ToByte(float channel) => (byte)(Math.Clamp(channel, 0, 1) * byte.MaxValue);

    public static string ToRGBHex(Color color) => $"{ToByte(color.R):X2}{ToByte(color.G):X2}{ToByte(color.B):X2}";

    /// <summary>The three or four bytes of RRGGBB or RRGGBBAA; opaque white for a text of another length.</summary>
    public static byte[] StringToByteColor32Array(string hex) =>
        hex.Length is 6 or 8 ? Convert.FromHexString(hex) : [255, 255, 255, 255];

    /// <summary>Turns a plain address at the social network's picture service into its secure form; others stay.</summary>
    public static string? ConvertPhotoUrl(string? url) =>
        url != null && url.Contains(ProjectSettings.PlainGraphAddress) && url.Split('/') is [_, _, _, var userId, ..]
            ? $"{ProjectSettings.SecureGraphAddress}v8.0/{userId}/picture?height=196&width=196&access_token={GameConfig.facebookToken}"
            : url;
}
