/// <summary>A stack of numbered copies, which are taken out and must be put back.</summary>
public sealed class BasicObjectPool<T> where T : Component
{
    readonly Stack<T> objectPool = [];
    readonly T sourceObject;
    readonly string objectName;
    readonly Node? objectParent;
    readonly int overAllocateCount;

    /// <param name="growth">How many copies are made when none is left.</param>
    /// <param name="takesChildren">What already hangs below the parent joins the pool.</param>
    public BasicObjectPool(T source, string name, Node? parent, int count, int growth, bool takesChildren = false)
    {
        sourceObject = source;
        objectName = name;
        objectParent = parent;
        overAllocateCount = Math.Max(growth, 1);

        if (takesChildren && parent != null)
        {
            foreach (var child in parent.All<T>().Where(child => child.Node != parent))
                Admit(child);
        }

        Allocate(count - Count);
    }

    public int Count => objectPool.Count;

    public void Allocate(int count)
    {
        for (var i = 0; i < count; i++)
            Admit(sourceObject.Node.CopyAtOrigin<T>(objectParent));
    }

    public T Pop(bool setActive = true)
    {
        if (Count == 0)
            Allocate(overAllocateCount);

        var member = objectPool.Pop();
        member.Node.Active = setActive;
        return member;
    }

    public void Push(T member, bool isReturnTransParents = false)
    {
        member.Node.Active = false;
        objectPool.Push(member);
        if (isReturnTransParents)
            member.Node.Attach(objectParent);
    }

    void Admit(T member)
    {
        member.Node.Name = objectName + Count;
        Push(member);
    }
}
