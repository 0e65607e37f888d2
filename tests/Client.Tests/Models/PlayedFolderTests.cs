namespace Client.Tests;

/// <summary>A data folder that players have from an earlier version: a hero with battles, finds, purchases, mail and friends.</summary>
[Trait(Lane.Name, Lane.Online)]
public sealed class PlayedFolderTests : GameTest
{
    /// <summary>The minute after the folder was last used.</summary>
    static readonly DateTimeOffset NextVisit = new(2026, 3, 8, 9, 6, 0, TimeSpan.Zero);

    static string Fixtures => Path.Combine(AppContext.BaseDirectory, "Fixtures");

    /// <remarks>The folder stays as that version wrote it. Each line of the list is the beginning of one of the picture's.</remarks>
    [Fact]
    public void TheSameHeroSignsInWithAllThatHeOwned()
    {
        foreach (var file in Directory.GetFiles(Path.Combine(Fixtures, "PlayedFolder")))
            File.Copy(file, Path.Combine(DataFolder, Path.GetFileName(file)));

        RestartEngine();
        using var play = new Playthrough(NextVisit);
        play.EnterLobby();

        var picture = ModelPicture.Take();
        var belongings = File.ReadAllLines(Path.Combine(Fixtures, "belongings.txt"));
        var gone = belongings.Where(line => !picture.Any(value => value.StartsWith(line, StringComparison.Ordinal)));
        Assert.Equal("", string.Join('\n', gone));
        Assert.NotEmpty(ModelCenter.Player.RecordData.RecordDataList);
        Assert.Empty(TakeLog(LogLevel.Warning));
    }
}
