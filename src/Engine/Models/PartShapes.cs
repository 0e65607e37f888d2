/*
 * Computes the points of each shape as cross-sections, without any stored state. Loft, blade and
 * sheet get one row of points per call from values on the line, while prism, box, ball, rock and
 * hoop return their complete rings. Within one shape every ring has the same number of points in
 * the same order, so that point k of one ring matches point k of the next; changes here must keep
 * that.
 */
namespace Engine;

/// <summary>The rings of each shape that a model's part can have.</summary>
static class PartShapes
{
    /// <summary>A blade narrower than this is a point or an edge, and has no thickness.</summary>
    const float NarrowestBlade = .011f;

    /// <summary>
    /// How much further each ring of a rock is turned than the one before, so that its corners
    /// don't line up.
    /// </summary>
    const float RockTwist = 25;

    /// <summary>
    /// In degrees, with no ring at the poles: a ball of radius 1 ends at y ±.91 in rings of radius
    /// .41.
    /// </summary>
    static readonly float[] BallLatitudes = [-66, -22, 22, 66];

    /// <param name="values">y, the two radii and, if given, the middle's x and z.</param>
    public static Vector3[] Ellipse(int n, float[] values)
    {
        // Missing values count as 0, which leaves the ring centred on the y axis.
        var middle = new Vector3(values.ElementAtOrDefault(3), values[0], values.ElementAtOrDefault(4));
        return Ellipse(n, middle, values[1], values[2]);
    }

    /// <param name="values">y and the x of the two sharp edges.</param>
    public static Vector3[] BladeCut(float thickness, float edge, float[] values)
    {
        var (y, left, right) = (values[0], values[1], values[2]);
        // From -1 to 1 with an edge of .25 this is .5, so the flat middle runs from -.5 to .5.
        var inward = (right - left) * edge;
        // A point keeps all six corners, merely without thickness, so its ring still matches its
        // neighbours.
        var half = MathF.Abs(right - left) < NarrowestBlade ? 0 : thickness / 2;
        return
        [
            new(left, y, 0), new(left + inward, y, half), new(right - inward, y, half),
            new(right, y, 0), new(right - inward, y, -half), new(left + inward, y, -half),
        ];
    }

    /// <param name="values">y, half the width, z, and how far the ends curve forward.</param>
    public static Vector3[] SheetRow(int n, float bend, float[] values) => Points(n, k =>
    {
        // Runs from -1 to 1: five points lie at -1, -.5, 0, .5 and 1. Needs n of at least 2.
        var across = 2f * k / (n - 1) - 1;
        // The curve grows with the square, so the middle stays and the ends move by the full
        // value. Every second point is set back by the bend, which folds the sheet into pleats.
        return new Vector3(across * values[1], values[0], values[2] + values[3] * across * across - k % 2 * bend);
    });

    /// <summary>
    /// With height 2 and bevel .1 the rings lie at y 0, 1.9 and 2, and only the last has its radius
    /// reduced by .1.
    /// </summary>
    public static Ring[] Prism(int n, float radius, float topRadius, float height, float bevel) =>
        Column(height, bevel, (share, inset) =>
        {
            var reach = float.Lerp(radius, topRadius, share) - inset;
            return Ellipse(n, Vector3.UnitY * height * share, reach, reach);
        });

    public static Ring[] Box(Vector3 size, Vector2 taper, Vector2 lean, float bevel) =>
        Column(size.Y, bevel, (share, inset) =>
        {
            // A size of 2 with taper .5 and bevel .1 has a half width of 1 at the bottom and .5 -
            // .1 = .4 at the top.
            var half = new Vector2(size.X, size.Z) / 2 * Vector2.Lerp(Vector2.One, taper, share) - new Vector2(inset);
            // Lean shifts the top by its full amount and leaves the bottom in place.
            var middle = new Vector3(lean.X, size.Y, lean.Y) * share;
            return Array.ConvertAll(Rectangle(half.X, half.Y, bevel), corner => middle + new Vector3(corner.X, 0, corner.Y));
        });

    public static Ring[] Ball(int n, Vector3 radii) => Array.ConvertAll(BallLatitudes, latitude =>
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(latitude));
        return new Ring(Ellipse(n, Vector3.UnitY * radii.Y * sin, radii.X * cos, radii.Z * cos));
    });

    public static Ring[] Rock(int n, Vector3 radii, float seed) =>
    [
        .. Ball(n, Vector3.One).Select((ring, j) =>
        {
            // The twist is applied to a unit ball before the radii stretch it, so a long rock
            // keeps its proportions. A chance of .5 gives the factor 1 and leaves the point on the
            // ball.
            var twist = Maths.FromYaw(RockTwist * j);
            return new Ring(Points(n, k =>
                Vector3.Transform(ring.Points[k], twist) * radii * (.82f + .36f * ArtSpace.Chance(seed + j, k))));
        }),
    ];

    public static Ring[] Hoop(int n, float radius, float width, float edge)
    {
        var (inner, outer) = (radius - width, radius + width);
        // The circles go around the section in order, outer bottom, outer top, inner top, inner
        // bottom, so that neighbours share a face.
        return [Circle(outer, -edge), Circle(outer, edge), Circle(inner, edge), Circle(inner, -edge)];

        Ring Circle(float reach, float y) => new(Ellipse(n, Vector3.UnitY * y, reach, reach));
    }

    /// <summary>A ring at each end; a bevel adds one just before the far end and draws that end in.</summary>
    static Ring[] Column(float height, float bevel, Func<float, float, Vector3[]> ringAt) => bevel > 0
        ? [new(ringAt(0, 0)), new(ringAt(1 - bevel / MathF.Abs(height), 0)), new(ringAt(1, bevel))]
        : [new(ringAt(0, 0)), new(ringAt(1, 0))];

    static Vector2[] Rectangle(float x, float z, float cut)
    {
        // Four corners without a cut, eight with one, in the same direction around.
        if (cut <= 0)
            return [new(x, z), new(x, -z), new(-x, -z), new(-x, z)];

        // A cut larger than the half side stops at the axis, so the corners meet there instead of
        // crossing over.
        var (shortX, shortZ) = (MathF.Max(0, x - cut), MathF.Max(0, z - cut));
        return
        [
            new(shortX, z), new(x, shortZ), new(x, -shortZ), new(shortX, -z),
            new(-shortX, -z), new(-x, -shortZ), new(-x, shortZ), new(-shortX, z),
        ];
    }

    /// <summary>
    /// The half step puts a side, not a corner, at heading 0: four points lie at 45, 135, 225 and
    /// 315 degrees. The radii reach to the corners, so flat sides lie closer in.
    /// </summary>
    static Vector3[] Ellipse(int n, Vector3 middle, float radiusX, float radiusZ) =>
        Points(n, k => middle + Maths.Heading(360 * (k + .5f) / n) * new Vector3(radiusX, 0, radiusZ));

    static Vector3[] Points(int n, Func<int, Vector3> point) => [.. Enumerable.Range(0, n).Select(point)];
}
