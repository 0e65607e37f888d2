using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>A field or property as a layout sees it: by a name in which case and leading underscores do not count.</summary>
sealed class LayoutMember(MemberInfo member)
{
    /// <summary>All that a class declares itself: its bases are asked one by one.</summary>
    public const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly ConcurrentDictionary<Type, LayoutMember[]> Known = [];

    public string Name => member.Name;

    public Type Type { get; } = member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;

    public bool CanSet => member is FieldInfo { IsInitOnly: false } or PropertyInfo { SetMethod: not null };

    /// <summary>
    /// The members of a type, its own before those of its bases. Of the engine's classes only the public ones count.
    /// </summary>
    public static LayoutMember[] Of(Type type) => Known.GetOrAdd(type, static type =>
    [
        .. type.GetProperties(Declared).Where(property => property.GetIndexParameters().Length == 0 && property.GetMethod is not null)
            .Where(property => property.GetMethod!.IsPublic || !LayoutTypes.IsOfEngine(type))
            .Select(property => new LayoutMember(property)),
        .. type.GetFields(Declared).Where(field => field.IsPublic || !LayoutTypes.IsOfEngine(type))
            .Select(field => new LayoutMember(field)),
        .. type.BaseType is { } above ? Of(above) : [],
    ]);

    /// <summary>The member of that name; where a read-only property and its field share it, the field.</summary>
    public static LayoutMember? Find(object owner, string name) =>
        Of(owner.GetType()).Where(member => Same(member.Name, name)).MaxBy(member => member.CanSet);

    public static bool Same(string one, string other) =>
        one.AsSpan().TrimStart('_').Equals(other.AsSpan().TrimStart('_'), StringComparison.OrdinalIgnoreCase);

    public object? Get(object owner) => member is FieldInfo field ? field.GetValue(owner) : ((PropertyInfo)member).GetValue(owner);

    public void Set(object owner, object? value)
    {
        if (!CanSet)
            throw new FormatException($"{owner.GetType().Name}.{Name} can only be read");

        if (member is FieldInfo field)
            field.SetValue(owner, value);
        else
            ((PropertyInfo)member).SetValue(owner, value);
    }
}
