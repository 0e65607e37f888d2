namespace Engine;

/// <summary>Turns the whole mix down for as long as it would clip. Bending the peaks instead would be heard as crackling.</summary>
sealed class Limiter
{
    /// <summary>A decibel below full scale, which leaves the sound card room to change the rate.</summary>
    const float Ceiling = 0.89f;

    // The share of the way to the wanted gain that one frame goes: down in half a millisecond, up in a fifth of a second.
    const float Attack = 1 / (0.0005f * Sound.SampleRate);
    const float Release = 1 / (0.2f * Sound.SampleRate);

    float gain = 1;

    public void Apply(Span<Vector2> stretch)
    {
        // Knowing the stretch's peak beforehand, the gain is mostly down by the time it comes.
        var wanted = 1f;
        foreach (var frame in stretch)
            wanted = MathF.Min(wanted, HighestGain(frame));

        foreach (ref var frame in stretch)
        {
            gain = MathF.Min(float.Lerp(gain, wanted, wanted < gain ? Attack : Release), HighestGain(frame));
            frame *= gain;
        }
    }

    static float HighestGain(Vector2 frame) => Ceiling / MathF.Max(Ceiling, MathF.Max(MathF.Abs(frame.X), MathF.Abs(frame.Y)));
}
