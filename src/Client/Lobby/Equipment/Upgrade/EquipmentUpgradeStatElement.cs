/// <summary>One figure of an item in the upgrade: what it is, and what the next level adds to it.</summary>
public sealed class EquipmentUpgradeStatElement : Component
{
    /// <summary>Of each count-up, fade and half of the sweep.</summary>
    public const float DURATION_TIME = 0.5f;

    const int Flashes = 6;
    const float SweepAlpha = 0.75f;

    /// <summary>By how much the texts shrink in width as they flash.</summary>
    const float FlashSqueeze = 0.05f;

    static readonly Color _defaultColor = UiColors.Stone;
    static readonly Color _activeColor = Color.FromBytes(0, 174, 255);

    public Label nameLabel = null!;
    public Label value1Label = null!;
    public Label value2Label = null!;
    public Sprite backgroudSprite = null!;
    public Sprite maskSprite = null!;

    float _baseValue;
    float _addValue;
    string _format = "0.###";
    Playing? _playSound;

    /// <summary>The next level adds to it.</summary>
    public bool IsUpgrade { get; private set; }

    public void InitUI()
    {
        Tween.StopAll(Node, below: false);
        Stop(nameof(PlayFontEffect));
        Stop(nameof(PlayMaskEffect));
        _playSound?.Stop();
        (backgroudSprite.Alpha, maskSprite.Alpha, value2Label.Text, IsUpgrade) = (0, 0, "", false);
        (nameLabel.Color, value1Label.Color) = (_defaultColor, Color.White);
        Effect_Font(0, _defaultColor);
    }

    public void SetCurrentValue(GameTextTag name, float baseValue, string format)
    {
        Tween.StopAll(Node, below: false);
        nameLabel.Text = GameTextManager.GetText(name);
        _baseValue = baseValue;
        value1Label.Text = baseValue.ToString(format);
    }

    public void SetReadyData(float value, string format)
    {
        InitUI();
        (_addValue, _format, IsUpgrade) = (value, format, true);
    }

    /// <summary>Counts up what the next level would add.</summary>
    public void UpgradeReadyAnimation()
    {
        Tween.StopAll(Node, below: false);
        nameLabel.Color = _activeColor;
        Tween.Value(Node, 0, _addValue, DURATION_TIME, UpgradeReadyStat);
        Tween.Value(Node, 0, 1, DURATION_TIME, alpha => backgroudSprite.Alpha = alpha);
        Run(PlayFontEffect(), nameof(PlayFontEffect));
    }

    /// <summary>The gain passes into the figure.</summary>
    public void UpgradeRunningAnimation()
    {
        Tween.StopAll(Node, below: false);
        Tween.Value(Node, 1, 0, DURATION_TIME, alpha => backgroudSprite.Alpha = alpha);
        Tween.Value(Node, 0, _addValue, DURATION_TIME, passed =>
        {
            value1Label.Text = (_baseValue + passed).ToString(_format);
            UpgradeReadyStat(_addValue - passed);
        }).Then(() => value2Label.Text = "");
        Run(PlayFontEffect(), nameof(PlayFontEffect));
        Run(PlayMaskEffect(), nameof(PlayMaskEffect));
    }

    /// <summary>Lit, with its whole gain, as it waits for its turn.</summary>
    public void Refresh_Upgrade()
    {
        Tween.StopAll(Node, below: false);
        backgroudSprite.Alpha = 1;
        UpgradeReadyStat(_addValue);
    }

    void UpgradeReadyStat(float value) => value2Label.Text = $"+{value.ToString(_format)}";

    /// <param name="light">From 0, at rest, to 1.</param>
    void Effect_Font(float light, Color color)
    {
        nameLabel.Color = Color.Lerp(color, Color.White, light / 2);
        value1Label.EffectColor = value2Label.EffectColor = Color.Lerp(Color.Black, Color.White, light);
        foreach (var label in (Label[])[nameLabel, value1Label, value2Label])
            label.Node.Scale = new Vector3(1 - (light * FlashSqueeze), 1, 1);
    }

    IEnumerator<Wait> PlayFontEffect()
    {
        _playSound?.Stop();
        _playSound = UiSound.Play(eSound.UI20);
        for (var flash = 0; flash < Flashes; flash++)
        {
            var (from, to) = flash % 2 == 0 ? (0, 1) : (1, 0);
            Tween.Value(Node, from, to, DURATION_TIME / Flashes, light => Effect_Font(light, _activeColor));
            yield return Wait.Seconds(DURATION_TIME / Flashes);
        }
    }

    /// <summary>A light grows over the row from the left, and withdraws to the right.</summary>
    IEnumerator<Wait> PlayMaskEffect()
    {
        Tween.Value(Node, 0, 1, DURATION_TIME, share => Sweep(share, fromRight: false));
        yield return Wait.Seconds(DURATION_TIME);
        Tween.Value(Node, 1, 0, DURATION_TIME, share => Sweep(share, fromRight: true));
    }

    void Sweep(float share, bool fromRight)
    {
        maskSprite.Region = fromRight ? new Rect(1 - share, 0, share, 1) : new Rect(0, 0, share, 1);
        maskSprite.Alpha = share * SweepAlpha;
    }
}
