namespace Engine;

/// <summary>
/// How a button answers at once: lit under the mouse, larger and pressed in while held, and with a sound when tapped.
/// </summary>
/// <remarks>A derived class on the same line of a layout takes the place of this one.</remarks>
public class PressLook : Component
{
    const float CaptionSink = 2;

    /// <summary>However wide a row is, it grows by no more than this many units.</summary>
    const float MostGrowth = 12;

    ScaleTween? growing;
    Vector3 restingScale;
    (string Resting, string Pressed)? faces;
    Sprite? light;

    static PressLook() => Game.OnReset(() => TapSound = null);

    /// <summary>The game's hook for the sound of every tap; it is handed the button's <see cref="Sound"/>.</summary>
    public static Action<string?>? TapSound { get; set; }

    /// <summary>The key of a sound of its own; null leaves the choice to the game.</summary>
    public string? Sound { get; set; }

    public bool Silent { get; set; }

    /// <summary>The scale while held; 1 keeps it still.</summary>
    public float PressScale { get; set; } = 1.05f;

    public float PressSeconds { get; set; } = 0.1f;

    bool Answers => Node.Get<Button>() is not ({ Usable: false } or { Enabled: false });

    Widget Widget => Node.Ensure<Widget>();

    protected internal virtual void PlaySound()
    {
        if (Enabled && !Silent)
            TapSound?.Invoke(Sound);
    }

    protected override void OnShow()
    {
        Listen(Widget.Pressed, down => ShowPressed(down && Answers));
        Listen(Widget.Hovered, over => ShowHovered(over && Answers));

        // A button calls for the sound itself, before a handler can hide it.
        if (Node.Get<Button>() is null)
            Listen(Widget.Clicked, _ => PlaySound());
    }

    protected override void OnHide()
    {
        ShowPressed(false);
        ShowHovered(false);
    }

    void ShowPressed(bool down)
    {
        ShowFace(down);

        var isScaled = growing is { Playing: true } or { Factor: > 0 };
        if (!down)
        {
            if (isScaled)
                growing!.PlayBackward();

            return;
        }

        if (!isScaled)
            restingScale = Node.Scale;

        var scale = Math.Min(PressScale, 1 + (MostGrowth / Math.Max(1, Widget.Width)));
        growing ??= Node.Add(new ScaleTween { Clock = TweenClock.Real, Ease = Ease.InOutSine, IsInternal = true });
        (growing.From, growing.To, growing.Duration) = (restingScale, restingScale * new Vector3(scale, scale, 1), PressSeconds);
        growing.PlayForward();
    }

    void ShowFace(bool down)
    {
        if (Node.Get<Sprite>() is not { } sprite || down == faces is not null)
            return;

        if (down && ButtonKit.PressedFace(sprite.SpriteName) is { } pressed)
        {
            faces = (sprite.SpriteName, pressed);
            sprite.SpriteName = pressed;
            SinkCaption(CaptionSink);
        }
        else if (faces is { } before)
        {
            // Code may have given it another face meanwhile.
            if (sprite.SpriteName == before.Pressed)
                sprite.SpriteName = before.Resting;

            faces = null;
            SinkCaption(-CaptionSink);
        }
    }

    void SinkCaption(float by) => Node.Find(Button.CaptionName)?.Position -= new Vector3(0, by, 0);

    void ShowHovered(bool over)
    {
        if (!over || Node.Get<Sprite>() is not { } face || face.Border == default)
        {
            light?.Enabled = false;
            return;
        }

        light ??= new Node("hover", Node).Add<Sprite>();
        light.SpriteName = ButtonKit.Hover;
        light.Size = face.Size;
        light.Node.Position = new Vector3(face.Rect.Center, 0);
        light.Enabled = true;
    }
}
