namespace Engine;

/// <summary>Where and how something stands on the ground, as written.</summary>
readonly record struct Spot(Vector2 At, float Turn = 0, float Size = 1, float Up = 0)
{
    public Vector3 Place => ArtSpace.ToWorld(At.OnGround(Up));

    public float WorldYaw => Maths.YawOf(ArtSpace.Heading(Turn));

    public Spot Mirrored => this with { At = At with { X = -At.X }, Turn = -Turn };

    /// <summary>A place of a piece that stands on this spot, in the terms of what the spot itself stands on.</summary>
    public Vector2 Carry(Vector2 inner) => At + inner.OnGround().Turned(Maths.FromYaw(Turn)).XZ();

    public Spot Carry(Spot inner) => inner with { At = Carry(inner.At), Turn = Turn + inner.Turn };

    /// <summary>At a distance and yaw from the middle, facing it.</summary>
    public static Spot Polar(float distance, float yaw) => new(Maths.Heading(yaw).XZ() * distance, yaw + 180);

    public static bool IsOption(string word) => word is "turn" or "size" or "up";

    public void Put(Node node) => (node.Position, node.Yaw, node.Scale) = (Place, WorldYaw, new Vector3(Size));

    /// <summary>This spot changed by the option <c>turn</c>, <c>size</c> or <c>up</c>.</summary>
    public Spot With(string option, float amount) => option switch
    {
        "turn" => this with { Turn = Turn + amount },
        "size" => this with { Size = Size * amount },
        _ => this with { Up = Up + amount },
    };
}
