/// <summary>The result of a team-mode battle, below the winning team: its most valuable player and the totals.</summary>
public sealed class ResultTeamMode : ResultPanel
{
    public Label fx_Result_Victory_Text_Effect = null!;
    public Node mainGroup = null!;
    public Node mvpGroup = null!;
    public Label mvpPlayer = null!;
    public RewardCounters resultReward = null!;
    public ResultScoreTable scoreTable = null!;

    protected override IEnumerable<float> Reveal()
    {
        var reward = Battle.BattleReward!;
        var mvp = Battle.BattleScores.GetValueOrDefault(reward.MvpHeroIndex);
        resultReward.SetTeam(reward);
        mvpPlayer.Text = mvp?.playerIconInfo?.Nickname ?? "";

        // The winners are on the stage either way, so the banner says whose they are.
        var (banner, isWin) = (fx_Result_Victory_Text_Effect, reward.BattleRank == 1);
        banner.Text = GameTextManager.GetText(isWin ? GameTextTag.result_victory : GameTextTag.result_defeat);
        if (!isWin)
            (banner.GradientTop, banner.GradientBottom) = (UiColors.Bone, UiColors.Stone);

        banner.Node.Active = true;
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

    protected override void OnRevealed() => scoreTable.Node.Active = true;
}
