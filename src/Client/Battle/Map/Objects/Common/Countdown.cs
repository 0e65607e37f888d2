namespace Brimzel.Map;

/// <summary>The time above a map object until it opens or closes.</summary>
public sealed class Countdown : Component
{
    const int NoLevel = 0;

    (int Seconds, int Level)? written;

    /// <summary>When something is ready again is told only to spectators, and by a drone.</summary>
    public static bool ShowsRecharge =>
        ModelCenter.Battle.IsObserverUser
        || HeroManager.Instance.MyHero?.HasDroneAbility(eDroneAbility.RelicOrDeviceRemainTime) == true;

    Label Label => field ??= Node.Ensure<Label>();

    public void Write(DateTime end, int level = NoLevel)
    {
        var left = end - GameConfig.NowTime;
        var now = (Math.Max((int)left.TotalSeconds, 0), level);
        if (written == now)
            return;

        written = now;
        var time = MatchClock.Format(left);
        Label.Text = level == NoLevel ? time : $"{GameTextManager.GetText(GameTextTag.home_level, level)} {time}";
    }

    /// <summary>Shown, to those who may see it, while that time lies ahead.</summary>
    public void ShowRecharge(DateTime? end, int level = NoLevel)
    {
        Node.Active = end > GameConfig.NowTime && ShowsRecharge;
        if (Node.Active)
            Write(end!.Value, level);
    }
}
