/*
 * Turns the text of a map into a MapPlan in one pass, each line acting on what the lines before it
 * have set up. ReadText stores the indented lines of pieces and hands other lines to ReadLine,
 * whose first word picks the branch. Lines that place things get their spots from ReadSpots,
 * relative to the top frame; UsePiece pushes a frame per spot and runs the stored lines through
 * ReadLine again. Order matters: swaps, recolours, solids and clearings touch only what is read
 * after them, and scattering heeds only the paints read so far.
 */
namespace Engine;

/// <summary>Reads the text of a map; <c>content/maps/README.md</c> describes it.</summary>
sealed class MapReader
{
    /// <summary>Props stand this far in the ground, so that none hovers over the lower soil.</summary>
    const float Sunk = .04f;

    /// <summary>Scattered props may stand this far inside the edge of paving.</summary>
    const float PavingFringe = 1;

    /// <summary>Metres kept free of scattered props around a mark, and around something solid.</summary>
    const float MarkRoom = 2.2f;
    const float SolidRoom = .4f;

    /// <summary>Metres kept between the water's edge and what is scattered on either side.</summary>
    const float OffShore = .5f;

    const int DeepestPiece = 8;

    readonly MapPlan plan = new();
    readonly List<(Vector2 Middle, float Radius)> clearings = [];
    readonly Dictionary<string, List<WordLine>> pieces = [];
    readonly Dictionary<string, MapSolid> solidModels = [];
    /// <summary>
    /// The bottom spot is the map's own, which "facing" replaces; a piece in use lays its spot on
    /// top while its lines are read.
    /// </summary>
    readonly Stack<Spot> frames = new([new Spot(Vector2.Zero)]);
    readonly Dictionary<string, string> swaps = [];
    readonly HashSet<string> floating = [];
    readonly HashSet<string> lying = [];
    ModelStyle climate = ModelStyle.Plain;

    /// <summary>The spot that the lines being read stand on: the map's middle, or that of a piece.</summary>
    Spot Frame => frames.Peek();

    public static MapPlan Read(string text, string file)
    {
        var reader = new MapReader();
        reader.ReadText(text, file);
        return reader.plan;
    }

    /// <summary>
    /// Sets either the radius or the size and leaves the other zero, which is how a MapShape tells
    /// a disc from a rectangle.
    /// </summary>
    static MapShape ReadShape(WordLine line) => line.Word() switch
    {
        "disc" => new MapShape { Radius = line.Number() },
        "box" => new MapShape { Size = line.Pair() },
        var other => throw line.Unknown(other),
    };

    static MapShape Put(MapShape shape, Spot spot) =>
        new(spot.Place.Flat(), spot.WorldYaw, shape.Size * spot.Size, shape.Radius * spot.Size);

    void ReadText(string text, string file)
    {
        List<WordLine>? piece = null;
        foreach (var line in WordLine.Split(text, file))
        {
            // Lines of a piece are kept unread, so they take effect only on use, with the climate,
            // swaps and clearings of that moment. The first line without an indent ends the piece.
            if (piece is not null && line.Indent > 0)
            {
                piece.Add(line);
                continue;
            }

            piece = line.Take("piece") ? pieces[line.Word()] = [] : null;
            if (piece is null)
                ReadLine(line);
        }
    }

    void ReadLine(WordLine line)
    {
        var keyword = line.Word();
        switch (keyword)
        {
            case "size":
                plan.Size = line.Whole(1, 1000);
                break;
            case "facing":
                frames.Clear();
                frames.Push(new Spot(Vector2.Zero, line.Number()));
                break;
            case "include":
                // The same reader goes on with the other file, so its pieces, swaps and recolours
                // still hold after the include.
                var file = Assets.Locate(line.Word(), [".pieces"], MapPlan.Folder)
                    ?? throw line.Error("there is no such file of pieces");
                ReadText(file.ReadText(), file.FileName);
                break;
            case "use":
                UsePiece(line);
                break;
            case "paint":
                var paint = GroundPaint.Read(line, climate, swaps);
                // Only the two ends are carried into the frame; the radius stays as read. A paint
                // without a shape still covers everything, since its radius is 1e6.
                plan.Paints.Add(paint with { From = Frame.Carry(paint.From), To = Frame.Carry(paint.To) });
                break;
            case "recolour":
                climate = climate.Recoloured(line);
                break;
            case "swap":
                swaps[line.Word()] = line.Word();
                break;
            case "afloat":
                floating.Add(line.Word());
                break;
            case "underfoot":
                lying.Add(line.Word());
                break;
            case "clear":
                clearings.Add((Frame.Carry(line.Pair()), line.Number()));
                break;
            case "solid":
                // Must come before the props it concerns, because ReadProps looks the model up
                // while it places them.
                solidModels[line.Word()] = new MapSolid(ReadShape(line), line.Take("opaque"));
                break;
            case "fence":
                var fence = ReadShape(line);
                plan.SolidList.AddRange(ReadSpots(line, out _).Select(spot => new MapSolid(Put(fence, spot), IsOpaque: false)));
                break;
            case "area":
                var (bits, area) = (line.Whole(0, byte.MaxValue), ReadShape(line));
                plan.AreaList.AddRange(ReadSpots(line, out _).Select(spot => new MapArea(Put(area, spot), bits)));
                break;
            case "effect":
                ReadEffect(line);
                break;
            case ['@', .. var name]:
                ReadMarks(name, line);
                break;
            default:
                // Light settings are tried first; a keyword that is none of them is taken for the
                // name of a model.
                if (plan.Lighting.With(keyword, line) is { } lighting)
                    plan.Lighting = lighting;
                else
                    ReadProps(keyword, line);

                break;
        }

        line.End();
    }

