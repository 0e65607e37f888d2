/*
 * Renders one layer of a recipe by adding its samples to a stereo buffer that the caller owns.
 * Play finds the layer's start and runs one oscillator, or three detuned ones side by side. Add
 * walks the frames in blocks, and Sample and Shape make each frame from the pitch, filters and
 * envelope set for its block. The noise and the filters carry state along, so an instance is good
 * for one pass, in order.
 */
namespace Engine;

/// <summary>Sounds one layer once.</summary>
sealed class Oscillator(Layer layer, Manner manner, int seed)
{
    /// <summary>Pitch, filters and envelope are worked out once for so many samples.</summary>
    const int Block = 16;

    /// <summary>How sharply a decay bends: at 5 it is 22 decibels down after half its time.</summary>
    const float Bend = 5;

    /// <summary>
    /// In cycles per sample, where 0.5 is the most that samples can hold.
    /// </summary>
    const float HighestStep = 0.45f;
    const float DetunedWidth = 0.7f;

    readonly Random noise = new(seed);
    Filter lowPass;
    Filter highPass;
    Filter bandPass;

    /// <summary>Adds the layer to a stretch of sound that begins where its recipe does.</summary>
    public static void Play(Layer layer, Manner manner, int seed, Span<Vector2> output)
    {
        // The slice throws if the layer starts past the end, so the buffer must be sized with the
        // same rounding, as Synthesiser.DryFrames does.
        var span = output[Synthesiser.Frames(layer.At * manner.Stretch)..];
        if (layer.Detune == 0)
        {
            new Oscillator(layer, manner, seed).Add(span, 1, Synthesiser.Balance(layer.Pan));
            return;
        }

        for (var side = -1; side <= 1; side++)
        {
            // Halved because three copies sound together: with unrelated phases they add up to
            // about √3 / 2 = 0.87 of a single one.
            var balance = Synthesiser.Balance(Math.Clamp(layer.Pan + side * DetunedWidth, -1, 1)) / 2;
            new Oscillator(layer, manner, seed * 3 + side).Add(span, MathF.Pow(2, side * layer.Detune / 1200), balance);
        }
    }

    /// <summary>Falls from 1 to exactly 0, fast at first, as struck things do.</summary>
    static float Fall(float progress) =>
        progress >= 1 ? 0 : (MathF.Exp(-Bend * progress) - MathF.Exp(-Bend)) / (1 - MathF.Exp(-Bend));

    /// <summary>Rounds off the jump of a saw or a square, whose highest overtones would fold back as a whistle.</summary>
    static float Soften(float phase, float step)
    {
        // Bends the ends of a cycle to meet: a saw at phase 0 is -1 - (-1) = 0, and just before
        // phase 1 it is 1 - 1 = 0.
        if (phase < step)
            return -MathF.Pow(1 - phase / step, 2);

        return phase > 1 - step ? MathF.Pow(1 + (phase - 1) / step, 2) : 0;
    }

    void Add(Span<Vector2> output, float tuning, Vector2 balance)
    {
        var length = layer.Length(manner);
        var frames = Math.Min(output.Length, Synthesiser.Frames(length * manner.Stretch));
        // Dividing by the stretch slows envelope, glide and wobbles together, while the phase
        // still advances by real samples, so the pitch stays.
        var secondsPerFrame = 1 / (Sound.SampleRate * manner.Stretch);
        var phase = layer.Detune == 0 ? 0 : noise.NextSingle();
        var modulator = 0f;
        var envelope = 0f;
        for (var first = 0; first < frames; first += Block)
        {
            var time = first * secondsPerFrame;
            var progress = MathF.Min(1, time / (layer.Glide ?? length));
            var vibrato = MathF.Pow(2, layer.Vibrato.Depth * MathF.Sin(MathF.Tau * layer.Vibrato.Rate * time) / Notes.Octave);
            var step = layer.Frequency.At(progress, manner) * tuning * vibrato / Sound.SampleRate;
            // Aims at the envelope's value where the next block begins, so the level moves in a
            // ramp and not in audible stairs.
            var slope = (Envelope(time + Block * secondsPerFrame) - envelope) / Block;
            Tune(progress);

            // An overtone of a high note may lie beyond what the samples can hold.
            var gain = balance * (step < HighestStep ? layer.Gain : 0);
            foreach (ref var frame in output[first..Math.Min(first + Block, frames)])
            {
                var shift = layer.Modulation.Depth == 0 ? 0 : layer.Modulation.Depth * envelope * MathF.Sin(MathF.Tau * modulator);
                frame += gain * Shape(Sample(phase, step, shift), envelope);
                phase += step;
                // Soften and the square compare the phase with bounds inside 0 to 1, so it must be
                // wrapped after each step.
                phase -= MathF.Floor(phase);
                modulator += step * layer.Modulation.Rate;
                modulator -= MathF.Floor(modulator);
                envelope += slope;
            }
        }
    }

    /// <summary>
    /// Time stops for the level at the gate, and the release then falls from there. With an attack
    /// of 0.2 and a gate of 0.1, the level stays at sin²(π/4) = 0.5 and fades from that.
    /// </summary>
    float Envelope(float time)
    {
        var gate = layer.Gate(manner);
        var held = MathF.Min(time, gate);
        var level = held < layer.Attack
            ? MathF.Pow(MathF.Sin(MathF.PI / 2 * held / layer.Attack), 2)
            : float.Lerp(layer.Sustain, 1, Fall((held - layer.Attack) / layer.Decay));
        var tremolo = 1 - layer.Tremolo.Depth * (1 - MathF.Cos(MathF.Tau * layer.Tremolo.Rate * time)) / 2;
        return level * tremolo * Fall((time - held) / layer.Release);
    }

    void Tune(float progress)
    {
        if (layer.LowPass is { } low)
            lowPass.Tune(low.At(progress, manner), layer.Resonance);

        if (layer.HighPass is { } high)
            highPass.Tune(high.At(progress, manner), layer.Resonance);

        if (layer.BandPass is { } band)
            bandPass.Tune(band.At(progress, manner), layer.Resonance);
    }

    /// <summary>
    /// Only the sine takes the shift, so modulation leaves the other waves as they are.
    /// </summary>
    float Sample(float phase, float step, float shift) => layer.Wave switch
    {
        Wave.Sine => MathF.Sin(MathF.Tau * phase + shift),
        Wave.Triangle => 1 - 4 * MathF.Abs((phase + 0.25f) % 1 - 0.5f),
        Wave.Saw => 2 * phase - 1 - Soften(phase, step),
        Wave.Square => (phase < 0.5f ? 1 : -1) + Soften(phase, step) - Soften((phase + 0.5f) % 1, step),
        _ => noise.NextSingle() * 2 - 1,
    };

    float Shape(float sample, float envelope)
    {
        if (layer.LowPass.HasValue)
            sample = lowPass.Pass(sample).Low;

        if (layer.HighPass.HasValue)
            sample = highPass.Pass(sample).High;

        if (layer.BandPass.HasValue)
            sample = bandPass.Pass(sample).Band;

        // The envelope comes before the drive, so loud moments distort and tails come out cleaner:
        // at a drive of 4, 1 becomes 0.999 and 0.1 becomes 0.38.
        sample *= envelope;
        return layer.Drive > 0 ? MathF.Tanh(sample * layer.Drive) : sample;
    }
}
