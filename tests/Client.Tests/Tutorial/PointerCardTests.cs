/*
 * Checks where a PointerCard puts its words, ring and touch area in relation to its target, and
 * how it words its text for the device in use. Spawn takes the card out of a new TutorialStep; a
 * test then sets the target or text and lets frames pass before it reads the result, because the
 * card adapts while frames run.
 */
namespace Client.Tests;

public sealed class PointerCardTests : GameTest
{
    /// <summary>
    /// The cases put the target in the middle, near each corner, and make it very large. The one
    /// 700 high reaches from y -350 to 350 and the one 1270 wide from x -635 to 635, so each leaves
    /// room for the words along one axis.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 200, 80)]
    [InlineData(-600, 320, 60, 60)]
    [InlineData(600, 320, 60, 60)]
    [InlineData(-560, -310, 140, 80)]
    [InlineData(500, -310, 260, 80)]
    [InlineData(0, 0, 300, 700)]
    [InlineData(0, 0, 1270, 300)]
    public void TheWordsStayOnTheScreenAndOffWhatTheyPointAt(float x, float y, float width, float height)
    {
        var card = Spawn();
        card.Target = new Node("target") { Position = new(x, y, 0) }.Add(new Widget { Size = new(width, height) });
        card.Node.Restart();

        Frames();

        var words = card.plate.Bounds;
        Assert.Equal(words, words.Intersect(Ui.Rect));
        Assert.False(words.Overlaps(card.Target.Bounds));
        Assert.True(card.answer.Widget.Bounds.Contains(new(x, y)));
    }

    [Fact]
    public void ACardFollowsItsTargetAndLeavesTheHeroFreeWithoutOne()
    {
        var card = Spawn();
        var target = new Node("target").Add(new Widget { Size = new(80, 80) });
        card.Target = target;
        Frames();

        target.Node.Position = new(300, 100, 0);
        Frames();
        Assert.Equal(new Vector2(300, 100), card.ring.Bounds.Center);

        // With its target hidden, the card drops the ring, centres the plate below the middle and
        // still takes touches far out, as at (-600, -300).
        target.Node.Active = false;
        Frames();
        Assert.Equal((false, 0), (card.ring.Node.Active, card.plate.Bounds.Center.X));
        Assert.InRange(card.plate.Bounds.Max.Y, -100, -85);
        Assert.Same(card.answer.Widget, Ui.TouchableAt(new(-600, -300)));
    }

    [Fact]
    public void ACardNamesTheKeyAndChangesItsWordsWithTheDevice()
    {
        var card = Spawn();
        // The bar parts the wording for keys from the one for touch, and the tag in angle brackets
        // becomes the name of the bound key.
        card.text = "Press <Dash>.|Tap here.";
        Frames();
        Assert.Equal("Press SPACE.", card.caption.Text);

        Inject.Press(Vector2.One, touch: 1);
        Frames(2);
        Assert.Equal("Tap here.", card.caption.Text);
    }

    /// <summary>
    /// Ten rows of 60 make 600 in a view of 200. At amount 0 row 9 lies below the view, and at
    /// amount 1 row 0 lies above it.
    /// </summary>
    [Theory]
    [InlineData(0, 9)]
    [InlineData(1, 0)]
    public void ACardFirstScrollsToItsTarget(float amount, int row)
    {
        var list = Prefab.Parse("""
            scroll list 300x200
              grid rows cell=300x60 columns=1
                widget row 300x60 x10
            """).Spawn().Get<Scroll>()!;
        Frames();
        list.Amount = amount;
        var card = Spawn();
        card.Target = list.Node.Children[0].Children[row].Get<Widget>()!;
        Assert.False(card.Target.InView);

        card.Node.Restart();
        Frames();

        Assert.Equal(card.Target.Bounds, card.Target.Bounds.Intersect(list.Bounds));
        Assert.True(card.ring.Node.Shown);
    }

    static PointerCard Spawn()
    {
        var card = Node.Spawn<TutorialStep>().Node.Get<PointerCard>()!;
        card.text = "Open the shop: a free pack is waiting for you there.";
        return card;
    }
}
