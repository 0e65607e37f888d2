using Brimzel.Character;

/// <summary>Keeps the player's drone hovering beside their hero, and lends drones to the drone page and the rooms.</summary>
public sealed class LobbyDroneController : Component
{
    public Node droneParent = null!;
    public Tween positionTween = null!;
    public Tween rotationTween = null!;

    readonly Dictionary<int, Drone> pageDrones = [];
    readonly List<Drone> cacheDronePool = [];

    public Drone? MyDrone { get; private set; }

    /// <summary>The drone that the drone page showed last.</summary>
    public Drone? CurrentEquippedDrone { get; private set; }

    public void Set()
    {
        ChangeDrone();
        ListenForLife(ModelCenter.Player.ChangeDrone, ChangeDrone);
    }

    /// <summary>Shows the chosen drone on the drone page; each is built once.</summary>
    public Drone? EquippedDrone(Node parent)
    {
        var id = ModelCenter.Player.SelDroneId;
        if (!pageDrones.ContainsKey(id) && CreateOwn(id, parent) is { } made)
            pageDrones[id] = made;

        foreach (var (droneId, drone) in pageDrones)
            drone.Node.Active = droneId == id;

        return CurrentEquippedDrone = pageDrones.GetValueOrDefault(id) ?? CurrentEquippedDrone;
    }

    public void PlayPositionTween(bool isForward)
    {
        positionTween.PlayTowards(isForward);
        rotationTween.PlayTowards(isForward);
    }

    /// <returns>Null for an unknown drone. One from the pool is still hidden.</returns>
    public Drone? PopLobbyDrone(int droneId)
    {
        if (cacheDronePool.Find(spare => spare.Data?.Id == droneId) is { } pooled)
        {
            cacheDronePool.Remove(pooled);
            return pooled;
        }

        return Create(droneId, parent: null, ResourceModel.cachType.GameRoom, suffix: "");
    }

    public void ReturnDrone(Drone drone)
    {
        if (cacheDronePool.Contains(drone))
            return;

        drone.Node.Active = false;
        cacheDronePool.Add(drone);
    }

    static Drone? CreateOwn(int droneId, Node parent) => Create(droneId, parent, ResourceModel.cachType.Lobby, "_Lobby");

    static Drone? Create(int droneId, Node? parent, ResourceModel.cachType cache, string suffix)
    {
        if (DroneData.Instance.GetData(droneId) is not { } row)
            return null;

        var layout = ModelCenter.Resource.LoadResourceFromCache<Prefab>(cache, Drone.Folder + row.ResourceName + suffix);
        var drone = layout?.Spawn(parent).Get<Drone>();
        drone?.SetLobbyDrone(droneId);
        return drone;
    }

    void ChangeDrone()
    {
        MyDrone?.Node.Destroy();
        MyDrone = CreateOwn(ModelCenter.Player.SelDroneId, droneParent);
    }
}
