namespace Engine;

/// <summary>A thing in the one scene tree of world and screens: a name, a place, children and components.</summary>
public sealed partial class Node
{
    public const int NoTag = -1;

    static readonly List<Node> RootList = [];
    static readonly Queue<Node> Doomed = [];
    static readonly Stack<List<Component>> SpareLists = [];

    readonly List<Node> children = [];
    bool active;
    bool dying;

    public Node(string name, Node? parent = null, bool active = true)
    {
        Name = name;
        Parent = parent;
        Layer = parent?.Layer ?? 0;
        this.active = active;
        Shown = ShouldBeShown;
        Siblings.Add(this);
        TreeVersion++;
    }

    public static IReadOnlyList<Node> Roots => RootList;

    /// <summary>Changes whenever a node or component is added, moved in the tree, shown, hidden or destroyed.</summary>
    public static int TreeVersion { get; private set; }

    public string Name { get; set; }

    /// <summary>0 to 31: which cameras draw it, and what it touches on the ground.</summary>
    public int Layer { get; set; }

    /// <summary>What kind of thing it is to the game; <see cref="NoTag"/> unless set.</summary>
    public int Tag { get; set; } = NoTag;

    /// <summary>The node's own flag. Setting it runs the show and hide steps below it before it returns.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
                return;

            active = value;
            RefreshShown();
        }
    }

    /// <summary>It is active, and so is everything above it.</summary>
    public bool Shown { get; private set; }

    /// <summary>Nothing at or below this node takes touches.</summary>
    public bool Deaf { get; set; }

    /// <summary>A root with this flag survives scene loads.</summary>
    public bool OutlivesScenes { get; set; }

    public bool IsAlive { get; private set; } = true;

    public Node? Parent { get; private set; }

    /// <summary>In drawing order. Walk it by index, or take a copy, when the walk may change the tree.</summary>
    public NodeList Children => new(children);

    /// <summary>The place among its siblings.</summary>
    public int Index
    {
        get => Siblings.IndexOf(this);
        set
        {
            if (!Siblings.Remove(this))
                return;

            Siblings.Insert(Math.Clamp(value, 0, Siblings.Count), this);
            TreeVersion++;
        }
    }

    /// <summary>It is hidden because it, or a node above it, is being destroyed.</summary>
    internal bool IsDying => dying || (Parent?.IsDying ?? false);

    List<Node> Siblings => Parent?.children ?? RootList;

    bool ShouldBeShown => active && !dying && (Parent?.Shown ?? true);

    /// <summary>The node at a path of names below this one, hidden or not: "Scroll View/Viewport/Text".</summary>
    public Node? Find(ReadOnlySpan<char> path)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        foreach (var child in children)
        {
            if (name.SequenceEqual(child.Name) && (slash < 0 ? child : child.Find(path[(slash + 1)..])) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>The first node of this name at or below this one, depth first.</summary>
    public Node? Search(string name, bool hidden = true)
    {
        if (!hidden && !Shown)
            return null;

        if (Name == name)
            return this;

        foreach (var child in children)
        {
            if (child.Search(name, hidden) is { } found)
                return found;
        }

        return null;
    }

    public bool IsAtOrBelow(Node other) => this == other || (Parent?.IsAtOrBelow(other) ?? false);

    /// <summary>
    /// Makes it the last child of another node, or a root. It keeps its local place, or with the flag its world place.
    /// </summary>
    public void Attach(Node? parent, bool keepWorld = false)
    {
        if (parent == Parent || dying)
            return;

        if (parent is not null && (!parent.IsAlive || parent.IsAtOrBelow(this)))
            throw new InvalidOperationException($"{this} cannot hang under {parent}.");

        var (place, turn, size) = (WorldPosition, WorldRotation, WorldScale);
        Siblings.Remove(this);
        Parent = parent;
        Siblings.Add(this);
        TreeVersion++;
        MarkMoved();

        if (keepWorld)
            (WorldPosition, WorldRotation, WorldScale) = (place, turn, size);

        RefreshShown();
    }

    /// <summary>Sets the layer here and below, but not at or below the excepted nodes.</summary>
    public void SetLayers(int layer, params ReadOnlySpan<Node> except)
    {
        foreach (var spared in except)
        {
            if (spared == this)
                return;
        }

        Layer = layer;
        foreach (var child in children)
            child.SetLayers(layer, except);
    }

    /// <summary>Hides it and shows it again: how an effect or a tween is replayed.</summary>
    public void Restart()
    {
        Active = false;
        Active = true;
    }

    /// <summary>Destroys it with all below it at the end of the frame.</summary>
    public void Destroy() => Doomed.Enqueue(this);

    public void DestroyNow()
    {
        if (dying)
            return;

        dying = true;
        RefreshShown();

        for (var i = 0; i < components.Length; i++)
            components[i].End();

        // A destroy step may hang a new child here, so each round looks anew.
        while (children.Find(static child => !child.dying) is { } child)
            child.DestroyNow();

        Siblings.Remove(this);
        Parent = null;
        IsAlive = false;
        TreeVersion++;
    }

    /// <summary>Its path from the root, for messages.</summary>
    public override string ToString() => Parent is null ? Name : $"{Parent}/{Name}";

    internal static void DestroyDoomed()
    {
        while (Doomed.TryDequeue(out var node))
            node.DestroyNow();
    }

    /// <summary>Destroys the roots of the scene, all of them hidden before the first one goes.</summary>
    internal static void DestroyScene() => DestroyRoots(RootList.FindAll(root => !root.OutlivesScenes));

    internal static void DestroyAll()
    {
        DestroyScene();
        DestroyRoots([.. RootList]);
        DestroyDoomed();
    }

    static void DestroyRoots(List<Node> roots)
    {
        roots.ForEach(root => root.Active = false);
        roots.ForEach(root => root.DestroyNow());
    }

    // All flags change before any step runs: a parent's show step may then start routines on its children.
    void RefreshShown()
    {
        if (Shown == ShouldBeShown)
            return;

        var affected = SpareLists.TryPop(out var spare) ? spare : [];
        PassShownDown(affected);
        TreeVersion++;

        foreach (var component in affected)
            component.Reconcile();

        affected.Clear();
        SpareLists.Push(affected);
    }

    void PassShownDown(List<Component> affected)
    {
        if (Shown == ShouldBeShown)
            return;

        Shown = !Shown;
        affected.AddRange(components);
        foreach (var child in children)
            child.PassShownDown(affected);
    }
}
