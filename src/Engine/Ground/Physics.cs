namespace Engine;

/// <summary>Where a ray or a sweep met a collider.</summary>
public readonly record struct Hit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance);

/// <summary>Asks what stands where. Queries find trigger volumes too, look only at their mask, and allocate nothing.</summary>
public static class Physics
{
    public const int AllLayers = ~0;

    const int SweepRefinements = 12;

    static readonly int[] Ignored = new int[32];
    static readonly Hit[] OneHit = new Hit[1];

    static Physics() => Game.OnReset(() => Array.Clear(Ignored));

    /// <summary>The two layers neither block nor touch each other.</summary>
    public static void Ignore(int layerA, int layerB)
    {
        Ignored[layerA] |= 1 << layerB;
        Ignored[layerB] |= 1 << layerA;
    }

    public static bool Ignores(int layerA, int layerB) => (Ignored[layerA] & (1 << layerB)) != 0;

    /// <summary>The first collider that a ray enters; one that it begins in does not count.</summary>
    public static bool Ray(Vector3 from, Vector3 unit, float length, int mask, out Hit nearest)
    {
        var found = RayAll(from, unit, length, mask, OneHit) > 0;
        (nearest, OneHit[0]) = (OneHit[0], default);
        return found;
    }

    /// <summary>All that a ray enters, nearest first; a full buffer keeps the nearest.</summary>
    public static int RayAll(Vector3 from, Vector3 unit, float length, int mask, Span<Hit> all)
    {
        var (start, end) = (from.XZ(), (from + (unit * MathF.Min(length, 1e6f))).XZ());
        var count = 0;
        foreach (var collider in ColliderGrid.Near(Vector2.Min(start, end), Vector2.Max(start, end), mask))
        {
            if (collider.Ray(from, unit, length, out var hit))
                count = Insert(all, count, hit);
        }

        return count;
    }

    /// <summary>The colliders within a radius of a point, as many as fit.</summary>
    public static int Round(Vector3 centre, float radius, int mask, Span<Collider> into) =>
        Overlapping(Footprint.Circle(centre, radius, radius), mask, into);

    /// <summary>The colliders that touch a turned box, as many as fit.</summary>
    public static int Box(Vector3 centre, Vector3 halfSize, Quaternion turn, int mask, Span<Collider> into) =>
        Overlapping(Footprint.Box(Vector3.Zero, halfSize, Pose(centre, turn)), mask, into);

    /// <summary>All that a box meets on a straight way, nearest first; what it touches at the start has distance 0.</summary>
    public static int Sweep(Vector3 centre, Vector3 halfSize, Quaternion turn, Vector3 unit, float length, int mask, Span<Hit> all)
    {
        var pose = Pose(centre, turn);
        var whole = Footprint.Swept(halfSize, pose, unit * length);
        var count = 0;
        foreach (var collider in ColliderGrid.Near(whole.Min, whole.Max, mask))
        {
            if (!whole.Overlaps(collider.Footprint))
                continue;

            var (free, touching) = (0f, length);
            for (var i = 0; i < SweepRefinements; i++)
            {
                var middle = (free + touching) / 2;
                var touches = Footprint.Swept(halfSize, pose, unit * middle).Overlaps(collider.Footprint);
                (free, touching) = touches ? (free, middle) : (middle, touching);
            }

            count = Insert(all, count, new Hit(collider, collider.Nearest(centre + (unit * free)), -unit, free));
        }

        return count;
    }

    internal static int LayersMetBy(int layer) => ~Ignored[layer];

    static Matrix4x4 Pose(Vector3 place, Quaternion turn) => Matrix4x4.CreateFromQuaternion(turn) with { Translation = place };

    static int Overlapping(in Footprint shape, int mask, Span<Collider> into)
    {
        var count = 0;
        foreach (var collider in ColliderGrid.Near(shape.Min, shape.Max, mask))
        {
            if (count < into.Length && shape.Overlaps(collider.Footprint))
                into[count++] = collider;
        }

        return count;
    }

    static int Insert(Span<Hit> sorted, int count, in Hit hit)
    {
        var place = count;
        while (place > 0 && sorted[place - 1].Distance > hit.Distance)
            place--;

        if (place == sorted.Length)
            return count;

        count = Math.Min(count + 1, sorted.Length);
        sorted[place..(count - 1)].CopyTo(sorted[(place + 1)..]);
        sorted[place] = hit;
        return count;
    }
}
