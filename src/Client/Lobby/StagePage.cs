namespace Client;

/// <summary>A page with a place of its own on the lobby's stage: a pose for the camera, a spot for the hero, a backdrop.</summary>
public abstract class StagePage : LobbyPage
{
    protected const float QuickFadeSeconds = 0.1f;

    /// <summary>Holds the three below and any backdrop. It stands on the stage while the page is shown.</summary>
    public Node? stageSet;
    public Node? camPosition;
    public Node? headCamPosition;
    public Node? characterPosition;

    /// <summary>Starts hidden, since it takes the camera's pose of the moment for its resting one.</summary>
    public LobbyHeroTouchContoller? lobbyHeroTouchContoller;

    public override float FadeSeconds => QuickFadeSeconds;

    /// <summary>Whether the stage stays as it is behind the hidden page.</summary>
    private protected virtual bool KeepsStage => false;

    public override IEnumerator<Wait> WayOut(LobbyPage next)
    {
        yield return Wait.For(Lobby.FadeIn(FadeSeconds));
        HideLobbyHeroTouchContoller();
        yield return Wait.For(ReturnCamera(FadeSeconds));
    }

    public void ShowLobbyHeroTouchContoller() => lobbyHeroTouchContoller?.Node.Restart();

    public void HideLobbyHeroTouchContoller() => lobbyHeroTouchContoller?.Node.Active = false;

    /// <summary>Points the camera at this page's place.</summary>
    protected virtual void TakeCamera() => Lobby.SetMainCameraPosition(camPosition ?? Lobby.mainLobbyCamPosition);

    private protected override void Enter()
    {
        if (stageSet != null && stageSet.Parent != Lobby.mainCamera.Parent)
        {
            stageSet.Attach(Lobby.mainCamera.Parent);
            stageSet.SetLayers(Lobby.mainCamera.Layer);
        }

        stageSet?.Active = true;
        WhenHidden(LeaveStage);
        base.Enter();
    }

    void LeaveStage()
    {
        if (KeepsStage)
            return;

        HideLobbyHeroTouchContoller();
        if (stageSet is { IsAlive: true })
            stageSet.Active = false;
    }
}
