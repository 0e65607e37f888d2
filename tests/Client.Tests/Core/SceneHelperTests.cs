/*
 * Checks the helpers that work on nodes in a running scene: managers, timers, pools, lists,
 * flights, sight, dragging, depth and weighted picks. Most tests build a few nodes, often from a
 * short prefab text, then let the engine run with Frames or Seconds, since layout, movement and
 * input take effect only as frames pass. What counts is the state after that, and in some places
 * also that the work allocates no memory.
 */
namespace Client.Tests;

public sealed class SceneHelperTests : GameTest
{
    [Fact]
    public void AManagerIsFoundWhenShownAndReplacedWhenDestroyed()
    {
        // The inactive manager is made first on purpose: being older must not make it the
        // instance, and waking up later must not push out the one in use.
        var hidden = new Node("Second", active: false).Add<CSLogin>();
        Assert.False(CSLogin.IsLive());

        var first = new Node("First").Add<CSLogin>();
        Assert.Same(first, CSLogin.Instance);

        hidden.Node.Active = true;
        Assert.Same(first, CSLogin.Instance);

        first.Node.DestroyNow();
        Assert.Same(hidden, CSLogin.Instance);
    }

    [Fact]
    public void ATimerTicksInRealTimeAndEndsOnce()
    {
        var told = "";
        var timer = new Node("Timer").Add<MultiTimer>();
        timer.OnChangedTime.Add(() => told += "tick ");
        timer.OnTimeEnd.Add(() => told += "end");
        timer.StartTimer(GameConfig.NowTime.AddSeconds(2.5), isOnce: true);
        // With the game's time at a standstill only real time can move the timer. Six seconds go
        // well past its end at 2.5, so a second end would show up in the text.
        Time.Scale = 0;
        Seconds(6);

        Assert.Equal("tick tick tick end", told);
    }

    [Fact]
    public void PoolsGrowOnlyWhenNothingIsFree()
    {
        var template = Prefab.Parse("widget Cell 10x10").Spawn();
        var pool = new TemplateObjectPool<Widget>(template, new Node("Pool"), 3);
        // What Get returns counts as free until its node is active, so each one is switched on at
        // once. The fourth finds none of the three free and makes the pool grow.
        for (var i = 0; i < 4; i++)
            pool.Get().Node.Active = true;

        pool.Pool[1].Node.Active = false;
        Assert.Equal((4, 1), (pool.Pool.Count, pool.GetIndex()));

        var stack = new BasicObjectPool<Widget>(template.Get<Widget>()!, "c", new Node("Stack"), 2, 5);
        // The two cells made at the start come out last first. The third pop finds the stack empty
        // and gives c4, the last of five.
        Assert.Equal(["c1", "c0", "c4"], Enumerable.Range(0, 3).Select(_ => stack.Pop().Node.Name));
    }

