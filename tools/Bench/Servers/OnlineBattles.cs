/*
 * Starts one set of local servers and plays every battle on it: first the soak battles, one for
 * each seed from 1 to 100, then the timed ones through StepCost.
 */
using Server;
using Shared;

namespace Bench;

/// <summary>What a step of a battle of twelve costs the server, and whether a hundred disturbed battles all end soundly.</summary>
sealed class OnlineBattles : Measurement
{
    const int SoakBattles = 100;
    const int TimedBattles = 9;
    const int FieldMap = 2;

    public override string[] Names => ["online.soak", "online.tick", "online.tick.twelve"];

    public override void Take(Report report)
    {
        using var servers = LocalServers.StartAsync(Game.DataFolder, seed: 1, log: report.Fault).Result;
        var faults = Enumerable.Range(1, SoakBattles).Select(seed => BattleSoak.Play(servers, seed)).ToList();
        // The list made above matters, since the results are read again for the figure; a lazy
        // query would play all the battles a second time.
        faults.ForEach(battle => battle.ForEach(report.Fault));

        // A battle is sound if its list of faults is empty, so three battles with faults give 97.
        report.Figure("online.soak", faults.Count(battle => battle.Count == 0), "sound battles");
        report.Figure("online.tick", StepCost(servers, players: 1), "ms");
        report.Figure("online.tick.twelve", StepCost(servers, players: 12), "ms");
    }

    /// <summary>
    /// The median of nine battles, the fifth when sorted, keeps one slow battle from moving the
    /// figure.
    /// </summary>
    static double StepCost(LocalServers servers, int players) => Median(Enumerable.Range(1, TimedBattles).Select(seed =>
    {
        var entrants = Enumerable.Range(0, players).Select(_ => new Entrant(ScriptedBattle.NewPlayer(servers))).ToList();
        var play = new ScriptedBattle(servers,
            new BattleOrder(GameConstants.BattleModeId_NormalBattleRoyal, FieldMap, entrants), seed);
        play.Start().Until(() => play.Battle.IsOver);
        // An average over the whole battle: 450 ms of server time in 3000 steps gives 0.15.
        return Math.Round(play.ServerTime.TotalMilliseconds / play.Steps, 3);
    }));
}
