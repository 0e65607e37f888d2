namespace Engine;

/// <summary>What becomes of a text that is too large for its label.</summary>
public enum Overflow
{
    /// <summary>It shrinks to 80 %, then breaks into lines, and at last ends in three dots.</summary>
    Shrink,

    /// <summary>It keeps its size, breaks into as many lines as there is room for, and ends in three dots.</summary>
    Clip,

    /// <summary>The label takes the size of its text.</summary>
    Grow,

    /// <summary>The label keeps its width and takes the height of its lines.</summary>
    GrowDown,
}

/// <summary>Everything that decides where the glyphs of a text stand.</summary>
readonly record struct TextSetting(string Text, Face Face, float Size)
{
    public float Spacing { get; init; }

    public float LineSpacing { get; init; }

    public bool Markup { get; init; }

    public bool Capitals { get; init; }

    public string Language { get; init; } = Fonts.Language;

    /// <summary>0 for lines flush left, 0.5 for centred, 1 for flush right.</summary>
    public float Align { get; init; }

    /// <summary>The room for the text; infinite where there is no limit.</summary>
    public Vector2 Box { get; init; } = new(float.PositiveInfinity);

    /// <summary>0 for any number.</summary>
    public int MaxLines { get; init; }

    public bool Shrinks { get; init; }
}

/// <summary>A text fitted into its box. It is set again only when its setting changes.</summary>
sealed class TextBlock
{
    const float SmallestOnOneLine = 0.8f;
    const float Smallest = 0.6f;
    const float ShrinkStep = 0.05f;

    /// <summary>A box with room for this many lines is meant for a paragraph, which breaks before it shrinks.</summary>
    const int LinesOfAParagraph = 3;

    TextSetting setting;
    TextPainter? glyphs;

    public TextBlock() => Layout = new TextLayout(Shaped);

    public ShapedText Shaped { get; } = new();

    public TextLayout Layout { get; }

    /// <summary>True when the end of the text was given up for three dots.</summary>
    public bool IsCutShort { get; private set; }

    /// <summary>Changes whenever the glyphs or their places do.</summary>
    public int Version { get; private set; }

    public void Set(in TextSetting wanted)
    {
        if (Version > 0 && wanted == setting)
            return;

        setting = wanted;
        Version++;
        Shaped.Set(setting.Text, setting.Face, setting.Markup, setting.Capitals, setting.Language);

        var measures = new Measures(setting.Size, setting.Spacing, setting.Size * Cut.Of(setting.Face).Leading + setting.LineSpacing);
        if (setting.Shrinks)
            Shrink(measures);
        else
            Layout.Break(measures, setting.Box.X);

        Abridge();
        Layout.Place(setting.Align);
    }

    public void Paint(Painter painter, Vector2 topLeft, in TextInk ink) =>
        (glyphs ??= new TextPainter(this)).Paint(painter, topLeft, ink);

    void Shrink(Measures full)
    {
        Layout.Break(full, float.PositiveInfinity);
        var tooWide = Layout.Size.X > setting.Box.X;
        var factor = setting.Box.X / Layout.Size.X;
        var isParagraph = float.IsFinite(setting.Box.Y) ? LinesThatFit(full) >= LinesOfAParagraph : setting.Face == Face.Body;
        if (tooWide && !isParagraph && Layout.LineCount == 1 && factor >= SmallestOnOneLine)
        {
            Layout.Break(full.Scaled(factor), setting.Box.X);
            return;
        }

        for (factor = 1; factor > Smallest - ShrinkStep / 2; factor -= ShrinkStep)
        {
            Layout.Break(full.Scaled(factor), setting.Box.X);
            if (Layout.LineCount <= LinesThatFit(Layout.Measures) && !(Layout.SplitsWord && factor > SmallestOnOneLine))
                return;
        }
    }

    void Abridge()
    {
        var lines = LinesThatFit(Layout.Measures);
        IsCutShort = Layout.LineCount > lines;
        if (!IsCutShort)
            return;

        // Starting from the next line's end lets the last line be filled with a part of its next word.
        var length = Layout.LettersOn(lines + 1);
        while (Layout.LineCount > lines && length > 0)
        {
            Shaped.Abridge(length - 1, setting.Face);
            length = Shaped.Letters.Length - 1;
            Layout.Break(Layout.Measures, setting.Box.X);
        }
    }

    // The air above the first line and below the last may reach out of the box.
    int LinesThatFit(Measures measures)
    {
        var room = Math.Clamp((setting.Box.Y - measures.Size) / measures.LineHeight + 1, 1, short.MaxValue);
        return setting.MaxLines > 0 ? Math.Min((int)room, setting.MaxLines) : (int)room;
    }
}
