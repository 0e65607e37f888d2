/// <summary>Buttons for a developer's test scene that give memory back.</summary>
public sealed class GCCollectTest : Component
{
    const string ParticleShader = "world/effect";

    public Sprite? lobby;

    /// <summary>Takes the sprite's picture and material away, and unloads them unless something else uses them.</summary>
    public void ResourceTest()
    {
        if (lobby != null)
            (lobby.SpriteName, lobby.Material) = ("", null);

        Resource();
    }

    /// <summary>Frees the shader of all particles.</summary>
    public void ShaderTest() => Gpu.UnloadShader(ParticleShader);

    /// <returns>How many of the shown sprites come out of the atlas. Lobby and battle share one here.</returns>
    public int CheckLobbyUIAtlas() => CheckAtlas(hidden: false);

    public int CheckGameUIAtlas() => CheckAtlas(hidden: false);

    /// <summary>Counts the hidden ones too.</summary>
    public int CheckLobbyUIAtlasDeep() => CheckAtlas(hidden: true);

    public void Resource() => Run(UnloadResource(), nameof(UnloadResource));

    public void GC() => System.GC.Collect();

    static int CheckAtlas(bool hidden) => Scenes.FindAll<Sprite>(hidden).Count(sprite => SpriteAtlas.Has(sprite.SpriteName));

    // Trimming only lets go of the assets; the collector frees those that nobody else holds.
    IEnumerator<Wait> UnloadResource()
    {
        Assets.Trim();
        yield return Wait.Frame;
        GC();
    }
}
