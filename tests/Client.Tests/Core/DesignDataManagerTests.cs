/*
 * Checks how the design tables are loaded in groups over several frames, unloaded, and loaded
 * again after a failure. A manager on its own node does the loading, but the tables live in shared
 * instances, and Loaded asks those instances which of them are filled. The constructor gathers the
 * reported progress, so the tests can compare it with the number of tables.
 */
namespace Client.Tests;

public sealed class DesignDataManagerTests : GameTest
{
    readonly DesignDataManager manager = new Node("Tables").Add<DesignDataManager>();
    readonly List<float> progress = [];

    public DesignDataManagerTests() => manager.Progress.Add(progress.Add);

    [Theory]
    [InlineData(eDesigDataType.Common, 52, eDesignDataName.Armor, eDesignDataName.ProductDailyCondition)]
    [InlineData(eDesigDataType.Lobby, 37, eDesignDataName.ChallengeDaily, eDesignDataName.ArenaProduct)]
    [InlineData(eDesigDataType.GameRoom, 12, eDesignDataName.BreakableObject, eDesignDataName.FeverItemSelect)]
    public void AGroupLoadsOneTableAFrameAndCostsNoFrameOnceItIsLoaded(
        eDesigDataType group, int count, eDesignDataName first, eDesignDataName last)
    {
        // The first table is read within the call itself. With 12 tables, ten more frames make 11,
        // the next frame reads the last one, and only the frame after that reports the load as
        // done.
        var load = manager.Load(group);
        Assert.Equal([first], Loaded());

        Frames(count - 2);
        Assert.Equal(count - 1, Loaded().Count);
        Assert.DoesNotContain(last, Loaded());

        Frames();
        Assert.False(load.Done);
        Frames();
        Assert.True(load.Done);

        Assert.True(manager.Load(group).Done);
        // The second load has nothing left to read, yet it reports the full row of shares again,
        // from 1/count to 1.
        var shares = Enumerable.Range(1, count).Select(done => (float)done / count).ToList();
        Assert.Equal([.. shares, .. shares], progress);
        Assert.Null(manager.Failure);
    }

    [Fact]
    public void UnloadingEmptiesOnlyItsGroupAndAResetAllOfThem()
    {
        DesignDataManager.LoadAtOnce();
        var breakables = BreakableObjectData.Instance.Data!;
        Assert.NotEmpty(breakables);

        manager.UnLoad(eDesigDataType.GameRoom);
        // The collection was fetched before the unloading, so this shows that it is emptied itself
        // and not just replaced by another.
        Assert.Empty(breakables);
        Assert.Equal(52 + 37, Loaded().Count);

        RestartEngine();
        Assert.False(GearData.Instance.IsLoaded());
    }

    [Fact]
    public void ADamagedTableEndsTheLoadWithItsNameAndTheNextLoadGoesOnFromThere()
    {
        var patch = Path.Combine(DataFolder, "damaged");
        SafeFile.Write(Path.Combine(patch, "DesignData/Chest"), [0xC0]);
        // The mounted folder puts its Chest in front of the real one until it is unmounted.
        Assets.Mount(patch);

        var load = manager.Load(eDesigDataType.GameRoom);
        Until(() => load.Done);
        Assert.Contains("Chest", manager.Failure);
        Assert.Equal([manager.Failure!], TakeLog(LogLevel.Error));
        // Three of the twelve tables were read before Chest, so progress stops at a quarter.
        Assert.Equal(3 / 12f, progress[^1]);

        Assets.Unmount(patch);
        load = manager.Load(eDesigDataType.GameRoom);
        Until(() => load.Done);
        Assert.Null(manager.Failure);
        Assert.Equal(12, Loaded().Count);
    }

    /// <summary>
    /// MAX is left out because it only ends the enum and has no table behind it.
    /// </summary>
    static List<eDesignDataName> Loaded() => [.. Enum.GetValues<eDesignDataName>()
        .Where(name => name != eDesignDataName.MAX && DesignDataInstanceUtil.GetDesignDataInstance(name)!.IsLoaded())];
}
