namespace Client;

/// <summary>Rings a control of the screen below and says beside it what to do there. It follows the control wherever that goes.</summary>
/// <remarks>Without a shown target the words stand below the hero in the middle, and a click anywhere answers.</remarks>
public sealed class PointerCard : Component
{
    const float RingMargin = 8;
    const float Gap = 44;
    const float ScreenMargin = 16;

    /// <summary>From the middle of the screen to below the ring round the hero's feet.</summary>
    const float BelowHero = 92;

    static readonly Vector2 PlatePadding = new(48, 32);

    /// <summary>The ways from the target to the words, in the order in which they are tried after the card's own.</summary>
    static readonly Vector2[] Sides = [-Vector2.UnitY, Vector2.UnitY, Vector2.UnitX, -Vector2.UnitX];

    public AnswerArea answer = null!;
    public Sprite ring = null!;
    public Sprite plate = null!;
    public Sprite arrow = null!;
    public Label caption = null!;

    /// <summary>What to do, in the manner of <see cref="Instructions"/>.</summary>
    public string text = "";

    /// <summary>The keys that the card teaches. They answer it too.</summary>
    public Key[] keys = [];

    /// <summary>The way from the target to the words, if there is room.</summary>
    public Vector2 side = -Vector2.UnitY;

    string? shownText;
    InputDevice shownFor;

    public Widget? Target { get; set; }

    /// <summary>The target as far as it can be seen, or nothing.</summary>
    Rect? Pointed => Target is { IsAlive: true, InView: true } target ? target.Bounds : null;

    protected override void OnCreate() => answer.Keys.AddRange(keys);

    protected override void OnShow()
    {
        BringIntoView();
        LateFrame();
    }

    protected override void LateFrame()
    {
        if (shownText != text || shownFor != Input.LastUsed)
        {
            caption.Text = Instructions.Worded(text);
            (shownText, shownFor) = (text, Input.LastUsed);
        }

        plate.Size = caption.TextSize + PlatePadding;

        ring.Node.Active = arrow.Node.Active = Pointed != null;
        if (Pointed is { } target)
            PointAt(Rect.Around(target.Center, target.Size + new Vector2(2 * RingMargin)));
        else
            Place(answer, Ui.Rect, plate.Node, new Vector2(0, -BelowHero - (plate.Size.Y / 2)));
    }

    static void Place(AnswerArea area, Rect touchable, Node plate, Vector2 words)
    {
        area.Widget.Size = touchable.Size;
        area.Node.Position = new(touchable.Center, 0);
        plate.Position = new(words, 0);
    }

    void PointAt(Rect ringed)
    {
        ring.Size = ringed.Size;
        ring.Node.Position = new(ringed.Center, 0);

        var way = HasRoom(side) ? side : Array.Find(Sides, HasRoom);
        var reach = (ringed.Size + plate.Size) / 2 + new Vector2(Gap);
        var most = Vector2.Max(Vector2.Zero, (Ui.Size - plate.Size) / 2 - new Vector2(ScreenMargin));
        Place(answer, ringed, plate.Node, Vector2.Clamp(ringed.Center + (way * reach), -most, most));

        // The arrow's tip is drawn downwards.
        arrow.Node.Position = new(ringed.Center + (way * (ringed.Size + new Vector2(Gap)) / 2), 0);
        arrow.Node.Rotation = Maths.FromAngles(0, 0, (MathF.Atan2(way.Y, way.X) * 180 / MathF.PI) - 90);
        arrow.Node.Active = way != Vector2.Zero;

        bool HasRoom(Vector2 way)
        {
            var edge = way.X + way.Y > 0 ? Ui.Rect.Max - ringed.Max : ringed.Min - Ui.Rect.Min;
            return Vector2.Dot(edge - plate.Size, Vector2.Abs(way)) >= Gap + ScreenMargin;
        }
    }

    void BringIntoView()
    {
        if (Target is not { IsAlive: true, Node.Shown: true } target || target.Node.Up<Scroll>() is not { MustScroll: true } list)
            return;

        var (view, place) = (list.Bounds, target.Bounds);
        var (down, up) = (Vector2.Max(Vector2.Zero, view.Min - place.Min), Vector2.Min(Vector2.Zero, view.Max - place.Max));
        list.MoveBy((down + up) * (list.Axis == Axis.Vertical ? Vector2.UnitY : Vector2.UnitX));
    }
}
