using Brimzel.Character;

// The sight of the hero that the camera follows decides which of the others this client shows.
public sealed partial class FindTarget
{
    const float FIND_TIME = 0.1f;

    /// <summary>Someone at the rim of the view cone is seen before his middle is inside it.</summary>
    const float FIND_VIEW_OBJECT_ADD_DIST = 0.7f;

    const int SightLayers = (1 << (int)eLayer.ViewObject) | (1 << (int)eLayer.HiddenObject) | (1 << (int)eLayer.PhysicsIgnoreHero)
        | (1 << (int)eLayer.FindTargetMapObjectCollider);

    readonly List<Node> _visibleTargets = [];
    readonly Collider[] _targetsInViewRadius = new Collider[100];

    public void SetVision(bool isShow)
    {
        Stop(nameof(FindTargetWithDelay));
        if (isShow)
            Run(FindTargetWithDelay(), nameof(FindTargetWithDelay));
    }

    /// <summary>Hides all that the last look had shown.</summary>
    public void InitFindTarget()
    {
        foreach (var seen in _visibleTargets)
        {
            if (seen.IsAlive)
                seen.Get<IVisibleLayer>()?.SetVisibleLayer(false);
        }

        _visibleTargets.Clear();
    }

    public void FindVisibleTargets()
    {
        var radius = _owner.Stat.Visibility + (_owner.BuffMgr.Stat.SightFixed == 0 ? FIND_VIEW_OBJECT_ADD_DIST : 0);
        foreach (var collider in Around(radius, SightLayers))
        {
            if (collider.Node != Node && Sees(collider.Node, radius))
            {
                collider.Node.Get<IVisibleLayer>()?.SetVisibleLayer(true);
                _visibleTargets.Add(collider.Node);
            }
        }
    }

    /// <summary>Drops a target that is down, hidden or too far away.</summary>
    public void CheckHideOnTarget()
    {
        if (Target is not { } target)
            return;

        var sight = _owner.BuffMgr.Stat.SightFixed;
        var reach = sight > 0 ? sight : FactorREFData.Instance.data.TargetDecisionDistance;
        if (!Utils.IsCanTargeting(target) || target.Layer == eLayer.HiddenObject || Utils.IsHideTarget(_owner, target)
            || Vector3.Distance(Here, target.Node.WorldPosition) >= reach)
        {
            SetTarget(null);
        }
    }

    IEnumerator<Wait> FindTargetWithDelay()
    {
        while (true)
        {
            yield return Wait.Seconds(FIND_TIME);
            yield return Wait.EndOfFrame;

            InitFindTarget();
            FindVisibleTargets();
            CheckHideOnTarget();
        }
    }

    bool Sees(Node node, float radius)
    {
        // Under the open sky friends and things are always shown, so sight leaves them alone.
        if (!IsFoe(node))
            return MapManager.Instance?.CurrentMapData is { IsRoof: 1 } && !IsBehindWall(node, radius);

        return node.Get<Character>() is { } foe && !_owner.IsMyTeam(foe) && !Utils.IsHideTarget(_owner, foe)
            && (_owner.Has(eAbnormal.DetectWall) || !IsBehindWall(node, radius));
    }

    bool IsBehindWall(Node node, float radius) => Utils.IsWallBetweenToTargetCharacter(Here, node.WorldPosition, radius);

    ReadOnlySpan<Collider> Around(float radius, int layers) =>
        _targetsInViewRadius.AsSpan(0, Physics.Round(Here.Flat(), radius, layers, _targetsInViewRadius));
}
