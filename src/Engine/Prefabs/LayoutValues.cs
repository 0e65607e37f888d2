using System.Collections;
using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>Reads the values of a layout as whatever type the member that takes them has.</summary>
static class LayoutValues
{
    const BindingFlags AnyCase = BindingFlags.Public | BindingFlags.Static | BindingFlags.IgnoreCase;

    public static T Read<T>(Word word, string text) => (T)Read(word, text, typeof(T), null)!;

    /// <param name="from">The node from which the names of other nodes are looked for.</param>
    public static object? Read(Word word, string text, Type type, Node? from) => Checked(word, () => Convert(text, type, from));

    /// <summary>Runs a step of loading; what it finds wrong with a value becomes a fault of the word.</summary>
    public static T Checked<T>(Word word, Func<T> step)
    {
        try
        {
            return step();
        }
        catch (Exception fault) when (fault is FormatException or OverflowException or TargetInvocationException)
        {
            throw word.Fault((fault.InnerException ?? fault).Message);
        }
    }

    /// <summary>
    /// Whether values of the type are other nodes or their components, which exist only when the whole tree does.
    /// </summary>
    public static bool IsReference(Type type) =>
        (ElementOf(type) ?? type) is var one && (one == typeof(Node) || one.IsAssignableTo(typeof(Component)));

    /// <summary>What an array or a list holds; null for any other type.</summary>
    public static Type? ElementOf(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>)
            ? type.GenericTypeArguments[0]
            : type.GetElementType();

    /// <summary>An array or a list of the given type with these items.</summary>
    public static object Collection(Type type, IReadOnlyList<object?> items)
    {
        var array = Array.CreateInstance(ElementOf(type)!, items.Count);
        for (var i = 0; i < items.Count; i++)
            ((IList)array)[i] = items[i];

        return type.IsArray ? array : Activator.CreateInstance(type, array)!;
    }

    /// <summary>The colour of the palette that has this name.</summary>
    public static Color? NamedColor(string name) =>
        (typeof(UiColors).GetField(name, AnyCase)?.GetValue(null)
            ?? typeof(Color).GetProperty(name, AnyCase)?.GetValue(null)) as Color?;

    public static object? Convert(string text, Type type, Node? from)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;

        if (type == typeof(string))
            return text.StartsWith('#') ? TaggedText.Of(text[1..]) : LayoutText.Unquote(text);

        if (ElementOf(type) is { } element)
            return Collection(type, [.. Items(text, element).SelectMany(item => Many(item, element, from))]);

        if (IsReference(type))
            return Binding.Referred(text, type, from!)[0];

        if (type.IsEnum)
            return Member(text, type);

        if (type == typeof(bool))
            return text is "true" or "on" || (text is "false" or "off" ? false : throw new FormatException("expected true or false"));

        return type.IsPrimitive ? Number(text, type) : Shape(text, type) ?? Loaded(text, type);
    }

    /// <summary>Items are set apart by bars, or by commas where an item has none of its own.</summary>
    static string[] Items(string text, Type element) =>
        text.Split(text.Contains('|') || IsNumbers(element) ? '|' : ',', StringSplitOptions.RemoveEmptyEntries);

    static bool IsNumbers(Type type) => type == typeof(Rect) || type.Namespace == typeof(Vector2).Namespace;

    static IEnumerable<object?> Many(string text, Type type, Node? from) =>
        IsReference(type) ? Binding.Referred(text, type, from!) : new[] { Convert(text, type, from) };

    static object Member(string text, Type type) => Enum.TryParse(type, text.Replace('|', ','), ignoreCase: true, out var member)
        ? member
        : throw new FormatException($"expected one of {string.Join(", ", Enum.GetNames(type).Take(40))}");

    // A number can be given as "eLayer.Wall".
    static object Number(string text, Type type)
    {
        if (text.Split('.') is [[>= 'A', ..] owner, var name] && LayoutTypes.Enumeration(owner) is { } enumeration)
            return System.Convert.ChangeType(Member(name, enumeration), type, CultureInfo.InvariantCulture);

        var whole = type != typeof(float) && type != typeof(double);
        return decimal.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && (!whole || number % 1 == 0)
            ? System.Convert.ChangeType(number, type, CultureInfo.InvariantCulture)
            : throw new FormatException(whole ? "expected a whole number" : "expected a number");
    }

    static object? Shape(string text, Type type)
    {
        if (type == typeof(Color))
            return NamedColor(text) ?? Color.Parse(text);

        if (type == typeof(Vector2) && Pivots.Named(text) is { } pivot)
            return pivot;

        if (!IsNumbers(type))
            return null;

        return (type.Name, Array.ConvertAll(text.Split(',', 'x'), part => (float)Number(part, typeof(float)))) switch
        {
            (nameof(Vector2), [var all]) => new Vector2(all),
            (nameof(Vector2), [var x, var y]) => new Vector2(x, y),
            (nameof(Vector3), [var all]) => new Vector3(all),
            (nameof(Vector3), [var x, var y]) => new Vector3(x, y, 0),
            (nameof(Vector3), [var x, var y, var z]) => new Vector3(x, y, z),
            (nameof(Vector4), [var x, var y, var z, var w]) => new Vector4(x, y, z, w),
            (nameof(Quaternion), [var x, var y, var z]) => Maths.FromAngles(x, y, z),
            (nameof(Rect), [var x, var y, var width, var height]) => new Rect(x, y, width, height),
            _ => throw new FormatException($"these are not the numbers of a {type.Name}"),
        };
    }

    /// <summary>
    /// An asset by its path, or anything with a static Parse by its text; quotes choose the latter where both would do.
    /// </summary>
    static object? Loaded(string text, Type type)
    {
        var parse = type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string)]);
        var isAsset = type.GetInterfaces().Any(face => face.IsGenericType && face.GetGenericTypeDefinition() == typeof(IAsset<>));

        if (isAsset && (parse is null || !text.StartsWith('"')))
            return typeof(Assets).GetMethod(nameof(Assets.Load))!.MakeGenericMethod(type).Invoke(null, [LayoutText.Unquote(text)]);

        return parse is not null
            ? parse.Invoke(null, [LayoutText.Unquote(text)])
            : throw new FormatException($"a {type.Name} cannot be written in a layout; set its members, as in key.member=value");
    }
}
