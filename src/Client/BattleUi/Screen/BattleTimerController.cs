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

        // TODO(TeamDeathMatchScoreBoard): its clock must lie here, or set _base.Alpha = isDeathMatch ? 0 : 1
        if (isDeathMatch && EndTime != null)
            timeText.CountDown(static () => EndTime);
        else
            timeText.CountUp(static () => StartTime);
    }

    public void HideUI() => _base.Node.Active = false;
}
