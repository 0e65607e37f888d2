/*
 * Fills one row from the current step of its QuestModel. UpdateUI picks one of two layouts by
 * category, one for weapon quests and one for the rest, and then leaves bar, colours and button to
 * GoalRow. Since rows can be filled again with another quest, both layouts set the same nodes, on
 * or off.
 */
using Brimzel.Design;
using static GameTextManager;

/// <summary>A line of quests in the list: the step that the player is on, and its reward.</summary>
public sealed class QuestElement : GoalRow
{
    public Sprite thumbnailFrameSprite = null!;
    public Sprite thumbnailSprite = null!;
    public Label thumbnailStepCountLabel = null!;
    public GoodsInfoCard goodsInfoCard = null!;

    public QuestModel Quest { get; private set; } = null!;

    public void SetData(QuestModel questModel)
    {
        // Kept because the window's click handlers get the row and read the quest from it.
        Quest = questModel;
        UpdateUI();
    }

    public void UpdateUI()
    {
        // The model must have a current step even when the quest is finished, as the title is
        // still drawn from it.
        var (step, state) = (Quest.GetCurrentQuest()!, Quest.GetState());
        var numeral = Utils.ConvertRomanosNumber(step.QuestStep);
        thumbnailStepCountLabel.Text = numeral;
        if (FrameOfWeapon(Quest.Category) is { } frame)
            ShowWeapon(frame, step);
        else
            ShowDeed(step, numeral);

        ShowProgress(Quest.DoValue, step.QuestGoal);
        goodsInfoCard.SetData(
            RewardData.Instance.GetData(step.RewardId),
            state == eQuestState.Active ? GoodsInfoCard.eState.Active : GoodsInfoCard.eState.Normal);

        var isFinished = state == eQuestState.Complet;
        // A finished quest keeps only its title and picture; reward, description and bar are
        // hidden.
        goodsInfoCard.Node.Active = descriptionLabel!.Node.Active = progressBar!.Node.Active = !isFinished;
        // Active means that the reward can be taken, so it becomes Complete with the button, while
        // Progressing becomes Progress. Any other state is drawn as finished.
        ShowState(state switch
        {
            eQuestState.Active => eColorState.Complete,
            eQuestState.Progressing => eColorState.Progress,
            _ => eColorState.Finished,
        });
        // This must follow ShowState, which has just set the title to the colour of finished
        // goals.
        if (isFinished)
            title.Color = Color.White;
    }

    /// <returns>Null for quests that are not about one weapon.</returns>
    static string? FrameOfWeapon(eQuestCategory category) => category switch
    {
        eQuestCategory.UpgradeWeapon => "Option_Quest_QuestIconBG_02",
        eQuestCategory.KillPlayerOnUseWeapon => "Option_Quest_QuestIconBG_03",
        eQuestCategory.FirstWinByWeapon => "Option_Quest_QuestIconBG_04",
        _ => null,
    };

    void ShowWeapon(string frame, Quest step)
    {
        // ConditionValue1 holds the weapon's id. If no weapon is found, the texts get an empty
        // name and the picture is hidden.
        var weapon = EquipmentData.Instance.GetData(step.ConditionValue1);
        var name = weapon == null ? "" : GetText(weapon.NameKey);
        (title.Text, descriptionLabel!.Text) = (GetText(step.NameKey, name), GetText(step.ExplanationKey, name));
        thumbnailFrameSprite.SpriteName = frame;
        thumbnailStepCountLabel.Node.Active = false;
        thumbnailSprite.Node.Active = weapon != null;
        if (weapon != null)
            thumbnailSprite.SpriteName = weapon.ResourceName;
    }

    /// <summary>
    /// The numeral of the step goes into the title and the goal into the explanation.
    /// </summary>
    void ShowDeed(Quest step, string numeral)
    {
        (title.Text, descriptionLabel!.Text) = (GetText(step.NameKey, numeral), GetText(step.ExplanationKey, step.QuestGoal));
        thumbnailFrameSprite.SpriteName = "Option_Quest_QuestIconBG_01";
        // Switched on again, as ShowWeapon may have hidden them in this row.
        thumbnailStepCountLabel.Node.Active = thumbnailSprite.Node.Active = true;
        thumbnailSprite.SpriteName = step.ResourceName;
    }
}
