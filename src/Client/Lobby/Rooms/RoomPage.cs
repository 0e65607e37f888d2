namespace Client;

/// <summary>A page on which players gather before a battle. It has a stage and buttons of its own, and no top bar.</summary>
public abstract class RoomPage : StagePage
{
    public override bool HasTopBar => false;

    /// <summary>A match is found: the page is gone, but its heroes stand there until the loading screen covers them.</summary>
    public static bool IsOffToBattle => BattleMatchManager.Instance is { IsMatchOK: true };

    private protected override bool KeepsStage => IsOffToBattle;

    /// <summary>Those who gather here stand on the page's own stage, and the lobby's hero is one of them.</summary>
    private protected override void Enter()
    {
        ShowLobbyHero(false);
        WhenHidden(() => ShowLobbyHero(!IsOffToBattle));
        base.Enter();
    }

    public override IEnumerator<Wait> WayIn(LobbyPage? previous)
    {
        TakeCamera();
        yield return Wait.Frame;
    }

    static void ShowLobbyHero(bool isShown)
    {
        if (LobbySceneUIController.IsLive())
            Lobby.lobbyHeroController.heroParent.Active = Lobby.lobbyDroneController.droneParent.Active = isShown;
    }
}
