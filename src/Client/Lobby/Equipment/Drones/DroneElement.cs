using Brimzel.Design;

/// <summary>A drone in the list: its picture, what it uses up in a battle, and whether the player has it.</summary>
public sealed class DroneElement : Component
{
    public Sprite frameSprite = null!;
    public Sprite droneThumbnail = null!;
    public Node droneLockGroup = null!;
    public Node droneCheck = null!;
    public Node selectFrame = null!;
    public Label batteryAmountLabel = null!;
    public Tween tweenScale = null!;

    public Drone Drone { get; private set; } = null!;

    /// <summary>The frame in the colour of the drone's kind.</summary>
    public static string FrameOf(Drone drone) => $"drone_Frame_{drone.DroneType:D2}";

    public void SetData(Drone drone, bool isHave)
    {
        Drone = drone;
        frameSprite.SpriteName = FrameOf(drone);
        droneThumbnail.SpriteName = drone.ResourceName;
        batteryAmountLabel.Text = drone.BatteryConsumtion.ToString();
        droneLockGroup.Active = !isHave;
        droneCheck.Active = drone.Id == ModelCenter.Player.SelDroneId;
    }

    public void ShowSelected(bool isSelected)
    {
        if (selectFrame.Active == isSelected)
            return;

        selectFrame.Active = isSelected;
        tweenScale.PlayTowards(isSelected);
    }
}
