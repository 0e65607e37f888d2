/*
 * Bursts open when shown and holds reward orbs on its anchors until its clip ends the show.
 * CreateRewardList takes the orbs from the pool; the clip event then calls RewardFinished, which
 * sends them off and hides the node.
 */
namespace Brimzel.Map;

/// <summary>The burst out of which reward orbs spring before they fly to the hero.</summary>
public sealed class RewardAnim : Component, IClipEvents
{
    public List<Node> orbParents = [];

    Animator Anim => field ??= Node.Ensure<Animator>();

    /// <summary>Orbs beyond the number of anchors are dropped.</summary>
    public void CreateRewardList(List<int>? orbs, eRewardType type)
    {
        Anim.Set("Size", (int)type);
        Node[] anchors = [.. orbParents];
        // Shuffles a copy, so orbParents keeps its order; with 5 anchors and 3 ids, 3 random
        // anchors are used.
        Rand.Source.Shuffle(anchors);
        foreach (var (anchor, id) in anchors.Zip(orbs ?? []))
        {
            if (OrbData.Instance.GetData(id) is { } row)
                GameResourcePool.Instance.GetCreateOrb((eOrbType)row.OrbType, anchor)?.SetTarget(HeroManager.Instance.MyHero, row, 0);
        }
    }

    public void RewardFinished()
    {
        foreach (var orb in Node.All<Orb>(hidden: false))
        {
            // Moved out first, so that hiding this node does not hide the orbs with it.
            orb.Node.Attach(Node.Parent, keepWorld: true);
            orb.MoveStart();
        }

        Node.Active = false;
    }

    void IClipEvents.OnClipEvent(ClipEvent clipEvent)
    {
        if (clipEvent.Name == nameof(RewardFinished))
            RewardFinished();
    }

    protected override void OnShow() => Anim.Fire("Open");
}
