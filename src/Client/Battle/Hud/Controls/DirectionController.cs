/// <summary>A control whose knob follows a finger within a circle, or the mouse pointer while its key is held.</summary>
public class DirectionController : PadControl
{
    /// <summary>Within this many metres of the hero the pointer shows no direction.</summary>
    const float OnHeroRadius = 0.3f;

    /// <summary>The knob.</summary>
    public Node _target = null!;
    public float _clampRadius = 100;

    /// <summary>It jumps under the finger at a press, and back at the release.</summary>
    public bool IsDynamicPosition;

    Vector3 _originalPosition;
    bool isTouched;
    float knobTurn;

    /// <summary>It is held, and the hold has not been called off.</summary>
    public bool Pressed { get; protected set; }

    public Node MyTransform => Node;

    /// <summary>The knob's place as a share of the radius. It outlasts the release, as the angle does.</summary>
    public float _joyStickPosX { get; private set; }
    public float _joyStickPosY { get; private set; }

    /// <summary>Degrees: 0 is up, -90 right, 90 left.</summary>
    public float _angle { get; private set; }

    /// <summary>The yaw in the world at which the knob was last turned to point.</summary>
    protected float AimAngle => (Camera.Main?.Node.Yaw ?? 0) - knobTurn;

    /// <summary>The metres on the ground for which the knob's radius stands.</summary>
    protected virtual float GuideRange => 1;

    /// <summary>Centres the knob and runs the release action.</summary>
    public void ResetControl()
    {
        if (IsDynamicPosition)
            Node.Position = _originalPosition;

        _target.Position = Vector3.Zero;
        OnReleaseAction();
    }

    /// <summary>Points the knob at a place of the world as the screen shows it; <paramref name="dist"/> away is the rim.</summary>
    public void Targeting(Vector3 from, Vector3 target, float dist)
    {
        if (Camera.Main is not { } camera || dist <= 0)
            return;

        var way = (camera.ToUi(target) - camera.ToUi(from)).XY().Normalized();
        PlaceKnob(way * Vector3.Distance(from, target) / dist);
    }

    public void GuideUiRotate()
    {
        knobTurn = Maths.Repeat(_angle, 360);
        _target.Rotation = Maths.FromAngles(0, 0, knobTurn);
    }

    protected virtual void OnPressAction()
    {
    }

    protected virtual void OnReleaseAction()
    {
    }

    protected virtual void OnDragAction()
    {
    }

    /// <summary>Comes before the release action of a hold that the player did not end himself.</summary>
    protected virtual void OnBrokenOff()
    {
    }

    protected sealed override void OnTouch(bool isDown)
    {
        if (!isDown)
        {
            EndTouch(Finger.Current is { Lifted: true });
            return;
        }

        if (isPressedAxis || Finger.Current is not { } finger)
            return;

        isTouched = Pressed = true;
        if (IsDynamicPosition)
            Node.WorldPosition = new Vector3(finger.Position, 0);

        Follow(finger);
        OnPressAction();
    }

    protected sealed override void OnKeyDown()
    {
        if (isTouched)
        {
            isPressedAxis = false;
            return;
        }

        Pressed = true;
        OnPressAction();
        AimAtPointer();
    }

    protected sealed override void OnKeyUp(bool isLetGo) => Release(isLetGo);

    protected override void OnCreate() => _originalPosition = Node.Position;

    protected override void OnShow()
    {
        base.OnShow();
        Listen(TouchArea.Dragged, OnDrag);
    }

    protected override void OnHide()
    {
        base.OnHide();
        EndTouch(isLetGo: false);
    }

    protected override void Frame()
    {
        // Before the key is read, so that a release fires at where the pointer is now.
        if (isPressedAxis && Pressed)
            AimAtPointer();

        base.Frame();
    }

    void OnDrag(Vector2 step)
    {
        if (!isTouched || Finger.Current is not { } finger)
            return;

        Follow(finger);
        OnDragAction();
    }

    void Follow(Finger finger)
    {
        finger.ClickOnlyIfNear();
        PlaceKnob(finger.PointIn(_target.Parent) / _clampRadius);
    }

    void EndTouch(bool isLetGo)
    {
        if (!isTouched)
            return;

        isTouched = false;
        Release(isLetGo);
    }

    void Release(bool isLetGo)
    {
        if (!isLetGo)
            OnBrokenOff();

        Pressed = false;
        ResetControl();
    }

    // Measured on the ground: on the screen the camera's tilt would bend the direction.
    void AimAtPointer()
    {
        if (MyHero is not { Node: var hero } || Camera.Main is not { } camera)
            return;

        var sight = camera.FromScreen(Input.Pointer);
        var offset = sight.MeetsLevel(hero.WorldPosition.Y, out var spot)
            ? (spot - hero.WorldPosition).Flat()
            : sight.Direction.Flat().Normalized() * GuideRange;
        if (offset.Length() < OnHeroRadius)
            offset = hero.Forward * OnHeroRadius;

        PlaceKnob(offset.Turned(Maths.FromYaw(-camera.Node.Yaw)).XZ() / (GuideRange > 0 ? GuideRange : 1));
        GuideUiRotate();
    }

    void PlaceKnob(Vector2 axes)
    {
        axes = axes.Limited(1);
        _target.Position = new Vector3(axes * _clampRadius, 0);
        (_joyStickPosX, _joyStickPosY) = (axes.X, axes.Y);
        _angle = -MathF.Atan2(axes.X, axes.Y) * Maths.ToDegrees;
    }
}
