/*
 * Shows loading progress as a bar and a percentage, fades itself in and out, and cycles its dots
 * once a second from the moment it is shown.
 */
using System.Globalization;

/// <summary>A progress bar with its percentage, and dots that show that something is going on.</summary>
public sealed class LoadingBar : Component
{
    const float FadeSeconds = 1;

    static readonly string[] Dots = [".", "..", "..."];

    public Bar progressbar = null!;
    public Label dotLabel = null!;
    public Label progressValue = null!;

    Tween? _alphaTween;

    public void SetValue(float value)
    {
        // Takes a fraction, not a percentage: 0.256 reads "25.60%". The invariant culture keeps
        // the decimal point in every language.
        progressValue.Text = (value * 100).ToString("0.00", CultureInfo.InvariantCulture) + "%";
        progressbar.Value = value;
    }

    public void Show()
    {
        Node.Active = true;
        Fade(from: 0, to: 1);
    }

    /// <summary>
    /// The node is switched off only after the fade, or the bar would vanish at once.
    /// </summary>
    public void Hide() => Fade(from: 1, to: 0).Then(() => Node.Active = false);

    protected override void OnShow() => Run(CountDots());

    Tween Fade(float from, float to)
    {
        // Two tweens must not drive the same alpha.
        _alphaTween?.Stop();
        var widget = Node.Ensure<Widget>();
        widget.Alpha = from;
        return _alphaTween = Tween.Fade(widget, to, FadeSeconds);
    }

    IEnumerator<Wait> CountDots()
    {
        for (var second = 0; ; second++)
        {
            dotLabel.Text = Dots[second % Dots.Length];
            yield return Wait.Seconds(1);
        }
    }
}
