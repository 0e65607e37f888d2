using System.Text;
using static System.FormattableString;

namespace Engine;

/// <summary>Draws a map from above as an SVG that reads at a glance: ground, paving and what is in the way. +z is up.</summary>
public sealed class MapChart
{
    // Paving is lit by the sun in the world, and must stand out from the soil on the chart as well.
    const float PavingLift = .3f;

    readonly StringBuilder drawing = new();
    readonly float metres;
    readonly int units;

    /// <param name="metres">The side of the square that is shown, round the origin.</param>
    /// <param name="units">The side of the picture.</param>
    public MapChart(MapPlan plan, float metres, int units)
    {
        (this.metres, this.units) = (metres, units);
        drawing.Append($"<clipPath id='ground'>{string.Concat(plan.Areas.Select(area => Outline(area.Shape, "")))}</clipPath>");
        drawing.Append("<g clip-path='url(#ground)' fill='none' stroke-linecap='round'>");
        var layers = plan.Paints.Where(paint => paint.Kind != PaintKind.Inlay)
            .OrderBy(paint => paint.Kind is PaintKind.Water or PaintKind.Hole ? PaintKind.Soil : paint.Kind);
        foreach (var paint in layers)
            AddPaint(paint);

        drawing.Append("</g>");
    }

    public void Add(MapShape shape, Color colour) =>
        drawing.Append(Outline(shape, Invariant($"fill='#{colour.ToHex()}' opacity='{colour.A:0.##}'")));

    public override string ToString() => Invariant(
        $"<svg xmlns='http://www.w3.org/2000/svg' width='{units}' height='{units}' viewBox='{-metres / 2} {-metres / 2} {metres} {metres}'>{drawing}</svg>");

    static string Outline(MapShape shape, string style) => shape.Radius > 0
        ? Invariant($"<circle cx='{shape.Place.X:0.#}' cy='{-shape.Place.Z:0.#}' r='{shape.Radius:0.#}' {style}/>")
        : Invariant($"<rect x='{-shape.Size.X / 2:0.#}' y='{-shape.Size.Y / 2:0.#}' width='{shape.Size.X:0.#}' height='{shape.Size.Y:0.#}' ")
            + Invariant($"transform='translate({shape.Place.X:0.#} {-shape.Place.Z:0.#}) rotate({shape.Yaw:0.#})' {style}/>");

    void AddPaint(GroundPaint paint)
    {
        var colour = Color.Lerp(paint.First.Color, paint.Second.Color, .5f);
        if (paint.IsPaving)
            colour = Color.Lerp(colour, Palette.Find("dust").Color, PavingLift);

        var (from, to) = (ArtSpace.ToWorld(paint.From.OnGround()), ArtSpace.ToWorld(paint.To.OnGround()));
        var stroke = Invariant($"stroke='#{colour.ToHex()}' stroke-width='{2 * paint.Radius:0.#}'");
        if (paint.Circle > 0)
            drawing.Append(Outline(new MapShape { Place = from, Radius = paint.Circle }, stroke));
        else if (from == to)
            Add(new MapShape { Place = from, Radius = MathF.Min(paint.Radius, metres) }, colour);
        else
            drawing.Append(Invariant($"<path d='M{from.X:0.#} {-from.Z:0.#}L{to.X:0.#} {-to.Z:0.#}' {stroke}/>"));
    }
}
