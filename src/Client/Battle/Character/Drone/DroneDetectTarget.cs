/// <summary>The sphere in which a drone notices an enemy. It holds one at a time, and overlooks whoever comes meanwhile.</summary>
public sealed class DroneDetectTarget : Component, IContact
{
    public BattleHero? Target { get; private set; }

    /// <summary>The drone has not pointed this one out yet.</summary>
    public bool IsNewDetectTarget { get; set; }

    public void SetDetectTarget(bool enable, float radius)
    {
        var sphere = Node.Get<RoundCollider>()!;
        (sphere.Enabled, sphere.Radius) = (enable, radius);
    }

    public void Enter(Collider mine, Collider other)
    {
        if (Target is null && other.CompareTag(eMapObjectTag.OpponentHero))
            Hold(other.Node.Get<BattleHero>());
    }

    public void Exit(Collider mine, Collider other)
    {
        if (other.Node == Target?.Node)
            Hold(null);
    }

    protected override void Frame()
    {
        if (Target is { IsDead: true })
            Hold(null);
    }

    void Hold(BattleHero? enemy) => (Target, IsNewDetectTarget) = (enemy, enemy is not null);
}
