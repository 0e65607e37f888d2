namespace Client.Tests;

/// <summary>The camera of the mode page, which may pass the hero only as far as the window is wide.</summary>
public sealed class HeroInViewTests : GameTest
{
    [Fact]
    public void TheNarrowerTheWindowTheNearerTheHeroIsToItsMiddleUntilItIsWideAgain()
    {
        var camera = new Node("camera") { Position = new Vector3(1, 0, -4) };
        camera.Add<HeroInView>().charater3DCamera = new Node("eye").Add<Camera>();
        foreach (var (width, height, expected) in new[] { (1280, 720, 1), (720, 720, 0.6f), (640, 1400, 0), (1280, 720, 1) })
        {
            Engine.Screen.SetSize(width, height);
            Frames();
            Assert.Equal(expected, camera.Position.X, 0.1f);
        }
    }
}
