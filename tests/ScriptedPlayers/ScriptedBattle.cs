/*
 * Runs a server battle by direct calls, with each ScriptedPlayer as the far end of a connection.
 * The object is itself the clock given to the battle, and time moves only in Until, so minutes of
 * battle need no waiting. The constructor admits the entrants, Start reports them as loaded, and
 * Until or Pass then make the steps. In each step the clock advances, every connection sends what
 * Act returns, and the battle updates.
 */
using System.Diagnostics;
using Server;
using TolvanBattle;

namespace ScriptedPlayers;

/// <summary>A seeded battle among scripted players, without sockets and on a clock of its own.</summary>
sealed class ScriptedBattle : TimeProvider
{
    const int StepsPerSecond = 10;

    readonly LocalServers servers;
    DateTimeOffset now;
    /// <summary>
    /// Each connection gets a new number, so a player who returns can be told from the line that
    /// was dropped.
    /// </summary>
    int lastRemoteId;

    /// <summary>Opens the battle and lets all its players enter.</summary>
    public ScriptedBattle(LocalServers servers, BattleOrder order, int seed = 1)
    {
        this.servers = servers;
        // Set before the battle is created, because the battle receives this object as its clock
        // and may ask for the time at once.
        now = servers.Clock.GetUtcNow();
        Battle = new Server.Battle(seed, order, servers, this, new Random(seed));
        foreach (var entrant in order.Entrants)
            Connect(entrant.PlayerId);
    }

    public Server.Battle Battle { get; }

    /// <summary>Every connection there has been, in order.</summary>
    public List<ScriptedPlayer> Players { get; } = [];

    public int Steps { get; private set; }

    /// <summary>The time that the battle has taken for its requests and steps, encoding included.</summary>
    public TimeSpan ServerTime { get; private set; }

    public static long NewPlayer(LocalServers servers) => servers.Accounts.Change(transaction =>
    {
        var player = Newcomers.Create(transaction, isSeasoned: true);
        Newcomers.GiveHero(player, heroId: 1, Newcomers.Outfit, equipmentLevel: 1);
        return player.Id;
    });

    public override DateTimeOffset GetUtcNow() => now;

    /// <summary>
    /// Looked up by player, so an old and a new connection of the same player lead to the same
    /// seat.
    /// </summary>
    public Seat SeatOf(ScriptedPlayer player) => Battle.Seats.Single(seat => seat.Entrant.PlayerId == player.PlayerId);

    public ScriptedPlayer Connect(long playerId)
    {
        Players.Add(new ScriptedPlayer(playerId, ++lastRemoteId, servers.Tables));
        // Messages sent during Admit are read on the spot by ScriptedPlayer.Send, so callers can
        // look at Opening as soon as Connect returns.
        Battle.Entrance.Admit(playerId, Players[^1], eReconnectType.None);
        return Players[^1];
    }

    public ScriptedBattle Start()
    {
        Players.ForEach(player => Send(player, new LoadingEndQ()));
        return this;
    }

    public void Send(ScriptedPlayer player, params IEnumerable<Protocol> requests)
    {
        var seat = SeatOf(player);
        foreach (var request in requests)
            Time(() => Battle.Receive(seat, request));
    }

    public void Drop(ScriptedPlayer player)
    {
        // Closed before the battle hears of it. The connection stays in Players, where its
        // messages can still be examined.
        player.Close();
        Battle.Exits.Drop(SeatOf(player), player);
    }

    public void Pass(double seconds) => Until(() => false, seconds);

    /// <returns>Whether it came true in time.</returns>
    public bool Until(Func<bool> holds, double seconds = 600)
    {
        // The condition is tested before each step, so one that already holds costs no time. The
        // default of 600 seconds allows 6000 steps; fractions are rounded to whole steps.
        for (var step = 0; step < Math.Round(seconds * StepsPerSecond) && !holds(); step++)
        {
            now = now.AddMilliseconds(1000 / StepsPerSecond);
            Players.ForEach(player => Send(player, player.Act(now.UtcDateTime)));
            Time(Battle.Update);
            Steps++;
        }

        return holds();
    }

    void Time(Action work)
    {
        var reading = ReadingTime();
        var start = Stopwatch.GetTimestamp();
        work();
        // Players decode their messages inside the battle's own call, so the growth of their
        // reading time is taken off: 5 ms of work with 2 ms of reading adds 3 ms.
        ServerTime += Stopwatch.GetElapsedTime(start) - (ReadingTime() - reading);
    }

    TimeSpan ReadingTime() => Players.Aggregate(TimeSpan.Zero, (sum, player) => sum + player.Reading);
}
