/// <summary>The options for playing: controls, language, server, reminders and coupons.</summary>
public sealed class GameOption : View
{
    public OptionRadioButtonGroup joystickTypeRadioButtonGroup = null!;
    public OptionRadioButtonGroup attackTypeRadioButtonGroup = null!;
    public Button languageButton = null!;
    public Button servetButton = null!;
    public CouponPopup couponPopup = null!;
    public OptionLanguagePopup optionLanguagePopup = null!;
    public PushPopup pushPopup = null!;

    protected override ISignal[] Signals => [Options.changeOption];

    static Option Options => Option.Instance;

    /// <summary>
    /// The popups opened here get this window as their second argument, so the view has to stand
    /// somewhere below an OptionWindow.
    /// </summary>
    OptionWindow Window => Node.Up<OptionWindow>()!;

    public void OnClickLanguageButton()
    {
        // Applying a language restarts the game, so the popup opens only when RequireNoRoom
        // returns true.
        if (ModelCenter.Battle.RequireNoRoom())
            optionLanguagePopup.Open(null, Window);
    }

    public void OnClickServerButton() => LobbySceneUIController.Instance.OpenServerPopup();

    public void OnClickCouponButton() => couponPopup.Open(null, Window);

    public void OnClickPushButton() => pushPopup.Open(null, Window);

    protected override void OnCreate()
    {
        // The stored value is shown before onChange is attached, so filling the group cannot write
        // the option back. The enum's number serves as the button's index, so the buttons must
        // stand in the enum's order.
        joystickTypeRadioButtonGroup.Set((int)Options.IsDynamicJoystick);
        joystickTypeRadioButtonGroup.onChange = index => Options.IsDynamicJoystick = (Option.eJoystick)index;
        attackTypeRadioButtonGroup.Set((int)Options.AttackType);
        attackTypeRadioButtonGroup.onChange = index => Options.AttackType = (Option.eAttackType)index;
    }

    protected override void Redraw()
    {
        // Only these two texts are refreshed; the radio groups keep what OnCreate set or the
        // player tapped.
        languageButton.Text = Utils.GetLanguageUIName(Options.Language);
        servetButton.Text = GameTextManager.GetOptional(Options.ServerLocation?.NameKey);
    }
}
