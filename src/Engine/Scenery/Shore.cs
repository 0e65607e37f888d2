namespace Engine;

/// <summary>
/// Water with its banks, and holes: it cuts the ground's triangles along lines at even distances from the edge, and gives each
/// stretch between two lines its height and colour. All places as written.
/// </summary>
sealed class Shore(List<GroundPaint> paints)
{
    /// <summary>Triangles within this distance of the edge are made smaller, so that it looks drawn by water.</summary>
    const float Reach = 3.2f;

    const int SplitsAtWater = 1;
    const int SplitsAtHole = 3;

    /// <summary>Paving ends this far from a hole, since its stones are not cut.</summary>
    const float HoleRim = .9f;

    const float Paved = .35f;
    const float Waviness = .22f;
    const float RippleHeight = .035f;

    /// <summary>How deep in the water a line lies, its height, and how the ground looks from there to the next one.</summary>
    static readonly (float Depth, float Height, Stretch Look)[] Lines =
    [
        (-100, -.06f, Stretch.Land), (-.75f, -.06f, Stretch.Damp), (-.35f, .01f, Stretch.Bank), (0, -.11f, Stretch.Foam),
        (.14f, -.11f, Stretch.Shallow), (1.05f, -.11f, Stretch.Ripple), (1.14f, -.11f, Stretch.Open), (2.6f, -.11f, Stretch.Deep),
        (100, -.11f, Stretch.Deep),
    ];

    static readonly (float Depth, float Height, Stretch Look)[] HoleLines =
        [(-100, -.06f, Stretch.Land), (-.5f, -.06f, Stretch.Damp), (0, -.09f, Stretch.Damp)];

    readonly List<GroundPaint> holes = paints.FindAll(paint => paint.Kind == PaintKind.Hole);
    readonly bool isDry = !paints.Exists(paint => paint.Kind == PaintKind.Water);

    enum Stretch { Land, Damp, Bank, Foam, Shallow, Ripple, Open, Deep }

    /// <summary>How many metres a point lies inside the edge of open water; negative on land. What is painted later lies in it.</summary>
    public float DepthAt(Vector2 at)
    {
        if (isDry)
            return float.MinValue;

        var depth = -100f;
        foreach (var paint in paints)
        {
            if (paint.Kind == PaintKind.Water)
                depth = MathF.Max(depth, paint.Depth(at));
            else if (paint.Kind is not (PaintKind.Inlay or PaintKind.Hole))
                depth = MathF.Min(depth, (paint.IsPaving ? -Paved : 0) - paint.Depth(at));
        }

        return depth + Waviness * (MathF.Sin(1.9f * at.X + MathF.Sin(1.3f * at.Y)) + MathF.Sin(1.7f * at.Y + MathF.Sin(1.1f * at.X)));
    }

    /// <summary>Whether paving can lie there.</summary>
    public bool IsSolid(Vector2 at) => DepthAt(at) < 0 && HoleAt(at) < -HoleRim;

