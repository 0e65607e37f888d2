namespace Client;

/// <summary>The mark of a team mate's pin on the minimap, which pulses for a while and then goes.</summary>
public sealed class MinimapPin : Component
{
    const float Seconds = 3;

    public Sprite[] tinted = [];

    /// <summary>In the order of <see cref="ePinType"/>.</summary>
    public Color[] colors = [];

    public void Show(Vector3 place, int colorIndex, Action<MinimapPin> onEnded)
    {
        Node.Position = place;
        foreach (var sprite in tinted)
            sprite.Color = colors[colorIndex];

        After(Seconds, () => onEnded(this));
    }
}
