/*
 * Swaps the home page between its main contents and a board of shortcuts, and fills in that
 * board's buttons. The menu and home taps only set isMenuUIOpen and ask for a redraw; ShowMenu
 * then compares the flag with what is on show and does the swap. Opening draws the buff, season
 * quest and check-in buttons and starts two routines, one that blocks touches briefly and one that
 * waits for the check-in to run out. Closing stops the routines again.
 */
using static GameTextManager;

// The page's second face: a board of all the lobby's shortcuts.
public sealed partial class HomeWindow
{
    const float MenuEntrySeconds = 0.3f;
    /// <summary>
    /// The last checkInRewardDay at which a check-in button can still show; day 7 hides both.
    /// </summary>
    const int LastCheckInDay = 6;
    const int NoBattleMode = -1;

    public Node menuGroup = null!;
    public Button userBuffMenuButton = null!;
    public LinkButton checkInNewUserButton = null!;
    public LinkButton checkInReturnUserButton = null!;
    public Sprite seasonQuestMenuButtonSprite = null!;
    public Label seasonQuestCompleteCountUI = null!;
    public Label seasonQuestCountUI = null!;

    public void OnClickMenuButton()
    {
        isMenuUIOpen = true;
        UpdateUI();
    }

    public override void OnClickHomeButton()
    {
        isMenuUIOpen = false;
        UpdateUI();
    }

    public void OnClickProfileMenuButton() => Lobby.OpenProfilePopupWindow();

    public void OnClickOpotionMenuButton() => Lobby.OpenOptionWindow(null, OptionWindow.eMainTab_Lobby.Option);

    public void OnClickXCoinShopMenuButton() => Lobby.OpenShopPopup(eShopType.XCoin, eShopCategory.RareTP);

    public void OnClickNoticeMenuButton() => WebManager.Instance.RequestNotice(isOpenPopup: true);

    public void OnClickTutorialButton()
    {
        // The hero is made before the question is put, and the lambda hands it to the match once
        // the player agrees.
        var hero = ModelCenter.Hero.MakeMyHeroInfo(null, null, TutorialManager.Instance.tutorialDroneId, Player.SelEmoticonId);
        Popups.Confirm(GetText(GameTextTag.tutorial_replay_confirm), () => GameManager.Instance.StartGame(
            eGameMode.MainTutorial, GameConfig.MainTutorialMapId, 0, NoBattleMode, eBattleMatchType.BattleRoyal, 0, [hero]));
    }

    void ShowMenu(bool isOpen)
    {
        // A redraw often comes with the flag unchanged. Without this return each one would start
        // the opening routines again.
        if (menuGroup.Active == isOpen)
            return;

        (menuGroup.Active, mainLobbyContents.Active) = (isOpen, !isOpen);
        if (isOpen)
            OnEnableMenu();
        else
            OnDisableMenu();

        // This has to follow the swap, since buttons under the group that was hidden could not
        // refresh themselves before.
        RefreshButtons();
    }

    void OnEnableMenu()
    {
        UpdateUserBuffMenuButtonUI();
        UpdateSeasonQuestMenuButtonUI();
        UpdateUserCheckInButtonUI();
        Run(UserCheckInMenuButtonTimer());
        Run(EnterIndicator());
    }

    void OnDisableMenu()
    {
        // Ends the check-in timer, which would otherwise go on behind the main page and be joined
        // by another at the next opening.
        StopRoutines();
        Lobby.commonWindow.menuButtonGuide.Check();
    }

    static IEnumerator<Wait> EnterIndicator()
    {
        using var hold = DialogManager.BlockTouches(isSeen: false);
        yield return Wait.Seconds(MenuEntrySeconds);
    }

    IEnumerator<Wait> UserCheckInMenuButtonTimer()
    {
        // Looks once a second until the limit has passed. The update after it then finds the
        // check-in over and hides both buttons; if the limit lies in the past already, that
        // happens without a wait.
        while (CheckIn.CheckInInfo.checkInRewardlimitTime > GameConfig.NowTime)
            yield return Wait.Seconds(1);

        UpdateUserCheckInButtonUI();
    }

    void UpdateUserBuffMenuButtonUI() => userBuffMenuButton.LooksUsable = Player.UserBuffList.Count > 0;

    void UpdateSeasonQuestMenuButtonUI()
    {
        // Cleared first, so that the early returns below leave blank labels and not numbers from
        // an earlier season.
        seasonQuestCompleteCountUI.Text = seasonQuestCountUI.Text = "";
        if (ModelCenter.SeasonQuest is not { Info: { } info, QuestData: { } quest, QuestScheduleData: { } season })
            return;

        // A name the atlas lacks leaves the present sprite in place.
        if (SpriteAtlas.Has(season.ButtonResourceName))
            seasonQuestMenuButtonSprite.SpriteName = season.ButtonResourceName;

        if (SeasonQuestData.Instance.GetMaxQuestData(season.SeasonQuestSet) is not { } last)
            return;

        // With 2 rounds completed of 5 the chapter label names chapter 3. At 5 of 5 it goes blank
        // and the count says complete.
        var isDone = info.CompletedCnt >= season.MaxRound;
        seasonQuestCountUI.Color = isDone ? UiColors.Stone : UiColors.Bone;
        // The count is of quests already behind the player: on order 4 of 10 it reads 3/10. Clamp
        // keeps it at 0 or more and no higher than the last order.
        seasonQuestCountUI.Text = isDone
            ? GetText(GameTextTag.complete)
            : $"{Math.Clamp(quest.Order - 1, 0, last.Order)}/{last.Order}";
        seasonQuestCompleteCountUI.Text = isDone ? "" : GetText(GameTextTag.seasonQuest_chapter, info.CompletedCnt + 1);
    }

    void UpdateUserCheckInButtonUI()
    {
        var board = CheckIn.CheckInInfo;
        var isRunning = board.checkInRewardlimitTime > GameConfig.NowTime && board.checkInRewardDay <= LastCheckInDay;
        // Ids below NEW_USER_DATA_ID show neither button, the id itself shows the first and higher
        // ones the second, so the two are never wanted together.
        checkInNewUserButton.Wanted = isRunning && board.checkInRewardId == CheckInModel.NEW_USER_DATA_ID;
        checkInReturnUserButton.Wanted = isRunning && board.checkInRewardId > CheckInModel.NEW_USER_DATA_ID;
    }
}
