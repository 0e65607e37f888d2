// The busy indicator.
public partial class DialogManager
{
    public static bool IsShowIndicator => BusyHold.IsAny;

    /// <summary>Blocks the screen until the hold is disposed: for managers and a routine's <c>using</c>.</summary>
    /// <param name="duration">Above 0, the hold ends by itself after so many seconds.</param>
    public static BusyHold ShowIndicator(string text = "", float alpha = 0.5f, bool showSprite = true, float duration = 0)
    {
        var hold = BusyHold.Take(text, alpha, showSprite);
        if (duration > 0 && IsLive())
            Instance.indicatorObject.After(duration, hold.Dispose);
        return hold;
    }

    /// <summary>A hold that also ends when its owner is hidden or destroyed: the one for screens.</summary>
    public static BusyHold ShowIndicator(
        Component owner, string text = "", float alpha = 0.5f, bool showSprite = true, float duration = 0) =>
        owner.HoldWhileShown(ShowIndicator(text, alpha, showSprite, duration));

    /// <summary>
    /// A hold that is hardly seen, for transitions and short waits, or not at all, for what plays on the screen itself.
    /// </summary>
    public static BusyHold BlockTouches(Component? owner = null, bool isSeen = true)
    {
        var hold = BusyHold.Take(isSeen ? Waiting.Dimmed : Waiting.Unseen)!;
        return owner?.HoldWhileShown(hold) ?? hold;
    }

    /// <summary>
    /// Hides the indicator if no hold is left; forced, it voids them all first. One's own hold is disposed instead.
    /// </summary>
    public static void HideIndicator(bool forceHide)
    {
        if (forceHide || !IsShowIndicator)
            BusyHold.VoidAll();
    }
}
