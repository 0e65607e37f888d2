/*
 * Checks how a camera maps points to pixels and back, and how cameras are looked up among those in
 * the scene. Each camera is added to a node, whose position and yaw aim it and whose Active flag
 * takes it out of the lookup.
 */
namespace Engine.Tests;

public sealed class CameraTests : GameTest
{
    [Theory]
    [InlineData(0)]
    [InlineData(10)]
    public void PointsConvertBetweenWorldAndScreen(float flatSize)
    {
        var camera = new Node("camera") { Position = new Vector3(0, 5, 0), Yaw = 90 }
            .Add(new Camera { Fov = 90, FlatSize = flatSize });
        // Yaw 90 looks along +x, so this is 10 ahead, 5 up and 5 right. Half the view is 10 units
        // or 360 pixels there, so 5 units make 180.
        var upAndToTheRight = new Vector3(10, 10, -5);

        var pixel = camera.ToScreen(upAndToTheRight);

        Assert.InRange(Vector3.Distance(new Vector3(640 + 180, 360 + 180, 10), pixel), 0, .01f);
        Assert.InRange(Vector3.Distance(upAndToTheRight, camera.FromScreen(pixel)), 0, .001f);

        var ray = camera.FromScreen(pixel.XY());
        Assert.InRange(Vector3.Distance(upAndToTheRight, ray.At(Vector3.Distance(ray.Origin, upAndToTheRight))), 0, .01f);
    }

    [Fact]
    public void CamerasAreFoundByOrderMarkAndLayer()
    {
        var effects = new Node("effects").Add(new Camera { Order = 1, Layers = 1 << 17 });
        var world = new Node("world").Add(new Camera { Layers = ~(1 << 13 | 1 << 17) });

        Assert.Same(world, Camera.Main);
        Assert.Same(effects, Camera.ForLayer(17));
        Assert.Null(Camera.ForLayer(13));

        (world.Order, world.IsMain) = (2, true);
        Assert.Equal([effects, world], Camera.All);
        Assert.Same(world, Camera.Main);

        world.Node.Active = false;
        Assert.Same(effects, Camera.Main);
    }
}
