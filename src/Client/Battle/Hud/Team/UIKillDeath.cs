/// <summary>A hero's kills and deaths, each of which flashes when it changes.</summary>
public sealed class UIKillDeath : Component
{
    /// <summary>
    /// The values are bits to be combined: Kill | Death is 3 and shows both columns.
    /// </summary>
    [Flags]
    public enum eViewFlag
    {
        None = 0,
        Kill = 1,
        Death = 2,
    }

    public Node root = null!;
    public NumberLabel kdaKill = null!;
    public NumberLabel kdaDeath = null!;
    public Node kdakillIcon = null!;
    public Node kdaDeathIcon = null!;
    public Node kdaKillChangeEffect = null!;
    public Node kdaDeathChangeEffect = null!;

    public BattleHero? Target { get; private set; }

    /// <summary>
    /// Chooses hero and columns only; the numbers follow in LateFrame, so a new hero with other
    /// scores makes them flash as well.
    /// </summary>
    public void Show(BattleHero? target, eViewFlag viewFlag)
    {
        Target = target;
        root.Active = true;
        kdaKill.Node.Active = kdakillIcon.Active = viewFlag.HasFlag(eViewFlag.Kill);
        kdaDeath.Node.Active = kdaDeathIcon.Active = viewFlag.HasFlag(eViewFlag.Death);
    }

    public void Hide() => root.Active = false;

    protected override void LateFrame()
    {
        if (!root.Active || Target is null)
            return;

        Count(kdaKill, Target.HeroInfo.KillScore, kdaKillChangeEffect);
        Count(kdaDeath, Target.HeroInfo.DeathScore, kdaDeathChangeEffect);
    }

    static void Count(NumberLabel label, int score, Node changeEffect)
    {
        // A hidden label keeps its old number and catches up once it is shown. A score that jumps
        // from 2 to 5 between two frames flashes once.
        if (!label.Node.Active || label.Value == score)
            return;

        label.Value = score;
        changeEffect.Restart();
    }
}
