/*
 * Switches a card between its back, its face and nothing by means of two groups, and plays the
 * effects of a win. Set draws the state that the board holds and hides the face, so a card opened
 * earlier shows neither side. OpenCard then lays the face over that until the next Set; it leaves
 * IsOpend alone, so Set has to bring the new state first.
 */
using Brimzel.Design;

/// <summary>A card of the lucky board: face down, just turned, or gone.</summary>
public sealed class GachaBoardElement : Component
{
    const float GainSeconds = 0.5f;
    const float BestPrizeSeconds = 1;

    public Node backGroup = null!;
    public Sprite backThumbnail = null!;
    public Node openGroup = null!;
    public Sprite rewardThumbnail = null!;
    public Node getEffectGroup = null!;
    public Sprite getGoodsIcon = null!;
    public Label getValue = null!;
    public Node fx_iconAppear = null!;

    /// <summary>Its number, from 1.</summary>
    public int Block { get; private set; }

    public bool IsOpend { get; private set; }

    public void Set(int block, bool isOpend, Color back)
    {
        (Block, IsOpend, backThumbnail.Color) = (block, isOpend, back);
        (openGroup.Active, backGroup.Active) = (false, !isOpend);
    }

    /// <summary>
    /// Only the picture goes; Block and IsOpend keep their values.
    /// </summary>
    public void SetEmpty() => openGroup.Active = backGroup.Active = false;

    /// <summary>Shows its face until the board is drawn again.</summary>
    public void OpenCard(Reward reward, bool isBestPrize)
    {
        (openGroup.Active, backGroup.Active) = (true, false);
        GoodsPicture.Show(rewardThumbnail, reward);
        GoodsPicture.Show(getGoodsIcon, reward);
        getValue.Text = $"x{reward.RewardMin} ";
        // Each effect runs under its own name, so the two can play side by side for their
        // different times.
        Run(ShowFor(getEffectGroup, GainSeconds), nameof(getEffectGroup));
        if (!isBestPrize)
            return;

        UiSound.Play(eSound.reward_open);
        Run(ShowFor(fx_iconAppear, BestPrizeSeconds), nameof(fx_iconAppear));
    }

    /// <summary>
    /// An effect cut short by hiding the card could still be on, so each showing starts with both
    /// off.
    /// </summary>
    protected override void OnShow() => getEffectGroup.Active = fx_iconAppear.Active = false;

    static IEnumerator<Wait> ShowFor(Node effect, float seconds)
    {
        effect.Restart();
        yield return Wait.Seconds(seconds);
        effect.Active = false;
    }
}
