/*
 * Tune turns cut-off and resonance into coefficients, and Pass splits each sample by them,
 * carrying two states over to the next.
 */
namespace Engine;

/// <summary>A state-variable filter of two poles that stays stable while its cut-off sweeps.</summary>
struct Filter
{
    const float HighestCutOff = Sound.SampleRate * 0.45f;

    float gain;
    float damping;
    float scale;
    float bandState;
    float lowState;

    public Filter(float hertz, float resonance) => Tune(hertz, resonance);

    /// <summary>
    /// Keeps both states, so a sweep can retune between samples without restarting the filter.
    /// </summary>
    public void Tune(float hertz, float resonance)
    {
        // The tangent grows without bound towards half the sample rate; the cap holds gain near
        // 6.3.
        gain = MathF.Tan(MathF.PI * MathF.Min(hertz, HighestCutOff) / Sound.SampleRate);
        damping = 1 / resonance;
        scale = 1 / (1 + gain * (gain + damping));
    }

    public (float Low, float Band, float High) Pass(float sample)
    {
        var high = (sample - (damping + gain) * bandState - lowState) * scale;
        var band = gain * high + bandState;
        var low = gain * band + lowState;
        // Equals twice the new band less the old state.
        bandState = gain * high + band;
        lowState = gain * band + low;
        return (low, band, high);
    }
}
