/*
 * Turns a camera bone after one hero at a time. Enter takes a target only when there is none, Exit
 * frees it only for that same node, and LateFrame does the turning.
 */
namespace Brimzel.Map;

/// <summary>An eye on a wall that follows the first hero who comes near.</summary>
public sealed class CCTV : Component, IContact
{
    const float BlendPerFrame = 0.05f;

    public Node cameraBone = null!;

    Node? target;
    float rotationLerpValue;

    void IContact.Enter(Collider mine, Collider other)
    {
        if (target == null && other.AsHero() != null)
            (target, rotationLerpValue) = (other.Node, 0);
    }

    void IContact.Exit(Collider mine, Collider other)
    {
        if (other.Node == target)
            target = null;
    }

    protected override void LateFrame()
    {
        if (target is not { IsAlive: true })
            return;

        var wanted = Maths.LookRotation(Node.WorldPosition - target.WorldPosition);
        // Grows from 0 by 0.05 a frame, so the turn starts softly and locks on after 20 frames.
        rotationLerpValue = MathF.Min(rotationLerpValue + BlendPerFrame, 1);
        cameraBone.WorldRotation = Maths.Slerp(cameraBone.WorldRotation, wanted, rotationLerpValue);
    }
}
