/*
 * Applies what passes with time: Step updates buffs, and PassSecond, run every second from Start,
 * restores stamina and applies burns to actors not dead. Charging and timed orbs belong to one
 * life, so BeginLife restarts them.
 */
namespace Server;

/// <summary>What time alone does to the fighters: buffs run out, stamina and charge grow, burns eat.</summary>
sealed class Upkeep(Battle battle) : Duty(battle)
{
    readonly Dictionary<Contender, List<Timeline.Run>> lifelong = [];

    public override void Start()
    {
        foreach (var hero in Battle.Heroes)
        {
            BeginLife(hero);
            Rules.Passives.StartAutoHeal(hero);
            Rules.Passives.StartHiding(hero);
        }

        Battle.Every(1, PassSecond);
    }

    public override void Step()
    {
        foreach (var hero in Battle.Heroes)
            hero.Buffs.Update();

        foreach (var monster in Battle.Monsters.Living)
            monster.Buffs.Update();
    }

    /// <summary>
    /// Stops the runs of the previous life first, or both sets would go on side by side. A first
    /// life has none to stop.
    /// </summary>
    public void BeginLife(Contender hero)
    {
        lifelong.GetValueOrDefault(hero)?.ForEach(run => run.Stop());
        lifelong[hero] = [Rules.Passives.StartCharging(hero), .. Rules.Passives.StartTimeOrbs(hero)];
    }

    void PassSecond()
    {
        foreach (var actor in Battle.Actors.Where(actor => !actor.IsDead))
        {
            var isGuarding = actor.Posture == eActionState.Guard;
            // Stamina below zero counts as 0, so a debt does not delay the recovery.
            if (actor.Hero is { } build)
                actor.Stamina = Vitals.StaminaAfterSecond(Math.Max(actor.Stamina, 0), build.Current, actor.Stance, isGuarding);

            Rules.Health.Burn(actor);
        }
    }
}
