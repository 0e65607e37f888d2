using Brimzel.Character;
using static eBehaviourState;

/// <summary>The mind of a bot or a monster. It runs only on the client that drives the character.</summary>
public abstract class CharacterAI : FsmAI
{
    /// <summary>The state in which either kind of mind chooses what to do next.</summary>
    public const int Deciding = 1;

    /// <summary>How far off the ground a place may lie and still be moved onto it.</summary>
    public const float GroundSearch = 100;

    const float ChaseStop = 0.5f;

    /// <summary>The states in which a character is at the mercy of a hit.</summary>
    protected static readonly eBehaviourState[] Reactions =
    [
        Blow, BeHit, Impact, KnockBack, KnockDown, Grab, GuardingGrab, GuardBreak, BeParried,
        HalberdNormalSkillTarget, HalberdRareSkillTarget,
    ];

    public Character Owner => field ??= Node.Get<Character>()!;

    /// <summary>Null for a monster, which only turns and walks.</summary>
    public Agent? Agent { get; protected set; }

    public void ResetPath() => Agent?.Goal = null;

    public void Chase(Character target) => WalkTo(target.Node.WorldPosition, ChaseStop);

    /// <param name="stopAt">How far short of the place it halts.</param>
    public void WalkTo(Vector3 place, float stopAt = 0)
    {
        Agent?.StopAt = stopAt;
        Agent?.Goal = place;
    }

    /// <summary>Readies the agent for this frame's goal, or puts the character back on the ground that it has left.</summary>
    /// <returns>Whether a goal may be given now.</returns>
    public bool ReadyToWalk()
    {
        if (Agent is not { } agent)
            return false;

        agent.Speed = Owner.MoveController.GetSpeed();
        if (agent.PathPending)
            return false;

        if (agent.IsOnGround)
            return true;

        if (Ground.Near(Node.WorldPosition, GroundSearch, agent.Areas, out var ground))
            Owner.MoveController.SetForcePosition(ground.X, ground.Z, 0);

        return false;
    }
}
