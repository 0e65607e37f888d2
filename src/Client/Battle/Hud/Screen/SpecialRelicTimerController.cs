/// <summary>Counts down the time for which the supplies stay open.</summary>
public sealed class SpecialRelicTimerController : Component
{
    const float UpdateInterval = 0.5f;
    const float EndEffectSeconds = 1;

    public Node main = null!;
    public Label timerText = null!;
    public Node enableEffect = null!;
    public Node disableEffect = null!;

    public void SetExpireTime(DateTime expireTime)
    {
        main.Active = true;
        disableEffect.Active = false;
        enableEffect.Restart();
        // Run under the method's name, by which StopTimer finds it.
        Run(UpdateTimer(expireTime), nameof(UpdateTimer));
    }

    /// <summary>
    /// Leaves the display as it stands; BattleEnd also hides it.
    /// </summary>
    public void StopTimer() => Stop(nameof(UpdateTimer));

    public void BattleEnd()
    {
        main.Active = false;
        StopTimer();
    }

    IEnumerator<Wait> UpdateTimer(DateTime expireTime)
    {
        TimeSpan remaining;
        // The text is written before the test, so the last pass, with the time just over, still
        // writes 00:00: MatchClock.Format raises negative times to zero. With 0.3 s left, one more
        // pass follows at about -0.2 s, and then the end effect plays.
        do
        {
            remaining = expireTime - GameConfig.NowTime;
            timerText.Text = MatchClock.Format(remaining);
            yield return Wait.Seconds(UpdateInterval);
        }
        while (remaining >= TimeSpan.Zero);

        disableEffect.Active = true;
        yield return Wait.Seconds(EndEffectSeconds);

        main.Active = false;
    }
}
