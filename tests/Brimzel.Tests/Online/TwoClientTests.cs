/*
 * Plays whole matches with two clients and checks that they stay of one mind through a lost
 * connection, a crash, a departure, a rematch and a broken party. Each step waits with TakeTurns
 * or HostAlone for a state of the last views, and the next step builds on that state, so their
 * order matters. The helpers at the end tell which client drives the bots, which is how the tests
 * see that a battle has been shared out or handed over.
 */
using System.Numerics;

namespace Brimzel.Tests;

/// <summary>Two strangers and a party, from their queues and rooms through their battles.</summary>
public sealed class TwoClientTests : TwoClientTest
{
    const int Bots = Duellist.HeroCount - 2;

    [Fact]
    public void TheyAgreeThroughADuelWithADropARestartAndALeave()
    {
        MeetInTheQueue();
        TradeBlows();

        guest.Obey(Order.LoseConnection);
        TakeTurns(until: SharesBots);

        // Noted before the crash, to check below that the hero is still within 2 units of this
        // place when its player comes back.
        var wounded = guests[guests.Me];
        guest.Dispose();
        // The guest's process is gone and can take no orders, so only the host's clock moves on.
        HostAlone(until: () => DrivesAllBots(hosts));
        guest = StartGuest();
        guest.Obey(Order.ComeBack);
        TakeTurns(until: SharesBots);
        Assert.InRange(Distance(wounded, guests[guests.Me]), 0, 2);

        TakeTurns(until: () => guests.Rank > 0, hostDoes: Order.Strike);
        var (survivors, fallen) = (hosts.Heroes.Count(hero => !hero.IsDead), guests.Me);
        // With 5 heroes left standing, the fallen guest has rank 6, while the host, still in
        // battle, has rank 0.
        Assert.Equal((survivors + 1, 0), (guests.Rank, hosts.Rank));
        Assert.True(hosts[fallen].IsDead);

        // The guest's client goes on driving its bots after its own hero has died, so they need a
        // new driver once it leaves.
        var orphans = guests.Heroes.Where(hero => hero.IsDriven).ToList();
        Assert.NotEmpty(orphans);
        guest.Obey(Order.Leave);
        HostAlone(until: () => DrivesAllBots(hosts));
        var handedOver = hosts;
        // Being marked as driven is not enough: one of the bots taken over must also move more
        // than 2 units from where it stood at the handover.
        HostAlone(until: () =>
            orphans.Exists(bot => hosts[bot.Index].IsOnMap && Distance(hosts[bot.Index], handedOver[bot.Index]) > 2));

        // The living are counted before the order is given, and the host is among them: with 4
        // alive, leaving gives rank 4.
        Assert.Equal(hosts.Heroes.Count(hero => !hero.IsDead), host.Obey(Order.Leave).Rank);
    }

    [Fact]
    public void TwoDuellistsMeetAgreeOnEveryRoundAndPlayAgainUntilOneDeclines()
    {
        SignIn();
        Obey(Order.EnterArena);
        Obey(Order.GetReady);
        TakeTurns(until: () => hosts.IsPlaying && guests.IsPlaying);
        Assert.Equal(2, hosts.Heroes.Length);
        for (var game = 1; game <= 2; game++)
        {
            for (var round = 1; round <= 3; round++)
            {
                // Until both stand again, the last round is not over and nobody can get ready for
                // the next.
                TakeTurns(until: () => hosts.Heroes.All(hero => !hero.IsDead));
                Obey(Order.GetReadyForRound);
                // The guest stirs instead of waiting, so that it is not sent away for idleness
                // while the host wins the round.
                TakeTurns(until: () => hosts.Scores.GetValueOrDefault(TeamOf(hosts)) == round, Order.Strike, Order.Stir);
                Assert.Equal(hosts.Scores.OrderBy(team => team.Key), guests.Scores.OrderBy(team => team.Key));
            }

            // The winners add up over the rematches: one after the first game, two after the
            // second.
            TakeTurns(until: () => hosts.Winners.Count == game && guests.Winners.Count == game);
            Assert.Equal((1, 2), (hosts.Rank, guests.Rank));
            host.Obey(Order.AcceptRematch);
            guest.Obey(game == 1 ? Order.AcceptRematch : Order.DeclineRematch);
            // The host's 3 points from the first game must be gone from both views before the
            // rounds of the second are counted.
            if (game == 1)
                TakeTurns(until: () => hosts.Scores.Values.Sum() + guests.Scores.Values.Sum() == 0);
        }

        TakeTurns(until: () => !hosts.IsPlaying && !guests.IsPlaying);
    }

