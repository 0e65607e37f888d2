namespace Engine;

/// <summary>Carries an actor of a diorama round the middle of the map, facing the way it goes.</summary>
sealed class Circling : Component
{
    /// <summary>Metres a second; clockwise from above when positive.</summary>
    public float Speed { get; init; }

    protected override void Frame()
    {
        var radius = MathF.Max(Node.Position.Flat().Length(), .1f);
        Node.Position = Node.Position.Turned(Maths.FromYaw(Speed / radius * Maths.ToDegrees * Time.Delta));
        Node.Yaw = Maths.YawOf(Node.Position) + MathF.CopySign(90, Speed);
    }
}
