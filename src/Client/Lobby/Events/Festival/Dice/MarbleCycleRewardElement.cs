/*
 * Draws a line of the lap table from a pair of prizes and the range of laps they cover.
 * MarbleInformation works out the range and whether it is current or passed; Set only turns that
 * into title, pictures, counts and marks. A line without prizes is left as it was.
 */
using Brimzel.Design;

/// <summary>What a range of laps pays: done, under way or still to come.</summary>
public sealed class MarbleCycleRewardElement : Component
{
    public Sprite background = null!;
    public Label title = null!;
    public Node checkCover = null!;
    public Grid thumbnailGrid = null!;
    public Sprite rewardThumbnail = null!;
    public Sprite rewardThumbnail2 = null!;
    public Label rewardCount = null!;

    /// <param name="start">The first lap; 0 without prizes.</param>
    /// <param name="end">The last lap; 0 for an open range.</param>
    public void Set((Reward? First, Reward? Second)? prizes, int start, int end, bool isCurrent, bool isPassed)
    {
        if (prizes is not { } range)
            return;

        // Laps 4 to 6 read 4~6, and an open range from 4 reads 4~.
        title.Text = start == 0 ? ""
            : GameTextManager.GetText(GameTextTag.event_marble_cycleCount, end == 0 ? $"{start}~" : $"{start}~{end}");
        Show(rewardThumbnail, range.First);
        Show(rewardThumbnail2, range.Second);
        // The grid is laid out after the pictures are switched on or off.
        thumbnailGrid.Reposition();

        // Missing prizes are dropped before the join, so one prize gives 100 and two give 100/5,
        // with no stray slash.
        var rewards = new[] { range.First, range.Second }.OfType<Reward>().ToList();
        rewardCount.Text = string.Join('/', rewards.Select(reward => $"{reward.RewardMin:n0}"));
        Node.Ensure<BrimZelTooltip>().text = string.Join('/', rewards.Select(Utils.GetGoodsInfoTooltipText));
        background.SpriteName = isCurrent ? "Dice_Bestitem_Slot_02" : "Dice_Bestitem_Slot_01";
        checkCover.Active = isPassed;
    }

    static void Show(Sprite sprite, Reward? reward)
    {
        sprite.Node.Active = reward != null;
        if (reward != null)
            GoodsPicture.Show(sprite, reward);
    }
}
