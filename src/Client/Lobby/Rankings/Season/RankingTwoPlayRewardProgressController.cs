/*
 * Draws the season's play rewards as cells along a bar and lets the player collect them. Redraw
 * picks the steps and what they count, reads the player's counter, binds the cells and hands over
 * to ShowProgress. ShareReached turns the counter into a share of the bar, and Grow animates
 * towards it. Subclasses change the source of the steps, the counter, and what happens on showing
 * and on receiving.
 */
using Brimzel.Design;
using Tolvan;

/// <summary>The rewards for playing through a season: a step for each, on a bar that reaches as far as the player.</summary>
public class RankingTwoPlayRewardProgressController : View
{
    const float SecondsAStep = 0.5f;

    public Bar progressBar = null!;
    public Grid grid = null!;

    /// <summary>
    /// The first cell is the start of the track with the count 0, so step n of the season sits at
    /// index n.
    /// </summary>
    List<RankingTwoPlayRewardProgressElement> _elements = [];
    eRankingTwoPlayRewardType type;
    int _currentCnt;

    protected override ISignal[] Signals => [League.ChangeRankingTwoList, League.ResponseRankingTwoPlayReward];

    static LeagueModel League => ModelCenter.League;

    /// <summary>The step that the player reaches next, or else the last.</summary>
    int Target => _elements.FindIndex(step => step.ReferenceValue >= _currentCnt) is >= 0 and var next ? next : _elements.Count - 1;

    /// <summary>
    /// The effect on the cell waits until the goods popup calls back; a refused request shows
    /// nothing.
    /// </summary>
    public void OnClickReceiveButton(RankingTwoPlayRewardProgressElement step) =>
        League.RequestRankingTwoPlayReward(type, (isTaken, goods, boxes) =>
        {
            if (isTaken)
                DialogManager.Instance.ShowGoodsInfoPopup(goods, boxes, _ => OnReceived(step));
        });

    /// <summary>Lets the bar grow over its last step to where the player stands.</summary>
    public void PlayProgress() => PlayProgress(Math.Max(0, Target - 1) / (_elements.Count - 1f), withEffect: true);

    protected virtual List<RankingTwoPlayReward> StepsOf(Tolvan.RankingTwoSchedule season) =>
        RankingTwoPlayRewardData.Instance.GetDatas(season.PlayRewardGroupId);

    /// <summary>
    /// The first step speaks for all of them; an empty list counts battles.
    /// </summary>
    protected virtual eRankingTwoPlayRewardType TypeOf(List<RankingTwoPlayReward> steps) =>
        steps is [var first, ..] ? (eRankingTwoPlayRewardType)first.Type : eRankingTwoPlayRewardType.BattleCnt;

    protected virtual void ShowProgress() => progressBar.Value = ShareReached();

    protected void PlayProgress(float from, bool withEffect)
    {
        // Two cells are the least that make a stretch of bar, and Grow divides by their number
        // less one.
        if (_elements.Count > 1)
            Run(Grow(from, withEffect), nameof(Grow));
    }

    protected virtual void OnReceived(RankingTwoPlayRewardProgressElement step) => step.PlayEffectAttention();

    protected override void Redraw()
    {
        // A growth still running would go on with cells and counts that are replaced below.
        Stop(nameof(Grow));
        var steps = League.rankingTwoSchedule is { } season ? StepsOf(season) : [];
        type = TypeOf(steps);
        var mine = League.rankingTwoListRes?.RankingTwoInfoMy;
        _currentCnt = mine == null ? 0 : LeagueModel.CounterOf(mine, type);

        // Rewards are taken in order, so only the first that waits has a button.
        var rewarded = mine?.BattleCntReward ?? 0;
        // With 5 already rewarded, a count of 20 and steps at 5, 10 and 20, the one at 10 gets the
        // button and 20 has to wait.
        var waiting = steps.Find(step => step.ReferenceValue > rewarded && step.ReferenceValue <= _currentCnt);
        RankingTwoPlayReward?[] cells = steps.Count == 0 ? [] : [null, .. steps];
        _elements = Lists.Bind(grid, cells, (RankingTwoPlayRewardProgressElement cell, RankingTwoPlayReward? step) =>
            cell.Set(
                step,
                isReached: (step?.ReferenceValue ?? 0) <= _currentCnt,
                isTaken: step?.ReferenceValue <= rewarded,
                isCanReceive: step != null && step == waiting));

        progressBar.Node.Active = _elements.Count > 1;
        // The bar spans the gaps between cells, one fewer than the cells themselves.
        progressBar.Widget.Width = grid.Cell.X * Math.Max(1, _elements.Count - 1);
        ShowProgress();
    }

    /// <summary>Between two steps the bar stands in proportion to their counts.</summary>
    float ShareReached()
    {
        // Past this check the count is above 0, so Target cannot be the starting cell and always
        // has one before it.
        if (_currentCnt == 0 || _elements.Count < 2)
            return 0;

        var (before, next) = (_elements[Target - 1].ReferenceValue, _elements[Target].ReferenceValue);
        // With cells at 0, 10 and 20 and a count of 15, half of the last step is missing, so the
        // share is (2 - 0.5) / 2 = 0.75. Beyond the last step nothing is missing and the bar is
        // full.
        var missing = Math.Max(0, next - _currentCnt) / (float)(next - before);
        return (Target - missing) / (_elements.Count - 1);
    }

    IEnumerator<Wait> Grow(float share, bool withEffect)
    {
        // The goal is fixed when the loop starts, and each step of the track takes half a second
        // whatever their number.
        for (var reached = ShareReached(); share < reached; share += Time.Delta / SecondsAStep / (_elements.Count - 1))
        {
            progressBar.Value = share;
            yield return Wait.Frame;
        }

        // Ends on the exact share, also when the loop overshoots or never runs.
        progressBar.Value = ShareReached();
        if (withEffect && _currentCnt > 0)
            _elements[Target].PlayEffectAttention();
    }
}
