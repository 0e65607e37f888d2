/// <summary>One notice line, which holds for a second and then fades.</summary>
public sealed class NotificationElement : Component
{
    const float HoldTime = 1;
    const float FadeTime = 2.5f;

    public string Text => Label.Text;

    Label Label => Node.Ensure<Label>();

    public void SetNotification(string text)
    {
        (Label.Text, Label.Alpha) = (text, 1);
        // Text and full alpha are set before the routine starts, so a reused line begins bright
        // again.
        Run(FadeOut(), nameof(FadeOut));
    }

    IEnumerator<Wait> FadeOut()
    {
        yield return Wait.Seconds(HoldTime);
        while (Label.Alpha > 0)
        {
            // The step follows frame time: at 0.05 s a frame takes 0.02 of alpha. The floor of 0
            // ends the loop exactly.
            Label.Alpha = MathF.Max(Label.Alpha - (Time.Delta / FadeTime), 0);
            yield return Wait.Frame;
        }
    }
}
