/*
 * Tests the text format of prefabs: how its words place widgets, how nodes are bound to the fields
 * of components, and how faults are reported. Prefabs are either parsed straight from a string or
 * mounted as content files and then spawned by name or by class. The nested components
 * SamplePopup, SampleRow and SampleMover are the targets whose fields and methods the sample
 * prefabs name. Expected rectangles give left, bottom, width and height in units from the middle.
 */
namespace Engine.Tests;

public sealed class LayoutTests : GameTest
{
    /// <summary>
    /// The children of a screen that uses this frame go where slot stands, thus after the title bar
    /// and before the close button.
    /// </summary>
    const string Frame = """
        # A frame for popups.
        panel SlateFrame
          widget blockTouch fill touch
          widget mainGroup
            sprite background =Popup_Background fill
            sprite titleBar =Popup_Title top 0,0 h=56
              label title fill 28 center
            slot
            button close topright -8,-8 48x48 @Close
        """;

    /// <summary>
    /// The title line sets the label that the frame already has instead of adding a second one. The
    /// quotes let the name's text hold a space and an apostrophe, and the remark behind it is
    /// dropped.
    /// </summary>
    const string Popup = """
        SamplePopup : SlateFrame 640x560
          title #select_server
          scroll scrollView 0,10 580x390 vertical
            grid rows cell=580x74
              SampleRow @Pick
          button apply 0,-235 240x64 =Btn_Enable_02 "Okay" @Page(2)
          sprite stars left 20,0 =Icon_Check x3 step=30,0
          label name "the popup's" off   # a row has one of this name too
            ~fade 0>1 0.5 appear outCubic
        """;

    /// <summary>
    /// Its name label shares its name with one of the popup's, so each component has to find its
    /// own.
    /// </summary>
    const string Row = """
        SampleRow 580x68
          label name -230,0 left 24
          sprite ping =Option_Ping_Grey
        """;

    [Fact]
    public void AScreenGrowsFromItsFrameAndIsBoundBeforeItsCreateStep()
    {
        TaggedText.Lookup = tag => $"English {tag}";
        var popup = SpawnPopup();

        Assert.True(popup.WasBoundAtCreation);
        Assert.Equal(["background", "titleBar", "scrollView", "apply", "stars", "stars", "stars", "name", "close"],
            popup.Node.Find("mainGroup")!.Children.Select(child => child.Name));
        Assert.Equal(Ui.Rect, popup.Node.Find("blockTouch")!.Get<Widget>()!.Bounds);
        // The popup is 640 by 560, so its top is at 280 and a bar 56 high begins at 224. The label
        // fills that bar.
        Assert.Equal(new Rect(-320, 224, 640, 56), popup._title.Bounds);
        // The left edge is at -320. The first star stands 20 further in, and each copy 30 after
        // the one before.
        Assert.Equal([-300, -270, -240], popup.stars.Select(star => star.Bounds.Left));
        Assert.Equal("the popup's", popup.name.Text);
        Assert.Equal("ping", popup.ping!.Name);
        Assert.Equal((0.5f, Ease.OutCubic, false), (popup.appear.Duration, popup.appear.Ease, popup.appear.Auto));
        Assert.Equal(("Okay", UiColors.Ink), (popup.apply.Text, popup.apply.Label!.Color));
        // The prefab has no node called forgotten, and the field is not nullable, so it is warned
        // about. The field optional is nullable and lacks a node too, but stays silent.
        Assert.Contains("SamplePopup.forgotten", Assert.Single(TakeLog(LogLevel.Warning)));

        Assert.Equal("English select_server", popup._title.Text);
        TaggedText.Lookup = tag => $"Korean {tag}";
        // A tagged text is looked up again when the language changes, without spawning the popup
        // anew.
        Assert.Equal("Korean select_server", popup._title.Text);
    }

    [Fact]
    public void CellsAreClonedWithTheirOwnFieldsAndCallTheScreenAbove()
    {
        var popup = SpawnPopup();
        var rows = Lists.Bind(popup.rows, ["a", "b", "c"], (SampleRow row, string text) => row.name.Text = text);
        Frames();

        Assert.Equal(["a", "b", "c"], rows.Select(row => row.name.Text));
        // Pick is a method of the popup, but the cell names it. The call has to climb to the
        // screen and pass the very row that was tapped.
        Hand.Tap(rows[2]);
        Hand.Tap("apply");
        Hand.Tap("close");
        Assert.Equal(["picked c", "page 2", "closed"], popup.Calls);

        Lists.Bind(popup.rows, ["z"], (SampleRow row, string text) => row.name.Text = text);
        // Cells left over from a longer list are switched off, not removed.
        Assert.Equal([true, false, false], popup.rows.Node.Children.Select(cell => cell.Active));
        // BindFixed adds no cells, so four values on three cells give three rows.
        Assert.Equal(3, Lists.BindFixed(popup.rows, [1, 2, 3, 4], (SampleRow _, int _) => { }).Count);
    }

