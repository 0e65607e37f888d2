using System.Globalization;

namespace Client;

/// <summary>A value kept under one key of the settings store: read when it is first needed, and from memory afterwards.</summary>
abstract class Stored
{
    public static Stored<int> Int(string key, int first) => Int(key, () => first);

    public static Stored<int> Int(string key, Func<int> first) =>
        new(() => Settings.GetInt(key, first()), value => Settings.Set(key, value));

    public static Stored<float> Float(string key, float first) =>
        new(() => Settings.GetFloat(key, first), value => Settings.Set(key, value));

    public static Stored<string> Text(string key, string first) =>
        new(() => Settings.GetString(key, first), value => Settings.Set(key, value));

    public static Stored<bool> Flag(string key, bool first) =>
        new(() => Settings.GetInt(key, first ? 1 : 0) != 0, value => Settings.Set(key, value ? 1 : 0));

    public static Stored<T> Choice<T>(string key, T first) where T : struct, Enum => new(
        () => (T)Enum.ToObject(typeof(T), Settings.GetInt(key, Convert.ToInt32(first))),
        value => Settings.Set(key, Convert.ToInt32(value)));

    /// <summary>A date kept as a record; the minimum date when there is none.</summary>
    public static Stored<DateTime> Date(string key) => new(() => StoredObject.Read<DateTime>(key), date => Utils.Save(key, date));

    /// <summary>A date kept as text. Text that is no date reads as the minimum date.</summary>
    /// <param name="first">Takes the place of the minimum date, and is stored at once.</param>
    public static Stored<DateTime> DateText(string key, Func<DateTime>? first = null, string missing = "")
    {
        return new Stored<DateTime>(ReadDate, WriteDate);

        DateTime ReadDate()
        {
            var date = Utils.DateTimeParse(Settings.GetString(key, missing));
            if (date != DateTime.MinValue || first is null)
                return date;

            date = first();
            WriteDate(date);
            Settings.Flush();
            return date;
        }

        void WriteDate(DateTime date) => Settings.Set(key, date.ToString(CultureInfo.InvariantCulture));
    }

    public abstract void Load();

    /// <summary>Puts the held value into the store, which is not flushed.</summary>
    public abstract void Write();

    public void Save()
    {
        Write();
        Settings.Flush();
    }
}

/// <inheritdoc/>
sealed class Stored<T>(Func<T> read, Action<T> write) : Stored
{
    bool isHeld;

    /// <summary>Setting this changes only the memory.</summary>
    public T Value
    {
        get
        {
            if (!isHeld)
                Load();

            return field;
        }
        set => (field, isHeld) = (value, true);
    } = default!;

    public override void Load() => Value = read();

    public override void Write() => write(Value);

    public void Store(T value)
    {
        Value = value;
        Save();
    }

    /// <summary>Stores another value; false when it is the one already held.</summary>
    public bool Change(T value)
    {
        if (EqualityComparer<T>.Default.Equals(value, Value))
            return false;

        Store(value);
        return true;
    }
}
