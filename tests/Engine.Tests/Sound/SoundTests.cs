/*
 * Checks sounds from recipe text to audible output: parsing, synthesis, mixing, and how long a
 * playing sound lasts. Read turns a recipe into a Sound, Ready also waits for its samples, and Mix
 * pulls stereo frames from a Mixer so that peaks and jumps can be measured. Tests that measure
 * output put their own mixer into the static Audio.Mixer before they play anything, and End clears
 * it. The remaining tests play without a mixer, write through a real sound card driver to disk, or
 * look at synthesised samples directly.
 */
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Engine.Tests;

public sealed class SoundTests : GameTest
{
    /// <summary>
    /// Lasts about one second at pitch 1, which the timing tests below count on.
    /// </summary>
    const string Tone = """
        sound Tone room=0 level=-12
          sine 441 attack=0.01 sustain=1 hold=0.99 release=0.01
        """;

    [Fact]
    public void WithoutASoundCardASoundLastsAsLongAsItWouldInRealTime()
    {
        // Game time stands still here, so only real time can bring the sounds to their end.
        Time.Scale = 0;
        var (plain, fast, looping) = (Audio.Play(Read(Tone)), Audio.Play(Read(Tone), pitch: 2), Audio.Play(Read(Tone), loop: true));
        Seconds(0.6);
        // After 0.6 s the one-second tone still runs, while at pitch 2 it needed only about half a
        // second.
        Assert.Equal((true, false), (plain.IsPlaying, fast.IsPlaying));

        // Neither kind of pause may use up the sound: by the next check 2.9 s have passed, but
        // only 0.6 + 0.3 = 0.9 s were heard. Another 0.2 s then takes it past its end.
        plain.Pause();
        Seconds(1);
        plain.Resume();
        Audio.Paused = true;
        Seconds(1);
        Audio.Paused = false;
        Seconds(0.3);
        Assert.True(plain.IsPlaying);
        Seconds(0.2);
        Assert.Equal((false, true), (plain.IsPlaying, looping.IsPlaying));
    }

    /// <summary>
    /// The share falls in a straight line from Near to Far: at 4.5 it is (5 - 4.5) / (5 - 3) =
    /// 0.25. Nearer than 3 it stays 1, and beyond 5 it is 0.
    /// </summary>
    [Theory]
    [InlineData(2, 1)]
    [InlineData(4.5, 0.25)]
    [InlineData(9, 0)]
    public void PlacedSoundFadesLinearlyAndEndsWithItsNode(float distance, float share)
    {
        var mixer = Audio.Mixer = new Mixer();
        Speaker.Ears = new Node("ears");
        var speaker = new Node("speaker") { Position = new(0, 0, distance) }.Add(new Speaker { Placed = true, Near = 3, Far = 5 });
        var playing = speaker.Play(Ready(Tone));

        // This sine at -12 dB peaks at 0.35.
        Assert.Equal(0.35f * share, Mix(mixer, 0.2f).Max(frame => frame.X), 0.005f);
        // Hiding the node must end the sound without another frame or mix.
        speaker.Node.Active = false;
        Assert.True(playing.HasEnded);
    }

    [Fact]
    public void MixNeitherClipsNorClicksAtALoopOrAStop()
    {
        var mixer = Audio.Mixer = new Mixer();
        var loop = Ready("""
            voice Note
              sine x1 attack=0.02 decay=1
            sound Tone loop=0.5 room=0
              play Note step=0.4 : A3 A3
            """);
        // ToList makes the lazy query call Play twelve times now, before anything is mixed.
        var running = Enumerable.Range(0, 12).Select(_ => Audio.Play(loop, loop: true)).ToList();

        var output = Mix(mixer, 1.21f);
        running.ForEach(playing => playing.Stop());
        output.AddRange(Mix(mixer, 0.05f));

        Assert.InRange(output.Max(frame => frame.X), 0.8f, 0.9f);
        // Clipping would hold many frames at the ceiling, so at most one in fifty may come near
        // it.
        Assert.InRange(output.Count(frame => frame.X > 0.87f), 0, output.Count / 50);
        // Pairs each frame with the next one; a click would show as a large jump between the two.
        Assert.InRange(output.Zip(output.Skip(1), (one, next) => Math.Abs(next.X - one.X)).Max(), 0, 0.12f);
        // The 0.05 s mixed after the stop must be enough for the voices to fade to exact silence.
        Assert.Equal(Vector2.Zero, output[^1]);
    }

