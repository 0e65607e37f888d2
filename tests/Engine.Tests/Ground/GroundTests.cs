/*
 * Checks contacts, walkers, physics queries, walkable ground and path-finding agents in small
 * worlds built with At, Wall and Fighter. For contacts, Listening puts a Probe on a node that
 * writes to the diary, and After clears it, makes one change, runs one fixed step and returns what
 * was noted. The agent tests let the game run with Until, which lets them check a distance in
 * every round and not just at the end. Places are given as x and z, with y at zero.
 */
namespace Engine.Tests;

public sealed class GroundTests : GameTest
{
    /// <summary>
    /// Walls have a layer to themselves, so a query can be masked down to them.
    /// </summary>
    const int WallLayer = 9;

    readonly List<string> diary = [];

    [Fact]
    public void TriggersEnterStayAndLeaveByTheirRules()
    {
        var hero = At("hero", 0, 0).Add<Walker>();
        // The volume hangs on the hero and surrounds him as well, yet only the target may be
        // reported.
        var volume = Listening(new Node("blade", hero.Node)).Add(new RoundCollider { Radius = 2, Enabled = false });
        var target = At("target", 1.5f, 0).Add<Walker>();

        Assert.Equal("enter target", After(() => volume.Enabled = true));
        Assert.Equal("stay target", After(() => { }));
        // A restart of the target counts as a new arrival, with no exit noted in between.
        Assert.Equal("enter target", After(target.Node.Restart));
        Assert.Equal("exit target", After(() => target.Node.Position += new Vector3(0, 200, 0)));
        Assert.Equal("enter target", After(() => target.Node.Position = Vector3.UnitZ));
        // Switching the target off ends the contact without an exit, unlike moving it away.
        Assert.Equal("", After(() => target.Enabled = false));

        Physics.Ignore(0, 19);
        target.Node.Layer = 19;
        Assert.Equal("", After(() => target.Enabled = true));
    }

    [Theory]
    [InlineData(true, "enter target")]
    [InlineData(false, "")]
    public void ABladeMeetsWhatItsArcSwept(bool sweeps, string contacts)
    {
        // The pitch of 80 lays the blade almost flat, reaching from 0.5 to 2.5 along its length.
        // Turning from -75 to 75 in one step, it passes the target ahead although it touches it at
        // neither end; the walker behind lies outside that arc.
        var hand = Listening(new Node("hand") { Position = Vector3.UnitY, Angles = new Vector3(80, -75, 0) });
        hand.Add(new BoxCollider { Center = Vector3.UnitY * 1.5f, Size = new Vector3(0.1f, 2, 0.1f), Sweeps = sweeps });
        At("target", 0, 2.5f).Add<Walker>();
        At("behind", 0, -2).Add<Walker>();

        Assert.Equal(contacts, After(() => hand.Angles = new Vector3(80, 75, 0)));
    }

    /// <summary>
    /// The wall's face is at 2.95, and a walker's radius of 0.5 stops it at 2.45 even when a single
    /// move is 30 long. The second case loses only its z part to the wall and keeps x. The third
    /// stops one unit short of the walker at -4, two radii apart.
    /// </summary>
    [Theory]
    [InlineData(0, 30, 0, 2.45f)]
    [InlineData(3, 6, 3, 2.45f)]
    [InlineData(-9, 0, -3, 0)]
    [InlineData(0, -5, 0, -5)]
    public void WalkersSlideAndNeverTunnel(float x, float z, float endX, float endZ)
    {
        Wall(0, 3, 40, 0.1f);
        At("other", -4, 0).Add<Walker>();
        var walker = At("hero", 0, 0).Add<Walker>();

        walker.Move(new Vector3(x, 0, z));

        AssertNear(endX, endZ, walker.Node.Position);
    }

