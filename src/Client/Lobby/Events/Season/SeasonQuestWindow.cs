/*
 * Shows the season's current quest, claims or skips it, and leads to the place where it can be
 * done. OpenReady lets the page open only with a started season in the model, and Redraw relies on
 * that. A claim goes through RequestSeasonQuestComplete and a goods popup to ResetUI, which
 * redraws and flags a changed step. Redraw fills the quest, the round's prize and the path, then
 * runs PlayAnimaion, which uses up the two flags for the level-up and the step effect.
 */
using Brimzel.Design;
using Tolvan;
using static GameTextManager;
using static GameTextTag;

/// <summary>The season's chain of quests: the one at hand, the way through the round, and the prize at its end.</summary>
public sealed class SeasonQuestWindow : LobbyPage
{
    const float BeforeLevelUp = 0.5f;

    /// <summary>Their descriptions tell a threshold, and not how often.</summary>
    static readonly eSeasonQuestCategory[] AboutThresholds =
    [
        eSeasonQuestCategory.VictoryWithNotUseGuard, eSeasonQuestCategory.KillHeroWithLessHp, eSeasonQuestCategory.CreditCollectCredit,
    ];

    public Label mainTitle = null!;
    public Label questTitle = null!;
    public Label desc = null!;
    public Bar questProgressBar = null!;
    public Label questProgressCount = null!;
    public GoodsInfoCard userExpReward = null!;
    public GoodsInfoCard itemReward = null!;
    public Node bonusRewardGroup = null!;
    public GoodsInfoCard bonusReward = null!;
    public Grid rewardGrid = null!;
    public Node receiveButton_enable = null!;
    public Node receiveButton_disable = null!;
    public PriceButton passButton = null!;
    public Node shortcutButton = null!;

    public Sprite mainReward = null!;
    public Label mainRewardTitle = null!;
    public Label mainRewardDesc = null!;
    public Bar mainProgressBar = null!;
    public Label mainProgressCount = null!;
    public Node mainReceiveButton = null!;
    public Node mainCompletedButton = null!;
    public SeasonQuestProgressController seasonQuestProgressController = null!;
    public RemainingTime remainTime = null!;
    public LevelUpBanner levelUp = null!;

    /// <summary>
    /// Set when the player's level changes and cleared by PlayAnimaion, so that the banner plays
    /// once for it.
    /// </summary>
    bool _isLevelUp;
    /// <summary>
    /// Set by ResetUI and cleared by PlayAnimaion. The first draw after opening leaves it false, so
    /// the path is shown without the attention effect.
    /// </summary>
    bool _isChangedStep;

    public BrimZelTooltip tooltip => mainReward.Node.Ensure<BrimZelTooltip>();

    static SeasonQuestModel Model => ModelCenter.SeasonQuest;

    /// <summary>
    /// Worked out anew at each read from the quest and the completed rounds, so QuestData and Info
    /// must be there.
    /// </summary>
    static int SkipCost => SeasonQuestScaling.SkipPrice(Model.QuestData!, FactorREFData.Instance.data, Model.Info!.CompletedCnt);

    /// <summary>
    /// Completed rounds count from zero: with a MaxRound of 5, the season is over at 5 and still
    /// runs at 4.
    /// </summary>
    static bool IsOver => Model.Info!.CompletedCnt >= Model.QuestScheduleData!.MaxRound;

    /// <summary>
    /// This category marks the entry that stands for claiming the round's prize and has no task of
    /// its own to show.
    /// </summary>
    static bool IsClosingQuest => (eSeasonQuestCategory)Model.QuestData!.Category == eSeasonQuestCategory.StopCompleted;

