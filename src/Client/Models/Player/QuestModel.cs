using Tolvan;

namespace Brimzel.Design;

/// <summary>A line of quests: its steps, and the one counter that is compared with each step's goal in turn.</summary>
public sealed class QuestModel(eQuestCategory category, int condV1)
{
    public eQuestCategory Category { get; set; } = category;
    public int CondV1 { get; set; } = condV1;
    public QuestInfo questInfo { get; set; } = new() { Category = (byte)category, CondV1 = condV1 };
    public List<Quest> stepList { get; } = [];

    public long DoValue
    {
        get => questInfo.DoValue;
        set => questInfo.DoValue = value;
    }

    public void AddStep(Quest step) => stepList.Add(step);

    /// <summary>The step whose reward comes next, or the last one of a finished line.</summary>
    public Quest? GetCurrentQuest() => stepList.ElementAtOrDefault(Math.Min(questInfo.CompletedStep, stepList.Count - 1));

    /// <summary>1 when the current step's goal is reached, and more beyond it.</summary>
    public float GetProgressPercent() => GetCurrentQuest() is { } step ? (float)DoValue / step.QuestGoal : 0;

    public eQuestState GetState()
    {
        if (questInfo.CompletedStep >= stepList.Count)
            return eQuestState.Complet;

        return DoValue < stepList[questInfo.CompletedStep].QuestGoal ? eQuestState.Progressing : eQuestState.Active;
    }

    public bool IsGetReceiveState() => GetState() == eQuestState.Active;
}
