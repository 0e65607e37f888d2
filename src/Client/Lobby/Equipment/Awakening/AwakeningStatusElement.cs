namespace Brimzel.UI.AwakeningUI;

/// <summary>One of an item's figures, and behind it what an awakening makes of it, which can count up.</summary>
public sealed class AwakeningStatusElement : Component
{
    const float DURATION = 0.5f;

    static readonly Color statusNameActiveColor = new(0, 1, 1);
    static readonly Color statusNameInactiveColor = UiColors.Stone;
    static readonly Color awakening1Color = new(0, 1, 1);
    static readonly Color awakening2Color = Color.FromBytes(255, 235, 4);

    public string lead = "+";

    public Label statusName = null!;
    public Label baseValue = null!;
    public Label addValue = null!;

    Playing? _audioSource;

    /// <param name="grade">The grade that makes the difference; None for one that is not in sight.</param>
    /// <param name="value">0 shows nothing behind the first figure.</param>
    public void Set(eEquipmentAwakening grade, string name, float baseFigure, float value)
    {
        StopAddAnimation();
        (statusName.Text, baseValue.Text) = (name, baseFigure.ToString("0.#"));
        addValue.Color = grade switch
        {
            eEquipmentAwakening.Great => awakening2Color,
            eEquipmentAwakening.Normal => awakening1Color,
            _ => Color.White,
        };
        Write(value);
        addValue.Node.Active = value > 0;
    }

    /// <summary>Counts from 0 to the value.</summary>
    public void UpdateAddStatusUI(float value)
    {
        StopAddAnimation();
        if (value == 0)
            return;

        addValue.Node.Active = true;
        _audioSource = UiSound.Play(eSound.UI20);
        Tween.Value(Node, 0, value, DURATION, Write);
    }

    void StopAddAnimation()
    {
        Tween.StopAll(Node, below: false);
        _audioSource?.Stop();
    }

    void Write(float value)
    {
        addValue.Text = value < 0 ? value.ToString("0.#") : lead + value.ToString("0.#");
        statusName.Color = value > 0 ? statusNameActiveColor : statusNameInactiveColor;
    }
}
