namespace Tolvan;

/// <summary>The framework's own few texts, for the screens that speak before the game's data is there.</summary>
public static class TextManager
{
    static string? languageSetting;
    static string[]? textTable;

    static TextManager() => Game.OnReset(() => (languageSetting, textTable) = (null, null));

    /// <exception cref="InvalidDataException">The texts are missing or damaged; the old ones and their language stay.</exception>
    public static void Initialize(string? language, byte[]? asset)
    {
        language ??= GetLanguageSetting();
        textTable = asset != null ? TextTableAsset.Read(asset) : TextAssets.Read("", language);
        languageSetting = language;
    }

    public static void SetLanguageSetting(string language)
    {
        if (language != languageSetting)
            Initialize(language, null);
    }

    /// <summary>The name of the loaded language; before any is loaded, that of the device's.</summary>
    public static string GetLanguageSetting() => languageSetting ?? SystemLanguages.OfDevice.ToString();

    public static string GetString(StringTag tag) => textTable?.ElementAtOrDefault((int)tag) ?? "Unknown Text";
}
