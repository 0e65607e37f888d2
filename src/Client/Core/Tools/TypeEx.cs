/*
 * Translates between runtime types and their names in source text, and classifies types as
 * unsigned or numeric. The three tables build on each other: valueTypes gains nullable forms in
 * typeMap, which is then turned round for lookups by name. Lookups give null for a type or name
 * not in the tables.
 */
namespace G.Util;

/// <summary>The names that generated source gives to the basic types.</summary>
public static class TypeEx
{
    /// <summary>
    /// Only non-nullable value types may stand here, because AsNullable wraps each in
    /// Nullable&lt;&gt;, which rejects others such as string.
    /// </summary>
    static readonly Dictionary<Type, string> valueTypes = new()
    {
        [typeof(byte)] = "byte",
        [typeof(sbyte)] = "sbyte",
        [typeof(short)] = "short",
        [typeof(ushort)] = "ushort",
        [typeof(int)] = "int",
        [typeof(uint)] = "uint",
        [typeof(long)] = "long",
        [typeof(ulong)] = "ulong",
        [typeof(float)] = "float",
        [typeof(double)] = "double",
        [typeof(decimal)] = "decimal",
        [typeof(bool)] = "bool",
        [typeof(char)] = "char",
        [typeof(Guid)] = "Guid",
        [typeof(DateTime)] = "DateTime",
        [typeof(DateTimeOffset)] = "DateTimeOffset",
        [typeof(TimeSpan)] = "TimeSpan",
    };

    static readonly Dictionary<Type, string> typeMap = new(valueTypes.Concat(valueTypes.Select(AsNullable)))
    {
        [typeof(string)] = "string",
        [typeof(byte[])] = "byte[]",
        [typeof(nint)] = "IntPtr",
        [typeof(nuint)] = "UIntPtr",
        [typeof(void)] = "void",
    };

    /// <summary>
    /// Static fields are initialised in textual order, so this must stay below typeMap. Names there
    /// must be unique, or ToDictionary throws.
    /// </summary>
    static readonly Dictionary<string, Type> typeMapReverse = typeMap.ToDictionary(entry => entry.Value, entry => entry.Key);

    public static string? ToSourceType(Type type) => typeMap.GetValueOrDefault(type);

    /// <summary>
    /// Type.GetType expects a runtime name such as System.Int32, which gives int.
    /// </summary>
    public static string? ToSourceType(string typeName) => Type.GetType(typeName) is { } type ? ToSourceType(type) : null;

    public static Type? GetType(string sourceType) => typeMapReverse.GetValueOrDefault(sourceType);

    /// <summary>
    /// Trimming the question mark lets uint? count as unsigned too.
    /// </summary>
    public static bool IsUnsigned(Type type) =>
        ToSourceType(type)?.TrimEnd('?') is "byte" or "ushort" or "uint" or "ulong" or "UIntPtr";

    /// <summary>
    /// An enumeration reports the type code of its underlying number, hence the separate test. The
    /// range leaves out bool and char, and nullable types report Object, so int? is not numeric
    /// here.
    /// </summary>
    public static bool IsNumeric(Type type) => !type.IsEnum && Type.GetTypeCode(type) is >= TypeCode.SByte and <= TypeCode.Decimal;

    static KeyValuePair<Type, string> AsNullable(KeyValuePair<Type, string> entry) =>
        new(typeof(Nullable<>).MakeGenericType(entry.Key), entry.Value + '?');
}