    void UsePiece(WordLine line)
    {
        var name = line.Word();
        var lines = pieces.GetValueOrDefault(name) ?? throw line.Unknown(name);
        // The map's own frame counts too, so eight uses may nest and the ninth throws. Without a
        // limit, a piece that uses itself would recurse until the stack overflows.
        if (frames.Count > DeepestPiece)
            throw line.Error($"the piece '{name}' uses itself");

        foreach (var spot in ReadSpots(line, out _))
        {
            frames.Push(spot);
            // Reading a line uses up its words, so each spot needs the lines afresh.
            lines.ForEach(inner => ReadLine(inner.Anew()));
            frames.Pop();
        }
    }

    void ReadMarks(string name, WordLine line)
    {
        var values = new List<float>();
        while (line.Peek.StartsWith('='))
            values.Add(line.ToNumber(line.Word()[1..]));

        foreach (var spot in ReadSpots(line, out _))
        {
            plan.MarkList.Add(new MapMark(name, spot.Place.Flat(), spot.WorldYaw, values));
            // All spots of this line are chosen by now, so the clearing affects only later
            // scattering.
            clearings.Add((spot.At, MarkRoom));
        }
    }

    void ReadEffect(WordLine line)
    {
        var name = line.Word();
        var recipe = EffectRecipe.Find(name) ?? throw line.Unknown(name);
        foreach (var spot in ReadSpots(line, out _, Bed(name)))
            plan.Effects.Add(new MapEffect(recipe, spot.Place, spot.WorldYaw, spot.Size, Particles.NoTeam));
    }

    void ReadProps(string name, WordLine line)
    {
        var drawn = swaps.GetValueOrDefault(name, name);
        var model = Model.Load(drawn) ?? throw line.Unknown(drawn);
        // Has to be asked before ReadSpots takes the word.
        var isScattered = line.Peek == "scatter";
        var spots = ReadSpots(line, out var style, Bed(name));
        var order = new MeshOrder(drawn) { Style = style };
        foreach (var spot in spots)
        {
            var prop = new MapProp(order, spot.Place - Vector3.UnitY * Sunk, spot.WorldYaw, spot.Size) { IsScattered = isScattered };
            plan.PropList.Add(prop);
            foreach (var lamp in model.Lamps)
                AddHalo(lamp, prop);

            // Solids, like "afloat" and "underfoot", go by the name as written, not by the model
            // that a swap draws instead.
            if (solidModels.TryGetValue(name, out var solid))
                AddSolid(solid with { Shape = Put(solid.Shape, spot) }, spot);
        }
    }

    void AddSolid(MapSolid solid, Spot spot)
    {
        plan.SolidList.Add(solid);
        var size = solid.Shape.Size;
        var half = MathF.Max(solid.Shape.Radius, MathF.Min(size.X, size.Y) / 2);
        // A box longer in x than in y gets three discs along its length, any other shape one in
        // the middle. A box of 3 by 1 has discs at -1, 0 and 1, each with a radius of .5 + .4 =
        // .9.
        foreach (var side in (ReadOnlySpan<float>)(size.X > size.Y ? [-1, 0, 1] : [0]))
            clearings.Add((spot.Carry(new Vector2(side * size.X / 3, 0)), half + SolidRoom));
    }

    void AddHalo(ModelLamp lamp, MapProp prop)
    {
        if (EffectRecipe.Find("halo") is { } halo)
        {
            // The lamp's colour is looked up in the prop's own style, so a recoloured prop has a
            // halo to match.
            var colour = prop.Order.Style.Resolve(lamp.Colour).Color;
            plan.Effects.Add(new MapEffect(halo, Vector3.Transform(lamp.Place, prop.Matrix), 0, lamp.Range, colour));
        }
    }

    /// <summary>Whether a model can be scattered at a place.</summary>
    Predicate<Vector2> Bed(string model)
    {
        // Made anew for each line, since paints read in the meantime may have added water. Depth
        // is positive in water: at .3 a spot suits neither floating nor standing models, as both
        // keep .5 from the edge.
        var shore = new Shore(plan.Paints);
        if (floating.Contains(model))
            return at => shore.DepthAt(at) > OffShore && IsFree(at);

        var isLying = lying.Contains(model);
        // What lies underfoot may be strewn over clearings, but not over paving.
        return at => shore.DepthAt(at) < -OffShore && (isLying ? !IsPaved(at) : IsFree(at));
    }

    List<Spot> ReadSpots(WordLine line, out ModelStyle style, Predicate<Vector2>? bed = null)
    {
        style = climate;
        // A stack lists its top first, so the last frame is the map's own, and its turn is passed
        // even inside a piece.
        return new SpotReader(line, Frame, frames.Last().Turn, bed ?? IsFree).Read(ref style);
    }

    bool IsFree(Vector2 at) =>
        !clearings.Exists(clearing => Vector2.Distance(at, clearing.Middle) < clearing.Radius) && !IsPaved(at);

    /// <summary>
    /// On a paved disc with a radius of 5, only points nearer than 4 to the middle count as paved.
    /// </summary>
    bool IsPaved(Vector2 at) => plan.Paints.Exists(paint => paint.IsPaving && paint.Depth(at) > PavingFringe);
}
