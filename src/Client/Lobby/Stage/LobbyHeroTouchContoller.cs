/// <summary>On the pages that dress the hero, its widget lets the player circle the stage and zoom in on a part.</summary>
/// <remarks>The main camera circles the look point; the one that draws slides from there towards that point by the zoom.</remarks>
public sealed class LobbyHeroTouchContoller : Component
{
    const float MAXZOOMLEVEL = 0.7f;
    const float MINZOOMLEVEL = 0;
    const int AUTOFRAME = 20;
    const float ZoomAPixel = 0.0025f;
    const float PixelsANotch = 40;

    /// <summary>Seconds of a frame at 60 a second. The speeds of a drag are given for these.</summary>
    const float UsualFrame = 1 / 60f;

    public Button? resetZoomButton;

    /// <summary>How high above the stage the look point starts. A layout sets this and the next to suit its hero's size.</summary>
    public float DEFAULTOFFSET = 5;
    public float _upDownCoefficientbyZoom = 2.5f;
    public float rotateSpeed = 5;
    public float upDownSpeed = 0.1f;

    public float headZoom = MAXZOOMLEVEL;
    public float bodyZoom = 0.5f;
    public float capeZoom = 0.3f;

    /// <summary>How far above the middle of a piece of armour the camera looks when it is turned to that piece.</summary>
    public float partLift = 1;

    Node mainCamera = null!;
    Node zoomCamera = null!;
    LobbyHero hero = null!;
    Vector3 defaultPoint;
    float defaultAngle;

    public float Zoom { get; private set; }

    public Vector3 LookPoint { get; private set; }

    public float ViewAngle => Utils.ContAngle(hero.Node.Parent!.Forward, (mainCamera.WorldPosition - LookPoint).Flat());

    /// <summary>The view is on its way to a part, and takes no touches.</summary>
    bool IsTravelling => IsRunning(nameof(AutoCam));

    public static float ConvertAngle(float angle) => float.Ieee754Remainder(angle, 360);

    public void AutoCamHead() => StartAutoCam(DEFAULTOFFSET, defaultAngle, headZoom);

    public void AutoCamBody() => StartAutoCam(Above(hero.HeroRenderController.GetBodyTransform()), defaultAngle, bodyZoom);

    public void AutoCamCape() => StartAutoCam(Above(hero.HeroRenderController.GetCapeTransform()), defaultAngle + 180, capeZoom);

    public void AutoCamWeapon() => ResetCam();

    public void ResetCam() => StartAutoCam(defaultPoint.Y, defaultAngle, MINZOOMLEVEL);

    /// <summary>Brings the camera back before the page is left, so that it does not jump.</summary>
    public IEnumerator<Wait> Settle()
    {
        if (!IsShown || (Zoom == MINZOOMLEVEL && Math.Abs(ConvertAngle(ViewAngle - defaultAngle)) < 1))
            yield break;

        ResetCam();
        yield return Wait.Until(() => !IsTravelling);
    }

    public void SetZoom() => zoomCamera.WorldPosition = Vector3.Lerp(mainCamera.WorldPosition, LookPoint, Zoom);

    protected override void OnShow()
    {
        if (LobbySceneUIController.Instance is not { } lobby)
        {
            Node.Active = false;
            return;
        }

        (mainCamera, zoomCamera, hero) = (lobby.mainCamera, lobby.charater3DCamera.Node, lobby.lobbyHeroController.hero);
        LookPoint = defaultPoint = hero.Node.Parent!.WorldPosition + (Vector3.UnitY * DEFAULTOFFSET);
        defaultAngle = ViewAngle;

        var surface = Node.Ensure<Widget>();
        surface.Touchable = true;
        Listen(surface.Dragged, OnDrag);
        Listen(surface.Clicked, _ => SpinMouseForHero.Greet(hero));
        Listen(surface.DoubleClicked, _ => ResetCam());
    }

    protected override void OnHide()
    {
        Zoom = MINZOOMLEVEL;
        if (zoomCamera is { IsAlive: true })
            zoomCamera.Position = Vector3.Zero;
    }

    protected override void Frame()
    {
        if (!IsTravelling && !GameManager.Instance.isTutorial && Spread() is not 0 and var pixels)
        {
            Zoom = Math.Clamp(Zoom + (pixels * ZoomAPixel), MINZOOMLEVEL, MAXZOOMLEVEL);
            LookAt(LookPoint.Y, Zoom);
            SetZoom();
        }

        resetZoomButton?.Node.Active = Zoom > MINZOOMLEVEL;
    }

    float Above(Node part) => part.WorldPosition.Y + partLift;

    /// <summary>By how many pixels two fingers have moved apart in this frame; the wheel stands in for them.</summary>
    float Spread()
    {
        if (Input.Touches is [var first, var second])
        {
            return Vector2.Distance(first.Position, second.Position)
                - Vector2.Distance(first.Position - first.Delta, second.Position - second.Delta);
        }

        var isOver = Input.Wheel != 0 && Ui.TouchableAt(Ui.ToUnits(Input.Pointer))?.Node == Node;
        return isOver ? Input.Wheel * PixelsANotch : 0;
    }

    void OnDrag(Vector2 step)
    {
        if (IsTravelling)
            return;

        Finger.Current?.CancelClick();
        Circle(step.X * rotateSpeed * UsualFrame);
        if (Zoom <= MINZOOMLEVEL || Input.Touches is not [_])
            return;

        LookAt(LookPoint.Y - (step.Y * upDownSpeed * UsualFrame), Zoom);
        SetZoom();
    }

    void LookAt(float height, float zoom) =>
        LookPoint = defaultPoint with { Y = Math.Clamp(height, 0, DEFAULTOFFSET - (zoom * _upDownCoefficientbyZoom)) };

    void Circle(float degrees)
    {
        var turn = Maths.FromYaw(degrees);
        mainCamera.WorldPosition = LookPoint + Vector3.Transform(mainCamera.WorldPosition - LookPoint, turn);
        mainCamera.WorldRotation = turn * mainCamera.WorldRotation;
    }

    void StartAutoCam(float height, float angle, float zoom)
    {
        if (!IsShown)
            return;

        LookAt(height, zoom);
        Run(AutoCam(ConvertAngle(angle - ViewAngle), zoom), nameof(AutoCam));
    }

    IEnumerator<Wait> AutoCam(float turn, float goalZoom)
    {
        var (startZoom, startHeight) = (Zoom, zoomCamera.WorldPosition.Y);
        for (var frame = 1; frame <= AUTOFRAME; frame++)
        {
            yield return Wait.Frame;
            var share = frame / (float)AUTOFRAME;
            Circle(turn / AUTOFRAME);
            Zoom = float.Lerp(startZoom, goalZoom, share);
            SetZoom();

            // The look point is at its new height already, and the camera comes there step by step.
            zoomCamera.WorldPosition =
                zoomCamera.WorldPosition with { Y = float.Lerp(startHeight, zoomCamera.WorldPosition.Y, share) };
        }
    }
}
