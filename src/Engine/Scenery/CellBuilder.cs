using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Merges the props, stones and soil of one cell into a mesh, with the light of its lamps baked in.</summary>
sealed class CellBuilder(CellLight light)
{
    const float SoilHeight = -.06f;
    const float SoilUnevenness = .06f;

    // A stone's foot lies a little lower than its top, and a little inside its outline: the gap is the joint.
    const float FootDepth = .02f;
    const float FootInset = .015f;

    public MeshBuilder Mesh { get; } = new();

    public void AddProp(MapProp prop, Mesh mesh)
    {
        var (matrix, turn) = (prop.Matrix, Matrix4x4.CreateRotationY(prop.Yaw * Maths.ToRadians));
        foreach (ref readonly var vertex in CollectionsMarshal.AsSpan(mesh.Vertices))
        {
            var (place, normal) = (Vector3.Transform(vertex.Place, matrix), Vector3.TransformNormal(vertex.Normal, turn));
            Mesh.Add(new MeshVertex(vertex, place, normal, light.LampLight(place, normal)));
        }

        Mesh.CloseCopyOf(mesh);
    }

    public void AddStone(Stone stone)
    {
        var count = stone.Corners.Length;
        if (stone.Bevel == 0)
        {
            AddFace([.. stone.Corners.Select(corner => corner.OnGround(stone.Height))], _ => stone.Colour);
            return;
        }

        var top = DrawnIn(stone, stone.Bevel, stone.Height);
        var foot = DrawnIn(stone, FootInset, stone.Height - FootDepth);
        Func<Vector2, Swatch> mottled = at => Swatch.OfLight(stone.Colour.Light * (.8f + .3f * GroundPaint.Wave(5 * at)));

        // A ring's stone is hollow on its inner side, and can be fanned out only from the corner in the middle of that side.
        AddFace([.. top[^2..], .. top[..^2]], mottled);
        for (var k = 0; k < count; k++)
            AddFace([foot[k], foot[(k + 1) % count], top[(k + 1) % count], top[k]], mottled);
    }

    public void AddSoil(GroundPlan ground, (int I, int J) square)
    {
        var (i, j) = square;
        var (a, b, c, d) = (Corner(i, j), Corner(i, j + 1), Corner(i + 1, j + 1), Corner(i + 1, j));
        AddTriangle([a, b, c], ArtSpace.Chance(i + 3, j));
        AddTriangle([a, c, d], ArtSpace.Chance(i, j + 5));

        static Vector2 Corner(int i, int j) => GroundPlan.SoilPoint((i, j));

        void AddTriangle(Vector2[] corners, float chance)
        {
            var light = 1 + SoilUnevenness * (2 * chance - 1);
            if (!ground.Shore.Draw(corners, ground.SoilLight, light, AddFace))
                AddFace([.. corners.Select(corner => corner.OnGround(SoilHeight))], at => Swatch.OfLight(ground.SoilLight(at) * light));
        }
    }

    static Vector3[] DrawnIn(Stone stone, float by, float height) =>
        Array.ConvertAll(stone.Corners, corner => (corner + (stone.Middle - corner).Normalized() * by).OnGround(height));

    /// <param name="corners">As written, going round the way yaws grow.</param>
    void AddFace(Vector3[] corners, Func<Vector2, Swatch> colourAt)
    {
        var normal = ArtSpace.ToWorld(Vector3.Cross(corners[2] - corners[0], corners[^1] - corners[1]).Normalized());
        for (var k = corners.Length; k > 0; k--)
        {
            // Backwards from the first, since mirroring turns a face inside out.
            var corner = corners[k % corners.Length];
            var place = ArtSpace.ToWorld(corner);
            var bare = new MeshVertex(place, normal, colourAt(corner.XZ()), light.GroundShade(place));
            Mesh.Add(new MeshVertex(bare, place, normal, light.LampLight(place, normal)));
        }

        Mesh.CloseFace(corners.Length);
    }
}
