namespace Engine;

/// <summary>A leg or an arm that reaches for a goal: its three bones, and the channels that lead it.</summary>
/// <param name="Held">The bone that carries a weapon, or -1.</param>
/// <param name="Side">1 on the left, -1 on the right.</param>
/// <param name="Bend">1 for a knee, which bends to the front; -1 for an elbow.</param>
sealed record Limb(int Upper, int Lower, int End, int Held, int GoalChannel, int TurnChannel, float Side, float Bend)
{
    // A limb that is stretched fully snaps straight, and one folded fully has no direction.
    const float MostStretch = .99f;
    const float LeastFold = .02f;

    public float UpperLength { get; private init; }

    public float LowerLength { get; private init; }

    public float Length => UpperLength + LowerLength;

    public float Longest => Length * MostStretch;

    public float Shortest => MathF.Abs(UpperLength - LowerLength) + LeastFold;

    /// <summary>Null when the rig has no such leg or the clips no steps.</summary>
    public static Limb? Leg(Model rig, Channels channels, char side) =>
        new Limb(rig.IndexOf($"thigh{side}"), rig.IndexOf($"shin{side}"), rig.IndexOf($"foot{side}"), -1,
            channels.IndexOf($"step{side}"), channels.IndexOf($"foot{side}"), SideOf(side), 1).Measured(rig, 0);

    /// <summary>Null when the rig has no such arm or the clips no grips.</summary>
    public static Limb? Arm(Model rig, Channels channels, char side, float fist) =>
        new Limb(rig.IndexOf($"arm{side}"), rig.IndexOf($"fore{side}"), rig.IndexOf($"hand{side}"), rig.IndexOf($"weapon{side}"),
            channels.IndexOf($"grip{side}"), channels.IndexOf($"blade{side}"), SideOf(side), -1).Measured(rig, fist);

    static float SideOf(char side) => side == 'L' ? 1 : -1;

    Limb? Measured(Model rig, float beyondEnd) => Upper < 0 || Lower < 0 || End < 0 || GoalChannel < 0
        ? null
        : this with { UpperLength = rig.Bones[Lower].Offset.Length(), LowerLength = rig.Bones[End].Offset.Length() + beyondEnd };
}
