namespace Engine;

/// <summary>Hears of the contacts of the colliders on its own node.</summary>
public interface IContact
{
    void Enter(Collider mine, Collider other) { }

    /// <summary>At every fixed step after the one of entering.</summary>
    void Stay(Collider mine, Collider other) { }

    /// <summary>Not when either side was disabled or hidden.</summary>
    void Exit(Collider mine, Collider other) { }
}

/// <summary>A shape on the ground that blocks walkers or, when not solid, is a trigger volume. Disabled, it is absent.</summary>
public abstract class Collider : Component
{
    // Made once: a blade is switched on and off with every blow.
    readonly Action markChanged;
    Footprint footprint;

    private protected Collider() => markChanged = MarkChanged;

    public bool Solid { get; set; }

    /// <summary>The middle of the shape in the node's space.</summary>
    public Vector3 Center { get; set => Reshape(ref field, value); }

    /// <summary>It meets all that it passed through since it was last looked at: for blades and fast projectiles.</summary>
    public bool Sweeps { get; set; }

    /// <summary>Paths lead around it. For walls that stand still: the ground is baked anew when one comes or goes.</summary>
    public bool Carves
    {
        get;
        set
        {
            LeaveGround();
            field = value;
            JoinGround();
        }
    }

    /// <summary>Paths lead around it, but the ground stays beneath it. For what comes and goes: nothing is baked anew.</summary>
    public bool Obstructs
    {
        get;
        set
        {
            LeaveGround();
            field = value;
            JoinGround();
        }
    }

    public Vector3 WorldCenter => Node.ToWorld(Center);

    internal ref readonly Footprint Footprint => ref footprint;

    /// <summary>Counts its appearances, so that off and on again is a new thing to whatever it touched.</summary>
    internal int Life { get; private set; }

    internal ColliderGrid.Entry GridEntry;

    internal Contacts.Listener? Listener { get; set; }

    /// <summary>The node of the walker that carries it, else its own.</summary>
    internal Node Carrier { get; private set; } = null!;

    /// <summary>How far the shape reaches from its node, in the node's space.</summary>
    internal abstract float Reach { get; }

    /// <summary>Tells at once of all that it has newly met since the last look, without waiting for the next fixed step.</summary>
    public void MeetSwept() => Contacts.MeetNow(this);

    /// <summary>A ray against this collider alone: for many rays against the few walls that a query found.</summary>
    public bool Ray(Vector3 from, Vector3 unit, float length, out Hit hit)
    {
        ColliderGrid.Settle();
        var meets = footprint.Meets(from, unit, length, out var distance, out var normal);
        hit = meets ? new Hit(this, from + (unit * distance), normal, distance) : default;
        return meets;
    }

    /// <summary>The point of its footprint nearest to another, at that one's height.</summary>
    public Vector3 Nearest(Vector3 point)
    {
        ColliderGrid.Settle();
        var distance = footprint.Distance(point.XZ(), out var outward);
        return point - (outward * MathF.Max(distance, 0)).OnGround();
    }

    protected override void OnShow()
    {
        Life++;
        Node.Moved += markChanged;
        MarkChanged();
        Contacts.Appear(this);
        JoinGround();
    }

    protected override void OnHide()
    {
        Node.Moved -= markChanged;
        ColliderGrid.Remove(this);
        LeaveGround();
    }

    internal abstract Footprint FootprintAt(in Matrix4x4 toWorld);

    internal void Measure()
    {
        footprint = FootprintAt(Node.WorldMatrix);
        Carrier = Node.Up<Walker>()?.Node ?? Node;
    }

    /// <summary>Whether the two may block or touch each other at all.</summary>
    internal bool Minds(Collider other) => Carrier != other.Carrier && !Physics.Ignores(Node.Layer, other.Node.Layer);

    private protected void Reshape<T>(ref T measure, T value)
    {
        measure = value;
        MarkChanged();
    }

    void JoinGround()
    {
        if (Carves && IsShown)
            Ground.Add(this);

        if (Obstructs && IsShown)
            Ground.AddObstacle(this);
    }

    void LeaveGround()
    {
        if (Carves)
            Ground.Remove(this);

        if (Obstructs)
            Ground.RemoveObstacle(this);
    }

    void MarkChanged()
    {
        if (!IsShown)
            return;

        ColliderGrid.MarkChanged(this);
        if (Obstructs)
            Ground.ForgetWays();
    }
}

/// <summary>A box, which counts as what it covers from above.</summary>
public sealed class BoxCollider : Collider
{
    public Vector3 Size { get; set => Reshape(ref field, value); } = Vector3.One;

    internal override float Reach => Center.Length() + (Size.Length() / 2);

    internal override Footprint FootprintAt(in Matrix4x4 toWorld) => Footprint.Box(Center, Size / 2, toWorld);
}

/// <summary>A ball or, with a height, a column along the node's y.</summary>
public class RoundCollider : Collider
{
    // Beyond this lean a column no longer looks like a circle from above.
    const float UprightShare = 0.98f;

    public float Radius { get; set => Reshape(ref field, value); } = 0.5f;

    /// <summary>From bottom to top; it counts only where it is more than twice the radius.</summary>
    public float Height { get; set => Reshape(ref field, value); }

    internal override float Reach => Center.Length() + HalfHeight;

    float HalfHeight => MathF.Max(Radius, Height / 2);

    internal override Footprint FootprintAt(in Matrix4x4 toWorld)
    {
        var axis = toWorld.Y.AsVector3();
        if (HalfHeight > Radius && MathF.Abs(axis.Y) < axis.Length() * UprightShare)
            return Footprint.Box(Center, new Vector3(Radius, HalfHeight, Radius), toWorld);

        var width = MathF.Max(toWorld.X.Length(), toWorld.Z.Length());
        return Footprint.Circle(Vector3.Transform(Center, toWorld), Radius * width, HalfHeight * axis.Length());
    }
}
