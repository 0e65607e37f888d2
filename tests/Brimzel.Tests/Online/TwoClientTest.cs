/*
 * Keeps a client in this process and one in a child process in step, and stores what each last saw
 * in hosts and guests. SignIn comes first: it creates the playthrough, whose servers both clients
 * use, and then the two players. TakeTurns and HostAlone repeat a turn until a condition on those
 * views holds or the time is up. Whenever both are in battle after a shared turn, their views of
 * the heroes must agree.
 */
using Engine;
using Server;

namespace Brimzel.Tests;

/// <summary>The base of tests with two real clients in two processes, who take turns of a fifth of a second.</summary>
public abstract class TwoClientTest : GameTest
{
    private protected Playthrough play = null!;
    private protected Duellist host = null!;
    private protected SecondClient guest = null!;
    private protected BattleView hosts = null!;
    private protected BattleView guests = null!;

    protected override void End()
    {
        // Both may still be null if the test failed before SignIn was through.
        guest?.Dispose();
        play?.Dispose();
        Assert.DoesNotContain(TakeLog(LogLevel.Info), line => line.StartsWith("Server: Refused in battle"));
    }

    private protected static sbyte TeamOf(BattleView view) => view[view.Me].Team;

    /// <summary>
    /// The folder is the same at each start, so a guest started again finds what the one before it
    /// stored.
    /// </summary>
    private protected SecondClient StartGuest() => new(play.Servers.GateAddress, Path.Combine(DataFolder, "guest"));

    private protected void SignIn()
    {
        play = new Playthrough();
        (host, guest) = (new Duellist(play), StartGuest());
        Obey(Order.SignIn);
        play.Servers.Accounts.Change(accounts =>
        {
            // The best of gear settles a duel before a bot can come by.
            accounts.Open(play.PlayerId).Account.Equipment.ForEach(
                item => item.Lv = (short)accounts.Tables.Equipment.GetData(item.Id)!.TrainingMaxLevel);

            // The gear went to the host alone, but the league is set for both players. Their
            // numbers are listed before the first account is opened.
            var players = accounts.Accounts.Where(account => !account.IsRobot).Select(account => account.Id).ToList();
            players.ForEach(id => accounts.Open(id).Account.League.League = (byte)accounts.Tables.Factors.BattleclashAvailableLeague);
        });
    }

    /// <summary>The line to the match server breaks.</summary>
    private protected void Cut(long player) => ((Connection<TolvanMatch.Protocol>)play.Servers.Presence.InMatch[player]).Close();

    private protected void Obey(Order order) => (hosts, guests) = (host.Obey(order), guest.Obey(order));

    /// <summary>
    /// The host looks once more after the guest's move, because its first view is older than the
    /// guest's and the two could not be compared.
    /// </summary>
    private protected void TakeTurns(Func<bool> until, Order hostDoes = Order.Wait, Order guestDoes = Order.Wait) => Repeat(until, () =>
    {
        host.Obey(hostDoes);
        guests = guest.Obey(guestDoes);
        hosts = host.Obey(Order.Look);
        if (hosts.IsPlaying && guests.IsPlaying)
            AssertAgreement();
    });

    private protected void HostAlone(Func<bool> until) => Repeat(until, () => hosts = host.Obey(Order.Wait));

    void Repeat(Func<bool> until, Action turn)
    {
        const int MostSeconds = 60;
        var seconds = 0.0;
        do
        {
            seconds += Duellist.TurnSeconds;
            // The message is built on each turn, even when the check passes, so both views must be
            // set before the first. At a fifth of a second a turn, the limit allows about 300
            // turns.
            Assert.True(seconds < MostSeconds, $"In vain.\nHost: {Lines(hosts)}\nGuest: {Lines(guests)}");
            turn();
        }
        while (!until());

        static string Lines(BattleView view) =>
            $"rank {view.Rank}, playing: {view.IsPlaying}, scores {string.Join(' ', view.Scores)}, winners {string.Join(' ', view.Winners)}\n"
            + $"{view.Room}, members {string.Join(' ', view.Room.Members)}, news: {view.News}\n"
            + string.Join<HeroView>('\n', view.Heroes);
    }

    void AssertAgreement() => Assert.All(hosts.Heroes.Zip(guests.Heroes), both =>
    {
        var (here, there) = both;
        Assert.Equal((here.IsDead, here.Kills), (there.IsDead, there.Kills));
        // Two clients must not drive the same hero, but for a moment neither may.
        Assert.False(here.IsDriven && there.IsDriven);
        if (here.IsOnMap && there.IsOnMap)
            Assert.Equal(here.HitPoints, there.HitPoints);
    });
}
