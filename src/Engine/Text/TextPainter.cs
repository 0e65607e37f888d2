using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The colours that a text is drawn in; lengths are units.</summary>
readonly record struct TextInk(Vector4 Color)
{
    /// <summary>Multiplies the colour at the top of the capitals.</summary>
    public Vector4 Top { get; init; } = Vector4.One;

    /// <summary>Multiplies the colour on the baseline.</summary>
    public Vector4 Bottom { get; init; } = Vector4.One;

    /// <summary>Whether the two shades meet in a line instead of running into each other.</summary>
    public bool Split { get; init; }

    public float Outline { get; init; }

    public Vector2 Shadow { get; init; }

    public Vector4 EffectColor { get; init; }

    /// <summary>Nothing is drawn outside it.</summary>
    public Rect? Crop { get; init; }
}

/// <summary>Draws a block of text with each glyph on whole pixels, and keeps the quads for as long as nothing changes.</summary>
sealed class TextPainter(TextBlock block)
{
    /// <summary>Glyphs exist at this many places within a pixel, which keeps the gaps between letters even.</summary>
    const float ShiftsAPixel = 4;
    const float SizesAPixel = 4;
    const float CapitalHeight = 0.714f;
    const float UnderlineDrop = 0.14f;

    readonly List<Mark> outlines = [];
    readonly List<Mark> letters = [];
    RasterScale raster;
    (int Version, Atlas Atlas, int Generation, float Zoom, float Outline) built;

    float FirstBaseline => block.Layout.Glyphs is [var first, ..] ? first.Position.Y : 0;

    public void Paint(Painter painter, Vector2 topLeft, in TextInk ink)
    {
        var zoom = raster.Follow(new Vector2(Math.Max(painter.Zoom.X, painter.Zoom.Y))).X;

        // The atlas may start afresh in the middle of a text, which voids the glyphs before; the second try has room.
        for (var tries = 0; tries < 2; tries++)
        {
            var wanted = (block.Version, painter.Atlas, painter.Atlas.Generation, zoom, ink.Outline);
            if (built == wanted)
                break;

            built = wanted;
            Build(painter, zoom, ink.Outline);
        }

        // It is the first baseline that is put on a pixel, so that texts of any size that share a line stand on the same one.
        var pen = topLeft - new Vector2(0, FirstBaseline);
        var origin = painter.Snap(pen);
        if (ink.Shadow != default)
            PaintEffect(painter, ink.Outline > 0 ? outlines : letters, painter.Snap(pen + ink.Shadow), ink);
        PaintEffect(painter, outlines, origin, ink);
        foreach (ref readonly var mark in CollectionsMarshal.AsSpan(letters))
            PaintLetter(painter, mark, origin, ink);
    }

    void Build(Painter painter, float zoom, float outline)
    {
        outlines.Clear();
        letters.Clear();

        var size = block.Layout.Measures.Size;
        var rim = Quantize(outline * zoom, SizesAPixel);
        foreach (var (glyph, position, advance) in block.Layout.Glyphs)
        {
            var style = block.Shaped.Styles[glyph.Letter];
            var at = (position - new Vector2(0, FirstBaseline) + glyph.Offset * size) * zoom;
            var x = Quantize(at.X, ShiftsAPixel);
            var pen = new Vector2(MathF.Floor(x), -MathF.Round(at.Y));
            var mark = new Mark(default, default, default, pen.Y / zoom, style.Color);
            if (style.Underlined)
            {
                var from = new Vector2(MathF.Round(at.X), pen.Y - MathF.Round(UnderlineDrop * size * zoom));
                var to = new Vector2(MathF.Round(at.X + advance * zoom), from.Y + Math.Max(1, MathF.Round(zoom)));
                letters.Add(mark with { Min = from / zoom, Max = to / zoom, Region = painter.Atlas.White });
            }

            if (Scripts.IsBlank(block.Shaped.Letters[glyph.Letter]))
                continue;

            var key = new GlyphKey(glyph.Font, glyph.Face, glyph.Id, Quantize(size * zoom, SizesAPixel), x - pen.X, 0);
            letters.Add(mark.Showing(painter.Glyphs.Get(key), pen, zoom));
            if (outline > 0)
                outlines.Add(mark.Showing(painter.Glyphs.Get(key with { Outline = rim }), pen, zoom));
        }
    }

    static void PaintEffect(Painter painter, List<Mark> marks, Vector2 origin, in TextInk ink)
    {
        foreach (ref readonly var mark in CollectionsMarshal.AsSpan(marks))
            Add(painter, new Quad(origin + mark.Min, origin + mark.Max, mark.Region, ink.EffectColor), ink);
    }

    void PaintLetter(Painter painter, in Mark mark, Vector2 origin, in TextInk ink)
    {
        var color = mark.Color is { } own ? (Vector4)UiColors.Painted(own) : ink.Color;
        var quad = new Quad(origin + mark.Min, origin + mark.Max, mark.Region, color * ink.Top);
        if (ink.Top == ink.Bottom)
        {
            Add(painter, quad, ink);
            return;
        }

        var capitals = CapitalHeight * block.Layout.Measures.Size;
        var (bottom, top) = (color * ink.Bottom, color * ink.Top);
        if (ink.Split)
        {
            var middle = painter.Snap(origin + new Vector2(0, mark.Baseline + capitals / 2)).Y;
            Add(painter, quad.Crop(quad.Min with { Y = middle }, quad.Max), ink);
            Add(painter, quad.Crop(quad.Min, quad.Max with { Y = middle }) with { Bottom = bottom, Top = bottom }, ink);
            return;
        }

        quad.Bottom = Vector4.Lerp(bottom, top, (mark.Min.Y - mark.Baseline) / capitals);
        quad.Top = Vector4.Lerp(bottom, top, (mark.Max.Y - mark.Baseline) / capitals);
        Add(painter, quad, ink);
    }

    static void Add(Painter painter, in Quad quad, in TextInk ink) =>
        painter.Add(ink.Crop is { } crop ? quad.Crop(crop.Min, crop.Max) : quad);

    static float Quantize(float pixels, float steps) => MathF.Round(pixels * steps) / steps;

    /// <summary>A glyph or an underline, in units from the left end of the first baseline with y pointing up.</summary>
    readonly record struct Mark(Vector2 Min, Vector2 Max, AtlasRegion Region, float Baseline, Color? Color)
    {
        public Mark Showing(GlyphImage image, Vector2 pen, float zoom) => this with
        {
            Min = (pen + image.Corner) / zoom,
            Max = (pen + image.Corner + image.Region.Pixels) / zoom,
            Region = image.Region,
        };
    }
}
