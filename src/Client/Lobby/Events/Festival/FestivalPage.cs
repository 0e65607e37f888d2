using Brimzel.Design;

namespace Client;

/// <summary>One of the festival's pages. It is drawn from the models as a whole, and left for home when its event ends.</summary>
public abstract class FestivalPage : LobbyPage
{
    protected abstract MultiTimer? EventTimer { get; }

    /// <summary>The running row of that kind of event.</summary>
    internal static EventContentsChange? Running(eEventContentChangeType type) =>
        EventContentsChangeData.Instance.GetCurrentDataByType(type);

    /// <summary>Explains the page.</summary>
    public abstract void OnClickInfoButton();

    protected override void Redraw() => Node.All<LinkButton>().ForEach(shortcut => shortcut.Refresh());

    private protected override void Enter()
    {
        if (EventTimer is { } timer)
            Listen(timer.OnTimeEnd, Lobby.GoHomewWindow);

        base.Enter();
    }
}
