namespace Client;

/// <summary>An amount between a minus and a plus, which repeat while they are held.</summary>
public sealed class HoldCounter : Component
{
    public Button minusButton = null!;
    public Button plusButton = null!;
    public Label countText = null!;

    public int Count { get; private set; }
    public int Least { get; private set; }
    public int Most { get; private set; }

    /// <summary>The player has changed the amount.</summary>
    public Signal<int> Changed { get; } = new();

    /// <summary>Sets the amount and its limits without telling anybody.</summary>
    public void Show(int count, int most, int least = 0)
    {
        (Least, Most) = (least, Math.Max(least, most));
        Count = Math.Clamp(count, Least, Most);
        countText.Text = Count.ToString("n0");
        minusButton.Usable = Count > Least;
        plusButton.Usable = Count < Most;
    }

    public void Step(int by)
    {
        var before = Count;
        Show(Count + by, Most, Least);
        if (Count != before)
            Changed.Raise(Count);
    }
}
