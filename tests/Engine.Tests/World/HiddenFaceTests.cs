/*
 * Counts the triangles left after hidden ones are dropped, first when a mesh is built from
 * overlapping parts and then when its Sieve sifts for a lens.
 */
namespace Engine.Tests;

public sealed class HiddenFaceTests : GameTest
{
    const string Cube = "box 1 1 1 stone\n";

    /// <summary>
    /// A cube has 12 triangles and stands on its base. At .4 the small box is swallowed whole; at 1
    /// only its bottom is lost; at .8 its top, flush with the cube's, stays.
    /// </summary>
    [Theory]
    [InlineData("box .2 .2 .2 at 0 .4 0 stone", 12)]
    [InlineData("box .2 .2 .2 at 0 1 0 stone", 22)]
    [InlineData("box .2 .2 .2 at 0 .8 0 stone", 14)]
    [InlineData("box .2 .2 .2 at 3 0 0 stone", 24)]
    public void OnlyFacesInsideAnotherPartAreLeftOut(string second, int triangles) =>
        Assert.Equal(triangles, MeshOf(Cube + second).TriangleCount);

    /// <summary>
    /// With a flat lens the direction of view decides which faces count, so the slanted one sees
    /// three.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 2)]
    [InlineData(3, 9, 6)]
    [InlineData(3, 0, 4)]
    [InlineData(50, 0, 0)]
    public void TheSieveKeepsTheFacesThatTheLensSees(float x, float flatSize, int triangles)
    {
        var mesh = MeshOf(Cube);
        var turn = flatSize > 0 ? Maths.LookRotation(new Vector3(-x, -1, 10)) : Quaternion.Identity;
        var lens = new Lens(new Vector3(x, .5f, -10), turn, 60, 1, 1, 100) { FlatSize = flatSize };

        var kept = mesh.Sieve.Sift([Matrix4x4.Identity], lens.WorldToClip).ToArray();

        Assert.Equal(3 * triangles, kept.Length);
        Assert.All(kept, index => Assert.True(mesh.Vertices[index].Normal is { Z: < -.9f } or { X: > .9f } or { Y: > .9f }));
    }

    static Mesh MeshOf(string text)
    {
        var model = Model.Parse(text, "test.model");
        return new MeshOrder(model.Name).Make(model, model);
    }
}
