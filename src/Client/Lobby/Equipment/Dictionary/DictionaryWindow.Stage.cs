/// <summary>The page of all equipment there is, shown on a hero that tries it on.</summary>
public sealed partial class DictionaryWindow : DressingRoomPage
{
    public override float FadeSeconds => LobbySceneUIController.FadeSeconds;

    protected override Quaternion HeroTurn => Quaternion.Identity;

    protected override float StartDelay => 0.7f;

    public override IEnumerator<Wait> EnterStage(bool isStartWindow)
    {
        Lobby.lobbyHeroController.ChangeHeroInfo(ModelCenter.Player.DictionaryHero!);
        paintButton.Clear();
        return base.EnterStage(isStartWindow);
    }

    public override IEnumerator<Wait> WayOut(LobbyPage next)
    {
        Lobby.lobbyHeroController.hero.enterDictionaryEffect.Active = false;
        return base.WayOut(next);
    }
}
