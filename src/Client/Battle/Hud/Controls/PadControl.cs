namespace Client;

/// <summary>A control of the battle screen. Its key does what a finger does, and only when a finger could.</summary>
public abstract class PadControl : Component
{
    public BattleAction action;

    long shownFrame;
    bool isClickOnWorld;

    public Key keyCode => BattleKeys.Of(action);

    /// <summary>Its key, or its axis, holds it down.</summary>
    public bool isPressedAxis { get; protected set; }

    public virtual Widget TouchArea => field ??= Node.Ensure<Widget>();

    protected static BattleHero? MyHero => HeroManager.Instance?.MyHero is { IsAlive: true } hero ? hero : null;

    // The press that brought a control up is not meant for it, and neither is one while a window lies over it.
    bool TakesKey => Time.FrameCount != shownFrame
        && (keyCode != Key.MouseLeft || isClickOnWorld)
        && Ui.TouchableAt(TouchArea.Bounds.Center) == TouchArea;

    /// <summary>Runs the hold's end, unless the key holds nothing.</summary>
    protected void EndKeyHold(bool isLetGo)
    {
        if (!isPressedAxis)
            return;

        isPressedAxis = false;
        OnKeyUp(isLetGo);
    }

    protected abstract void OnTouch(bool isDown);

    protected abstract void OnKeyDown();

    /// <param name="isLetGo">False when the hold was broken off: the control was hidden, or the window lost the focus.</param>
    protected abstract void OnKeyUp(bool isLetGo);

    protected override void OnShow()
    {
        shownFrame = Time.FrameCount;
        Listen(TouchArea.Pressed, OnTouch);
        if (keyCode == Key.MouseLeft)
            Listen(Ui.Pressed, widget => isClickOnWorld = widget is null);
    }

    protected override void OnHide() => EndKeyHold(isLetGo: false);

    protected override void Frame()
    {
        if (keyCode == Key.None)
            return;

        var wasHeld = isPressedAxis;
        if (Input.IsUp(keyCode) || !Input.IsHeld(keyCode))
            EndKeyHold(!Input.LostFocus);

        if (isPressedAxis || !Input.IsDown(keyCode) || !TakesKey)
            return;

        isPressedAxis = true;
        OnKeyDown();

        // A tap that began and ended within this frame.
        if (!wasHeld && Input.IsUp(keyCode))
            EndKeyHold(!Input.LostFocus);
    }
}
