using System.Globalization;

namespace Client;

/// <summary>The cover and the seconds on a button or a slot that is cooling down, and its flash when it is ready again.</summary>
public sealed class CoolDownDisplay : Component
{
    public Sprite cover = null!;
    public Label timeText = null!;
    public Node readyFlash = null!;

    /// <summary>Counts in whole seconds, rounded up, in place of tenths.</summary>
    public bool wholeSeconds;

    int shownTenths = -1;

    /// <summary>Call it every frame; with no time remaining it shows nothing.</summary>
    public void Show(float remaining, float length)
    {
        if (remaining <= 0)
        {
            if (cover.Node.Active)
                readyFlash.Restart();

            Hide();
            return;
        }

        cover.Node.Active = timeText.Node.Active = true;
        cover.Fill = length > 0 ? Maths.Clamp01(remaining / length) : 1;

        var tenths = wholeSeconds ? ((int)remaining + 1) * 10 : (int)MathF.Round(remaining * 10);
        if (tenths == shownTenths)
            return;

        shownTenths = tenths;
        timeText.Text = (tenths / 10f).ToString(wholeSeconds ? "0" : "N1", CultureInfo.InvariantCulture);
    }

    public void Hide() => cover.Node.Active = timeText.Node.Active = false;
}
