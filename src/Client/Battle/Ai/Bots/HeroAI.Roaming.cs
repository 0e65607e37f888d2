namespace Brimzel.Character;

// Where a bot goes while it has nothing to fight.
public sealed partial class HeroAI
{
    /// <summary>On a map that bots roam at random, all points lie on this depth.</summary>
    const int FirstDepth = 1;

    /// <summary>From this depth on a bot lingers for a few points before it goes deeper.</summary>
    const int LingeringDepth = 3;

    const float ArrivedSquared = 0.1f;

    int _referenceNodeDuplicationCount;

    public NavPointData? NavPoint { get; private set; }

    public bool HasReachedNavPoint => NavPoint is { } point && HasReached(point.Position);

    public int FindNavDepth { get; private set; } = FirstDepth;

    static DungeonComponentManager MapObjects => DungeonComponentManager.Instance;

    /// <param name="index">At 0 it has no point.</param>
    public void SetNavPoint(short index) => NavPoint = index == 0 ? null : MapObjects.GetNavPoint(index);

    public bool IsAt(Vector3 place) => Vector3.DistanceSquared(Node.WorldPosition, place) <= ArrivedSquared;

    /// <summary>It stands there, or as near as it can get.</summary>
    public bool HasReached(Vector3 place) => IsAt(place) || Agent!.HasArrivedAt(place);

    public void FindNavPoint()
    {
        if (!MapObjects.IsHaveNavPoint)
            return;

        var here = Node.WorldPosition;
        NavPoint = MapManager.Instance.CurrentMapData is { HasFinalStage: false } ? PointNearby(here) : DeeperPoint(here);
        if (NavPoint is not { } point)
            return;

        FindNavDepth = point.Depth;
        if (Ground.Near(point.Position, GroundSearch, WalkableAreas, out var ground))
            point.Position = ground.Flat();
    }

    /// <summary>Any in the safe zone and not too far, but the nearest in the next circle while the zone shrinks.</summary>
    static NavPointData? PointNearby(Vector3 here)
    {
        var point = GameSceneManager.Instance.LimitZone switch
        {
            null => MapObjects.GetSelectNavPoint(here, FirstDepth),
            { IsShrinking: true } zone =>
                MapObjects.GetNearNavPointInArea(here, zone.NextCenter, zone.LimitZoneSetting.NextRadius, FirstDepth),
            var zone => MapObjects.GetSelectNavPointInArea(here, zone.CurrentCenter, zone.CurrentRadius, FirstDepth),
        };
        return point ?? MapObjects.GetNearNavPoint(here, FirstDepth);
    }

    NavPointData? DeeperPoint(Vector3 here)
    {
        if (GameSceneManager.Instance.LimitZone is { } zone)
            FindNavDepth = zone.LimitZoneSetting.ReductionDataStep + (zone.IsShrinking ? 1 : 0);
        else if (NavPoint is { } held)
            FindNavDepth = DepthAfter(held.Depth);

        return MapObjects.GetSelectNavPoint(here, FindNavDepth) ?? MapObjects.GetNearNavPoint(here, FindNavDepth);
    }

    int DepthAfter(int depth)
    {
        if (depth < LingeringDepth)
            return depth + 1;

        var lingers = _referenceNodeDuplicationCount < FactorREFData.Instance.data.AiReferenceNodeDuplication;
        _referenceNodeDuplicationCount = lingers ? _referenceNodeDuplicationCount + 1 : 0;
        return lingers ? depth : depth + 1;
    }
}
