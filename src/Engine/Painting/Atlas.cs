using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Where a picture lies in the atlas; <see cref="UvMin"/> is its lower left corner.</summary>
readonly record struct AtlasRegion(Vector2 UvMin, Vector2 UvMax, Vector2 Pixels);

/// <summary>
/// The one texture that holds every sprite and glyph in use, each at the very size at which it is shown, with
/// premultiplied alpha. When it is full it starts afresh and what is still shown is drawn again.
/// </summary>
sealed class Atlas(int side)
{
    /// <summary>Repeated edge pixels around each picture keep its neighbours out of the filtering.</summary>
    const int Margin = 1;

    /// <summary>Slivers below this are given up, so that the search stays short.</summary>
    const int NarrowestSpace = 8;

    readonly List<Space> free = [new(0, 0, side, side)];
    AtlasRegion? white;

    public Texture Texture { get; } = new(side, side, nameof(Atlas));

    /// <summary>Changes whenever the atlas starts afresh: regions of an earlier generation are void.</summary>
    public int Generation { get; private set; } = 1;

    /// <summary>Called before the atlas starts afresh, so that what still refers to it can be drawn.</summary>
    public Action? Clearing { get; set; }

    /// <summary>The longest side that a picture may have.</summary>
    public int LargestPicture => side / 2;

    public AtlasRegion White => white ??= Add([255, 255, 255, 255], 1, 1);

    /// <summary>Takes a picture of RGBA pixels whose first row is its top.</summary>
    public AtlasRegion Add(ReadOnlySpan<byte> pixels, int width, int height)
    {
        var (outerWidth, outerHeight) = (width + 2 * Margin, height + 2 * Margin);
        var (left, top) = Reserve(outerWidth, outerHeight);

        var source = MemoryMarshal.Cast<byte, uint>(pixels);
        var target = MemoryMarshal.Cast<byte, uint>(Texture.Pixels.AsSpan());
        for (var y = 0; y < outerHeight; y++)
        {
            var from = source.Slice(Math.Clamp(y - Margin, 0, height - 1) * width, width);
            var to = target.Slice((top + y) * side + left, outerWidth);
            from.CopyTo(to[Margin..]);
            (to[0], to[^1]) = (from[0], from[^1]);
        }

        Texture.Apply(left, top, outerWidth, outerHeight);
        var corner = new Vector2(left + Margin, top + Margin);
        return new AtlasRegion((corner + new Vector2(0, height)) / side, (corner + new Vector2(width, 0)) / side, new(width, height));
    }

    /// <summary>Takes a corner of the smallest free space that is large enough, which keeps the large ones for large pictures.</summary>
    (int Left, int Top) Reserve(int width, int height)
    {
        var best = -1;
        for (var i = 0; i < free.Count; i++)
        {
            if (free[i].Width >= width && free[i].Height >= height && (best < 0 || free[i].Area < free[best].Area))
                best = i;
        }

        if (best < 0)
        {
            Clear();
            best = 0;
        }

        var space = free[best];
        free.RemoveAt(best);

        // The corner that is left over goes with the wider of the two strips beside the picture.
        var (spareWidth, spareHeight) = (space.Width - width, space.Height - height);
        var cutsAcross = spareHeight >= spareWidth;
        Keep(new Space(space.Left + width, space.Top, spareWidth, cutsAcross ? height : space.Height));
        Keep(new Space(space.Left, space.Top + height, cutsAcross ? space.Width : width, spareHeight));
        return (space.Left, space.Top);
    }

    void Keep(Space space)
    {
        if (Math.Min(space.Width, space.Height) >= NarrowestSpace)
            free.Add(space);
    }

    void Clear()
    {
        Clearing?.Invoke();
        free.Clear();
        free.Add(new Space(0, 0, side, side));
        white = null;
        Generation++;
    }

    readonly record struct Space(int Left, int Top, int Width, int Height)
    {
        public int Area => Width * Height;
    }
}
