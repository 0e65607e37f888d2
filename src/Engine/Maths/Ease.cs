/*
 * Turns a share of time into a share of the way. Apply chooses by numeric range, Shape splits a
 * member into family and form, and In supplies the family's ease-in, from which the other forms
 * are mirrored. Ranges and remainders rest on the enum's order, so a member put in between breaks
 * the arithmetic as well as stored numbers.
 */
namespace Engine;

/// <summary>How a motion spreads over its time. Content stores these numbers: the order is fixed.</summary>
public enum Ease
{
    Linear,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuart,
    OutQuart,
    InOutQuart,
    InQuint,
    OutQuint,
    InOutQuint,
    InSine,
    OutSine,
    InOutSine,
    InExpo,
    OutExpo,
    InOutExpo,
    InCirc,
    OutCirc,
    InOutCirc,
    /// <summary>
    /// It has a single form, so the groups of three start afresh at InBounce.
    /// </summary>
    Spring,
    InBounce,
    OutBounce,
    InOutBounce,
    InBack,
    OutBack,
    InOutBack,
    InElastic,
    OutElastic,
    InOutElastic,
}

/// <summary>The curves behind <see cref="Ease"/>.</summary>
public static class Easing
{
    /// <summary>
    /// Makes Back dip about 0.1 below its start. InOut halves heights, so InOutBack takes a larger
    /// value to keep that depth.
    /// </summary>
    const float Overshoot = 1.70158f;
    const float ElasticPeriod = 0.3f;

    /// <summary>The share of the way after a share of the time; back, elastic and spring leave 0 to 1 on the way.</summary>
    public static float Apply(this Ease ease, float time) => ease switch
    {
        Ease.Spring => Spring(Maths.Clamp01(time)),
        Ease.InOutBack => InOut(static t => Back(t, Overshoot * 1.525f), time),
        >= Ease.InQuad and <= Ease.InOutCirc => Shape(ease, ease - Ease.InQuad, time),
        >= Ease.InBounce and <= Ease.InOutElastic => Shape(ease, ease - Ease.InBounce, time),
        _ => Maths.Clamp01(time),
    };

    public static float Apply(this Ease ease, float from, float to, float time) => float.Lerp(from, to, ease.Apply(time));

    // Each family comes as in, out and in-out; the last two are the first one mirrored.
    static float Shape(Ease ease, int offset, float time)
    {
        // OutCubic is 5, its offset 4 and its form 1, so 5 - 1 finds InCubic.
        var form = offset % 3;
        var easeIn = In(ease - form);
        return form switch
        {
            0 => easeIn(time),
            1 => 1 - easeIn(1 - time),
            _ => InOut(easeIn, time),
        };
    }

    static Func<float, float> In(Ease family) => family switch
    {
        Ease.InQuad => static t => t * t,
        Ease.InCubic => static t => t * t * t,
        Ease.InQuart => static t => t * t * t * t,
        Ease.InQuint => static t => t * t * t * t * t,
        Ease.InSine => static t => 1 - float.CosPi(t / 2),
        Ease.InExpo => static t => float.Exp2(10 * (t - 1)),
        Ease.InCirc => static t => 1 - MathF.Sqrt(MathF.Max(0, 1 - (t * t))),
        Ease.InBounce => static t => 1 - Bounce(1 - t),
        Ease.InBack => static t => Back(t, Overshoot),
        _ => Elastic,
    };

    /// <summary>
    /// The halves meet at 0.5 because each ease-in ends at 1. InOutQuad at 0.75 gives 1 - 0.25 / 2
    /// = 0.875.
    /// </summary>
    static float InOut(Func<float, float> easeIn, float t) => t < 0.5f ? easeIn(2 * t) / 2 : 1 - (easeIn(2 - (2 * t)) / 2);

    static float Back(float t, float overshoot) => t * t * (((overshoot + 1) * t) - overshoot);

    /// <summary>
    /// The formula gives about -0.0005 at 0, so the ends are returned exactly.
    /// </summary>
    static float Elastic(float t) =>
        t is 0 or 1 ? t : -float.Exp2(10 * (t - 1)) * float.SinPi((t - 1 - (ElasticPeriod / 4)) * 2 / ElasticPeriod);

    static float Bounce(float t)
    {
        // Four parabolas meet at height 1, where scaled time is 1, 2 and 2.5. At t = 0.5 it is
        // 1.375, giving 0.015625 + 0.75.
        var (apex, height) = (t * 2.75f) switch
        {
            < 1 => (0, 0),
            < 2 => (1.5f, 0.75f),
            < 2.5f => (2.25f, 0.9375f),
            _ => (2.625f, 0.984375f),
        };

        var fromApex = (t * 2.75f) - apex;
        return (fromApex * fromApex) + height;
    }

    /// <summary>
    /// Needs t within 0 to 1, as Pow of a negative base gives NaN here. At 1 the swing vanishes and
    /// the last factor is 1, so it ends on target.
    /// </summary>
    static float Spring(float t) =>
        ((float.SinPi(t * (0.2f + (2.5f * t * t * t))) * MathF.Pow(1 - t, 2.2f)) + t) * (1 + (1.2f * (1 - t)));
}
