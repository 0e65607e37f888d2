namespace Engine.Tests;

/// <summary>The triangles that the game's models may cost, so that a full battle stays smooth without a graphics card.</summary>
public sealed class ModelBudgetTests : GameTest
{
    [Theory]
    [InlineData("armour", "on hero-male", 3400)]
    [InlineData("armour", "on hero-female", 3400)]
    [InlineData("skins", "on hero-female", 3400)]
    [InlineData("weapons", "", 600)]
    [InlineData("bodies", "", 2500)]
    [InlineData("objects", "", 1600)]
    [InlineData("spells", "", 800)]
    public void NoModelIsOverItsBudgetEvenInTheHighestRarity(string folder, string wearer, int budget)
    {
        var costs = Assets.List($"models/{folder}", ".model")
            .Select(path => (path, Mesh.Of($"{path} tier 5 {wearer}")!.TriangleCount));

        Assert.NotEmpty(costs);
        Assert.Empty(costs.Where(cost => cost.TriangleCount > budget).Select(cost => $"{cost}"));
    }
}
