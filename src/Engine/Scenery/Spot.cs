namespace Engine;

/// <summary>Where and how something stands on the ground, as written.</summary>
readonly record struct Spot(Vector2 At, float Turn = 0, float Size = 1, float Up = 0)
{
    public Vector3 Place => ArtSpace.ToWorld(At.OnGround(Up));

    public float WorldYaw => Maths.YawOf(ArtSpace.Heading(Turn));

    public Spot Mirrored => this with { At = At with { X = -At.X }, Turn = -Turn };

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
