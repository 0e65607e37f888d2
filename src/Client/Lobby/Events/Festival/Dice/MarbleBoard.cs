/*
 * Lays out the ring and plays a throw on it. OnClickPlayButton asks the model for a roll;
 * PlayThrow then runs PlayMoveMarker, which throws the die, walks the marker and stops for a
 * finished lap, and afterwards shows the prizes and has the window redrawn. UpdateUI has to run
 * first, because it fills _blocks and gives the squares the numbers by which the walk finds them.
 */
using Tolvan;
using TolvanGame;

/// <summary>The ring of squares, the marker on it and the die.</summary>
public sealed class MarbleBoard : Component
{
    const float BeforeFirstStep = 0.5f;
    const float StepSeconds = 0.3f;
    const float LapSeconds = 2;

    public DiceAnimation diceAnimation = null!;
    public Label myDiceCount = null!;
    public Label completeCycleCount = null!;
    public Button playButton = null!;
    public Node marker = null!;
    public Node fx_flowerPaper = null!;

    List<MarbleBlock> _blocks = [];

    static MarbleModel Model => ModelCenter.MarbleModel;

    /// <summary>
    /// Without a schedule this is 0, which also makes the play button look unusable.
    /// </summary>
    static int Dice => Model.ScheduleData is { } run
        ? ModelCenter.Inventory.CountOf((eGoodsType)run.PaymentType, run.PaymentCoinId)
        : 0;

    public void UpdateUI()
    {
        // The squares are numbered in the order in which they are found, so that order has to be
        // the order of the ring.
        _blocks = Node.All<MarbleBlock>();
        foreach (var (index, block) in _blocks.Index())
            block.Set(index + 1, Model.GetBlockReward(index + 1));

        if (Model.Info is not { } place)
            return;

        // BlockNo counts from 1 and the list from 0. The clamp keeps a number outside the ring on
        // its first or last square, but it throws if there are no squares.
        var square = _blocks[Math.Clamp(place.BlockNo, 1, _blocks.Count) - 1];
        square.Select(true);
        marker.WorldPosition = square.Node.WorldPosition;

        var isRunning = Model.IsMarbleEvent();
        myDiceCount.Text = isRunning ? $"{Dice:n0}" : "";
        // CycleNo is the lap under way, so the laps completed are one fewer: 3 shows as 2.
        completeCycleCount.Text = isRunning ? $"{place.CycleNo - 1:n0}" : "";
        playButton.LooksUsable = Dice > 0;
    }

    /// <summary>Without a die nothing happens.</summary>
    public void OnClickPlayButton() => Model.RequestEventMarbleReward((_, answer) =>
    {
        // If the board is hidden when the answer comes, the walk is left out and only the wallet
        // is told.
        if (answer != null && IsShown)
            Run(PlayThrow(answer), nameof(PlayThrow));
        else if (answer != null)
            Announce(answer);
    });

    protected override void OnShow() => fx_flowerPaper.Active = false;

    /// <summary>The wallet tells nothing before the marker has arrived.</summary>
    static void Announce(EventMarbleRewardRes answer) => ModelCenter.Inventory.Announce(answer.Takes ?? []);

    IEnumerator<Wait> PlayThrow(EventMarbleRewardRes answer)
    {
        var prizes = new ThrowPrizes(answer);
        // The goods are announced even if the walk fails or its iterator is disposed midway.
        try
        {
            yield return Wait.For(PlayMoveMarker(answer, prizes));
        }
        finally
        {
            Announce(answer);
        }

        DialogManager.Instance.ShowGoodsInfoPopup(prizes.BlockGoods, prizes.BlockBoxes, _ =>
        {
            // The popup may be closed after this board is gone, so that is checked before the
            // window is looked up.
            if (IsAlive)
                Node.Up<MarbleWindow>()!.UpdateUI();
        });
    }

    IEnumerator<Wait> PlayMoveMarker(EventMarbleRewardRes answer, ThrowPrizes prizes)
    {
        // This block covers only the throw. Each step takes its own, so that touches are free when
        // the popup of a lap has to be closed.
        using (DialogManager.BlockTouches(isSeen: false))
        {
            yield return Wait.For(diceAnimation.ThrowDice(answer.DiceNo));
            yield return Wait.Seconds(BeforeFirstStep);
        }

        // The walk is counted back from the square where it ends. On a ring of 20, a 4 that ends
        // on square 2 gives the targets -1, 0, 1 and 2, which are squares 19, 20, 1 and 2.
        for (var left = answer.DiceNo - 1; left >= 0; left--)
        {
            var target = answer.BlockNo - left;
            var square = _blocks.Find(block => block.BlockIndex == (target < 1 ? target + _blocks.Count : target));
            if (square == null)
                continue;

            marker.WorldPosition = square.Node.WorldPosition;
            square.StepOn(true);
            UiSound.Play(eSound.Event_Move);
            // Reaching the start square counts as a lap only if the answer's CycleNo is past the
            // first.
            if (square.BlockIndex == 1 && answer.CycleNo > 1)
                yield return Wait.For(CelebrateLap(prizes));
            else
                yield return Wait.For(Rest());

            square.StepOn(false);
        }
    }

    static IEnumerator<Wait> Rest()
    {
        using (DialogManager.BlockTouches(isSeen: false))
            yield return Wait.Seconds(StepSeconds);
    }

    /// <summary>The walk goes on when the player has seen the lap's prizes.</summary>
    IEnumerator<Wait> CelebrateLap(ThrowPrizes prizes)
    {
        using (DialogManager.BlockTouches(isSeen: false))
        {
            fx_flowerPaper.Restart();
            UiSound.Play(eSound.Event_Dice_Lap);
            yield return Wait.Seconds(LapSeconds);
            fx_flowerPaper.Active = false;
        }

        // A lap without goods counts as seen from the start, so the wait below ends without a
        // popup; otherwise the popup's callback ends it.
        var isSeen = prizes.LapGoods.Count == 0;
        if (!isSeen)
            DialogManager.Instance.ShowGoodsInfoPopup(prizes.LapGoods, prizes.LapBoxes, _ => isSeen = true);

        yield return Wait.Until(() => isSeen);
    }
}
