using Server;
using TolvanBattle;

namespace Bench;

/// <summary>
/// Notes how much room honest play needs above the rows that the battle server holds it against, and what the server takes for lies.
/// </summary>
sealed class HonestRecord
{
    const string Refusal = "Server: Refused in battle";

    readonly Server.Battle battle;
    readonly HashSet<Actor> actors = [];
    readonly List<string> refusals = [];
    double metresOutOfReach;
    double secondsOutOfReach;

    public HonestRecord(Server.Battle battle)
    {
        this.battle = battle;
        battle.Delivered += Hear;
        Log.Sink += NoteRefusal;
    }

    public HonestPlay Total
    {
        get
        {
            actors.UnionWith(battle.Actors);
            return new HonestPlay(
                refusals, metresOutOfReach, secondsOutOfReach, Most(pace => pace.Metres), Most(pace => pace.Blows),
                Most(pace => pace.DashSeconds));
        }
    }

    double Most(Func<Pace, Allowance> allowance) => actors.Max(actor => allowance(actor.Pace).MostUsed);

    void NoteRefusal(LogLevel level, string text)
    {
        if (text.StartsWith(Refusal, StringComparison.Ordinal))
            refusals.Add(text);
    }

    void Hear(Protocol message)
    {
        if (message is not AttackDamageA attack || battle.Find(attack.AttackIndex) is not { } attacker)
            return;

        // Monsters are forgotten when they die.
        actors.Add(attacker);
        foreach (var target in attack.AttackDamageTargets.Select(hit => battle.Find(hit.TargetIndex)).OfType<Actor>())
        {
            var origins = Hits.OriginsOf(attacker, attack.AttackNum);
            var distance = target.Trail.Places.Append(target.Place).Min(place => origins.Min(origin => Vector2.Distance(origin, place)));
            metresOutOfReach = Math.Max(metresOutOfReach, distance - Hits.ReachOf(attacker.SkillOf(attack.AttackNum)!));

            var seconds = battle.Hits.SecondsOutOfReach(attacker, attack.AttackNum, target) ?? Server.Trail.LongestSeconds;
            secondsOutOfReach = Math.Max(secondsOutOfReach, seconds);
        }
    }
}

/// <summary>The most that one battle has asked for.</summary>
/// <param name="Refusals">What the server has logged.</param>
/// <param name="Reach">Metres between the reach of an attack's own row and the nearest place of the target's trail.</param>
/// <param name="Lateness">Seconds for which a target had been out of reach when it was struck.</param>
/// <param name="Metres">By which somebody was ahead of his run.</param>
/// <param name="Blows">By which somebody was ahead of his weapon's quickest chain.</param>
/// <param name="DashSeconds">Of cool time, a whole one included.</param>
sealed record HonestPlay(
    List<string> Refusals, double Reach, double Lateness, double Metres, double Blows, double DashSeconds);
