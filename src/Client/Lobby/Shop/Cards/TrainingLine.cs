using static GameTextManager;
using EquipmentModel = Brimzel.Character.EquipmentModel;

namespace Brimzel.Shop;

/// <summary>How far an item that the player owns has come to its next level, as a line on the card of an offer.</summary>
public sealed class TrainingLine : Component
{
    public Label? materialLevel;
    public Bar materialProgress = null!;
    public Label materialCount = null!;

    /// <summary>There is no line for an item that the player does not have, or that has no next level.</summary>
    public void Show(EquipmentModel? item)
    {
        var need = item?.GetNextTrainingCourseData()?.RequireTrainingPoint ?? 0;
        Node.Active = item is not null && (need > 0 || item.IsMaxLevel());
        if (item is null)
            return;

        materialLevel?.Text = $"{GetText(GameTextTag.level_0)} {item.Level}";
        materialProgress.Value = need > 0 ? item.Count / (float)need : 1;
        materialCount.Text = item.IsMaxLevel() ? $"[00FF00]{GetText(GameTextTag.max_level)}[-]"
            : item.Count < need ? $"{item.Count:n0}/{need:n0}"
            : $"[00FF00]{item.Count:n0}[-]/{need:n0}";
    }
}
