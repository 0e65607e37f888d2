/*
 * Draws the text box and translates between letter indexes and points in it. Reading Layout sets
 * the shown text, or the placeholder when there is none, in the shared block, so measuring starts
 * there. Paint first settles the scroll from the caret's place, then draws selection, text and
 * blinking bar from TextCorner, which depends on that scroll. The layout counts y downward from
 * the text's top left while the box counts it upward, hence the flipped signs. Taps and the up and
 * down keys come back through IndexAt.
 */
using System.Globalization;

namespace Engine;

public partial class TextBox
{
    const string RestingFrame = "Input_Background";
    const string FocusedFrame = "Input_Focus";
    const float CaretWidth = 2;
    const float CaretHeightShare = 1.3f;
    const double BlinkSeconds = 1.06;

    static readonly Vector2 Padding = new(14, 8);
    static readonly Vector2 DefaultSize = new(320, 48);

    readonly TextBlock block = new();
    (string Text, string Composing, int Caret, bool Secret) shownFor;
    string shown = "";
    double restingSince;

    /// <summary>How far the text is moved to the left and up, so that the caret stays in sight.</summary>
    Vector2 scroll;

    public float FontSize { get; set; } = 17;

    public Color TextColor { get; set; } = UiColors.Bone;

    /// <summary>The colour of the text while the box has the focus.</summary>
    public Color? TypingColor { get; set; }

    /// <summary>As for <see cref="Label.Language"/>: what is typed here may be in another language than the game's.</summary>
    public string? Language { get; set; }

    /// <summary>What the player sees in the box: with the letters being composed, or dots for a secret.</summary>
    public string ShownText
    {
        get
        {
            var wanted = (Text, composing, editor.Caret, Secret);
            if (shownFor != wanted)
            {
                shownFor = wanted;
                // One dot per char, not per visible letter, keeps indexes into Text valid for the
                // dots.
                shown = Secret ? new string('•', Text.Length + composing.Length) : Text.Insert(editor.Caret, composing);
                // The caret is part of the key, so merely moving it also restarts the blink and
                // shows the bar at once.
                restingSince = Time.Real;
            }

            return shown;
        }
    }

    protected override Vector2 NaturalSize => DefaultSize;

    Rect Inside => Rect.Between(Rect.Min + Padding, Rect.Max - Padding);

    TextLayout Layout
    {
        get
        {
            // The unlimited height means the text is never cut short with dots; scrolling reveals
            // the rest.
            var box = new Vector2(Multiline ? Inside.Width : float.PositiveInfinity, float.PositiveInfinity);
            block.Set(new TextSetting(ShownText == "" ? Placeholder : ShownText, Face.Body, FontSize)
            {
                Box = box,
                Language = (ShownText == "" ? null : Language) ?? Fonts.Language,
            });
            return block.Layout;
        }
    }

    Vector2 TextCorner => new Vector2(Inside.Left, Multiline ? Inside.Top : Inside.Center.Y + Layout.Measures.LineHeight / 2)
        + new Vector2(-scroll.X, scroll.Y);

    internal override void Paint(Painter painter)
    {
        base.Paint(painter);
        if (!painter.IsInView(Rect))
            return;

        // The bar stands behind the letters being composed: with the caret at 3 and two such
        // letters, 3 and 4 are underlined and the bar is at 5.
        var caret = editor.Caret + composing.Length;
        // Must come before anything is placed, as it changes the scroll. Without focus, index 0
        // brings the start of the text back into view.
        KeepInSight(Layout.CaretAt(HasFocus ? caret : 0));

        painter.Use(null, this);
        if (HasFocus)
        {
            Mark(painter, editor.SelectionStart, editor.SelectionEnd, CaretHeightShare * FontSize, UiColors.Jade.WithAlpha(0.35f));
            Mark(painter, editor.Caret, caret, CaretWidth, UiColors.Jade);
        }

        var color = ShownText == "" ? UiColors.Edge : ReadOnly ? UiColors.Stone : HasFocus ? TypingColor ?? TextColor : TextColor;
        block.Paint(painter, TextCorner, new TextInk(UiColors.Painted(color)) { Crop = Inside.Grown(CaretWidth) });

        // The bar shows for the first 0.53 of every 1.06 seconds since the last change.
        if (HasFocus && !ReadOnly && (Time.Real - restingSince) % BlinkSeconds < BlinkSeconds / 2)
        {
            var size = new Vector2(CaretWidth, CaretHeightShare * FontSize);
            var bar = Rect.Around(PlaceOf(caret) + new Vector2(CaretWidth / 2, 0), size);
            painter.Add(bar.Min, bar.Max, UiColors.Jade);
        }
    }

    void ShowFocus(bool focused)
    {
        restingSince = Time.Real;
        // A frame other than these two was set from elsewhere and is left alone.
        if (SpriteName is RestingFrame or FocusedFrame)
            SpriteName = focused ? FocusedFrame : RestingFrame;
    }

    void KeepInSight(Vector2 caret)
    {
        var line = new Vector2(0, Layout.Measures.LineHeight / 2);
        // Scrolls no further than needed: with 292 units inside and the caret at 400, a scroll of
        // 0 becomes 108; a caret back at 50 makes it 50.
        scroll = Vector2.Min(Vector2.Max(scroll, caret + line - Inside.Size), caret - line);
        // Zero is applied last, so a text smaller than the box stays at its start.
        scroll = Vector2.Max(Vector2.Min(scroll, Layout.Size - Inside.Size), Vector2.Zero);
        if (!Multiline)
            scroll.Y = 0;
    }

    /// <summary>Paints a band behind some letters, from the foot of the caret up.</summary>
    void Mark(Painter painter, int from, int to, float height, Color color)
    {
        if (from == to)
            return;

        foreach (var glyph in Layout.Glyphs)
        {
            if (glyph.Glyph.Letter < from || glyph.Glyph.Letter >= to)
                continue;

            // A glyph's position is on its baseline, so the band starts 0.3 of the font size below
            // it, near the bar's foot.
            var foot = TextCorner + new Vector2(glyph.Position.X, -glyph.Position.Y - (CaretHeightShare - 1) * FontSize);
            var band = Rect.At(foot, new Vector2(glyph.Advance, height)).Intersect(Inside.Grown(CaretWidth));
            painter.Add(band.Min, band.Max, color);
        }
    }

    Vector2 PlaceOf(int index) => TextCorner + Layout.CaretAt(index) * new Vector2(1, -1);

    /// <summary>
    /// Positive counts go down. Past the first or last line, the nearest line is still the current
    /// one, so the caret stays there.
    /// </summary>
    int IndexLinesAway(int lines) => IndexAt(PlaceOf(editor.Caret) - new Vector2(0, lines * Layout.Measures.LineHeight));

    /// <summary>The place for the caret that is nearest to a point of the box: first by line, then within it.</summary>
    int IndexAt(Vector2 point) =>
        StringInfo.ParseCombiningCharacters(Text).Append(Text.Length).MinBy(index =>
        {
            var distance = Vector2.Abs(PlaceOf(index) - point);
            return (distance.Y, distance.X);
        });
}
