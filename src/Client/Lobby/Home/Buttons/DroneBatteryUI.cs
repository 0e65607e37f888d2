/// <summary>Flashes on the drone's button while the battery does not carry the chosen drone through a battle.</summary>
public sealed class DroneBatteryUI : Component
{
    public Node batteryGroup = null!;

    public void Check() => batteryGroup.Active = DroneData.Instance.GetData(ModelCenter.Player.SelDroneId) is { } drone
        && !Utils.ValidationBuy(Tolvan.eGoodsType.DroneBattery, drone.BatteryConsumtion);

    protected override void OnShow()
    {
        Listen(ModelCenter.Player.ChangeDrone, Check);
        Listen(ModelCenter.Inventory.ChangeBattery, _ => Check());
        Check();
    }
}
