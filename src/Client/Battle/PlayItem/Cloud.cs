namespace Brimzel.PlayItem;

/// <summary>Holds the lifetime of a cloud.</summary>
public sealed class Cloud : Component
{
    public float Duration { get; private set; }

    public void Set(float duration) => Duration = duration;
}
