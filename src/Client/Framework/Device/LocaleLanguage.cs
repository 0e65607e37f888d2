namespace Tolvan;

/// <summary>The device's language as an ISO 639 code.</summary>
public static class LocaleLanguage
{
    const int LongCode = 3;

    public static string NativeGetISO639Code(int length) => length == LongCode
        ? Device.Current.Facts.Language.ThreeLetterISOLanguageName
        : Device.Current.Facts.Language.TwoLetterISOLanguageName;

    /// <summary>Two or three letters; Chinese also says which script, and an unknown language counts as English.</summary>
    public static string GetISO639Code(int length)
    {
        var code = NativeGetISO639Code(length);
        if (code.StartsWith("zh", StringComparison.Ordinal))
            return code + (SystemLanguages.OfDevice == SystemLanguage.ChineseSimplified ? "-CN" : "-TW");

        if (Device.Current.Facts.Language.Name != "" && code.Length >= length)
            return code[..length];

        return length == LongCode ? "eng" : "en";
    }
}
