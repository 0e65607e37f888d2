using Server;
using Shared;
using TolvanBattle;

namespace Bench;

/// <summary>
/// Another player of a battle, on a perfect line. His hero and the bots that he drives stand a while, and then run elsewhere at
/// full speed, whoever is striking at them.
/// </summary>
sealed class RestlessRival
{
    const double SecondsAStep = 0.1;
    const int StepsOfARound = 60;
    const int StepsOfARun = 35;

    readonly Server.Battle battle;
    readonly Seat seat;
    readonly ScriptedPlayer player;
    readonly Dictionary<short, Vector2> goals = [];
    readonly Random random;
    DateTime next;
    int steps;

    public RestlessRival(Server.Battle battle, int seed)
    {
        (this.battle, random) = (battle, new Random(seed));
        seat = battle.Seats[^1];
        player = new ScriptedPlayer(seat.Entrant.PlayerId, remoteId: int.MaxValue, battle.Tables) { StandsStill = true };
        battle.Entrance.Admit(player.PlayerId, player, eReconnectType.None);
        battle.Receive(seat, new LoadingEndQ());
    }

    /// <summary>Does what is due by now; to be called in every frame.</summary>
    public void Play()
    {
        if (!player.IsPlaying || battle.Now < next)
            return;

        next = battle.Now.AddSeconds(SecondsAStep / 2);
        steps++;
        foreach (var index in player.Driven.Append(player.Me))
        {
            if (battle.Find(index) is { IsStanding: true } actor)
                Move(actor);
        }

        player.Act(battle.Now).ForEach(request => battle.Receive(seat, request));
    }

    void Move(Actor actor)
    {
        // Not all at the same moment.
        var step = (steps + 8 * actor.Index) % StepsOfARound;
        if (step == 0)
        {
            var zone = battle.SafeZone.Present;
            var centre = zone is null ? Vector2.Zero : new Vector2(zone.NextCenterX, zone.NextCenterZ);
            goals[actor.Index] = centre + new Vector2(random.Next(-15, 16), random.Next(-15, 16));
            Report(actor, eBehaviourState.Move);
        }

        if (!goals.TryGetValue(actor.Index, out var goal))
            return;

        var (way, stride) = (goal - actor.Place, actor.Speed * (float)SecondsAStep);
        if (step < StepsOfARun && way.Length() > stride)
        {
            player.Put(actor.Index, actor.Place + Vector2.Normalize(way) * stride);
            return;
        }

        goals.Remove(actor.Index);
        Report(actor, eBehaviourState.Idle);
    }

    void Report(Actor actor, eBehaviourState state) => battle.Receive(seat, new HeroBStateQ
    {
        CharacterIndex = actor.Index,
        SyncInfoBState = new() { PosX = actor.Place.X, PosZ = actor.Place.Y, SyncTime = battle.Now, BehaviourState = (short)state },
    });
}
