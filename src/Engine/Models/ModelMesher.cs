namespace Engine;

/// <summary>Turns the parts of models into flat-shaded triangles in one style, hung on one model's bones.</summary>
sealed class ModelMesher(Model rig, ModelStyle style)
{
    /// <summary>A face whose normal is steeper than this takes its part's top colour.</summary>
    const float LooksUp = .5f;

    /// <summary>How many times the mean normal at a point outweighs the face's own on a soft wall.</summary>
    const float Softness = 3;

    const float SmallestFace = 1e-8f;

    readonly List<(MeshVertex[] Corners, Vector3 Normal, Hull? Own)> built = [];
    readonly List<Hull> hulls = [];

    // The copy of a part that is being built: its points at rest, their bones, and its faces as runs of points.
    readonly List<Vector3> points = [];
    readonly List<int> bones = [];
    readonly List<(int[] Corners, bool IsWall)> faces = [];

    public void Add(Model model, Func<ModelPart, bool> wanted)
    {
        foreach (var part in model.Parts)
        {
            if (!wanted(part) || style.Tier < part.LowestTier || style.Tier > part.HighestTier)
                continue;

            foreach (var copy in part.Copies)
            {
                Place(part, copy);
                Join(part);
                Emit(part, isHeld: model.Armed is not null);
            }
        }
    }

    /// <summary>The mesh of all faces but those that are buried in another part.</summary>
    public Mesh Finish(string name)
    {
        var mesh = new MeshBuilder();
        foreach (var (corners, normal, own) in built)
        {
            if (hulls.Exists(hull => hull != own && hull.Buries(corners, normal)))
                continue;

            foreach (var corner in corners)
                mesh.Add(corner);

            mesh.CloseFace(corners.Length);
        }

        return mesh.ToMesh(name, rig.Bones.Count > 0 ? rig : null);
    }

    void Place(ModelPart part, Matrix4x4 copy)
    {
        points.Clear();
        bones.Clear();
        foreach (var ring in part.Rings)
        {
            var name = ring.Bone ?? part.Bone;
            var index = name is null ? -1 : rig.IndexOf(name);
            if (name is not null && index < 0)
                throw part.Source!.Error($"'{name}' is no bone of {rig.Name}");

            var (rest, size) = index < 0 ? (Vector3.Zero, Vector3.One) : (rig.Bones[index].Rest, rig.Bones[index].Size);
            foreach (var point in ring.Points)
            {
                points.Add(rest + ArtSpace.ToWorld(Vector3.Transform(point, copy) * size));
                bones.Add(index);
            }
        }
    }

    void Join(ModelPart part)
    {
        faces.Clear();
        var (rings, n) = (part.Rings.Length, part.Rings[0].Points.Length);
        for (var j = 0; j < (part.Skin == Skin.Looped ? rings : rings - 1); j++)
        {
            var (near, far) = (j * n, (j + 1) % rings * n);
            for (var k = 0; k < (part.Skin == Skin.Sheet ? n - 1 : n); k++)
                AddWall(part.Skin, near + k, near + (k + 1) % n, far + (k + 1) % n, far + k);
        }

        if (part.Skin == Skin.Sheet)
            return;

        if (part.Skin != Skin.Looped)
        {
            faces.Add(([.. Enumerable.Range(0, n).Reverse()], false));
            faces.Add(([.. Enumerable.Range((rings - 1) * n, n)], false));
        }

        // Rings may run up or down and copies may be mirrored: only the sign of the volume tells which side is out.
        if (faces.Sum(face => Vector3.Dot(Area(face.Corners), points[face.Corners[0]] - points[0])) < 0)
            faces.ForEach(face => Array.Reverse(face.Corners));
    }

    void AddWall(Skin skin, int a, int b, int c, int d)
    {
        if (skin == Skin.Faceted)
        {
            faces.Add(([a, b, d], true));
            faces.Add(([b, c, d], true));
            return;
        }

        faces.Add(([a, b, c, d], true));
        if (skin == Skin.Sheet)
            faces.Add(([a, d, c, b], false));
    }

    void Emit(ModelPart part, bool isHeld)
    {
        var (side, top) = (style.Resolve(part.Colour), style.Resolve(part.TopColour));
        var (lowest, highest) = (points.Min(point => point.Y), points.Max(point => point.Y));
        var means = part.IsSoft ? MeanNormals() : null;
        var isSolid = part.Skin != Skin.Sheet && part.Sway == 0 && bones.TrueForAll(bone => bone == bones[0]);
        var hull = isSolid ? new Hull(bones[0]) : null;
        if (hull is not null)
            hulls.Add(hull);

        foreach (var (corners, isWall) in faces)
        {
            if (Normal(corners) is not { } normal)
                continue;

            var swatch = normal.Y > LooksUp ? top : side;
            var vertices = Array.ConvertAll(corners, corner =>
            {
                var place = points[corner];
                var up = (place.Y - lowest) / MathF.Max(highest - lowest, 1e-4f);
                var shade = float.Lerp(.68f, 1, up) * (isHeld ? 1 : float.Lerp(.7f, 1, Maths.SmoothStep(0, 1.3f, place.Y)));
                var facing = isWall && means is not null ? Vector3.Normalize(normal + Softness * means[corner]) : normal;
                return new MeshVertex(place, facing, swatch, shade, part.Sway * up, bones[corner]);
            });

            hull?.AddFace(vertices);
            built.Add((vertices, normal, hull));
        }
    }

    Vector3[] MeanNormals()
    {
        var sums = new Vector3[points.Count];
        foreach (var (corners, _) in faces.Where(face => face.IsWall))
        {
            foreach (var corner in corners)
                sums[corner] += Normal(corners) ?? Vector3.Zero;
        }

        return Array.ConvertAll(sums, sum => sum.Normalized());
    }

    /// <summary>Null for a face that has shrunk to a line or a point, as at the tip of a blade.</summary>
    Vector3? Normal(int[] corners) => Area(corners) is var area && area.Length() > SmallestFace ? Vector3.Normalize(area) : null;

    /// <summary>Along the face's normal, twice as long as the face is large.</summary>
    Vector3 Area(int[] corners)
    {
        var sum = Vector3.Zero;
        for (var i = 2; i < corners.Length; i++)
            sum += Vector3.Cross(points[corners[i - 1]] - points[corners[0]], points[corners[i]] - points[corners[0]]);

        return sum;
    }
}
