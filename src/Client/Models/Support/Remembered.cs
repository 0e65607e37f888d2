using System.Globalization;

namespace Client;

/// <summary>The kinds of value that the models remember on the device.</summary>
static class Remembered
{
    /// <summary>A date kept as text. Text that is no date reads as the minimum date.</summary>
    /// <param name="first">Takes the place of the minimum date, and is stored at once.</param>
    public static Remembered<DateTime> DateText(string key, Func<DateTime>? first = null, string missing = "")
    {
        return new Remembered<DateTime>(Read, Write);

        DateTime Read()
        {
            var date = Utils.DateTimeParse(Settings.GetString(key, missing));
            if (date != DateTime.MinValue || first is null)
                return date;

            date = first();
            Write(date);
            Settings.Flush();
            return date;
        }

        void Write(DateTime date) => Settings.Set(key, date.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>A date kept as a record; the minimum date when there is none.</summary>
    public static Remembered<DateTime> Date(string key) =>
        new(() => StoredObject.Read<DateTime>(key), date => Utils.Save(key, date));

    public static Remembered<int> Number(string key, Func<int> missing) =>
        new(() => Settings.GetInt(key, missing()), number => Settings.Set(key, number));
}

/// <summary>A setting that is read when it is first needed, and from memory afterwards.</summary>
sealed class Remembered<T>(Func<T> read, Action<T> write) where T : struct
{
    T? held;

    /// <summary>Setting this changes only the memory.</summary>
    public T Value
    {
        get => held ??= read();
        set => held = value;
    }

    public void Load() => held = read();

    public void Save() => Store(Value);

    public void Store(T value)
    {
        held = value;
        write(value);
        Settings.Flush();
    }
}
