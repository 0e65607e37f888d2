/*
 * Works out the light that CellBuilder bakes into vertices. Of gathers lamps and glooms from
 * placed props, and Near narrows them to a smaller instance without changing the first.
 * CellBuilder then asks LampLight for each vertex, and GroundShade only for stones and soil.
 */
namespace Engine;

/// <summary>What is baked into a map's vertices: the light of its lamps, and the gloom at the foot of tall props.</summary>
sealed class CellLight(CellLight.Lamp[] lamps, CellLight.Gloom[] glooms)
{
    const float LampStrength = 3;
    const float LowestGloomyProp = .7f;
    const float DeepestGloom = .55f;
    const float GloomBeyondProp = 1.2f;

    public readonly record struct Lamp(Vector3 Place, float Range, Vector3 Light);

    public readonly record struct Gloom(Vector2 Place, float Range);

    public static CellLight Of(List<(MapProp Prop, Mesh Mesh)> props)
    {
        var lamps =
            from placed in props
            let prop = placed.Prop
            from lamp in Model.Load(prop.Order.Model)!.Lamps
            select new Lamp(Vector3.Transform(lamp.Place, prop.Matrix), lamp.Range, prop.Order.Style.Resolve(lamp.Colour).Light);

        // Height counts after scaling: a mesh 0.5 high at size 2 reaches 1, above 0.7, and darkens
        // the ground out to 3.2.
        var glooms =
            from placed in props
            where placed.Mesh.Bounds.Max.Y * placed.Prop.Size > LowestGloomyProp
            select new Gloom(placed.Prop.Place.XZ(), placed.Prop.Size + GloomBeyondProp);

        return new CellLight([.. lamps], [.. glooms]);
    }

    /// <summary>Only what can reach within a distance of a place.</summary>
    public CellLight Near(Vector3 place, float distance) => new(
        Array.FindAll(lamps, lamp => Vector2.Distance(lamp.Place.XZ(), place.XZ()) < distance + lamp.Range),
        Array.FindAll(glooms, gloom => Vector2.Distance(gloom.Place, place.XZ()) < distance + gloom.Range));

    /// <summary>
    /// Falls off with the square of nearness, and 0.3 of it ignores facing. At half a lamp's range
    /// a surface facing it gets 0.25 * 3 = 0.75 of its light, one turned away 0.225.
    /// </summary>
    public Vector3 LampLight(Vector3 place, Vector3 normal)
    {
        var sum = Vector3.Zero;
        foreach (var lamp in lamps)
        {
            var toLamp = lamp.Place - place;
            var nearness = 1 - toLamp.Length() / lamp.Range;
            if (nearness > 0)
                sum += lamp.Light * nearness * nearness * (.3f + .7f * MathF.Max(0, Vector3.Dot(normal, toLamp.Normalized())));
        }

        return sum * LampStrength;
    }

    /// <summary>
    /// Glooms do not add up: the lowest ratio of distance to range wins. Starting from 1 leaves
    /// ground beyond all ranges unshaded.
    /// </summary>
    public float GroundShade(Vector3 place)
    {
        var open = 1f;
        foreach (var gloom in glooms)
            open = MathF.Min(open, Vector2.Distance(gloom.Place, place.XZ()) / gloom.Range);

        return float.Lerp(DeepestGloom, 1, Maths.SmoothStep(0, 1, open));
    }
}
