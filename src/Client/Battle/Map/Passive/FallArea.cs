namespace Brimzel.Map;

/// <summary>A pit. Whoever drives the one who steps into it tells the server, which decides what follows.</summary>
public sealed class FallArea : Component, IContact
{
    /// <summary>Metres from the middle: the volume, a body's radius and a little to spare.</summary>
    const float Rim = 1.2f;

    static readonly List<FallArea> Pits = [];

    static FallArea() => Game.OnReset(Pits.Clear);

    /// <summary>Whether that step leads over the rim of a pit, or deeper in.</summary>
    public static bool LiesAhead(Vector3 from, Vector3 step)
    {
        foreach (var pit in Pits)
        {
            var offset = (from - pit.Node.WorldPosition).Flat();
            if ((offset + step).Length() < MathF.Min(Rim, offset.Length()))
                return true;
        }

        return false;
    }

    protected override void OnShow() => Pits.Add(this);

    protected override void OnHide() => Pits.Remove(this);

    void IContact.Enter(Collider mine, Collider other)
    {
        if (!other.CompareTag(eMapObjectTag.MyTeamHero) && other.AsFighter() is { IsLive: true } fallen && fallen.IsControlMe())
            BattleNetManager.Instance.SendCharacterFall(fallen.Index);
    }
}
