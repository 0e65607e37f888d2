/// <summary>A tutorial's script. It lives from its start until the manager is told that it is over.</summary>
public abstract class TutorialModule : Component
{
    protected const float Unseen = TutorialManager.Unseen;
    protected const float Faint = 0.1f;

    public uint id { get; private set; }

    /// <summary>Holds a script that waits for it until the page goes on.</summary>
    public bool pauseTutorial { get; set; }

    /// <summary>Whether the back key may offer to skip it.</summary>
    public virtual bool IsSkippable => false;

    protected static TutorialManager Manager => TutorialManager.Instance;

    static string Pip => GameTextManager.GetText(GameTextTag.t_drone_name);

    /// <summary>The script's steps. An override begins with these, and ends by calling back.</summary>
    /// <param name="onFinished">Told whether the tutorial was completed; the manager then removes the script.</param>
    public virtual IEnumerator<Wait> Process(uint id, Action<bool> onFinished)
    {
        this.id = id;
        yield return Wait.Frame;
    }

    public virtual void End()
    {
        Node.Active = false;
        Node.Destroy();
    }

    public void Continue() => pauseTutorial = false;

    /// <summary>Pip speaks, and the game goes on.</summary>
    protected static Wait Say(params GameTextTag[] lines) => Say(isPause: false, TextsOf(lines));

    /// <summary>Pip speaks, and the game stands still.</summary>
    protected static Wait SayPaused(params GameTextTag[] lines) => Say(isPause: true, TextsOf(lines));

    protected static Wait Say(bool isPause, List<string> lines) =>
        Wait.For(Manager.ShowSpeechBubble(TutorialManager.eSpeechBubbleType.typeA, Pip, isPause, lines));

    /// <summary>Pip speaks of what is on the screen, which stays bright.</summary>
    protected static Wait SayDim(params GameTextTag[] lines) => Wait.For(Manager.ShowSpeechBubble(
        TutorialManager.eSpeechBubbleType.typeA, Pip, isPause: false, Faint, TextsOf(lines)));

    protected static List<string> TextsOf(GameTextTag[] lines) => [.. lines.Select(line => GameTextManager.GetText(line))];

    /// <summary>Keeps every touch from the screen below.</summary>
    protected static void Block(float alpha) => Manager.SetBlockTouch(true, alpha);

    protected static void Unblock() => Manager.SetBlockTouch(false, TutorialManager.VeilAlpha);
}
