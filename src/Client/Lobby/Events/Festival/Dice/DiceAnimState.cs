/// <summary>Plays the sounds that the die's movements ask for.</summary>
public sealed class DiceAnimState : Component, IClipEvents
{
    void IClipEvents.OnClipEvent(ClipEvent clipEvent)
    {
        if (clipEvent.Name == "PlaySound" && SoundManager.IsLive())
            SoundManager.Instance.Play(clipEvent.Text);
    }
}
