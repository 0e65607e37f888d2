namespace Engine;

/// <summary>How a sprite covers its widget.</summary>
public enum SpriteType
{
    /// <summary>The border keeps its size and the rest is stretched; a sprite without a border is drawn whole.</summary>
    Sliced,

    /// <summary>Stretched as a whole, border and all.</summary>
    Simple,

    /// <summary>Repeated at its natural size from the top left.</summary>
    Tiled,

    /// <summary>Like <see cref="Sliced"/>, but a bar uncovers it instead of shortening it.</summary>
    Filled,
}

/// <summary>The way in which <see cref="Sprite.Fill"/> uncovers a sprite.</summary>
public enum FillDirection
{
    /// <summary>From the left.</summary>
    Horizontal,

    /// <summary>From the bottom.</summary>
    Vertical,

    /// <summary>Clockwise from twelve.</summary>
    Radial,
}

/// <summary>A widget that shows a sprite of the atlas.</summary>
public class Sprite : Graphic
{
    /// <summary>Drawings are stretched, not drawn anew, beyond this multiple of their size: that far only shades go.</summary>
    const float LargestEnlargement = 8;

    static readonly Vector2 PlaceholderSize = new(64);

    SpriteArt? art;
    MissingSprite? missing;
    RasterScale raster;
    (string Name, Atlas Atlas, int Generation, Vector2 Pixels, bool Turned) regionFor;
    AtlasRegion region;

    /// <summary>Empty draws nothing; an unknown name draws a box with that name and is logged once.</summary>
    public string SpriteName
    {
        get;
        set
        {
            value ??= "";
            if (field == value)
                return;

            field = value;
            art = SpriteAtlas.Find(value);
            missing = art is null && value != "" ? new MissingSprite(value) : null;
            if (GivenWidth is null || GivenHeight is null)
                Resized();
        }
    } = "";

    public SpriteType Type { get; set; }

    /// <summary>It is opaque and fills the screen. While it is shown, the world behind it need not be drawn.</summary>
    public bool HidesWorld { get; set; }

    /// <summary>The share that is drawn, 0 to 1.</summary>
    public float Fill
    {
        get;
        set => field = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
    } = 1;

    public FillDirection FillDirection { get; set; }

    /// <summary>Fills from the right, from the top, or against the clock.</summary>
    public bool Invert { get; set; }

    public bool FlipX { get; set; }

    public bool FlipY { get; set; }

    /// <summary>Keeps the drawing's proportions and centres it in the widget: for signs of different shapes in one slot.</summary>
    public bool KeepAspect { get; set; }

    public Border Border => art?.Border ?? default;

    /// <summary>The size of the drawing.</summary>
    public Vector2 SpriteSize => art?.Size ?? (missing is null ? Vector2.Zero : PlaceholderSize);

    protected override Vector2 NaturalSize => SpriteSize;

    /// <summary>Gives up any given size for that of the drawing, now and whenever the sprite changes.</summary>
    public void UseNaturalSize() => SetSize(null, null);

    internal override void Paint(Painter painter)
    {
        var area = Type == SpriteType.Filled ? Rect : DrawnRect;
        if (Fill == 0 || area.Width <= 0 || area.Height <= 0 || !painter.IsInView(area))
            return;

        painter.Use(null, this);
        missing?.Paint(painter, area);
        if (art is null)
            return;

        if (KeepAspect)
            area = Rect.Around(area.Center, art.Size * Math.Min(area.Width / art.Size.X, area.Height / art.Size.Y));

        var tint = Tint * (Vector4)art.Tint;
        var whole = new Quad(painter.Snap(area.Min), painter.Snap(area.Max), default, default, tint * BottomShade, tint * TopShade);
        var size = whole.Max - whole.Min;
        if (whole.IsEmpty)
            return;

        if (Type == SpriteType.Tiled)
            PaintTiles(painter, art, whole);
        else if (FillDirection == FillDirection.Radial && Uncovered.Width < 1)
            painter.AddSector(Textured(painter, art, whole, size), Uncovered.Width, clockwise: !Invert);
        else if (Type == SpriteType.Simple || art.Border == default)
            AddUncovered(painter, Textured(painter, art, whole, size), whole);
        else
            PaintSlices(painter, art, whole);
    }

    /// <summary>What fill and bar leave of the sprite, in shares of its size.</summary>
    Rect Uncovered
    {
        get
        {
            var reach = FillDirection == FillDirection.Vertical ? new Vector2(1, Fill) : new Vector2(Fill, 1);
            var (min, max) = Invert ? (Vector2.One - reach, Vector2.One) : (Vector2.Zero, reach);
            return Type == SpriteType.Filled ? Rect.Between(Region.PointAt(min), Region.PointAt(max)) : Rect.Between(min, max);
        }
    }

