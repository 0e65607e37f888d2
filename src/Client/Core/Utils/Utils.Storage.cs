/// <summary>The small helpers that screens and battle code share, a file for each subject.</summary>
public static partial class Utils
{
    /// <summary>Keeps a record in the settings store, which is not flushed here.</summary>
    public static void Save<T>(string key, T value) => Settings.Set(key, SerializeObjectToString(value));

    /// <summary>The record under the key, or the type's default when there is none.</summary>
    /// <exception cref="FormatException">What is stored is no record of this type.</exception>
    public static T? Load<T>(string key) => Deserialize<T>(Settings.GetString(key));

    public static string SerializeObjectToString<T>(T value) => Convert.ToBase64String(SerializeObjectToByteArray(value));

    public static byte[] SerializeObjectToByteArray<T>(T value) => RecordSerializer.Write(value);

    /// <exception cref="FormatException">The text is no record of this type.</exception>
    public static T? Deserialize<T>(string? text) =>
        string.IsNullOrEmpty(text) ? default : Deserialize<T>(Convert.FromBase64String(text));

    public static T? Deserialize<T>(byte[] bytes) => RecordSerializer.Read<T>(bytes);
}
