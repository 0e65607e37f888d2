namespace Engine;

/// <summary>A band of one colour through points in the world: what lines and trails have in common.</summary>
public abstract class Ribbon : Renderer
{
    /// <summary>The share of half the width that each rut takes.</summary>
    const float RutShare = .45f;

    /// <summary>Metres.</summary>
    public float Width { get; set; } = .1f;

    /// <summary>The same as the property <c>_Color</c>.</summary>
    public Color Color
    {
        get => (Color)GetVector(ShaderProperty.Color, Vector4.One);
        set => Set(ShaderProperty.Color, value);
    }

    /// <summary>Lies level, as on the ground, instead of facing the camera.</summary>
    public bool IsLevel { get; set; }

    /// <summary>Only its two edges are drawn, and they keep their distance: the ruts of a wheel.</summary>
    public bool IsForked { get; set; }

    /// <summary>Only adds light.</summary>
    public bool Adds { get; set; }

    private protected abstract int PointCount { get; }

    /// <summary>A point, and the share of the width and of the opacity that the band has there.</summary>
    private protected abstract (Vector3 Place, float Strength) PointAt(int index);

    internal override void Emit(FlatBatch batch, in Matrix4x4 place, in Matrix4x4 toView)
    {
        var colour = GetVector(ShaderProperty.Color, Vector4.One);
        (FlatVertex Left, FlatVertex Right) before = default;
        for (var i = 0; i < PointCount; i++)
        {
            var (point, strength) = PointAt(i);
            var along = PointAt(Math.Min(i + 1, PointCount - 1)).Place - PointAt(Math.Max(i - 1, 0)).Place;
            var side = Vector3.Cross(Vector3.TransformNormal(along, toView), IsLevel ? Vector3.UnitY : batch.Forward);
            side *= Width * (IsForked ? 1 : strength) / 2 / MathF.Max(side.Length(), 1e-6f);

            var middle = new FlatVertex(Vector3.Transform(point, toView), colour.AsVector3(), colour.W * strength, Adds ? 0 : 1);
            var (left, right) = (middle with { Place = middle.Place - side }, middle with { Place = middle.Place + side });
            if (i > 0 && IsForked)
            {
                batch.Quad(before.Left, Towards(before.Left, before.Right), Towards(left, right), left);
                batch.Quad(before.Right, Towards(before.Right, before.Left), Towards(right, left), right);
            }
            else if (i > 0)
            {
                batch.Quad(before.Left, before.Right, right, left);
            }

            before = (left, right);
        }
    }

    static FlatVertex Towards(in FlatVertex edge, in FlatVertex other) =>
        edge with { Place = Vector3.Lerp(edge.Place, other.Place, RutShare / 2) };
}
