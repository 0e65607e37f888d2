using static LobbyHero;

namespace Client;

/// <summary>A page that stands the hero in a place of its own, where it takes shape out of thin air.</summary>
public abstract class DressingRoomPage : StagePage
{
    /// <summary>The lobby opens on this page again after a battle.</summary>
    public bool isStartWindow;

    protected virtual Quaternion HeroTurn => LobbyHeroController.FacingCamera;

    /// <summary>
    /// For how many seconds the hero stays unseen when the lobby opens on this page, so that the loading panel can go first.
    /// </summary>
    protected virtual float StartDelay => 0.1f;

    static LobbyHero Hero => Lobby.lobbyHeroController.hero;

    public override void PrepareReturn() => isStartWindow = true;

    public override IEnumerator<Wait> WayIn(LobbyPage? previous)
    {
        var isStart = isStartWindow;
        isStartWindow = false;
        return EnterStage(isStart);
    }

    public virtual IEnumerator<Wait> EnterStage(bool isStartWindow)
    {
        TakeCamera();
        LobbyHeroController.Place(Hero, characterPosition ?? Lobby.lobbyHeroController.heroParent);
        Hero.Node.Rotation = HeroTurn;
        yield return Wait.Frame;

        Hero.SetAnimState(eAnimState.ChangeGear);
        Hero.HeroRenderController.ReadyReverseDeadEffect();
        if (isStartWindow)
            yield return Wait.Seconds(StartDelay);

        Hero.HeroRenderController.ReverseDeadEffect(null);
        Hero.enterDictionaryEffect.Restart();
        ShowLobbyHeroTouchContoller();
    }
}
