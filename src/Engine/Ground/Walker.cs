namespace Engine;

/// <summary>The upright, solid body of a character: it slides along walls and other walkers and never passes through them.</summary>
public sealed class Walker : RoundCollider
{
    // What is lower than this is walked over.
    const float StepHeight = 0.1f;
    const float Tolerance = 0.002f;
    const float SmallestRadius = 0.05f;
    const int SlideAttempts = 4;

    static readonly List<Collider> Obstacles = [];

    public Walker()
    {
        Solid = true;
        Height = 2;
        Center = Vector3.UnitY;
    }

    /// <summary>
    /// The gap that it keeps to other walkers, whose arms and cloaks reach beyond their radius: x to the west and east, y to the
    /// north and south.
    /// </summary>
    public Vector2 Elbowroom { get; set; }

    /// <summary>Moves the node as far as the solids around it allow; a walker that is switched off stays where it is.</summary>
    /// <returns>Whether something was in the way.</returns>
    public bool Move(Vector3 delta)
    {
        if (!IsShown || delta == Vector3.Zero || !float.IsFinite(delta.LengthSquared()))
            return false;

        ColliderGrid.Settle();
        var start = Footprint.Middle;
        var radius = MathF.Max(Footprint.Max.X - start.X, SmallestRadius);
        var way = delta.XZ();
        FindObstacles(start, radius + (2 * way.Length()));

        // In strides of half its radius its middle cannot cross even the thinnest wall.
        var strides = Obstacles.Count == 0 ? 1 : (int)MathF.Ceiling(2 * way.Length() / radius);
        var place = start;
        for (var i = 0; i < strides; i++)
        {
            if (!TryStride(ref place, way / strides, radius, isNarrow: false))
                TryStride(ref place, way / strides, radius, isNarrow: true);
        }

        var blocked = Vector2.Distance(place, start + way) > Tolerance;
        Node.WorldPosition += blocked ? (place - start).OnGround(delta.Y) : delta;
        return blocked;
    }

    /// <summary>Moves it, by so many metres at most, out of the room of other walkers into which it or they were put.</summary>
    /// <param name="isOnItsWay">It does not begin to before others are nearer than any way leads, but then gets quite clear.</param>
    /// <returns>Whether it had to move.</returns>
    public bool MakeRoom(float most, bool isOnItsWay)
    {
        ColliderGrid.Settle();
        var (way, place, radius) = (Vector2.Zero, Footprint.Middle, Footprint.Max.X - Footprint.Middle.X);
        FindObstacles(place, radius);
        foreach (var obstacle in Obstacles)
        {
            if (obstacle is Walker && Gap(obstacle, place, radius, !isOnItsWay, out var outward) is < -Tolerance and var gap)
                way -= outward * gap;
        }

        Move(way.Limited(most).OnGround());
        return way != Vector2.Zero;
    }

    /// <param name="isNarrow">Others are passed more closely, since there is too little room between them and a wall.</param>
    bool TryStride(ref Vector2 place, Vector2 step, float radius, bool isNarrow)
    {
        var next = place + step;
        for (var attempt = 0; attempt < SlideAttempts; attempt++)
        {
            var free = true;
            foreach (var obstacle in Obstacles)
            {
                var gap = Gap(obstacle, next, radius, isNarrow, out var outward);
                if (gap >= 0)
                    continue;

                // One that was placed inside something may leave it, but gets no deeper and is not thrown out.
                var depth = MathF.Min(0, Gap(obstacle, place, radius, isNarrow, out _)) - gap;
                if (depth > 0)
                    next += outward * depth;

                free &= depth <= Tolerance;
            }

            if (free)
            {
                place = next;
                return true;
            }
        }

        return false;
    }

    float Gap(Collider obstacle, Vector2 place, float radius, bool isNarrow, out Vector2 outward)
    {
        if (obstacle is not Walker other)
            return obstacle.Footprint.Distance(place, out outward) - radius;

        var berth = Berth.Round(other, radius, Elbowroom);
        return (isNarrow ? berth.Narrowed : berth).Distance(place, out outward);
    }

    void FindObstacles(Vector2 middle, float reach)
    {
        Obstacles.Clear();
        var around = new Vector2(reach) + Elbowroom;
        foreach (var other in ColliderGrid.Near(middle - around, middle + around, Physics.AllLayers))
        {
            var inTheWay = other.Footprint.Top > Footprint.Bottom + StepHeight && other.Footprint.Bottom < Footprint.Top;
            if (other.Solid && inTheWay && Minds(other))
                Obstacles.Add(other);
        }
    }
}
