/// <summary>Copies of a template that are used again: a hidden one is free, so hiding one gives it back.</summary>
public sealed class TemplateObjectPool<T> where T : Component
{
    readonly Node template;
    readonly Node? parent;

    public TemplateObjectPool(Node template, Node? parent, int count)
    {
        this.template = template;
        this.parent = parent;
        Create(count);
    }

    public List<T> Pool { get; } = [];

    /// <summary>Fills a pool that is empty.</summary>
    public void Create(int count)
    {
        for (var missing = Pool.Count == 0 ? count : 0; missing > 0; missing--)
            Pool.Add(template.CopyAtOrigin<T>(parent));
    }

    /// <summary>The first free member, or a new one. It is still hidden: showing it takes it.</summary>
    public T Get() => Pool[GetIndex()];

    public int GetIndex()
    {
        var free = Pool.FindIndex(static member => !member.Node.Active);
        if (free >= 0)
            return free;

        Pool.Add(template.CopyAtOrigin<T>(parent));
        return Pool.Count - 1;
    }

    public List<T> GetActiveList() => Pool.FindAll(static member => member.Node.Active);

    public void HideAll()
    {
        foreach (var member in Pool)
            member.Node.Active = false;
    }

    public void Clear(bool isDestory)
    {
        if (isDestory)
            Pool.ForEach(static member => member.Node.Destroy());

        Pool.Clear();
    }
}
