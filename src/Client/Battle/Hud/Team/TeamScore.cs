namespace Client;

/// <summary>One side of a score board: it rolls to each new score with a flash, and pulses when victory is near.</summary>
public sealed class TeamScore : Component
{
    public const float ROLLING_SCORE_DURATION = 0.2f;

    public RollingScore score = null!;
    public EffectSystem scoreEffect = null!;
    public ScaleTween swell = null!;
    public ScaleTween pulse = null!;
    public ColorTween glow = null!;

    int shown;

    public void Show(int points, int feverScore)
    {
        if (points == shown)
            return;

        score.SetData(shown, points, ROLLING_SCORE_DURATION);
        score.Play();
        shown = points;

        scoreEffect.Stop();
        scoreEffect.Play();
        if (points >= feverScore)
            Run(FeverEffect(), nameof(FeverEffect));
    }

    IEnumerator<Wait> FeverEffect()
    {
        pulse.Stop();
        glow.ToStart();
        swell.Play();
        yield return swell.Done;

        glow.Play();
        pulse.Play();
    }
}
