/// <summary>Gives a thing in the world a channel of its own, which fades with its distance from the ears.</summary>
public sealed class SoundController : Component
{
    public float minDistance = 3;
    public float maxDistance = 5;

    /// <summary>The channel on this node; it is added when there is none.</summary>
    public Speaker Speaker
    {
        get => field is { IsAlive: true } ? field : field = Node.Ensure<Speaker>();
        set;
    }

    public Speaker GetAudioSource() => Speaker;

    public void ResetAudioSource(Speaker audioSource)
    {
        audioSource.Silence();
        audioSource.Placed = true;
        audioSource.Near = minDistance;
        audioSource.Far = maxDistance;
    }
}
