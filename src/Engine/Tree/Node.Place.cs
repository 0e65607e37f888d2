namespace Engine;

// The world is left-handed: y is up, forward is +z, right is +x, and yaw 90 faces +x. Angles are degrees.
public sealed partial class Node
{
    Vector3 position;
    Vector3 scale = Vector3.One;
    Quaternion rotation = Quaternion.Identity;
    Matrix4x4 toWorld;
    Quaternion worldRotation;
    bool moved = true;

    /// <summary>Raised at the first change of the world matrix since it was last read.</summary>
    internal event Action? Moved;

    /// <summary>The place in the parent's space.</summary>
    public Vector3 Position
    {
        get => position;
        set => Change(ref position, value);
    }

    public Quaternion Rotation
    {
        get => rotation;
        set => Change(ref rotation, value);
    }

    public Vector3 Scale
    {
        get => scale;
        set => Change(ref scale, value);
    }

    /// <summary><see cref="Rotation"/> as pitch, yaw and roll, each read as 0 to 360.</summary>
    public Vector3 Angles
    {
        get => Maths.ToAngles(rotation);
        set => Rotation = Maths.FromAngles(value);
    }

    public Vector3 WorldPosition
    {
        get => Parent is null ? position : WorldMatrix.Translation;
        set => Position = Parent?.FromWorld(value) ?? value;
    }

    public Quaternion WorldRotation
    {
        get
        {
            Settle();
            return worldRotation;
        }
        set => Rotation = Parent is null ? value : Quaternion.Conjugate(Parent.WorldRotation) * value;
    }

    /// <summary>The product of the scales from the root down; exact unless a turned node lies under an uneven scale.</summary>
    public Vector3 WorldScale
    {
        get => scale * (Parent?.WorldScale ?? Vector3.One);
        set
        {
            var above = Parent?.WorldScale ?? Vector3.One;
            if (above.X * above.Y * above.Z != 0)
                Scale = value / above;
        }
    }

    /// <summary>The heading in the world, 0 to 360. Setting it stands the node upright.</summary>
    public float Yaw
    {
        get => Maths.YawOf(Forward);
        set => WorldRotation = Maths.FromYaw(value);
    }

    public Vector3 Forward
    {
        get => Vector3.Transform(Vector3.UnitZ, WorldRotation);
        set => WorldRotation = Maths.LookRotation(value);
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, WorldRotation);

    /// <summary>From this node's space to the world's, for row vectors.</summary>
    public ref readonly Matrix4x4 WorldMatrix
    {
        get
        {
            Settle();
            return ref toWorld;
        }
    }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, WorldMatrix);

    /// <summary>A world point in this node's space; the origin while the node is scaled to nothing.</summary>
    public Vector3 FromWorld(Vector3 world) =>
        Matrix4x4.Invert(WorldMatrix, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    /// <summary>Turns its forward to a point of the world; a point at its own place changes nothing.</summary>
    public void LookAt(Vector3 point)
    {
        if (!Maths.Same(point, WorldPosition))
            Forward = point - WorldPosition;
    }

    void Change<T>(ref T part, T value) where T : IEquatable<T>
    {
        if (part.Equals(value))
            return;

        part = value;
        MarkMoved();
    }

    // A moved node has only moved nodes below it, so the marking can stop at one.
    void MarkMoved()
    {
        if (moved)
            return;

        moved = true;
        Moved?.Invoke();
        foreach (var child in children)
            child.MarkMoved();
    }

    void Settle()
    {
        if (!moved)
            return;

        moved = false;
        worldRotation = rotation;
        toWorld = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation);
        toWorld.Translation = position;
        if (Parent is null)
            return;

        toWorld *= Parent.WorldMatrix;
        worldRotation = Parent.worldRotation * rotation;
    }
}
