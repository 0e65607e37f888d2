/// <summary>Lies over the minimap of a spectator, who picks there whom to watch.</summary>
public sealed class MinimapTouchPosition : Component
{
    public MinimapUI minimap => Node.Up<MinimapUI>()!;

    protected override void OnShow() => Listen(Node.Ensure<Widget>().Pressed, _ => OnPress());

    void OnPress()
    {
        if (Finger.Current is { } finger && finger.Over?.Node == Node)
            minimap.OnClickMapPosition(new Vector3(finger.Position, 0));
    }
}
