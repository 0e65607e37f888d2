using Server;
using Shared;
using TolvanBattle;

namespace ScriptedPlayers;

/// <summary>One seeded battle to its end, in which players drop, return, leave and stand still.</summary>
static class BattleSoak
{
    static readonly (int Mode, int Map)[] Kinds =
    [
        (GameConstants.BattleModeId_BeginnerBattleRoyal, 1),
        (GameConstants.BattleModeId_NormalBattleRoyal, 2),
        (GameConstants.BattleModeId_NormalBattleRoyal, 3),
        (GameConstants.BattleModeId_TeamPlay, 4),
    ];

    /// <returns>What went wrong; nothing after a sound battle.</returns>
    public static List<string> Play(LocalServers servers, int seed)
    {
        var (random, (mode, map)) = (new Random(seed), Kinds[seed % Kinds.Length]);
        var entrants = Enumerable.Range(0, random.Next(1, 5)).Select(_ => new Entrant(ScriptedBattle.NewPlayer(servers))).ToList();
        var play = new ScriptedBattle(servers, new BattleOrder(mode, map, entrants), seed).Start();

        foreach (var player in play.Players.ToList())
        {
            play.Pass(random.Next(20));
            Disturb(play, player, random);
        }

        if (!play.Until(() => play.Battle.IsOver))
            return [$"Battle {seed} never ends."];

        return [.. FaultsOf(play, servers).Select(fault => $"Battle {seed}: {fault}.")];
    }

    static void Disturb(ScriptedBattle play, ScriptedPlayer player, Random random)
    {
        switch (random.Next(6))
        {
            case 0:
                play.Drop(player);
                break;
            case 1:
                play.Drop(player);
                play.Pass(random.Next(20));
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
        if (ranks.Contains(0) || !(battle.HasTeams || ranks.Order().SequenceEqual(Enumerable.Range(1, ranks.Count))))
            yield return $"the ranks are {string.Join(' ', ranks)}";

        foreach (var seat in battle.Seats)
        {
            var id = seat.Entrant.PlayerId;
            var name = seat.Hero is { } own ? $"hero {own.Index}" : "an observer";
            if (servers.Accounts.Change(id, player =>
                player.Account.WeaponRecords.Sum(weapon => weapon.DoCnt)) is var times && times != (seat.Hero is null ? 0 : 1))
                yield return $"{name} is booked {times} times";

            if (servers.Presence.InBattle.ContainsKey(id))
                yield return $"{name} is still held";
        }

        foreach (var player in play.Players.Where(player => player.Reward is not null))
        {
            if (player.Reward!.BattleRank != play.SeatOf(player).Hero!.Rank)
                yield return $"hero {player.Me} was told rank {player.Reward.BattleRank}";
        }
    }
}
