namespace Engine;

/// <summary>Adds up the running sounds. <see cref="Mix"/> is called on the sound card's thread.</summary>
sealed class Mixer
{
    readonly Lock gate = new();
    readonly List<Playing> running = [];
    readonly Limiter limiter = new();

    public static Vector2 At(short[] samples, int frame) => new Vector2(samples[frame * 2], samples[frame * 2 + 1]) / short.MaxValue;

    public void Add(Playing playing)
    {
        lock (gate)
            running.Add(playing);
    }

    /// <summary>Fills the next stretch of the output, a left and a right sample to each frame.</summary>
    public void Mix(Span<Vector2> output)
    {
        output.Clear();
        lock (gate)
        {
            for (var index = running.Count - 1; index >= 0; index--)
            {
                // Asked first, so that a sound that is stopped during this stretch still fades out in the next.
                var isOver = running[index].HasEnded;
                Add(running[index], output);
                if (isOver)
                    running.RemoveAt(index);
            }
        }

        limiter.Apply(output);
    }

    static void Add(Playing playing, Span<Vector2> output)
    {
        // A sound that is still being synthesised begins as soon as it is ready.
        if (playing.Samples is not { IsCompletedSuccessfully: true, Result: var samples })
            return;

        var runs = playing.IsPlaying && !Audio.Paused;
        var target = runs ? playing.Gain : Vector2.Zero;
        var gain = playing.Heard ?? target;
        playing.Heard = target;
        if (gain != Vector2.Zero || target != Vector2.Zero)
        {
            var glide = (target - gain) / output.Length;
            var frames = samples.Length / 2;
            var cursor = playing.Position * Sound.SampleRate;
            var loop = playing.Loop;
            for (var index = 0; index < output.Length && (loop || cursor < frames - 1); index++)
            {
                var whole = (int)cursor;
                var sample = Vector2.Lerp(At(samples, whole % frames), At(samples, (whole + 1) % frames), (float)(cursor - whole));
                output[index] += sample * gain;
                gain += glide;
                cursor += playing.Pitch;
            }
        }

        if (runs)
            playing.Advance((double)output.Length / Sound.SampleRate);
    }
}
