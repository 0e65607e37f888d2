using TolvanBattle;

namespace Server;

/// <summary>The rule by which a battle is won. In a free-for-all every hero is a team of its own.</summary>
abstract class Contest(Battle battle) : Duty(battle)
{
    /// <summary>Null until the battle is decided.</summary>
    public sbyte? Winner { get; private set; }

    /// <summary>The best hero of the winning team, where there are teams.</summary>
    public Contender? Mvp { get; private set; }

    /// <summary>The number of the present game, where several are played in one battle. Each is booked once.</summary>
    public int Game { get; protected set; }

    /// <summary>While it holds nobody is hurt, and the bots stand still.</summary>
    public virtual bool IsTruce => false;

    /// <summary>Whether there has been enough of a fight to pay for.</summary>
    public virtual bool IsFought => Battle.Deaths.HasAnyHeroFallen;

    /// <summary>Whether the dead lose credits, and their killers gain some.</summary>
    public virtual bool PaysForDeaths => true;

    /// <summary>What the heroes can buy anywhere on the map; 0 for nothing.</summary>
    public virtual int ShopGroup => 0;

    /// <summary>What somebody gets who leaves now.</summary>
    public abstract int WorstOpenRank { get; }

    /// <summary>Between the reward and the end.</summary>
    protected abstract TimeSpan Pause { get; }

    /// <summary>Every team, or those that are still in play.</summary>
    protected abstract IEnumerable<IGrouping<sbyte, Contender>> Contestants { get; }

    /// <summary>A hero has no hit points left.</summary>
    public virtual void Fell(Contender hero) => Battle.Deaths.Kill(hero, hero.Wound);

    /// <summary>Adds to a hero's death what follows from this rule, before it is told.</summary>
    public abstract void Describe(Contender victim, Contender? killer, DeadCharacter death);

    public abstract void AfterDeath(Contender victim);

    /// <summary>Ranks the teams as they stand.</summary>
    public void DecideNow() => Decide(Contestants
        .OrderByDescending(team => ScoreOf(team.Key))
        .ThenByDescending(team => team.Sum(hero => hero.IsDead ? 0 : hero.HitPoint))
        .ThenByDescending(team => team.Sum(hero => hero.Tally.Kills)));

    protected static void Rank(IEnumerable<Contender> team, int rank)
    {
        foreach (var hero in team.Where(hero => hero.Rank == 0))
            hero.Rank = rank;
    }

    protected virtual int ScoreOf(sbyte team) => 0;

    protected void Decide(IEnumerable<IGrouping<sbyte, Contender>> bestFirst)
    {
        var teams = bestFirst.ToList();
        foreach (var (place, team) in teams.Index())
            Rank(team, place + 1);

        // Who fights alone wins, even if nobody is left.
        Winner = teams.FirstOrDefault()?.Key ?? Battle.Heroes.Find(hero => hero.Rank == 1)?.Team ?? 0;
        if (Battle.HasTeams)
        {
            Mvp = teams.FirstOrDefault()?.Where(hero => !hero.HasLeft)
                .MaxBy(hero => (hero.Tally.Score, hero.Tally.Kills, hero.Tally.DamageDealt));
        }

        Battle.Exits.Close(Battle.Seats, Pause);
    }

    /// <summary>Brings a hero back to its start place, dead or alive, with full hit points.</summary>
    protected void Rebirth(Contender hero)
    {
        hero.Revive(shareOfHitPoints: 1);
        hero.Pace.Depart();
        hero.Put(hero.StartPlace.Place, hero.StartPlace.AngleY, Now);
        hero.Tally.KillsThisLife = 0;
        hero.Seat?.Followed = hero;
        Battle.Upkeep.BeginLife(hero);

        Audience.TellAll(new Rebirth
        {
            HeroIndex = hero.Index,
            SyncInfo = hero.Sample,
            HeroStat = hero.Build.ToRecord(),
            HeroCredit = hero.Credit,
            GearLv = (short)hero.GearLevel,
        });
        Battle.Views.NotePlacedEverywhere(hero);
    }
}
