namespace Client;

/// <summary>A value kept under one key of the settings store and mirrored in memory.</summary>
abstract class Stored
{
    public static Stored<int> Int(string key, int first) => new(() => Settings.GetInt(key, first), value => Settings.Set(key, value));

    public static Stored<float> Float(string key, float first) =>
        new(() => Settings.GetFloat(key, first), value => Settings.Set(key, value));

    public static Stored<string> Text(string key, string first) =>
        new(() => Settings.GetString(key, first), value => Settings.Set(key, value));

    public static Stored<bool> Flag(string key, bool first) =>
        new(() => Settings.GetInt(key, first ? 1 : 0) != 0, value => Settings.Set(key, value ? 1 : 0));

    public static Stored<T> Choice<T>(string key, T first) where T : struct, Enum => new(
        () => (T)Enum.ToObject(typeof(T), Settings.GetInt(key, Convert.ToInt32(first))),
        value => Settings.Set(key, Convert.ToInt32(value)));

    public abstract void Load();

    public abstract void Write();
}

/// <inheritdoc/>
sealed class Stored<T>(Func<T> read, Action<T> write) : Stored
{
    /// <summary>Setting this changes only the memory.</summary>
    public T Value { get; set; } = default!;

    public override void Load() => Value = read();

    public override void Write() => write(Value);

    /// <summary>Stores another value for good; false when it is the one already held.</summary>
    public bool Change(T value)
    {
        if (EqualityComparer<T>.Default.Equals(value, Value))
            return false;

        Value = value;
        Write();
        Settings.Flush();
        return true;
    }
}
