using System.Globalization;

/// <summary>The texts of the game in the chosen language, looked up by tag or by a design row's key.</summary>
public sealed class GameTextManager : Singleton<GameTextManager>
{
    const string Folder = "GameText/";

    readonly Dictionary<string, string> _textTable = [];
    string? _languageSetting;

    /// <summary>Raised with the language's name after its texts were loaded, so that open screens can redraw.</summary>
    public Signal<string?> ChangeLanguage { get; } = new();

    public static string GetText(GameTextTag tag, params object?[]? arguments) => GetText(tag.ToString(), arguments);

    public static string GetText(string? key, params object?[]? arguments) => Instance.GetString(key, arguments);

    /// <summary>The text that a design row names; empty where it names none.</summary>
    public static string GetOptional(string? key, params object?[]? arguments) =>
        key is null or "" or "none" ? "" : GetText(key, arguments);

    /// <summary>The table keeps no currency symbols.</summary>
    public static string? GetMoneySymbol(string isoCode) => null;

    public string GetString(string? key, params object?[]? arguments)
    {
        if (key == null || !_textTable.TryGetValue(key, out var text))
            return "Unknown:" + key;

        if (arguments is null or [])
            return text;

        try
        {
            return string.Format(CultureInfo.CurrentCulture, text, arguments);
        }
        catch (FormatException)
        {
            Log.Once($"The {_languageSetting} text {key} does not fit its {arguments.Length} arguments.");
            return text;
        }
    }

    public void SetLanguageSetting(string language)
    {
        if (language != _languageSetting)
            Initialize(language, null);
    }

    /// <exception cref="InvalidDataException">The texts are missing or damaged; the old ones and their language stay.</exception>
    public void Initialize(string? language, byte[]? asset)
    {
        language ??= _languageSetting;
        var texts = asset != null ? TextTableAsset.Read(asset) : TextAssets.Read(Folder, language);

        _languageSetting = language;
        _textTable.Clear();
        for (var i = 0; i < texts.Length; i++)
            _textTable[((GameTextTag)i).ToString()] = texts[i].Replace(@"\n", "\n").Replace(@"\'", "'");

        TaggedText.Lookup = _textTable.GetValueOrDefault;
        ChangeLanguage.Raise(language);
    }

    protected override void Release() => _textTable.Clear();
}
