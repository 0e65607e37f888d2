/// <summary>Keeps the player's drone hovering beside their hero, and lends drones to the drone page and the rooms.</summary>
// TODO(Drone): hand out Brimzel.Character.Drone in place of the nodes, and call SetLobbyDrone(id) in Create
public sealed class LobbyDroneController : Component
{
    public Node droneParent = null!;
    public Tween positionTween = null!;
    public Tween rotationTween = null!;

    readonly Dictionary<int, Node> pageDrones = [];
    readonly Dictionary<Node, int> lentIds = [];
    readonly List<Node> cacheDronePool = [];

    public Node? MyDrone { get; private set; }

    /// <summary>The drone that the drone page showed last.</summary>
    public Node? CurrentEquippedDrone { get; private set; }

    public void Set()
    {
        ChangeDrone();
        ListenForLife(ModelCenter.Player.ChangeDrone, ChangeDrone);
    }

    /// <summary>Shows the chosen drone on the drone page; each is built once.</summary>
    public Node? EquippedDrone(Node parent)
    {
        var id = ModelCenter.Player.SelDroneId;
        if (!pageDrones.ContainsKey(id) && Create(id, parent) is { } made)
            pageDrones[id] = made;

        foreach (var (droneId, drone) in pageDrones)
            drone.Active = droneId == id;

        return CurrentEquippedDrone = pageDrones.GetValueOrDefault(id) ?? CurrentEquippedDrone;
    }

    public void PlayPositionTween(bool isForward)
    {
        positionTween.PlayTowards(isForward);
        rotationTween.PlayTowards(isForward);
    }

    /// <returns>Null for an unknown drone. One from the pool is still hidden.</returns>
    public Node? PopLobbyDrone(int droneId)
    {
        if (cacheDronePool.Find(spare => lentIds.GetValueOrDefault(spare) == droneId) is { } pooled)
        {
            cacheDronePool.Remove(pooled);
            return pooled;
        }

        var made = Create(droneId, parent: null);
        if (made != null)
            lentIds[made] = droneId;

        return made;
    }

    public void ReturnDrone(Node drone)
    {
        if (cacheDronePool.Contains(drone))
            return;

        drone.Active = false;
        cacheDronePool.Add(drone);
    }

    static Node? Create(int droneId, Node? parent) => DroneData.Instance.GetData(droneId) is { } row
        ? ModelCenter.Resource
            .LoadResourceFromCache<Prefab>(ResourceModel.cachType.Lobby, $"Prefabs/Drone/{row.ResourceName}_Lobby")?.Spawn(parent)
        : null;

    void ChangeDrone()
    {
        MyDrone?.Destroy();
        MyDrone = Create(ModelCenter.Player.SelDroneId, droneParent);
    }
}
