namespace Engine;

/// <summary>A marked moment of a clip.</summary>
/// <param name="Time">Seconds from the clip's beginning.</param>
/// <param name="Text">Its one value as written; empty when it has none.</param>
/// <param name="Number">The same value when it is a whole number, else 0.</param>
public readonly record struct ClipEvent(float Time, string Name, string Text, int Number);

/// <summary>Hears the events of the clips that an <see cref="Animator"/> or a <see cref="ClipPlayer"/> on its own node plays.</summary>
public interface IClipEvents
{
    void OnClipEvent(ClipEvent clipEvent);
}

/// <summary>How the values travel on their way to a key.</summary>
enum KeyEase { Even, In, Out, Soft, Back, Step }

/// <summary>The values of a clip's channels at one moment, in the order of its <see cref="Channels"/>.</summary>
sealed record ClipKey(float Time, KeyEase Ease, List<Vector3> Values);

/// <summary>An effect that a clip plays by itself, at a place of the model or, without one, under the weapon's tip.</summary>
/// <param name="WarnsFor">A warning ends after so many seconds, or with its clip; null lets the recipe run out.</param>
sealed record ClipEffect(string Recipe, Vector3? Place, float? WarnsFor);

/// <summary>An event for the game, or an effect.</summary>
readonly record struct ClipMark(ClipEvent Event, ClipEffect? Effect = null)
{
    public float Time => Event.Time;

    public ClipMark At(float time) => this with { Event = Event with { Time = time } };
}

/// <summary>One movement: keys over time, and the events that go with it.</summary>
public sealed class Clip
{
    internal Clip(string name, Channels channels) => (Name, Channels) = (name, channels);

    public string Name { get; }

    /// <summary>In seconds.</summary>
    public float Length { get; internal set; }

    /// <summary>A loop ends on its first key; any other clip holds its last.</summary>
    public bool Loops { get; internal set; }

    /// <summary>In the order of their times.</summary>
    public IEnumerable<ClipEvent> Events => Marks.Where(mark => mark.Effect is null).Select(mark => mark.Event);

    /// <summary>The names of the effect recipes that it plays by itself.</summary>
    public IEnumerable<string> Effects => Marks.Select(mark => mark.Effect?.Recipe).OfType<string>();

    internal Channels Channels { get; }

    internal List<ClipKey> Keys { get; } = [];

    internal List<ClipMark> Marks { get; set; } = [];

    /// <summary>The names of all clips in <c>content/clips</c>.</summary>
    public static IEnumerable<string> Names => ClipShelf.Names;

    /// <summary>The clip of that name in <c>content/clips</c>; null, and logged once, when there is none.</summary>
    public static Clip? Find(string name) => ClipShelf.Find(name);

    /// <summary>Writes the value of every channel at that time.</summary>
    internal void Sample(float time, Span<Vector3> into)
    {
        if (Keys.Count == 0)
        {
            Channels.Clear(into);
            return;
        }

        var next = 0;
        while (next < Keys.Count && Keys[next].Time <= time)
            next++;

        var from = Keys[Math.Max(next - 1, 0)];
        var to = next < Keys.Count ? Keys[next] : Loops ? Keys[0] : from;
        var span = (next < Keys.Count ? to.Time : Length) - from.Time;
        var share = span > 0 ? Eased(to.Ease, Maths.Clamp01((time - from.Time) / span)) : 1;
        for (var i = 0; i < into.Length; i++)
            into[i] = Channels.Mix(ValueAt(from, i), ValueAt(to, i), share);
    }

    static float Eased(KeyEase ease, float share) => ease switch
    {
        KeyEase.In => Ease.InQuad.Apply(share),
        KeyEase.Out => Ease.OutQuad.Apply(share),
        KeyEase.Soft => Maths.SmoothStep(0, 1, share),
        KeyEase.Back => Ease.OutBack.Apply(share),
        KeyEase.Step => MathF.Floor(share),
        _ => share,
    };

    Vector3 ValueAt(ClipKey key, int channel) => channel < key.Values.Count ? key.Values[channel] : Channels.Unset(channel);
}
