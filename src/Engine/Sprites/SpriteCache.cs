namespace Engine;

/// <summary>Draws sprites into the atlas the first time they are shown at a size.</summary>
sealed class SpriteCache(Atlas atlas)
{
    readonly Dictionary<(string Name, int Width, int Height, bool Turned), AtlasRegion> regions = [];

    /// <summary>The largest photograph of each thing, which stands in for those of other sizes until they are taken.</summary>
    readonly Dictionary<string, AtlasRegion> largestPhotographs = [];

    int generation;
    bool hasPhotographed;

    /// <summary>A photograph that this frame should show is left to a later one.</summary>
    public bool IsWaiting { get; private set; }

    public void BeginFrame() => hasPhotographed = IsWaiting = false;

    /// <param name="turned">Leaves a clear pixel all round, so that filtering smooths edges that run across the screen's.</param>
    /// <param name="resizes">The widget grows or shrinks, so this size will not last.</param>
    /// <param name="region">Null for a photograph that a later frame will take, and that there is in no other size either.</param>
    /// <returns>Whether that is the picture of this very size.</returns>
    public bool Find(SpriteArt art, Vector2 pixels, bool turned, bool resizes, out AtlasRegion? region)
    {
        var key = (art.Name, Width: Side(pixels.X), Height: Side(pixels.Y), turned);
        if (generation == atlas.Generation && regions.TryGetValue(key, out var known))
        {
            region = known;
            return true;
        }

        // PERF: a photograph takes milliseconds, and a page of cards asks for dozens at once.
        var isPhotograph = art.Photographed is not null || SpriteAtlas.Drawings.IsStill(art.Name);
        region = isPhotograph && generation == atlas.Generation && largestPhotographs.TryGetValue(art.Name, out var other) ? other : null;
        IsWaiting |= isPhotograph && hasPhotographed;
        if (isPhotograph && (hasPhotographed || (resizes && region is not null)))
            return false;

        region = Draw(art, key, isPhotograph);
        return true;
    }

    AtlasRegion Draw(SpriteArt art, (string Name, int Width, int Height, bool Turned) key, bool isPhotograph)
    {
        hasPhotographed |= isPhotograph;

        var drawn = art.Photographed is { } path
            ? Photo.Of(Model.Load(path)!, key.Width, key.Height).ToAtlasPixels()
            : SpriteAtlas.Drawings.Draw(art, key.Width, key.Height, inset: key.Turned ? 1 : 0);
        var region = atlas.Add(drawn, key.Width, key.Height);
        if (generation != atlas.Generation)
        {
            regions.Clear();
            largestPhotographs.Clear();
        }

        generation = atlas.Generation;
        if (isPhotograph && !(largestPhotographs.TryGetValue(art.Name, out var largest) && largest.Pixels.X >= region.Pixels.X))
            largestPhotographs[art.Name] = region;

        return regions[key] = region;
    }

    int Side(float pixels) => Math.Clamp((int)MathF.Round(pixels), 1, atlas.LargestPicture);
}
