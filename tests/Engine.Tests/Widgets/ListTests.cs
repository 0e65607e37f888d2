/*
 * Checks the layout widgets (grid, table, wrap) and the scroll views around them, including
 * dragging, flinging, snapping and the thumb. Layouts are written as prefab text and spawned, then
 * moved with Hand or with injected wheel turns, and positions are read back from the nodes and
 * widgets. Views lie centred on the origin, so a view 300 high reaches from 150 at the top to -150
 * at the bottom, the numbers many assertions use.
 */
namespace Engine.Tests;

public sealed class ListTests : GameTest
{
    /// <summary>
    /// Ten rows of 100 in a view of 300: three are visible, and 700 remain to scroll.
    /// </summary>
    const string Rows = """
        scroll list 200x300
          grid rows cell=200x100
            button row 200x100 x10
        """;

    /// <summary>
    /// The hidden child between a and b must leave no gap. In the first table a takes 20 and the
    /// gap 10, so b, 40 high, has its middle at -(30 + 20) = -50, and c at -(80 + 10) = -90.
    /// </summary>
    [Theory]
    [InlineData("grid g cell=100x50 horizontal", "-100,0 0,0 100,0")]
    [InlineData("grid g cell=100x50 columns=2 0,0 topleft", "50,-25 150,-25 50,-75")]
    [InlineData("grid g cell=100x50 rows=2", "-50,25 -50,-25 50,25")]
    [InlineData("table t gap=10 0,0 topleft", "10,-10 30,-50 10,-90")]
    [InlineData("table t gap=10 horizontal", "-50,0 0,0 50,0")]
    public void ChildrenAreLinedUpAtOnceAndHiddenOnesTakeNoPlace(string line, string middles)
    {
        var root = Prefab.Parse($"""
            {line}
              widget a 20x20
              widget gone 7,7 90x90 off
              widget b 60x40 left
              widget c 20x20
            """).Spawn();
        var places = root.Children.Where(child => child.Active).Select(Hand.MiddleOf);

        Assert.Equal(middles, string.Join(' ', places.Select(at => $"{at.X},{at.Y}")));
        // A child that takes no place is not moved either.
        Assert.Equal(new Vector3(7, 7, 0), root.Find("gone")!.Position);
    }

    /// <summary>
    /// The last column needs only the card's own width: four columns take 3 * 100 + 90 = 390, so
    /// 370 has room for three. One column remains even when the view is narrower than a card.
    /// </summary>
    [Theory]
    [InlineData(390, 4)]
    [InlineData(370, 3)]
    [InlineData(40, 1)]
    public void ANarrowViewShowsFewerColumns(int width, int columns)
    {
        var cards = Prefab.Parse($"""
            scroll list {width}x300
              grid cards cell=100x50 columns=4
                widget card 90x40 x9
            """).Spawn().Find("cards")!.Children;
        // Cards at the height of the first one make up the first row, so their number is the
        // number of columns.
        Assert.Equal(columns, cards.Count(card => card.Position.Y == cards[0].Position.Y));
    }

    /// <summary>
    /// Both drags begin on the inner shelf. The mainly sideways one moves the shelf, the mainly
    /// upward one is passed on to the page, and the other view stays at 0.
    /// </summary>
    [Theory]
    [InlineData(-80, 10, 0, 80)]
    [InlineData(10, 80, 80, 0)]
    public void ADragOverNestedViewsMovesTheOneThatRunsItsWayAndIsNoClick(float x, float y, float outer, float inner)
    {
        var views = Prefab.Parse("""
            scroll page 300x300
              scroll shelf 300x100 horizontal
                button card 900x100
              widget above 0,100 300x100
              widget below 0,-300 300x500
            """).Spawn().All<Scroll>();
        var clicked = false;
        views[1].Node.Down<Button>()!.Clicked.Add(_ => clicked = true);
        Frames();

        Hand.Drag("shelf", new Vector2(x, y));
        Seconds(1);

        // Amount runs from 0 to 1, so it is multiplied by the hidden length: the page's content is
        // 700 high in a view of 300, the shelf's 900 wide in 300.
        Assert.Equal(outer, views[0].Amount * 400, 0.1f);
        Assert.Equal(inner, views[1].Amount * 600, 0.1f);
        Assert.False(clicked);
    }