    [Fact]
    public void APartyFightsOnOneSideAndStandsInItsRoomAgainAfterwards()
    {
        SignIn();
        hosts = host.Obey(Order.OpenParty);
        // The host has to open the party first, because the guest enters with the code from its
        // view.
        guests = guest.Obey(Order.EnterParty, hosts.PartyCode);
        var party = guests.Party;
        Assert.Equal(2, party.Count);
        Obey(Order.GetReady);
        TakeTurns(until: () => hosts.IsPlaying && guests.IsPlaying);
        Assert.Equal((12, TeamOf(hosts)), (hosts.Heroes.Length, TeamOf(guests)));

        Obey(Order.Leave);
        TakeTurns(until: () => hosts.Party.Count == 2 && guests.Party.Count == 2);
        Assert.Equal(party.Order(), hosts.Party.Order());

        // The search ends with a member's line, and the party waits for him; it outlives its leader, too.
        Obey(Order.LeaveResult);
        TakeTurns(until: () => hosts.IsInPartyRoom && guests.IsInPartyRoom);
        Obey(Order.GetReady);
        TakeTurns(until: () => hosts.IsSearching && guests.IsSearching);
        var guestId = party.Single(member => member != play.PlayerId);
        Cut(guestId);
        TakeTurns(until: () => hosts is { IsSearching: false, Party.Count: 1 } && !guests.IsSearching);
        guest.Obey(Order.Tap, "okButton");
        TakeTurns(until: () => hosts.Party.Count == 2 && guests.Party.Count == 2 && guests.IsInPartyRoom);
        host.Obey(Order.Tap, "exitButton");
        host.Obey(Order.Tap, "yesButton");
        TakeTurns(until: () => guests.PartyLeader == guestId && guests.Party.Count == 1 && !hosts.IsInPartyRoom);
    }

    static float Distance(HeroView one, HeroView other) => Vector2.Distance(new(one.X, one.Z), new(other.X, other.Z));

    static int BotsDrivenBy(BattleView view) => view.Heroes.Count(hero => hero.IsDriven && hero.Index != view.Me);

    /// <summary>
    /// Uses the guest's last known number, so it also works when the guest is gone; its hero is
    /// exempt, as no bot.
    /// </summary>
    bool DrivesAllBots(BattleView view) => view.Heroes.All(hero => hero.IsDriven || hero.IsDead || hero.Index == guests.Me);

    /// <summary>
    /// Also serves as the sign that the battle has begun, or begun again, for both.
    /// </summary>
    bool SharesBots() => hosts.IsPlaying && guests.IsPlaying && (BotsDrivenBy(hosts), BotsDrivenBy(guests)) == (Bots / 2, Bots / 2);

    void MeetInTheQueue()
    {
        SignIn();
        (hosts, guests) = (host.Obey(Order.Queue), guest.Obey(Order.Queue));
        TakeTurns(until: SharesBots);
        Assert.NotEqual(hosts.Me, guests.Me);
    }

    void TradeBlows()
    {
        var (own, target) = (hosts[hosts.Me], guests[guests.Me]);
        // The host's hero is put one unit before the guest's, on the server and in the host's own
        // scene, so that the two do not contradict each other. A target at z 10 puts it at z 9.
        play.Servers.Battles.Visit(BattleNetManager.Instance.BattleIdx, battle =>
            battle.FindHero((short)hosts.Me)!.Put(new Vector2(target.X, target.Z - 1), yaw: 0, battle.Now));
        HeroManager.Instance.MyHero!.Node.WorldPosition = new Vector3(target.X, 0, target.Z - 1);
        TakeTurns(until: () => hosts[hosts.Me].HitPoints < own.HitPoints, guestDoes: Order.Strike);
        // Compares with the hit points from before the first blow, which were read together with
        // the positions.
        TakeTurns(until: () => guests[guests.Me].HitPoints < target.HitPoints, hostDoes: Order.Strike);
    }
}
