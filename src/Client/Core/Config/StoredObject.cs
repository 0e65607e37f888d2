namespace Client;

/// <summary>Reads what the game keeps on the device. What is damaged costs nothing but itself.</summary>
static class StoredObject
{
    /// <summary>The record under a settings key; one that cannot be read is logged and counts as missing.</summary>
    public static T? Read<T>(string key) => Read(key, Utils.Load<T>);

    /// <inheritdoc cref="Read{T}(string)"/>
    public static T? Read<T>(string key, Func<string, T?> load)
    {
        try
        {
            return load(key);
        }
        catch (FormatException)
        {
            Log.Warning($"The setting {key} is damaged and reads as missing.");
            Settings.Delete(key);
            return default;
        }
    }

    /// <summary>The list under a settings key, or an empty one.</summary>
    public static List<T> ReadList<T>(string key) => [.. (Read<List<T>>(key) ?? []).Where(entry => entry is not null)];

    /// <summary>The record in a file; null when there is none. A file that cannot be read is kept aside.</summary>
    /// <param name="decode">Throws a <see cref="FormatException"/> for bytes that are no such record.</param>
    public static T? ReadFile<T>(string path, Func<byte[], T?> decode) where T : class
    {
        try
        {
            return File.Exists(path) ? decode(File.ReadAllBytes(path)) : null;
        }
        catch (Exception failure) when (failure is FormatException || SafeFile.IsFileFailure(failure))
        {
            SafeFile.KeepAside(path);
            return null;
        }
    }

    public static void DeleteFile(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception failure) when (SafeFile.IsFileFailure(failure))
        {
            Log.Warning($"Could not delete {Path.GetFileName(path)}: {failure.Message}");
        }
    }
}
