/*
 * Shows one day's reward on a check-in board and plays out the taking of it. SetData dresses the
 * card by its state, UpdateReceiveUI marks it as taken or not, and SetActiveClickTrigger makes it
 * answer to taps after a short delay. A tap runs through OnClickTrigger to onClick, which the
 * board sets, and the board later plays PlayCheckAnimation. SetData has to come before
 * UpdateReceiveUI, because it hides receivedGroup and may switch on the decoration that a taken
 * day has off.
 */
using Brimzel.Design;

namespace Client;

/// <summary>One day of a check-in board: what it brings, and whether it waits, can be taken now or was taken.</summary>
public abstract class DayCard : Component
{
    const float AppearDelay = 0.5f;
    /// <summary>
    /// These three waits pace the stamping, 1.7 seconds in all. PersonalCheckInWindow uses them for
    /// its bonus as well, so a change here shifts both animations.
    /// </summary>
    public const float BeforeStamp = 0.55f;
    public const float BeforeCover = 0.5f;
    public const float BeforeEnd = 0.65f;
    const float StampPitch = 1.6f;

    static readonly Color Black = Color.FromBytes(0, 0, 0);

    static readonly Dictionary<eCheckInRewardState, Look> Looks = new()
    {
        [eCheckInRewardState.Default] = new("AttendenceBox_01", Color.FromBytes(0, 234, 255), Tint: 0),
        [eCheckInRewardState.Green] = new("AttendenceBox_02", Color.FromBytes(12, 255, 0), Tint: 1)
        {
            Name = Color.FromBytes(255, 252, 0),
        },
        [eCheckInRewardState.Yellow] = new("AttendenceBox_03", Color.FromBytes(255, 216, 0), Tint: 2)
        {
            Rim = Color.FromBytes(255, 217, 117),
            Shades = (Color.FromBytes(240, 0, 255), Color.FromBytes(96, 0, 255)),
        },
        [eCheckInRewardState.Purple] = new("AttendenceBox_04", Color.FromBytes(255, 0, 255), Tint: 2)
        {
            Rim = Color.White,
            Shades = (Color.FromBytes(255, 0, 246), Color.FromBytes(78, 0, 89)),
        },
    };

    public Color _blueGlow = Color.FromBytes(0, 174, 255);
    public Color _mintGlow = Color.FromBytes(0, 255, 170);
    public Color _yellowGlow = Color.FromBytes(255, 240, 0);

    /// <summary>Lies over the whole card while its reward can be taken.</summary>
    public Node trigger = null!;
    public Sprite background = null!;
    public Sprite thumbnail = null!;
    public Sprite glow = null!;
    public Label day = null!;
    public Label nameText = null!;
    public Node receivedGroup = null!;
    public Node cover = null!;
    public Tween checkTween = null!;
    public Fx Fx_MonthlyCheck_Appear = null!;
    public Fx Fx_MonthlyCheck_Get = null!;
    public Fx Fx_MonthlyCheck_Deco = null!;

    /// <summary>Is called at the next tap only.</summary>
    public Action? onClick;

    public BrimZelTooltip tooltip => Node.Ensure<BrimZelTooltip>();

    /// <summary>
    /// The number last given to SetData. ShowDay changes only the label, so a card can read "1"
    /// while its Day is 6.
    /// </summary>
    public int Day { get; private set; }

    /// <summary>Whether plain and taken days glow, too.</summary>
    protected virtual bool AlwaysGlows => false;

    /// <param name="desc">How much it is, or its name.</param>
    public void SetData(Reward reward, int day, string desc, eCheckInRewardState rewardState)
    {
        Day = day;
        ShowDay(day);
        nameText.Text = desc;
        GoodsPicture.Show(thumbnail, reward, tooltip);

        Fx_MonthlyCheck_Appear.Node.Active = Fx_MonthlyCheck_Get.Node.Active = receivedGroup.Active = false;
        // A state without an entry in Looks leaves the card in the look it had before.
        if (Looks.TryGetValue(rewardState, out var look))
            Wear(look);
        SetActiveDeco(rewardState != eCheckInRewardState.Default);
    }

