/// <summary>Counts the seconds until the player's fallen hero returns to a death match.</summary>
public sealed class RebirthCounter : Component
{
    public Node root = null!;
    public NumberLabel count = null!;

    public void Show(BattleHero? target)
    {
        if (target?.RebirthTime is null)
            return;

        root.Active = true;
        Run(Timer(target), nameof(Timer));
    }

    public void Hide()
    {
        Stop(nameof(Timer));
        root.Active = false;
    }

    IEnumerator<Wait> Timer(BattleHero hero)
    {
        // Read anew in each frame, so a changed time is followed; if it becomes null, the pattern
        // fails and the count ends.
        while (hero.RebirthTime - GameConfig.NowTime is { TotalSeconds: > 0 and var remaining })
        {
            // Adding one rounds up: 4.2 s left reads 5, and 0.3 s reads 1. The minimum keeps a
            // full delay of 10 s from reading 11.
            count.Value = (int)Math.Min(hero.Stat.RebirthDeleyTime, remaining + 1);
            yield return Wait.Frame;
        }

        count.Value = 0;
        root.Active = false;
    }
}
