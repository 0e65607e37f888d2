using System.Collections.Concurrent;
using System.Reflection;
using System.Text;

namespace Engine;

/// <summary>Gives the public fields of a class the nodes below it that have their names.</summary>
public static class Binding
{
    static readonly ConcurrentDictionary<Type, Field[]> Known = [];

    /// <summary>
    /// Fills the fields that are still empty. Layouts do this for their components; call it for one that code added.
    /// </summary>
    public static void Bind(Component owner)
    {
        var fields = FieldsOf(owner.GetType());
        if (fields.Length == 0)
            return;

        var (own, inner) = NodesOf(owner.Node);
        foreach (var field in fields)
        {
            var value = field.Info.GetValue(owner);
            if (value is not (null or System.Collections.ICollection { Count: 0 }))
                continue;

            var found = Named(own, field.Info.Name, field.Target) is [_, ..] near
                ? near
                : Named(inner, field.Info.Name, field.Target);
            if (found.Count > 0)
                field.Info.SetValue(owner, field.IsMany ? LayoutValues.Collection(field.Info.FieldType, found) : found[0]);
            else if (value is null && field.IsRequired)
                Log.Once(Missing(owner, field));
        }
    }

    /// <summary>The fields at and below a node that their classes count on and no node was found for, each with file and line.</summary>
    public static IEnumerable<string> Unbound(Node root) =>
        from node in Tree(root)
        from component in node.Components.ToArray()
        from field in FieldsOf(component.GetType())
        where field.IsRequired && field.Info.GetValue(component) is null
        select node.Blueprint!.Source.Fault(Missing(component, field)).Message;

    /// <summary>
    /// What a name in a value refers to: "." is the node itself and ".." its parent; any other name or path is looked for below the
    /// node, then below each node above it.
    /// </summary>
    internal static List<object> Referred(string text, Type type, Node from)
    {
        var path = text.Trim('\'', '"').Split('/');
        for (var scope = from; scope is not null; scope = scope.Parent)
        {
            var found = path is [not ("." or "..") and var name]
                ? Named([.. Tree(scope)], name, type)
                : [.. Walk(scope, path).SelectMany(node => Take(node, type))];

            if (found.Count > 0)
                return found;

            if (path[0] is "." or "..")
                break;
        }

        throw new FormatException($"there is no {type.Name} named {text}");
    }

    /// <summary>
    /// The text of a layout that stacks one widget for each field of a screen; null for a class that has no widgets.
    /// </summary>
    internal static string? AutomaticLayout(Type type)
    {
        var fields = FieldsOf(type).Where(field => field.IsRequired && !field.Target.IsAbstract).ToList();
        if (!fields.Exists(field => LayoutTypes.KindOf(field.Target) is not null))
            return null;

        var text = new StringBuilder("panel screen\n  grid fields cell=250x44 rows=15\n");
        foreach (var (name, target) in fields.Select(field => (field.Info.Name.TrimStart('_'), field.Target)))
        {
            var kind = target == typeof(Node) ? "widget" : LayoutTypes.KindOf(target) ?? target.FullName;
            var caption = kind is "label" or "button" or "toggle" ? $"\"{name}\"" : "";
            text.AppendLine($"    {kind} {name} 240x40 {caption}");
        }

        return text.ToString();
    }

    static string Missing(Component owner, Field field) =>
        $"{owner.GetType().Name}.{field.Info.Name} stays null: the layout has no {field.Target.Name} of that name";

    static Field[] FieldsOf(Type type) => Known.GetOrAdd(type, static type =>
    {
        var nullability = new NullabilityInfoContext();
        return
        [
            .. type.GetFields(BindingFlags.Instance | BindingFlags.Public)
                .Where(info => !info.IsInitOnly && LayoutValues.IsReference(info.FieldType))
                .Select(info => new Field(info, nullability.Create(info).WriteState != NullabilityState.Nullable)),
        ];
    });

    /// <summary>
    /// The nodes at and below a class: those outside any inner class, and those inside that no inner class asks for.
    /// </summary>
    static (List<Node> Own, List<Node> Inner) NodesOf(Node root)
    {
        var (own, inner) = (new List<Node>(), new List<Node>());
        foreach (var child in root.Children)
            Visit(child, []);

        own.Add(root);
        return (own, inner);

        void Visit(Node node, Type[] within)
        {
            if (within.Length == 0)
                own.Add(node);
            else if (!within.SelectMany(FieldsOf).Any(field => LayoutMember.Same(field.Info.Name, node.Name)))
                inner.Add(node);

            foreach (var child in node.Children)
                Visit(child, node.Blueprint is { Classes: [_, ..] classes } ? [.. within, .. classes] : within);
        }
    }

    /// <summary>A tween answers to its own name, everything else to that of its node.</summary>
    static List<object> Named(List<Node> nodes, string name, Type type)
    {
        var found = new List<object>();
        foreach (var node in nodes)
        {
            if (LayoutMember.Same(node.Name, name))
                found.AddRange(Take(node, type).Take(1));
            else if (type.IsAssignableTo(typeof(Tween)))
                found.AddRange(Take(node, type).Where(tween => LayoutMember.Same(((Tween)tween).Name ?? "", name)));
        }

        return found;
    }

    static IEnumerable<object> Take(Node node, Type type) =>
        type == typeof(Node) ? [node] : node.Components.ToArray().Where(type.IsInstanceOfType);

    static IEnumerable<Node> Tree(Node root) => root.Children.SelectMany(Below).Append(root);

    static IEnumerable<Node> Below(Node node) => node.Children.SelectMany(Below).Prepend(node);

    static IEnumerable<Node> Walk(Node from, string[] path) => path.Aggregate((IEnumerable<Node>)[from], (nodes, name) => name switch
    {
        "." => nodes,
        ".." => nodes.Select(node => node.Parent).OfType<Node>(),
        "*" => nodes.SelectMany(node => node.Children),
        _ => nodes.SelectMany(Tree).Where(node => LayoutMember.Same(node.Name, name)),
    });

    /// <param name="IsRequired">It is not declared as nullable, so its class counts on it.</param>
    sealed record Field(FieldInfo Info, bool IsRequired)
    {
        public Type Target { get; } = LayoutValues.ElementOf(Info.FieldType) ?? Info.FieldType;

        public bool IsMany => Target != Info.FieldType;
    }
}
