/// <summary>A setting with a level: the switch turns it on and off, the slider says how much.</summary>
public sealed class OptionCheckSlider : Component
{
    const string ThumbOn = "Option_Sound_ProgressBar_volumeOn";
    const string ThumbOff = "Option_Sound_ProgressBar_volumeOff";

    public Color _enableColor = Color.White;
    public Color _disableColor = UiColors.Edge;
    public Label nameLabel = null!;
    public Toggle toggle = null!;
    public Bar slider = null!;
    public Sprite slider_foreground = null!;
    public Sprite slider_thumb = null!;
    public Label percentLabel = null!;

    /// <summary>Told only of what the player changes.</summary>
    public delegate void OnChanged(bool isCheck, float value);

    public OnChanged? onChange { get; set; }

    public bool IsCheck { get; private set; }
    public float Value { get; private set; }

    public void Set(bool isCheck, float value)
    {
        (IsCheck, Value) = (isCheck, value);
        UpdateUI();
    }

    public void SetActiveSlider(bool state) => slider.Node.Active = percentLabel.Node.Active = state;

    protected override void OnCreate()
    {
        ListenForLife(toggle.Changed, _ => OnChangedEvenet());
        ListenForLife(slider.Changed, _ => OnChangedEvenet());
    }

    void OnChangedEvenet()
    {
        Set(toggle.IsOn, slider.Value);
        onChange?.Invoke(IsCheck, Value);
    }

    void UpdateUI()
    {
        toggle.Set(IsCheck, notify: false);
        slider.Set(Value, notify: false);
        percentLabel.Text = $"{Value * 100:0}";

        // A slider that is not enabled shows its value, and no finger moves it.
        slider.Enabled = IsCheck;
        slider_foreground.Color = IsCheck ? _enableColor : _disableColor;
        slider_thumb.SpriteName = IsCheck ? ThumbOn : ThumbOff;
    }
}
