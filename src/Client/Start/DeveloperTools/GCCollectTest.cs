/// <summary>Buttons for a developer's test scene that give memory back.</summary>
public sealed class GCCollectTest : Component
{
    public Sprite? lobby;

    /// <summary>Takes the sprite's picture and material away, and unloads them unless something else uses them.</summary>
    public void ResourceTest()
    {
        if (lobby != null)
            (lobby.SpriteName, lobby.Material) = ("", null);

        Resource();
    }

    public void Resource() => Run(UnloadResource(), nameof(UnloadResource));

    public void GC() => System.GC.Collect();

    // Trimming only lets go of the assets; the collector frees those that nobody else holds.
    IEnumerator<Wait> UnloadResource()
    {
        Assets.Trim();
        yield return Wait.Frame;
        GC();
    }
}
