/*
 * Measures throughput with fifty sessions that each send requests one after another from a task of
 * their own. Take joins them all first, loads the servers once for warming up and once for the
 * figure, and Play checks at the end that the last change was kept.
 */
using System.Diagnostics;
using Server;
using TolvanGame;

namespace Bench;

/// <summary>
/// How many small requests the web server answers while fifty players ask at once; every tenth changes an account.
/// </summary>
sealed class RequestRate : Measurement
{
    const int Players = 50;
    const int ReadsPerChange = 9;

    static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(2);
    static readonly TimeSpan Duration = TimeSpan.FromSeconds(3);

    public override string[] Names => ["server.requests"];

    public override void Take(Report report)
    {
        using var servers = LocalServers.StartAsync(Game.DataFolder, log: report.Fault).Result;
        var sessions = Enumerable.Range(0, Players).Select(_ => new WebSession(servers.Address).Join()).ToList();
        // The count is dropped, so that the cost of first requests stays out of the figure.
        Load(sessions, WarmUp);
        var clock = Stopwatch.StartNew();
        var answered = Load(sessions, Duration);
        // Divided by the time that really passed, since each player finishes the round it is in
        // after the duration is over.
        report.Figure("server.requests", Math.Round(answered / clock.Elapsed.TotalSeconds), "requests/s");
        sessions.ForEach(session => session.Dispose());
    }

    /// <summary>
    /// ConvertAll starts all the tasks before Sum waits for the first; with a lazy Select the
    /// players would run one after another.
    /// </summary>
    static int Load(List<WebSession> sessions, TimeSpan duration) => sessions
        .ConvertAll(session => Task.Factory.StartNew(() => Play(session, duration), TaskCreationOptions.LongRunning))
        .Sum(player => player.Result);

    static int Play(WebSession session, TimeSpan duration)
    {
        var clock = Stopwatch.StartNew();
        var rounds = 0;
        byte preset = 1;
        for (; clock.Elapsed < duration; rounds++)
        {
            // The slot goes from 1 to 2, 3 and back to 1, so each request within a run asks for
            // another slot than the one before.
            preset = session.Ask<EquipSelSlotChangeRes>(new EquipSelSlotChangeReq { SelSlot = (byte)(preset % 3 + 1) }).SelSlot;
            for (var read = 0; read < ReadsPerChange; read++)
                session.Ask<AliveRes>(new AliveReq());
        }

        // A round is one change and nine reads, so 200 rounds count as 2000 requests; this last
        // question is not counted.
        return session.Ask<PlayerInfoRes>(new PlayerInfoReq()).Heroes![0].SelSlot == preset
            ? rounds * (ReadsPerChange + 1)
            : throw new InvalidOperationException("A change was lost.");
    }
}
