using Brimzel.Design;

namespace Brimzel.Character;

/// <summary>A hero's hovering companion and the abilities it brings. Each client moves its own copy.</summary>
public class Drone : Component
{
    public const string Folder = "Prefabs/Drone/";

    const float ResultRestSeconds = 1;

    static readonly eDroneBehaviourState[] ResultMoods =
        [eDroneBehaviourState.Idle, eDroneBehaviourState.Emotion, eDroneBehaviourState.Surprise];

    /// <summary>Keeps its own layer when the drone is shown or hidden.</summary>
    public Node effect = null!;

    public DroneDetectTarget detectTarget = null!;

    eDroneAbilityFlag _abilityFlag;

    /// <summary>Where it hovers, from its owner's feet, in the world's axes.</summary>
    public Vector3 offSet { get; set; }

    /// <summary>Null outside a battle.</summary>
    public Hero? OwnerHero { get; private set; }

    public DroneAI AI => field ??= Node.Get<DroneAI>()!;
    public DroneAnimState AnimController => field ??= Node.Get<DroneAnimState>()!;

    public Design.Drone? Data { get; private set; }
    public List<DroneAbility> Ablitiys { get; private set; } = [];
    public bool IsLobbyCreate { get; private set; }
    public Node? HackingTarget { get; private set; }
    public eDroneBehaviourState DroneBehaviourState { get; private set; }

    /// <summary>Its place beside its owner; at his other side when he raises the weapon there.</summary>
    public Vector3 Home => OwnerHero is not { } owner ? Node.WorldPosition
        : owner.Node.WorldPosition + (owner.behaviourState == eBehaviourState.VictoryPose ? offSet with { X = -offSet.X } : offSet);

    public void SetDrone(int id, Hero owner)
    {
        (OwnerHero, IsLobbyCreate) = (owner, false);
        Data = DroneData.Instance.GetData(id);
        SetAblility(id);
        ApplyAblilityStat();
    }

    /// <summary>Makes it a show piece, which only plays what it is asked to.</summary>
    public void SetLobbyDrone(int id)
    {
        IsLobbyCreate = true;
        Data = DroneData.Instance.GetData(id);
        Utils.ChangeLayers(Node, eLayer.Map);
        SetAblility(id);
        detectTarget.Node.Active = false;
        Node.Ensure<SpinMouseForDrone>();
    }

    public void SetAblility(int id)
    {
        Ablitiys = DroneData.Instance.GetAbilityList(id);
        _abilityFlag = eDroneAbilityFlag.None;
        foreach (var ability in Ablitiys)
        {
            // An ability that has a flag shares its name with it.
            if (Enum.TryParse(Enum.GetName((eDroneAbility)ability.AbliltyType), out eDroneAbilityFlag flag))
                _abilityFlag |= flag;
        }
    }

    /// <summary>Whether it has all of these.</summary>
    public bool IsHaveAblility(eDroneAbilityFlag flags) => (_abilityFlag & flags) == flags;

    public DroneAbility? FindAbility(eDroneAbility type) => Ablitiys.Find(ability => ability.AbliltyType == (int)type);

    /// <summary>Only the player's own drone looks out for enemies.</summary>
    public void ApplyAblilityStat()
    {
        var detection = OwnerHero is { IsMe: true } ? FindAbility(eDroneAbility.DetectEnemy) : null;
        detectTarget.Node.Active = detection is not null;
        if (detection is null)
            return;

        detectTarget.Node.Position = new Vector3(0, -offSet.Y, 0);
        detectTarget.SetDetectTarget(enable: true, detection.VariableValue1);
    }

    public void StartAI()
    {
        InitPosition();
        AI.StartAI();
    }

    public void StopAI()
    {
        InitPosition();
        AI.StopAI();
    }

    /// <summary>Its owner is back from the dead, which nothing but a fresh start gets it over.</summary>
    public void RestartAI()
    {
        StopAI();
        StartAI();
    }

    public void InitPosition() => Node.WorldPosition = Home;

    public void SetBehaviourState(eDroneBehaviourState state)
    {
        DroneBehaviourState = state;
        switch (state)
        {
            case eDroneBehaviourState.Idle:
                IdleState();
                break;
            case eDroneBehaviourState.Move:
                MoveState();
                break;
            case eDroneBehaviourState.Hacking:
                HackingState();
                break;
            case eDroneBehaviourState.Emotion:
                EmotionState();
                break;
            case eDroneBehaviourState.Surprise:
                SurprizeState();
                break;
            case eDroneBehaviourState.OwnerDead:
                OwnerDeadState();
                break;
        }
    }

    public void DoHacking(Node target)
    {
        HackingTarget = target;
        AI.ChangeState(DroneAI.Hacking);
    }

    /// <summary>From now on it shows one mood after another.</summary>
    public void BattleResult() => Run(ShowMoods(), nameof(ShowMoods));

    public void SetEmotionLobby() => AnimController.SetAnimation(eDroneAnimationState.Emotion_Lobby);

    protected virtual void IdleState() => AnimController.SetAnimation(eDroneAnimationState.Idle);
    protected virtual void MoveState() => AnimController.SetAnimation(eDroneAnimationState.Move);
    protected virtual void HackingState() => AnimController.SetAnimation(eDroneAnimationState.Hacking);
    protected virtual void EmotionState() => AnimController.SetAnimation(eDroneAnimationState.Emotion);
    protected virtual void SurprizeState() => AnimController.SetAnimation(eDroneAnimationState.Surprise);
    protected virtual void OwnerDeadState() => AnimController.SetAnimation(eDroneAnimationState.OwnerDead);

    protected override void LateFrame()
    {
        if (OwnerHero is { } owner && Node.Layer != (int)owner.Layer)
            Utils.ChangeLayers(Node, owner.Layer, effect, detectTarget.Node);
    }

    IEnumerator<Wait> ShowMoods()
    {
        while (true)
        {
            SetBehaviourState(ResultMoods[Rand.Range(0, ResultMoods.Length)]);
            yield return DroneBehaviourState == eDroneBehaviourState.Idle
                ? Wait.Seconds(ResultRestSeconds)
                : Wait.Until(() => DroneBehaviourState == eDroneBehaviourState.Idle);
        }
    }
}
