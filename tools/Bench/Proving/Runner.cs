namespace Bench;

// TODO(ClipPlayer): play the heroes' running clip in place of Gait once content/clips has one
/// <summary>Sends a hero round the middle of the arena, limbs swinging.</summary>
sealed class Runner : Component
{
    const float StridesPerMetre = 0.42f;

    /// <summary>Degrees at rest, degrees of swing, and the share of a stride that the bone lags by.</summary>
    static readonly (string Bone, float Bend, float Swing, float Lag)[] Gait =
    [
        ("spine", 10, 2, 0), ("cape1", 25, 6, 0.2f), ("cape2", 12, 8, 0.4f),
        ("thighL", -12, 40, 0), ("shinL", 42, 38, 0.25f), ("armL", 0, 35, 0.5f), ("foreL", -60, 12, 0.5f),
        ("thighR", -12, 40, 0.5f), ("shinR", 42, 38, 0.75f), ("armR", 5, 20, 0), ("foreR", -50, 10, 0),
    ];

    Node[] bones = [];
    float strides;

    /// <summary>Metres a second.</summary>
    public float Speed { get; set; }

    protected override void OnCreate()
    {
        bones = [.. Gait.Select(part => Node.Get<Skeleton>()!.Find(part.Bone)!)];
        strides = Node.Position.X;
    }

    protected override void Frame()
    {
        var metres = Speed * Time.Delta;
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, metres / Node.Position.Length());
        Node.Position = Vector3.Transform(Node.Position, turn);
        Node.Forward = Vector3.Cross(Vector3.UnitY, Node.Position);

        strides += metres * StridesPerMetre;
        for (var index = 0; index < bones.Length; index++)
        {
            var (_, bend, swing, lag) = Gait[index];
            bones[index].Angles = new Vector3(bend + swing * MathF.Sin(MathF.Tau * (strides + lag)), 0, 0);
        }
    }
}
