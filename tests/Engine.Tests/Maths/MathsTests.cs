/*
 * Pins easings, rotations and curves to known numbers or round trips, without a window or a game
 * loop.
 */
namespace Engine.Tests;

public sealed class MathsTests
{
    [Theory]
    [InlineData(Ease.OutQuad, 0.5f, 0.75f)]
    [InlineData(Ease.InOutCubic, 0.25f, 0.0625f)]
    [InlineData(Ease.OutSine, 0.5f, 0.7071f)]
    [InlineData(Ease.OutBounce, 0.5f, 0.7656f)]
    [InlineData(Ease.InBack, 0.5f, -0.0877f)]
    [InlineData(Ease.OutElastic, 0.15f, 1.3536f)]
    [InlineData(Ease.Linear, 2, 1)]
    public void EasingsHaveTheirKnownValues(Ease ease, float time, float share) => Assert.Equal(share, ease.Apply(time), 1e-3f);

    [Fact]
    public void EveryEasingRunsFromStartToEnd() => Assert.All(Enum.GetValues<Ease>(), ease =>
    {
        Assert.Equal(0, ease.Apply(0), 2e-3f);
        Assert.Equal(1, ease.Apply(1), 2e-3f);
    });

    [Theory]
    [InlineData(40, 10, 0)]
    [InlineData(350, 200, 30)]
    [InlineData(90, 45, 0)]
    public void AnglesAndLookRotationsComeBack(float x, float y, float z)
    {
        var turn = Maths.FromAngles(x, y, z);

        // Angles are compared number by number, so the inputs must already have the form that
        // ToAngles returns, such as 350 rather than -10 degrees.
        Assert.True(Vector3.Distance(new Vector3(x, y, z), Maths.ToAngles(turn)) < 0.05f);
        Assert.True(Maths.Angle(turn, Maths.LookRotation(Vector3.UnitZ.Turned(turn), Vector3.UnitY.Turned(turn))) < 0.1f);
    }

    [Fact]
    public void ACurvePassesItsKeysWithoutOvershooting()
    {
        var curve = Curve.Parse("0:0,0.1:1,0.9:1,1:0");

        // Times outside the keys take the value of the nearest end, so -1 and 2 both give 0.
        // Between the equal keys at 0.1 and 0.9 the curve must stay at exactly 1.
        Assert.Equal([0, 1, 1, 0], new[] { -1, 0.1f, 0.5f, 2 }.Select(curve.At));
        Assert.Equal(0.25f, Curve.Linear.At(0.25f), 1e-5f);
    }
}
