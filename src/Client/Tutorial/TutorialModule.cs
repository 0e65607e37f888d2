/// <summary>A tutorial's script. It lives from its start until the manager is told that it is over.</summary>
public abstract class TutorialModule : Component
{
    public uint id { get; private set; }

    /// <summary>Holds a script that waits for it until the page goes on.</summary>
    public bool pauseTutorial { get; set; }

    /// <summary>Whether the back key may offer to skip it.</summary>
    public virtual bool IsSkippable => false;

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
}
