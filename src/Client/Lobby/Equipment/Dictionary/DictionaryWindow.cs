/// <summary>The collection page: every weapon and piece of armour there is, owned or not, tried on by a preview of the hero.</summary>
/// <remarks>What the preview wears reaches neither the server nor the player's own hero.</remarks>
public sealed class DictionaryWindow : DressingRoomPage
{
    public DictionaryController controller = null!;

    /// <summary>Hidden, since nothing gives it an item yet.</summary>
    public DictionaryPaintButton paintButton = null!;

    public override float FadeSeconds => LobbySceneUIController.FadeSeconds;

    protected override Quaternion HeroTurn => Quaternion.Identity;

    protected override float StartDelay => 0.7f;

    static Hero Preview => ModelCenter.Player.DictionaryHero!;

    /// <summary>
    /// After a practice the preview still wears what it practised in; at any other opening it is dressed like the hero.
    /// </summary>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        controller.CreateEquipmentModelList();
        if (!isStartWindow)
            controller.RestoreEquipment();

        base.OpenReady(onFinished, args);
    }

    /// <summary>Closed under an open popup, as by the way into a practice, the page remembers which card was chosen.</summary>
    public override void Close()
    {
        if (childrenWindows.Count == 0)
            ModelCenter.Player.selectedEquipmentID = 0;

        base.Close();
    }

    public override IEnumerator<Wait> EnterStage(bool isStartWindow)
    {
        Lobby.lobbyHeroController.ChangeHeroInfo(Preview);
        paintButton.Clear();
        return base.EnterStage(isStartWindow);
    }

    public override IEnumerator<Wait> WayOut(LobbyPage next)
    {
        Lobby.lobbyHeroController.hero.enterDictionaryEffect.Active = false;
        return base.WayOut(next);
    }

    public void OnClickDetailButton(ItemCard card) =>
        Lobby.OpenItemInfo(card.EquipmentModel, isUseController: false, isUseCompareView: true);

    public void OnClickExperienceButton() => PracticeGround.Ask(() => ModelCenter.Hero.MakeMyHeroInfo(
        Preview.GetCurrentEquipSimpleInfos(), Preview.GetCurrentSkinSimpleInfos(),
        ModelCenter.Player.SelDroneId, ModelCenter.Player.SelEmoticonId));
}
