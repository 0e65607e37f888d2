namespace Client.Tests;

/// <summary>Every page and popup that the lobby leads to, against the real servers. A new one is tested by its row alone.</summary>
public sealed class LobbyRowsTests : WholeGameTest
{
    [Fact]
    public void EveryRowOpensAndEscapeLeavesNothingBehind()
    {
        var visits = new LobbyVisits(Play);
        TakeLog(LogLevel.Warning);

        Assert.All(LobbyVisits.Targets, target =>
        {
            visits.Open(target);
            Play.Seconds(1);
            visits.Leave(target);

            Assert.Empty(TakeLog(LogLevel.Warning).Concat(TakeLog(LogLevel.Error)));
        });
    }
}
