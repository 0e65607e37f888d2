using SkiaSharp;

namespace Engine;

/// <summary>One look of a glyph; all lengths are pixels.</summary>
/// <param name="Shift">How far to the right of a pixel's edge the glyph begins.</param>
/// <param name="Outline">How far the shape is grown all round; 0 for the letter itself.</param>
readonly record struct GlyphKey(Font Font, Face Face, ushort Id, float Size, float Shift, float Outline);

/// <summary>A glyph in the atlas; <paramref name="Corner"/> is its lower left in pixels from the pen, y pointing up.</summary>
readonly record struct GlyphImage(AtlasRegion Region, Vector2 Corner);

/// <summary>Draws glyphs into the atlas the first time they are shown.</summary>
sealed class GlyphCache(Atlas atlas)
{
    readonly Dictionary<GlyphKey, GlyphImage> images = [];
    readonly SKPaint paint = new() { IsAntialias = true, Color = SKColors.White, StrokeJoin = SKStrokeJoin.Round };
    int generation;

    public GlyphImage Get(in GlyphKey key)
    {
        if (generation == atlas.Generation && images.TryGetValue(key, out var known))
            return known;

        var image = Draw(key);
        if (generation != atlas.Generation)
            images.Clear();
        generation = atlas.Generation;
        return images[key] = image;
    }

    GlyphImage Draw(in GlyphKey key)
    {
        var cut = key.Font.CutOf(key.Face);
        var font = key.Font.Outlines;
        (font.Size, font.ScaleX) = (key.Size, cut.Width);

        Span<SKRect> bounds = stackalloc SKRect[1];
        font.GetGlyphWidths([key.Id], [], bounds);
        if (bounds[0].IsEmpty)
            return default;

        var weight = cut.Weight * key.Size;
        var margin = 1 + key.Outline + Math.Abs(weight);
        var area = SKRectI.Ceiling(SKRect.Inflate(bounds[0], margin + 1, margin), outwards: true);
        if (Math.Max(area.Width, area.Height) > atlas.LargestPicture)
            return default;

        // Two copies side by side: their union has heavier stems and their overlap lighter ones, while the level strokes
        // stay on the pixel rows that hinting has put them on.
        using var left = Cover(key, area, key.Shift - weight / 2);
        using var right = Cover(key, area, key.Shift + weight / 2);
        var pixels = new byte[area.Width * area.Height * Texture.BytesPerPixel];
        var first = left.GetPixelSpan();
        var second = right.GetPixelSpan();
        for (var i = 0; i < first.Length; i++)
        {
            var cover = weight < 0 ? Math.Min(first[i], second[i]) : Math.Max(first[i], second[i]);
            pixels.AsSpan(i * Texture.BytesPerPixel, Texture.BytesPerPixel).Fill(cover);
        }

        return new GlyphImage(atlas.Add(pixels, area.Width, area.Height), new Vector2(area.Left, -area.Bottom));
    }

    SKBitmap Cover(in GlyphKey key, SKRectI area, float shift)
    {
        var bitmap = new SKBitmap(new SKImageInfo(area.Width, area.Height, SKColorType.Alpha8), area.Width);
        using var canvas = new SKCanvas(bitmap);
        using var builder = new SKTextBlobBuilder();
        builder.AddRun([key.Id], key.Font.Outlines);
        using var blob = builder.Build();

        paint.Style = key.Outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        paint.StrokeWidth = 2 * key.Outline;
        canvas.Clear();
        canvas.DrawText(blob, shift - area.Left, -area.Top, paint);
        return bitmap;
    }
}
