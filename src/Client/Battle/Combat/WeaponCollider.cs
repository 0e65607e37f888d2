/// <summary>
/// A further volume of a weapon, live for one hit of one attack. Its contacts count as those of the weapon above it.
/// </summary>
public sealed class WeaponCollider : Component, IContact
{
    public int hitReferenceIndex { get; set; }

    /// <summary>A second node that hears the contacts.</summary>
    public Node? parents { get; set; }

    public void Enter(Collider mine, Collider other)
    {
        Node.Parent?.Get<IContact>()?.Enter(mine, other);
        parents?.Get<IContact>()?.Enter(mine, other);
    }

    public void Stay(Collider mine, Collider other)
    {
        Node.Parent?.Get<IContact>()?.Stay(mine, other);
        parents?.Get<IContact>()?.Stay(mine, other);
    }
}
