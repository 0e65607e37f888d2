using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Engine;

/// <summary>One font file of the system: shapes text into glyphs and draws them.</summary>
sealed class Font
{
    /// <summary>Shaped advances and offsets come in this many parts of the font size.</summary>
    public const int UnitsPerSize = 2048;

    readonly HarfBuzzSharp.Font shaper;

    public Font(SKTypeface typeface, bool derivesCuts)
    {
        DerivesCuts = derivesCuts;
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
    }

    public SKFont Outlines { get; }

    /// <summary>False for the fonts of other scripts, whose letters must keep their shape in every face.</summary>
    public bool DerivesCuts { get; }

    public Cut CutOf(Face face) => DerivesCuts ? Cut.Of(face) : Cut.Of(Face.Strong);

    public bool Has(int codePoint) => shaper.TryGetNominalGlyph(codePoint, out _);

    public void Shape(Buffer buffer) => shaper.Shape(buffer);
}
