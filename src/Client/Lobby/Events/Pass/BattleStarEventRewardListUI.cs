/*
 * Lists the steps of the pass, with the last one fixed outside the scrolled grid, and plays the
 * stamps and the breaking of locks. Initialize must come first: it fills _elements and keeps the
 * two lock flags that the animations go by. PlayCheckReward stamps newly reached steps but passes
 * over lanes still drawn as locked; PlayUnlockAnimation deals with those afterwards. Both
 * animations block touches while they run.
 */
using Brimzel.Design;
using Tolvan;

/// <summary>The steps of the battle pass, and how they are stamped and their locks broken.</summary>
public sealed class BattleStarEventRewardListUI : Component
{
    const float BetweenSteps = 0.1f;
    const float AfterSteps = 0.5f;
    const float BeforeStamps = 0.3f;

    public Label currentPoint = null!;
    public Label totalPoint = null!;
    public Scroll scrollView = null!;
    public Grid grid = null!;
    public Node gradation = null!;
    public BattleStarEventRewardElement lastReward = null!;

    /// <summary>
    /// In the order of the steps, with lastReward at the end although it is no row of the grid.
    /// </summary>
    List<BattleStarEventRewardElement> _elements = [];
    bool _isLockEpicPass = true;
    bool _isLockRoyalPass = true;

    static BattleStarEventInfo? Info => ModelCenter.Player.BattleStarEventInfo;

    /// <param name="isLockEpicPass">Draws the lane as locked although it is owned, until its locks are broken.</param>
    public void Initialize(bool isLockEpicPass, bool isLockRoyalPass)
    {
        (_isLockEpicPass, _isLockRoyalPass) = (isLockEpicPass, isLockRoyalPass);
        // At least two steps are needed, one for the grid and one for lastReward. With fewer, what
        // was drawn before stays.
        if (Info is not { } info || ModelCenter.Player.battleStarEventRewardDataList is not { Count: > 1 } steps)
            return;

        _elements = Lists.Bind(grid, steps.SkipLast(1), (BattleStarEventRewardElement element, BattleStarEventReward step) =>
            element.Set(step, isLockEpicPass, isLockRoyalPass, isLast: false));
        lastReward.Set(steps[^1], isLockEpicPass, isLockRoyalPass, isLast: true);
        _elements.Add(lastReward);

        scrollView.Refresh();
        scrollView.ResetPosition();
        // RewardedStep serves as an index, and the last row of the grid is the limit. With 10
        // steps, 3 brings the fourth row into view, 9 is cut to index 8, and 10 does not scroll at
        // all.
        if (info.RewardedStep < _elements.Count)
            BringIntoView(_elements[Math.Min(_elements.Count - 2, info.RewardedStep)]);

        (currentPoint.Text, totalPoint.Text) = ($"{info.WinPoint}", $"/{lastReward.WinPoint}");
    }

    /// <summary>Offers the videos of the steps that have just been taken.</summary>
    public void UpdateAdButtons() => _elements.ForEach(step => step.UpdateAdButton());

    /// <summary>Stamps every step that is reached and not yet taken.</summary>
    public IEnumerator<Wait> PlayCheckReward()
    {
        yield return Wait.Until(() => !DialogManager.IsShowIndicator);
        // Held until the routine ends or is disposed, so touches are not left blocked when it is
        // stopped that way.
        using var hold = DialogManager.BlockTouches(this, isSeen: false);
        // With RewardedStep 3 and 50 stars, steps 4 and 5 at 40 and 50 stars are stamped, and step
        // 6 at 60 is not.
        foreach (var element in _elements.Where(step => step.RewardStep > Info!.RewardedStep && step.WinPoint <= Info.WinPoint))
        {
            BringIntoView(element);
            element.normalReward.PlayReward();
            // A lane whose locks are still to be broken gets no stamp now; PlayUnlockAnimation
            // stamps it later.
            if (Info!.IsBattlePass && !_isLockEpicPass)
                element.battlePassReward.PlayReward();
            if (Info.IsBattlePass2 && !_isLockRoyalPass)
                element.battlePass2Reward.PlayReward();
            yield return Wait.Seconds(BetweenSteps);
        }

        yield return Wait.Seconds(AfterSteps);
    }

    /// <summary>Breaks the locks of the lanes just bought, side by side, and then stamps the steps taken before.</summary>
    public IEnumerator<Wait> PlayUnlockAnimation(bool isEpic, bool isRoyal)
    {
        yield return Wait.Until(() => !DialogManager.IsShowIndicator);
        using var hold = DialogManager.BlockTouches(this, isSeen: false);
        var lanes = _elements.ConvertAll(step => (Step: step, Lanes: LanesOf(step)));
        scrollView.ResetPosition();
        // Every bought lane is first put back to locked and unstamped, so that the locks break one
        // step after another from the same start.
        foreach (var lane in lanes.SelectMany(step => step.Lanes))
        {
            lane.checkGroup.Active = false;
            lane.SetLock(true);
        }

        foreach (var (step, bought) in lanes)
        {
            bought.ForEach(lane => lane.PlayUnlock());
            // The lock stays for this moment while its breaking effect begins, and is hidden only
            // after it.
            yield return Wait.Seconds(BetweenSteps);

            bought.ForEach(lane => lane.SetLock(false));
            BringIntoView(step);
        }

        yield return Wait.Seconds(BeforeStamps);
        // RewardedStep is read now, so steps taken by the request just before this animation are
        // stamped too.
        foreach (var (step, bought) in lanes.Where(each => each.Step.RewardStep <= Info!.RewardedStep))
        {
            BringIntoView(step);
            bought.ForEach(lane => lane.PlayReward());
            yield return Wait.Seconds(BetweenSteps);
        }

        // One second after two lanes, half a second after one.
        yield return Wait.Seconds(isEpic && isRoyal ? 2 * AfterSteps : AfterSteps);

        // The last case stands for the royal pass alone. It would also catch two false flags, so
        // call this only when at least one lane was bought.
        List<PassLane> LanesOf(BattleStarEventRewardElement step) => (isEpic, isRoyal) switch
        {
            (true, true) => [step.battlePassReward, step.battlePass2Reward],
            (true, false) => [step.battlePassReward],
            _ => [step.battlePass2Reward],
        };
    }

    /// <summary>The hint that the list goes on.</summary>
    protected override void Frame() =>
        gradation.Active = _elements.Count > 1 && !scrollView.Shows(_elements[^2].Node.Get<Widget>()!.Bounds.Center);

    void BringIntoView(BattleStarEventRewardElement step)
    {
        // The last step lies outside the grid, so there is nothing to scroll to.
        if (step != lastReward)
            Utils.TargetSpringScroll(step.Node, padding: 0, withHidden: false);
    }
}
