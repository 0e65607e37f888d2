using Brimzel.Character;

namespace Client;

/// <summary>The arrows with which the player tries out the levels that an item's points would reach.</summary>
public sealed class LevelTrial : Component
{
    static readonly Color LevelAhead = Color.FromBytes(0, 234, 255);

    public Button levelUpButton = null!;
    public Button levelDownButton = null!;
    public Label levelLabel = null!;

    /// <summary>Shows the level here and on the item's card, with the points that would be left there.</summary>
    public void Show(EquipmentModel item, int level, EquipmentCard card)
    {
        var spent = item.TrainingCourseDatas
            .Where(step => step.Level > item.Level && step.Level <= level)
            .Sum(step => step.RequireTrainingPoint);
        var left = Math.Max(0, item.Count - spent);
        var next = item.TrainingCourseDatas.Find(step => step.Level == level + 1);
        card.SetLevel(level);
        card.UpdateUpgradeMark(false);
        if (next != null)
            card.SetTPCount(left, next.RequireTrainingPoint);

        levelUpButton.Usable = left >= next?.RequireTrainingPoint;
        levelDownButton.Usable = level > item.Level;
        levelLabel.Text = $"{GameTextManager.GetText(GameTextTag.level_0)} {level}";
        levelLabel.Color = level > item.Level ? LevelAhead : Color.White;
    }
}
