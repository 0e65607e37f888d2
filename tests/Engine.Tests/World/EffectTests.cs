/*
 * Plays particles, trails and slash arcs and judges them by the triangles they would draw, without
 * opening a window. The tests step time, then call Corners, which lets the renderer emit into a
 * fresh FlatBatch and returns the vertices. Place and Tint of those vertices show shape, colour
 * and fading.
 */
namespace Engine.Tests;

public sealed class EffectTests : GameTest
{
    [Fact]
    public void ParticlesEndWithTheirLastLayerAndBeginAnewWhenShownAgain()
    {
        var recipe = EffectRecipe.Parse("pop\n  ring team 1 2 life .2\n  glow white 1 1 delay .3 life .2", "test").Single();
        var particles = new Node("pop").Add(new Particles { Recipe = recipe, StartColor = Color.Red });

        Seconds(.1);
        Assert.All(Corners(particles), corner => Assert.Equal(0, corner.Tint.Y));
        // Half way through its life the ring is at 1.875, which fits 1 + (1 - 0.5³): it grows fast
        // and then slows.
        Assert.Equal(1.875f, Corners(particles).Max(corner => corner.Place.XZ().Length()), tolerance: .1f);

        // At 0.25 the ring has ended at 0.2 and the glow waits until 0.3, so nothing is drawn
        // although the effect still plays.
        Seconds(.15);
        Assert.Empty(Corners(particles));
        Assert.True(particles.IsPlaying);

        Seconds(.3);
        Assert.False(particles.IsPlaying);

        particles.Node.Restart();
        Assert.NotEmpty(Corners(particles));
    }

    [Fact]
    public void ATiltedCutLeansAnewEachTimeItIsPlayedAndThenStaysSo()
    {
        var recipe = EffectRecipe.Parse("cut\n  slash white 1 1 steady turn 50 tilt 40", "test").Single();
        var particles = new Node("cut").Add(new Particles { Recipe = recipe });
        var first = Tip();
        Seconds(.2);
        Assert.Equal(first, Tip());

        particles.Node.Restart();
        Assert.NotEqual(first, Tip());

        Vector3 Tip() => Corners(particles).Select(corner => corner.Place).MaxBy(place => place.Y);
    }

    [Fact]
    public void ATrailLeavesAGapWhereItDidNotEmitAndFadesOut()
    {
        var trail = new Node("trail").Add(new Trail { Seconds = 1, IsLevel = true });
        for (var z = 0; z < 30; z++)
        {
            (trail.Node.Position, trail.Emitting) = (new Vector3(0, 0, z), z is < 10 or >= 20);
            Frames();
        }

        // Wholly transparent triangles are dropped first, because they may span the gap without
        // being seen.
        var seen = Corners(trail).Chunk(3).Where(triangle => triangle.Any(corner => corner.Tint.W > 0)).ToList();
        Assert.Contains(seen, triangle => triangle[0].Place.Z < 9);
        Assert.Contains(seen, triangle => triangle[0].Place.Z > 21);
        Assert.DoesNotContain(seen, triangle => triangle.Any(one => one.Place.Z < 10) && triangle.Any(other => other.Place.Z > 19));

        trail.Emitting = false;
        Seconds(1.1);
        Assert.True(trail.IsEmpty);
    }

    [Fact]
    public void ASlashIsRoundEvenWhenTheBladeJumpsBetweenFrames()
    {
        var arc = new Node("sword").Add(new SlashArc { Stretch = new ArmedStretch(0, .75f), Armed = true });
        foreach (var roll in new[] { 0, 70, 140 })
        {
            arc.Node.Angles = new Vector3(0, 0, roll);
            Frames(1, .05);
        }

        // The three rolls alone would give at most three heights at the rim; about twenty show
        // that the arc is filled in between them. Rounding merges corners that neighbouring
        // triangles share.
        var edge = Corners(arc).Where(corner => corner.Place.Length() > .999f).Select(corner => MathF.Round(corner.Place.Y, 2));
        Assert.InRange(edge.Distinct().Count(), 19, 21);

        arc.Armed = false;
        Seconds(.25);
        Assert.Empty(Corners(arc));
    }

    static FlatVertex[] Corners(Renderer renderer)
    {
        var lens = new Lens(new Vector3(0, 0, -50), Quaternion.Identity, 60, 1, 1, 100);
        var batch = new FlatBatch();
        // Begin must come before Emit, and Finish closes the batch.
        batch.Begin(lens, lens.WorldToClip, height: 720);
        renderer.Emit(batch, renderer.Node.WorldMatrix, Matrix4x4.Identity);
        return batch.Finish().ToArray();
    }
}
