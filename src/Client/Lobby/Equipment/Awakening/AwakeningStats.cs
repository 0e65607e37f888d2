using Brimzel.Character;

namespace Brimzel.UI.AwakeningUI;

/// <summary>An item's figures, with what an awakening adds to each or makes of it. They count up one after another.</summary>
public sealed class AwakeningStats : Component
{
    const float RowSeconds = 0.3f;

    /// <summary>Stands before the second figures, and tells whether they are gains or the new values.</summary>
    public string lead = "+";

    public AwakeningStatusElement[] rows = null!;

    /// <param name="grade">The grade that makes the difference.</param>
    /// <param name="now">The first figures.</param>
    /// <param name="added">Those behind them. No awakening changes the weight.</param>
    public void Show(
        EquipmentModel item, eEquipmentAwakening grade, EquipmentStatusInfo now, EquipmentStatusInfo added, bool isPlayAddAnimation)
    {
        var stats = ItemStat.Of(item.EquipParts);
        for (var i = 0; i < rows.Length; i++)
        {
            (rows[i].lead, rows[i].Node.Active) = (lead, i < stats.Count);
            if (i < stats.Count)
                rows[i].Set(grade, GameTextManager.GetText(stats[i].Name), stats[i].Value(now), isPlayAddAnimation ? 0 : Added(i));
        }

        Stop(nameof(PlayAddStatusUI));
        if (isPlayAddAnimation)
            Run(PlayAddStatusUI(), nameof(PlayAddStatusUI));

        float Added(int row) => stats[row].LessIsBetter ? 0 : stats[row].Value(added);

        IEnumerator<Wait> PlayAddStatusUI()
        {
            for (var i = 0; i < stats.Count; i++)
            {
                rows[i].UpdateAddStatusUI(Added(i));
                yield return Wait.Seconds(RowSeconds);
            }
        }
    }
}
