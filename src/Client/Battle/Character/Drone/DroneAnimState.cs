using Brimzel.Character;

/// <summary>Plays a drone's animations, and brings it back to idle when a mood is over.</summary>
public sealed class DroneAnimState : Component
{
    /// <summary>The state last asked for.</summary>
    public eDroneAnimationState State { get; private set; } = eDroneAnimationState.None;

    Animator Animator => field ??= Node.Down<Animator>()!;

    public void SetAnimation(eDroneAnimationState state)
    {
        if (TriggerOf(State) is { } outdated)
            Animator.Unfire(outdated);

        State = state;
        if (TriggerOf(state) is { } trigger)
            Animator.Fire(trigger);
    }

    /// <remarks>A mood that was cut short leaves the drone to whatever cut it, such as its owner's death.</remarks>
    public void OnStateExit(eDroneAnimationState state)
    {
        var isMood = state is eDroneAnimationState.Hacking or eDroneAnimationState.Emotion or eDroneAnimationState.Surprise;
        if (isMood && state == State)
            Node.Get<Drone>()!.SetBehaviourState(eDroneBehaviourState.Idle);
    }

    protected override void OnStart()
    {
        foreach (var observer in Animator.Hooks<DroneAnimStateObserver>())
            observer.DroneAnimController = this;
    }

    static string? TriggerOf(eDroneAnimationState state) => state == eDroneAnimationState.None ? null : Enum.GetName(state);
}
