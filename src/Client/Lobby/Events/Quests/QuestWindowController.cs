/*
 * Draws the quest list in order of use to the player and sends the requests for rewards. A single
 * row and the button for all go through RequestQuestComplete, which redraws the list and shows the
 * goods. Only the single row adds an achievement to that.
 */
using Brimzel.Design;
using Tolvan;
using TolvanGame;

/// <summary>All lines of quests: first those that pay now, then the ones that have come furthest.</summary>
public sealed class QuestWindowController : View
{
    const string NoAchievement = "none";

    public Scroll scrollView = null!;
    public Wrap quests = null!;
    public TwinButton receiveAllButton = null!;
    public Node achievementButton = null!;

    protected override ISignal[] Signals => [PopupWindow.ClosedOverPage];

    static List<QuestModel> Quests => ModelCenter.Player.QuestList;

    public override void StartProcess()
    {
        achievementButton.Active = Account.IsLoggedInGameService();
        scrollView.ResetPosition();
    }

    public void OnClickRow(QuestElement row) => Utils.TargetSpringScroll(row.Node, padding: 0, withHidden: false);

    /// <summary>The step's achievement is also unlocked when the reward could not be taken.</summary>
    public void OnClickReceive(QuestElement row)
    {
        if (!row.Quest.IsGetReceiveState())
            return;

        // Fetched before the request, because the quest may stand at its next step once the answer
        // is there.
        var step = row.Quest.GetCurrentQuest()!;
        RequestQuestComplete([step], () =>
        {
            // Both a missing id and the word "none" mean that the step has no achievement.
            if (step.GooglePlayAchievementId is { } achievement and not NoAchievement)
                GameServiceAchievements.UnlockAchievement(achievement, null);
        });
    }

    /// <summary>
    /// Sends the current steps of all quests that can pay in one request.
    /// </summary>
    public void OnClickreceiveAllButton() =>
        RequestQuestComplete(Quests.FindAll(quest => quest.IsGetReceiveState()).ConvertAll(quest => quest.GetCurrentQuest()!));

    public void OnClickAchievementButton() => GameServiceAchievements.ShowAchievementsUI();

    protected override void Redraw()
    {
        quests.Bind([.. Sorted(Quests)], (QuestElement row, QuestModel quest) => row.SetData(quest));
        receiveAllButton.Usable = Quests.Exists(quest => quest.IsGetReceiveState());
        scrollView.Refresh();
    }

    /// <summary>
    /// The order of the eQuestState values comes first. Among quests in progress, 80 percent stands
    /// before 30, and ties go by SortingOrder and then Id. Quests in other states get 0 for these
    /// keys and keep the order of the player's list, since the sort is stable.
    /// </summary>
    static IEnumerable<QuestModel> Sorted(List<QuestModel> quests) => quests
        .OrderBy(quest => quest.GetState())
        .ThenByDescending(quest => quest.GetState() == eQuestState.Progressing ? quest.GetProgressPercent() : 0)
        .ThenBy(quest => quest.GetState() == eQuestState.Progressing ? quest.GetCurrentQuest()!.SortingOrder : 0)
        .ThenBy(quest => quest.GetState() == eQuestState.Progressing ? quest.GetCurrentQuest()!.Id : 0);

    /// <summary>
    /// The ids are sent as short, so a quest Id must fit into that range. The action onFinished
    /// runs after success and after failure alike.
    /// </summary>
    void RequestQuestComplete(List<Quest> steps, Action? onFinished = null) =>
        this.Send(new QuestCompleteReq { QuestIds = steps.ConvertAll(step => (short)step.Id) }, answer =>
        {
            // The list is drawn again before the popup opens, so the row already shows its new
            // state behind it.
            Redraw();
            DialogManager.Instance.ShowGoodsInfoPopup(eGoodsInfoType.Common, answer.QuestIdRewards?.Values.ToList());
            onFinished?.Invoke();
        }, onFinished);
}
