namespace Brimzel.Map;

/// <summary>A volume of the bush above it.</summary>
public sealed class BushCollider : Component, IContact
{
    void IContact.Stay(Collider mine, Collider other)
    {
        if (Character.Character.On(other) != null)
            Node.Up<Bush>()?.EnterBush(other.Node);
    }
}
