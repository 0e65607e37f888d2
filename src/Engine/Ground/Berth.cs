namespace Engine;

/// <summary>
/// The ground round a walker that the middle of another keeps clear of. It is an oval, longer to the north and south: so whoever
/// presses on from there slides round to his side, where neither hides the other from a camera in the south.
/// </summary>
/// <param name="Reach">Metres from its middle to its rim, east and north.</param>
readonly record struct Berth(Vector2 Middle, Vector2 Reach)
{
    /// <summary>Makes the oval a circle as wide: by this, what lies to the north or south comes closer.</summary>
    public Vector2 Squeeze => new(1, Reach.X / Reach.Y);

    /// <summary>What is left of it in a narrow place, where nobody could pass otherwise.</summary>
    public Berth Narrowed => this with { Reach = new Vector2(Reach.X) };

    /// <summary>What somebody leaves to a walker. The lesser elbowroom of the two is enough for both.</summary>
    public static Berth Round(Walker walker, float radius, Vector2 elbowroom)
    {
        var print = walker.Footprint;
        return new(print.Middle, new Vector2(radius + print.Max.X - print.Middle.X) + Vector2.Min(elbowroom, walker.Elbowroom));
    }

    /// <summary>How far a point lies outside, negative inside, and the direction that leads away; exact near the rim.</summary>
    public float Distance(Vector2 point, out Vector2 outward)
    {
        var scaled = (point - Middle) / Reach;
        var (share, slope) = (scaled.Length(), scaled / Reach);
        var steepness = slope.Length();
        outward = steepness > 0 ? slope / steepness : Vector2.UnitX;
        return steepness > 0 ? share * (share - 1) / steepness : -Reach.X;
    }
}
