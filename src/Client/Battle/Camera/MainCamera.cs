/// <summary>Marks the node from which the player looks, for all that turns towards it.</summary>
public sealed class MainCamera : Component
{
    static Node? marked;

    static MainCamera() => Game.OnReset(() => marked = null);

    public static Node? MyTransfrom => marked is { IsAlive: true } ? marked : marked = Camera.Main?.Node;

    protected override void OnCreate() => marked = Node;
}
