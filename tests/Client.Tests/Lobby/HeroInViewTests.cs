namespace Client.Tests;

/// <summary>The camera of the mode page, which may pass the hero only as far as the window is wide.</summary>
public sealed class HeroInViewTests : GameTest
{
    [Theory]
    [InlineData(1280, 720, 1)]
    [InlineData(720, 720, 0.6f)]
    [InlineData(640, 1400, 0)]
    public void TheNarrowerTheWindowTheNearerTheHeroIsToItsMiddle(int width, int height, float expected)
    {
        Engine.Screen.SetSize(width, height);
        var camera = new Node("camera") { Position = new Vector3(1, 0, -4) };
        camera.Add<HeroInView>().charater3DCamera = new Node("eye").Add<Camera>();
        Frames();
        Assert.Equal(expected, camera.Position.X, 0.1f);
    }
}
