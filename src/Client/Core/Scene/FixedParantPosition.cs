/// <summary>Follows another node's movement at a fixed offset, but never its turning.</summary>
public sealed class FixedParantPosition : Component
{
    Vector3 _fixedPos;
    Quaternion fixedFacing;

    /// <summary>What is followed, when it is not the node's parent.</summary>
    public Node? parents { get; set; }

    Vector3 FollowedPlace => (parents ?? Node.Parent)?.WorldPosition ?? Vector3.Zero;

    protected override void OnCreate()
    {
        _fixedPos = Node.WorldPosition - FollowedPlace;
        fixedFacing = Maths.LookRotation(Node.Forward);
    }

    protected override void LateFrame()
    {
        Node.WorldPosition = FollowedPlace + _fixedPos;
        Node.WorldRotation = fixedFacing;
    }
}
