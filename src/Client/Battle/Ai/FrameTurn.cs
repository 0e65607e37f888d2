namespace Client;

/// <summary>Turns a node round by an equal share of the way in each frame.</summary>
struct FrameTurn
{
    Quaternion from;
    Quaternion to;
    float done;

    public void Begin(Node node, float yaw) => (from, to, done) = (node.WorldRotation, Maths.FromYaw(yaw), 0);

    public void Step(Node node, float share)
    {
        done = MathF.Min(done + share, 1);
        node.WorldRotation = Maths.Slerp(from, to, done);
    }
}
