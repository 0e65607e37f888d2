/// <summary>The panel of one kind of notice. Notices take turns in it, and each is filled in only when its turn comes.</summary>
public abstract class AppointedNotification : Component
{
    const float CheckInterval = 0.1f;

    public Node mainChildren = null!;
    public float duration = 3;

    /// <summary>A notice that follows another plays the panel's entrance again.</summary>
    public bool isOverlap = true;

    /// <summary>The least time from one notice to the next.</summary>
    public float reOpenTime = 1;

    public LinkedList<Action> ActionQueue { get; } = [];

    public void ShowNotification(Action setData) => ActionQueue.AddLast(setData);

    public void ShowForeceFirstNoticiation(Action setData) => ActionQueue.AddFirst(setData);

    public void CloseNotification() => mainChildren.Active = false;

    protected override void OnShow() => Run(Check());

    IEnumerator<Wait> Check()
    {
        while (true)
        {
            if (ActionQueue.First?.Value is not { } setData)
            {
                yield return Wait.Seconds(CheckInterval);
                continue;
            }

            ActionQueue.RemoveFirst();
            ProcShowNotification(setData);
            yield return Wait.Seconds(reOpenTime);
        }
    }

    void ProcShowNotification(Action setData)
    {
        Cancel();
        if (isOverlap)
            CloseNotification();

        Guarded.Call(setData, Node.Name);
        mainChildren.Active = true;
        After(duration, CloseNotification);
    }
}
