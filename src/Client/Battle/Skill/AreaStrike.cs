using Tolvan;

namespace Brimzel.Character;

/// <summary>
/// Finds whom a skill catches in a shape on the ground, and reports them: <c>Circle(centre, radius).Hit(id)</c>.
/// Nothing is sent when nobody was found.
/// </summary>
public sealed class AreaStrike(SpecialSkill skill, int capacity = AreaStrike.SkillCapacity)
{
    public const int SkillCapacity = 20;

    /// <summary>More volumes than a battle has characters.</summary>
    public const int Everyone = 256;

    const int Layers = (1 << (int)eLayer.ViewObject) | (1 << (int)eLayer.HiddenObject);
    const float AllAround = 360;
    const float BoxHalfHeight = 0.5f;

    readonly Collider[] _colliders = new Collider[capacity];
    readonly List<short> _targets = [];

    Vector3 centre;
    float radius;
    float opening;

    /// <summary>Width and length, when the shape is a box.</summary>
    Vector2? box;

    public IReadOnlyList<short> Targets => _targets;

    static BattleNetManager Net => BattleNetManager.Instance;

    Hero Owner => skill.owner;
    Vector3 Here => Owner.Node.WorldPosition;

    public AreaStrike Circle(float radius) => Circle(Here, radius);

    public AreaStrike Circle(Vector3 centre, float radius) => Collect(Round(centre, radius, opening: 0));

    /// <summary>The part of a circle round the owner that lies before it and behind no wall.</summary>
    /// <param name="opening">In degrees, from edge to edge.</param>
    public AreaStrike Sector(float radius, float opening) => Collect(Round(Here, radius, opening), opening, stopsAtWalls: true);

    /// <summary>A sector that reaches through walls, and is reported as a whole circle.</summary>
    public AreaStrike Cone(float radius, float opening) => Collect(Round(Here, radius, opening: 0), opening);

    /// <summary>A strip that begins at the owner and runs the way it faces.</summary>
    public AreaStrike Box(float length, float width)
    {
        centre = Here + Owner.Node.Forward * length / 2;
        box = new Vector2(width, length);
        var halfSize = new Vector3(width / 2, BoxHalfHeight, length / 2);
        return Collect(Physics.Box(centre, halfSize, Owner.Node.WorldRotation, Layers, _colliders));
    }

    public AreaStrike Hit(int hitReferenceId, eAttackNum attack = eAttackNum.SpecialSkill1)
    {
        if (_targets.Count == 0)
            return this;

        var place = Owner.GetSyncInfoPos();
        if (box is { } size)
        {
            Net.SendAttackDamageRect(
                eAttackTryType.Common, Owner.Index, _targets, attack, hitReferenceId, place, centre.X, centre.Z, size.X, size.Y);
        }
        else
        {
            Net.SendAttackDamageCircle(
                eAttackTryType.Common, Owner.Index, _targets, attack, hitReferenceId, place, centre.X, centre.Z, radius, opening);
        }

        return this;
    }

    public AreaStrike Buff(IReadOnlyList<int> conditionEffectIds)
    {
        var yaw = Owner.Node.Yaw;
        if (_targets.Count > 0)
            Net.SendSpecialSkillBuffCircle(Owner.Index, conditionEffectIds, _targets, yaw, centre.X, centre.Z, radius, opening);

        return this;
    }

    int Round(Vector3 centre, float radius, float opening)
    {
        (this.centre, this.radius, this.opening, box) = (centre.Flat(), radius, opening, null);
        return Physics.Round(this.centre, radius, Layers, _colliders);
    }

    AreaStrike Collect(int found, float within = AllAround, bool stopsAtWalls = false)
    {
        _targets.Clear();
        foreach (var volume in _colliders.AsSpan(0, found))
        {
            if (Character.On(volume) is not { } character || !skill.IsCanTargeting(character))
                continue;

            var isBefore = Utils.AbsContAngle(Owner.Node.Forward, character.Node.WorldPosition - Here) <= within / 2;
            if (isBefore && !(stopsAtWalls && Owner.IsWalledOffFrom(character)))
                _targets.Add(character.Index);
        }

        return this;
    }
}
