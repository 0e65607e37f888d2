/// <summary>A great line across the screen, such as the start of the battle. Lines that come meanwhile wait their turn.</summary>
public sealed class SpecialNotificationUI : Component
{
    const float ShowTime = 1;

    public Node root = null!;
    public Label text = null!;
    public FadeTween closeTween = null!;

    readonly Queue<string> textQueue = [];

    public void Intialize(bool isReconnect)
    {
        if (!isReconnect)
            Text("Battle Start");
    }

    public void Text(string line)
    {
        if (!Node.Shown)
            return;

        textQueue.Enqueue(line);
        if (!IsRunning(nameof(Play)))
            Run(Play(), nameof(Play));
    }

    public void Close() => root.Active = false;

    IEnumerator<Wait> Play()
    {
        while (textQueue.TryDequeue(out var line))
        {
            text.Text = line;
            closeTween.ToStart();
            root.Active = true;
            yield return Wait.Seconds(ShowTime);

            closeTween.Play();
            yield return closeTween.Done;
            Close();
        }
    }
}
