namespace Engine;

/// <summary>An effect or a piece of music, synthesised from its recipe when a sound card first needs it.</summary>
public sealed class Sound : IAsset<Sound>
{
    public const int SampleRate = 44100;

    /// <summary>Steps of the golden ratio never land twice near the same place in a row, as chance would.</summary>
    const float VariationStep = 0.618034f;

    static readonly Lazy<SoundBook> Book = new(() => SoundBook.Read(Path.Combine(Assets.ContentFolder, "sounds")));

    readonly Recipe recipe;
    float variation = 0.5f;

    internal Sound(Recipe recipe)
    {
        this.recipe = recipe;
        Length = (float)Synthesiser.FramesOf(recipe) / SampleRate;
    }

    static IReadOnlyList<string> IAsset<Sound>.Extensions => [".sound"];

    public string Name => recipe.Name;

    /// <summary>In seconds.</summary>
    public float Length { get; }

    /// <summary>The samples, or the work on them; null while no sound card has needed them.</summary>
    internal Task<short[]>? Samples { get; private set; }

    /// <summary>Recipes borrow from each other across files, so the last part of the path is looked up in all of them.</summary>
    static Sound IAsset<Sound>.Read(AssetFile file)
    {
        lock (Book)
        {
            if (Book.Value.Find(file.Name) is { } sound)
                return sound;
        }

        Log.Once($"Missing sound: {file.Path}");
        return new Sound(new Recipe(file.Name));
    }

    /// <summary>Begins the synthesis on a worker, so that the sound can start without delay.</summary>
    public void Prepare()
    {
        if (Audio.Mixer is not null)
            Samples ??= Task.Run(Synthesise);
    }

    /// <summary>Gives back the memory of its samples; playing it again synthesises them anew.</summary>
    public void Unload() => Samples = null;

    /// <summary>Makes the samples on this thread, left and right in turn.</summary>
    public short[] Synthesise() => new Synthesiser().Master(recipe);

    /// <summary>The pitch of its next play, within what its recipe lets it vary.</summary>
    internal float NextPitch()
    {
        variation = (variation + VariationStep) % 1;
        return MathF.Pow(2, (2 * variation - 1) * recipe.Vary / Notes.Octave);
    }
}
