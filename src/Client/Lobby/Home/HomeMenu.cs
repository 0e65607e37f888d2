/*
 * Draws the board of shortcuts and passes its clicks on to the lobby. Redraw fills the buff
 * button, the season quest texts and the two check-in buttons from the models, and Signals names
 * the changes it depends on. StartProcess runs two routines beside it: a short block on touches,
 * and a watch on the week board, whose closing is not among those signals.
 */
using static GameTextManager;

namespace Client;

/// <summary>The home page's second face: a board of all the lobby's shortcuts.</summary>
public sealed class HomeMenu : View
{
    const float EntrySeconds = 0.3f;
    const int NoBattleMode = -1;

    public Button userBuffMenuButton = null!;
    public LinkButton checkInNewUserButton = null!;
    public LinkButton checkInReturnUserButton = null!;
    public Sprite seasonQuestMenuButtonSprite = null!;
    public Label seasonQuestCompleteCountUI = null!;
    public Label seasonQuestCountUI = null!;

    protected override ISignal[] Signals => [Player.ChangeUserBuff, ModelCenter.SeasonQuest.ResponseSeasonQuestInfo];

    static LobbySceneUIController Lobby => LobbySceneUIController.Instance;

    static PlayerModel Player => ModelCenter.Player;

    static CheckInModel CheckIn => ModelCenter.CheckIn;

    public override void StartProcess()
    {
        Run(EnterIndicator());
        Run(UserCheckInMenuButtonTimer());
    }

    public void OnClickProfileMenuButton() => Lobby.OpenProfilePopupWindow();

    public void OnClickOpotionMenuButton() => Lobby.OpenOptionWindow(null, OptionWindow.eMainTab_Lobby.Option);

    public void OnClickXCoinShopMenuButton() => Lobby.OpenShopPopup(eShopType.XCoin, eShopCategory.RareTP);

    public void OnClickNoticeMenuButton() => WebManager.Instance.RequestNotice(isOpenPopup: true);

    /// <summary>Not out of a room, whose others would wait.</summary>
    public void OnClickTutorialButton()
    {
        if (ModelCenter.Battle.RequireNoRoom())
            Popups.Confirm(GetText(GameTextTag.tutorial_replay_confirm), StartTutorial);
    }

    protected override void Redraw()
    {
        userBuffMenuButton.LooksUsable = Player.UserBuffList.Count > 0;
        UpdateSeasonQuestMenuButtonUI();
        UpdateUserCheckInButtonUI();
    }

    static void StartTutorial()
    {
        // Asked a second time, because the player may have entered a room while the confirmation
        // was open.
        if (!ModelCenter.Battle.RequireNoRoom())
            return;

        var hero = ModelCenter.Hero.MakeMyHeroInfo(null, null, TutorialManager.Instance.tutorialDroneId, Player.SelEmoticonId);
        GameManager.Instance.StartGame(
            eGameMode.MainTutorial, GameConfig.MainTutorialMapId, 0, NoBattleMode, eBattleMatchType.BattleRoyal, 0, [hero]);
    }

    /// <summary>A second tap on the button that opened the menu must not reach what has come under it.</summary>
    static IEnumerator<Wait> EnterIndicator()
    {
        // The block lasts as long as the routine does, and is released when it ends after 0.3
        // seconds.
        using var hold = DialogManager.BlockTouches(isSeen: false);
        yield return Wait.Seconds(EntrySeconds);
    }

    void UpdateSeasonQuestMenuButtonUI()
    {
        // Emptied first, so that the early returns below leave no texts of a former season.
        seasonQuestCompleteCountUI.Text = seasonQuestCountUI.Text = "";
        if (ModelCenter.SeasonQuest is not { Info: { } info, QuestData: { } quest, QuestScheduleData: { } season })
            return;

        // If the atlas lacks the season's picture, the button keeps the one it has.
        if (SpriteAtlas.Has(season.ButtonResourceName))
            seasonQuestMenuButtonSprite.SpriteName = season.ButtonResourceName;

        if (SeasonQuestData.Instance.GetMaxQuestData(season.SeasonQuestSet) is not { } last)
            return;

        var isDone = info.CompletedCnt >= season.MaxRound;
        seasonQuestCountUI.Color = isDone ? UiColors.Stone : UiColors.Bone;
        // Shows the quests finished, not the one in hand: with quest.Order 4 and last.Order 10 it
        // reads 3/10. The clamp keeps an Order of 0 from showing as -1.
        seasonQuestCountUI.Text = isDone
            ? GetText(GameTextTag.complete)
            : $"{Math.Clamp(quest.Order - 1, 0, last.Order)}/{last.Order}";
        // Counts from one, so with one round completed the text is given 2.
        seasonQuestCompleteCountUI.Text = isDone ? "" : GetText(GameTextTag.seasonQuest_chapter, info.CompletedCnt + 1);
    }

    void UpdateUserCheckInButtonUI()
    {
        // One id tells both boards apart: equal to NEW_USER_DATA_ID is the new player's, above it
        // the returning player's, and below it neither button is wanted.
        var board = CheckIn.CheckInInfo.checkInRewardId;
        checkInNewUserButton.Wanted = CheckIn.IsWeekBoardOpen && board == CheckInModel.NEW_USER_DATA_ID;
        checkInReturnUserButton.Wanted = CheckIn.IsWeekBoardOpen && board > CheckInModel.NEW_USER_DATA_ID;
    }

    IEnumerator<Wait> UserCheckInMenuButtonTimer()
    {
        // Looks once a second, so the buttons can outlast the board by about that long. If it is
        // closed already, they are updated at once.
        while (CheckIn.IsWeekBoardOpen)
            yield return Wait.Seconds(1);

        UpdateUserCheckInButtonUI();
    }
}
