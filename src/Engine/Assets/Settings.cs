using System.Text.Json;
using System.Text.Json.Nodes;

namespace Engine;

/// <summary>The player's key-value settings, kept in one file of the data folder. A value of another kind reads as missing.</summary>
public static class Settings
{
    static readonly JsonSerializerOptions Format = new() { WriteIndented = true };

    static JsonObject values = [];
    static string? file;
    static bool changed;

    public static bool Has(string key) => values.ContainsKey(key);

    public static int GetInt(string key, int fallback = 0) => GetPlain(key, fallback);

    public static float GetFloat(string key, float fallback = 0) => GetPlain(key, fallback);

    public static string GetString(string key, string fallback = "") => GetPlain(key, fallback);

    public static void Set(string key, int value) => SetPlain(key, value);

    public static void Set(string key, float value) => SetPlain(key, value);

    public static void Set(string key, string value) => SetPlain(key, value);

    public static void Delete(string key) => changed |= values.Remove(key);

    public static void DeleteAll()
    {
        values.Clear();
        changed = true;
    }

    /// <summary>Writes the file, if anything has changed since it was last written.</summary>
    public static void Flush()
    {
        if (changed && file is not null)
            changed = !SafeFile.TryWrite(file, JsonSerializer.SerializeToUtf8Bytes(values, Format));
    }

    internal static void Open(string path)
    {
        file = path;
        changed = false;
        values = [];
        if (!File.Exists(path))
            return;

        try
        {
            var strict = new JsonDocumentOptions { AllowDuplicateProperties = false };
            values = JsonNode.Parse(File.ReadAllText(path), null, strict) as JsonObject ?? throw new JsonException();
        }
        catch (Exception failure) when (failure is JsonException || SafeFile.IsFileFailure(failure))
        {
            SafeFile.KeepAside(path, "it cannot be read, so the defaults are used");
        }
    }

    internal static void Close()
    {
        Flush();
        file = null;
        values = [];
    }

    static T GetPlain<T>(string key, T fallback) =>
        values[key] is JsonValue value && value.TryGetValue(out T? found) ? found : fallback;

    static void SetPlain<T>(string key, T value)
    {
        var stored = JsonSerializer.SerializeToNode(value);
        if (Has(key) && JsonNode.DeepEquals(values[key], stored))
            return;

        values[key] = stored;
        changed = true;
    }
}
