/// <summary>Hides the roofs that lie between the camera and the hero it follows.</summary>
public sealed class MapRoofController : Component
{
    const float CheckInterval = 0.1f;
    const float RayLength = 100;
    const int RoofMask = 1 << (int)eLayer.Roof;

    readonly Hit[] hits = new Hit[20];
    readonly List<Node> hiddenRoofs = [];

    public BattleHero? Target { get; set; }

    protected override void OnStart() => Every(CheckInterval, CheckInterval, CheckRoofs);

    void CheckRoofs()
    {
        foreach (var roof in hiddenRoofs)
            roof.Active = true;

        hiddenRoofs.Clear();
        if (Target is not { IsAlive: true })
            return;

        // The ray starts behind the camera, which may itself be under a roof.
        var direction = (Target.Node.WorldPosition - Node.WorldPosition).Normalized();
        var count = Physics.RayAll(Node.WorldPosition - (direction * RayLength / 2), direction, RayLength, RoofMask, hits);
        foreach (var hit in hits.AsSpan(0, count))
        {
            if (!hit.Collider.CompareTag(eMapObjectTag.Roof) || hit.Collider.Node.Parent is not { Active: true } roof)
                continue;

            roof.Active = false;
            hiddenRoofs.Add(roof);
        }
    }
}
