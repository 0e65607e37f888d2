namespace Client;

/// <summary>The sort button of the equipment page's menu bar, with the three choices that fan out under it.</summary>
public sealed class SortMenu : Component
{
    const float SettleSeconds = 0.3f;

    public Node sortType_A = null!;
    public Node sortType_B = null!;
    public Node sortType_C = null!;

    public bool IsOpen { get; private set; }

    public static void TweenSortButton(Node choice, bool forward)
    {
        choice.Deaf = !forward;
        foreach (var tween in choice.All<Tween>().Where(tween => tween.Name != null))
            tween.PlayTowards(forward);
    }

    /// <summary>Opens the menu if it is closed, else closes it.</summary>
    public void StartSortingButtonAnim(Action? onFinished) => Run(Fan(onFinished), nameof(Fan));

    public void OnClickSortingButton() => StartSortingButtonAnim(null);

    // However the page was left, it comes back with the menu closed.
    protected override void OnHide()
    {
        IsOpen = false;
        Array.ForEach([sortType_A, sortType_B, sortType_C], choice => TweenSortButton(choice, forward: false));
    }

    IEnumerator<Wait> Fan(Action? onFinished)
    {
        TweenSortButton(IsOpen ? sortType_C : sortType_A, !IsOpen);
        yield return Wait.Frame;

        TweenSortButton(sortType_B, !IsOpen);
        yield return Wait.Frame;

        TweenSortButton(IsOpen ? sortType_A : sortType_C, !IsOpen);
        IsOpen = !IsOpen;
        yield return Wait.Seconds(SettleSeconds);

        onFinished?.Invoke();
    }
}