    [Fact]
    public void ASoundThatVariesNeverRepeatsItsPitchAndManyAtOnceDoNotPileUp()
    {
        var varied = Read("sound Tone vary=2\n  sine");
        // Turns a pitch factor into semitones: a factor of 2 is an octave, 12 * log2(2) = 12.
        var semitones = Enumerable.Range(0, 100).Select(_ => 12 * MathF.Log2(Audio.Play(varied).Pitch)).ToList();
        Assert.All(semitones, one => Assert.InRange(one, -2, 2));
        // Neighbours lie at least one semitone apart, and at most four, the whole way from -2 to
        // 2.
        Assert.All(semitones.Zip(semitones.Skip(1)), pair => Assert.InRange(Math.Abs(pair.First - pair.Second), 1, 4));

        // One alone peaks at 0.35. A faint one takes little from the next, and one that begins later has its whole voice.
        var (mixer, tone) = (Audio.Mixer = new Mixer(), Ready(Tone));
        var crowd = Enumerable.Range(0, 6).Select(index => Audio.Play(tone, volume: index == 0 ? 0.01f : 1)).ToList();
        // Five full voices simply added could reach 5 * 0.35 = 1.75, so staying below 0.7 shows
        // that they share the room.
        Assert.InRange(Mix(mixer, 0.2f).Max(frame => frame.X), 0.35f, 0.7f);
        Assert.Equal((1, 1), (MathF.Round(crowd[1].Share, 1), Audio.Play(tone).Share));
    }

