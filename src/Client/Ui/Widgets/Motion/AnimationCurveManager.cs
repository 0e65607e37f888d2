/// <summary>The bows on which coins and other icons fly to their counters.</summary>
public sealed class AnimationCurveManager : SingletonBehaviour<AnimationCurveManager>
{
    const float FlightSeconds = 0.6f;
    const int CurveKeys = 16;

    /// <summary>How far each bow swings out, in units of the screen: to all sides, so that a handful of coins scatters.</summary>
    static readonly Vector2[] Swings = [new(-90, -40), new(80, -60), new(-50, 70), new(60, 50), new(-20, -90), new(110, 10)];

    public UICurveSet[] uIEffectToDestinations { get; set; } = Array.ConvertAll(Swings, Bow);

    /// <summary>Any of the bows; null when there is none.</summary>
    public UICurveSet? Pick() =>
        uIEffectToDestinations.Length > 0 ? uIEffectToDestinations[Rand.Range(0, uIEffectToDestinations.Length)] : null;

    // It bursts out early and is then drawn in faster and faster.
    static UICurveSet Bow(Vector2 swing) => new(
        FlightSeconds, Sampled(time => Ease.InCubic.Apply(time)), Sampled(time => swing.X * Burst(time)),
        Sampled(time => swing.Y * Burst(time)));

    static float Burst(float time) => float.SinPi(Ease.OutQuad.Apply(time));

    static Curve Sampled(Func<float, float> shape) => new(
        [.. Enumerable.Range(0, CurveKeys + 1).Select(key => key / (float)CurveKeys).Select(time => new Vector2(time, shape(time)))]);
}
