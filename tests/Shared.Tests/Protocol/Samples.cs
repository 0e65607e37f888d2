/*
 * Builds filled-in wire objects by reflection and turns objects into text, so that tests can
 * compare what was sent with what was received. Make calls itself for each keyed member, passing
 * collections to MakeCollection, and Spell walks the same members through KeyedMembers and Read.
 * Both rely on the order of their type checks, because several types match more than one.
 */
using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using MessagePack;

namespace Shared.Tests;

/// <summary>Makes wire objects in which every member is set, and spells them out without the codec's help.</summary>
sealed class Samples
{
    /// <summary>
    /// Shared by all Make calls on this instance, so neighbouring members get different values and
    /// a swap shows up.
    /// </summary>
    int next;

    public static IEnumerable<Type> WireTypes => typeof(Codec).Assembly.GetExportedTypes()
        .Where(type => type is { IsAbstract: false, Namespace: { } space } && space.StartsWith("Tolvan"))
        .Where(type => type.IsDefined(typeof(MessagePackObjectAttribute)));

    /// <summary>
    /// The recursion has no limit of its own, so a wire type must not contain itself.
    /// </summary>
    public object Make(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        // From 1 to 100: never the default 0, and small enough for a signed byte.
        var number = next++ % 100 + 1;

        // Enums and DateTime are IConvertible too, but Convert.ChangeType cannot make them from an
        // int, so they are handled first.
        if (type.IsEnum)
            return Enum.ToObject(type, number);
        if (type == typeof(DateTime))
            return new DateTime(2024, 3, 10, 0, 0, 0, DateTimeKind.Utc).AddTicks(number * 1_234_567L);
        if (type == typeof(TimeSpan))
            return TimeSpan.FromMinutes(number);
        // Must precede the collection check, because a string is also IEnumerable.
        if (type.IsAssignableTo(typeof(IConvertible)))
            return Convert.ChangeType(number, type);
        if (type.IsAssignableTo(typeof(IEnumerable)))
            return MakeCollection(type);
        if (type.IsAbstract)
            return Make(WireTypes.First(type.IsAssignableFrom));

        // Skips constructors and initialisers, so a member that is not set below cannot hide
        // behind a starting value.
        var record = RuntimeHelpers.GetUninitializedObject(type);
        foreach (var field in KeyedMembers(type).OfType<FieldInfo>())
            field.SetValue(record, Make(field.FieldType));
        foreach (var property in KeyedMembers(type).OfType<PropertyInfo>())
            property.SetValue(record, Make(property.PropertyType));

        return record;
    }

    /// <summary>
    /// Strings must match IConvertible before IEnumerable, and maps must match IDictionary first.
    /// The "O" format keeps a date's full precision and kind, and the type name exposes an object
    /// that came back as another class.
    /// </summary>
    public static string Spell(object? value) => value switch
    {
        null => "null",
        DateTime date => date.ToString("O"),
        IConvertible or TimeSpan => $"{value}",
        IDictionary map => Spell(map.Keys) + Spell(map.Values),
        IEnumerable items => $"[{string.Join(", ", items.Cast<object>().Select(Spell))}]",
        _ => value.GetType().FullName + Spell(KeyedMembers(value.GetType()).Select(member => Read(member, value))),
    };

    object MakeCollection(Type type)
    {
        if (type.GetElementType() is { } element)
        {
            var array = Array.CreateInstance(element, 1);
            array.SetValue(Make(element), 0);
            return array;
        }

        var collection = Activator.CreateInstance(type)!;
        // A list has one type argument and a dictionary two, which matches the parameters of their
        // Add.
        type.GetMethod("Add")!.Invoke(collection, [.. type.GetGenericArguments().Select(Make)]);
        return collection;
    }

    static IEnumerable<MemberInfo> KeyedMembers(Type type) =>
        type.GetMembers().Where(member => member.IsDefined(typeof(KeyAttribute)));

    static object? Read(MemberInfo member, object owner) =>
        member is FieldInfo field ? field.GetValue(owner) : ((PropertyInfo)member).GetValue(owner);
}
