/*
 * Checks that the game's own sprite list has no faults and no blank pictures, and that small lists
 * given as text resolve as expected.
 */
namespace Engine.Tests;

public sealed class SpriteListTests : GameTest
{
    [Fact]
    public void Every_sprite_of_the_game_is_listed_and_draws_something()
    {
        Assert.Empty(SpriteAtlas.Faults);
        Assert.NotEmpty(SpriteAtlas.Names);
        // Any channel above zero will do, so this catches a blank picture but not a wrong one.
        Assert.All(SpriteAtlas.Names, name => Assert.Contains(SpriteAtlas.ToTexture(name, 16)!.Pixels, channel => channel > 0));
    }

    [Fact]
    public void Aliases_resolve_across_files_and_yield_to_a_drawing()
    {
        var list = new SpriteList();
        list.Read("a.txt", "Far = Near\nNear = Button #FF0000\nGem = Button\nLost = Nowhere");
        list.Read("b.txt", "# a remark\nButton 64x56 1,2,3,4 a note\nGem 8x8 0\nBroken 8 0");

        var sprites = list.Resolve(new Dictionary<string, string> { ["Button"] = "Button.svg", ["Gem"] = "Gem.svg" });

        // Far leads through Near to Button, taking the size and borders from the second list and
        // the red from Near.
        Assert.Equal(new SpriteArt("Button", new(64, 56), new(1, 2, 3, 4)) { Tint = Color.Red }, sprites["Far"]);
        // Gem is both an alias of Button and an entry with a drawing of its own, and the drawing
        // wins.
        Assert.Equal("Gem", sprites["Gem"].Name);
        Assert.Equal(["b.txt:4", "a.txt:4"], list.Faults.Select(fault => fault[..7]));
    }
}
