using System.Collections;
using System.Reflection;

namespace Client.Tests;

/// <summary>Finds who listens to what outlives a scene, where a forgotten listener would stay for good.</summary>
static class Handlers
{
    const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>The handlers of all signals and events of the models, the managers and the engine's own.</summary>
    public static int CountLasting()
    {
        var managers = Node.Roots.Where(root => root.OutlivesScenes).SelectMany(root => root.All<Component>());
        var models = typeof(ModelCenter).GetProperties().Select(model => model.GetValue(null));
        object?[] roots =
            [.. models, .. managers, Option.Instance, GameTextManager.Instance, Ui.Resized, Game.PauseChanged, Scenes.Loaded];
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        return roots.Sum(root => Count(root, seen));
    }

    static int Count(object? thing, HashSet<object> seen) => thing switch
    {
        Delegate handler => handler.GetInvocationList().Length,
        null or string or ValueType or Node or Component { Node.IsAlive: false } => 0,
        _ when !seen.Add(thing) => 0,
        IDictionary entries => entries.Values.Cast<object>().Sum(entry => Count(entry, seen)),
        IList items => items.Cast<object>().Sum(item => Count(item, seen)),
        _ when IsWorthOpening(thing.GetType()) => FieldsOf(thing.GetType()).Sum(field => Count(field.GetValue(thing), seen)),
        _ => 0,
    };

    static bool IsWorthOpening(Type type) =>
        type.Assembly == typeof(ModelCenter).Assembly || type.BaseType?.Name == typeof(SignalBase<>).Name;

    // What a component holds as such, its routines and delayed calls, ends with it.
    static IEnumerable<FieldInfo> FieldsOf(Type? type) =>
        type == null || type == typeof(Component) ? [] : type.GetFields(OwnFields).Concat(FieldsOf(type.BaseType));
}
