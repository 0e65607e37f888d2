/*
 * Builds meshes from short model texts and checks their shape, the choice of parts, their colours,
 * and how they follow a skeleton. The constructor mounts a body and an armour as content, which
 * Mesh.Of then finds by name; some tests mount further models or paths beside them. Most checks
 * count triangles, at 12 for a box, so each case can be worked out by counting boxes in the text.
 * No test here opens a window.
 */
namespace Engine.Tests;

public sealed class ModelTests : GameTest
{
    /// <summary>
    /// Four boxes in all: hips, hair and one for each hand, as mirror doubles the arm together with
    /// its child.
    /// </summary>
    const string Body = """
        bone hips 0 1 0
          box 1 1 1 stone
          slot head
          box 1 1 1 at 0 5 0 hair
          slot all
          bone armL .5 0 0 mirror size 2
            bone handL 0 -.5 0
              box .1 .1 .1 skin
        """;

    /// <summary>
    /// Mirror doubles these too: two boxes at the lowest rarity, four at tiers 3 and 4, six at tier
    /// 5.
    /// </summary>
    const string Armour = """
        slot head
        bone armL mirror
          box 1 1 1 dye1
          3+ box 1 1 1 trim
          5 box 1 1 1 gem
        """;

    public ModelTests() => MountContent(("models/body.model", Body), ("models/armour.model", Armour));

    /// <summary>
    /// The prism is a pyramid on a square with half diagonal 1, so its volume is 2 * 3 / 3 = 2. The
    /// box of negative height must not turn inside out.
    /// </summary>
    [Theory]
    [InlineData("box 2 3 4 stone", 24)]
    [InlineData("box 2 -3 4 turn 20 30 40 stone", 24)]
    [InlineData("box 2 3 4 at 5 0 0 mirror row 2 0 0 9 stone", 96)]
    [InlineData("prism 4 1 3 top 0 stone", 2)]
    [InlineData("loft 4 2,1,1 0,1,1 soft stone", 4)]
    [InlineData("hoop 4 2 1 edge .5 stone", 16)]
    [InlineData("blade 1 0,1,-1 3,1,-1 stone", 3)]
    public void PartsAreClosedAndFaceOutward(string part, float volume)
    {
        var model = Model.Parse(part, "part");
        var mesh = new MeshOrder("part").Make(model, model);

        // Each triangle spans a signed tetrahedron with the origin, and these add up to the volume
        // only if the surface is closed and wound outward. The shift by One moves faces off the
        // origin's planes, since a missing face in such a plane would add zero and go unnoticed.
        var enclosed = mesh.Indices.Select(index => mesh.Vertices[index].Place + Vector3.One).Chunk(3)
            .Sum(corners => Vector3.Dot(corners[0], Vector3.Cross(corners[1], corners[2])) / 6);

        Assert.Equal(volume, enclosed, tolerance: .01f);
    }

    /// <summary>
    /// Armour in the head slot replaces the hair: three boxes of the body and two of its own make
    /// 5. With "alone" the body is left out, and an unknown slot gives an empty mesh, not null.
    /// </summary>
    [Theory]
    [InlineData("body", 4)]
    [InlineData("body slot head", 1)]
    [InlineData("body slot body", 3)]
    [InlineData("armour on body", 5)]
    [InlineData("armour on body alone", 2)]
    [InlineData("armour on body slot head tier 4", 4)]
    [InlineData("armour on body slot head tier 5", 6)]
    [InlineData("armour on body slot cape", 0)]
    public void SlotsAndRarityPickTheParts(string order, int boxes) => Assert.Equal(12 * boxes, Mesh.Of(order)!.TriangleCount);

    [Fact]
    public void ArmourTakesItsDyeAndTheSizeOfTheWearersBone()
    {
        var mesh = Mesh.Of("armour on body alone dye ff0000 dye2 dye3")!;

        Assert.All(mesh.Vertices, vertex => Assert.Equal(Vector3.UnitX, vertex.Colour));
        // The arm sits .5 to the side at height 1, and size 2 makes its box 2 wide: one side spans
        // -.5 to 1.5, the other mirrors it.
        Assert.Equal(new Bounds3(new Vector3(-1.5f, 1, -1), new Vector3(1.5f, 3, 1)), mesh.Bounds);
    }

