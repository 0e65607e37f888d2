using static GameTextManager;
using EquipmentModel = Brimzel.Character.EquipmentModel;

namespace Brimzel.Shop;

/// <summary>How far an item that the player owns has come to its next level.</summary>
static class TrainingLine
{
    /// <param name="group">Hidden for an item that the player does not have, or that has no next level.</param>
    public static void Show(EquipmentModel? item, Node group, Bar progress, Label count)
    {
        var need = item?.GetNextTrainingCourseData()?.RequireTrainingPoint ?? 0;
        group.Active = item is not null && (need > 0 || item.IsMaxLevel());
        if (item is null)
            return;

        progress.Value = need > 0 ? item.Count / (float)need : 1;
        count.Text = item.IsMaxLevel() ? $"[00FF00]{GetText(GameTextTag.max_level)}[-]"
            : item.Count < need ? $"{item.Count:n0}/{need:n0}"
            : $"[00FF00]{item.Count:n0}[-]/{need:n0}";
    }
}