    void PaintTiles(Painter painter, SpriteArt shown, in Quad whole)
    {
        var tile = Textured(painter, shown, whole, shown.Size);
        for (var top = whole.Max.Y; top > whole.Min.Y; top -= shown.Size.Y)
        {
            for (var left = whole.Min.X; left < whole.Max.X; left += shown.Size.X)
            {
                tile.Min = painter.Snap(new Vector2(left, top - shown.Size.Y));
                tile.Max = painter.Snap(new Vector2(left + shown.Size.X, top));
                AddUncovered(painter, Shaded(tile, whole).Crop(whole.Min, whole.Max), whole);
            }
        }
    }

    void PaintSlices(Painter painter, SpriteArt shown, in Quad whole)
    {
        // A side without a border is drawn at the widget's own length, and so is as sharp as a whole sprite.
        var size = whole.Max - whole.Min;
        var borders = shown.Border.Before + shown.Border.After;
        var drawn = new Vector2(borders.X > 0 ? shown.Size.X : size.X, borders.Y > 0 ? shown.Size.Y : size.Y);
        var all = Textured(painter, shown, whole, drawn);

        // The cuts lie on whole pixels of the atlas and of the screen alike: between two pixels they would show as seams.
        var (before, after) = (shown.Border.Before, shown.Border.After);
        if (FlipX)
            (before.X, after.X) = (after.X, before.X);
        if (FlipY)
            (before.Y, after.Y) = (after.Y, before.Y);
        before = Vector2.Round(before * region.Pixels / drawn) / region.Pixels;
        after = Vector2.Round(after * region.Pixels / drawn) / region.Pixels;

        // In a widget smaller than its borders they give way together.
        var length = Vector2.Min(drawn, size / Vector2.Max(before + after, new Vector2(float.Epsilon)));
        var (innerMin, innerMax) = (painter.Snap(whole.Min + before * length), painter.Snap(whole.Max - after * length));
        ReadOnlySpan<Vector2> points = [whole.Min, innerMin, Vector2.Max(innerMin, innerMax), whole.Max];
        ReadOnlySpan<Vector2> uvs = [all.UvMin, all.UvAt(before), all.UvAt(Vector2.One - after), all.UvMax];
        for (var y = 0; y < 3; y++)
        {
            for (var x = 0; x < 3; x++)
            {
                var slice = all with
                {
                    Min = new(points[x].X, points[y].Y),
                    Max = new(points[x + 1].X, points[y + 1].Y),
                    UvMin = new(uvs[x].X, uvs[y].Y),
                    UvMax = new(uvs[x + 1].X, uvs[y + 1].Y),
                };
                AddUncovered(painter, Shaded(slice, whole), whole);
            }
        }
    }

    /// <summary>The quad with the sprite on it, drawn into the atlas for a size in units.</summary>
    Quad Textured(Painter painter, SpriteArt shown, in Quad quad, Vector2 size)
    {
        var pixels = Vector2.Round(raster.Follow(Vector2.Min(size, shown.Size * LargestEnlargement) * painter.Zoom));
        if (regionFor != (shown.Name, painter.Atlas, painter.Atlas.Generation, pixels, painter.IsTurned))
        {
            var isFinal = painter.Sprites.Find(shown, pixels, painter.IsTurned, raster.Resizes, out var found);
            if (found is null)
                return default;

            region = found.Value;
            regionFor = isFinal ? (shown.Name, painter.Atlas, painter.Atlas.Generation, pixels, painter.IsTurned) : default;
        }

        var (min, max) = (region.UvMin, region.UvMax);
        if (FlipX)
            (min.X, max.X) = (max.X, min.X);
        if (FlipY)
            (min.Y, max.Y) = (max.Y, min.Y);
        return quad with { UvMin = min, UvMax = max };
    }

    Quad Shaded(in Quad part, in Quad whole)
    {
        if (!Gradient)
            return part;

        var height = whole.Max.Y - whole.Min.Y;
        var (bottom, top) = ((part.Min.Y - whole.Min.Y) / height, (part.Max.Y - whole.Min.Y) / height);
        return part with { Bottom = whole.ColorAt(bottom), Top = whole.ColorAt(top) };
    }

    void AddUncovered(Painter painter, in Quad part, in Quad whole)
    {
        if (Fill == 1 && Type != SpriteType.Filled)
        {
            painter.Add(part);
            return;
        }

        var shares = Uncovered;
        painter.Add(part.Crop(whole.PointAt(shares.Min), whole.PointAt(shares.Max)));
    }
}
