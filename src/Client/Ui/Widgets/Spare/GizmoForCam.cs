/// <summary>Marks a point before a camera, for whoever lays out its poses.</summary>
public sealed class GizmoForCam : Component
{
    public Camera? targetCamera;
    public float distance;

    /// <summary>Moves onto the camera's line of sight and turns as the camera is turned.</summary>
    public void SetCamera()
    {
        if (targetCamera?.Node is { } eye)
            (Node.WorldPosition, Node.WorldRotation) = (eye.WorldPosition + (eye.Forward * distance), eye.WorldRotation);
    }
}
