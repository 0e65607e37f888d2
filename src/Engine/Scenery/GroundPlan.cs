namespace Engine;

/// <summary>A paving stone or a piece of inlay, as written. Its corners go round the way yaws grow.</summary>
sealed record Stone(Vector2[] Corners, float Height, Swatch Colour)
{
    /// <summary>How far its top is drawn in from its outline; 0 for an inlay, which is flat and unweathered.</summary>
    public float Bevel { get; init; }

    public Vector2 Middle { get; } = Corners.Aggregate(Vector2.Add) / Corners.Length;
}

/// <summary>Works out from a map's paints where each stone lies and which colour the soil has; all places as written.</summary>
sealed class GroundPlan(MapPlan map)
{
    const float SoilStep = 1.5f;
    const float PavingHeight = -.03f;

    /// <summary>Each kind of paving lies a little higher than the last, so that stones which meet at a border do not flicker.</summary>
    const float HeightOfAKind = .002f;

    const float InlayHeight = .004f;
    const int InlayPieces = 48;

    /// <summary>Other paving ends this far inside the edge of rings, which lie over it.</summary>
    const float UnderRings = .9f;

    readonly ILookup<PaintKind, GroundPaint> paints = map.Paints.ToLookup(paint => paint.Kind);

    public Shore Shore { get; } = new(map.Paints);

    public static Vector2 SoilPoint((int I, int J) at) =>
        new(SoilStep * at.I + ArtSpace.Chance(at.I, at.J) - .5f, SoilStep * at.J + ArtSpace.Chance(at.J, at.I + 9) - .5f);

    public IEnumerable<(int I, int J)> SoilSquares() =>
        paints.Contains(PaintKind.Soil) ? from i in Across(SoilStep) from j in Across(SoilStep) select (i, j) : [];

    public Vector3 SoilLight(Vector2 at)
    {
        var (patch, fray) = (GroundPaint.Wave(at), 3 * GroundPaint.Wave(2 * at) - 1.5f);
        var light = Vector3.Zero;
        foreach (var paint in paints[PaintKind.Soil])
            light = Vector3.Lerp(light, paint.Mix(patch), Maths.SmoothStep(-1, 1, paint.Depth(at) + fray));

        return light;
    }

    public IEnumerable<Stone> Stones() =>
        Paving().Concat(paints[PaintKind.Rings].SelectMany(Rings)).Concat(paints[PaintKind.Inlay].SelectMany(Inlay));

    IEnumerable<int> Across(float step)
    {
        var half = (int)MathF.Ceiling(map.Size / 2 / step);
        return Enumerable.Range(-half, 2 * half);
    }

    IEnumerable<Stone> Paving()
    {
        var layers = map.Paints.FindAll(paint => paint.IsPaving && paint.Kind != PaintKind.Rings);
        var rings = paints[PaintKind.Rings].ToList();
        foreach (var bond in Bond.All.Where(bond => paints.Contains(bond.Kind)))
        {
            var height = PavingHeight + HeightOfAKind * (bond.Kind - PaintKind.Slabs);
            foreach (var (i, j) in from j in Across(bond.Step.Y) from i in Across(bond.Step.X) select (i, j))
            {
                var corners = bond.Lay(i, j);
                if (corners.Length == 0)
                    continue;

                var middle = corners.Aggregate(Vector2.Add) / corners.Length;

                // A border frays within one kind of paving, and is covered whole by the next kind.
                var fray = 1.6f * ArtSpace.Chance(j, i) - .4f;
                var top = layers.FindLast(paint => paint.Depth(middle) > (paint.Kind == bond.Kind ? fray : .3f));
                if (top?.Kind == bond.Kind && !rings.Exists(paint => paint.Depth(middle) > UnderRings) && Shore.IsSolid(middle))
                    yield return Weathered(corners, height, top, bond.Share(i, j));
            }
        }
    }

    IEnumerable<Stone> Rings(GroundPaint paint)
    {
        const int MiddleCorners = 12;
        var outline = Enumerable.Range(0, MiddleCorners).Select(k => Round(paint, (float)k / MiddleCorners, 1));
        yield return Weathered([.. outline], 0, paint, ArtSpace.Chance(0, 1));

        for (var j = 1; j < paint.Radius; j++)
        {
            var count = 6 + 4 * j;
            for (var i = 0; i < count; i++)
            {
                var from = (i + ArtSpace.Chance(j, 0)) / count;
                var (half, to) = (from + .5f / count, from + 1f / count);
                Vector2[] corners =
                [
                    Round(paint, from, j + 1), Round(paint, half, j + 1), Round(paint, to, j + 1),
                    Round(paint, to, j), Round(paint, half, j), Round(paint, from, j),
                ];
                yield return Weathered(corners, 0, paint, ArtSpace.Chance(i, j + 1));
            }
        }
    }

    static IEnumerable<Stone> Inlay(GroundPaint paint)
    {
        var (inner, outer) = (paint.Radius - paint.Band, paint.Radius + paint.Band);
        for (var i = 0; i < InlayPieces; i++)
        {
            if (i % 6 == 0)
                continue;

            var (from, to) = ((float)i / InlayPieces, (i + 1f) / InlayPieces);
            Vector2[] corners =
                [Round(paint, from, outer), Round(paint, to, outer), Round(paint, to, inner), Round(paint, from, inner)];
            yield return new Stone(corners, InlayHeight, i % 2 == 0 ? paint.First : paint.Second);
        }
    }

    static Vector2 Round(GroundPaint paint, float turns, float radius) => paint.From + Maths.Heading(360 * turns).XZ() * radius;

    static Stone Weathered(Vector2[] corners, float height, GroundPaint paint, float chance)
    {
        var stone = new Stone(corners, height, paint.First) { Bevel = float.Lerp(.05f, .09f, chance) };
        var mossiness = .25f * Maths.SmoothStep(.6f, 1, GroundPaint.Wave(stone.Middle));
        return stone with { Colour = Swatch.OfLight(Vector3.Lerp(paint.Mix(chance), paint.Moss, mossiness)) };
    }
}
