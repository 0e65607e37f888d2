// The busy indicator.
public partial class DialogManager
{
    const float BlockerAlpha = 0.1f;

    static readonly List<BusyHold> holds = [];
    static IndicatorPopup? indicator;

    static DialogManager() => Game.OnReset(() =>
    {
        holds.Clear();
        indicator = null;
    });

    public static bool IsShowIndicator => holds.Count > 0;

    /// <summary>Blocks the screen until the hold is disposed: for models, managers and a routine's <c>using</c>.</summary>
    /// <remarks>The look of the first holder stays until the last has let go.</remarks>
    /// <param name="duration">Above 0, the hold ends by itself after so many seconds.</param>
    public static BusyHold ShowIndicator(string text = "", float alpha = 0.5f, bool showSprite = true, float duration = 0)
    {
        var hold = new BusyHold();
        holds.Add(hold);
        if (indicator is { Node.Active: false })
        {
            indicator.SetData(text, alpha, showSprite);
            indicator.Node.Active = true;
        }

        if (duration > 0)
            indicator?.After(duration, hold.Dispose);
        return hold;
    }

    /// <summary>A hold that also ends when its owner is hidden or destroyed: the one for screens.</summary>
    public static BusyHold ShowIndicator(
        Component owner, string text = "", float alpha = 0.5f, bool showSprite = true, float duration = 0) =>
        owner.HoldWhileShown(ShowIndicator(text, alpha, showSprite, duration));

    /// <summary>A hold that is hardly seen, for transitions and short waits.</summary>
    public static BusyHold BlockTouches(Component? owner = null)
    {
        var hold = ShowIndicator(alpha: BlockerAlpha, showSprite: false);
        return owner?.HoldWhileShown(hold) ?? hold;
    }

    /// <summary>
    /// Hides the indicator if no hold is left; forced, it voids them all first. One's own hold is disposed instead.
    /// </summary>
    public static void HideIndicator(bool forceHide)
    {
        if (forceHide)
            holds.Clear();
        if (holds.Count == 0 && indicator is { IsAlive: true })
            indicator.Node.Active = false;
    }

    internal static void Release(BusyHold hold)
    {
        if (holds.Remove(hold))
            HideIndicator(forceHide: false);
    }
}