    [Fact]
    public void AListKeepsOrDestroysItsSurplusAndScrollsToACell()
    {
        var scroll = Prefab.Parse("scroll View 100x100\n  grid Grid cell=100x50").Spawn();
        var (grid, template) = (scroll.Find("Grid")!, Prefab.Parse("widget Cell 100x50").Spawn());

        Utils.CreateElementList(template, grid, 7, out List<Widget> cells, Utils.eRemainObj.Inactive);
        Utils.CreateElementList(template, grid, 3, out cells, Utils.eRemainObj.Inactive);
        // The four surplus cells stay in the list, only inactive, so a caller must not take the
        // list's length for the number shown.
        Assert.Equal((7, 3), (cells.Count, cells.Count(cell => cell.Node.Active)));

        Utils.CreateElementList(template, grid, 5, out cells, Utils.eRemainObj.Destroy);
        Assert.Equal((5, 5), (grid.Children.Count, cells.Count(cell => cell.Node.Active)));

        Frames(2);
        // The view is 100 high and shows two cells of 50. Cell 1 is in full sight and needs no
        // scroll; cell 3 has to come up until its lower edge meets the view's, at -50.
        Assert.Null(Utils.TargetSpringScroll(cells[1].Node, 0, false));
        Assert.NotNull(Utils.TargetSpringScroll(cells[3].Node, 0, false));
        Seconds(2);
        Assert.Equal(-50, cells[3].Bounds.Bottom, 0.5f);

        // There is nothing above the first cell that could be shown too.
        Utils.TargetSpringScroll(cells[0].Node, padding: 24, withHidden: false);
        Seconds(2);
        Assert.Equal(50, cells[0].Bounds.Top, 0.5f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFastFlightEndsAtItsGoal(bool looks)
    {
        var arrivals = 0;
        var orb = new Node("Orb") { Position = new Vector3(0, 0.5f, 3) }.Add<MoveToTarget>();
        orb.SetMoveToTarget(new Node("Hero"), 60, () => arrivals++, isLookTarget: looks);
        // At a speed of 60 and 30 frames a second a step is 2 long, while the way is 3. The second
        // step would overshoot, so it has to end on the goal. The orb keeps its own height of 0.5.
        Seconds(1, each: 1.0 / 30);

        Assert.Equal((1, new Vector3(0, 0.5f, 0)), (arrivals, orb.Node.Position));
    }

    [Fact]
    public void WallsCutTheViewAndHideWhatStandsBehindThem()
    {
        // The wall spans x from 0.5 to 3.5 and z from 3.5 to 4.5. The line to the target at x = 3
        // passes z = 4 at about x = 1.7 and is cut; the one to x = -3 runs clear.
        var wall = new Node("Wall") { Position = new Vector3(2, 0, 4), Layer = (int)eLayer.Wall };
        wall.Add(new BoxCollider { Size = new Vector3(3, 2, 1), Solid = true });
        var (hidden, open) = (Target(3), Target(-3));
        var view = new Node("Eye").Add(new FieldOfView
        {
            viewRadius = 10,
            viewAngle = 90,
            meshResolution = 0.5f,
            edgeResolveIterations = 4,
            edgeDstThreshold = 0.5f,
            targetMask = 1,
        });
        Frames(2);
        // 90 degrees at 0.5 rays per degree make 45 triangles. Once walls count, the search for
        // their edges adds more.
        Assert.Equal(45, view.viewMesh.TriangleCount);

        view.obstacleMask = 1 << (int)eLayer.Wall;
        Seconds(0.5);

        Assert.True(view.viewMesh.TriangleCount > 45);
        Assert.Equal([open], view.visibleTargets);
        Assert.True(Utils.IsWallBetweenToTargetCharacter(Vector3.Zero, hidden.Position, 20));
        // A quarter of the way is z = 1.75, still in front of the wall.
        Assert.False(Utils.IsWallBetweenToTargetCharacter(Vector3.Zero, hidden.Position / 4, 20));
        Assert.Equal(0, Garbage(view.DrawFieldOfView));

        static Node Target(float x) => new Node("Target") { Position = new Vector3(x, 0, 7) }.Add<RoundCollider>().Node;
    }

    [Fact]
    public void ADragTurnsAModelAndIsNoClick()
    {
        var clicks = 0;
        var surface = Prefab.Parse("panel Stage 400x400\n  widget Surface fill").Spawn().Find("Surface")!;
        var model = new Node("Model", surface).Add<SpinMouse>().Node;
        surface.Get<Widget>()!.Clicked.Add(_ => clicks++);
        var centre = Ui.ToScreen(Vector2.Zero);

        // Frames pass between press, move and release so that the engine sees them as separate
        // steps. The release still falls on the surface, so only the drag can keep it from being a
        // click.
        Inject.Press(centre);
        Frames(2);
        Inject.Move(centre - new Vector2(60, 0));
        Frames(2);
        Inject.Release(centre - new Vector2(60, 0));
        Frames(2);

        Assert.Equal(30, Utils.ContAngle(Vector3.UnitZ, model.Forward), 0.1f);
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void ModelsKeepTheirPlaceAgainstAWidgetWithoutMakingAnything()
    {
        var stage = Prefab.Parse("panel Stage 400x400\n  widget Card fill").Spawn();
        var card = stage.Find("Card")!.Get<Widget>()!;
        var view = new Node("Models",
            stage).Add(new SetRenderQueue { targetWidget = card, renderType = SetRenderQueue.RenderType.BACK });
        // The depth changes after the models were attached, so they have to follow it. BACK keeps
        // them one below the widget, at 6.
        card.Depth = 7;
        Seconds(0.5);

        Assert.Equal(6, view.Depth);
        Assert.Equal(0, Garbage(() => Seconds(1)));
    }

    [Fact]
    public void ItemsArePickedByTheirWeights()
    {
        var chance = WeightedRandomizer.From(new Dictionary<char, int> { ['n'] = 0, ['a'] = 1, ['b'] = 3 });
        var picks = Enumerable.Range(0, 4000).CountBy(_ => chance.TakeOne()).ToDictionary();

        Assert.DoesNotContain('n', picks.Keys);
        // A weight of 1 out of 4 gives about 1000 of 4000 picks. The spread is about 27, so a
        // margin of 100 rarely fails by chance.
        Assert.InRange(picks['a'], 900, 1100);
    }
}
