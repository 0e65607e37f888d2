namespace Client;

/// <summary>One figure of an item that is explained, with how much more or less it is than the worn item's.</summary>
public sealed class StatInfoElement : Component
{
    public Label nameLabel = null!;
    public Label value = null!;
    public Label subValue = null!;

    /// <param name="worn">The same as <paramref name="shown"/> when nothing is compared.</param>
    public void Set(ItemStat stat, EquipmentStatusInfo shown, EquipmentStatusInfo worn)
    {
        nameLabel.Text = GameTextManager.GetText(stat.Name);
        value.Text = stat.Value(shown).ToString("0.#");
        ShowDifference(subValue, stat.Value(shown) - stat.Value(worn), stat.LessIsBetter);
    }

    internal static void ShowDifference(Label label, float gain, bool lessIsBetter = false)
    {
        var amount = Math.Abs(gain).ToString("0.#");
        label.Node.Active = amount != "0";
        label.Text = $"({(gain > 0 ? "+" : "-")}{amount})";
        label.Color = gain > 0 != lessIsBetter ? Color.Green : Color.Red;
    }
}
