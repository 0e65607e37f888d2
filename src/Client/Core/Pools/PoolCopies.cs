namespace Client;

/// <summary>Makes the copies that pools and lists hold.</summary>
static class PoolCopies
{
    /// <summary>A hidden copy of the template at the parent's origin, neither turned nor scaled.</summary>
    public static Node CopyAtOrigin(this Node template, Node? parent) => template.Clone(parent).Parked();

    public static T CopyAtOrigin<T>(this Node template, Node? parent) where T : Component =>
        template.CopyAtOrigin(parent).Get<T>() ?? throw new InvalidOperationException($"{template} carries no {typeof(T).Name}.");

    public static Node Parked(this Node node)
    {
        node.Active = false;
        node.Position = Vector3.Zero;
        node.Rotation = Quaternion.Identity;
        node.Scale = Vector3.One;
        return node;
    }
}
