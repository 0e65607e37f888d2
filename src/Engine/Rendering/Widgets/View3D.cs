namespace Engine;

/// <summary>A window onto the models below its node, whose places are metres from it. It has a lens of its own.</summary>
public class View3D : WorldWidget
{
    /// <summary>Views of up to so many pixels are drawn at double size, which smooths their edges at little cost.</summary>
    const float MostPixelsToOversize = 400 * 400;

    Framebuffer? picture;

    /// <summary>The opening from top to bottom, in degrees.</summary>
    public float Fov { get; set; } = 26;

    /// <summary>The point in the middle of the view; at first a hero's waist.</summary>
    public Vector3 Focus { get; set; } = new(0, 1.1f, 0);

    /// <summary>From the lens to the focus.</summary>
    public float Distance { get; set; } = 6;

    /// <summary>Degrees round the focus; from 0 an unturned model is seen from the front.</summary>
    public float Yaw { get; set; }

    /// <summary>Degrees by which the lens looks down.</summary>
    public float Pitch { get; set; } = 4;

    Lens Lens
    {
        get
        {
            var facing = Lens.Facing(Yaw, Pitch);
            var eye = Focus - Vector3.UnitZ.Turned(facing) * Distance;
            return new Lens(eye, facing, Fov, Width / Height, Distance / 20, Distance * 10);
        }
    }

    /// <summary>Where a point among the models is seen, from the middle of the widget.</summary>
    public Vector2 PlaceOf(Vector3 world)
    {
        Matrix4x4.Invert(Node.WorldMatrix, out var toView);
        var seen = Lens.ToViewport(Vector3.Transform(world, toView));
        return (new Vector2(seen.X, seen.Y) - new Vector2(0.5f)) * Size;
    }

    internal override void Paint(Painter painter)
    {
        var pixels = painter.PixelBounds(Rect);
        var (corner, size) = (Vector2.Round(pixels.Min), Vector2.Round(pixels.Size));
        if (size.X < 1 || size.Y < 1 || !painter.IsInView(Rect) || !Matrix4x4.Invert(Node.WorldMatrix, out var toView))
            return;

        painter.Flush();
        var drawn = DrawModels(size.X * size.Y <= MostPixelsToOversize ? 2 * size : Vector2.Min(size, Screen.Size), toView);

        DrawWithinClip(painter);
        Gpu.Gl.Viewport((int)corner.X, (int)corner.Y, (uint)size.X, (uint)size.Y);
        WholePicture.Lay(drawn, (Vector4)Color.WithAlpha(1) * painter.Alpha);
        Gpu.Frame.Bind();
    }

    protected override void OnHide()
    {
        picture?.Dispose();
        picture = null;
    }

    Texture DrawModels(Vector2 pixels, in Matrix4x4 toView)
    {
        picture ??= new Framebuffer(1, 1, FramebufferParts.Color | FramebufferParts.Depth);
        picture.Resize((int)pixels.X, (int)pixels.Y);

        WorldRenderer.Painter.Begin(new View(Lens, picture) { Background = Color.Clear });
        AddRenderers(Matrix4x4.Identity, toView);
        WorldRenderer.Painter.Finish();
        return picture.Color!;
    }
}
