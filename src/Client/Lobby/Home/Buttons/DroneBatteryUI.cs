/// <summary>Flashes on the drone's button while the battery does not carry the chosen drone through a battle.</summary>
public sealed class DroneBatteryUI : View
{
    public float ENABLE_TIME = 0.9f;
    public float DISABLE_TIME = 0.8f;

    public Node batteryGroup = null!;
    public Node batteryIcon = null!;

    protected override ISignal[] Signals => [ModelCenter.Player.ChangeDrone, ModelCenter.Inventory.ChangeBattery];

    /// <summary>
    /// The group must be set before the routine starts, because Flash reads it first and ends at
    /// once if the battery suffices.
    /// </summary>
    public void Check()
    {
        batteryGroup.Active = ModelCenter.Inventory.LacksBattery;
        Run(Flash(), nameof(Flash));
    }

    public void OnClick() => LobbySceneUIController.Instance.GoDroneWindow();

    protected override void Redraw() => Check();

    IEnumerator<Wait> Flash()
    {
        // Checked once a cycle, which lasts 1.7 seconds with the default times, and not between
        // the two waits.
        while (batteryGroup.Active)
        {
            batteryIcon.Active = true;
            yield return Wait.Seconds(ENABLE_TIME);

            batteryIcon.Active = false;
            yield return Wait.Seconds(DISABLE_TIME);
        }
    }
}
