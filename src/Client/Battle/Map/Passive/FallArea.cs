namespace Brimzel.Map;

/// <summary>A pit. Whoever drives the one who steps into it tells the server, which decides what follows.</summary>
public sealed class FallArea : Component, IContact
{
    /// <summary>Those above it who may still fall: a leap ends beyond the pit or in it.</summary>
    readonly HashSet<Collider> above = [];

    void IContact.Enter(Collider mine, Collider other)
    {
        above.Add(other);
        Catch(other);
    }

    void IContact.Stay(Collider mine, Collider other) => Catch(other);

    void IContact.Exit(Collider mine, Collider other) => above.Remove(other);

    void Catch(Collider other)
    {
        var character = Character.Character.On(other);
        if (character is BattleHero { SpecialSkill.IsAloft: true } || !above.Remove(other))
            return;

        if (!other.CompareTag(eMapObjectTag.MyTeamHero) && character is { IsLive: true } && character.IsControlMe())
            BattleNetManager.Instance.SendCharacterFall(character.Index);
    }
}