    [Fact]
    public void AMeshAndWhatHangsOnABoneFollowTheSkeletonWithoutAWindow()
    {
        var hero = new Node("hero") { Position = new Vector3(10, 0, 0) };
        var skeleton = hero.Add(new Skeleton { Model = "body" });
        var renderer = new Node("part", hero).Add(new Renderer { Model = "body slot body" });
        var weapon = new Node("weapon", hero).Add(new OnBone { Bone = "handR" }).Node;
        // No frame has run yet, so the place on the bone must already be right when it is read.
        // The text's x comes out with opposite sign, which puts handR at +.5.
        Assert.Equal(new Vector3(10.5f, .5f, 0), weapon.WorldPosition);

        // The hand hangs .5 below the arm, so this turn swings it to .5 in front at the arm's
        // height of 1.
        skeleton.Find("armR")!.Rotation = Maths.FromAngles(-90, 0, 0);
        renderer.Pose.Take(renderer.Node, renderer.Mesh!, renderer.Node.WorldMatrix, Matrix4x4.Identity);

        var fist = renderer.Mesh!.Vertices.First(vertex => vertex.Bone == skeleton.Rig!.IndexOf("handR"));
        Assert.True(Maths.Same(new Vector3(10.5f, 1, .5f), weapon.WorldPosition));
        // The matrix of a bone stands one place after the bone's own index.
        var posed = Vector3.Transform(fist.Place, renderer.Pose.Matrices[fist.Bone + 1]);
        Assert.InRange(Vector3.Distance(weapon.WorldPosition, posed), 0, .15f);
    }

    [Fact]
    public void APrefabCanNameEveryKindOfThingThatIsDrawn()
    {
        var root = Prefab.Parse("""
            node root +Scenery map=studio +Camera fov=20 clear=depth
              node hero +Skeleton model=body
                node head +Renderer model="armour on body slot head tier 3" material="lit _Rim_Range .65 _Rim_Color enemy"
                node sword +OnBone bone=handR +SlashArc weapon=sword +Trail width=.3
              node mark +Particles effect=mark-own startColor=ff0000
              label price "C5" +Sign stands=lying
              fx spark =hit tints=own,enemy tint=1
              view3d view 200x300 fov=30
            """).Spawn();

        var copy = root.Find("hero")!.Clone();

        Assert.Equal(.65f, copy.Find("head")!.Get<Renderer>()!.GetFloat(ShaderProperty.Id("_Rim_Range")));
        // OnBone has moved the sword beneath the bone's node, and the clone must keep that place.
        Assert.NotNull(copy.Find("hips/armR/handR/sword"));
        // Tints count from 0, so tint=1 picks the second, enemy.
        Assert.Equal(Palette.Find("enemy").Color, root.Find("spark")!.Get<Particles>()!.StartColor);
        Assert.Equal(["spark", "view"], Ui.Arrange().ToArray().Select(drawn => drawn.Widget.Node.Name));
    }

    /// <summary>
    /// Royal at tier 3 has the hair, the plain gold box, the royal one and both gems: 5. Tier 1
    /// loses both gems, and tier 4 only the one marked 2-3. The circle leads back to itself and
    /// yields no mesh, so both sides of the comparison are null.
    /// </summary>
    [Theory]
    [InlineData("Look/plain", 2)]
    [InlineData("Look/plain tier 2", 3)]
    [InlineData("Look/royal", 5)]
    [InlineData("Look/royal tier 1", 3)]
    [InlineData("Look/royal tier 4", 4)]
    [InlineData("Look/royal only armL", 0)]
    [InlineData("Look/circle", null)]
    public void APathChoosesVariantRarityAndWearerAndFurtherWordsChangeThem(string words, int? boxes)
    {
        const int TrianglesOfBox = 12;
        MountContent(
            ("models/crown.model", """
                slot head over
                bone hips
                  box 1 1 1 gold
                  variant royal regal
                  box 1 1 1 gold
                  variant all
                  3+ box 1 1 1 gem
                  2-3 box 1 1 1 gem
                """),
            ("paths/crown.paths", """
                Look/circle -> Look/circle
                Look/royal  -> Worn/crown variant=royal tier=3
                Look/plain  -> Worn/crown
                Worn/{name} -> models/{name} on=body slot=head
                """));

        // The wearer's hair, which the crown lies over, is one of the boxes.
        Assert.Equal(boxes * TrianglesOfBox, Mesh.Of(words)?.TriangleCount);
    }

    [Theory]
    [InlineData("cube 1 1 1 stone", "unknown word 'cube'")]
    [InlineData("box 1 1 stone", "'stone' is not a number")]
    [InlineData("box 1 1 1 mauve", "unknown word 'mauve'")]
    [InlineData("box 1 1 1", "one colour")]
    [InlineData("loft 5 0,1 1,1,1 stone", "needs 3 numbers")]
    [InlineData("loft 5 tail:0,1,1 1,1,1 stone", "'tail' is no bone")]
    public void ABrokenLineIsNamed(string line, string complaint)
    {
        MountContent(("models/broken.model", $"# a comment\n{line}"));

        var fault = Assert.Throws<ContentException>(() => Mesh.Of("broken"));

        Assert.Contains("broken.model:2", fault.Message);
        Assert.Contains(complaint, fault.Message);
    }
}