    [Theory]
    [InlineData("10,20 100x50", -40, -5, 100, 50)]
    [InlineData("topleft 10,-20 100x50", -190, 30, 100, 50)]
    [InlineData("10,-20 topleft 100x50", 10, -70, 100, 50)]
    [InlineData("top 0,-20 left 100x50", 0, 55, 100, 50)]
    [InlineData("right 100x50", 100, -25, 100, 50)]
    [InlineData("fill=8", -192, -92, 384, 184)]
    [InlineData("fill=1,2,3,4 left", -199, -96, 396, 194)]
    [InlineData("bottom h=40", -200, -100, 400, 40)]
    [InlineData("left w=50%-10 h=fill-20", -200, -90, 190, 180)]
    public void WordsPlaceAWidgetAndItKeepsThatPlaceWhenItsParentChanges(string words, float x, float y, float w, float h)
    {
        // A place word before the offset picks the point of the parent, and one after it only the
        // widget's own pivot. In a parent of 400 by 200, "topleft 10,-20" puts the left edge at
        // -200 + 10 = -190, while "10,-20 topleft" starts from the middle and puts it at 10. The
        // four numbers of fill are left, top, right and bottom.
        var direct = Prefab.Parse($"widget parent 400x200\n  widget child {words}").Spawn();
        var resized = Prefab.Parse($"widget parent 900x600\n  widget child {words}").Spawn();
        // Resizing after the spawn must lead to the same rectangle as spawning at that size, so
        // the child has to keep its rule and not just its result.
        resized.Get<Widget>()!.Size = new Vector2(400, 200);

        Assert.Equal(new Rect(x, y, w, h), direct.Find("child")!.Get<Widget>()!.Bounds);
        Assert.Equal(new Rect(x, y, w, h), resized.Find("child")!.Get<Widget>()!.Bounds);
    }

    [Fact]
    public void EdgesFollowTheWindowAndAnchorsFollowOnRequest()
    {
        var root = Prefab.Parse("panel hud\n  node group\n    widget corner topright -10,-10 40x40\n  widget box 10x10").Spawn();
        var (corner, box) = (root.Search("corner")!.Get<Widget>()!, root.Search("box")!.Get<Widget>()!);
        box.Anchors = Anchors.Around(corner, 5);

        Screen.SetSize(2000, 900);
        Frames();
        // Moving the pivot must leave the bounds where they are.
        corner.Pivot = Pivots.Center;
        // Unlike the corner, which follows the window by itself, the box takes up its anchors only
        // when asked.
        box.UpdateAnchors();

        // The window of 2000 by 900 measures 1600 by 720 units, so its right edge is at 800 and
        // its top at 360. With 10 units of margin and a side of 40, the corner begins at 750 and
        // 310.
        Assert.Equal(new Rect(750, 310, 40, 40), corner.Bounds);
        Assert.Equal(corner.Bounds.Grown(5), box.Bounds);
        Assert.Equal(new Vector2(1962.5f, 862.5f), Ui.ToScreen(corner.Bounds.Center));
    }

    [Theory]
    [InlineData(2000, 900, 1600, 720)]
    [InlineData(480, 540, 960, 1080)]
    public void APagePutIntoAnEmptyHolderFollowsTheFirstChangeOfTheWindow(int x, int y, float width, float height)
    {
        // A height of 720 units would leave a window of 480 by 540 only 640 wide. The least width
        // of 960 wins, and the height grows to 1080.
        Ui.SmallestWidth = 960;
        var holder = Prefab.Parse("widget pages").Spawn();
        var corner = Prefab.Parse("panel page\n  widget corner topright 40x40").Spawn(holder).Search("corner")!.Get<Widget>()!;
        var cornerWhenTold = Vector2.Zero;
        // Records the corner while the signal runs, so the layout must be finished before
        // listeners are told.
        Ui.Resized.Add(_ => cornerWhenTold = corner.Bounds.Max);

        Screen.SetSize(x, y);
        Frames();

        Assert.Equal(new Vector2(width, height) / 2, cornerWhenTold);
        Assert.Equal(Screen.Size, Ui.ToScreen(corner.Bounds.Max));
    }

