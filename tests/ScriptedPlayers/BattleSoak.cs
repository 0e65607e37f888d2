/*
 * Plays one battle from a seed, upsets its players along the way, and checks afterwards that
 * ranks, rewards, booked games and presence agree. Play has Draw choose the order, lets Disturb
 * act once on each first connection, runs the battle to its end and returns what FaultsOf finds.
 * One Random, made from the seed, feeds both the draw and the disturbances, so an added or moved
 * call to it changes what existing seeds play.
 */
using Server;
using Tolvan;
using TolvanBattle;

namespace ScriptedPlayers;

/// <summary>One seeded battle to its end, in which players drop, return, leave and stand still.</summary>
static class BattleSoak
{
    const int Colosseum = 4;
    const int Ring = 11;

    /// <summary>From the queue: each type of battle, on a map of its own.</summary>
    static readonly (int Mode, int Map)[] Queued =
    [
        (GameConstants.BattleModeId_BeginnerBattleRoyal, 1),
        (GameConstants.BattleModeId_NormalBattleRoyal, 2),
        (GameConstants.BattleModeId_NormalBattleRoyal, 3),
        (GameConstants.BattleModeId_TeamPlay, Colosseum),
    ];

    /// <returns>What went wrong; nothing after a sound battle.</returns>
    public static List<string> Play(LocalServers servers, int seed)
    {
        var random = new Random(seed);
        var play = new ScriptedBattle(servers, Draw(servers, seed, random), seed).Start();

        // The list is copied because a player who returns is added to play.Players while the loop
        // runs. Those later connections are not disturbed again.
        foreach (var player in play.Players.ToList())
        {
            // Between 0 and 19 seconds of battle time go by first, so the disturbances fall at
            // different stages of the battle.
            play.Pass(random.Next(20));
            Disturb(play, player, random);
        }

        if (!play.Until(() => play.Battle.IsOver))
            return [$"Battle {seed} never ends."];

        return [.. FaultsOf(play, servers).Select(fault => $"Battle {seed}: {fault}.")];
    }

    /// <summary>By turns from the queue and from a room: a party, a duel, friends with an observer, and bots that are watched.</summary>
    static BattleOrder Draw(LocalServers servers, int seed, Random random)
    {
        var players = Enumerable.Range(0, random.Next(1, 5)).Select(_ => new Entrant(ScriptedBattle.NewPlayer(servers))).ToList();
        var weapon = new EquipSimpleInfo { Id = GameConstants.DefaultWeaponId, Lv = 5, SelColor = 1 };
        // The seed picks the row by remainder, so it must not be negative.
        var robot = new RobotEntrant(servers.Tables.Robot.Rows[seed % servers.Tables.Robot.Rows.Count].Id, weapon);
        // Eight seeds make a full turn: remainders 0 to 3 take a row of Queued, 4 to 7 a room.
        // Seed 13 leaves 5 and gives the duel; seed 10 leaves 2 and gives Queued[2], the battle on
        // map 3.
        switch (seed % (2 * Queued.Length))
        {
            case 4:
                var party = players.ConvertAll(player => player with { Team = 1 });
                return new BattleOrder(GameConstants.BattleModeId_TeamPlay, Colosseum, party) { Robots = [robot with { Team = 1 }] };
            case 5:
                // Where only one player was drawn, the duel is ordered with that one alone.
                return new BattleOrder(GameConstants.BattleModeId_Arena, Ring, [.. players.Take(2)]);
            case 6:
                players.Add(new Entrant(ScriptedBattle.NewPlayer(servers)) { IsObserver = true });
                // The observer was added last, so cutting from the end keeps it. Four drawn
                // players and the observer make five, of whom the last two players and the
                // observer go in.
                var oneOrTwo = players[^Math.Min(players.Count, 3)..];
                return new BattleOrder(GameConstants.BattleModeId_TogetherSinglePlay_OverField, 2, oneOrTwo);
            case 7:
                var observers = players.ConvertAll(player => player with { IsObserver = true });
                return new BattleOrder(GameConstants.BattleModeId_TogetherSinglePlay_AncientTemple_AI, 1, observers) { Robots = [robot] };
            default:
                var (mode, map) = Queued[seed % Queued.Length];
                return new BattleOrder(mode, map, players);
        }
    }

    static void Disturb(ScriptedBattle play, ScriptedPlayer player, Random random)
    {
        // The draws 4 and 5 have no case, so about a third of the players are left in peace.
        switch (random.Next(6))
        {
            case 0:
                play.Drop(player);
                break;
            case 1:
                play.Drop(player);
                play.Pass(random.Next(20));
                // Opening stays null until a BattleMatch arrives, so a connection that was not
                // given the battle again does not report that it has loaded.
                if (play.Connect(player.PlayerId) is { Opening: not null } again)
                    play.Send(again, new LoadingEndQ());

                break;
            case 2:
                play.Send(player, new BattleLeaveQ());
                break;
            case 3:
                player.StandsStill = true;
                break;
        }
    }

    static IEnumerable<string> FaultsOf(ScriptedBattle play, LocalServers servers)
    {
        var battle = play.Battle;
        var ranks = battle.Heroes.ConvertAll(hero => hero.Rank);
        // Rank 0 is a fault in any battle. Without teams the ranks must also be 1 to n with no gap
        // or repeat: 2 1 3 passes, 1 1 3 does not. Teams may share ranks.
        if (ranks.Contains(0) || !(battle.HasTeams || ranks.Order().SequenceEqual(Enumerable.Range(1, ranks.Count))))
            yield return $"the ranks are {string.Join(' ', ranks)}";

        foreach (var seat in battle.Seats)
        {
            var id = seat.Entrant.PlayerId;
            var name = seat.Hero is { } own ? $"hero {own.Index}" : "an observer";
            // A player who returned has several connections, and the reward may have reached any
            // of them.
            var heard = play.Players.Where(player => player.PlayerId == id).SelectMany(player => player.Heard);
            // The same reward can turn up on a connection and on the seat, so rewards are compared
            // by their encoded bytes and equal ones count once.
            var rewards = heard.Append(seat.Reward).OfType<BattleReward>()
                .DistinctBy(reward => Convert.ToHexString(Codec.Encode(reward)))
                .ToList();
            // An observer gets none, a hero one for each game played. Game counts from 0, so a
            // battle that ended in Game 0 calls for exactly one.
            if (rewards.Count != (seat.Hero is null ? 0 : battle.Contest.Game + 1))
                yield return $"{name} is rewarded {rewards.Count} times";

            // The accounts were created for this battle, so the sum over all weapons must match
            // the rewards marked IsBattleSave.
            var times = servers.Accounts.Change(id, player => player.Account.WeaponRecords.Sum(weapon => weapon.DoCnt));
            if (times != rewards.Count(reward => reward.IsBattleSave))
                yield return $"{name} is booked {times} times";

            if (servers.Presence.InBattle.ContainsKey(id))
                yield return $"{name} is still held";
        }

        foreach (var player in play.Players.Where(player => player.Reward is not null))
        {
            // Reward is the last one heard on that connection. Team battles are left out of this
            // comparison.
            if (!battle.HasTeams && player.Reward!.BattleRank != play.SeatOf(player).Hero!.Rank)
                yield return $"hero {player.Me} was told rank {player.Reward.BattleRank}";
        }
    }
}
