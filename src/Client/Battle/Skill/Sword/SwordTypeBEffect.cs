namespace Brimzel.Character;

/// <summary>The epic sword's shield round the hero: it holds for as long as its buff, and then breaks up.</summary>
public sealed class SwordTypeBEffect : EffectSystem
{
    const float DisappearSeconds = 1;

    public Node loop = null!;
    public Node disappear = null!;

    public override void Play()
    {
        base.Play();
        loop.Active = disappear.Active = false;
    }

    public void Play(float duration)
    {
        UpdateDurationTime(GameConfig.NowTime.AddSeconds(duration + DisappearSeconds));
        Run(Hold(duration), nameof(Hold));
    }

    IEnumerator<Wait> Hold(float seconds)
    {
        (loop.Active, disappear.Active) = (true, false);
        yield return Wait.Seconds(seconds);

        (loop.Active, disappear.Active) = (false, true);
        yield return Wait.Seconds(DisappearSeconds);

        FinishedEffect();
    }
}
