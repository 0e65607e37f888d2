namespace Engine;

/// <summary>Builds the nodes of a blueprint, hidden, and then ties them together: references, fields, handlers, lists.</summary>
/// <param name="home">For a clone, the parent of its template: the classes there are asked for handlers too.</param>
sealed class PrefabBuilder(Node? home)
{
    readonly List<Action> ties = [];

    /// <summary>Children before their parents.</summary>
    readonly List<Node> built = [];

    /// <param name="shown">Whether the layout wants the root shown; it is left hidden.</param>
    public static Node Build(Blueprint blueprint, Node? parent, Node? home, out bool shown)
    {
        var builder = new PrefabBuilder(home);
        var root = new Node(blueprint.Name, parent, active: false);
        try
        {
            shown = builder.Fill(root, blueprint);
            builder.Finish();
            return root;
        }
        catch
        {
            root.DestroyNow();
            throw;
        }
    }

    /// <summary>Puts off a step until all nodes exist.</summary>
    public void Later(Action tie) => ties.Add(tie);

    /// <summary>The nodes whose classes may handle what happens at a node, the nearest first.</summary>
    public IEnumerable<Node> OwnersOf(Node node) => Upwards(node).Concat(Upwards(home));

    static IEnumerable<Node> Upwards(Node? node)
    {
        for (; node is not null; node = node.Parent)
            yield return node;
    }

    bool Fill(Node node, Blueprint blueprint)
    {
        node.Blueprint = blueprint;
        var words = new NodeWords(this, node, blueprint);
        words.Apply();

        foreach (var childBlueprint in blueprint.Children)
        {
            var child = new Node(childBlueprint.Name, node);
            child.Active = Fill(child, childBlueprint);
        }

        words.ApplyBelow();
        built.Add(node);
        return words.Shown;
    }

    void Finish()
    {
        ties.ForEach(tie => tie());

        foreach (var node in built)
        {
            foreach (var component in node.Components)
                Binding.Bind(component);

            node.Get<Arranger>()?.Arrange();
        }
    }
}
