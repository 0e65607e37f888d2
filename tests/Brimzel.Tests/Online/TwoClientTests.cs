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

    protected override void End()
    {
        guest?.Dispose();
        play?.Dispose();
    }

    static float Distance(HeroView one, HeroView other) => Vector2.Distance(new(one.X, one.Z), new(other.X, other.Z));

    static int BotsDrivenBy(BattleView view) => view.Heroes.Count(hero => hero.IsDriven && hero.Index != view.Me);

    bool DrivesAllBots(BattleView view) => view.Heroes.All(hero => hero.IsDriven || hero.IsDead || hero.Index == guests.Me);

    bool SharesBots() => hosts.IsPlaying && guests.IsPlaying && (BotsDrivenBy(hosts), BotsDrivenBy(guests)) == (Bots / 2, Bots / 2);

    SecondClient StartGuest() => new(play.Servers.GateAddress, Path.Combine(DataFolder, "guest"));

    void MeetInTheQueue()
    {
        play = new Playthrough();
        (host, guest) = (new Duellist(play), StartGuest());
        host.Obey(Order.SignIn);
        guest.Obey(Order.SignIn);

        // The best of gear settles the duel before a bot can come by.
        play.Servers.Accounts.Change(play.PlayerId, player => player.Account.Equipment.ForEach(
            item => item.Lv = (short)player.Tables.Equipment.GetData(item.Id)!.TrainingMaxLevel));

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
            $"rank {view.Rank}, playing: {view.IsPlaying}\n{string.Join<HeroView>('\n', view.Heroes)}";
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
