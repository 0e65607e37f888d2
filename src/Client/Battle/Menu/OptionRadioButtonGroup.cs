/// <summary>A setting with a few values, of which one is in force.</summary>
public sealed class OptionRadioButtonGroup : Component
{
    const float LockedAlpha = 0.5f;

    public Label nameLabel = null!;
    public Toggle[] toggles = [];

    /// <summary>Told only of what the player chooses.</summary>
    public Action<int>? onChange { get; set; }

    /// <summary>With an index that no toggle has, none is on.</summary>
    public int CheckIndex { get; private set; }
    public bool IsAvailable { get; private set; } = true;

    public void Set(int checkIndex)
    {
        CheckIndex = checkIndex;
        UpdateUI();
    }

    /// <summary>One that is not available still shows its value.</summary>
    public void SetAvailable(bool state)
    {
        IsAvailable = state;
        Node.Get<Widget>()!.Alpha = state ? 1 : LockedAlpha;
        foreach (var toggle in toggles)
            toggle.Widget.Touchable = state;
    }

    protected override void OnCreate()
    {
        foreach (var toggle in toggles)
            ListenForLife(toggle.Changed, _ => OnChangedEvenet());
    }

    void OnChangedEvenet()
    {
        var chosen = Array.FindIndex(toggles, toggle => toggle.IsOn && toggle != toggles.ElementAtOrDefault(CheckIndex));
        if (chosen >= 0)
            CheckIndex = chosen;

        // A tap on the value in force has switched it off.
        UpdateUI();
        if (chosen >= 0)
            onChange?.Invoke(chosen);
    }

    void UpdateUI()
    {
        for (var i = 0; i < toggles.Length; i++)
            toggles[i].Set(i == CheckIndex, notify: false);
    }
}
