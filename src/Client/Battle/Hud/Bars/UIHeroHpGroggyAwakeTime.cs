/// <summary>How long a team mate who is down can still be helped up.</summary>
public sealed class UIHeroHpGroggyAwakeTime : Component
{
    public Label time = null!;
    public Bar timer = null!;

    int? shownSeconds;

    public void UpdateUI(BattleHero hero)
    {
        if (hero.groggyAwakeGage.GroggyAwakeLimitTime is not { } limit)
            return;

        var remaining = (float)(limit - GameConfig.NowTime).TotalSeconds;
        timer.Value = HudParts.Share(remaining, FactorREFData.Instance.data.TeamBattleroyalGroggyAwakeWaitTime);

        var seconds = Math.Max((int)remaining + 1, 0);
        if (seconds != shownSeconds)
            (shownSeconds, time.Text) = (seconds, $"{seconds}s");
    }
}