    [Fact]
    public void QueriesAnswerNearestFirstWithinTheirMask()
    {
        // The farthest wall is created first, so the order of the answers cannot come from the
        // order of creation.
        var (far, near, middle) = (Wall(0, 20, 4, 1), Wall(0, 5, 4, 1), Wall(0, 10, 4, 1));
        var hero = At("hero", 0, 2).Add<Walker>();
        var hits = new Hit[2];
        var found = new Collider[4];

        // Three walls lie on the ray, but the buffer holds two, so the farthest is the one
        // dropped. Distances run to the near face: 5 - 0.5 = 4.5.
        Assert.Equal(2, Physics.RayAll(Vector3.UnitY, Vector3.UnitZ, 50, 1 << WallLayer, hits));
        Assert.Equal([(near, 4.5f), (middle, 9.5f)], hits.Select(hit => ((BoxCollider)hit.Collider, hit.Distance)));

        Assert.True(Physics.Ray(new Vector3(0, 12, -8), Vector3.Normalize(new Vector3(0, -1, 1)), 50, Physics.AllLayers,
            out var slanted));
        Assert.Same(hero, slanted.Collider);

        // The middle of the box passes at x 2.4, beside walls that end at 2; only its half width
        // of 0.5 makes it touch. The same half size shortens the way from 4.5 to 4.
        Assert.Equal(2, Physics.Sweep(new Vector3(2.4f, 1, 0), new Vector3(0.5f), Quaternion.Identity, Vector3.UnitZ, 30, ~0, hits));
        Assert.Equal(4, hits[0].Distance, 0.02f);

        // Turned by -45 degrees the long box reaches from about (10, 10) to (0, 20) and meets the
        // far wall. Turned the other way it would meet the middle one, so this also fixes the
        // sense of a yaw.
        Assert.Equal(1, Physics.Box(new Vector3(5, 1, 15), new Vector3(0.2f, 1, 7), Maths.FromYaw(-45), ~0, found));
        Assert.Same(far, found[0]);
        // The round reaches from z 2.4 to 4.6, just into the hero, who ends at 2.5, and the wall,
        // which begins at 4.5.
        Assert.Equal(2, Physics.Round(new Vector3(0, 0, 3.5f), 1.1f, ~0, found));
    }

    [Fact]
    public void TheGroundKnowsItsAreasAndEdges()
    {
        At("field", 0, 0).Add(new GroundArea { Size = new Vector2(40) });
        // The stage takes its circle out of the field's area: for mask 1 the ground ends at 10 - 4
        // = 6, while a mask of both areas goes on across it.
        At("stage", 10, 0).Add(new GroundArea { Radius = 4, Areas = 8 });

        Assert.False(Ground.Near(new Vector3(10, 0, 0), 0.3f, 1, out _));
        Assert.True(Ground.Near(new Vector3(0, 0, 90), 100, 1 | 8, out var found));
        AssertNear(0, 20, found);
        Assert.True(Ground.Edge(Vector3.Zero, new Vector3(30, 0, 0), 1, out var stop));
        AssertNear(6, 0, stop);
        Assert.False(Ground.Edge(Vector3.Zero, new Vector3(19, 0, 0), 1 | 8, out _));

        var wall = Wall(0, 5, 4, 1);
        Assert.False(Ground.Holds(wall.Node.Position, 1));
        // The ground under the wall has to return at once, without a frame in between.
        wall.Carves = false;
        Assert.True(Ground.Holds(wall.Node.Position, 1));
    }

    [Fact]
    public void AnAgentWalksAroundWallsAlsoAfterAPushAndMakesNoGarbage()
    {
        At("field", 0, 0).Add(new GroundArea { Size = new Vector2(40) });
        var wall = Wall(0, 5, 20, 1);
        var agent = At("bot", 0, 0).Add(new Agent { Speed = 6, Goal = new Vector3(0, 0, 10) });
        Listening(agent.Node).Add<RoundCollider>().Radius = 0.05f;
        agent.Node.Get<Probe>()!.Enabled = false;
        Seconds(2);
        // The push puts the agent close before the wall, off the way it had taken towards one of
        // its ends.
        agent.Node.Position = new Vector3(0, 0, 3);
        Seconds(0.5);

        Assert.Equal(0, Garbage(() => Seconds(0.5)));
        Until(() =>
        {
            Assert.True(Vector3.Distance(wall.Nearest(agent.Node.Position), agent.Node.Position) > 0.2f);
            return !agent.HasPath;
        });

        AssertNear(0, 10, agent.Node.Position);
    }

    [Fact]
    public void AnObstacleTurnsAnAgentAsideOrHoldsItOnlyWhileItStands()
    {
        At("corridor", 0, 0).Add(new GroundArea { Size = new Vector2(6, 40) });
        var goal = new Vector3(0, 0, 10);
        var agent = At("bot", 0, 0).Add(new Agent { Speed = 6, Goal = goal });
        // The agent sets off before the obstacles appear, so they have to affect a walk already
        // under way.
        Frames();
        var post = At("post", 0, 3).Add(new RoundCollider { Obstructs = true });
        // The barrier is as wide as the corridor and closes it, while the post leaves room on both
        // sides.
        var barrier = At("barrier", 0, 7).Add(new BoxCollider { Obstructs = true, Size = new Vector3(6, 1, 1) });

        Until(() =>
        {
            Assert.True(Vector3.Distance(post.WorldCenter, agent.Node.Position) > 0.75f);
            // Arrival means as near as the agent can get: it holds here although the barrier stops
            // it about four units short of the goal.
            return agent.HasArrivedAt(goal);
        });
        Assert.InRange(agent.Node.Position.Z, 5, 6.1f);
        // Unlike a carving wall, an obstacle leaves the ground beneath it in place.
        Assert.True(Ground.Holds(barrier.WorldCenter, Ground.AllAreas));

        barrier.Enabled = false;
        // The agent already counts as arrived, so it is given its goal anew.
        agent.Goal = goal;
        Seconds(1);
        AssertNear(0, 10, agent.Node.Position);
    }

