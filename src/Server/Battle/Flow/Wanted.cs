/*
 * Looks once a second, in a battle royal, for a living hero with a clear lead in kills and posts a
 * notice on him to all. That single notice holds the whole state: LookForLeader makes it, NoteKill
 * raises its price and Close cuts it short. They and the readers go through Current, which yields
 * the notice only until its end time.
 */
using TolvanBattle;

namespace Server;

/// <summary>Puts a bounty on the hero who leads a battle royal by kills.</summary>
sealed class Wanted(Battle battle) : Duty(battle)
{
    const int LeastKills = 3;
    const int SecondsToExposure = 5;
    const int SecondsToAlarm = 35;
    const int Seconds = 45;
    const int SecondsOfRest = 15;

    WantedInfo? notice;

    public Contender? Exposed => Current?.WantedHero_ExposeTime <= Now ? Battle.FindHero(Current.WantedHeroIndex) : null;

    /// <summary>
    /// Without a notice the comparison with null is false, so the result is null.
    /// </summary>
    WantedInfo? Current => Now < notice?.WantedEndTime ? notice : null;

    public override void Start()
    {
        if (Battle.Contest is BattleRoyal)
            Battle.Every(1, LookForLeader);
    }

    public void Tell(Seat seat)
    {
        if (Current is { } current)
            seat.Send(current);
    }

    /// <summary>Raises the bounty if the killer is the wanted hero.</summary>
    public void NoteKill(Contender killer)
    {
        if (Current is { } current && current.WantedHeroIndex == killer.Index)
            Post(current, killer);
    }

    /// <summary>Ends the hunt if it was for this hero.</summary>
    /// <returns>The bounty; 0 for any other hero.</returns>
    public int Close(Contender dead)
    {
        if (Current is not { } current || current.WantedHeroIndex != dead.Index)
            return 0;

        // Current is null from here on, and the rest is counted from this moment: a hunt closed
        // after 20 seconds allows a new one after 35, not 60.
        current.WantedEndTime = Now;
        return current.WantedCredit;
    }

    void LookForLeader()
    {
        if (Now < notice?.WantedEndTime.AddSeconds(SecondsOfRest))
            return;

        var best = Battle.Heroes.Where(hero => !hero.IsDead).OrderByDescending(hero => hero.Tally.Kills).ToList();
        // Needs two living heroes and a sole leader: kills of 4 and 3 raise a notice, 4 and 4 do
        // not.
        if (best is not [{ Tally.Kills: >= LeastKills and var kills } leader, var second, ..] || second.Tally.Kills == kills)
            return;

        notice = new WantedInfo
        {
            WantedHeroIndex = leader.Index,
            WantedStartTime = Now,
            WantedHero_ExposeTime = Now.AddSeconds(SecondsToExposure),
            WantedEnd_AlarmTime = Now.AddSeconds(SecondsToAlarm),
            WantedEndTime = Now.AddSeconds(Seconds),
        };
        Post(notice, leader);
        Battle.Progress.Count(leader, eSeasonQuestCategory.BecomeWanted);
    }

    void Post(WantedInfo poster, Contender hero)
    {
        poster.WantedCredit = hero.Tally.Kills * Battle.Rates.BountyPerKill;
        // More than 127 kills are shown as 127.
        poster.HeroKillCount = sbyte.CreateSaturating(hero.Tally.Kills);
        Audience.TellAll(poster);
    }
}
