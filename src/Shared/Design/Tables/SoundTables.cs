using Brimzel.Design;
using Shared;

/// <summary>Every sound that can be played, by its key.</summary>
public sealed class SoundData : Table<Sound>
{
    readonly Dictionary<string, Sound> byKey = [];

    /// <summary>The first row with that key.</summary>
    public Sound? GetData(string? soundKey) => string.IsNullOrEmpty(soundKey) ? null : byKey.GetValueOrDefault(soundKey);

    public override void SetData(byte[] bytes)
    {
        base.SetData(bytes);
        foreach (var sound in Rows.Where(sound => !string.IsNullOrEmpty(sound.Key)))
            byKey.TryAdd(sound.Key, sound);
    }

    public override void Clear()
    {
        base.Clear();
        byKey.Clear();
    }
}
