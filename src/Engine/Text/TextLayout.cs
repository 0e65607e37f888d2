using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A glyph at its place: on its baseline, in units from the top left of the text, y pointing down.</summary>
readonly record struct PlacedGlyph(Glyph Glyph, Vector2 Position, float Advance);

/// <summary>The measures that a text is set in.</summary>
/// <param name="Spacing">Units added between letters.</param>
/// <param name="LineHeight">Units from one baseline to the next.</param>
readonly record struct Measures(float Size, float Spacing, float LineHeight)
{
    public Measures Scaled(float factor) => new(Size * factor, Spacing * factor, LineHeight * factor);
}

/// <summary>Breaks shaped text into lines and gives each glyph its place. It reuses its memory.</summary>
sealed class TextLayout(ShapedText text)
{
    /// <summary>Half the height of the capitals: lines are centred by them, not by their descenders.</summary>
    const float BaselineBelowMiddle = 0.357f;

    /// <summary>Keeps a text from wrapping in a box that was made from its own measured width.</summary>
    const float Tolerance = 0.01f;

    readonly List<Line> lines = [];
    readonly List<PlacedGlyph> placed = [];

    public Measures Measures { get; private set; }

    public Vector2 Size { get; private set; }

    public int LineCount => lines.Count;

    /// <summary>True when a word was wider than a whole line and had to be cut in two.</summary>
    public bool SplitsWord { get; private set; }

    public ReadOnlySpan<PlacedGlyph> Glyphs => CollectionsMarshal.AsSpan(placed);

    /// <summary>Finds the lines and the size of the text; places are given by <see cref="Place"/>.</summary>
    public void Break(Measures measures, float width)
    {
        Measures = measures;
        SplitsWord = false;
        lines.Clear();

        var widest = 0f;
        for (var start = 0; start < text.Glyphs.Length;)
        {
            var line = TakeLine(start, width + Tolerance);
            lines.Add(line);
            widest = Math.Max(widest, line.Width);
            start = line.End;
        }

        if (text.Letters is [.., '\n'])
            lines.Add(new Line(text.Glyphs.Length, text.Glyphs.Length, 0));
        Size = new Vector2(widest, lines.Count * measures.LineHeight);
    }

    /// <summary>The number of letters on the first lines.</summary>
    public int LettersOn(int lineCount)
    {
        var end = lines[lineCount - 1].End;
        return end < text.Glyphs.Length ? text.Glyphs[end].Letter : text.Letters.Length;
    }

    /// <summary>Places the glyphs: 0 sets the lines flush left, 0.5 centred, 1 flush right.</summary>
    public void Place(float align)
    {
        placed.Clear();
        for (var row = 0; row < lines.Count; row++)
        {
            var line = lines[row];
            var first = placed.Count;
            var visibleEnd = VisibleEnd(line.Start, line.End);
            for (var i = line.Start; i < line.End; i++)
                placed.Add(new PlacedGlyph(text.Glyphs[i], default, i < visibleEnd ? AdvanceOf(text.Glyphs[i]) : 0));

            var glyphs = CollectionsMarshal.AsSpan(placed)[first..];
            TurnRightToLeftRuns(glyphs[..(visibleEnd - line.Start)]);

            var baseline = (row + 0.5f) * Measures.LineHeight + BaselineBelowMiddle * Measures.Size;
            var pen = new Vector2((Size.X - line.Width) * align, baseline);
            foreach (ref var glyph in glyphs)
            {
                glyph = glyph with { Position = pen };
                pen.X += glyph.Advance;
            }
        }
    }

    /// <summary>The middle of the caret that stands before a letter.</summary>
    public Vector2 CaretAt(int letter)
    {
        if (letter >= text.Letters.Length && text.Letters is [] or [.., '\n'])
            return new Vector2(0, (Math.Max(lines.Count, 1) - 0.5f) * Measures.LineHeight);

        var nearest = default(PlacedGlyph);
        foreach (var glyph in Glyphs)
        {
            if (glyph.Glyph.Letter <= letter && glyph.Glyph.Letter >= nearest.Glyph.Letter)
                nearest = glyph;
        }

        var behind = nearest.Glyph.Letter < letter;
        var onTheRight = behind != (nearest.Glyph.Level % 2 == 1);
        return nearest.Position + new Vector2(onTheRight ? nearest.Advance : 0, -BaselineBelowMiddle * Measures.Size);
    }

    /// <summary>The letter whose glyph covers a point, or -1.</summary>
    public int LetterAt(Vector2 point)
    {
        foreach (var glyph in Glyphs)
        {
            var fromMiddle = point.Y - (glyph.Position.Y - BaselineBelowMiddle * Measures.Size);
            var fromLeft = point.X - glyph.Position.X;
            if (Math.Abs(fromMiddle) <= Measures.LineHeight / 2 && fromLeft >= 0 && fromLeft < glyph.Advance)
                return glyph.Glyph.Letter;
        }

        return -1;
    }

    Line TakeLine(int start, float width)
    {
        var glyphs = text.Glyphs;
        var (lastBreak, lastLetter) = (start, start);
        var reach = 0f;
        for (var i = start; i < glyphs.Length; i++)
        {
            var letter = LetterOf(i);
            if (letter == '\n')
                return LineOf(start, i + 1);

            if (i > start && glyphs[i].Letter != glyphs[i - 1].Letter)
            {
                lastLetter = i;
                if (Scripts.MayBreakBefore(text.Letters, glyphs[i].Letter))
                    lastBreak = i;
            }

            reach += AdvanceOf(glyphs[i]);
            if (reach - Measures.Spacing > width && !Scripts.IsBlank(letter) && lastLetter > start)
            {
                SplitsWord |= lastBreak == start;
                return LineOf(start, lastBreak > start ? lastBreak : lastLetter);
            }
        }

        return LineOf(start, glyphs.Length);
    }

    Line LineOf(int start, int end)
    {
        var width = 0f;
        foreach (var glyph in text.Glyphs[start..VisibleEnd(start, end)])
            width += AdvanceOf(glyph);
        return new Line(start, end, Math.Max(0, width - Measures.Spacing));
    }

    /// <summary>Blanks take no room at a break, but do at the end of the text, where a player may just have typed them.</summary>
    int VisibleEnd(int start, int end)
    {
        if (end == text.Glyphs.Length)
            return end;

        while (end > start && Scripts.IsBlank(LetterOf(end - 1)))
            end--;
        return end;
    }

    char LetterOf(int glyph) => text.Letters[text.Glyphs[glyph].Letter];

    // Spacing would tear joined scripts apart and push marks off their letters.
    float AdvanceOf(Glyph glyph) =>
        glyph.Advance * Measures.Size + (glyph.Advance > 0 && glyph.Level % 2 == 0 ? Measures.Spacing : 0);

    static void TurnRightToLeftRuns(Span<PlacedGlyph> line)
    {
        for (var level = 2; level > 0; level--)
        {
            for (var start = 0; start < line.Length; start++)
            {
                var end = start;
                while (end < line.Length && line[end].Glyph.Level >= level)
                    end++;
                line[start..end].Reverse();
                start = end;
            }
        }
    }

    readonly record struct Line(int Start, int End, float Width);
}
