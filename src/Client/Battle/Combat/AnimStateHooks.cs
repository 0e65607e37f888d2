/// <summary>Hears which of a hero's marked states its graph enters and leaves.</summary>
public interface iAnimatorOnState
{
    void OnStateEnter(eHeroAnimationState state);

    void OnStateExit(eHeroAnimationState state);
}

/// <summary>Marks a state of a hero's graph.</summary>
public sealed class HeroAnimStateObserver : StateHook
{
    public eHeroAnimationState heroAnimState { get; set; }
    public iAnimatorOnState? animController { get; set; }

    public override void OnEnter(StateChange change) => animController?.OnStateEnter(heroAnimState);

    public override void OnExit(StateChange change) => animController?.OnStateExit(heroAnimState);
}

/// <summary>Marks a state of a monster's graph.</summary>
public sealed class MonsterAnimStateObserver : StateHook
{
    public eMonsterAnimationState monsterAnimState { get; set; }
    public MonsterAnimState? monsterAnimController { get; set; }

    public override void OnEnter(StateChange change) => monsterAnimController?.OnStateEnter(monsterAnimState);

    public override void OnExit(StateChange change) => monsterAnimController?.OnStateExit(monsterAnimState);
}

/// <summary>Marks a mood of a drone's graph.</summary>
public sealed class DroneAnimStateObserver : StateHook
{
    public eDroneAnimationState droneAnimState { get; set; } = eDroneAnimationState.None;
    public DroneAnimState? DroneAnimController { get; set; }

    public override void OnExit(StateChange change) => DroneAnimController?.OnStateExit(droneAnimState);
}

/// <summary>Has a relic show its new level once it has closed.</summary>
public sealed class RelicCloseState : StateHook
{
    public override void OnExit(StateChange change) => change.Animator.Node.Get<Brimzel.Map.Relic>()?.ChangeLevel();
}

/// <summary>Tells a skill, once, that a state was entered, and whether it was played through when it is left.</summary>
public sealed class AnimStateBehaviour : StateHook
{
    public string stateName { get; set; } = "";
    public float EXITTIME { get; set; } = CharacterAnimController.EXITTIME;
    public Action? StateEnter { get; set; }
    public Action<bool>? StateExit { get; set; }

    public override void OnEnter(StateChange change)
    {
        (var entered, StateEnter) = (StateEnter, null);
        entered?.Invoke();
    }

    public override void OnExit(StateChange change)
    {
        (var left, StateExit) = (StateExit, null);
        left?.Invoke(change.Progress >= EXITTIME);
    }
}

/// <summary>Passes the entering and leaving of a monster's state on to whoever listens.</summary>
public sealed class AnimStateForMonster : StateHook
{
    public Signal<StateChange> OnStateEntered { get; } = new();
    public Signal<StateChange> OnStateExited { get; } = new();

    public override void OnEnter(StateChange change) => OnStateEntered.Raise(change);

    public override void OnExit(StateChange change) => OnStateExited.Raise(change);
}
