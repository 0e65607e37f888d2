/// <summary>Lets a finger turn a model about the upright, by dragging over the widget that shows it.</summary>
public class SpinMouse : Component
{
    const float DegreesAUnit = -0.5f;

    /// <summary>What is turned, when it is not this node.</summary>
    public Node? target { get; set; }

    public float speed { get; set; } = 1;

    protected override void OnShow()
    {
        if (Node.Up<Widget>() is not { } surface)
            return;

        surface.Touchable = true;
        Listen(surface.Dragged, OnDrag);
        Listen(surface.Pressed, OnPress);
        Listen(surface.Clicked, _ => OnClick());
    }

    protected virtual void OnDrag(Vector2 step)
    {
        Finger.Current?.CancelClick();

        var turned = target ?? Node;
        turned.Rotation = Maths.FromYaw(DegreesAUnit * step.X * speed) * turned.Rotation;
    }

    protected virtual void OnPress(bool pressed)
    {
    }

    protected virtual void OnClick()
    {
    }
}
