/// <summary>The question behind one rule of a mind. Some keep a timer, so no two rules share one.</summary>
public abstract class FsmCondition
{
    public abstract bool IsSatisfied(FsmState? curr, FsmState? next);

    /// <summary>Runs whenever the machine is started.</summary>
    public virtual void Initialize() { }
}

/// <summary>Never holds.</summary>
public sealed class FsmCondFalse : FsmCondition
{
    public override bool IsSatisfied(FsmState? curr, FsmState? next) => false;
}
