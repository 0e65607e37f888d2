/// <summary>A word across the screen that the arena's voice calls out.</summary>
public abstract class RoundNotification(string clip, eSound voice) : Component
{
    public Node root = null!;
    public ClipPlayer anim = null!;

    public void Play() => Run(PlayAnim(), nameof(PlayAnim));

    IEnumerator<Wait> PlayAnim()
    {
        root.Active = true;
        anim.Play(clip);
        GameSceneManager.PlayVoice(voice, isPref: true);
        yield return Wait.Seconds(anim.Length(clip));
        root.Active = false;
    }
}

/// <summary>Opens a round.</summary>
public sealed class RoundFightNotification() : RoundNotification("Fight", eSound.Arena_Start);

/// <summary>Ends a round by a knock-out.</summary>
public sealed class RoundKONotification() : RoundNotification("KO 1", eSound.Arena_ko);
