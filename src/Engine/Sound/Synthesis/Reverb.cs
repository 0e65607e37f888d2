namespace Engine;

/// <summary>The room around a sound: echoes of unrelated lengths, dulled on each round, then smeared.</summary>
static class Reverb
{
    /// <summary>In samples. Primes, so that no two echoes keep falling together and ring.</summary>
    static readonly int[] Echoes = [1087, 1201, 1307, 1433, 1559, 1693];
    static readonly int[] Smears = [211, 347, 523];

    /// <summary>The right ear's echoes are this much longer, which is all that makes the room wide.</summary>
    const int Spread = 34;

    const float Dullness = 0.35f;
    const float Smearing = 0.6f;

    /// <summary>Deep notes stay dry: their echoes would only muddy the rest.</summary>
    const float LowestHertz = 220;

    /// <summary>Keeps a dying echo from reaching numbers so small that the processor slows down on them.</summary>
    const float Floor = 1e-12f;

    /// <param name="sound">Has the room added to it.</param>
    /// <param name="amount">0 to 1.</param>
    /// <param name="ring">Seconds in which the echoes fall by 60 decibels.</param>
    public static void Add(Span<Vector2> sound, float amount, float ring)
    {
        var source = new float[sound.Length];
        var filter = new Filter(LowestHertz, resonance: 0.7f);
        for (var index = 0; index < sound.Length; index++)
            source[index] = filter.Pass((sound[index].X + sound[index].Y) / 2 + (index % 2 - 0.5f) * Floor).High + Floor;

        var left = Room(source, ring, 0);
        var right = Room(source, ring, Spread);
        var gain = amount / MathF.Sqrt(Echoes.Length);
        for (var index = 0; index < sound.Length; index++)
            sound[index] += new Vector2(left[index], right[index]) * gain;
    }

    static float[] Room(float[] source, float ring, int spread)
    {
        var wet = new float[source.Length];
        foreach (var echo in Echoes)
        {
            var line = new float[echo + spread];
            var feedback = MathF.Pow(0.001f, line.Length / (ring * Sound.SampleRate));
            var dulled = 0f;
            for (int index = 0, place = 0; index < wet.Length; index++, place = place + 1 == line.Length ? 0 : place + 1)
            {
                wet[index] += line[place];
                dulled = line[place] + (dulled - line[place]) * Dullness;
                line[place] = source[index] + dulled * feedback;
            }
        }

        foreach (var smear in Smears)
        {
            var line = new float[smear + spread];
            for (int index = 0, place = 0; index < wet.Length; index++, place = place + 1 == line.Length ? 0 : place + 1)
            {
                var stored = wet[index] + line[place] * Smearing;
                wet[index] = line[place] - stored * Smearing;
                line[place] = stored;
            }
        }

        return wet;
    }
}