    public void UpdateReceiveUI(bool isReceived)
    {
        receivedGroup.Active = cover.Active = checkTween.Node.Active = isReceived;
        // Only a taken day loses its decoration here; for other days it stays as SetData left it.
        if (isReceived)
            SetActiveDeco(false);
    }

    /// <summary>Offers the reward to a tap on the card, or takes the offer back.</summary>
    public void SetActiveClickTrigger(bool state)
    {
        // An Appear still waiting out its delay is stopped first, or it would switch the trigger
        // on after the offer was taken back.
        Stop(nameof(Appear));
        if (state)
            Run(Appear(), nameof(Appear));
        else
            trigger.Active = Fx_MonthlyCheck_Appear.Node.Active = false;
    }

    public void OnClickTrigger()
    {
        var call = onClick;
        // The handler is cleared before it is called, so a second tap finds nothing to run, and a
        // handler set during the call is kept.
        onClick = null;
        call?.Invoke();
    }

    public IEnumerator<Wait> PlayCheckAnimation()
    {
        receivedGroup.Active = true;
        // The group shows at once, but the stamp waits until 0.55 seconds and the cover until
        // 1.05, so both are hidden again before the first wait.
        cover.Active = checkTween.Node.Active = false;
        SetActiveClickTrigger(false);
        PlayStampSounds();
        Fx_MonthlyCheck_Get.Node.Restart();
        yield return Wait.Seconds(BeforeStamp);

        checkTween.Node.Active = true;
        checkTween.Play();
        yield return Wait.Seconds(BeforeCover);

        cover.Active = true;
        SetActiveDeco(false);
        yield return Wait.Seconds(BeforeEnd);

        Fx_MonthlyCheck_Get.Node.Active = false;
    }

    public static void PlayStampSounds()
    {
        UiSound.Play(eSound.UI13);
        if (SoundManager.IsLive())
            SoundManager.Instance.Play(eSound.DivisionUp, pitch: StampPitch);
    }

    protected void ShowDay(int number) => day.Text = GameTextManager.GetText(GameTextTag.monthly_check_dayCount, number);

    void SetActiveDeco(bool state) =>
        (glow.Node.Active, Fx_MonthlyCheck_Deco.Node.Active) = (state || AlwaysGlows, state);

    void Wear(Look look)
    {
        background.SpriteName = look.Frame;
        day.Color = look.Day;
        glow.Color = look.Tint switch
        {
            0 => _blueGlow,
            1 => _mintGlow,
            _ => _yellowGlow,
        };
        Fx_MonthlyCheck_Appear.Tint = Fx_MonthlyCheck_Get.Tint = Fx_MonthlyCheck_Deco.Tint = look.Tint;

        // Rim and shadow exclude each other: with a rim the name has an outline, no shadow and
        // spacing 2; without one it has a black effect colour, a shadow and spacing 1. Each
        // property is written in both cases, so a card that is drawn again keeps nothing of its
        // former look.
        var hasRim = look.Rim != null;
        (nameText.Color, nameText.EffectColor) = (look.Name, look.Rim ?? Black);
        (nameText.Outline, nameText.Shadow, nameText.Spacing) = (hasRim, hasRim ? default : new Vector2(1, -1), hasRim ? 2 : 1);
        nameText.Gradient = look.Shades != null;
        (nameText.GradientTop, nameText.GradientBottom) = look.Shades ?? (Color.White, Color.White);
    }

    IEnumerator<Wait> Appear()
    {
        // The trigger comes on together with the effect, so the card takes no tap during this
        // first half second.
        yield return Wait.Seconds(AppearDelay);
        UiSound.Play(eSound.Reward_Appear);
        Fx_MonthlyCheck_Appear.Node.Restart();
        trigger.Restart();
    }

    /// <param name="Tint">Which colour the card's effects and its glow have.</param>
    sealed record Look(string Frame, Color Day, int Tint)
    {
        public Color Name { get; init; } = Color.White;
        public Color? Rim { get; init; }
        public (Color Top, Color Bottom)? Shades { get; init; }
    }
}
