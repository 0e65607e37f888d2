/// <summary>A portrait over the own hero that is struck through.</summary>
public sealed class UIHeroHpAniHeroDeathAbility : Component
{
    const float ScratchTime = 0.8f;

    public Node ui = null!;
    public FillTween scratch = null!;
    public UserIconInfo userIcon = null!;
    public FadeTween tw = null!;

    public void Show()
    {
        ui.Active = true;
        Run(Effect(), nameof(Effect));
    }

    public void Close() => ui.Active = false;

    IEnumerator<Wait> Effect()
    {
        // Reset before the fade, so that the portrait appears unscratched and is struck through
        // only once fully faded in.
        scratch.ToStart();
        tw.Play();
        yield return tw.Done;

        scratch.Play();
        // Waits a fixed time, not for the tween's end, so a scratch lasting longer than this would
        // still be running when the fade-out begins.
        yield return Wait.Seconds(ScratchTime);

        tw.PlayBackward();
        yield return tw.Done;
        Close();
    }
}
