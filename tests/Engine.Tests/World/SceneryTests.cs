/*
 * Builds the game's own scenery once as a whole, then parses small map texts and checks the props,
 * marks, paints and solids of the plan. MapReach and Shore are built from such a plan and answer
 * where one can walk and where water lies. In the expected places x has the opposite sign to the
 * text.
 */
namespace Engine.Tests;

public sealed class SceneryTests : GameTest
{
    [Fact]
    public void AllOfTheGamesModelsMapsAndDioramasCanBeBuilt()
    {
        foreach (var model in Assets.LoadAll<Model>("models"))
        {
            // Parts bound to particular slots need a wearer to be fitted to.
            var isWorn = model.Parts.All(part => part.Slot != Slot.All);
            // "alone" keeps the wearer's own triangles out, which would otherwise hide an empty
            // model.
            Assert.NotEqual(0, Mesh.Of($"{model.Name} tier 5 {(isWorn ? "on hero-female alone" : "")}")!.TriangleCount);
        }

        foreach (var map in Assets.LoadAll<MapPlan>("maps"))
            Assert.NotEmpty(MapCell.BuildAll(map));

        foreach (var name in Diorama.Names)
            Diorama.Build(name);
    }

    [Fact]
    public void PropsArePlacedMirroredAndTheGamesLinesAreKept()
    {
        var plan = MapPlan.Parse("urn 3 4 turn 90 mirror\nwall row 2 0 0 0 8\n@start 1 2", "map");

        // The row cuts the 8 units into two equal pieces and puts a wall in the middle of each, at
        // 2 and 6.
        Assert.Equal([new(-3, 4), new(3, 4), new(0, 2), new Vector2(0, 6)], plan.Props.Select(prop => prop.Place.XZ()));
        Assert.Equal([270, 90, 90, 90], plan.Props.Select(prop => MathF.Round(prop.Yaw)));
        Assert.Equal(("start", new Vector3(-1, 0, 2)), (plan.Marks.Single().Name, plan.Marks.Single().Place));
    }

    /// <summary>
    /// Four walls stand 2 from the yard's middle and reach 2.05 to either side, so they overlap at
    /// the corners and shut the chest in. The urn, 5 from the middle, lies outside.
    /// </summary>
    [Fact]
    public void PiecesCarryTheirMarksAndWallsAndAClosedYardCannotBeReached()
    {
        var plan = MapPlan.Parse("""
            facing 180
            area 1 disc 30 0 0
            solid wall box 4.1 1 opaque
            piece yard
              wall polar 2 0 round 4
              @chest =2 0 0
              @urn 0 5
            use yard 10 0 turn 90
            """, "map");
        var reach = new MapReach(plan, Vector3.Zero);

        Assert.Equal([new(10, 0), new Vector2(15, 0)], plan.Marks.Select(mark => Vector2.Round(mark.Place.XZ())));
        Assert.Equal([false, true], plan.Marks.Select(mark => reach.Holds(mark.Place)));
        Assert.Equal(2, plan.Marks[0].Value(0));
    }

    /// <summary>
    /// The grass comes before the recolouring and keeps its leaf colour. The urn takes the statue's
    /// place but also its solid disc of radius 2.
    /// </summary>
    [Fact]
    public void ASwappedPropBlocksAsBeforeAndRecolouringReachesOnlyWhatFollows()
    {
        var plan = MapPlan.Parse("""
            solid statue disc 2
            grass 0 0
            recolour leaf red moss blue
            swap statue urn
            paint soil moss stone
            statue 0 0
            """, "map");

        Assert.Equal(["grass", "urn"], plan.Props.Select(prop => prop.Order.Model));
        Assert.Equal([Palette.Find("leaf"), Palette.Find("red")], plan.Props.Select(prop => prop.Order.Style.Resolve("leaf")));
        Assert.Equal((Palette.Find("blue"), 2), (plan.Paints.Single().First, plan.Solids.Single().Shape.Radius));
    }

    [Fact]
    public void ScatteredPropsKeepOffClearingsAndPaving()
    {
        var plan = MapPlan.Parse("paint slabs stone stone disc 0 0 6\nclear 10 0 4\ngrass scatter 500 0 15", "map");

        // Spots that fall on the paving or in the clearing are lost. Spread evenly, 500 * (225 -
        // 36 - 16) / 225, about 384, would remain.
        Assert.InRange(plan.Props.Count, 200, 400);
        Assert.All(plan.Props, prop => Assert.InRange(prop.Place.XZ().Length(), 5, 15));
        Assert.DoesNotContain(plan.Props, prop => Vector2.Distance(prop.Place.XZ(), new Vector2(-10, 0)) < 4);
    }

    [Fact]
    public void OnlyWhatFloatsIsScatteredOnWaterAndPavingCrossesIt()
    {
        var plan = MapPlan.Parse("""
            afloat lilies
            paint soil earth earth
            paint water water waterdark disc 0 0 10
            paint slabs stone stone strip -20 0 20 0 4
            lilies scatter 300 0 15
            grass scatter 300 0 15
            """, "map");
        var shore = new Shore(plan.Paints);

        // Both kinds must be present, or the check on each prop could pass without having tested
        // one of them.
        Assert.Equal(["lilies", "grass"], plan.Props.Select(prop => prop.Order.Model).Distinct());
        Assert.All(plan.Props, prop => Assert.Equal(prop.Order.Model == "lilies", shore.DepthAt(ArtSpace.ToWorld(prop.Place).XZ()) > 0));
        // The three points lie on the paved strip, in open water beyond its edge, and on soil
        // outside the pond of radius 10.
        Assert.Equal([true, false, true], [shore.IsSolid(Vector2.Zero), shore.IsSolid(new(0, 5)), shore.IsSolid(new(0, 12))]);
    }
}
