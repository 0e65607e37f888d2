using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Shared;

/// <summary>Writes a record field by field and by name, for the settings store and for commands between players.</summary>
/// <remarks>
/// The input may come from another player. Only the requested type and the types of its fields are ever built:
/// the type's name in the bytes is compared, never looked up.
/// </remarks>
public static class RecordSerializer
{
    const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly JsonSerializerOptions Options = new()
    {
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { UseFields } },
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Converters = { new DateConverter() },
    };

    public static byte[] Write<T>(T value)
    {
        if (value is null)
            throw new ArgumentNullException(nameof(value));

        return JsonSerializer.SerializeToUtf8Bytes(new Named<T> { Kind = NameOf<T>(), Value = value }, Options);
    }

    /// <exception cref="FormatException">The bytes are no record, or one of another type.</exception>
    public static T? Read<T>(ReadOnlySpan<byte> bytes)
    {
        try
        {
            var named = JsonSerializer.Deserialize<Named<T>>(bytes, Options);
            return named?.Kind == NameOf<T>() ? named.Value : throw new FormatException($"The record is no {typeof(T).Name}.");
        }
        catch (Exception failure) when (failure is JsonException or NotSupportedException or ArgumentException)
        {
            throw new FormatException($"The bytes are no {typeof(T).Name}.", failure);
        }
    }

    static string NameOf<T>() => (Nullable.GetUnderlyingType(typeof(T)) ?? typeof(T)).ToString();

    static void UseFields(JsonTypeInfo info)
    {
        if (info.Kind != JsonTypeInfoKind.Object || Nullable.GetUnderlyingType(info.Type) != null)
            return;

        // The constructor runs where it can, so that a field which older data lacks has its starting value.
        info.CreateObject = info.Type.GetConstructor(OwnFields, Type.EmptyTypes) is { } constructor
            ? () => constructor.Invoke(null)
            : () => RuntimeHelpers.GetUninitializedObject(info.Type);

        info.Properties.Clear();
        for (var type = info.Type; type != null; type = type.BaseType)
        {
            foreach (var field in type.GetFields(OwnFields))
            {
                if (field.FieldType == typeof(object))
                    throw new InvalidOperationException($"{type.Name}.{field.Name} must declare what it holds.");

                var property = info.CreateJsonPropertyInfo(field.FieldType, NameOf(field));
                property.Get = field.GetValue;
                property.Set = field.SetValue;
                info.Properties.Add(property);
            }
        }
    }

    /// <summary>The field behind a property is called "&lt;Name&gt;k__BackingField"; it is stored as "Name".</summary>
    static string NameOf(FieldInfo field) => field.Name[0] == '<' ? field.Name[1..field.Name.IndexOf('>')] : field.Name;

    sealed class Named<T>
    {
        public string? Kind;
        public T? Value;
    }

    /// <summary>Ticks and kind in one number, so that no time zone shifts a date.</summary>
    sealed class DateConverter : JsonConverter<DateTime>
    {
        const int KindShift = 62;

        public override DateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var packed = reader.GetUInt64();
            return new DateTime((long)(packed & ((1UL << KindShift) - 1)), (DateTimeKind)(packed >> KindShift));
        }

        public override void Write(Utf8JsonWriter writer, DateTime date, JsonSerializerOptions options) =>
            writer.WriteNumberValue((ulong)date.Ticks | ((ulong)date.Kind << KindShift));
    }
}
