using System.Numerics;

namespace Brimzel.Tests;

/// <summary>Two real clients in two processes, who take turns of a fifth of a second in one battle.</summary>
public sealed class TwoClientTests : GameTest
{
    const int Bots = Duellist.HeroCount - 2;

    Playthrough play = null!;
    Duellist host = null!;
    SecondClient guest = null!;
    BattleView hosts = null!;
    BattleView guests = null!;

    [Fact]
    public void TheyAgreeThroughADuelWithADropARestartAndALeave()
    {
        MeetInTheQueue();
        TradeBlows();

        guest.Obey(Order.LoseConnection);
        TakeTurns(until: SharesBots);

        var wounded = guests[guests.Me];
        guest.Dispose();
        HostAlone(until: () => DrivesAllBots(hosts));
        guest = StartGuest();
        guest.Obey(Order.ComeBack);
        TakeTurns(until: SharesBots);
        Assert.InRange(Distance(wounded, guests[guests.Me]), 0, 2);

        TakeTurns(until: () => guests.Rank > 0, hostDoes: Order.Strike);
        var (survivors, fallen) = (hosts.Heroes.Count(hero => !hero.IsDead), guests.Me);
        Assert.Equal((survivors + 1, 0), (guests.Rank, hosts.Rank));
        Assert.True(hosts[fallen].IsDead);

        var orphans = guests.Heroes.Where(hero => hero.IsDriven).ToList();
        Assert.NotEmpty(orphans);
        guest.Obey(Order.Leave);
        HostAlone(until: () => DrivesAllBots(hosts));
        var handedOver = hosts;
        HostAlone(until: () =>
            orphans.Exists(bot => hosts[bot.Index].IsOnMap && Distance(hosts[bot.Index], handedOver[bot.Index]) > 2));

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
                TakeTurns(until: () => hosts.Heroes.All(hero => !hero.IsDead));
                Obey(Order.GetReadyForRound);
                TakeTurns(until: () => hosts.Scores.GetValueOrDefault(TeamOf(hosts)) == round, Order.Strike, Order.Stir);
                Assert.Equal(hosts.Scores.OrderBy(team => team.Key), guests.Scores.OrderBy(team => team.Key));
            }

            TakeTurns(until: () => hosts.Winners.Count == game && guests.Winners.Count == game);
            Assert.Equal((1, 2), (hosts.Rank, guests.Rank));
            host.Obey(Order.AcceptRematch);
            guest.Obey(game == 1 ? Order.AcceptRematch : Order.DeclineRematch);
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
        guests = guest.Obey(Order.EnterParty, hosts.PartyCode);
        var party = guests.Party;
        Assert.Equal(2, party.Count);
        Obey(Order.GetReady);
        TakeTurns(until: () => hosts.IsPlaying && guests.IsPlaying);
        Assert.Equal((12, TeamOf(hosts)), (hosts.Heroes.Length, TeamOf(guests)));

        Obey(Order.Leave);
        TakeTurns(until: () => hosts.Party.Count == 2 && guests.Party.Count == 2);
        Assert.Equal(party.Order(), hosts.Party.Order());
    }

    protected override void End()
    {
        guest?.Dispose();
        play?.Dispose();
    }

    static float Distance(HeroView one, HeroView other) => Vector2.Distance(new(one.X, one.Z), new(other.X, other.Z));

    static sbyte TeamOf(BattleView view) => view[view.Me].Team;

    static int BotsDrivenBy(BattleView view) => view.Heroes.Count(hero => hero.IsDriven && hero.Index != view.Me);

    bool DrivesAllBots(BattleView view) => view.Heroes.All(hero => hero.IsDriven || hero.IsDead || hero.Index == guests.Me);

    bool SharesBots() => hosts.IsPlaying && guests.IsPlaying && (BotsDrivenBy(hosts), BotsDrivenBy(guests)) == (Bots / 2, Bots / 2);

    SecondClient StartGuest() => new(play.Servers.GateAddress, Path.Combine(DataFolder, "guest"));

    void SignIn()
    {
        play = new Playthrough();
        (host, guest) = (new Duellist(play), StartGuest());
        Obey(Order.SignIn);
        play.Servers.Accounts.Change(accounts =>
        {
            // The best of gear settles a duel before a bot can come by.
            accounts.Open(play.PlayerId).Account.Equipment.ForEach(
                item => item.Lv = (short)accounts.Tables.Equipment.GetData(item.Id)!.TrainingMaxLevel);

            var players = accounts.Accounts.Where(account => !account.IsRobot).Select(account => account.Id).ToList();
            players.ForEach(id => accounts.Open(id).Account.League.League = (byte)accounts.Tables.Factors.BattleclashAvailableLeague);
        });
    }

    void Obey(Order order) => (hosts, guests) = (host.Obey(order), guest.Obey(order));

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
        HeroManager.Instance.MyHero!.Node.WorldPosition = new Vector3(target.X, 0, target.Z - 1);
        TakeTurns(until: () => hosts[hosts.Me].HitPoints < own.HitPoints, guestDoes: Order.Strike);
        TakeTurns(until: () => guests[guests.Me].HitPoints < target.HitPoints, hostDoes: Order.Strike);
    }

    void TakeTurns(Func<bool> until, Order hostDoes = Order.Wait, Order guestDoes = Order.Wait) => Repeat(until, () =>
    {
        host.Obey(hostDoes);
        guests = guest.Obey(guestDoes);
        hosts = host.Obey(Order.Look);
        if (hosts.IsPlaying && guests.IsPlaying)
            AssertAgreement();
    });

    void HostAlone(Func<bool> until) => Repeat(until, () => hosts = host.Obey(Order.Wait));

    void Repeat(Func<bool> until, Action turn)
    {
        const int MostSeconds = 60;
        var seconds = 0.0;
        do
        {
            seconds += Duellist.TurnSeconds;
            Assert.True(seconds < MostSeconds, $"In vain.\nHost: {Lines(hosts)}\nGuest: {Lines(guests)}");
            turn();
        }
        while (!until());

        static string Lines(BattleView view) =>
            $"rank {view.Rank}, playing: {view.IsPlaying}, scores {string.Join(' ', view.Scores)}, winners {string.Join(' ', view.Winners)}\n"
            + string.Join<HeroView>('\n', view.Heroes);
    }

    void AssertAgreement() => Assert.All(hosts.Heroes.Zip(guests.Heroes), both =>
    {
        var (here, there) = both;
        Assert.Equal((here.IsDead, here.Kills), (there.IsDead, there.Kills));
        Assert.False(here.IsDriven && there.IsDriven);
        if (here.IsOnMap && there.IsOnMap)
            Assert.Equal(here.HitPoints, there.HitPoints);
    });
}
