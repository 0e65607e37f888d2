/*
 * Fills an atlas with random pictures until half its pixels are taken, and fails if two regions
 * share a pixel or the atlas begins a new generation.
 */
namespace Engine.Tests;

public sealed class AtlasTests
{
    /// <summary>An atlas that cannot hold one screen starts afresh in every frame, and all its sprites are drawn again.</summary>
    [Fact]
    public void PicturesOfManyHeightsFillHalfOfItWithoutTouchingOrStartingAfresh()
    {
        const int Side = 1024;
        var atlas = new Atlas(Side);
        var random = new Random(1);
        var taken = new HashSet<(int X, int Y)>();
        for (var count = 0; taken.Count < Side * Side / 2; count++)
        {
            // Next excludes its upper bound, so every twentieth picture may reach 259 a side and
            // the others 39.
            var longest = count % 20 == 0 ? 260 : 40;
            var (width, height) = (random.Next(1, longest), random.Next(1, longest));
            var region = atlas.Add(new byte[width * height * Texture.BytesPerPixel], width, height);
            Assert.Equal(1, atlas.Generation);

            // The region's first row lies at UvMax.Y, and the later rows are counted up from
            // there.
            var (left, top) = ((int)(region.UvMin.X * Side), (int)(region.UvMax.Y * Side));
            for (var pixel = 0; pixel < width * height; pixel++)
                Assert.True(taken.Add((left + pixel % width, top + pixel / width)));
        }
    }
}
