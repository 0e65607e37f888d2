/*
 * Checks the node tree: scene loading, the order of lifecycle steps, signal listening and world
 * positions. Probes write their steps into the diary, and the tests compare it with the expected
 * sequence. Several tests change the tree from within a step, since nodes must be told neither
 * twice nor too late even then.
 */
namespace Engine.Tests;

public sealed class TreeTests : GameTest
{
    readonly List<string> diary = [];

    [Fact]
    public void ASceneIsCreatedThenAnnouncedThenStartedAndReplacesWhatDoesNotOutliveIt()
    {
        var old = new Node("old");
        var lasting = new Node("lasting") { OutlivesScenes = true };
        Scenes.Define("Hall", () => new Node("Hall").Add(new Probe(diary)).Node);
        Scenes.Define("Wing", () => new Node("Wing"));
        Scenes.Loaded.Add(name => diary.Add($"loaded {name}"));

        var load = Scenes.Load("Hall");
        // A held load stops at HeldProgress and leaves the old scene alive, however many frames
        // pass.
        load.Hold = true;
        Frames(10);
        Assert.Equal((SceneLoad.HeldProgress, true), (load.Progress, old.IsAlive));

        load.Hold = false;
        // Asked for before the first load has finished. As an added scene it replaces nothing, so
        // Hall remains the current one.
        var added = Scenes.Load("Wing", add: true);
        Until(() => added.Done);

        Assert.Equal(["create", "show", "loaded Hall", "start"], diary[..4]);
        Assert.Equal(("Hall", false, true), (Scenes.Current, old.IsAlive, lasting.IsAlive));
    }

    [Fact]
    public void StepsThatChangeTheTreeTellEachNodeExactlyOnce()
    {
        // Under an inactive root the probes get no step until the whole tree is in place.
        var root = new Node("root", active: false);
        var (first, second, third) = (new Node("a", root), new Node("b", root), new Node("c", root));
        first.Add(new Probe(diary, "a ")
        {
            Showing = () =>
            {
                // Node b dies before its turn, so it hears nothing, not even a destroy step.
                // Restarting c shows it early, and the activation of the root must not show it
                // again.
                second.DestroyNow();
                third.Restart();
            },
        });
        second.Add(new Probe(diary, "b "));
        third.Add(new Probe(diary, "c "));

        root.Active = true;
        root.DestroyNow();

        Assert.Equal("a create, a show, c create, c show, a hide, c hide, a destroy, c destroy", string.Join(", ", diary));
    }

    [Fact]
    public void WhatADestroyStepHangsUnderADyingNodeGoesWithIt()
    {
        var node = new Node("node");
        Node? late = null;
        // The new node is hung under the parent while that parent is already being destroyed.
        new Node("child", node).Add(new Probe([]) { Destroying = () => late = new Node("late", node) });

        node.DestroyNow();

        Assert.False(late!.IsAlive);
    }

    /// <summary>
    /// Listen ends when the node is hidden, so the second Raise reaches only ListenForLife. That
    /// one ends with the node and leaves the signal without listeners.
    /// </summary>
    [Fact]
    public void ListeningEndsWithHiding()
    {
        var signal = new Signal();
        var probe = new Node("node").Add(new Probe([]));
        probe.Listen(signal, () => diary.Add("shown"));
        probe.ListenForLife(signal, () => diary.Add("alive"));

        signal.Raise();
        probe.Node.Active = false;
        signal.Raise();
        probe.Node.DestroyNow();

        Assert.Equal(["shown", "alive", "alive"], diary);
        Assert.Equal(0, signal.Count);
    }

    [Fact]
    public void PlacesFollowTheirParentsInALeftHandedWorld()
    {
        var hero = new Node("hero") { Position = new Vector3(10, 0, 0), Scale = new Vector3(2) };
        var hand = new Node("hand", hero) { Position = Vector3.UnitX };
        // The parent's scale applies to the child's offset: 10 + 2 * 1 = 12.
        Assert.Equal(new Vector3(12, 0, 0), hand.WorldPosition);

        hero.Yaw = 90;
        Assert.True(Maths.Same(Vector3.UnitX, hero.Forward));

        hand.Attach(null, keepWorld: true);
        // The turn by 90 degrees swings the offset of 2 from +X to -Z. With no parent left,
        // Position is the world position, and the comparison allows for rounding.
        Assert.True(Maths.Same(new Vector3(10, 0, -2), hand.Position));
        Assert.Equal(90, hand.Yaw, 3);
    }
}
