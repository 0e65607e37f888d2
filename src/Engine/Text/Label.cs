namespace Engine;

/// <summary>Where the lines of a label stand between its sides.</summary>
public enum TextAlign
{
    /// <summary>On the side of the pivot.</summary>
    ByPivot,
    Left,
    Center,
    Right,
}

/// <summary>A widget that shows text. Its measures are right at once after any change, also without a window.</summary>
public class Label : Graphic
{
    /// <summary>The thickness of an outline, as a share of the font size.</summary>
    const float OutlineShare = 0.09f;
    const float ThickestOutline = 4;

    /// <summary>How far towards white the upper half of a banner is.</summary>
    const float BannerLight = 0.5f;

    readonly TextBlock block = new();
    float? fontSize;
    Face? face;
    float? spacing;
    bool? capitals;
    bool? outline;

    public Label() => Color = UiColors.Bone;

    public string Text { get; set => Change(ref field, value ?? ""); } = "";

    /// <summary>Whether tags are read (see <see cref="Engine.Markup"/>); off for what other players wrote.</summary>
    public bool Markup { get; set => Change(ref field, value); } = true;

    /// <summary>For a text in another language than <see cref="Fonts.Language"/>.</summary>
    public string? Language { get; set => Change(ref field, value); }

    public TextRole Role { get; set => Change(ref field, value); }

    public float FontSize
    {
        get => fontSize ?? RoleStyle.Of(Role).Size;
        set => Change(ref fontSize, Math.Max(value, 1));
    }

    /// <summary>Without a role or a face of its own, a label is the heavier the larger it is.</summary>
    public Face Face
    {
        get => face ?? RoleStyle.Of(Role).Face ?? RoleStyle.FaceForSize(FontSize);
        set => Change(ref face, value);
    }

    /// <summary>Units added between letters.</summary>
    public float Spacing
    {
        get => spacing ?? RoleStyle.Of(Role).Spacing;
        set => Change(ref spacing, value);
    }

    /// <summary>Units added between lines.</summary>
    public float LineSpacing { get; set => Change(ref field, value); }

    public bool Capitals
    {
        get => capitals ?? RoleStyle.Of(Role).Capitals;
        set => Change(ref capitals, value);
    }

    /// <summary>A label without a given width or height is as large as its text on that side, whatever this says.</summary>
    public Overflow Overflow { get; set => Change(ref field, value); }

    /// <summary>The width at which a label that follows its text stops growing; 0 for none.</summary>
    public float MaxWidth { get; set => Change(ref field, value); }

    /// <summary>0 for as many as there is room for.</summary>
    public int MaxLines { get; set => Change(ref field, value); }

    public TextAlign Align { get; set; }

    /// <summary>A rim in <see cref="EffectColor"/>, for text that stands on the 3D picture.</summary>
    public bool Outline
    {
        get => outline ?? Role == TextRole.Banner;
        set => outline = value;
    }

    /// <summary>How far a copy in <see cref="EffectColor"/> lies from the text, in units; zero for none.</summary>
    public Vector2 Shadow { get; set; }

    public Color EffectColor { get; set; } = UiColors.Ink;

    /// <summary>The size of the text as it is drawn, which may be less than the label's.</summary>
    public Vector2 TextSize => Layout.Size;

    /// <summary>The font size after shrinking.</summary>
    public float DrawnFontSize => Layout.Measures.Size;

    public int LineCount => Layout.LineCount;

    /// <summary>The text as it is drawn: without tags, and with three dots where it was cut short.</summary>
    public string DrawnText => new(Block.Shaped.Letters);

    /// <summary>True when the text had no room and ends in three dots.</summary>
    public bool IsCutShort => Block.IsCutShort;

    /// <summary>True when a word was wider than its line.</summary>
    public bool SplitsWord => Layout.SplitsWord;

    internal ReadOnlySpan<Glyph> Glyphs => Block.Shaped.Glyphs;

    protected override Vector2 NaturalSize => TextSize;

    protected override (bool Width, bool Height) FollowsContent =>
        (Overflow == Overflow.Grow, Overflow is Overflow.Grow or Overflow.GrowDown);

    TextLayout Layout => Block.Layout;

    TextBlock Block
    {
        get
        {
            var (growsWide, growsTall) = FollowsContent;
            var width = (growsWide ? null : GivenWidth) ?? (MaxWidth > 0 ? MaxWidth : float.PositiveInfinity);
            var height = (growsTall ? null : GivenHeight) ?? float.PositiveInfinity;
            block.Set(new TextSetting(Text, Face, FontSize)
            {
                Language = Language ?? Fonts.Language,
                Spacing = Spacing,
                LineSpacing = LineSpacing,
                Markup = Markup,
                Capitals = Capitals,
                Align = AlignShare,
                Box = new Vector2(width, height),
                MaxLines = MaxLines,
                Shrinks = Overflow == Overflow.Shrink,
            });
            return block;
        }
    }

    float AlignShare => Align switch
    {
        TextAlign.Left => 0,
        TextAlign.Center => 0.5f,
        TextAlign.Right => 1,
        _ => Pivot.X,
    };

    /// <summary>The index, within the text without its tags, of the letter at a point of the label's own space; else -1.</summary>
    public int LetterAt(Vector2 point) => Layout.LetterAt((point - TopLeftOf(Rect, TextSize)) * new Vector2(1, -1));

    /// <summary>The first letter that no font of the system can draw, if there is one.</summary>
    public char? LetterWithoutGlyph()
    {
        foreach (var glyph in Glyphs)
        {
            if (glyph.Id == 0 && Block.Shaped.Letters[glyph.Letter] is not '\n' and var letter)
                return letter;
        }

        return null;
    }

    internal override void Paint(Painter painter)
    {
        if (Text.Length == 0)
            return;

        var text = Block;
        var size = text.Layout.Size;
        var topLeft = TopLeftOf(Rect, size);
        var reach = new Vector2(text.Layout.Measures.Size / 2);
        if (!painter.IsInView(Rect.Between(topLeft - size with { X = 0 } - reach, topLeft + size with { Y = 0 } + reach)))
            return;

        var ink = new TextInk(Tint)
        {
            Top = TopShade,
            Bottom = BottomShade,
            Split = Role == TextRole.Banner,
            Outline = Outline ? Math.Min(OutlineShare * text.Layout.Measures.Size, ThickestOutline) : 0,
            Shadow = Shadow,
            EffectColor = UiColors.Painted(EffectColor),
        };
        if (ink.Split && !Gradient)
            ink = ink with { Color = Vector4.One, Top = Vector4.Lerp(Tint, Vector4.One, BannerLight), Bottom = Tint };

        painter.Use(null, this);
        text.Paint(painter, topLeft, ink);
    }

    Vector2 TopLeftOf(Rect box, Vector2 text) => box.Min + (box.Size - text) * new Vector2(AlignShare, Pivot.Y) + text with { X = 0 };

    void Change<T>(ref T property, T value)
    {
        if (EqualityComparer<T>.Default.Equals(property, value))
            return;

        property = value;
        Resized();
    }
}
