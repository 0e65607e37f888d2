using Brimzel.Character;
using Brimzel.Character.AI;
using static FsmCore.TransitionRule;

/// <summary>A drone's mind: it drifts round an owner who stands, follows one who walks, and points out enemies.</summary>
public sealed class DroneAI : FsmAI
{
    public const int Drifting = 0;
    public const int InAMood = 1;
    public const int Following = 2;
    public const int Hacking = 3;
    public const int Warning = 4;
    public const int Mourning = 5;

    public Line detectEffectLineRenderer = null!;

    /// <summary>The share of a turn that it makes in one frame while it drifts.</summary>
    public float rotationSpeed { get; set; } = 0.1f;

    public Drone Owner => field ??= Node.Get<Drone>()!;

    protected override void OnStart()
    {
        if (Owner.IsLobbyCreate)
            return;

        base.OnStart();

        // The others' drones are started as their heroes come into view.
        if (Owner.OwnerHero is { IsMe: true })
            Owner.StartAI();
    }

    protected override FsmCore SetFsm()
    {
        var fsm = new FsmCore { DefaultStateKey = Drifting };
        fsm.AddGlobalState(When(100, new DroneOwnerHeroDeadCondition(Owner), Mourning));

        fsm.AddState(Drifting, new DroneIdleMoveState(Owner),
            When(10, new DroneFollowTargetVelocityCondition(Owner), Following),
            When(0, new DroneDetectEnemyCondition(Owner), Warning));

        fsm.AddState(InAMood, new DroneEmotionState(Owner),
            Unless(0, new DroneBStateCondition(Owner, eDroneBehaviourState.Emotion), Drifting));

        fsm.AddState(Following, new DroneFollowMoveState(Owner),
            When(10, new DroneDetectEnemyCondition(Owner), Warning),
            Unless(0, new DroneFollowTargetVelocityCondition(Owner), Drifting));

        fsm.AddState(Hacking, new DroneHackingState(Owner));

        fsm.AddState(Warning, new DroneDetectEnemyState(Owner),
            Unless(0, new DroneBStateCondition(Owner, eDroneBehaviourState.Surprise), Drifting));

        fsm.AddState(Mourning, new DroneOwnerHeroDeadState(Owner));
        return fsm;
    }
}
