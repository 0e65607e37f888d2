namespace Engine;

/// <summary>Draws sprites into the atlas the first time they are shown at a size.</summary>
sealed class SpriteCache(Atlas atlas)
{
    readonly Dictionary<(string Name, int Width, int Height, bool Turned), AtlasRegion> regions = [];
    int generation;
    bool hasPhotographed;

    /// <summary>A photograph that this frame should show is left to a later one.</summary>
    public bool IsWaiting { get; private set; }

    public void BeginFrame() => hasPhotographed = IsWaiting = false;

    /// <returns>Null for a photograph that a later frame will take.</returns>
    /// <param name="turned">Leaves a clear pixel all round, so that filtering smooths edges that run across the screen's.</param>
    public AtlasRegion? Get(SpriteArt art, Vector2 pixels, bool turned)
    {
        var key = (art.Name, Width: Side(pixels.X), Height: Side(pixels.Y), turned);
        if (generation == atlas.Generation && regions.TryGetValue(key, out var known))
            return known;

        // PERF: a photograph takes milliseconds, and a page of cards asks for dozens at once.
        var isPhotograph = art.Photographed is not null || SpriteAtlas.Drawings.IsStill(art.Name);
        if (isPhotograph && hasPhotographed)
        {
            IsWaiting = true;
            return null;
        }

        hasPhotographed |= isPhotograph;

        var drawn = art.Photographed is { } path
            ? Photo.Of(Model.Load(path)!, key.Width, key.Height).ToAtlasPixels()
            : SpriteAtlas.Drawings.Draw(art, key.Width, key.Height, inset: turned ? 1 : 0);
        var region = atlas.Add(drawn, key.Width, key.Height);
        if (generation != atlas.Generation)
            regions.Clear();
        generation = atlas.Generation;
        return regions[key] = region;
    }

    int Side(float pixels) => Math.Clamp((int)MathF.Round(pixels), 1, atlas.LargestPicture);
}
