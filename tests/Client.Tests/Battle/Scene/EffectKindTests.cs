/*
 * Tries out the special kinds of effect on bare nodes, without a staged battle: one that flies to
 * a target, one with a closing part, and one that hides parts by quality. Each test builds a small
 * tree of nodes, starts the effect and follows which nodes are active as time passes.
 */
namespace Client.Tests;

public sealed class EffectKindTests : GameTest
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so this runs before every one of them.
    /// </summary>
    public EffectKindTests() => StagedBattle.Boot();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AChasingEffectWaitsThenArrivesOnceAndStops(bool turns)
    {
        var (target, arrivals) = (new Node("Target") { Position = new Vector3(4, 0, -3) }, 0);
        var effect = new Node("Effect").Add(new EffectSystemMoveToTarget { FinishedType = EffectSystem.eFinishedType.Loop });
        effect.SetMoveToTarget(Vector3.Zero, target, () => arrivals++, delay: 0.5f, isLookTarget: turns);
        // 0.4 seconds is still within the delay of 0.5, so the effect may not have moved.
        Seconds(0.4);
        Assert.Equal(Vector3.Zero, effect.Node.WorldPosition);

        // Long enough to arrive and to show a second arrival if there were one. The effect must
        // also switch itself off, although its type is Loop.
        Seconds(2);
        Assert.Equal((1, false), (arrivals, effect.Node.Active));
    }

    [Fact]
    public void AnEffectWithAnEndIsGivenBackOnlyAfterIt()
    {
        // The root starts inactive, so nothing below it runs before Show.
        var (root, finishes) = (new Node("Effect") { Active = false }, 0);
        var (loop, end) = (new Node("Loop", root), new Node("End", root).Add(new EffectSystem { duration = 0.5f }));
        root.Add(new UseEnededEffectSystem { duration = 1, loopEffect = loop, endEffect = end }).Show(() => finishes++);
        Assert.Equal((true, false), (loop.Shown, end.Node.Shown));

        // The loop lasts 1 second and the end 0.5. At 1.2 seconds the end is showing and nothing
        // is reported yet; at 1.7 both are over, and the callback has run once.
        Seconds(1.2);
        Assert.Equal((false, true, 0), (loop.Shown, end.Node.Shown, finishes));

        Seconds(0.5);
        Assert.Equal((false, 1), (root.Active, finishes));
    }

    [Theory]
    [InlineData(Option.eQuality.High, true, true)]
    [InlineData(Option.eQuality.Medium, false, true)]
    [InlineData(Option.eQuality.Low, true, false)]
    public void EachQualityHidesItsOwnListOfParts(Option.eQuality quality, bool showsMedium, bool showsLow)
    {
        // Set before the root becomes active, since the parts are switched when that happens.
        Option.Instance.Quality = quality;
        var root = new Node("Effect") { Active = false };
        // Both parts start inactive, so a true in the result shows that the setting turned the
        // part on. The lists do not add up: Low hides its own list and shows the one for Medium.
        var (medium, low) = (new Node("Medium", root) { Active = false }, new Node("Low", root) { Active = false });
        root.Add(new EffectQualitySetting { mediumHideObjs = [medium], lowHideObjs = [low] });
        root.Active = true;

        Assert.Equal((showsMedium, showsLow), (medium.Active, low.Active));
    }
}
