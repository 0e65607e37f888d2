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

    /// <summary>The gap that it keeps to other walkers, whose arms and cloaks reach beyond their radius.</summary>
    public float Elbowroom { get; set; }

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
        FindObstacles(start, radius + Elbowroom + (2 * way.Length()));

        // In strides of half its radius its middle cannot cross even the thinnest wall.
        var strides = Obstacles.Count == 0 ? 1 : (int)MathF.Ceiling(2 * way.Length() / radius);
        var place = start;
        for (var i = 0; i < strides; i++)
            place = Stride(place, way / strides, radius);

        var blocked = Vector2.Distance(place, start + way) > Tolerance;
        Node.WorldPosition += blocked ? (place - start).OnGround(delta.Y) : delta;
        return blocked;
    }

    Vector2 Stride(Vector2 from, Vector2 step, float radius)
    {
        var place = from + step;
        for (var attempt = 0; attempt < SlideAttempts; attempt++)
        {
            var free = true;
            foreach (var obstacle in Obstacles)
            {
                var gap = obstacle is Walker ? Elbowroom : 0;
                var distance = obstacle.Footprint.Distance(place, out var outward) - gap;
                if (distance >= radius)
                    continue;

                // One that was placed inside something may leave it, but gets no deeper and is not thrown out.
                var depth = MathF.Min(radius, obstacle.Footprint.Distance(from, out _) - gap) - distance;
                if (depth > 0)
                    place += outward * depth;

                free &= depth <= Tolerance;
            }

            if (free)
                return place;
        }

        return from;
    }

    void FindObstacles(Vector2 middle, float reach)
    {
        Obstacles.Clear();
        foreach (var other in ColliderGrid.Near(middle - new Vector2(reach), middle + new Vector2(reach), Physics.AllLayers))
        {
            var inTheWay = other.Footprint.Top > Footprint.Bottom + StepHeight && other.Footprint.Bottom < Footprint.Top;
            if (other.Solid && inTheWay && Minds(other))
                Obstacles.Add(other);
        }
    }
}
