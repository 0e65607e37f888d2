namespace Engine;

/// <summary>Makes the samples of one sound. The same recipe always gives the same samples.</summary>
sealed class Synthesiser
{
    /// <summary>One decibel below full scale.</summary>
    const float Ceiling = 0.89f;

    /// <summary>What is slower than this is not heard, but takes up room in the mix and thumps when a sound is cut.</summary>
    const float LowestHertz = 28;

    /// <summary>The share of a room's ring that is kept; the rest is too faint to hear.</summary>
    const float HeardRing = 0.6f;

    const float FadeOut = 0.01f;

    /// <summary>Music repeats its notes many times over, and each is sounded only once.</summary>
    readonly Dictionary<(string Recipe, Manner Manner), Vector2[]> sounded = [];

    public static int Frames(float seconds) => (int)MathF.Round(seconds * Sound.SampleRate);

    public static int FramesOf(Recipe recipe) => recipe.Loop is { } loop ? Frames(loop) : RingingFrames(recipe);

    /// <summary>The gains of left and right for a place between -1 and 1, equally loud wherever it is.</summary>
    public static Vector2 Balance(float pan) => new(MathF.Sqrt(1 - pan), MathF.Sqrt(1 + pan));

    /// <summary>The finished sound, in its room and at its level, left and right in turn.</summary>
    public short[] Master(Recipe recipe)
    {
        var frames = FramesOf(recipe);
        var sound = new Vector2[Math.Max(frames, RingingFrames(recipe))];
        Add(recipe, Manner.Plain, sound);
        if (recipe.Room > 0)
            Reverb.Add(sound, recipe.Room, recipe.Ring);

        RemoveOffset(sound);
        var fade = Math.Min(sound.Length, Frames(FadeOut));
        for (var index = 0; index < fade; index++)
            sound[^(index + 1)] *= (float)index / fade;

        for (var index = frames; index < sound.Length; index++)
            sound[index % frames] += sound[index];

        var gain = GainFor(sound.AsSpan(0, frames), recipe.Level) * short.MaxValue;
        var samples = new short[frames * 2];
        for (var index = 0; index < frames; index++)
        {
            samples[index * 2] = (short)(sound[index].X * gain);
            samples[index * 2 + 1] = (short)(sound[index].Y * gain);
        }

        return samples;
    }

    static int RingingFrames(Recipe recipe) =>
        DryFrames(recipe, Manner.Plain) + Frames(recipe.Room > 0 ? recipe.Ring * HeardRing : 0);

    static int DryFrames(Recipe recipe, Manner manner)
    {
        var frames = 0;
        foreach (var layer in recipe.Layers)
            frames = Math.Max(frames, Frames(layer.At * manner.Stretch) + Frames(layer.Length(manner) * manner.Stretch));

        foreach (var cue in recipe.Cues)
            frames = Math.Max(frames, Frames(cue.At * manner.Stretch) + DryFrames(cue.Recipe, cue.Within(manner)));

        return frames;
    }

    /// <summary>Brings the loudest moment to the level, unless a peak would then pass the ceiling.</summary>
    static float GainFor(ReadOnlySpan<Vector2> sound, float level)
    {
        var peak = 0f;
        foreach (var frame in sound)
            peak = MathF.Max(peak, MathF.Max(MathF.Abs(frame.X), MathF.Abs(frame.Y)));

        return peak > 0 ? MathF.Min(MathF.Pow(10, level / 20) / Loudness.Of(sound), Ceiling / peak) : 0;
    }

    static void RemoveOffset(Span<Vector2> sound)
    {
        var offset = Vector2.Zero;
        foreach (ref var frame in sound)
        {
            frame -= offset;
            offset += frame * (MathF.Tau * LowestHertz / Sound.SampleRate);
        }
    }

    void Add(Recipe recipe, Manner manner, Span<Vector2> output)
    {
        foreach (var (index, layer) in recipe.Layers.Index())
            Oscillator.Play(layer, manner, seed: index + (int)(manner.Note * manner.Pitch), output);

        foreach (var cue in recipe.Cues)
        {
            var part = Part(cue.Recipe, cue.Within(manner));
            var place = output[Frames(cue.At * manner.Stretch)..];
            var gain = Balance(cue.Pan) * cue.Gain;
            for (var index = 0; index < part.Length; index++)
                place[index] += part[index] * gain;
        }
    }

    Vector2[] Part(Recipe recipe, Manner manner)
    {
        if (!sounded.TryGetValue((recipe.Name, manner), out var part))
        {
            sounded[(recipe.Name, manner)] = part = new Vector2[DryFrames(recipe, manner)];
            Add(recipe, manner, part);
        }

        return part;
    }
}
