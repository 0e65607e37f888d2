namespace Engine;

/// <summary>
/// Shows each of its children for one frame, and then ends. A driver compiles a shader when it first draws with it in some state,
/// which takes up to a fifth of a second: samples that are drawn under a cover spare the player that wait.
/// </summary>
public sealed class Rehearsal : Component
{
    protected override void OnStart()
    {
        if (Gpu.IsPresent)
            Run(ShowInTurn());
        else
            Node.Destroy();
    }

    IEnumerator<Wait> ShowInTurn()
    {
        foreach (var sample in Node.Children)
        {
            sample.Active = true;
            yield return Wait.EndOfFrame;
            sample.Active = false;
            yield return Wait.Frame;
        }

        Node.Destroy();
    }
}
