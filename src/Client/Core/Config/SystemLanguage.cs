/*
 * Maps a .NET culture to one of the languages whose numbers the settings keep. OfDevice hands the
 * device's culture to Of, which settles Chinese and the three Serbo-Croatian codes itself and
 * matches the rest by English name.
 */
using System.Globalization;

namespace Client;

/// <summary>
/// The languages a device can speak. These numbers are stored in the settings; the web API numbers languages otherwise.
/// </summary>
public enum SystemLanguage
{
    /// <summary>
    /// The numbers follow position, from 0, so inserting or moving a member would change what
    /// stored settings mean.
    /// </summary>
    Afrikaans,
    Arabic,
    Basque,
    Belarusian,
    Bulgarian,
    Catalan,
    Chinese,
    Czech,
    Danish,
    Dutch,
    English,
    Estonian,
    Faroese,
    Finnish,
    French,
    German,
    Greek,
    Hebrew,
    Hungarian,
    Icelandic,
    Indonesian,
    Italian,
    Japanese,
    Korean,
    Latvian,
    Lithuanian,
    Norwegian,
    Polish,
    Portuguese,
    Romanian,
    Russian,
    SerboCroatian,
    Slovak,
    Slovenian,
    Spanish,
    Swedish,
    Thai,
    Turkish,
    Ukrainian,
    Vietnamese,
    ChineseSimplified,
    ChineseTraditional,
    Unknown,
}

/// <summary>Finds the <see cref="SystemLanguage"/> of the device.</summary>
public static class SystemLanguages
{
    public static SystemLanguage OfDevice => Of(Device.Current.Facts.Language);

    /// <summary>
    /// Otherwise the first word of the English name must equal a member's name: "Norwegian Bokmål"
    /// gives Norwegian, and no match gives Unknown.
    /// </summary>
    public static SystemLanguage Of(CultureInfo culture) => culture.TwoLetterISOLanguageName switch
    {
        "zh" => IsTraditional(culture) ? SystemLanguage.ChineseTraditional : SystemLanguage.ChineseSimplified,
        "sr" or "hr" or "bs" => SystemLanguage.SerboCroatian,
        _ => Enum.TryParse(culture.EnglishName.Split(' ')[0], out SystemLanguage language) ? language : SystemLanguage.Unknown,
    };

    /// <summary>
    /// The first recognised part decides: zh-Hans-HK is simplified, zh-TW traditional, and zh-CN,
    /// which has none, simplified.
    /// </summary>
    static bool IsTraditional(CultureInfo culture) =>
        culture.Name.Split('-').FirstOrDefault(part => part is "Hans" or "Hant" or "TW" or "HK" or "MO") is not (null or "Hans");
}
