/// <summary>The clock at the top of a battle: the time since its start, or in a death match the time that is left.</summary>
public sealed class BattleTimerController : Component
{
    public Widget _base = null!;
    public MatchClock timeText = null!;

    static DateTime? StartTime =>
        GameSceneManager.Instance?.startServerTime is { } start && start != DateTime.MinValue ? start : null;

    static DateTime? EndTime => GameSceneManager.Instance?.MatchInfo?.EndTime;

    public void ShowUI()
    {
        var isDeathMatch = ModelCenter.Battle.MatchType == eBattleMatchType.TeamDeathMatch;
        _base.Node.Active = true;

        if (isDeathMatch && EndTime != null)
            timeText.CountDown(static () => EndTime);
        else
            timeText.CountUp(static () => StartTime);
    }

    /// <summary>A score board with a clock of its own takes this place: the player reads one clock.</summary>
    public void GiveWay() => _base.Alpha = 0;

    public void HideUI() => _base.Node.Active = false;
}
