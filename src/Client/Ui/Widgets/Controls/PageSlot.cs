namespace Client;

/// <summary>The place of a tab's page, which is made when the tab is first shown.</summary>
public sealed class PageSlot : Component
{
    public Prefab page = null!;

    protected override void OnCreate() => page.Spawn(Node);
}
