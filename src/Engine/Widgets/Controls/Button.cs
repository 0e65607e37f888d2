namespace Engine;

/// <summary>Which presses a button swallows, since the hand was clicking before it came up and may not mean it.</summary>
public enum Wariness
{
    None,

    /// <summary>Those of a hand that goes on clicking at its place.</summary>
    Here,

    /// <summary>Those of a hand that has not rested since, wherever it clicks: for a screen on which it wanders, as in a fight.</summary>
    Anywhere,
}

/// <summary>Makes the widget on its node something to tap, with a face and a caption.</summary>
public class Button : Component
{
    /// <summary>The name of the child that shows a node's text.</summary>
    internal const string CaptionName = "label";

    const float CaptionMargin = 8;
    const float MainButtonHeight = 64;

    /// <summary>So long a pause shows that the player has seen what is there now.</summary>
    internal const double RestSeconds = 1;

    /// <summary>So long it takes to see what a single press has brought up.</summary>
    const double GlanceSeconds = 0.4;

    /// <summary>Once it has been in view for so long, a shorter rest is enough.</summary>
    const double KnownAfterSeconds = 3;
    const double ShortRestSeconds = 0.5;

    /// <summary>Whoever still presses a button after so long in view means it, however fast his hand goes.</summary>
    const double MeantAfterSeconds = 6;

    const float SwallowedAlpha = 0.35f;

    /// <summary>A caption is centred on the face, which stands on a foot of twice this height.</summary>
    const float CaptionLift = 2;

    string? restingSprite;
    bool greyed;

    double shownAt;

    /// <summary>A usable button was tapped.</summary>
    public Signal<Button> Clicked { get; } = new();

    /// <summary>A number of its own, for a handler that several buttons share.</summary>
    public int Value { get; set; }

    /// <summary>Whether it answers taps. Setting it also sets <see cref="LooksUsable"/>.</summary>
    public bool Usable
    {
        get;
        set => field = LooksUsable = value;
    } = true;

    /// <summary>For a button that spends or decides something, and comes up where the player may be clicking.</summary>
    public Wariness Wary { get; set; }

    /// <summary>Whether it would not swallow a press now.</summary>
    public bool TakesPresses => Wary switch
    {
        Wariness.Here => TouchRouter.CountStrays(Widget) switch { 0 => true, 1 => Rest >= GlanceSeconds, _ => false },
        Wariness.Anywhere => Time.InputBegan - shownAt >= MeantAfterSeconds
            || TouchRouter.RowBeganAt - shownAt >= RestSeconds
            || Rest >= (Time.Real - shownAt < KnownAfterSeconds ? RestSeconds : ShortRestSeconds),
        _ => true,
    };

    /// <summary>The look alone: a button that looks unusable can still be tapped, to say why.</summary>
    public bool LooksUsable
    {
        get;
        set
        {
            if (field == value)
                return;

            var face = SpriteName;
            field = value;
            SpriteName = face;
        }
    } = true;

    /// <summary>The face while it looks unusable; without one the kit's buttons take theirs, and any other turns grey.</summary>
    public string? DisabledSprite { get; set; }

    /// <summary>
    /// The face it has while usable. A caption in one of the kit's text colours changes to the one that can be read on it.
    /// </summary>
    public string SpriteName
    {
        get => restingSprite ?? Sprite?.SpriteName ?? "";
        set
        {
            if (Sprite is not { } sprite)
                return;

            var disabled = LooksUsable ? null : DisabledSprite ?? ButtonKit.DisabledFace(value);
            restingSprite = disabled is null ? null : value;
            sprite.SpriteName = disabled ?? value;
            ButtonKit.ColorCaption(Label, sprite.SpriteName);

            var grey = !LooksUsable && disabled is null;
            if (grey != greyed)
                sprite.Material = grey ? WidgetMaterial.Grey : null;

            greyed = grey;
        }
    }

    public string Text
    {
        get => Label?.Text ?? "";
        set => (Label ?? AddCaption(Node)).Text = value;
    }

    public Widget Widget => Node.Ensure<Widget>();

    public Sprite? Sprite => Node.Get<Sprite>();

    /// <summary>The caption: the child named "label" or, without one, that named "Text".</summary>
    public Label? Label => (Node.Find(CaptionName) ?? Node.Find(nameof(Text)))?.Get<Label>();

    /// <summary>For how many seconds it has been in view without a press anywhere.</summary>
    double Rest => Time.InputBegan - Math.Max(shownAt, TouchRouter.LastPressAt);

    /// <summary>Does what a tap does, as for a key that stands for the button.</summary>
    public void Click()
    {
        if (!Usable || !Enabled)
            return;

        Node.Get<PressLook>()?.PlaySound();
        OnClick();
        Clicked.Raise(this);
    }

    /// <summary>
    /// Tells whoever meant the swallowed press that the button is not dead: it dims, and is bright again once the hand has rested.
    /// </summary>
    internal void ShowSwallowed()
    {
        Widget.Alpha = SwallowedAlpha;
        Tween.Fade(Widget, 1, (float)RestSeconds).InRealTime();
    }

    /// <summary>Gives a node a label that fills it, above its other children.</summary>
    internal static Label AddCaption(Node node)
    {
        var frame = Widget.FrameIn(node);
        var face = node.Get<Sprite>()?.SpriteName ?? "";
        var label = new Node(CaptionName, node).Add<Label>();

        label.Node.Position = new Vector3(frame.Center + new Vector2(0, ButtonKit.HasFoot(face) ? CaptionLift : 0), 0);
        label.Size = frame.Size - new Vector2(2 * CaptionMargin, 0);
        label.Stretch = Vector2.One;
        if (node.Get<Button>() is not null)
            label.Role = frame.Height >= MainButtonHeight && ButtonKit.IsBright(face) ? TextRole.MainButton : TextRole.Button;

        ButtonKit.ColorCaption(label, face);
        node.Get<Widget>()?.SettleFrame();
        return label;
    }

    protected internal override void OnAdded()
    {
        Widget.Touchable = true;
        Widget.Clicked.Add(_ => Click());
    }

    protected override void OnShow() => shownAt = Time.Real;

    /// <summary>What the control itself does with a tap, before its listeners hear of it.</summary>
    protected virtual void OnClick() { }
}
