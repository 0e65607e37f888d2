using System.Text.Json;
using Server;
using TolvanBattle;

namespace Bench;

/// <summary>Plays one match of the autopilot in this process, and takes notes on the server's side.</summary>
sealed class MatchWatch
{
    /// <summary>
    /// Its arguments are the mode, the map, the league, a seed and, if the line is slow, 1. It prints a <see cref="PlayedMatch"/> as
    /// JSON.
    /// </summary>
    public const string Command = "--match";

    const double LongestMatch = 600;
    const int Minute = 60;

    readonly Playthrough play;
    readonly Server.Battle battle;
    readonly Contender player;
    readonly HashSet<Contender> fallen = [];
    readonly List<string> deaths = [];
    readonly HeroCover cover = new();
    readonly HonestRecord honesty;
    double? firstBlow;
    int aliveAfterAMinute;
    double lastSight;
    double longestLull;
    Vector3? newBlow;
    double lastBlowOutside;

    /// <param name="step">A frame of the game.</param>
    MatchWatch(Playthrough play, Server.Battle battle, Action<double> step)
    {
        (this.play, this.battle) = (play, battle);
        player = battle.Seats[0].Hero!;
        honesty = new HonestRecord(battle);
        battle.Delivered += Hear;
        play.Step = seconds =>
        {
            step(seconds);

            // Frames without time are those in which the client waits for the servers.
            if (seconds > 0)
                cover.Watch();
        };
    }

    public static int Run(string[] arguments)
    {
        if (arguments.Select(int.Parse).ToArray() is not [var mode, var map, var league, var seed, .. var line])
            return 2;

        Log.Sink = Report.PassOnTrouble;
        using var game = new FreshGame();
        Rand.Seed(seed);
        using var play = new Playthrough(seed: seed).EnterLobby();
        var order = new BattleOrder(mode, map, [new Entrant(play.PlayerId)]);
        Enrol(play.Servers, play.PlayerId, order, league, seed);
        Console.WriteLine(JsonSerializer.Serialize((line is [1] ? Join(play, order, seed) : Enter(play, order)).PlayToTheEnd()));
        return 0;
    }

    static MatchWatch Enter(Playthrough play, BattleOrder order)
    {
        play.EnterBattle(order);
        return new MatchWatch(play, BattleOf(play), Game.Step);
    }

    /// <summary>Over a slow line, into a battle with a player whose line is a good one.</summary>
    static MatchWatch Join(Playthrough play, BattleOrder order, int seed)
    {
        var entrants = order.Entrants.Append(new Entrant(ScriptedBattle.NewPlayer(play.Servers))).ToList();
        var index = play.Servers.OpenBattle(order with { Entrants = entrants });
        RestlessRival? rival = null;
        play.Servers.Battles.Visit(index, battle => rival = new RestlessRival(battle, seed));
        play.EnterBattle(index);

        var battle = BattleOf(play);
        var line = new SlowLine(play.Servers.Battles, battle, seed);
        return new MatchWatch(play, battle, seconds =>
        {
            line.Step(seconds);
            if (!battle.IsOver)
                play.Servers.Battles.Visit(index, _ => rival!.Play());
        });
    }

    public static Server.Battle BattleOf(Playthrough play)
    {
        Server.Battle? running = null;
        play.Servers.Battles.Visit(BattleNetManager.Instance.BattleIdx, found => running = found);
        return running!;
    }

    /// <summary>Puts the player into that league, in the gear of one of the bots that he would meet there.</summary>
    static void Enrol(LocalServers servers, long playerId, BattleOrder order, int league, int seed)
    {
        servers.Accounts.Change(playerId, player => player.Account.League.League = (byte)league);
        var rival = new Server.Battle(index: 0, order, servers, servers.Clock, new Random(seed)).Heroes.First(hero => hero.IsBot);
        var gear = rival.Record.EquipInfos!;
        servers.Accounts.Change(playerId, player =>
            Newcomers.GiveHero(player, player.Hero.Id, gear.Select(item => item.Id), gear[0].Lv));
    }

    static bool SeesEnemy() =>
        HeroManager.Instance.MyHero is { } me && HeroManager.Instance.FindNearCharacter(
            me.Node.WorldPosition, me.Stat.Visibility, isVibleCheck: true, HeroManager.eTarget.Enemy) is not null;

    PlayedMatch PlayToTheEnd()
    {
        // A fallen player stays to watch, and drives the bots on; in a death match he comes back.
        var comesBack = battle.Type == eBattleMatchType.TeamDeathMatch;
        new Autopilot(play).PlayUntil(() => IsDecided() || (player.IsDead && !comesBack), LongestMatch);
        play.Until(IsDecided, LongestMatch, "the battle's end");
        return new PlayedMatch(
            firstBlow ?? battle.Elapsed, aliveAfterAMinute, battle.Elapsed, longestLull, lastBlowOutside, player.Rank, cover.Share,
            cover.LongestSeconds, deaths, honesty.Total);
    }

    /// <summary>Takes the notes that need a look now and then.</summary>
    bool IsDecided()
    {
        var now = battle.Elapsed;
        fallen.RemoveWhere(hero => !hero.IsDead);
        foreach (var hero in battle.Heroes.Where(hero => hero.IsDead && fallen.Add(hero)))
            deaths.Add($"{now:0} s: {hero.Index} by {hero.Assailant?.Index}, {hero.Wound}");

        if (now < Minute)
            aliveAfterAMinute = battle.Heroes.Count - fallen.Count;

        if (newBlow is { } place && GameSceneManager.Instance?.LimitZone is { } zone)
            lastBlowOutside = Vector3.Distance(place, zone.CurrentCenter) - zone.CurrentRadius;

        newBlow = null;
        if (!player.IsDead)
        {
            lastSight = SeesEnemy() ? now : lastSight;
            longestLull = Math.Max(longestLull, now - lastSight);
        }

        return battle.IsDecided;
    }

    /// <summary>Runs on the server's thread, while the client waits for an answer.</summary>
    void Hear(Protocol message)
    {
        if (message is not AttackDamageA attack || battle.FindHero(attack.AttackIndex) is not { } attacker)
            return;

        foreach (var target in attack.AttackDamageTargets)
        {
            if (target.Damage <= 0 || battle.FindHero(target.TargetIndex) is not { } struck)
                continue;

            if (attacker == player || struck == player)
                firstBlow ??= battle.Elapsed;

            newBlow = new Vector3(struck.Place.X, 0, struck.Place.Y);
        }
    }
}
