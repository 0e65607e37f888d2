namespace Engine;

/// <summary>Measures a sound as the ear does, which hears little of a rumble and more than there is around 3 kHz.</summary>
static class Loudness
{
    /// <summary>The seconds over which the ear judges.</summary>
    const float Moment = 0.1f;

    const float RumbleHertz = 140;
    const float KeenestHertz = 3200;
    const float Keenness = 0.7f;
    const float Resonance = 0.707f;

    /// <summary>The root mean square of its loudest moment.</summary>
    public static float Of(ReadOnlySpan<Vector2> sound)
    {
        var (rumble, keen) = (new Filter(RumbleHertz, Resonance), new Filter(KeenestHertz, Resonance));
        var window = new float[Synthesiser.Frames(Moment)];
        var (energy, loudest) = (0d, 0d);
        for (var index = 0; index < sound.Length; index++)
        {
            var heard = rumble.Pass((sound[index].X + sound[index].Y) / 2).High;
            heard += Keenness * keen.Pass(heard).Band;

            ref var oldest = ref window[index % window.Length];
            energy -= oldest;
            energy += oldest = heard * heard;
            loudest = Math.Max(loudest, energy);
        }

        return (float)Math.Sqrt(loudest / window.Length);
    }
}
