namespace Engine;

/// <summary>
/// Walks its node to a goal over the <see cref="Ground"/>. It turns and accelerates at once, and goes round other walkers.
/// </summary>
public sealed class Agent : Component
{
    // A goal that moves less than this keeps its way: only the last corner follows it.
    const float GoalDrift = 1;

    /// <summary>In radii: nearer than this to the goal, whoever bars the way stands on it.</summary>
    const float ArmsLength = 3.5f;

    readonly List<Vector3> corners = new(32);
    Vector3 plannedGoal;
    Vector3 lastPlace;
    Vector3 arrivedAt = Vector3.PositiveInfinity;
    int groundVersion = -1;
    bool wayFallsShort;
    Bypass bypass;

    public float Speed { get; set; } = 3.5f;

    /// <summary>The room that it leaves to others, and how far beside the ground it still counts as standing on it.</summary>
    public float Radius { get; set; } = 0.5f;

    /// <summary>It has arrived when no more than this is left of the way.</summary>
    public float StopAt { get; set; }

    public int Areas { get; set; } = Ground.AllAreas;

    /// <summary>It keeps its way but stands still.</summary>
    public bool IsStopped { get; set; }

    /// <summary>Whether it faces the way it walks.</summary>
    public bool TurnsNode { get; set; } = true;

    /// <summary>
    /// Where it is going; the way is found in its next frame. Null clears the way, and so does arriving at its very end.
    /// </summary>
    public Vector3? Goal
    {
        get;
        set
        {
            field = value;
            PathPending = value is { } goal && (PathPending || !TryFollow(goal));
            if (value is null)
            {
                corners.Clear();
                Velocity = Vector3.Zero;
            }
        }
    }

    public bool PathPending { get; private set; }

    public bool HasPath => corners.Count > 0;

    public bool IsOnGround => Ground.Near(Node.WorldPosition, Radius + GroundCells.Size, Areas, out _);

    public Vector3 Velocity { get; private set; }

    public Vector3 NextCorner => HasPath ? corners[0] : Node.WorldPosition;

    /// <summary>The length of the way that is left.</summary>
    public float Remaining
    {
        get
        {
            var (length, place) = (0f, Node.WorldPosition.Flat());
            foreach (var corner in corners)
                (length, place) = (length + Vector3.Distance(place, corner), corner);

            return length;
        }
    }

    /// <summary>It has come as near to that place as the ground and its obstacles allow.</summary>
    public bool HasArrivedAt(Vector3 place) =>
        !HasPath && groundVersion == Ground.Version && Maths.Same(Node.WorldPosition, arrivedAt)
        && Vector3.Distance(place, plannedGoal) <= GoalDrift;

    protected override void OnHide() => Goal = null;

    protected override void Frame()
    {
        Velocity = Vector3.Zero;
        if (Goal is not { } goal || (IsStopped && !PathPending))
            return;

        var place = Node.WorldPosition;
        if (PathPending || IsWayOutdated(place))
            Plan(place, goal);

        groundVersion = Ground.Version;
        if (!IsStopped && Time.Delta > 0)
            Walk(place);

        lastPlace = Node.WorldPosition;
        if (HasPath)
            return;

        arrivedAt = lastPlace;
        Goal = null;
    }

    /// <summary>A way is kept while it can be walked, unless a change of the ground may have opened the rest of it.</summary>
    bool IsWayOutdated(Vector3 place)
    {
        if (groundVersion == Ground.Version)
            return HasPath && !Maths.Same(place, lastPlace) && !Ground.IsClear(place, NextCorner, Areas);

        foreach (var corner in corners)
        {
            if (!Ground.IsClear(place, corner, Areas))
                return true;

            place = corner;
        }

        return wayFallsShort;
    }

    bool TryFollow(Vector3 goal)
    {
        if (Vector3.Distance(goal, plannedGoal) > GoalDrift)
            return false;

        // The search for a goal that cannot be reached floods the whole ground, so it is not repeated in every frame.
        if (!HasPath)
            return wayFallsShort && HasArrivedAt(goal);

        if (Ground.IsClear(corners.Count > 1 ? corners[^2] : Node.WorldPosition, goal, Areas))
            corners[^1] = goal.Flat();

        return true;
    }

    void Plan(Vector3 from, Vector3 goal)
    {
        wayFallsShort = !Ground.FindPath(from, goal, Areas, corners);
        (plannedGoal, arrivedAt, PathPending) = (goal, Vector3.PositiveInfinity, false);
    }

    /// <summary>Beside somebody else a corner may be cut, and a goal on which he stands is as good as reached.</summary>
    void DropCorner(Vector3 place, bool hasMoved)
    {
        if (corners.Count > 1 && Ground.IsClear(place, corners[1], Areas))
        {
            corners.RemoveAt(0);
        }
        else if (!hasMoved && corners.Count == 1 && Vector3.Distance(place, corners[0]) < ArmsLength * Radius)
        {
            corners.Clear();
            wayFallsShort = true;
        }
    }

    void Walk(Vector3 from)
    {
        var place = from.Flat();
        var stride = MathF.Min(Speed * Time.Delta, Remaining - StopAt + 1e-4f);
        if (stride > 0 && HasPath && bypass.TryStep(this, corners[0].XZ(), stride, out var aside))
        {
            place = aside.OnGround();
            stride = 0;
            DropCorner(place, hasMoved: aside != from.XZ());
        }

        while (stride > 0 && HasPath)
        {
            var distance = Vector3.Distance(place, corners[0]);
            place = Maths.MoveTowards(place, corners[0], stride);
            if (distance <= stride)
                corners.RemoveAt(0);

            stride -= distance;
        }

        if (Vector3.Distance(place, from.Flat()) < 1e-3f)
            return;

        Velocity = (place - from.Flat()) / Time.Delta;
        Node.WorldPosition = place with { Y = from.Y };
        if (TurnsNode)
            Node.Forward = Velocity;
    }
}