    /// <summary>Without a running season it asks for one and stays shut, so that the next visit finds it.</summary>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        (_isLevelUp, _isChangedStep) = (false, false);
        if (Model is { Info: not null, QuestData: not null, QuestScheduleData: { } season }
            && season.ScheduledStartTime < GameConfig.NowTime)
        {
            onFinished?.Invoke(true);
        }
        else
        {
            // Reports false whatever the answer is. The request only fills the model.
            Model.RequestSeasonQuestInfo(_ => onFinished?.Invoke(false));
        }
    }

    public override void StartProcess()
    {
        Listen(ModelCenter.Player.ChangeLv, _ => _isLevelUp = true);
        Listen(Model.ResponseSeasonQuestInfo, ResetUI);
        // Redraws the quest part alone, so closing a popup does not start the path animation
        // again.
        Listen(PopupWindow.ClosedOverPage, ShowCurrentQuest);
        // The stored time is that of the last notice: a season that began after it is announced
        // once, and storing the present time keeps later visits quiet until another one starts.
        if (Model.QuestScheduleData!.ScheduledStartTime > ModelCenter.Etc.RefreshedSeasonQuestWindow)
        {
            Popups.Toast(heroChallenge_alarmText, delay: 0.5f);
            ModelCenter.Etc.RefreshedSeasonQuestWindow = GameConfig.NowTime;
        }
    }

    public void OnClickReceiveButton()
    {
        // The count may have changed since the button was drawn, so it is compared again. Zero
        // means that no cash is spent.
        if (Model.Info!.Cnt >= Model.MaxCount)
            RequestSeasonQuestComplete(0);
    }

    public void OnClickReceiveButton_MainReward()
    {
        if (IsClosingQuest)
            RequestSeasonQuestComplete(0);
    }

    public void OnClickPassButton() =>
        new Price(eGoodsType.Cash, SkipCost).Ask(immediate_complete_desc, () => RequestSeasonQuestComplete(SkipCost));

    public void OnClickShortcutButton()
    {
        // The shop, friends, mail and challenge windows get ResetUI as their closing callback, so
        // that progress made there shows on return. The other cases lead away from this page and
        // pass none. A location without a case does nothing.
        switch ((eShortcutLocation)Model.QuestData!.ShortcutLocation)
        {
            case eShortcutLocation.Lobby:
                Lobby.homeWindow.isMenuUIOpen = false;
                Lobby.GoHomewWindow();
                break;
            case eShortcutLocation.CharacterWindow:
                Lobby.GoEquipmentWindow();
                break;
            case eShortcutLocation.ShopWindow_Daily:
                Lobby.OpenShopPopup(eShopType.Common, eShopCategory.Daily, ResetUI);
                break;
            case eShortcutLocation.BattleRoomWindow:
                Lobby.GoBattleRoomWindow();
                break;
            case eShortcutLocation.FriendsWindow:
                Lobby.OpenFriendsWindow(onClose: _ => ResetUI());
                break;
            case eShortcutLocation.MailWindow:
                Lobby.OpenMailWindow(_ => ResetUI());
                break;
            case eShortcutLocation.ChallengeWindow:
                Lobby.OpenChallengeWindow(_ => ResetUI());
                break;
        }
    }

    protected override void Redraw()
    {
        var (quest, season, info) = (Model.QuestData!, Model.QuestScheduleData!, Model.Info!);
        var quests = SeasonQuestData.Instance;
        // The first supplies the text and reward of the round's prize, the second the Order that
        // serves as the number of quests in the round.
        var (last, longest) = (quests.GetLastQuestData(season.SeasonQuestSet)!, quests.GetMaxQuestData(season.SeasonQuestSet)!);

        // After 2 completed rounds this shows chapter 3. The minimum keeps a finished season of 5
        // rounds at 5 instead of 6.
        mainTitle.Text = GetText(seasonQuest_chapter, Math.Min(info.CompletedCnt + 1, season.MaxRound));
        ShowCurrentQuest();
        // The quest at hand is not done yet, so with Order 4 and a longest Order of 10 the bar
        // reads 3/10. The maximum keeps an Order of 0 from giving -1.
        ShowMainReward(last, Math.Max(0, quest.Order - 1), longest.Order, IsOver);
        ShowRemainingTime(SeasonQuestScheduleData.Instance.NextSchedule(season.Id));
        // Must come before PlayAnimaion, because ShowWay looks for the current step among the
        // cells that Initialize binds.
        seasonQuestProgressController.Initialize();
        Run(PlayAnimaion(), nameof(PlayAnimaion));
    }

    /// <summary>
    /// Picks the number that is put into the description: the threshold for the listed categories,
    /// the goal for the rest. Both are scaled by the completed rounds.
    /// </summary>
    static int ToldValue(SeasonQuest quest, int rounds) => AboutThresholds.Contains((eSeasonQuestCategory)quest.Category)
        ? SeasonQuestScaling.Reference(quest, rounds)
        : SeasonQuestScaling.Goal(quest, rounds);

    /// <summary>What was bought in the shop may count towards it.</summary>
    void ShowCurrentQuest()
    {
        // Also runs when a popup closes, outside Redraw, so it checks the model itself.
        if (Model is not { QuestData: { } quest, QuestScheduleData: { } season, Info: { } info })
            return;

        if (IsOver || IsClosingQuest)
            ShowLastQuest(SeasonQuestData.Instance.GetMaxQuestData(season.SeasonQuestSet)!, info.CompletedCnt);
        else
            ShowQuest(quest, info.Cnt);

        // Repositioned last, after the cards have been switched on or off.
        rewardGrid.Reposition();
    }

    void ShowQuest(SeasonQuest quest, int count)
    {
        // A finished quest offers the claim button; an unfinished one offers the paid skip and, if
        // it has a location, the shortcut.
        var (goal, isDone) = (Model.MaxCount, count >= Model.MaxCount);
        ShowTask(quest, Model.Info!.CompletedCnt, count, goal, isDone ? GoodsInfoCard.eState.Active : GoodsInfoCard.eState.Normal);
        (receiveButton_enable.Active, receiveButton_disable.Active) = (isDone, false);
        passButton.Node.Active = !isDone;
        passButton.Show(new Price(eGoodsType.Cash, SkipCost));
        shortcutButton.Active = !isDone && quest.ShortcutLocation != (byte)eShortcutLocation.None;
    }

    /// <summary>When only the round's prize is left, or the season is over, the quest before it stays, as taken.</summary>
    void ShowLastQuest(SeasonQuest quest, int rounds)
    {
        // The goal is passed as the count too, so a goal of 20 reads 20/20 with a full bar.
        var goal = SeasonQuestScaling.Goal(quest, rounds);
        ShowTask(quest, rounds, goal, goal, GoodsInfoCard.eState.Received);
        receiveButton_disable.Active = true;
        receiveButton_enable.Active = passButton.Node.Active = shortcutButton.Active = false;
    }

    /// <summary>
    /// Shared by the running and the finished view. The cast keeps the bar's fraction: 3 of 10
    /// gives 0.3, where whole numbers would give 0.
    /// </summary>
    void ShowTask(SeasonQuest quest, int rounds, int count, int goal, GoodsInfoCard.eState state)
    {
        (questTitle.Text, desc.Text) = (GetText(quest.NameKey), GetText(quest.ExplanationKey, ToldValue(quest, rounds)));
        (questProgressBar.Value, questProgressCount.Text) = ((float)count / goal, $"{count}/{goal}");

        userExpReward.Node.Active = quest.RewardExp > 0;
        if (quest.RewardExp > 0)
            userExpReward.SetData(eGoodsType.UserLevelEXP, 0, quest.RewardExp, state);

        var (reward, bonus) = (RewardData.Instance.GetData(quest.RewardId), RewardData.Instance.GetData(quest.AddionalRewardId));
        (itemReward.Node.Active, bonusRewardGroup.Active) = (reward != null, bonus != null);
        itemReward.SetData(reward, state);
        bonusReward.SetData(bonus, state, GoodsInfoCard.eUIDesign.Green);
    }

    void ShowMainReward(SeasonQuest last, int done, int quests, bool isOver)
    {
        // Only a Rirer reward with a table row sets the picture and tooltip here; otherwise both
        // stay as they are.
        var reward = RewardData.Instance.GetData(last.RewardId);
        if (reward?.Type == (short)eGoodsType.Rirer && RirerData.Instance.GetData(reward.ReferenceIndex) is { } box)
            (mainReward.SpriteName, tooltip.text) = (box.SpriteResourceName, GetText(box.NameKey));

        (mainRewardTitle.Text, mainRewardDesc.Text) = (GetText(last.NameKey), GetText(last.ExplanationKey));
        (mainProgressBar.Value, mainProgressCount.Text) = ((float)done / quests, $"{done}/{quests}");
        // Just one of the three shows: the completed mark when the season is over, the claim
        // button on the closing quest, the bar in between.
        mainCompletedButton.Active = isOver;
        mainReceiveButton.Active = !isOver && IsClosingQuest;
        mainProgressBar.Node.Active = !isOver && !IsClosingQuest;
    }

    void ShowRemainingTime(SeasonQuestSchedule? next)
    {
        // Hidden when no schedule follows. It is switched on again here because the end of a
        // countdown hides it.
        remainTime.Node.Active = next != null;
        if (next == null)
            return;

        remainTime.Show(() => next.ScheduledStartTime, whenEnded: () => remainTime.Node.Active = false, left =>
            $"{GetText(refresh_time_text)} {GetText(ranking_text_time_1, left.ToStringBrimzel2())}");
    }

    void RequestSeasonQuestComplete(int useCash) => Model.RequestSeasonQuestComplete(useCash, (isDone, answer) =>
    {
        // The answer may come after the window is gone, hence IsAlive. The redraw waits until the
        // goods popup calls back.
        if (isDone && IsAlive)
            DialogManager.Instance.ShowGoodsInfoPopup(answer!.Takes, answer.RirerTakes, _ => ResetUI());
    });

    void ResetUI()
    {
        // Callbacks from other windows and the server can arrive while this page is not shown, and
        // must not redraw it or send the player home.
        if (!IsShown)
            return;

        if (Model is { Info: not null, QuestData: not null, QuestScheduleData: not null })
        {
            // Set before Redraw, which starts the coroutine that reads it.
            _isChangedStep = true;
            Redraw();
        }
        else
        {
            Lobby.GoHomewWindow();
        }
    }

    IEnumerator<Wait> PlayAnimaion()
    {
        // Touches stay blocked through the banner and the path, until the coroutine ends and
        // disposes the hold.
        using var hold = DialogManager.BlockTouches(this, isSeen: false);
        if (_isLevelUp)
        {
            _isLevelUp = false;
            yield return Wait.Seconds(BeforeLevelUp);
            yield return Wait.For(levelUp.Play(ModelCenter.Player.Level));
        }

        yield return Wait.Frame;
        // Copied and cleared before ShowWay starts, so that a later redraw does not repeat the
        // effect for the same step.
        var isChanged = _isChangedStep;
        _isChangedStep = false;
        yield return Wait.For(seasonQuestProgressController.ShowWay(isChanged));
    }
}
