using System.Diagnostics.CodeAnalysis;
using Brimzel.Character;

/// <summary>The camera that follows one hero, looks ahead of it, and shows only what that hero can see.</summary>
public sealed class HeroCameraController : Component
{
    const float DeadDampTime = 4;

    /// <summary>The child that is moved ahead of the hero.</summary>
    public Node smoothControl = null!;

    /// <summary>Where the rig stands, seen from the hero.</summary>
    public Vector3 _offSet;

    /// <summary>Where it drifts to when the player's hero has died.</summary>
    public Vector3 deadFocus;

    public float _moveDampTime = 0.2f;
    public float _attackDampTime = 0.4f;
    public float _dampDistance = 1;
    public bool _isSmoothDamp;

    CameraTweenFOV tween = null!;
    HitCameraShake hitShake = null!;
    AnimatorCameraShake animatorShake = null!;
    MapRoofController? roofs;

    /// <summary>The last target: the camera stays with it when <see cref="Target"/> is cleared.</summary>
    BattleHero? followed;

    Vector3 followVelocity;
    Vector3 lookAheadVelocity;
    Vector3 defaultOffset;
    float defaultDampTime;

    /// <summary>The one of the battle scene; null outside it.</summary>
    public static HeroCameraController? Current => GameCameraController.Instance?.heroCameraController;

    public Camera mainCamera => tween.mainCamera;

    public BattleHero? Target { get; private set; }

    public short TargetIndex => Target?.Index ?? GameConfig.EMPTY_CONTROL_HERO_INDEX;

    public bool IsTargetAttacking => followed?.behaviourState is >= eBehaviourState.Attack1 and <= eBehaviourState.SpecialSkill1;

    public void SetTarget(BattleHero? target)
    {
        if (target != null && Target != null)
            LookThrough(Target, false);

        Target = target;
        if (target == null)
            return;

        LookThrough(target, true);
        if (HeroManager.Instance.MyHero is { } myHero && target.IsMyTeam(myHero))
            myHero.SetVisibleLayer(true);

        foreach (var other in HeroManager.Instance.OtherHeros.Values)
            other.SetVisibleLayer(target.IsMyTeam(other));

        target.OpenEars();
        followed = target;
        SetTargetPosition(smooth: false);
        roofs?.Target = target;
    }

    public void SetTargetPosition(bool smooth)
    {
        if (followed == null)
            return;

        var goal = followed.Node.WorldPosition + _offSet;
        Node.WorldPosition = smooth
            ? Maths.SmoothDamp(Node.WorldPosition, goal, ref followVelocity, _moveDampTime, Time.Delta)
            : goal;
    }

    public bool IsCameraOwner(Character character) => Target != null && Target.Index == character.Index;

    public bool IsSameTeamCameraOwner(Character character) => HeroManager.Instance.IsSameTeam(Target, character);

    /// <param name="isLiveCheck">Whether a dead hero sees nobody.</param>
    public bool IsHideTargetToCameraOwner([NotNullWhen(false)] Character? target, bool isLiveCheck = true)
    {
        if (followed == null || (isLiveCheck && followed.IsDead) || target == null || target.Layer == eLayer.HiddenObject)
            return true;

        return !target.IsMe && !followed.IsMyTeam(target) && Utils.IsHideTarget(followed, target);
    }

    public void DeadHero()
    {
        _offSet = deadFocus;
        _moveDampTime = DeadDampTime;
    }

    public void RebirthHero()
    {
        _offSet = defaultOffset;
        _moveDampTime = defaultDampTime;
    }

    public void ShowSpectatorMode() => RebirthHero();

    public void TweenFovPlay(CameraTweenFOV.eType type, bool forward, float clearDelay, float startDelay = 0) =>
        tween.Play(type, forward, clearDelay, startDelay);

    public void CameraFov(int curveIndex, float duration, float addSize, float clearDelay) =>
        tween.Play(curveIndex, duration, addSize, clearDelay);

    public void TweenFovClear() => tween.Clear();

    /// <summary>Gives the view back that an aim has widened. Any other widening stays.</summary>
    public void EndAim()
    {
        if (tween.CurrentType == CameraTweenFOV.eType.PlayItem)
            tween.Clear();
    }

    public void SetFovValue(float fov) => tween.SetFovValue(fov);

    public void ResetFov() => tween.ResetFov();

    public void HitCameraShake(HitCameraShake.eType type) => hitShake.Play(type);

    public void CameraShake(float duration, float magnitude, float speed, int curveIndex = 0) =>
        animatorShake.Play(duration, magnitude, speed, curveIndex);

    protected override void OnCreate()
    {
        defaultOffset = _offSet;
        defaultDampTime = _moveDampTime;
        tween = Node.Ensure<CameraTweenFOV>();
        hitShake = Node.Ensure<HitCameraShake>();
        animatorShake = Node.Ensure<AnimatorCameraShake>();
        mainCamera.Layers &= ~(1 << (int)eLayer.HiddenObject);

        if (MapManager.Instance.CurrentMapData?.IsRoof == 1)
            roofs = Node.Ensure<MapRoofController>();
    }

    // After the heroes have moved, or the one in the middle of the picture would tremble.
    protected override void LateFrame()
    {
        // A hero that is parked out of sight must not carry the camera into the sky.
        if (followed is not { IsAlive: true, IsOnMap: true })
            return;

        SetTargetPosition(_isSmoothDamp);
        LookAhead(followed.MoveController.Velocity.Normalized());
        if (followed.IsMe)
            WidenForCombat(followed.Stance);
    }

    static void LookThrough(BattleHero hero, bool looks)
    {
        hero.SetVisibleLayer(looks);
        hero.SetFindTargetView(looks);
        hero.SetFovMesh(looks);
    }

    void LookAhead(Vector3 direction)
    {
        var goal = direction * _dampDistance;
        if (Maths.Same(smoothControl.Position, goal))
            return;

        var dampTime = IsTargetAttacking ? _attackDampTime : _moveDampTime;
        smoothControl.Position = Maths.SmoothDamp(smoothControl.Position, goal, ref lookAheadVelocity, dampTime, Time.Delta);
    }

    void WidenForCombat(eStance stance)
    {
        if (stance == eStance.NormalStance && tween.CurrentType == CameraTweenFOV.eType.Targeting)
            tween.Play(CameraTweenFOV.eType.Targeting, forward: false, clearDelay: 0);
        else if (stance == eStance.CombatStance && tween.CurrentType == CameraTweenFOV.eType.None)
            tween.Play(CameraTweenFOV.eType.Targeting, forward: true, CameraTweenFOV.StayWidened);
    }
}
