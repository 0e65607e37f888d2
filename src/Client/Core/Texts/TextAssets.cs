namespace Client;

/// <summary>Finds and reads the texts of a language for both text tables.</summary>
static class TextAssets
{
    /// <summary>The texts of the language, else the English ones, else the Korean ones.</summary>
    /// <exception cref="InvalidDataException">There is no such asset, or it is damaged.</exception>
    public static string[] Read(string folder, string? language)
    {
        string?[] choices = [language, nameof(SystemLanguage.English), nameof(SystemLanguage.Korean)];
        var asset = choices.OfType<string>().Select(name => Assets.Bytes(folder + name)).FirstOrDefault(bytes => bytes != null);
        return TextTableAsset.Read(asset ?? throw new InvalidDataException($"There are no texts \"{folder}{language}\"."));
    }
}
