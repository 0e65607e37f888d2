/*
 * Runs a battle in which teams drop out one after another until at most one has a living hero. A
 * hero without hit points comes to Fell, which kills him outright or, if a team-mate stands, downs
 * him until a deadline. From there Rescue puts him back on his feet, or Step kills him when the
 * deadline passes. AfterDeath takes the remaining downed of a team that has nobody standing, then
 * ranks the team and either decides the battle or sends the team out early.
 */
using TolvanBattle;
using static Server.Refusals;

namespace Server;

/// <summary>The last team wins. A hero who falls while a team-mate stands is only downed, and can be rescued.</summary>
sealed class BattleRoyal : Contest
{
    const float RescuedShare = 0.5f;

    /// <summary>For a team that is out before the end.</summary>
    static readonly TimeSpan PauseWithoutBanner = TimeSpan.FromSeconds(5);

    public BattleRoyal(Battle battle)
        : base(battle) => battle.On<GroggyAwakeQ>(Rescue);

    /// <summary>
    /// Counted while the leaver's own team is still in play: with four teams alive, whoever gives
    /// up takes rank 4.
    /// </summary>
    public override int WorstOpenRank => Contestants.Count();

    /// <summary>The win banner comes after almost five seconds, and shows for three.</summary>
    protected override TimeSpan Pause => TimeSpan.FromSeconds(8);

    /// <summary>
    /// A downed hero is not dead, so a team whose last heroes are being killed off still counts
    /// here until the last of them dies.
    /// </summary>
    protected override IEnumerable<IGrouping<sbyte, Contender>> Contestants =>
        Battle.Heroes.GroupBy(hero => hero.Team).Where(team => team.Any(hero => !hero.IsDead));

    public override void Step()
    {
        foreach (var hero in Battle.Heroes)
        {
            // DownedUntil is null for a hero who was not downed, and a comparison with null is
            // false, so he is passed over. The check for a decided battle stands inside the loop
            // because a kill in it may decide the battle.
            if (hero.DownedUntil <= Now && !Battle.IsDecided)
                Battle.Deaths.Kill(hero, hero.Wound);
        }
    }

    public override void Fell(Contender hero)
    {
        // The hero himself is left out of the search, so a team of one finds no mate and its hero
        // dies at once.
        if (!TeamOf(hero).Any(mate => mate != hero && mate.IsStanding))
        {
            base.Fell(hero);
            return;
        }

        // This deadline is what Step compares with the clock and what Rescue demands.
        hero.DownedUntil = Now.AddSeconds(Battle.Factors.TeamBattleroyalGroggyAwakeWaitTime);
        hero.Posture = eActionState.Groggy;
        hero.Enter(eBehaviourState.Groggy);
        hero.Build.SetFeverPoint(0);
        hero.Aura = null;
        Rules.Skills.End(hero);

        // Only a driver reports the fall to the others, and this hero may have none, or one whose line is dead.
        if (!Battle.Drivers.IsAble(hero.Driver))
            Battle.Views.ShowAnew(hero);
    }

    public override void Describe(Contender victim, Contender? killer, DeadCharacter death) =>
        death.JarOfSouls = Chests.FillJar(victim);

    public override void AfterDeath(Contender victim)
    {
        var team = TeamOf(victim).ToList();
        if (team.Exists(hero => hero.IsStanding))
            return;

        // One downed mate is killed per call, and the ranking below is reached only when the whole
        // team is dead.
        if (team.Find(hero => !hero.IsDead) is { } downed)
        {
            Battle.Deaths.Kill(downed, downed.Wound);
            return;
        }

        // The dead team no longer counts among the contestants, so with three teams left it gets
        // rank 4. If none is left it gets rank 1, and Decide, given an empty list, finds the
        // winner by that rank. Rank passes over heroes who have one already, such as those who
        // gave up.
        var teamsLeft = WorstOpenRank;
        Rank(team, teamsLeft + 1);
        if (teamsLeft <= 1)
            Decide(Contestants);
        else if (Battle.HasTeams)
            Battle.Exits.Close(team.Select(hero => hero.Seat).OfType<Seat>(), PauseWithoutBanner);
        else if (victim.Seat is { } seat)
            Battle.Office.Settle(seat);
    }

    IEnumerable<Contender> TeamOf(Contender hero) => Battle.Heroes.Where(other => other.Team == hero.Team);

    void Rescue(Seat seat, GroggyAwakeQ request)
    {
        var helper = Battle.ActingHero(seat, request.DoHeroIndex);
        var downed = Battle.FindHero(request.AwakeHeroIndex);
        Require(downed is { DownedUntil: not null } && downed.Team == helper.Team, Result.GroggyHeroNull);
        helper.RequireNear(downed.Place);

        // The deadline is counted back to the fall: with a wait of 30 seconds and a rescue of 5,
        // at most 25 may remain, plus the clock tolerance. More than that means less than 5
        // seconds have passed since the fall.
        var soonest = Battle.Factors.TeamBattleroyalGroggyAwakeWaitTime - Battle.Factors.TeamBattleroyalGroggyAwakeTime;
        var hasTakenItsTime = downed.DownedUntil - Now <= TimeSpan.FromSeconds(soonest) + Claims.ClockTolerance;
        Battle.RequireSound(hasTakenItsTime, helper, "it rescues too fast", Result.BattleState);

        // The hero is revived before the message is built, since the message carries his place and
        // stats as they are after it.
        downed.Revive(RescuedShare);
        downed.ChargeTime = 0;
        Audience.TellAll(new GroggyAwake { HeroIndex = downed.Index, SyncInfo = downed.Sample, HeroStat = downed.Build.ToRecord() });
        Battle.Views.NotePlacedEverywhere(downed);
        Battle.Orbs.PayOwed(downed);
    }
}
