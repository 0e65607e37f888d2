namespace Tests;

/// <summary>The base of tests that play the whole game as a player does, against real local servers.</summary>
public abstract class WholeGameTest : GameTest
{
    Playthrough? play;

    /// <summary>Its first use starts the servers and the client; a test usually begins with <c>Play.EnterLobby()</c>.</summary>
    protected Playthrough Play => play ??= new Playthrough(Start, Seed, Seasoned);

    /// <summary>The servers' date at their first start; null for a usual Wednesday.</summary>
    protected DateTimeOffset? Start { get; set; }

    /// <summary>Of what the servers draw, from their next start on.</summary>
    protected int Seed { get; set; } = 1;

    /// <summary>Whether new accounts have their tutorials behind them.</summary>
    protected bool Seasoned { get; set; } = true;

    /// <summary>Nothing holds the clock for what a server pushes, so the game runs on while the test waits in real time.</summary>
    protected void Hear(Func<bool> hasArrived) => Await(() =>
    {
        Play.Seconds(Time.Step);
        return hasArrived();
    });

    /// <summary>Ends client and servers; the next use of <see cref="Play"/> starts both again on the same data folder.</summary>
    protected void EndRun()
    {
        End();
        RestartEngine();
    }

    protected override void End()
    {
        play?.Dispose();
        play = null;
    }
}
