/// <summary>Lets the player drag and zoom a picture behind a frame, and makes what the frame shows the profile picture.</summary>
public sealed class PinchZoomScroll : Component
{
    /// <summary>
    /// One finger must travel this many units of rectParent before the picture follows, so a tap
    /// does not shift it.
    /// </summary>
    const float SCROLL_THRESHOLD = 5;
    const float PINCH_THRESHOLD = 5;
    const float ZoomPerNotch = 1.1f;

    /// <summary>The area in whose units the fingers are measured.</summary>
    public Widget rectParent = null!;

    /// <summary>Its parent is the frame.</summary>
    public Picture targetImage = null!;

    public Picture profileImage = null!;

    /// <summary>
    /// Set once in Begin and left alone during the gesture: movement is measured from where the
    /// gesture began, so rounding errors do not add up.
    /// </summary>
    Vector2 vOldScrollPosition;
    (Vector2 First, Vector2 Second) vOldTouch;
    Vector3 vPrevImagePosition;
    Vector3 vPrevImageScale;
    Texture? cropped;

    /// <summary>How far a gesture has come.</summary>
    public enum ActionState
    {
        None,
        TouchStarted,
        ScrollMoving,
        PinchStarted,
        PinchMoving,
    }

    public ActionState state { get; private set; }

    Widget Mask => targetImage.Node.Parent!.Get<Widget>()!;

    /// <summary>The mouse counts as a finger while its button is held.</summary>
    public static int GetInputCount() => Input.Touches.Length;

    public Vector2 GetInputPosition(int index) => Ui.Carry(Ui.ToUnits(Input.Touches[index].Position), null, rectParent.Node);

    /// <summary>
    /// The middle of the fingers. It needs at least one, as it divides by their number; Begin and
    /// Move run only with one or two.
    /// </summary>
    public Vector2 CalcScrollPosition()
    {
        var sum = Vector2.Zero;
        for (var index = 0; index < GetInputCount(); index++)
            sum += GetInputPosition(index);

        return sum / GetInputCount();
    }

    public float GetOldPinchDistance() => Vector2.Distance(vOldTouch.First, vOldTouch.Second);

    public float GetNewPinchDistance() => Vector2.Distance(GetInputPosition(0), GetInputPosition(1));

    public void CropAndScaleProfileImage() => Run(CropWhenDrawn(), nameof(CropWhenDrawn));

    protected override void Frame()
    {
        switch (state, GetInputCount())
        {
            // Lifting one finger of a pinch also begins anew here. The middle of the fingers has
            // then shifted, and with the old start the picture would jump.
            case (ActionState.None or ActionState.PinchStarted or ActionState.PinchMoving, 1):
                Begin(ActionState.TouchStarted);
                break;

            case (ActionState.None or ActionState.TouchStarted or ActionState.ScrollMoving, 2):
                Begin(ActionState.PinchStarted);
                vOldTouch = (GetInputPosition(0), GetInputPosition(1));
                break;

            case (ActionState.TouchStarted, 1):
                if (Vector2.Distance(GetInputPosition(0), vOldScrollPosition) >= SCROLL_THRESHOLD)
                    state = ActionState.ScrollMoving;
                break;

            case (ActionState.PinchStarted, 2):
                // A distance of zero at the start is kept out because PinchMoving divides by it.
                if (GetOldPinchDistance() > 0 && Math.Abs(GetNewPinchDistance() - GetOldPinchDistance()) >= PINCH_THRESHOLD)
                    state = ActionState.PinchMoving;
                break;

            case (ActionState.ScrollMoving, 1):
                Move();
                break;

            case (ActionState.PinchMoving, 2):
                // The factor applies to the scale at the start: fingers that went from 100 to 150
                // units apart give 1.5 times that scale, however many frames it took. Move comes
                // second, as its limits depend on the new scale.
                Zoom(vPrevImageScale, GetNewPinchDistance() / GetOldPinchDistance());
                Move();
                break;

            // Two notches give a factor of 1.21, and a negative wheel shrinks. Each turn builds on
            // the present scale.
            case (ActionState.None, _) when Input.Wheel != 0:
                Zoom(targetImage.Node.Scale, MathF.Pow(ZoomPerNotch, Input.Wheel));
                CropAndScaleProfileImage();
                break;

            case (ActionState.None or ActionState.PinchStarted, _):
                state = ActionState.None;
                break;

            // A touch, drag or pinch has ended, with no finger left or more than two. Even a plain
            // tap cuts the profile picture again.
            default:
                state = ActionState.None;
                CropAndScaleProfileImage();
                break;
        }
    }

    protected override void OnDestroy() => cropped?.Dispose();

    void Begin(ActionState gesture) => (state, vOldScrollPosition, vPrevImagePosition, vPrevImageScale) =
        (gesture, CalcScrollPosition(), targetImage.Node.Position, targetImage.Node.Scale);

    void Zoom(Vector3 from, float factor) => targetImage.Node.Scale = from * new Vector3(factor, factor, 1);

    void Move()
    {
        // Half the picture plus half the frame: 400 units at scale 1.5 in a frame of 200 give (600
        // + 200) / 2 = 400 in either direction.
        var reach = (targetImage.Size * targetImage.Node.Scale.AsVector2() + Mask.Size) / 2;
        var wanted = vPrevImagePosition.AsVector2() + CalcScrollPosition() - vOldScrollPosition;
        targetImage.Node.Position = new Vector3(Vector2.Clamp(wanted, -reach, reach), vPrevImagePosition.Z);
    }

    IEnumerator<Wait> CropWhenDrawn()
    {
        yield return Wait.EndOfFrame;

        using var screen = Screen.Capture();
        if (screen == null)
            yield break;

        // The window may have another size by now than the frame that was drawn last.
        var frame = Rect.Between(Ui.ToScreen(Mask.Bounds.Min), Ui.ToScreen(Mask.Bounds.Max));
        var area = frame.Intersect(Rect.At(Vector2.Zero, screen.Size));
        // With less than a pixel of the frame on the screen there is nothing to cut, and the
        // profile picture stays as it was.
        if (area.Width < 1 || area.Height < 1)
            yield break;

        var framed = CropScale.Cut(screen, area);
        // The old crop goes only after a new one is cut. No wait may come between this and the
        // assignment, or a frame could be drawn with a disposed texture.
        cropped?.Dispose();
        profileImage.Texture = cropped = CropScale.ScaleTexture(framed, (int)profileImage.Width, (int)profileImage.Height);
    }
}
