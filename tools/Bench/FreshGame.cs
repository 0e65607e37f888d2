namespace Bench;

/// <summary>A started game with a data folder of its own, which goes when it ends.</summary>
sealed class FreshGame : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brimzel-bench-");

    public FreshGame() => Game.Start(folder.FullName);

    public void Dispose()
    {
        Game.Reset();
        folder.Delete(recursive: true);
    }
}
