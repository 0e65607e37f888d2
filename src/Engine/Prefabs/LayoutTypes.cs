using System.Reflection;

namespace Engine;

/// <summary>The kinds and classes that a layout can name.</summary>
static class LayoutTypes
{
    static readonly Assembly Own = typeof(Node).Assembly;
    static readonly Lock Gate = new();
    static readonly HashSet<Assembly> Searched = [];
    static readonly Dictionary<string, Type> ByName = [];

    static readonly Dictionary<string, Type[]> Kinds = new()
    {
        ["node"] = [],
        ["widget"] = [typeof(Widget)],
        ["panel"] = [typeof(Panel)],
        ["sprite"] = [typeof(Sprite)],
        ["label"] = [typeof(Label)],
        ["picture"] = [typeof(Picture)],
        ["textbox"] = [typeof(TextBox)],
        ["button"] = [typeof(Widget), typeof(Button), typeof(PressLook)],
        ["toggle"] = [typeof(Widget), typeof(Toggle), typeof(PressLook)],
        ["bar"] = [typeof(Widget), typeof(Bar)],
        ["scroll"] = [typeof(Scroll)],
        ["grid"] = [typeof(Grid)],
        ["table"] = [typeof(Table)],
        ["wrap"] = [typeof(Wrap)],
    };

    static readonly Dictionary<string, Type> Tweens = new()
    {
        ["fade"] = typeof(FadeTween),
        ["scale"] = typeof(ScaleTween),
        ["move"] = typeof(MoveTween),
        ["slide"] = typeof(SlideTween),
        ["turn"] = typeof(TurnTween),
        ["color"] = typeof(ColorTween),
        ["fill"] = typeof(FillTween),
        ["value"] = typeof(ValueTween),
    };

    public static IEnumerable<string> TweenWords => Tweens.Keys;

    /// <summary>The components that a kind stands for. Any further widget of the engine is a kind too, in small letters.</summary>
    public static Type[]? Kind(string word) =>
        Kinds.GetValueOrDefault(word)
        ?? (word.Any(char.IsUpper) || Own.GetType($"{nameof(Engine)}.{word}", false, ignoreCase: true) is not { } type
            || !type.IsAssignableTo(typeof(Component)) ? null : [type]);

    /// <summary>The kind that brings a component along, if one does.</summary>
    public static string? KindOf(Type type) => Kinds.FirstOrDefault(kind => kind.Value.Contains(type)).Key;

    public static Type? Tween(string word) => Tweens.GetValueOrDefault(word);

    public static Type? Component(string name) => Named(name, typeof(Component));

    public static Type? Hook(string name) => Named(name, typeof(StateHook));

    /// <summary>One from an assembly that does not use the engine is found by its full name only.</summary>
    public static Type? Enumeration(string name) =>
        Named(name) is { IsEnum: true } known
            ? known
            : AppDomain.CurrentDomain.GetAssemblies().Select(assembly => assembly.GetType(name))
                .FirstOrDefault(type => type?.IsEnum == true);

    public static bool IsOfEngine(Type type) => type.Assembly == Own;

    /// <summary>
    /// Adds a type to those of a node, unless it or one derived from it is there; it takes the place of its own base.
    /// </summary>
    public static void Include(List<Type> types, Type type)
    {
        if (types.Exists(type.IsAssignableFrom))
            return;

        var replaced = types.FindIndex(type.IsAssignableTo);
        if (replaced < 0)
            types.Add(type);
        else
            types[replaced] = type;
    }

    static Type? Named(string name, Type family) => Named(name) is { } type && type.IsSubclassOf(family) ? type : null;

    static bool CanBeNamed(Type type) => type.IsEnum || type.IsSubclassOf(typeof(Component)) || type.IsSubclassOf(typeof(StateHook));

    static Type? Named(string name)
    {
        lock (Gate)
        {
            if (!ByName.ContainsKey(name))
                SearchNewAssemblies();

            return ByName.GetValueOrDefault(name);
        }
    }

    // The engine comes first, so that a class of the game wins over one of the same name here.
    static void SearchNewAssemblies()
    {
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies().Prepend(Own).Where(Searched.Add))
        {
            if (assembly != Own && !assembly.GetReferencedAssemblies().Any(other => other.Name == Own.GetName().Name))
                continue;

            foreach (var type in assembly.GetTypes().Where(CanBeNamed))
                ByName[type.Name] = ByName[type.FullName!] = type;
        }
    }
}
