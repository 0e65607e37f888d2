/*
 * Shows the season quest's name, text and count during a battle and celebrates once when it is
 * done. OnCreate takes the stored count from the model; OnShow notes whether the quest is still
 * open and listens for changes, and UpdateUI redraws from the scene's count. The fields count and
 * isInProgress carry the state between these calls, so Initialize has to run before OnShow.
 */
using Tolvan;

/// <summary>The season quest and how far this battle has brought it.</summary>
public sealed class SeasonQuestUI : Component
{
    const float SuccessTime = 1;

    static readonly Color TitleColor = Color.White;
    static readonly Color DescColor = Color.FromBytes(195, 206, 235);
    static readonly Color CompleteColor = Color.FromBytes(126, 255, 0);

    public Sprite frame = null!;
    public Sprite check = null!;
    public Label title = null!;
    public Label desc = null!;
    public Node fx_SeasonQuest_Success = null!;

    int count = -1;
    bool isInProgress = true;

    static SeasonQuestModel Model => ModelCenter.SeasonQuest;

    public void Initialize() => count = Model.Info?.Cnt ?? 0;

    public void UpdateUI()
    {
        if (Model.QuestData is not { } quest)
            return;

        // The scene reports -1 while it has no count, and the last known one stays.
        if (GameSceneManager.Instance.SeasonQuestInfoCnt is var counted and not -1)
            count = counted;

        var category = (eSeasonQuestCategory)quest.Category;
        var isInOneBattle = category is eSeasonQuestCategory.KillHeroWithLessHp or eSeasonQuestCategory.CreditCollectCredit;
        count = Math.Min(count, isInOneBattle ? Model.MaxReferenceValue : Model.MaxCount);
        var figure = isInOneBattle || category == eSeasonQuestCategory.VictoryWithNotUseGuard
            ? Model.MaxReferenceValue
            : Model.MaxCount;

        title.Text = $"{GameTextManager.GetText(quest.NameKey)} [{count}/{Model.MaxCount}]";
        desc.Text = GameTextManager.GetText(quest.ExplanationKey2, figure);

        var isDone = count >= Model.MaxCount;
        check.Node.Active = isDone;
        frame.Color = title.Color = isDone ? CompleteColor : TitleColor;
        desc.Color = isDone ? CompleteColor : DescColor;

        // Lowered with the first celebration, so later updates of a finished quest play nothing.
        if (isDone && isInProgress)
        {
            isInProgress = false;
            Run(PlaySuccessEffect(), nameof(PlaySuccessEffect));
        }
    }

    protected override void OnCreate() => Initialize();

    protected override void OnShow()
    {
        Listen(GameSceneManager.Instance.ChangeSeasonQuestInfoCnt, UpdateUI);
        fx_SeasonQuest_Success.Active = false;
        // Read from the old count, before UpdateUI fetches the new one. With a goal of 5, a step
        // from 4 to 5 while hidden still plays the effect; a count already at 5 does not.
        isInProgress = count < Model.MaxCount;
        UpdateUI();
    }

    IEnumerator<Wait> PlaySuccessEffect()
    {
        fx_SeasonQuest_Success.Restart();
        yield return Wait.Seconds(SuccessTime);
        fx_SeasonQuest_Success.Active = false;
    }
}
