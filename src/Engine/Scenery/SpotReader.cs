namespace Engine;

/// <summary>Reads where on a map the things of one line stand: a place or a pattern of places, and options for all of them.</summary>
/// <param name="frame">What the line's places are measured from.</param>
/// <param name="facing">The turn of the whole map, which is that of whatever stands upright.</param>
/// <param name="bed">Whether something can be scattered at a place of the map.</param>
sealed class SpotReader(WordLine line, Spot frame, float facing, Predicate<Vector2> bed)
{
    /// <param name="style">Changed by the options that are not about the places.</param>
    public List<Spot> Read(ref ModelStyle style)
    {
        var spots = ReadPattern();
        var (isMirrored, isUpright) = (false, false);
        while (line.HasMore)
        {
            switch (line.Word())
            {
                case "mirror":
                    isMirrored = true;
                    break;
                case "upright":
                    isUpright = true;
                    break;
                case "round":
                    spots = Round(spots, line.Whole(1));
                    break;
                case var option when Spot.IsOption(option):
                    var amount = line.Number();
                    spots = spots.ConvertAll(spot => spot.With(option, amount));
                    break;
                case var option:
                    style = style.With(option, line);
                    break;
            }
        }

        if (isMirrored)
            spots = [.. spots, .. spots.Select(spot => spot.Mirrored)];

        return spots.ConvertAll(spot => isUpright ? frame.Carry(spot) with { Turn = facing } : frame.Carry(spot));
    }

    /// <summary>So many copies of each, turned evenly about the middle.</summary>
    static List<Spot> Round(List<Spot> spots, int copies) =>
        [.. Enumerable.Range(0, copies).SelectMany(i => spots.Select(new Spot(Vector2.Zero, 360f * i / copies).Carry))];

    List<Spot> ReadPattern() => line.NumberFollows ? [new Spot(line.Pair())] : line.Word() switch
    {
        "polar" => [Spot.Polar(line.Number(), line.Number())],
        "row" => ReadRow(),
        "arc" => ReadArc(),
        "scatter" => ReadScattered(),
        var other => throw line.Unknown(other),
    };

    /// <summary>Evenly along a line, each with its x axis along it, as the pieces of a wall.</summary>
    List<Spot> ReadRow()
    {
        var (count, from, to) = (line.Whole(1), line.Pair(), line.Pair());
        var turn = Maths.YawOf((to - from).OnGround()) - 90;
        return [.. Enumerable.Range(0, count).Select(i => new Spot(Vector2.Lerp(from, to, (i + .5f) / count), turn))];
    }

    /// <summary>Evenly along a part of a circle, each facing its middle.</summary>
    List<Spot> ReadArc()
    {
        var (count, radius, yaws) = (line.Whole(1), line.Number(), line.Pair());
        return [.. Enumerable.Range(0, count).Select(i => Spot.Polar(radius, float.Lerp(yaws.X, yaws.Y, (i + .5f) / count)))];
    }

    List<Spot> ReadScattered()
    {
        var (count, radii) = (line.Whole(1), line.Pair());
        var middle = line.Take("around") ? line.Pair() : Vector2.Zero;
        var onMap = frame.Carry(middle);
        var spots = new List<Spot>();
        for (var i = 0; i < count; i++)
        {
            // The middle is part of the seed, or all groves of one size would be twins.
            var seed = i + (double)onMap.X + 7.0 * onMap.Y;
            var distance = float.Lerp(radii.X, radii.Y, ArtSpace.Chance(seed, count + 1));
            var at = middle + Maths.Heading(360 * ArtSpace.Chance(seed, count)).XZ() * distance;
            if (bed(frame.Carry(at)))
                spots.Add(new Spot(at, 360 * ArtSpace.Chance(seed, 2), .75f + .5f * ArtSpace.Chance(seed, 3)));
        }

        return spots;
    }
}
