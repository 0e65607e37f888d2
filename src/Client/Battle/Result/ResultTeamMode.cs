/// <summary>The result of a team-mode battle, below the winning team: its most valuable player and the totals.</summary>
public sealed class ResultTeamMode : ResultPanel
{
    public Node mainGroup = null!;
    public Node mvpGroup = null!;
    public Label mvpPlayer = null!;
    public RewardCounters resultReward = null!;
    public ResultScoreTable scoreTable = null!;

    protected override IEnumerable<float> Reveal()
    {
        var reward = Battle.BattleReward!;
        // Null when the index has no score; the name then stays empty and the group for the best
        // player is hidden.
        var mvp = Battle.BattleScores.GetValueOrDefault(reward.MvpHeroIndex);
        // Done before the first pause, so that the counters have their targets when mainGroup
        // appears.
        resultReward.SetTeam(reward);
        mvpPlayer.Text = mvp?.playerIconInfo?.Nickname ?? "";
        yield return .8f;

        Sound(eSound.UI28);
        yield return 2.2f;

        mainGroup.Active = skipEventTrigger.Active = true;
        mvpGroup.Active = mvp is not null;
        Sound(eSound.UI27);
        yield return .5f;

        Sound(eSound.UI27);
        yield return 1.5f;
    }

    /// <summary>
    /// Held back until the reveal has ended, whether it was watched or skipped.
    /// </summary>
    protected override void OnRevealed() => scoreTable.Node.Active = true;
}
