using Engine;

namespace Content;

/// <summary>The checks that build a prefab, hidden, and look at what it carries.</summary>
abstract class PrefabRules : Rules
{
    string path = "";

    /// <summary>Also sees to it that all it draws exists, and that its animator answers to what its class asks of it.</summary>
    protected void Inspect<T>(string prefab, Action<T>? check = null) where T : Component
    {
        path = prefab;
        Resource(ResourceKind.Prefab, path, "the battle");
        if (Assets.TryLoad<Prefab>(path)?.Spawn(active: false) is not { } root)
            return;

        if (root.Get<T>() is { } carried)
            check?.Invoke(carried);
        else
            Expect(false, $"it carries no {typeof(T).Name}");

        CheckLooks(root);
        CheckTriggers(root);
        root.DestroyNow();
    }

    protected void Expect(bool holds, string fault)
    {
        if (!holds)
            Fail($"{path}: {fault}");
    }

    /// <summary>The fields and properties of those names must each have been given a node.</summary>
    protected void ExpectParts(Component? holder, params IEnumerable<string> names)
    {
        foreach (var name in names)
        {
            var type = holder?.GetType();
            var part = type?.GetField(name)?.GetValue(holder) ?? type?.GetProperty(name)?.GetValue(holder);
            Expect(part is not (null or Array { Length: 0 }), $"it lacks its {name}");
        }
    }

    void CheckLooks(Node root)
    {
        foreach (var renderer in root.All<Renderer>())
        {
            if (renderer is Particles particles)
                Resource(ResourceKind.Recipe, particles.Effect, path);
            else
                Expect(renderer.Model == "" || renderer.Mesh is not null, $"there is no model \"{renderer.Model}\"");
        }
    }

    void CheckTriggers(Node root)
    {
        if (root.Down<Animator>()?.Graph is not { } graph)
            return;

        foreach (var trigger in root.All<Component>().SelectMany(component => CodeRules.TriggersOf(component.GetType(), Code)))
            Expect(graph.Reads(trigger.Text), $"nothing in {graph.Name} answers to \"{trigger.Text}\" of {trigger.Place}");
    }
}
