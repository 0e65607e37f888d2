/// <summary>Counts the label on its node evenly from one score to another, with a ticking sound, whenever it is shown.</summary>
public sealed class RollingScore : Component
{
    /// <summary>Puts the direction of the count before a number above 0.</summary>
    public bool isEnableSign;
    public long currentScore;
    public long targetScore;
    public float duration;

    eSound _soundKey;
    float _volume;
    string _sign = "";
    Playing? _audio;

    Label Label => Node.Get<Label>()!;

    public void SetData(long current)
    {
        currentScore = current;
        UpdateUI();
    }

    /// <summary>
    /// Only stores the count without drawing it, so call it before the node is shown or before
    /// Play. The sign is taken from the whole span here, because currentScore moves during the
    /// count: 100 to 40 gives "-".
    /// </summary>
    public void SetData(long current, long target, float seconds, eSound soundKey = eSound.none, float volume = 1)
    {
        (currentScore, targetScore, duration, _soundKey, _volume) = (current, target, seconds, soundKey, volume);
        _sign = current < target ? "+" : current > target ? "-" : "";
    }

    public void Play() => Run(CountTo(), nameof(CountTo));

    public void Skip()
    {
        // The count must end first, or its next frame would overwrite the final score.
        Stop(nameof(CountTo));
        StopEffectSound();
        SetData(targetScore);
    }

    public void StopEffectSound()
    {
        _audio?.Stop();
        _audio = null;
    }

    public void SetTextColor(Color color) => Label.Color = color;

    public void UpdateUI() => Label.Text = $"{(isEnableSign && currentScore > 0 ? _sign : "")}{currentScore:n0}";

    protected override void OnShow() => Play();

    protected override void OnHide() => StopEffectSound();

    IEnumerator<Wait> CountTo()
    {
        StopEffectSound();
        if (_soundKey != eSound.none)
            _audio = UiSound.Play(_soundKey, _volume, loop: true);

        // Kept apart because SetData overwrites currentScore on every frame.
        var start = currentScore;
        for (var timer = 0f; timer < duration; timer += Time.Delta)
        {
            // From 100 to 200 over 2 seconds, a timer of 0.5 draws 125; the cast drops any
            // fraction.
            SetData(start + (long)(timer / duration * (targetScore - start)));
            yield return Wait.Frame;
        }

        StopEffectSound();
        // The loop ends short of the target, so the exact score is set here; a duration of 0 comes
        // straight to this point.
        SetData(targetScore);
    }
}
