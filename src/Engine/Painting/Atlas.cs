using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Where a picture lies in the atlas; <see cref="UvMin"/> is its lower left corner.</summary>
readonly record struct AtlasRegion(Vector2 UvMin, Vector2 UvMax, Vector2 Pixels);

/// <summary>
/// The one texture that holds every sprite and glyph in use, each at the very size at which it is shown, with
/// premultiplied alpha. It fills row by row; when it is full it starts afresh and what is still shown is drawn again.
/// </summary>
sealed class Atlas(int side)
{
    /// <summary>Repeated edge pixels around each picture keep its neighbours out of the filtering.</summary>
    const int Margin = 1;
    const int RowStep = 8;

    readonly List<Row> rows = [];
    int usedHeight;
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

    (int Left, int Top) Reserve(int width, int height)
    {
        height = (height + RowStep - 1) / RowStep * RowStep;
        foreach (var row in rows)
        {
            if (row.Height == height && row.Used + width <= side)
                return row.Take(width);
        }

        if (usedHeight + height > side)
            Clear();

        rows.Add(new Row(usedHeight, height));
        usedHeight += height;
        return rows[^1].Take(width);
    }

    void Clear()
    {
        Clearing?.Invoke();
        rows.Clear();
        usedHeight = 0;
        white = null;
        Generation++;
    }

    sealed class Row(int top, int height)
    {
        public int Height => height;

        public int Used { get; private set; }

        public (int Left, int Top) Take(int width)
        {
            Used += width;
            return (Used - width, top);
        }
    }
}
