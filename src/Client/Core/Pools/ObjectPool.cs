/// <summary>A pool of nodes that a layout sets up; the copies hang below it, and a hidden one is free.</summary>
public sealed class ObjectPool : Component
{
    public Node template = null!;

    readonly List<Node> _pool = [];

    /// <summary>How many copies it starts with.</summary>
    public int count { get; set; }

    public void Create()
    {
        while (_pool.Count < count)
            _pool.Add(CreateObject());
    }

    /// <summary>The first free copy, or a new one. It is still hidden: showing it takes it.</summary>
    public Node Get() => _pool[GetIndex()];

    public int GetIndex()
    {
        if (_pool.TrueForAll(static copy => copy.Active))
            _pool.Add(CreateObject());

        return _pool.FindIndex(static copy => !copy.Active);
    }

    /// <summary>A hidden copy that the pool does not keep.</summary>
    public Node CreateObject() => template.CopyAtOrigin(Node);

    /// <summary>A hidden copy of another prefab, which the pool does not keep.</summary>
    public Node CreateObject(string path) => Node.Spawn(path, Node).Parked();

    protected override void OnStart() => Create();
}
