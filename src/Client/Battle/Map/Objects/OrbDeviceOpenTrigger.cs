namespace Brimzel.Map;

/// <summary>Opens an orb device's petals while a hero is near.</summary>
public sealed class OrbDeviceOpenTrigger : Component, IContact
{
    void IContact.Enter(Collider mine, Collider other) => Tell(other, isNear: true);

    void IContact.Exit(Collider mine, Collider other) => Tell(other, isNear: false);

    void Tell(Collider visitor, bool isNear)
    {
        if (visitor.AsHero() != null)
            Node.Up<OrbDevice>()?.Open(isNear);
    }
}
