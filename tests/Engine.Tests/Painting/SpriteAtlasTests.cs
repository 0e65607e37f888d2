/*
 * Checks the sprites of the game, the cache of drawn pictures and the reading of sprite lists. The
 * cache test works on a drawing and a cache file in the test's data folder, while the list test
 * needs no files, as it hands its text to Read directly.
 */
namespace Engine.Tests;

public sealed class SpriteAtlasTests : GameTest
{
    [Fact]
    public void EverySpriteOfTheGameIsListedAndDrawsSomething()
    {
        Assert.Empty(SpriteAtlas.Faults);
        Assert.NotEmpty(SpriteAtlas.Names);
        Assert.All(SpriteAtlas.Names, name => Assert.Contains(SpriteAtlas.ToTexture(name, 16)!.Pixels, channel => channel > 0));
    }

    [Fact]
    public void TheCacheGivesTheSamePictureAndFollowsAChangedDrawing()
    {
        var (file, cache) = (Path.Combine(DataFolder, "Dot.svg"), Path.Combine(DataFolder, "sprites.cache"));
        Write("red", day: 1);
        Assert.Equal([255, 0, 0, 255], Draw());
        // The cache may appear only after Draw has returned, so the test waits for it before it
        // changes the drawing.
        Await(() => File.Exists(cache));

        // The same length and date: only a start that reads the cache still sees red.
        Write("tan", day: 1);
        Assert.Equal([255, 0, 0, 255], Draw());

        Write("blue", day: 2);
        // Read before drawing, so that the wait below can tell the rewritten cache from the old
        // one.
        var stale = File.ReadAllBytes(cache);
        Assert.Equal([0, 0, 255, 255], Draw());
        Await(() => !File.ReadAllBytes(cache).SequenceEqual(stale));

        void Write(string color, int day)
        {
            var dot = $"<svg xmlns='http://www.w3.org/2000/svg' width='4' height='4'><rect width='4' height='4' fill='{color}'/></svg>";
            File.WriteAllText(file, dot);
            // Set after the writing, which would otherwise leave the current time as the date.
            File.SetLastWriteTimeUtc(file, new(2026, 1, day));
        }

        // A new SpriteDrawings for each call stands for a new start of the game, so only the cache
        // file can carry a picture over. One pixel comes back as four bytes.
        byte[] Draw() =>
            new SpriteDrawings(new Dictionary<string, string> { ["Dot"] = file }).Draw(new("Dot", new(4), default), 1, 1, inset: 0);
    }

    [Fact]
    public void AliasesResolveAcrossFilesAndYieldToADrawing()
    {
        var list = new SpriteList();
        list.Read("a.txt", "Far = Near\nNear = Button #FF0000\nGem = Button\nLost = Nowhere");
        list.Read("b.txt", "# a remark\nButton 64x56 1,2,3,4 a note\nGem 8x8 0\nBroken 8 0");

        var sprites = list.Resolve(new Dictionary<string, string> { ["Button"] = "Button.svg", ["Gem"] = "Gem.svg" });

        Assert.Equal(new SpriteArt("Button", new(64, 56), new(1, 2, 3, 4)) { Tint = Color.Red }, sprites["Far"]);
        Assert.Equal("Gem", sprites["Gem"].Name);
        // The first seven characters hold file and line. The alias comes second although its file
        // was read first, because a target may still follow in a later file.
        Assert.Equal(["b.txt:4", "a.txt:4"], list.Faults.Select(fault => fault[..7]));
    }
}
