/// <summary>Keeps the camera on its node turned to a target or, when it does not play, in one of several poses.</summary>
public sealed class LookAtCameraHelper : Component
{
    const int PathStart = 0;
    const int PathEnd = 2;

    public bool play = true;
    public bool followTarget;
    public Node? target;
    public Node[] cameraPositions = [];
    public int index;

    /// <summary>The points of the camera's flight. While it does not play, the flight's ends keep to the first two poses.</summary>
    public Vector3[] tweenPath = [];

    protected override void OnHide() => play = false;

    protected override void Frame()
    {
        var pose = cameraPositions.ElementAtOrDefault(index);
        if (play || followTarget)
            LookAtTarget();
        else if (pose != null)
            (Node.WorldPosition, Node.WorldRotation) = (pose.WorldPosition, pose.WorldRotation);

        if (play || pose == null)
            return;

        Pin(PathStart, poseIndex: 0);
        Pin(PathEnd, poseIndex: 1);
    }

    void LookAtTarget()
    {
        if (target == null)
            return;

        Node.LookAt(target.WorldPosition);
        Node.Angles = Node.Angles with { Z = target.Angles.Z };
    }

    void Pin(int point, int poseIndex)
    {
        if (point < tweenPath.Length && poseIndex < cameraPositions.Length)
            tweenPath[point] = cameraPositions[poseIndex].WorldPosition;
    }
}
