using System.Text.Json;
using System.Text.Json.Nodes;

namespace Engine;

/// <summary>The player's key-value settings, kept in a file of the data folder. A value of another kind reads as missing.</summary>
/// <remarks>They name the player's account, so a second file holds the same and stands in for a damaged or missing one.</remarks>
public static class Settings
{
    const string CopyEnding = ".copy";

    static readonly JsonSerializerOptions Format = new() { WriteIndented = true };

    static JsonObject values = [];
    static string? file;
    static bool changed;

    // The worker's side: the newest state that it has yet to write, and its writes, one after the other.
    static byte[]? unwritten;
    static volatile bool writeFailed;
    static Task writing = Task.CompletedTask;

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

    /// <summary>Has a worker write the file if anything has changed: a slider flushes in every frame, and a disk is slow.</summary>
    public static void Flush()
    {
        if (file is not { } path || !(changed || writeFailed))
            return;

        changed = false;
        Volatile.Write(ref unwritten, JsonSerializer.SerializeToUtf8Bytes(values, Format));
        writing = writing.ContinueWith(_ => WriteNewest(path), TaskScheduler.Default);
    }

    /// <summary>Returns when all is on the disk.</summary>
    internal static void FlushAndWait()
    {
        Flush();
        writing.Wait();
    }

    internal static void Open(string path)
    {
        writing.Wait();
        file = path;
        changed = writeFailed = false;
        values = [];

        // Whichever file is missing is written at the next flush.
        if (TryRead(path))
        {
            changed = !File.Exists(path + CopyEnding);
        }
        else if (TryRead(path + CopyEnding))
        {
            changed = true;
            Log.Warning($"{Path.GetFileName(path)} is restored from its copy.");
        }
    }

    internal static void Close()
    {
        FlushAndWait();
        file = null;
        values = [];
    }

    static void WriteNewest(string path)
    {
        if (Interlocked.Exchange(ref unwritten, null) is { } bytes)
            writeFailed = !(SafeFile.TryWrite(path, bytes) && SafeFile.TryWrite(path + CopyEnding, bytes));
    }

    static bool TryRead(string path)
    {
        if (!File.Exists(path))
            return false;

        try
        {
            var strict = new JsonDocumentOptions { AllowDuplicateProperties = false };
            values = JsonNode.Parse(File.ReadAllText(path), null, strict) as JsonObject ?? throw new JsonException();
            return true;
        }
        catch (Exception failure) when (failure is JsonException or IOException)
        {
            // A file that may not be read is not damaged: it ends the start.
            SafeFile.KeepAside(path);
            return false;
        }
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
