using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// What a widget draws itself with. Quads are given in the widget's own units and are gathered into one draw for as long
/// as texture, material and clip stay the same, which for sprites and labels is a whole panel.
/// </summary>
sealed class Painter
{
    const int SmallAtlas = 2048;
    const int LargeAtlas = 4096;
    const int TallestScreenForSmallAtlas = 900;

    readonly QuadBatch batch = new();
    readonly Dictionary<Variant, ShaderProgram> programs = [];
    Texture? texture;
    Graphic? shaded;
    Vector2 softness;
    Matrix3x2 toPixels;

    /// <summary>From the widget being drawn to clip space, while it stands in the world.</summary>
    Matrix4x4? inWorld;

    public Painter() => UseAtlas(SmallAtlas);

    public Atlas Atlas { get; private set; } = null!;

    public GlyphCache Glyphs { get; private set; } = null!;

    public SpriteCache Sprites { get; private set; } = null!;

    /// <summary>The alpha of the widget being drawn: its own times that of everything above it.</summary>
    public float Alpha { get; private set; }

    /// <summary>The pixels outside which the widget being drawn must not show.</summary>
    public Rect PixelClip { get; private set; }

    /// <summary>Pixels a unit of the widget being drawn, along its own axes.</summary>
    public Vector2 Zoom { get; private set; }

    /// <summary>Whether the edges of the widget being drawn run across the pixels.</summary>
    public bool IsTurned => toPixels.M12 != 0 || toPixels.M21 != 0;

    /// <summary>The draws of the frame so far.</summary>
    public int Draws { get; private set; }

    /// <summary>From the space of a node to the pixels of the screen.</summary>
    public static Matrix3x2 ToPixels(Node node)
    {
        var world = node.WorldMatrix;
        var matrix = new Matrix3x2(world.M11, world.M12, world.M21, world.M22, world.M41, world.M42) * Ui.Scale;
        matrix.Translation += Ui.ToScreen(Vector2.Zero);
        return matrix;
    }

    public void BeginFrame()
    {
        Draws = 0;
        Sprites.BeginFrame();
        if (Screen.Height > TallestScreenForSmallAtlas && Atlas.Texture.Width < LargeAtlas)
        {
            Atlas.Texture.Dispose();
            UseAtlas(LargeAtlas);
        }
    }

    public void EndFrame()
    {
        Flush();
        Gpu.Gl.Disable(EnableCap.ScissorTest);
        Gpu.Gl.Disable(EnableCap.Blend);
        Gpu.Gl.DepthMask(true);
    }

    /// <summary>Makes a widget the one being drawn; false when it has no area on the screen.</summary>
    public bool Begin(in Drawn drawn)
    {
        toPixels = ToPixels(drawn.Widget.Node);
        Zoom = IsTurned ? SteadyZoom(toPixels) : Vector2.Abs(new Vector2(toPixels.M11, toPixels.M22));
        Alpha = drawn.Alpha;

        var clip = Rect.Between(Vector2.Round(Ui.ToScreen(drawn.Clip.Min)), Vector2.Round(Ui.ToScreen(drawn.Clip.Max)));
        var fade = drawn.Softness * Ui.Scale;
        if (clip != PixelClip || fade != softness)
        {
            Flush();
            (PixelClip, softness) = (clip, fade);
        }

        return Zoom.X > 0 && Zoom.Y > 0 && clip.Width > 0 && clip.Height > 0;
    }

    /// <summary>Makes a widget that stands in the world the one being drawn. Its art is rasterised at a pixel a unit.</summary>
    public void BeginInWorld(in Matrix4x4 toClip, float alpha)
    {
        Flush();
        (inWorld, toPixels, Zoom, Alpha) = (toClip, Matrix3x2.Identity, Vector2.One, alpha);
        (PixelClip, softness) = (Rect.Around(Vector2.Zero, new Vector2(LargeAtlas)), Vector2.Zero);
    }

    public void EndWorld()
    {
        Flush();
        inWorld = null;
    }

    /// <summary>The pixels that a rectangle of the widget being drawn covers.</summary>
    public Rect PixelBounds(Rect local)
    {
        var middle = Vector2.Transform(local.Center, toPixels);
        var reach = (Vector2.Abs(new Vector2(toPixels.M11, toPixels.M12)) * local.Width
            + Vector2.Abs(new Vector2(toPixels.M21, toPixels.M22)) * local.Height) / 2;
        return Rect.Between(middle - reach, middle + reach);
    }

    public bool IsInView(Rect local) => PixelBounds(local).Overlaps(PixelClip);

    /// <summary>The nearest point of the widget that falls on a corner of a pixel. Turned widgets have none.</summary>
    public Vector2 Snap(Vector2 local)
    {
        if (IsTurned)
            return local;

        // Rounding halves always upwards keeps a widget's width the same wherever it stands.
        var scale = new Vector2(toPixels.M11, toPixels.M22);
        var pixel = local * scale + toPixels.Translation + new Vector2(0.501f);
        return (new Vector2(MathF.Floor(pixel.X), MathF.Floor(pixel.Y)) - toPixels.Translation) / scale;
    }