    [Fact]
    public void AFlungListGlidesOnSpringsBackFromItsEndAndResetsExactly()
    {
        var list = Spawn(Rows);
        var rows = Hand.FindAll("row").ConvertAll(row => row.Get<Widget>()!);
        // The fourth row starts exactly at the lower edge and does not count as in view.
        Assert.Equal([true, true, true, false], rows.Take(4).Select(row => row.InView));

        Hand.Drag("list", new Vector2(0, 300), fling: true, frames: 4);
        // Counting starts after the drag, so these moves come from the glide alone.
        var moves = 0;
        list.ClipMoved.Add(_ => moves++);
        Seconds(3);
        Assert.True(moves > 10);
        Assert.Equal(-150, rows[^1].Bounds.Bottom, 0.01f);
        Assert.Equal(-150, list.Bounds.Bottom, 0.01f);

        // The second call must find nothing left to correct.
        list.ResetPosition();
        list.ResetPosition();
        Assert.Equal(150, rows[0].Bounds.Top, 0.01f);
    }

    /// <summary>
    /// The list is pulled past its end and restarted while the finger is still down, so no release
    /// can bring it back.
    /// </summary>
    [Fact]
    public void AListCanStartAtItsEndAndComesBackThereWhenItIsHiddenWhilePulledBeyond()
    {
        var list = Spawn(Rows.Replace("200x300", "200x300 fromEnd"));
        var last = Hand.FindAll("row")[^1].Get<Widget>()!;
        Hand.PressAt(Vector2.Zero);
        Hand.MoveTo(new Vector2(0, 100));
        Assert.True(last.Bounds.Bottom > -150);

        list.Node.Restart();

        Assert.Equal(-150, last.Bounds.Bottom, 0.01f);
    }

    [Fact]
    public void AListKeepsItsPlaceAsItGrowsAndComesBackWhenItShrinks()
    {
        var list = Spawn(Rows);
        var grid = list.Node.Down<Grid>()!;
        // Two notches scroll by two rows, which puts row 2 at the top edge.
        Inject.Wheel(Ui.ToScreen(Vector2.Zero), -2);
        Seconds(2);

        var cells = Lists.Bind(grid, Enumerable.Range(0, 20), (Button _, int _) => { });
        Assert.Equal(150, cells[2].Widget.Bounds.Top, 0.01f);

        // Two rows fill 200 of 300, so there is nothing to scroll and even a fling leaves them at
        // the top.
        Lists.Bind(grid, [1, 2], (Button _, int _) => { });
        Hand.Drag("list", new Vector2(0, 50), fling: true);
        Assert.False(list.MustScroll);
        Assert.Equal(150, cells[0].Widget.Bounds.Top, 0.01f);
    }

    [Fact]
    public void APulledThumbScrollsToTheEndAndStaysUnderTheFingerOnItsWayBack()
    {
        var list = Prefab.Parse("""
            widget window 220x300
              scroll list 200x300 thumb=thumb
                grid rows cell=200x100
                  button row 200x100 x10
              widget track right 6x300
                sprite thumb w=6
            """).Spawn().Down<Scroll>()!;
        Frames();
        // The thumb covers 300 of 1000, so it is 90 long and has 300 - 90 = 210 to travel. The
        // press is 4 from the middle of a thumb 6 wide, and so just beside it.
        var (beside, freeLength) = (new Vector2(4, 20), 210);
        var start = Hand.MiddleOf(Hand.Find("thumb")) + beside;

        Hand.PressAt(start);
        // Moves far more than 210; the surplus must not be lost, or the thumb would leave the
        // finger on the way back.
        Hand.MoveTo(start - new Vector2(0, 500));
        Assert.Equal(1, list.Amount);

        Hand.MoveTo(start - new Vector2(0, freeLength / 2));
        Assert.Equal(0.5f, list.Amount, 0.01f);
        Assert.Equal(start.Y - (freeLength / 2), Hand.MiddleOf(Hand.Find("thumb")).Y + beside.Y, 0.5f);
    }

