namespace Tolvan;

/// <summary>A bar that fills from 0 to 100.</summary>
public sealed class Progress : Component
{
    const float Full = 100;

    public Sprite? foregroundImage;

    public int Value
    {
        get => (int)((foregroundImage?.Fill ?? 0) * Full);
        set => foregroundImage?.Fill = value / Full;
    }
}
