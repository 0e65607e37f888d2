namespace Engine;

/// <summary>A folder of pictures with a subfolder for each album.</summary>
sealed class Gallery(string folder)
{
    static readonly string[] Extensions = [".png", ".jpg", ".jpeg", ".webp"];

    public string Folder => folder;

    /// <summary>Answers the file's path, or null when it cannot be written.</summary>
    public string? Save(byte[] png, string album, string name)
    {
        try
        {
            var albumFolder = Directory.CreateDirectory(Path.Combine(folder, Plain(album)));
            var path = Path.Combine(albumFolder.FullName, Plain(name.Replace(".png", "")) + ".png");
            File.WriteAllBytes(path, png);
            return path;
        }
        catch (Exception failure) when (SafeFile.IsFileFailure(failure))
        {
            Log.Warning($"A picture could not be saved in {folder}: {failure.Message}");
            return null;
        }
    }

    /// <summary>The picture file that was put here last; null when there is none.</summary>
    public byte[]? Newest()
    {
        try
        {
            var newest = Directory.CreateDirectory(folder)
                .EnumerateFiles("*", SearchOption.AllDirectories)
                .Where(file => Extensions.Contains(file.Extension, StringComparer.OrdinalIgnoreCase))
                .MaxBy(file => file.LastWriteTimeUtc);
            return newest is null ? null : File.ReadAllBytes(newest.FullName);
        }
        catch (Exception failure) when (SafeFile.IsFileFailure(failure))
        {
            Log.Warning($"The pictures in {folder} could not be read: {failure.Message}");
            return null;
        }
    }

    /// <summary>Names may come from other players, and must not lead out of the folder.</summary>
    static string Plain(string name) =>
        string.Concat(name.Select(letter => char.IsLetterOrDigit(letter) || letter is ' ' or '-' ? letter : '_'));
}
