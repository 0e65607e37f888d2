/// <summary>The corner that a crop keeps to.</summary>
public enum CropOptions
{
    CENTER,
    BOTTOM_RIGHT,
    TOP_RIGHT,
    BOTTOM_LEFT,
    TOP_LEFT,

    /// <summary>At given distances from the right and the top.</summary>
    CUSTOM,
}

/// <summary>Resamples and crops pictures, whose pixels count from the lower left.</summary>
public static class CropScale
{
    /// <summary>Resamples the picture in place and returns it. Its last column and row stop short of the source's.</summary>
    public static Texture ScaleTexture(Texture image, int width, int height)
    {
        var scaled = new Texture(width, height, image.Name);
        for (var row = 0; row < height; row++)
        {
            for (var column = 0; column < width; column++)
                scaled.SetPixel(column, row, Sample(image, column * (image.Width - 1f) / width, row * (image.Height - 1f) / height));
        }

        image.Resize(width, height);
        scaled.Pixels.CopyTo(image.Pixels, 0);
        image.Apply();
        return image;
    }

    public static Color ColorLerpUnclamped(Color a, Color b, float t) => (Color)Vector4.Lerp(a, b, t);

    /// <summary>A new picture; but the source itself when the crop does not lie inside it.</summary>
    public static Texture CropTexture(Texture image, Vector2 size, CropOptions option = CropOptions.CENTER, int x = 0, int y = 0)
    {
        if (size.X < 0 || size.Y < 0)
            return image;

        if (size.X == 0 || size.Y == 0)
            return new Texture((int)size.X, (int)size.Y);

        var spare = image.Size - size;
        var corner = option switch
        {
            CropOptions.CENTER => spare / 2,
            CropOptions.BOTTOM_RIGHT => spare with { Y = 0 },
            CropOptions.TOP_RIGHT => spare,
            CropOptions.TOP_LEFT => spare with { X = 0 },
            CropOptions.CUSTOM => new(spare.X - x > image.Width ? 0 : spare.X - x, spare.Y - y > image.Height ? 0 : spare.Y - y),
            _ => Vector2.Zero,
        };
        return corner.X < 0 || corner.Y < 0 || corner.X > spare.X || corner.Y > spare.Y ? image : Cut(image, Rect.At(corner, size));
    }

    /// <summary>A copy of an area that lies inside the picture.</summary>
    internal static Texture Cut(Texture image, Rect area)
    {
        var cut = new Texture((int)area.Width, (int)area.Height, image.Name);
        var rowLength = cut.Width * Texture.BytesPerPixel;
        for (var row = 0; row < cut.Height; row++)
        {
            var start = (((int)area.Y + row) * image.Width + (int)area.X) * Texture.BytesPerPixel;
            Array.Copy(image.Pixels, start, cut.Pixels, row * rowLength, rowLength);
        }

        cut.Apply();
        return cut;
    }

    static Color Sample(Texture image, float u, float v)
    {
        var (left, lower) = ((int)u, (int)v);
        var (right, upper) = (Math.Min(left + 1, image.Width - 1), Math.Min(lower + 1, image.Height - 1));
        return ColorLerpUnclamped(
            ColorLerpUnclamped(image.GetPixel(left, lower), image.GetPixel(right, lower), u - left),
            ColorLerpUnclamped(image.GetPixel(left, upper), image.GetPixel(right, upper), u - left),
            v - lower);
    }
}
