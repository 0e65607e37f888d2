/// <summary>Keeps the camera on its node turned to a target or, when it does not play, in one of several poses.</summary>
public sealed class LookAtCameraHelper : Component
{
    public bool play = true;
    public bool followTarget;
    public Node? target;
    public Node[] cameraPositions = [];
    public int index;

    protected override void OnHide() => play = false;

    protected override void Frame()
    {
        if (play || followTarget)
        {
            if (target == null)
                return;

            Node.LookAt(target.WorldPosition);
            Node.Angles = Node.Angles with { Z = target.Angles.Z };
        }
        else if (index >= 0 && index < cameraPositions.Length)
        {
            (Node.WorldPosition, Node.WorldRotation) = (cameraPositions[index].WorldPosition, cameraPositions[index].WorldRotation);
        }
    }
}
