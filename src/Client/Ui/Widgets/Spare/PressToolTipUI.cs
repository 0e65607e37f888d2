/// <summary>Shows a fixed hint for as long as the widget on its node is pressed.</summary>
public sealed class PressToolTipUI : Component
{
    public Node tooltip = null!;

    protected override void OnCreate() => Node.Ensure<Widget>().Touchable = true;

    protected override void OnShow() => Listen(Node.Ensure<Widget>().Pressed, isDown => tooltip.Active = isDown);

    protected override void OnHide() => tooltip.Active = false;
}
