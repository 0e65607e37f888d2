public static partial class Utils
{
    /// <summary>How far from a ground area a point may lie and still count as on it.</summary>
    const float AreaTolerance = 0.3f;

    /// <summary>The most that whoever leans on a wall stands beside the ground.</summary>
    const float LeaningDistance = 0.6f;

    const float LandingSearchRadius = 10;
    const float WallRayHeight = 0.1f;
    const short LastHeroSlot = 999;

    public static Vector3 BezierCurve(float t, Vector3 p0, Vector3 p1) => Vector3.Lerp(p0, p1, t);

    public static Vector3 BezierCurve(float t, Vector3 p0, Vector3 p1, Vector3 p2) => Maths.Bezier(p0, p1, p2, t);

    /// <summary>A point of the cubic curve, which goes on beyond its ends for a <paramref name="t"/> outside 0 to 1.</summary>
    public static Vector3 BezierCurve(float t, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3) => Maths.Bezier(p0, p1, p2, p3, t);

    /// <summary>The direction on the ground that a joystick means, as the main camera sees it.</summary>
    public static Vector3 CameraRelativeInput(float horizontal, float vertical)
    {
        var forward = Camera.Main?.Node.Forward.Flat().Normalized() ?? Vector3.Zero;
        return forward * vertical + new Vector3(forward.Z, 0, -forward.X) * horizontal;
    }

    /// <summary>1 for a target to the right, -1 for one to the left, 0 for one straight ahead or behind.</summary>
    public static float AngleDir(Vector3 forward, Vector3 targetDirection, Vector3 up) =>
        MathF.Sign(Vector3.Dot(Vector3.Cross(forward, targetDirection), up));

    /// <summary>Degrees from 0 to 360, clockwise as seen from above.</summary>
    public static float ContAngle(Vector3 forward, Vector3 targetDirection)
    {
        var angle = Maths.Angle(forward, targetDirection);
        if (AngleDir(forward, targetDirection, Vector3.UnitY) >= 0)
            return angle;

        return 360 - angle > 359.9999f ? -angle : 360 - angle;
    }

    /// <summary>Degrees from 0 to 180, to either side.</summary>
    public static float AbsContAngle(Vector3 forward, Vector3 targetDirection) => Maths.Angle(forward, targetDirection);

    public static bool IsWalkableArea(Vector3 position) => IsCheckNavMashArea(position, (int)eNavMeshLayer.Walkable);

    public static bool IsFinalStageArea(Vector3 position) => IsCheckNavMashArea(position, (int)eNavMeshLayer.FinalStage);

    public static bool IsRoomArea(Vector3 position) => IsCheckNavMashArea(position, (int)eNavMeshLayer.Room);

    public static bool IsCheckNavMashArea(Vector3 position, int areas) => Ground.Near(position, AreaTolerance, areas, out _);

    /// <summary>The notice that explains why a jump falls short; null when it needs none.</summary>
    public static GameTextTag? JumpRefusal(Vector3 source, Vector3 target, bool hasPass) =>
        !hasPass && IsFinalStageArea(target) ? GameTextTag.pass1
        : IsWalkableArea(source) && IsRoomArea(target) ? GameTextTag.map_building_warn_2
        : IsWalkableArea(target) && IsRoomArea(source) ? GameTextTag.map_building_warn_1
        : null;

    /// <summary>
    /// Where a jump, dash or blink ends: never through the wall of a room, nor on the final stage without its pass.
    /// </summary>
    public static Vector3 LandingPoint(Vector3 source, Vector3 target, bool mayEnterFinalStage)
    {
        var areas = IsRoomArea(source) ? (int)eNavMeshLayer.Room : (int)eNavMeshLayer.Walkable | (int)eNavMeshLayer.WarpStartZone;
        if (mayEnterFinalStage)
            areas |= (int)eNavMeshLayer.FinalStage;

        if (IsCheckNavMashArea(target, areas))
            return target.Flat();

        Ground.Near(source, LeaningDistance, areas, out var start);
        return Ground.Edge(start, target, areas, out var landing) || Ground.Near(target, LandingSearchRadius, areas, out landing)
            ? landing.Flat()
            : target.Flat();
    }

    public static bool IsWallBetweenToTargetCharacter(Vector3 origin, Vector3 target, float distance)
    {
        var way = target - origin;
        return !way.IsZero()
            && Physics.Ray(origin with { Y = WallRayHeight }, way.Normalized(), distance, 1 << (int)eLayer.Wall, out var wall)
            && Vector3.DistanceSquared(wall.Point, origin) < way.LengthSquared();
    }

    public static eCharacterType GetSlotType(short slot) => slot > LastHeroSlot ? eCharacterType.Monster : eCharacterType.Hero;

    /// <summary>So many entries, or all there are, drawn by chance and each at most once.</summary>
    public static List<T> RandomSelect<T>(IEnumerable<T> list, int count)
    {
        var drawn = list.ToList();
        drawn.Shuffle();
        return drawn[..Math.Clamp(count, 0, drawn.Count)];
    }
}
