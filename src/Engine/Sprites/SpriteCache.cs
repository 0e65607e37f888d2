namespace Engine;

/// <summary>Draws sprites into the atlas the first time they are shown at a size.</summary>
sealed class SpriteCache(Atlas atlas)
{
    readonly Dictionary<(string Name, int Width, int Height), AtlasRegion> regions = [];
    int generation;

    public AtlasRegion Get(SpriteArt art, Vector2 pixels)
    {
        var key = (art.Name, Width: Side(pixels.X), Height: Side(pixels.Y));
        if (generation == atlas.Generation && regions.TryGetValue(key, out var known))
            return known;

        var region = atlas.Add(SpriteAtlas.Drawings.Draw(art, key.Width, key.Height), key.Width, key.Height);
        if (generation != atlas.Generation)
            regions.Clear();
        generation = atlas.Generation;
        return regions[key] = region;
    }

    int Side(float pixels) => Math.Clamp((int)MathF.Round(pixels), 1, atlas.LargestPicture);
}
