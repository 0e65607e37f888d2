/// <summary>Moves the hero: the stick under a finger, or the keys of the two axes.</summary>
public sealed class Joystick : DirectionController
{
    /// <summary>Where a finger takes the stick, in the order of <see cref="Option.eJoystick"/>.</summary>
    public Widget[] touchAreas = [];

    /// <summary>All that is seen of it, while the touch screen was used last.</summary>
    public Node stick = null!;
    public Node _backgroundImage = null!;
    public Node _directionArrow = null!;

    int areaInUse;
    bool isMovedByKeys;

    public override Widget TouchArea => touchAreas[areaInUse];

    protected override void OnReleaseAction() => MyHero?.StopJoyStickHero();

    protected override void OnShow()
    {
        IsDynamicPosition = Option.Instance.IsDynamicJoystick == Option.eJoystick.Movement;
        areaInUse = (int)(IsDynamicPosition ? Option.eJoystick.Movement : Option.eJoystick.Fixed);
        foreach (var area in touchAreas)
            area.Touchable = area == TouchArea;

        base.OnShow();
    }

    protected override void OnHide()
    {
        base.OnHide();
        MoveByKeys(Vector2.Zero);
    }

    protected override void Frame()
    {
        if (Pressed)
            MyHero?.MoveJoyStickHero(_joyStickPosX, _joyStickPosY);

        // Where no finger could take the stick, the keys do not move it either.
        var axes = ITutorials.Current is { IsBlocking: true } ? Vector2.Zero : new(Input.Axis("Horizontal"), Input.Axis("Vertical"));
        MoveByKeys(axes.Normalized());
    }

    protected override void LateFrame()
    {
        var isDeflected = Pressed && (_joyStickPosX != 0 || _joyStickPosY != 0);
        stick.Active = Pressed || Input.LastUsed == InputDevice.Touch;
        _backgroundImage.Active = _directionArrow.Active = isDeflected;
        if (isDeflected)
            _directionArrow.Rotation = Maths.FromAngles(0, 0, _angle);
    }

    void MoveByKeys(Vector2 axes)
    {
        var wasMoved = isMovedByKeys;
        isMovedByKeys = axes != Vector2.Zero;
        if (isMovedByKeys)
            MyHero?.MoveJoyStickHero(axes.X, axes.Y);
        else if (wasMoved)
            OnReleaseAction();
    }
}
