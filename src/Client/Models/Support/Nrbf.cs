using System.Formats.Nrbf;
using System.Runtime.Serialization;

namespace Client;

/// <summary>Reads MS-NRBF graphs as plain data: the names in them are compared, and no type is ever made from one.</summary>
static class Nrbf
{
    public const string GameLibrary = "Brimzel, Version=0.0.0.0, Culture=neutral, PublicKeyToken=null";
    public const string SystemLibrary = "mscorlib, Version=4.0.0.0, Culture=neutral, PublicKeyToken=b77a5c561934e089";
    public const string ListClass = "System.Collections.Generic.List`1";
    public const string Items = "_items";
    public const string Size = "_size";
    public const string EnumValue = "value__";

    /// <summary>A few bytes can declare an array of any length; none of ours comes near this.</summary>
    const int LongestList = 10_000;

    /// <exception cref="FormatException">The bytes are no graph, or not the one that <paramref name="read"/> expects.</exception>
    public static T Read<T>(byte[] bytes, Func<ClassRecord, T> read)
    {
        try
        {
            return read(NrbfDecoder.DecodeClassRecord(new MemoryStream(bytes)));
        }
        catch (Exception failure) when (failure is SerializationException or EndOfStreamException or NotSupportedException
            or InvalidOperationException or InvalidCastException or KeyNotFoundException or ArgumentException)
        {
            throw new FormatException("The bytes are not the expected objects.", failure);
        }
    }

    extension(ClassRecord record)
    {
        public ClassRecord Named(string className) => record.TypeName.FullName == className ? record : throw Unexpected(className);

        public T GetEnum<T>(string member) where T : struct, Enum
        {
            var value = record.GetClassRecord(member) ?? throw Unexpected(typeof(T).Name);
            return (T)Enum.ToObject(typeof(T), value.Named(typeof(T).Name).GetInt32(EnumValue));
        }

        /// <summary>The objects in a list.</summary>
        public List<T> ToList<T>(string itemClass, Func<ClassRecord, T> read) =>
            [.. SlotsOf<SerializationRecord>(record).Select(
                item => read((item as ClassRecord ?? throw Unexpected(itemClass)).Named(itemClass)))];

        /// <summary>The numbers in a list.</summary>
        public List<int> ToNumbers() => [.. SlotsOf<int>(record)];
    }

    /// <summary>A list's array is as long as its capacity; only the first slots are in use.</summary>
    static IEnumerable<T?> SlotsOf<T>(ClassRecord list) =>
        list.TypeName.FullName.StartsWith(ListClass, StringComparison.Ordinal)
        && list.GetArrayRecord(Items) is SZArrayRecord<T> { Length: <= LongestList } slots
            ? slots.GetArray().Take(list.GetInt32(Size))
            : throw Unexpected("list");

    static FormatException Unexpected(string expected) => new($"The object is no {expected}.");
}
