namespace Bench;

/// <summary>Sends a hero round the middle of the arena, at the pace of its running clip.</summary>
sealed class Runner : Component
{
    /// <summary>The metres a second at which the clip's feet do not slide.</summary>
    const float ClipSpeed = 4.5f;

    ClipPlayer legs = null!;

    /// <summary>Metres a second.</summary>
    public float Speed { get; set; }

    protected override void OnCreate()
    {
        legs = Node.Ensure<ClipPlayer>();
        legs.Play("run");
    }

    protected override void Frame()
    {
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, Speed * Time.Delta / Node.Position.Length());
        Node.Position = Vector3.Transform(Node.Position, turn);
        Node.Forward = Vector3.Cross(Vector3.UnitY, Node.Position);
        legs.Speed = Speed / ClipSpeed;
    }
}