    [Fact]
    public void AnObjectOfTheWorldTakesValuesReferencesAndTheParametersOfItsPath()
    {
        MountContent(
            ("paths/sample.paths", "Prefabs/Thing_{speed} -> Prefabs/Thing"),
            ("Prefabs/Thing.prefab", """
                node thing 1,2,3 layer=12 tag=Axis.Horizontal yaw=90 scale=2
                  +SampleMover speed={speed} target=tip others=leg|tip tint=jade stops=1,2|3,4 horizontal limits.Most=7 quick
                  node arm
                    node tip
                  node leg x2
                """));

        // The name matches the pattern in the paths file, which yields 2.5 for speed and leads to
        // the one prefab Thing.
        var thing = Node.Spawn("Prefabs/Thing_2.5");
        var mover = thing.Get<SampleMover>()!;

        Assert.Equal((new Vector3(1, 2, 3), 1, 2f), (thing.Position, thing.Tag, thing.Scale.X));
        Assert.Equal(90, thing.Yaw, 0.01f);
        // The layer is set on the root only and has to reach its descendants.
        Assert.Equal(12, thing.Find("arm/tip")!.Layer);
        Assert.Null(thing.Get<Widget>());
        Assert.Equal((2.5f, UiColors.Jade, Axis.Horizontal, 7, true),
            (mover.Speed, mover.Tint, mover.Way, mover.limits.Most, mover.Quick));
        Assert.Same(thing.Find("arm/tip"), mover.Target);
        // Two copies of leg share a name, and a list takes both, in the order of the words.
        Assert.Equal(["leg", "leg", "tip"], mover.Others.Select(node => node.Name));
        Assert.Equal([new(1, 2), new(3, 4)], mover.Stops);
    }

    [Theory]
    [InlineData("sprit icon", "'sprit': this is no kind")]
    [InlineData("sprite icon colour=red", "'colour=red': icon has no such property")]
    [InlineData("sprite icon type=bent", "expected one of Sliced")]
    [InlineData("sprite icon depth=1.5", "expected a whole number")]
    [InlineData("button ok @Nothing", "has a method Nothing")]
    [InlineData("widget box @change=Nothing", "a signal Changed")]
    [InlineData("node box +Nothing", "no such component")]
    [InlineData("node box +SampleMover target=nowhere", "no Node named nowhere")]
    [InlineData("label text \"open", "never closed")]
    [InlineData("panel box =Scrim", "shows no picture")]
    [InlineData("Broken again", "would contain itself")]
    public void AFaultStopsTheLoadWithFileAndLineAndLeavesNothingBehind(string line, string message)
    {
        // The blank line counts as well, which puts the faulty line at number 3.
        MountContent(("Prefabs/Broken.prefab", $"panel root\n\n  {line}"));

        var fault = Assert.Throws<ContentException>(() => Node.Spawn("Broken"));

        Assert.Contains("Broken.prefab:3: ", fault.Message);
        Assert.Contains(message, fault.Message);
        // The root panel stands before the fault, so this shows that a failed load takes back what
        // it had begun.
        Assert.Empty(Node.Roots);
    }

    [Fact]
    public void AClassWithoutAFileOpensWithOneWidgetAField()
    {
        // No content is mounted here, so the widgets are made from the fields of the class. That
        // is why forgotten is filled this time and the button shows the name of its field.
        var popup = Node.Spawn<SamplePopup>();

        Assert.Equal("apply", popup.apply.Text);
        Assert.NotEqual(popup._title.Bounds, popup.name.Bounds);
        Assert.NotNull(popup.forgotten);
    }

    SamplePopup SpawnPopup()
    {
        // The popup refers to the other two by name, so all three have to be mounted before it is
        // spawned.
        MountContent(
            ("Prefabs/Kit/SlateFrame.prefab", Frame),
            ("Prefabs/SamplePopup.prefab", Popup),
            ("Prefabs/SampleRow.prefab", Row));
        return Node.Spawn<SamplePopup>();
    }

    public sealed class SamplePopup : Component
    {
        /// <summary>
        /// Bound to the node title, so the leading underscore does not count in the match.
        /// </summary>
        public Label _title = null!;
        public Label name = null!;
        public Grid rows = null!;
        public Button apply = null!;
        public Sprite[] stars = null!;
        public Tween appear = null!;
        public Node forgotten = null!;
        public Node? ping;
        public Node? optional;

        public List<string> Calls { get; } = [];

        public bool WasBoundAtCreation { get; private set; }

        /// <summary>
        /// The prefabs call this and the two methods below by name, so renaming one breaks the text
        /// that mentions it.
        /// </summary>
        public void Pick(SampleRow row) => Calls.Add($"picked {row.name.Text}");

        public void Page(int page) => Calls.Add($"page {page}");

        public void Close() => Calls.Add("closed");

        /// <summary>
        /// The rows are set by the spawn, so finding them here proves that binding comes before
        /// creation.
        /// </summary>
        protected override void OnCreate() => WasBoundAtCreation = rows is not null;
    }

    public sealed class SampleRow : Component
    {
        public Label name = null!;
    }

    public sealed class SampleMover : Component
    {
        /// <summary>
        /// A struct in a field, of which the prefab sets a single member through limits.Most.
        /// </summary>
        public Limits limits;

        /// <summary>
        /// The prefab fills this even though its setter is private.
        /// </summary>
        public float Speed { get; private set; }

        public Node? Target { get; set; }

        public List<Node> Others { get; set; } = [];

        public Color Tint { get; set; }

        public Vector2[] Stops { get; set; } = [];

        public Axis Way { get; set; }

        public bool Quick { get; set; }

        public record struct Limits(int Least, int Most);
    }
}
