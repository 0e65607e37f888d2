namespace Brimzel;

/// <summary>The cut jade that the window shows while the game starts. It is computed, so it waits for no file.</summary>
static class Emblem
{
    const int Size = 96;
    const float HalfWidth = 34;
    const float HalfHeight = 46;

    /// <summary>The share of the stone that its flat top takes.</summary>
    const float Table = 0.48f;

    public static Color Background => UiColors.Ink;

    public static Texture Draw()
    {
        var emblem = new Texture(Size, Size, nameof(Emblem));
        var pixels = emblem.Pixels;
        for (var pixel = 0; pixel < Size * Size; pixel++)
        {
            var x = (pixel % Size - (Size - 1) / 2f) / HalfWidth;
            var y = (pixel / Size - (Size - 1) / 2f) / HalfHeight;
            var distance = MathF.Abs(x) + MathF.Abs(y);

            // The light comes from the upper left.
            var facet = y > 0 ? (x < 0 ? 1.2f : 0.85f) : (x < 0 ? 0.65f : 0.45f);
            var light = facet + (1 - facet) * Inside(distance, Table);
            var cover = Inside(distance, 1);
            var at = pixel * Texture.BytesPerPixel;
            pixels[at] = Blend(Background.R, UiColors.Jade.R * light, cover);
            pixels[at + 1] = Blend(Background.G, UiColors.Jade.G * light, cover);
            pixels[at + 2] = Blend(Background.B, UiColors.Jade.B * light, cover);
            pixels[at + 3] = Blend(0, 1, cover);
        }

        return emblem;
    }

    /// <summary>Falls from 1 to 0 over the one pixel at an edge.</summary>
    static float Inside(float distance, float edge) => Math.Clamp((edge - distance) * HalfWidth + 0.5f, 0, 1);

    static byte Blend(float under, float over, float cover) =>
        (byte)(Math.Min(1, under + (over - under) * cover) * byte.MaxValue + 0.5f);
}
