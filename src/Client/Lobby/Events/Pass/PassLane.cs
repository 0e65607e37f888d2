/*
 * Draws one reward lane and plays its stamp and its breaking lock. Set puts the lane into a
 * resting state; PlayReward and PlayUnlock then add effects, each with a sound that follows a
 * little later. Neither of them changes the lock, which the caller does through SetLock.
 */
using Brimzel.Design;

namespace Client;

/// <summary>One lane of a step of the battle pass: its reward, whether it was taken, and the lock of a missing pass.</summary>
public sealed class PassLane : Component
{
    const float BreakSoundDelay = 0.2f;
    const float StampDelay = 0.15f;
    const float BreakVolume = 0.45f;
    const float StampVolume = 0.5f;

    public Sprite background = null!;
    public Sprite thumbnail = null!;
    public Label count = null!;
    public Node checkGroup = null!;
    public Tween checkTween = null!;
    public Node lockGroup = null!;
    public Fx appear = null!;
    public Fx complete = null!;

    public BrimZelTooltip tooltip => Node.Ensure<BrimZelTooltip>();

    /// <param name="box">The background; null keeps that of the layout.</param>
    public void Set(Reward? reward, string? box, bool isTaken, bool isLocked)
    {
        checkGroup.Active = isTaken;
        SetLock(isLocked);
        // Rows are filled again with other steps, so effects left from an earlier use are switched
        // off.
        appear.Node.Active = complete.Node.Active = false;
        if (box != null)
            background.SpriteName = box;

        // A lane without a reward shows neither picture nor stamp mark, even if the step was
        // taken.
        thumbnail.Node.Active = checkTween.Node.Active = reward != null;
        // An amount of 1 is not written.
        count.Text = reward is { RewardMin: > 1 } ? $"{reward.RewardMin:n0}" : "";
        if (reward != null)
            GoodsPicture.Show(thumbnail, reward, tooltip);
    }

    public void SetLock(bool isLocked) => lockGroup.Active = isLocked;

    public void PlayReward()
    {
        checkGroup.Restart();
        checkTween.Play();
        After(StampDelay, () =>
        {
            UiSound.Play(eSound.UI_Reward_Get, StampVolume);
            complete.Node.Restart();
        });
    }

    public void PlayUnlock()
    {
        // The lock itself stays visible until the caller calls SetLock(false).
        appear.Node.Restart();
        After(BreakSoundDelay, () => UiSound.Play(eSound.BS_Broken_E, BreakVolume));
    }
}
