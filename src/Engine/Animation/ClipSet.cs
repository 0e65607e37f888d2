namespace Engine;

/// <summary>The clips of one graph: they share their channels, and the graph may put its own words in place of theirs.</summary>
sealed class ClipSet
{
    readonly Dictionary<string, string> words = [];

    // A clip that is still being read has no value yet.
    readonly Dictionary<string, Clip?> clips = [];

    public Channels Channels { get; } = new();

    /// <summary>From now on the word stands for another wherever it names a clip or is the value of an event.</summary>
    public void Let(string word, string meaning) => words[word] = meaning;

    public string Meaning(string word) => words.GetValueOrDefault(word, word);

    /// <param name="asker">The line that names the clip, and is blamed when there is none.</param>
    public Clip Get(string word, WordLine asker)
    {
        // A stance that stands in for "ready" may itself begin from the plain "ready".
        var name = clips.TryGetValue(Meaning(word), out var meant) && meant is null ? word : Meaning(word);
        if (clips.TryGetValue(name, out var known))
            return known ?? throw asker.Error($"the clip '{name}' is made of itself");

        var lines = ClipShelf.Source(name) ?? throw asker.Error($"there is no clip '{name}'");
        clips[name] = null;
        return clips[name] = new ClipReader(this, name).Read(lines);
    }
}
