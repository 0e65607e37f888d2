namespace Client;

/// <summary>A page on which players gather before a battle. It has a stage and buttons of its own, and no top bar.</summary>
public abstract class RoomPage : StagePage
{
    public override bool HasTopBar => false;

    public override IEnumerator<Wait> WayIn(LobbyPage? previous)
    {
        TakeCamera();
        yield return Wait.Frame;
    }
}
