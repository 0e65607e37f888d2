using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Engine;

/// <summary>One font file: shapes text into glyphs and draws them.</summary>
sealed class Font
{
    /// <summary>Shaped advances and offsets come in this many parts of the font size.</summary>
    public const int UnitsPerSize = 2048;

    const string Sample = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    /// <summary>The sample's width in font sizes, in the font that every layout is fitted to.</summary>
    const float FittedWidth = 37.83f;

    readonly HarfBuzzSharp.Font shaper;
    readonly bool isMain;
    readonly float narrowing = 1;

    /// <param name="isMain">The cuts are derived from it. The letters of other scripts keep their shape in every face.</param>
    public Font(SKTypeface typeface, bool isMain)
    {
        this.isMain = isMain;
        Outlines = new SKFont(typeface)
        {
            Edging = SKFontEdging.Antialias,
            Hinting = SKFontHinting.Slight,
            Subpixel = true,
            EmbeddedBitmaps = false,
        };

        // The blob takes the stream over and reads the mapped file in place.
        var stream = typeface.OpenStream(out var index);
        using var blob = stream?.ToHarfBuzzBlob() ?? Blob.Empty;
        using var face = new HarfBuzzSharp.Face(blob, index);
        shaper = new HarfBuzzSharp.Font(face);
        shaper.SetScale(UnitsPerSize, UnitsPerSize);
        shaper.SetFunctionsOpenType();
        if (isMain)
            narrowing = Math.Min(FittedWidth / WidthOf(Sample), 1);
    }

    public SKFont Outlines { get; }

    /// <summary>A stand-in that is wider than the main font is set narrower, so that every text still fits.</summary>
    public Cut CutOf(Face face)
    {
        var cut = Cut.Of(isMain ? face : Face.Strong);
        return cut with { Width = cut.Width * narrowing };
    }

    public bool Has(int codePoint) => shaper.TryGetNominalGlyph(codePoint, out _);

    public void Shape(Buffer buffer) => shaper.Shape(buffer);

    float WidthOf(string letters)
    {
        using var buffer = new Buffer();
        buffer.AddUtf16(letters);
        buffer.GuessSegmentProperties();
        Shape(buffer);
        return buffer.GlyphPositions.Sum(glyph => glyph.XAdvance) / (float)UnitsPerSize;
    }
}
