namespace Brimzel.UI.AwakeningUI;

/// <summary>How likely one outcome of an awakening is, and what it brings.</summary>
public sealed class AwakeningPercentElement : Component
{
    public Label rate = null!;

    /// <summary>A picture for an outcome that changes nothing, for one grade and for two.</summary>
    public Node[] equipmentPerformances = null!;
    public Label abilityCount = null!;

    public void Set(float percent, int equipmentPerformanceCnt, int abilities)
    {
        rate.Text = $"{percent:0.00}%";
        abilityCount.Text = abilities.ToString();
        var shown = Math.Clamp(equipmentPerformanceCnt, 0, equipmentPerformances.Length - 1);
        for (var i = 0; i < equipmentPerformances.Length; i++)
            equipmentPerformances[i].Active = i == shown;
    }
}
