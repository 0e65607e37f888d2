namespace Brimzel.Map;

/// <summary>The warp of a start area, from which the player picks any spot of the map.</summary>
public sealed class WarpSelectStartZone : MapObject
{
    public short WarpStartZoneIndex => Index;

    public override eType GetObjType() => eType.WarpSelectStartZone;

    public void ShowEffect() => PlayEffect(eGame_MapObjectEffect.Fx_WarpStart);
}
