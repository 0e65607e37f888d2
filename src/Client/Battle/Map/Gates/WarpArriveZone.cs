/*
 * Marks a warp's end by matching type and index, and plays the arrival effect at its own node.
 */
using static DungeonComponentManager;

namespace Brimzel.Map;

/// <summary>Where a paid warp can end.</summary>
public sealed class WarpArriveZone : Component
{
    public eWarpMatching MatchingType { get; set; }

    public short WarpArriveZoneIndex { get; set; }

    public void ShowEffect() => GameResourcePool.Instance.ShowMapObjectEffect(eGame_MapObjectEffect.Fx_WarpArrive, Node);
}