    /// <summary>Sets what the next quads are textured with (null: the atlas) and whose material shades them.</summary>
    public void Use(Texture? picture = null, Graphic? graphic = null)
    {
        graphic = graphic?.Material is null ? null : graphic;
        if (picture == texture && graphic == shaded)
            return;

        Flush();
        (texture, shaded) = (picture, graphic);
    }

    public void Add(in Quad quad)
    {
        if (quad.IsEmpty)
            return;

        var (bottom, top) = (Pack(quad.Bottom), Pack(quad.Top));
        var corners = NextQuad();
        corners[0] = Corner(quad.Min, quad.UvMin, bottom);
        corners[1] = Corner(new(quad.Max.X, quad.Min.Y), new(quad.UvMax.X, quad.UvMin.Y), bottom);
        corners[2] = Corner(quad.Max, quad.UvMax, top);
        corners[3] = Corner(new(quad.Min.X, quad.Max.Y), new(quad.UvMin.X, quad.UvMax.Y), top);
    }

    /// <summary>Adds a plain rectangle.</summary>
    public void Add(Vector2 min, Vector2 max, Vector4 color) => Add(new Quad(Snap(min), Snap(max), Atlas.White, color));

    /// <summary>Adds the share of a quad that a clock's hand sweeps from twelve on.</summary>
    public void AddSector(in Quad quad, float share, bool clockwise)
    {
        const int Eighths = 8;
        var middle = CornerAt(quad, new Vector2(0.5f));
        for (var eighth = 0; eighth < share * Eighths; eighth++)
        {
            var corners = NextQuad();
            corners[0] = corners[3] = middle;
            corners[1] = CornerAt(quad, OnRim((float)eighth / Eighths, clockwise));
            corners[2] = CornerAt(quad, OnRim(Math.Min((eighth + 1f) / Eighths, share), clockwise));
        }
    }

    /// <summary>Draws what was gathered. A widget that uses the graphics device by itself calls this first.</summary>
    public void Flush()
    {
        if (batch.IsEmpty)
            return;

        var program = ProgramFor(new Variant(shaded?.Material, softness != default, texture is not null));
        if (program.Use())
        {
            SetState();
            program.Set("toClip", inWorld ?? Matrix4x4.CreateOrthographicOffCenter(0, Screen.Width, 0, Screen.Height, -1, 1));
            program.Set("clip", new Vector4(PixelClip.Min, PixelClip.Max.X, PixelClip.Max.Y));
            program.Set("softness", softness);
            shaded?.SetMaterialValues(program);
            (texture ?? Atlas.Texture).Bind();
            batch.Draw();
            Draws++;
        }

        batch.Clear();
    }

    void SetState()
    {
        var gl = Gpu.Gl;
        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        if (inWorld is not null)
            return;

        gl.Disable(EnableCap.DepthTest);
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor((int)PixelClip.Min.X, (int)PixelClip.Min.Y, (uint)PixelClip.Width, (uint)PixelClip.Height);
    }

    // PERF: software rasterisers pay for every instruction in every pixel, so each draw gets a shader with only what it needs.
    ShaderProgram ProgramFor(Variant variant)
    {
        if (programs.TryGetValue(variant, out var program))
            return program;

        List<string> defines = [];
        if (variant.Material is { } material)
            defines.AddRange("MATERIAL", material.ToString().ToUpperInvariant());
        if (variant.Soft)
            defines.Add("SOFT");
        if (variant.StraightAlpha)
            defines.Add("STRAIGHT_ALPHA");
        return programs[variant] = ShaderProgram.Load("widget", [.. defines]);
    }

    void UseAtlas(int side)
    {
        Atlas = new Atlas(side) { Clearing = Flush };
        Glyphs = new GlyphCache(Atlas);
        Sprites = new SpriteCache(Atlas);
    }

    Span<QuadBatch.Vertex> NextQuad()
    {
        if (batch.IsFull)
            Flush();
        return batch.Next();
    }

    QuadBatch.Vertex Corner(Vector2 local, Vector2 uv, uint color) => new(Vector2.Transform(local, toPixels), uv, color);

    QuadBatch.Vertex CornerAt(in Quad quad, Vector2 share) =>
        Corner(quad.PointAt(share), quad.UvAt(share), Pack(quad.ColorAt(share.Y)));

    uint Pack(Vector4 color)
    {
        var alpha = color.W * Alpha;
        var bytes = Vector4.Clamp(color with { W = 1 } * alpha, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return (uint)bytes.X | (uint)bytes.Y << 8 | (uint)bytes.Z << 16 | (uint)bytes.W << 24;
    }

    /// <summary>Rounded, so that the noise of a turning matrix is not taken for a change of size.</summary>
    static Vector2 SteadyZoom(Matrix3x2 matrix)
    {
        const float Steps = 64;
        var zoom = new Vector2(float.Hypot(matrix.M11, matrix.M12), float.Hypot(matrix.M21, matrix.M22));
        return Vector2.Round(zoom * Steps) / Steps;
    }

    static Vector2 OnRim(float turns, bool clockwise)
    {
        var (x, y) = float.SinCosPi(2 * turns);
        return new Vector2(0.5f) + new Vector2(clockwise ? x : -x, y) / (2 * Math.Max(Math.Abs(x), Math.Abs(y)));
    }

    readonly record struct Variant(WidgetMaterial? Material, bool Soft, bool StraightAlpha);
}