    /// <summary>Draws a triangle of the ground as far as water has a part in it; false when it is all land.</summary>
    /// <param name="add">Takes a face and what its colour is at a place.</param>
    public bool Draw(Vector2[] corners, Func<Vector2, Vector3> soilAt, float light, Action<Vector3[], Func<Vector2, Swatch>> add)
    {
        var isHole = HoleAt(corners[0]) > -Reach;
        if (isDry && !isHole)
            return false;

        var (lines, depthAt) = isHole ? (HoleLines, (Func<Vector2, float>)HoleAt) : (Lines, DepthAt);
        var points = Array.ConvertAll(corners, corner => (At: corner, Depth: depthAt(corner)));
        if (!isHole && points.Max(point => point.Depth) < Lines[1].Depth - .5f)
            return false;

        var water = paints.FindLast(paint => paint.Kind == PaintKind.Water && paint.Depth(points[0].At) > -2 * Reach)
            ?? paints.Find(paint => paint.Kind is PaintKind.Water or PaintKind.Hole)!;
        Split(points, isHole ? SplitsAtHole : SplitsAtWater);
        return true;

        void Split((Vector2 At, float Depth)[] triangle, int depth)
        {
            if (depth == 0 || triangle.Min(point => MathF.Abs(point.Depth)) > Reach)
            {
                Cut(triangle);
                return;
            }

            var (a, b, c) = (triangle[0], triangle[1], triangle[2]);
            var (ab, bc, ca) = (Between(a, b), Between(b, c), Between(c, a));
            Split([a, ab, ca], depth - 1);
            Split([ab, b, bc], depth - 1);
            Split([ca, bc, c], depth - 1);
            Split([ab, bc, ca], depth - 1);
        }

        (Vector2, float) Between((Vector2 At, float Depth) from, (Vector2 At, float Depth) to)
        {
            var middle = (from.At + to.At) / 2;
            return (middle, depthAt(middle));
        }

        void Cut((Vector2 At, float Depth)[] triangle)
        {
            for (var i = 0; i + 1 < lines.Length; i++)
            {
                var (from, to) = (lines[i], lines[i + 1]);
                var face = Clip(Clip(triangle, from.Depth, 1), to.Depth, -1);
                if (face.Count < 3)
                    continue;

                var corners = face.ConvertAll(point => point.At.OnGround(HeightOf(point, from, to))).ToArray();
                add(corners, at => Colour(from.Look, water, soilAt(at), light));
            }
        }
    }

    float HoleAt(Vector2 at) => holes.Count == 0 ? float.MinValue : holes.Max(hole => hole.Depth(at));

    static float HeightOf((Vector2 At, float Depth) point, (float Depth, float Height, Stretch) from, (float Depth, float Height, Stretch) to)
    {
        var height = float.Lerp(from.Height, to.Height, Maths.Clamp01((point.Depth - from.Depth) / (to.Depth - from.Depth)));
        var waves = MathF.Sin(2.3f * point.At.X + 1.1f * point.At.Y) * MathF.Sin(1.9f * point.At.Y - .7f * point.At.X);
        return height + RippleHeight * waves * Maths.SmoothStep(.2f, 1.2f, point.Depth);
    }

    /// <summary>The part of a polygon on one side of a line at that depth.</summary>
    static List<(Vector2 At, float Depth)> Clip(IReadOnlyList<(Vector2 At, float Depth)> polygon, float depth, int side)
    {
        var kept = new List<(Vector2, float)>();
        for (var i = 0; i < polygon.Count; i++)
        {
            var (a, b) = (polygon[i], polygon[(i + 1) % polygon.Count]);
            var (over, next) = (side * (a.Depth - depth), side * (b.Depth - depth));
            if (over >= 0)
                kept.Add(a);
            if (over * next < 0)
                kept.Add((Vector2.Lerp(a.At, b.At, over / (over - next)), depth));
        }

        return kept;
    }

    static Swatch Colour(Stretch stretch, GroundPaint water, Vector3 soil, float light)
    {
        var (open, deep) = (water.First.Light, water.Second.Light);
        return stretch switch
        {
            Stretch.Land => Swatch.OfLight(soil * light),
            Stretch.Damp => Swatch.OfLight(soil * .72f * light),
            Stretch.Bank => Swatch.OfLight(Vector3.Lerp(soil, water.Gravel * 1.25f, .45f) * light),
            Stretch.Foam => Wet(Vector3.Lerp(open, Vector3.One, .32f)),
            Stretch.Shallow => Wet(Vector3.Lerp(open, soil, .22f) * 1.15f),
            Stretch.Ripple => Wet(Vector3.Lerp(open, Vector3.One, .12f)),
            Stretch.Open => Wet(open),
            _ => Wet(Vector3.Lerp(open, deep, .8f)),
        };

        Swatch Wet(Vector3 colour) => Swatch.OfLight(colour * light) with { Metal = .35f };
    }
}
