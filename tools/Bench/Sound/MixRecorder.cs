using System.Runtime.InteropServices;

namespace Bench;

/// <summary>Stands in for the sound card, in step with the game's clock, and keeps what the mixer gives it.</summary>
sealed class MixRecorder : Component
{
    const int FramesAtOnce = 256;

    /// <summary>A sample this high has met the limiter's ceiling.</summary>
    const float Limited = 0.88f;

    readonly List<Vector2> mix = [];
    readonly double start = Time.Real;
    double musicEnergy;
    double effectsEnergy;

    // Levels are in decibels below full scale.
    public double Peak => 20 * Math.Log10(mix.Max(Height));

    public double MusicLevel => LevelOf(musicEnergy);

    public double EffectsLevel => LevelOf(effectsEnergy);

    public double LimitedPercent => mix.Chunk(FramesAtOnce).Average(stretch => stretch.Max(Height) > Limited ? 100.0 : 0);

    /// <summary>As a WAV file of two channels of floats.</summary>
    public void Save(string file)
    {
        const int HeaderBytes = 36;
        const int FormatBytes = 16;
        const short Floats = 3;
        const short Channels = 2;
        const short FrameBytes = Channels * sizeof(float);

        var samples = MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(mix));
        using var writer = new BinaryWriter(File.Create(file));
        writer.Write("RIFF"u8);
        writer.Write(HeaderBytes + samples.Length);
        writer.Write("WAVEfmt "u8);
        writer.Write(FormatBytes);
        writer.Write(Floats);
        writer.Write(Channels);
        writer.Write(Sound.SampleRate);
        writer.Write(Sound.SampleRate * FrameBytes);
        writer.Write(FrameBytes);
        writer.Write((short)(8 * sizeof(float)));
        writer.Write("data"u8);
        writer.Write(samples.Length);
        writer.Write(samples);
    }

    protected override void LateFrame()
    {
        // The game runs faster than in real time here, so the synthesiser is waited for.
        foreach (var playing in Audio.All)
            playing.Samples?.Wait();

        while (mix.Count < (Time.Real - start) * Sound.SampleRate)
            Record();
    }

    static float Height(Vector2 frame) => MathF.Max(MathF.Abs(frame.X), MathF.Abs(frame.Y));

    /// <summary>What the music will add to the next stretch.</summary>
    static void ReadMusic(Span<Vector2> stretch)
    {
        if (SoundManager.Instance.Music is not { IsPlaying: true, Samples.Result: var samples } music)
            return;

        var first = (int)Math.Round(music.Position * Sound.SampleRate);
        for (var index = 0; index < stretch.Length; index++)
            stretch[index] = Mixer.At(samples, (first + index) % (samples.Length / 2)) * music.Gain;
    }

    double LevelOf(double energy) => 10 * Math.Log10(energy / (2 * mix.Count));

    void Record()
    {
        Span<Vector2> music = stackalloc Vector2[FramesAtOnce];
        Span<Vector2> all = stackalloc Vector2[FramesAtOnce];
        ReadMusic(music);
        Audio.Mixer!.Mix(all);

        mix.AddRange(all);
        for (var index = 0; index < FramesAtOnce; index++)
        {
            musicEnergy += music[index].LengthSquared();
            effectsEnergy += (all[index] - music[index]).LengthSquared();
        }
    }
}
