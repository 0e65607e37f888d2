using Brimzel.String.Notification;

/// <summary>Shows during an aim: lifting the finger over it, or a tap with a second one, calls the aim off.</summary>
public sealed class GuideCancelButton : PressFireButton
{
    public Node buttonImage = null!;
    public ScaleTween _buttonScale = null!;

    public void FireUseGuideCancelOn() => TouchArea.Touchable = buttonImage.Active = true;

    public void FireUseGuideCancelOff()
    {
        _buttonScale.Stop();
        _buttonScale.ToStart();
        TouchArea.Touchable = buttonImage.Active = false;
    }

    protected override void OnPressAction() => ShowOver(true);

    protected override void OnReleaseAction()
    {
        ShowOver(false);
        foreach (var button in DPad.Instance.ItemAndSkillButtons.Where(button => button.Pressed))
            button.CancelAim();
    }

    protected override void OnCreate() => FireUseGuideCancelOff();

    protected override void OnShow()
    {
        base.OnShow();
        Listen(TouchArea.DraggedOver, ShowOver);
        Listen(TouchArea.Dropped, _ => OnDrop());
    }

    // It is told before the aimed button hears its release, which therefore fires nothing.
    void OnDrop()
    {
        MyHero?.CancelOverGuideUI(false);
        FireUseGuideCancelOff();
        NotificationCenter.Instance.PostNotification(this, DPadControl.FireUseGuideCancel);
    }

    void ShowOver(bool isOver)
    {
        MyHero?.CancelOverGuideUI(isOver);
        _buttonScale.PlayTowards(isOver);
    }
}
