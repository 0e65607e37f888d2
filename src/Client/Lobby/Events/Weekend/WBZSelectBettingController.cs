/// <summary>The stakes of a weekend battle, of which the one in the middle is chosen. Only the highest is on offer.</summary>
public sealed class WBZSelectBettingController : Component
{
    const float BeforeFirstCentring = 0.01f;

    public SnapList centerOnChild = null!;

    /// <summary>By level.</summary>
    public WBZSelectBettingElement[] bettingList = [];

    public Action<eBettingType>? onSelect { get; set; }

    /// <summary>
    /// Card 0 shows the cost of level 1; OnCenter adds the same 1 to report the level.
    /// </summary>
    public void SetBattingLabel()
    {
        foreach (var (index, card) in bettingList.Index())
            card.costLabel.Text = $"{WeekendBRIMZELData.Instance.GetEnterCost((eBettingType)(index + 1)):n0}G";
    }

    public void OnClickBettingButton(WBZSelectBettingElement card)
    {
        // Nothing happens before a first card has been centred, or when the tapped card is already
        // in the middle.
        if (centerOnChild.Current == null || centerOnChild.Current == card.Node)
            return;

        StopFX();
        // Merely moves the list. The choice itself is reported by OnCenter.
        centerOnChild.CenterOn(card.Node);
    }

    public void StopFX() => Array.ForEach(bettingList, card => card.StopFX());

    public void OnCenter(Node centred)
    {
        StopFX();
        var level = Array.FindIndex(bettingList, card => card.Node == centred);
        // A node that belongs to no card leaves the choice unchanged, with the effects stopped.
        if (level < 0)
            return;

        bettingList[level].PlayFX();
        onSelect?.Invoke((eBettingType)(level + 1));
    }

    protected override void OnCreate()
    {
        // Hides the cards before the last, which is the highest level. The list must not be empty,
        // or the range throws.
        foreach (var card in bettingList[..^1])
            card.Node.Active = false;
    }

    protected override void OnStart() => After(BeforeFirstCentring, () => centerOnChild.CenterOn(bettingList[^1].Node));
}
