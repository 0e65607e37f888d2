/// <summary>Hands the presses on a warp's map to its window.</summary>
public sealed class UIWarpPositionTouch : Component
{
    public void OnPress(bool isPressed)
    {
        if (isPressed && Finger.Current is { } finger)
            Node.Up<UIWarpPositionSelect>()?.OnClickMapPosition(new Vector3(finger.Position, 0));
    }
}
