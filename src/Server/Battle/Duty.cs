namespace Server;

/// <summary>One subject that a battle looks after.</summary>
abstract class Duty(Battle battle)
{
    /// <summary>Whether it is still stepped in the pause between the deciding death and the end.</summary>
    public virtual bool OutlastsDecision => false;

    protected Battle Battle => battle;
    protected Audience Audience => battle.Audience;
    protected ServerTables Tables => battle.Tables;
    protected BattleRules Rules => battle.Rules;
    protected Random Random => battle.Random;
    protected DateTime Now => battle.Now;

    public virtual void Start()
    {
    }

    public virtual void Step()
    {
    }
}
