namespace Engine;

/// <summary>Leads an agent round the walkers in its way, on one side until it is past them.</summary>
struct Bypass
{
    /// <summary>Metres between two bodies at which one begins to turn aside.</summary>
    const float Foresight = 1.2f;

    /// <summary>Somebody who is passed this closely is not touched.</summary>
    const float Hair = 0.05f;

    /// <summary>What it leaves to the others nearby.</summary>
    static readonly List<Berth> Others = [];

    /// <summary>1 or -1, and 0 while the way is free.</summary>
    int side;

    /// <param name="corner">Where its way leads next.</param>
    /// <param name="place">Where the step ends if somebody is in the way; it may be where it began.</param>
    /// <returns>Whether somebody is.</returns>
    public bool TryStep(Agent agent, Vector2 corner, float stride, out Vector2 place)
    {
        var from = place = agent.Node.WorldPosition.XZ();
        FindOthers(agent, from, stride);
        if (NearestAhead(from, corner) is not { } other)
        {
            side = 0;
            return false;
        }

        var (room, offset) = (other.Reach.X, (other.Middle - from) * other.Squeeze);
        var distance = offset.Length();
        if (other.Distance(corner, out _) < 0)
        {
            // Who stands on the very corner is walked up to, and round to his side, where one comes closest.
            if (distance >= room + stride || MathF.Abs(offset.Y) < stride)
                return distance < room + stride;

            side = side != 0 ? side : offset.X * offset.Y < 0 ? -1 : 1;
        }

        side = side != 0 ? side : Vector2.Cross((corner - from) * other.Squeeze, offset) > 0 ? -1 : 1;
        for (var attempt = 0; attempt < 4; attempt++)
        {
            // Where there is too little room between him and a wall or a third, he is passed more closely.
            var isNarrow = attempt % 2 == 1;
            var step = from + (WayPast(isNarrow ? other.Narrowed : other, from) * stride);
            if (!IsJostling(from, step, isNarrow) && Ground.IsClear(from.OnGround(), step.OnGround(), agent.Areas))
            {
                place = step;
                break;
            }

            side = isNarrow ? -side : side;
        }

        return true;
    }

    static void FindOthers(Agent agent, Vector2 from, float stride)
    {
        Others.Clear();
        var elbowroom = agent.Node.Get<Walker>()?.Elbowroom ?? Vector2.Zero;
        var reach = new Vector2(agent.Radius + Foresight + stride) + elbowroom;
        foreach (var collider in ColliderGrid.Near(from - reach, from + reach, Physics.AllLayers))
        {
            if (collider is Walker other && other.Node != agent.Node && !Physics.Ignores(agent.Node.Layer, other.Node.Layer))
                Others.Add(Berth.Round(other, agent.Radius, elbowroom));
        }
    }

    static Berth? NearestAhead(Vector2 from, Vector2 corner)
    {
        var least = float.MaxValue;
        Berth? nearest = null;
        foreach (var other in Others)
        {
            var (room, offset, way) = (other.Reach.X, (other.Middle - from) * other.Squeeze, (corner - from) * other.Squeeze);
            var (length, ahead) = (way.Length(), Vector2.Dot(offset, way));
            var isAhead = ahead > 0 && ahead < length * (length + room);
            if (isAhead && MathF.Abs(Vector2.Cross(way, offset)) < length * room && offset.Length() - room < least)
                (nearest, least) = (other with { Reach = other.Reach + new Vector2(Hair) }, offset.Length() - room);
        }

        return nearest;
    }

    /// <summary>The direction that just misses somebody, or leads along his rim.</summary>
    readonly Vector2 WayPast(Berth other, Vector2 from)
    {
        var offset = (other.Middle - from) * other.Squeeze;
        var turn = MathF.Asin(MathF.Min(other.Reach.X / offset.Length(), 1));
        return (Vector2.Transform(offset, Matrix3x2.CreateRotation(side * turn)) / other.Squeeze).Normalized();
    }

    /// <summary>Whether the step brings it closer to somebody whom it touches.</summary>
    static bool IsJostling(Vector2 from, Vector2 to, bool isNarrow)
    {
        foreach (var berth in Others)
        {
            var other = isNarrow ? berth.Narrowed : berth;
            var distance = other.Distance(to, out _);
            if (distance < 0 && distance < other.Distance(from, out _))
                return true;
        }

        return false;
    }
}
