namespace Engine;

/// <summary>Reads the text of a map; <c>content/maps/README.md</c> describes it.</summary>
sealed class MapReader
{
    /// <summary>Props stand this far in the ground, so that none hovers over the lower soil.</summary>
    const float Sunk = .04f;

    /// <summary>Scattered props may stand this far inside the edge of paving.</summary>
    const float PavingFringe = 1;

    readonly MapPlan plan = new();
    readonly List<(Vector2 Middle, float Radius)> clearings = [];

    public static MapPlan Read(string text, string file)
    {
        var reader = new MapReader();
        foreach (var line in WordLine.Split(text, file))
        {
            if (line.Peek.StartsWith('@'))
            {
                reader.plan.GameLineList.Add(line);
                continue;
            }

            reader.ReadLine(line.Word(), line);
            line.End();
        }

        return reader.plan;
    }

    void ReadLine(string keyword, WordLine line)
    {
        if (plan.Lighting.With(keyword, line) is { } lighting)
            plan.Lighting = lighting;
        else if (keyword == "size")
            plan.Size = line.Whole(1, 1000);
        else if (keyword == "paint")
            plan.Paints.Add(GroundPaint.Read(line));
        else if (keyword == "clear")
            clearings.Add((line.Pair(), line.Number()));
        else if (keyword == "effect")
            ReadEffect(line);
        else
            ReadProps(keyword, line);
    }

    void ReadEffect(WordLine line)
    {
        var name = line.Word();
        var recipe = EffectRecipe.Find(name) ?? throw line.Unknown(name);
        foreach (var spot in ReadSpots(line, out _))
            plan.Effects.Add(new MapEffect(recipe, spot.Place, spot.WorldYaw, spot.Size, Particles.NoTeam));
    }

    void ReadProps(string name, WordLine line)
    {
        var model = Model.Load(name) ?? throw line.Unknown(name);
        var spots = ReadSpots(line, out var style);
        var order = new MeshOrder(name) { Style = style };
        foreach (var spot in spots)
        {
            var prop = new MapProp(order, spot.Place - Vector3.UnitY * Sunk, spot.WorldYaw, spot.Size);
            plan.PropList.Add(prop);
            foreach (var lamp in model.Lamps)
                AddHalo(lamp, prop);
        }
    }

    void AddHalo(ModelLamp lamp, MapProp prop)
    {
        if (EffectRecipe.Find("halo") is { } halo)
        {
            var colour = prop.Order.Style.Resolve(lamp.Colour).Color;
            plan.Effects.Add(new MapEffect(halo, Vector3.Transform(lamp.Place, prop.Matrix), 0, lamp.Range, colour));
        }
    }

    List<Spot> ReadSpots(WordLine line, out ModelStyle style)
    {
        List<Spot> spots = line.Take("scatter") ? Scatter(line) : line.Take("row") ? Row(line) : [new Spot(line.Pair())];
        var isMirrored = false;
        style = ModelStyle.Plain;
        while (line.HasMore)
        {
            var option = line.Word();
            if (option == "mirror")
            {
                isMirrored = true;
            }
            else if (Spot.IsOption(option))
            {
                var amount = line.Number();
                spots = spots.ConvertAll(spot => spot.With(option, amount));
            }
            else
            {
                style = style.With(option, line);
            }
        }

        return isMirrored ? [.. spots, .. spots.Select(spot => spot.Mirrored)] : spots;
    }

    /// <summary>Evenly along a line, each with its x axis along it, as the pieces of a wall.</summary>
    static List<Spot> Row(WordLine line)
    {
        var (count, from, to) = (line.Whole(1), line.Pair(), line.Pair());
        var turn = Maths.YawOf((to - from).OnGround()) - 90;
        return [.. Enumerable.Range(0, count).Select(i => new Spot(Vector2.Lerp(from, to, (i + .5f) / count), turn))];
    }

    List<Spot> Scatter(WordLine line)
    {
        var (count, radii) = (line.Whole(1), line.Pair());
        var middle = line.Take("around") ? line.Pair() : Vector2.Zero;
        var spots = new List<Spot>();
        for (var i = 0; i < count; i++)
        {
            // The middle is part of the seed, or all groves of one size would be twins.
            var seed = i + (double)middle.X + 7.0 * middle.Y;
            var distance = float.Lerp(radii.X, radii.Y, ArtSpace.Chance(seed, count + 1));
            var at = middle + Maths.Heading(360 * ArtSpace.Chance(seed, count)).XZ() * distance;
            if (IsFree(at))
                spots.Add(new Spot(at, 360 * ArtSpace.Chance(seed, 2), .75f + .5f * ArtSpace.Chance(seed, 3)));
        }

        return spots;
    }

    bool IsFree(Vector2 at) => !clearings.Exists(clearing => Vector2.Distance(at, clearing.Middle) < clearing.Radius)
        && !plan.Paints.Exists(paint => paint.Kind is PaintKind.Slabs or PaintKind.Rings && paint.Depth(at) > PavingFringe);
}
