namespace Client;

/// <summary>Finds and reads the texts of a language for both text tables.</summary>
static class TextAssets
{
    const string Packed = "packed/";

    /// <summary>The texts of the language, else the English ones, else the Korean ones.</summary>
    /// <exception cref="InvalidDataException">There is no such asset, or it is damaged.</exception>
    public static string[] Read(string folder, string? language)
    {
        string?[] choices = [language, nameof(SystemLanguage.English), nameof(SystemLanguage.Korean)];
        var asset = choices.OfType<string>().Select(name => Find(Packed + folder + name)).FirstOrDefault(bytes => bytes != null);
        return TextTableAsset.Read(asset ?? throw new InvalidDataException($"There are no texts \"{folder}{language}\"."));
    }

    /// <summary>A language without texts is no fault, so the file is looked for before it is asked for.</summary>
    static byte[]? Find(string path) => Assets.Locate(path, [""]) == null ? null : Assets.Bytes(path);
}
