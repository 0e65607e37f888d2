namespace Engine;

/// <summary>Leads an agent round the walkers in its way, on one side until it is past them.</summary>
struct Bypass
{
    /// <summary>Metres between two bodies at which one begins to turn aside.</summary>
    const float Foresight = 1.2f;

    /// <summary>Somebody who is passed this closely is not touched.</summary>
    const float Hair = 0.05f;

    /// <summary>The others nearby, with the distance that its middle keeps from theirs.</summary>
    static readonly List<(Vector2 Middle, float Room)> Others = [];

    /// <summary>1 or -1, and 0 while the way is free.</summary>
    int side;

    /// <param name="corner">Where its way leads next.</param>
    /// <param name="place">Where the step ends if somebody is in the way; it may be where it began.</param>
    /// <returns>Whether somebody is.</returns>
    public bool TryStep(Agent agent, Vector2 corner, float stride, out Vector2 place)
    {
        var from = place = agent.Node.WorldPosition.XZ();
        FindOthers(agent, from, stride);
        if (NearestAhead(from, corner) is not var (other, room))
        {
            side = 0;
            return false;
        }

        var offset = other - from;
        var distance = offset.Length();

        // Who stands on the very corner is walked up to.
        if (Vector2.Distance(other, corner) < room)
            return distance < room + stride;

        side = side != 0 ? side : Vector2.Cross(corner - from, offset) > 0 ? -1 : 1;
        var turn = distance > room ? MathF.Asin(room / distance) : MathF.PI / 2;
        for (var attempt = 0; attempt < 2; attempt++)
        {
            var step = from + Vector2.Transform(offset / distance * stride, Matrix3x2.CreateRotation(side * turn));
            if (!IsJostling(from, step) && Ground.IsClear(from.OnGround(), step.OnGround(), agent.Areas))
            {
                place = step;
                break;
            }

            side = -side;
        }

        return true;
    }

    static void FindOthers(Agent agent, Vector2 from, float stride)
    {
        Others.Clear();
        var room = agent.Radius + (agent.Node.Get<Walker>()?.Elbowroom ?? 0);
        var reach = new Vector2(room + Foresight + stride);
        foreach (var collider in ColliderGrid.Near(from - reach, from + reach, Physics.AllLayers))
        {
            if (collider is Walker && collider.Node != agent.Node && !Physics.Ignores(agent.Node.Layer, collider.Node.Layer))
                Others.Add((collider.Footprint.Middle, room + collider.Footprint.Max.X - collider.Footprint.Middle.X));
        }
    }

    static (Vector2 Middle, float Room)? NearestAhead(Vector2 from, Vector2 corner)
    {
        var length = Vector2.Distance(from, corner);
        if (length == 0)
            return null;

        var (way, least) = ((corner - from) / length, float.MaxValue);
        (Vector2, float)? nearest = null;
        foreach (var (middle, room) in Others)
        {
            var offset = middle - from;
            var ahead = Vector2.Dot(offset, way);
            var isInTheWay = ahead > 0 && ahead < length + room && MathF.Abs(Vector2.Cross(way, offset)) < room;
            if (isInTheWay && offset.Length() - room < least)
                (nearest, least) = ((middle, room + Hair), offset.Length() - room);
        }

        return nearest;
    }

    /// <summary>Whether the step brings it closer to somebody whom it touches.</summary>
    static bool IsJostling(Vector2 from, Vector2 to)
    {
        foreach (var (middle, room) in Others)
        {
            var distance = Vector2.Distance(to, middle);
            if (distance < room && distance < Vector2.Distance(from, middle))
                return true;
        }

        return false;
    }
}
