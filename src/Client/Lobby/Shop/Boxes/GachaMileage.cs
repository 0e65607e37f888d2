/*
 * Draws the player's mileage as a bar and sets a reward slot along it for each step, in the state
 * that StateOf finds for it.
 */
namespace Brimzel.Shop;

/// <summary>The track that buying boxes fills, with a reward at each of its steps.</summary>
public sealed class GachaMileage : View
{
    public Bar progressbar = null!;
    public Label currentMileage = null!;
    public Node rewards = null!;

    protected override ISignal[] Signals => [ModelCenter.Player.OnChangeGachaMileage, Ui.Resized];

    protected override void Redraw()
    {
        var (steps, mine) = (GachaMileageData.Instance.Rows, ModelCenter.Player.GachaMileage);
        // Bar and slots both scale to it, so the highest step must come last.
        var most = steps[^1].GachaMileageCondition;
        progressbar.Value = Math.Clamp(mine.Mileage / (float)most, 0, 1);
        currentMileage.Text = $"{mine.Mileage:n0}";

        var length = progressbar.Node.Get<Widget>()!.Size.X;
        Lists.Bind(rewards, steps, (GachaMileageRewardItem slot, Brimzel.Design.GachaMileage step) =>
        {
            // Measured from the middle of the bar: with length 800 and most 1000, step 250 lands
            // at -200 and the last at 400.
            slot.Node.Position = new Vector3(length * ((step.GachaMileageCondition / (float)most) - 0.5f), 0, 0);
            slot.Set(step, StateOf(step, mine), isLast: step == steps[^1]);
        });
    }

    /// <summary>
    /// Relies on ids that rise by one along the track: with Rewarded 2 and four steps reached, 1
    /// and 2 are taken, 3 can be claimed and 4 waits.
    /// </summary>
    static GachaMileageRewardItem.eState StateOf(Brimzel.Design.GachaMileage step, Tolvan.GachaMileageInfo mine) =>
        mine.Mileage < step.GachaMileageCondition ? GachaMileageRewardItem.eState.Lock
        : step.Id <= mine.Rewarded ? GachaMileageRewardItem.eState.Recieved
        : step.Id == mine.Rewarded + 1 ? GachaMileageRewardItem.eState.CanGet
        : GachaMileageRewardItem.eState.Open;
}
