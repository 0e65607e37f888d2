namespace Brimzel.Map;

/// <summary>A pit. Whoever drives the one who steps into it tells the server, which decides what follows.</summary>
public sealed class FallArea : Component, IContact
{
    void IContact.Enter(Collider mine, Collider other)
    {
        if (!other.CompareTag(eMapObjectTag.MyTeamHero) && Character.Character.On(other) is { IsLive: true } fallen
            && fallen.IsControlMe())
        {
            BattleNetManager.Instance.SendCharacterFall(fallen.Index);
        }
    }
}
