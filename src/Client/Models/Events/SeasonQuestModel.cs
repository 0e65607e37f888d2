/*
 * Follows the player's current season quest from the server's info to the claim of its reward.
 * SetInfo has to come first: it stores the info and looks up the quest and its schedule, and
 * without a quest the counts are ignored and the scaled limits are 0. Counts arrive through
 * SetCount and AddCount and end in CheckCompletion, where a reached goal raises CompleteQuest and
 * refreshes the guide's marker. The goal, reference value and experience are computed at each read
 * from the quest's row and the completed rounds.
 */
using Brimzel.Design;
using Tolvan;
using TolvanGame;

/// <summary>The one quest of the season's chain that the player is on, which grows harder with every round.</summary>
public sealed class SeasonQuestModel
{
    const string SeasonKey = "SeasonQuestScheduleID";

    /// <summary>The quest has reached its goal.</summary>
    public Signal CompleteQuest { get; } = new();

    public Signal ChangeQuestValue { get; } = new();
    public Signal ResponseSeasonQuestInfo { get; } = new();
    public Signal ResponseSeasonQuestComplete { get; } = new();

    public SeasonQuestInfo? Info { get; private set; }
    /// <summary>
    /// Set only in SetInfo, after Info, so a quest that is not null means that Info is not null
    /// either. IsReached relies on this.
    /// </summary>
    public SeasonQuest? QuestData { get; private set; }
    public SeasonQuestSchedule? QuestScheduleData { get; private set; }

    /// <summary>This run is the device's first in the season.</summary>
    public bool IsNewSeasonOpen { get; set; }

    public int MaxCount => QuestData is null ? 0 : SeasonQuestScaling.Goal(QuestData, Rounds);
    public int MaxReferenceValue => QuestData is null ? 0 : SeasonQuestScaling.Reference(QuestData, Rounds);
    public int RewardExp => QuestData is null ? 0 : SeasonQuestScaling.Experience(QuestData, Rounds);

    /// <summary>Its reward can be claimed. That of the round, at the end of the chain, asks for nothing more.</summary>
    public bool IsReached =>
        QuestData is not null && (Info!.Cnt >= MaxCount || Category == eSeasonQuestCategory.StopCompleted);

    int Rounds => Info?.CompletedCnt ?? 0;
    eSeasonQuestCategory? Category => (eSeasonQuestCategory?)QuestData?.Category;

    public int GetOperationValue(int value, byte operation, int operationValue, short maxLv = 0) =>
        SeasonQuestScaling.Scale(value, operation, operationValue, maxLv, Rounds);

    public void SetInfo(SeasonQuestInfo? info)
    {
        if (info is null)
            return;

        Info = info;
        QuestData = SeasonQuestData.Instance.GetData(info.Id);
        QuestScheduleData = SeasonQuestScheduleData.Instance.GetData(info.SeasonId);
        // Compared before the next line overwrites the stored season; in the other order no season
        // would look new. This line never clears the flag, so it stays true through later calls
        // until it is reset from outside.
        IsNewSeasonOpen |= Settings.GetInt(SeasonKey) != info.SeasonId;
        Settings.Set(SeasonKey, (int)info.SeasonId);
        CheckCompletion();
    }

    public void SetCount(int count)
    {
        if (Info is null || QuestData is null)
            return;

        // With a goal of 30, 28 plus 5 is kept as 30. Math.Clamp throws when its upper bound is
        // below the lower one, so the goal must not be negative.
        Info.Cnt = Math.Clamp(count, 0, MaxCount);
        ChangeQuestValue.Raise();
        // Runs at each count, so CompleteQuest is raised again when a count arrives while the goal
        // is already reached.
        CheckCompletion();
    }

    public void AddCount(int count) => SetCount((Info?.Cnt ?? 0) + count);

    public void SetCount(eSeasonQuestCategory category, int count)
    {
        // Without a quest Category is null and equals no category, so the count is dropped.
        if (category == Category)
            SetCount(count);
    }

    /// <summary>
    /// The sum is taken before the categories are compared; SetCount drops it when the quest is of
    /// another category.
    /// </summary>
    public void AddCount(eSeasonQuestCategory category, int count) => SetCount(category, (Info?.Cnt ?? 0) + count);

    public void RequestSeasonQuestInfo(Action<bool>? onFinished) =>
        ModelRequest.Ask(new SeasonQuestInfoReq(), Waiting.Spinner, succeeded =>
        {
            onFinished?.Invoke(succeeded);
            if (!succeeded)
                return;

            ResponseSeasonQuestInfo.Raise();
            ModelCenter.Guide.CheckSeasonQuest(notify: true);
        });

    /// <param name="useCash">The gems paid to skip what is left of the quest.</param>
    public void RequestSeasonQuestComplete(int useCash, Action<bool, SeasonQuestCompleteRes?>? onFinished)
    {
        // A refusal is answered at once with false and null, and nothing is sent. With a MaxRound
        // of 5, the claim is refused once 5 rounds are completed.
        if (QuestData is null || QuestScheduleData is null || Rounds >= QuestScheduleData.MaxRound
            || !Utils.ValidationBuy(eGoodsType.Cash, useCash))
        {
            onFinished?.Invoke(false, null);
            return;
        }

        var request = new SeasonQuestCompleteReq { SeasonQuestId = QuestData.Id, UseCash = useCash };
        ModelRequest.Send(request, Waiting.Spinner, answer =>
        {
            onFinished?.Invoke(answer.Succeeded, answer.Succeeded ? answer : null);
            if (answer.Succeeded)
                ResponseSeasonQuestComplete.Raise();
        });
    }

    void CheckCompletion()
    {
        if (!IsReached)
            return;

        CompleteQuest.Raise();
        ModelCenter.Guide.CheckSeasonQuest(notify: true);
    }
}
