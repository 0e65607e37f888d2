/// <summary>One thing that a mind can be busy with.</summary>
public abstract class FsmState
{
    /// <summary>Runs whenever the machine is started.</summary>
    public virtual void Initialize() { }

    public virtual void OnUpdate() { }

    public virtual void OnFixedUpdate() { }

    public virtual void OnStateEnter() { }

    public virtual void OnStateLeave() { }
}

/// <summary>Does nothing but wait for a rule.</summary>
public sealed class FsmStateEmpty : FsmState;