    [Fact]
    public void SoundCardGetsTheWholeSoundWithoutTheGamesClock()
    {
        var recording = Path.Combine(DataFolder, "mix.raw");
        // The hints choose the driver, its file and the sample format, so they have to be set
        // before the card is opened.
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "disk");
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, recording);
        SDL_SetHint(SDL_HINT_AUDIO_FORMAT, "F32");
        // Leaving the block closes the card, and only then is the recording read.
        using (SoundCard.Open())
        {
            var playing = Audio.Play(Read(Tone), volume: 0.5f);
            Await(() => playing.HasEnded);
        }

        // Two 32-bit floats, left and right, make up one frame and have the layout of a Vector2.
        var mix = MemoryMarshal.Cast<byte, Vector2>(File.ReadAllBytes(recording)).ToArray();
        // Half the volume halves the peak of 0.35. The right channel is measured here, the left
        // one in the mixer tests.
        Assert.Equal(0.175f, mix.Max(frame => frame.Y), 0.005f);
        Assert.InRange(mix.Count(frame => frame.Y != 0), 0.9 * Sound.SampleRate, Sound.SampleRate);
    }

    /// <summary>
    /// At 240 beats a minute a bar of four lasts one second, so each of its two steps fills half a
    /// second. Steps 1 and 8 are the chord's root and its octave: 220 and 440 Hz for A, then 370
    /// and 740 Hz for F#m, whose root is sought from A3 upwards.
    /// </summary>
    [Fact]
    public void ScorePlaysTheNotesOfItsChordsInTime()
    {
        var samples = Read("""
            voice Note
              sine x1 sustain=1 release=0.01
            sound Tone tempo=240 room=0  # a bar a second
              chords A F#m
              play Note bars=1-2 step=1/2 from=A3 legato=1 : 1 8
            """).Synthesise();

        // Counts the waves of each half second on the left channel.
        var hertz = samples.Where((_, index) => index % 2 == 0).Chunk(Sound.SampleRate / 2).Take(4)
            .Select(half => 2 * half.Zip(half.Skip(1)).Count(pair => pair is ( < 0, >= 0)));
        Assert.Equal([220, 440, 370, 740], hertz, (expected, heard) => Math.Abs(expected - heard) <= 6);
    }

    [Theory]
    [InlineData("sine 440 decya=1", "there is no setting \"decya\" here")]
    [InlineData("use Tone", "\"Tone\" is made of itself")]
    [InlineData("play Nobody : C4", "there is no sound or voice \"Nobody\"")]
    [InlineData("play Note step=1/4 : C4 D4 E4 | F4", "bar 1 of this line has too many or too few steps")]
    [InlineData("play Note : H4", "\"H4\" does not begin with a note")]
    public void FaultyRecipeIsNamedWithFileAndLine(string line, string message)
    {
        var fault = Assert.Throws<ContentException>(() => Read($"voice Note\n  sine\nsound Tone\n  {line}"));

        Assert.Equal($"test.sound:4: {message}", fault.Message);
    }

    [Fact]
    public void EverySoundOfTheGameIsAudibleUnclippedCentredAndEndsWhereItBegins()
    {
        var book = SoundBook.Read(Path.Combine(Assets.ContentFolder, "sounds"));
        var sounds = book.Names.Select(name => book.Find(name)!).ToList();

        // The query is lazy: synthesis runs on up to four threads once the names are collected
        // below.
        var faulty = sounds.AsParallel().WithDegreeOfParallelism(4).Where(sound =>
        {
            var samples = sound.Synthesise();
            // Widening to int comes first because Math.Abs throws on the lowest value of a short.
            var peak = samples.Max(sample => Math.Abs((int)sample));
            var offset = Math.Abs(samples.Average(sample => sample));
            // Index 0 is the first left sample and ^2 the last left one, since ^1 belongs to the
            // right channel.
            return peak is < 1500 or > 30000 || offset > 20 || Math.Abs(samples[0] - samples[^2]) > peak / 10;
        });

        // Without this check an empty sound folder would pass.
        Assert.NotEmpty(sounds);
        Assert.Empty(faulty.Select(sound => sound.Name).ToList());
    }

    [Fact]
    public void UnknownSoundIsSilentAndNamedOnce()
    {
        for (var time = 0; time < 2; time++)
            Audio.Play(Assets.Load<Sound>("Sounds/Effect/Fx_UI/Unheard")!);

        Frames();
        Assert.Equal(["Missing sound: Sounds/Effect/Fx_UI/Unheard"], TakeLog(LogLevel.Warning));
    }

    /// <summary>
    /// The mixer is static and would otherwise stay in place for whatever plays next.
    /// </summary>
    protected override void End() => Audio.Mixer = null;

    /// <summary>
    /// The recipe must define a sound called Tone, the one looked up; "test.sound" is the file name
    /// that faults are reported under.
    /// </summary>
    static Sound Read(string text)
    {
        var book = new SoundBook();
        book.Add("test.sound", text);
        return book.Find("Tone")!;
    }

    /// <summary>
    /// Prepare only starts the work. Waiting for Samples keeps the measured output from depending
    /// on how fast synthesis is.
    /// </summary>
    static Sound Ready(string text)
    {
        var sound = Read(text);
        sound.Prepare();
        Await(() => sound.Samples!.IsCompleted);
        return sound;
    }

    /// <summary>
    /// Mixes in whole blocks of 256 frames, so the result can be up to 255 frames longer than
    /// asked. AddRange copies each block, which lets the buffer be reused.
    /// </summary>
    static List<Vector2> Mix(Mixer mixer, float seconds)
    {
        var (output, stretch) = (new List<Vector2>(), new Vector2[256]);
        while (output.Count < seconds * Sound.SampleRate)
        {
            mixer.Mix(stretch);
            output.AddRange(stretch);
        }

        return output;
    }
}