    [Fact]
    public void AgentsPassEachOtherAndWhoeverStandsInTheirWayWithoutTouching()
    {
        At("hall", 0, 0).Add(new GroundArea { Size = new Vector2(8, 40) });
        var still = Body(0, 0);
        Agent[] agents = [Body(0.1f, -8).Add(new Agent()), Body(0, 8).Add(new Agent()), Body(3, 0).Add(new Agent())];
        // Each goal is the start mirrored through the centre, so the three ways cross where the
        // still one stands.
        foreach (var agent in agents)
            agent.Goal = -agent.Node.Position;

        Frames();
        Until(() =>
        {
            Node[] bodies = [still, .. agents.Select(agent => agent.Node)];
            // Two bodies of radius 0.5 touch at a distance of 1; the check allows a hundredth
            // less.
            Assert.All(bodies, one => Assert.DoesNotContain(
                bodies, other => other != one && Vector3.Distance(one.Position, other.Position) < 0.99f));
            return agents.All(agent => !agent.HasPath);
        });
        Assert.Equal([8, -8, 0], agents.Select(agent => MathF.Round(agent.Node.Position.Z)));

        agents[0].Goal = still.Position;
        Until(() => agents[0].HasArrivedAt(still.Position));
        Assert.InRange(Vector3.Distance(agents[0].Node.Position, still.Position), 1, 1.2f);

        static Node Body(float x, float z)
        {
            var node = At("body", x, z);
            node.Add<Walker>();
            return node;
        }
    }

    [Fact]
    public void WhoeverPressesOnFromTheSouthEndsUpBesideTheOther()
    {
        At("field", 0, 0).Add(new GroundArea { Size = new Vector2(40) });
        var target = Fighter(0, 0).Node.Position;
        var walker = Fighter(0.4f, -3);
        // 200 steps of 0.07 make 14 units for a way of about 3, so the walker goes on pressing
        // long after it has met the other.
        for (var step = 0; step < 200; step++)
            walker.Move((target - walker.Node.Position).Normalized() * 0.07f);

        var agent = Fighter(0, -3).Node.Add(new Agent { Radius = 0.45f, Goal = target });
        Until(() => agent.HasArrivedAt(target));

        Assert.All([walker.Node.Position, agent.Node.Position], place =>
        {
            // Two radii of 0.45 and the elbowroom of 0.4 in x add up to 1.3, and z near zero means
            // beside rather than in front.
            Assert.InRange(Vector3.Distance(place, target), 1.29f, 1.4f);
            Assert.InRange(place.Z, -0.3f, 0.3f);
        });
    }

    [Fact]
    public void WhoeverStandsInAGateDoesNotBarIt()
    {
        At("field", 0, 0).Add(new GroundArea { Size = new Vector2(20) });
        // The walls cover z from 2 to 10 on either side, up to the edge of the field, so the gap
        // of 4 in the middle is the only way through.
        Wall(0, 6, 1, 8);
        Wall(0, -6, 1, 8);
        Fighter(0, 0);
        var goal = new Vector3(4, 0, 0);
        var agent = Fighter(-4, 0).Node.Add(new Agent { Radius = 0.45f, Goal = goal });
        Until(() => agent.HasArrivedAt(goal));

        var walker = Fighter(-4, 0.1f);
        for (var step = 0; step < 200; step++)
            walker.Move(Vector3.UnitX * 0.07f);

        Assert.True(walker.Node.Position.X > 2);
    }

    static Walker Fighter(float x, float z) =>
        At("fighter", x, z).Add(new Walker { Radius = 0.45f, Elbowroom = new Vector2(0.4f, 0.85f) });

    static Node At(string name, float x, float z) => new(name) { Position = new Vector3(x, 0, z) };

    static BoxCollider Wall(float x, float z, float width, float depth)
    {
        var node = At("wall", x, z);
        node.Layer = WallLayer;
        return node.Add(new BoxCollider { Solid = true, Carves = true, Center = Vector3.UnitY, Size = new Vector3(width, 2, depth) });
    }

    static void AssertNear(float x, float z, Vector3 place) =>
        Assert.True(Vector3.Distance(new Vector3(x, 0, z), place) < 0.05f, $"{place} is not at {x}, {z}.");

    Node Listening(Node node) => node.Add(new Probe(diary)).Node;

    /// <summary>The contacts of the fixed step that follows a change.</summary>
    string After(Action change)
    {
        diary.Clear();
        change();
        Game.Step(Time.Step);
        // Only lines with a space are contacts, such as "enter target"; the probe's one-word notes
        // on its own life are dropped.
        return string.Join(", ", diary.Where(line => line.Contains(' ')));
    }
}
