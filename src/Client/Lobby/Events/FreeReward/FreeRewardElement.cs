/*
 * Draws one of the day's gifts as locked, active or complete. Set stores the state, switches to
 * the group that belongs to it, and then draws the gift and the festival's bonus. FreeRewardWindow
 * calls it for each gift, and reads State when a step is clicked. The window's money animation
 * starts the complete effect on the step and stops it once the wallet has received the money.
 */
using Brimzel.Design;

/// <summary>One of the day's free gifts.</summary>
public sealed class FreeRewardElement : Component
{
    static readonly Color Greyed = Color.FromBytes(128, 128, 128);

    public Sprite thumbnail = null!;
    public Label getValue = null!;
    public Node fx_FreeReward_Complete = null!;

    /// <summary>What a festival adds.</summary>
    public Node eventCoinGroup = null!;
    public Label plusIcon = null!;
    public Sprite eventCoin = null!;
    public Label eventValue = null!;
    public Node activeGroup = null!;
    public Node lockGroup = null!;
    public Node completeGroup = null!;

    /// <summary>The gifts are taken in order.</summary>
    public enum eState
    {
        Lock,
        Active,
        Complete,
    }

    public BrimZelTooltip commonTooltip => thumbnail.Node.Ensure<BrimZelTooltip>();

    public BrimZelTooltip eventCoinTooltip => eventCoin.Node.Ensure<BrimZelTooltip>();

    public eState State { get; private set; }

    public void Set(Reward reward, Reward? eventCoinReward, eState state)
    {
        State = state;
        (activeGroup.Active, lockGroup.Active, completeGroup.Active) =
            (state == eState.Active, state == eState.Lock, state == eState.Complete);

        getValue.Text = $"x{reward.RewardMin:n0}";
        GoodsPicture.Show(thumbnail, reward, commonTooltip);

        // A bonus that is null or has a RewardMin of 0 hides the whole group, and the picture and
        // text inside keep their earlier content.
        eventCoinGroup.Active = eventCoinReward is { RewardMin: > 0 };
        if (eventCoinReward is { RewardMin: > 0 } coins)
        {
            eventValue.Text = $"x{coins.RewardMin:n0}";
            GoodsPicture.Show(eventCoin, coins, eventCoinTooltip);
        }

        // White is set as deliberately as grey: a step drawn as complete may later be drawn in
        // another state and must lose its grey.
        foreach (var part in (ReadOnlySpan<Widget>)[thumbnail, getValue, plusIcon, eventCoin, eventValue])
            part.Color = state == eState.Complete ? Greyed : Color.White;
    }

    public void PlayCompleteEffect()
    {
        UiSound.Play(eSound.UI_Reward_Get);
        fx_FreeReward_Complete.Restart();
    }

    public void StopCompleteEffect() => fx_FreeReward_Complete.Active = false;

    /// <summary>
    /// Showing the element begins without the effect, even if it was still on when the element was
    /// last hidden.
    /// </summary>
    protected override void OnShow() => StopCompleteEffect();
}
