using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Still pictures of models, for the cells of lists and wherever else an item is shown.</summary>
public static class Photo
{
    /// <summary>Pictures are drawn this many times as large and then shrunk, which smooths their edges.</summary>
    const int Oversize = 2;

    const float Fov = 20;

    /// <summary>The share of the picture that the model fills along its longer side.</summary>
    const float Filled = .92f;

    /// <summary>A mesh at rest on a clear ground, as large as fits; an empty picture on the null device.</summary>
    /// <param name="turn">Degrees about x, y and z, as art is written. Unturned, the model faces the viewer.</param>
    /// <param name="above">What lies below this height of the model may run out of the picture.</param>
    public static Texture Of(Mesh mesh, int width, int height, Vector3 turn = default, float above = float.MinValue)
    {
        var photo = Take(width, height, target =>
        {
            var node = new Node(mesh.Name, active: false) { Rotation = ArtSpace.Turn(turn) };
            var renderer = node.Add(new Renderer { Mesh = mesh });
            var framed = mesh.Vertices.Where(vertex => vertex.Place.Y >= above)
                .Select(vertex => Vector3.Transform(vertex.Place, node.WorldMatrix));
            var view = new View(Framing([.. framed], (float)width / height), target) { Background = Color.Clear };
            WorldRenderer.Painter.Begin(view);
            WorldRenderer.Painter.Add(renderer, node.WorldMatrix, Matrix4x4.Identity);
            WorldRenderer.Painter.Finish();
            node.DestroyNow();
        });

        photo.Name = mesh.Name;
        return photo;
    }

    /// <summary>A model in the style and pose that its path asks for.</summary>
    internal static Texture Of(Model model, int width, int height)
    {
        var order = MeshOrder.Of(model.Name, model.Look);
        var wearer = order.Wearer is { } body ? Model.Load(body) : null;
        return Of(order.Make(model, wearer ?? model), width, height, model.Look.Pose, model.Look.Above);
    }

    internal static Texture Take(int width, int height, Action<Framebuffer> draw)
    {
        if (!Gpu.IsPresent)
            return new Texture(width, height);

        using var film = new Framebuffer(width * Oversize, height * Oversize, FramebufferParts.Color | FramebufferParts.Depth);
        draw(film);
        var photo = Develop(film.Read());
        Gpu.Frame.Bind();
        return photo;
    }

    /// <summary>The nearest place in front of the points from which all of them are seen.</summary>
    static Lens Framing(Vector3[] points, float aspect)
    {
        var bounds = Bounds3.Empty;
        foreach (var point in points)
            bounds = bounds.With(point);

        var lens = new Lens(Vector3.Zero, Lens.Facing(0, 0), Fov, aspect, 0, 0);
        var opening = lens.HalfSize(Filled);
        var distance = .01f;
        foreach (var point in points)
        {
            var offset = point - bounds.Centre;
            var needed = Vector2.Abs(offset.XY()) / opening;
            distance = MathF.Max(distance, offset.Z + MathF.Max(needed.X, needed.Y));
        }

        return lens with { Eye = bounds.Centre + Vector3.UnitZ * distance, Near = distance / 20, Far = distance + bounds.Size.Z + 2 };
    }

    /// <summary>Averages premultiplied pixels and gives them back with straight alpha, so that edges get no dark seam.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static Texture Develop(Texture large)
    {
        var (width, height) = (large.Width / Oversize, large.Height / Oversize);
        var small = new Texture(width, height);
        var (from, to) = (large.Pixels, small.Pixels);
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var sum = Vector4.Zero;
                for (var i = 0; i < Oversize * Oversize; i++)
                {
                    var at = ((y * Oversize + i / Oversize) * large.Width + x * Oversize + i % Oversize) * Texture.BytesPerPixel;
                    sum += new Vector4(from[at], from[at + 1], from[at + 2], from[at + 3]);
                }

                if (sum.W == 0)
                    continue;

                var mean = new Vector4(sum.AsVector3() / sum.W * byte.MaxValue, sum.W / (Oversize * Oversize));
                mean = Vector4.Min(mean + new Vector4(.5f), new Vector4(byte.MaxValue));
                var into = (y * width + x) * Texture.BytesPerPixel;
                (to[into], to[into + 1], to[into + 2], to[into + 3]) = ((byte)mean.X, (byte)mean.Y, (byte)mean.Z, (byte)mean.W);
            }
        }

        return small;
    }
}
