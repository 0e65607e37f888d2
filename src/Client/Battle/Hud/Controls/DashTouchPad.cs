/// <summary>The free side of a touch screen: a swipe over it dashes that way.</summary>
public sealed class DashTouchPad : Component
{
    /// <summary>The square of the shortest swipe, which is measured in halves of the screen's height.</summary>
    public const float DASH_MIN_DISTANCE = 0.1f;

    protected override void OnShow() => Listen(Node.Ensure<Widget>().Pressed, OnPress);

    static void OnPress(bool isDown)
    {
        if (isDown || Finger.Current is not { Lifted: true } finger)
            return;

        var swipe = (finger.Position - finger.Start) / (Ui.Height / 2);
        if (swipe.LengthSquared() >= DASH_MIN_DISTANCE && DashButton.IsCanUsePlayItem())
            HeroManager.Instance.MyHero?.FirePlayItem(ePlayItemPos.Dash, swipe.X, swipe.Y, 0, isUseCameraRelativeInput: true);
    }
}
