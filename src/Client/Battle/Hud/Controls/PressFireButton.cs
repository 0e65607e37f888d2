/// <summary>A control that only knows pressed and released, by a finger, a key or an input axis.</summary>
public class PressFireButton : PadControl
{
    /// <summary>Holds the button while it is above 0, if the button has no key.</summary>
    public string InputAxis = "";

    /// <summary>A finger holds it down.</summary>
    public bool pressed { get; private set; }

    public bool IsHeld => pressed || isPressedAxis;

    protected virtual void OnPressAction()
    {
    }

    protected virtual void OnReleaseAction()
    {
    }

    /// <summary>Ends the hold of finger and key; each has to press anew.</summary>
    protected void LetGo()
    {
        OnTouch(isDown: false);
        EndKeyHold(isLetGo: false);
    }

    protected sealed override void OnTouch(bool isDown)
    {
        if (pressed == isDown)
            return;

        pressed = isDown;
        if (isDown)
            OnPressAction();
        else
            OnReleaseAction();
    }

    protected override void OnKeyDown() => OnPressAction();

    protected override void OnKeyUp(bool isLetGo) => OnReleaseAction();

    protected override void OnCreate() => TouchArea.Touchable = true;

    protected override void OnHide() => LetGo();

    protected override void Frame()
    {
        base.Frame();
        if (keyCode != Key.None || InputAxis.Length == 0)
            return;

        if (Input.Axis(InputAxis) <= 0)
        {
            EndKeyHold(isLetGo: true);
        }
        else if (!isPressedAxis)
        {
            isPressedAxis = true;
            OnKeyDown();
        }
    }
}
