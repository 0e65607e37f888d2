using Brimzel.Character;

/// <summary>A hero's eyes: what it can see, and whom of those it fights.</summary>
public sealed partial class FindTarget : Component
{
    /// <summary>The angle that a search answers when it has found nothing.</summary>
    public const float NoAngle = -1;

    const int MapObjectLayers = 1 << (int)eLayer.MapDynamic;

    BattleHero _owner = null!;

    public Character? Target { get; set; }
    public bool IsExistTarget => Target is not null;
    public bool IsEmptyTarget => Target is null;

    Vector3 Here => Node.WorldPosition;

    Vector3 Stick => _owner.MoveController.GetDirectionInput().Normalized();

    public void SetOwner(BattleHero owner) => _owner = owner;

    public void SetTarget(Character? target)
    {
        SetTargetIcon(false);
        Target = target;
        SetTargetIcon(true);
    }

    /// <summary>Shows or hides the ring under the target; only the own hero's target has one.</summary>
    public void SetTargetIcon(bool enable)
    {
        if (_owner.IsMe)
            Target?.marking.VisibleMark(CharacterMarking.eMarkType.Target, enable);
    }

    /// <summary>Chooses what an attack goes at, and turns to it: along the stick, else the held target, else the nearest.</summary>
    public void FindAttackTarget(float detectDist)
    {
        if (_owner.IsMe)
        {
            Node? aimed = null;
            if (!Stick.IsZero() && FindDirTarget(Stick, detectDist, out var isCharacter, out aimed))
                SetTarget(isCharacter ? aimed!.Get<Character>() : null);
            else if (IsEmptyTarget && !SetFindNearTarget(detectDist) && Stick.IsZero())
                FindDirMapObjectTarget(Node.Forward, detectDist, out aimed);

            Face(aimed);
        }

        Face(Target?.Node);
    }

    /// <summary>Chooses whom the guard goes up against, and turns to them.</summary>
    public void FindGuardTarget(float detectDist)
    {
        if (_owner.IsMe)
        {
            if (!Stick.IsZero() && FindDirCharacterTarget(Stick, detectDist, out var aimed) != NoAngle)
                SetTarget(aimed!.Get<Character>());
            else if (IsEmptyTarget)
                SetFindNearTarget(detectDist);
        }

        Face(Target?.Node);
    }

    /// <summary>Where an aimed attack would best point; the target stays as it is.</summary>
    public Node? AttackDirectionTarget(float detectDist)
    {
        if (!Stick.IsZero() && FindDirTarget(Stick, detectDist, out var isCharacter, out var aimed) && isCharacter)
            return aimed;

        if ((Target ?? FindNearCharacter(detectDist)) is { } character)
            return character.Node;

        FindDirMapObjectTarget(Node.Forward, detectDist, out aimed);
        return aimed;
    }

    public bool SetFindNearTarget(float dist)
    {
        if (FindNearCharacter(dist) is not { } nearest)
            return false;

        SetTarget(nearest);
        return true;
    }

    /// <summary>What lies most nearly in a direction. Things to break count only while no target is held, and lose a tie.</summary>
    public bool FindDirTarget(Vector3 dir, float dist, out bool isCharacter, out Node? target)
    {
        var angle = FindDirCharacterTarget(dir, dist, out target);
        isCharacter = target is not null;
        if (IsEmptyTarget)
        {
            FindDirMapObjectTarget(dir, dist, out var thing, angle);
            if (thing is not null)
                (target, isCharacter) = (thing, false);
        }

        return target is not null;
    }

    /// <param name="checkAngle">The angle to beat.</param>
    /// <returns>The angle of the one found, else <paramref name="checkAngle"/>.</returns>
    public float FindDirCharacterTarget(Vector3 dir, float dist, out Node? target, float checkAngle = NoAngle)
    {
        target = null;
        foreach (var seen in _visibleTargets)
        {
            if (FoeOn(seen) is { } foe && Utils.IsCanTargeting(foe) && Vector3.Distance(Here, seen.WorldPosition) <= dist)
                KeepIfStraighter(seen, dir, ref target, ref checkAngle);
        }

        return checkAngle;
    }

    /// <inheritdoc cref="FindDirCharacterTarget"/>
    public float FindDirMapObjectTarget(Vector3 dir, float dist, out Node? target, float checkAngle = NoAngle)
    {
        target = null;
        foreach (var thing in Around(dist, MapObjectLayers))
        {
            if (thing.CompareTag(eMapObjectTag.BreakableObject) || thing.CompareTag(eMapObjectTag.ObstructGateHitArea))
                KeepIfStraighter(thing.Node, dir, ref target, ref checkAngle);
        }

        return checkAngle;
    }

    /// <summary>The nearest opponent in sight, or without one the nearest monster. Only the own hero searches.</summary>
    public Character? FindNearCharacter(float detectDist) =>
        _owner.IsMe ? Nearest(eCharacterType.Hero, detectDist) ?? Nearest(eCharacterType.Monster, detectDist) : null;

    static bool IsFoe(Node node) => node.CompareTag(eMapObjectTag.OpponentHero) || node.CompareTag(eMapObjectTag.Monster);

    static Character? FoeOn(Node node) =>
        IsFoe(node) && (eLayer)node.Layer is eLayer.ViewObject or eLayer.PhysicsIgnoreHero ? node.Get<Character>() : null;

    Character? Nearest(eCharacterType type, float within)
    {
        Character? nearest = null;
        foreach (var seen in _visibleTargets)
        {
            if (FoeOn(seen) is not { } foe || foe.characterType != type || (foe is BattleHero && !Utils.IsCanTargeting(foe)))
                continue;

            var distance = Vector2.Distance(Here.XZ(), seen.WorldPosition.XZ());
            if (nearest is null ? distance <= within : distance < within)
                (nearest, within) = (foe, distance);
        }

        return nearest;
    }

    void KeepIfStraighter(Node candidate, Vector3 direction, ref Node? best, ref float bestAngle)
    {
        var angle = Utils.AbsContAngle(direction, candidate.WorldPosition - Here);
        if (bestAngle == NoAngle || angle < bestAngle)
            (best, bestAngle) = (candidate, angle);
    }

    void Face(Node? node)
    {
        if (node is not null)
            _owner.MoveController.LookRotation(node);
    }
}
