/// <summary>The shape of a flight: how far along the straight line it is at each moment, and how far beside it.</summary>
public readonly record struct UICurveSet(float duration, Curve? curve_default, Curve? curve_x, Curve? curve_y, Curve? curve_z = null)
{
    /// <summary>The fixed steps that a flight takes.</summary>
    public int Steps => Math.Max(1, (int)MathF.Round(duration / Time.Step));

    public Vector3 PlaceAt(Vector3 from, Vector3 to, float progress) =>
        Vector3.Lerp(from, to, curve_default?.At(progress) ?? progress)
        + new Vector3(curve_x?.At(progress) ?? 0, curve_y?.At(progress) ?? 0, curve_z?.At(progress) ?? 0);
}
