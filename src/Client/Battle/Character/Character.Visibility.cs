namespace Brimzel.Character;

public abstract partial class Character : IVisibleLayer
{
    const int BushLayers = 1 << (int)eLayer.MapBushColliders;
    const float BushMargin = 0.1f;

    readonly Collider[] _bushCheckCollider = new Collider[1];
    bool _isCloaking;

    /// <summary>
    /// The layer it wants. The late step applies it, so that hiding and showing within one frame does not flicker.
    /// </summary>
    public eLayer Layer { get; set; } = eLayer.HiddenObject;

    /// <summary>It passes through other heroes, as during a leap.</summary>
    public bool IsIgnorePhysicsState { get; set; }

    public bool IsInBush { get; set; }
    public int InBushID { get; set; } = NoBush;

    public virtual void SetVisibleLayer(bool visible)
    {
        if (IsDead)
            return;

        Layer = !visible ? eLayer.HiddenObject : IsIgnorePhysicsState ? eLayer.PhysicsIgnoreHero : eLayer.ViewObject;
    }

    public void ForceHiddenLayer()
    {
        Layer = eLayer.HiddenObject;
        ApplyLayer();
    }

    /// <summary>Parks it high above the map, where nothing touches or finds it.</summary>
    public virtual void Hide()
    {
        if (HeroCameraController.Current?.IsSameTeamCameraOwner(this) != true)
            ForceHiddenLayer();

        // The bush goes first, or clearing the buffs would cloak it again.
        ForgetBush();
        Cloaking(false);
        Clear();
        Node.WorldPosition = GameConfig.HideCharacterPosition;
    }

    /// <summary>Cloaks or uncloaks it as its buffs and its bush demand; a winner is seen wherever he poses.</summary>
    public void SetCloaking()
    {
        var isHidden = behaviourState != eBehaviourState.VictoryPose && (Has(eAbnormal.Cloaking) || IsInBush);
        if (isHidden != _isCloaking)
            Cloaking(isHidden);
    }

    public virtual void Cloaking(bool isCloaking) => _isCloaking = isCloaking;

    public bool IsTargetHideOnBush(Character target) =>
        target.IsInBush && !(IsInBush && InBushID == target.InBushID) && !target.Has(eAbnormal.ShowInBush);

    protected override void LateFrame()
    {
        if (Node.Layer != (int)Layer)
            ApplyLayer();

        if (IsLive && IsInBush && Physics.Round(Node.WorldPosition, ColliderRadius + BushMargin, BushLayers, _bushCheckCollider) == 0)
        {
            ForgetBush();
            SetCloaking();
        }
    }

    void ApplyLayer()
    {
        Utils.ChangeLayers(Node, Layer, ignoreChangeLayers);
        EffectPool.HiddenLayer(Layer == eLayer.HiddenObject);
    }

    void ForgetBush()
    {
        IsInBush = false;
        InBushID = NoBush;
    }
}
