/// <summary>Flashes on the drone's button while the battery does not carry the chosen drone through a battle.</summary>
public sealed class DroneBatteryUI : Component
{
    public float ENABLE_TIME = 0.9f;
    public float DISABLE_TIME = 0.8f;

    public Node batteryGroup = null!;
    public Node batteryIcon = null!;

    public void Check()
    {
        batteryGroup.Active = DroneData.Instance.GetData(ModelCenter.Player.SelDroneId) is { } drone
            && !Utils.ValidationBuy(Tolvan.eGoodsType.DroneBattery, drone.BatteryConsumtion);
        Run(Flash(), nameof(Flash));
    }

    public void OnClick() => LobbySceneUIController.Instance.GoDroneWindow();

    protected override void OnShow()
    {
        Listen(ModelCenter.Player.ChangeDrone, Check);
        Listen(ModelCenter.Inventory.ChangeBattery, _ => Check());
        Check();
    }

    IEnumerator<Wait> Flash()
    {
        while (batteryGroup.Active)
        {
            batteryIcon.Active = true;
            yield return Wait.Seconds(ENABLE_TIME);

            batteryIcon.Active = false;
            yield return Wait.Seconds(DISABLE_TIME);
        }
    }
}