    /// <summary>
    /// Card1 is in the middle at first. A drag by 170 is 1.7 cells and leads to 2.7, so card3 is
    /// the nearest and passing card2 is not told. The grid that is switched off plays no part, and
    /// JumpTo raises neither event.
    /// </summary>
    [Fact]
    public void ASnapListTellsEachCentringOnce()
    {
        var told = new List<string>();
        var snap = Prefab.Parse("""
            scroll list 300x100 horizontal +SnapList
              grid hidden cell=100x100 off
                widget other 100x100
              grid cards cell=100x100
                widget card{i} 100x100 x6
            """).Spawn().Get<SnapList>()!;
        snap.Centring.Add(card => told.Add($"to {card.Name}"));
        snap.Centred.Add(card => told.Add($"at {card.Name}"));
        Assert.Null(snap.Current);

        Seconds(1);
        Hand.Drag("list", new Vector2(-170, 0));
        Seconds(1);
        Assert.Equal(0, Hand.MiddleOf(Hand.Find("card3")).X, 0.01f);

        snap.JumpTo(Hand.Find("card5"));
        Seconds(1);
        Assert.Equal(["to card1", "at card1", "to card3", "at card3"], told);
        Assert.Equal(0, Hand.MiddleOf(Hand.Find("card5")).X, 0.01f);
    }

    [Fact]
    public void AWrapShowsAThousandEntriesWithAHandfulOfRows()
    {
        var list = Spawn("scroll list 200x300\n  wrap rows cell=200x100\n    label row 200x100");
        var wrap = list.Node.Down<Wrap>()!;
        var lowest = 0;
        // Row indices count downwards from 0, so entry 999 is shown at -999 and the minimum finds
        // the farthest one.
        wrap.RowShown.Add(shown => lowest = Math.Min(lowest, shown.Index));
        wrap.Bind([.. Enumerable.Range(0, 1000)], (Label row, int entry) => row.Text = $"{entry}");

        list.Amount = 1;

        // Three rows fill the view and one more is enough to reuse, whatever the number of
        // entries.
        Assert.Equal((4, -999), (wrap.Node.Children.Count, lowest));
        Assert.Equal(["997", "998", "999"],
            wrap.Node.All<Label>().Where(row => row.InView).OrderByDescending(row => row.Bounds.Top).Select(row => row.Text));
    }

    [Fact]
    public void AScreenAtRestUnderTheMouseMakesNoGarbage()
    {
        // The added text continues the last line of Rows, so the sprite, label and fade belong to
        // the buttons.
        Spawn(Rows + " =Btn_Enable \"row\" ~fade 0.5>1 pingpong");
        Hand.MoveTo(Vector2.Zero);
        // A first round lets one-time allocations happen before the measured one.
        Rest();

        Assert.Equal(0, Garbage(Rest));

        // Being static it captures nothing, so the measurement is not disturbed by a closure.
        static void Rest()
        {
            for (var i = 0; i < 50; i++)
            {
                Frames();
                Assert.True(Ui.Arrange().Length > 20);
            }
        }
    }

    /// <summary>
    /// Parts of a notch add up: ten tenths move on by one cell, while 0.9 in three parts moves by
    /// none.
    /// </summary>
    [Theory]
    [InlineData(1, 10, 1)]
    [InlineData(1, 1, 1)]
    [InlineData(0.9f, 3, 0)]
    [InlineData(3, 1, 3)]
    public void ASnapListGoesOnByOneCellForEachWholeNotchHoweverFinelyItIsTurned(float notches, int parts, int cell)
    {
        var list = Spawn("scroll list 200x300 +SnapList\n  grid rows cell=200x100\n    widget row 200x100 x10").Node.Get<SnapList>()!;
        // Starts from row 0, so the index at the end equals the number of cells moved.
        list.JumpTo(Hand.FindAll("row")[0]);
        for (var part = 0; part < parts; part++)
        {
            Inject.Wheel(Ui.ToScreen(Vector2.Zero), -notches / parts);
            Frames();
        }

        Assert.Equal(cell, Hand.FindAll("row").IndexOf(list.Current!));
    }

    /// <summary>
    /// The layout's outermost widget must be a scroll. The frame lets the layout settle before
    /// positions are read.
    /// </summary>
    static Scroll Spawn(string layout)
    {
        var list = Prefab.Parse(layout).Spawn().Get<Scroll>()!;
        Frames();
        return list;
    }
}
