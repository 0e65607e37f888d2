namespace Engine;

/// <summary>A widget that shows a texture of its own: a map, a photograph, a picture from the web.</summary>
public class Picture : Graphic
{
    /// <summary>Without one nothing is drawn, unless a material paints the widget by itself.</summary>
    public Texture? Texture
    {
        get;
        set
        {
            field = value;
            if (GivenWidth is null || GivenHeight is null)
                Resized();
        }
    }

    /// <summary>The name of the texture; setting it loads the asset of that path.</summary>
    public string TextureName
    {
        get => Texture?.Name ?? "";
        set => Texture = string.IsNullOrEmpty(value) ? null : Assets.Load<Texture>(value);
    }

    /// <summary>The part of the texture that is shown, in shares of its size from the lower left.</summary>
    public Rect Uv { get; set; } = new(0, 0, 1, 1);

    /// <summary>Fills the widget in the texture's own proportions, cutting off what is too much on two sides.</summary>
    public bool Cover { get; set; }

    /// <summary>What of it stays in view then: 0 keeps the left and the lower side, 1 the right and the upper one.</summary>
    public Vector2 Focus { get; set; } = new(0.5f);

    /// <summary>The size of the texture in pixels.</summary>
    public Vector2 TextureSize => Texture?.Size ?? Vector2.Zero;

    protected override Vector2 NaturalSize => TextureSize;

    internal override void Paint(Painter painter)
    {
        var area = Rect;
        if (Texture is null && Material is null || !painter.IsInView(area))
            return;

        var uv = Uv;
        if (Cover && Texture is not null)
        {
            var stretch = area.Size / (TextureSize * uv.Size);
            var shown = uv.Size * stretch / Math.Max(stretch.X, stretch.Y);
            uv = Rect.At(uv.Min + ((uv.Size - shown) * Focus), shown);
        }

        var drawn = DrawnRect;
        var quad = new Quad(painter.Snap(area.Min), painter.Snap(area.Max), uv.Min, uv.Max, Tint * BottomShade, Tint * TopShade);
        painter.Use(Texture ?? Texture.White, this);
        painter.Add(quad.Crop(painter.Snap(drawn.Min), painter.Snap(drawn.Max)));
    }
}
