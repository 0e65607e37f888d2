/*
 * Shows the selected drone, its battery use and the insurance boost on the weekend's page. Nothing
 * is cached: the drone and the battery are looked up anew on each use, and WBZWindow calls
 * UpdateUI from its own Redraw to bring the display up to date.
 */
using static GameTextManager;

/// <summary>The drone and the boost with which the player goes into the weekend's battles.</summary>
public sealed class WBZEquipItem : Component
{
    static readonly Color Ground = Color.FromBytes(0, 0, 0);

    public Node equippedDroneGroup = null!;
    public Sprite equippedDroneThumbnail = null!;
    public Label equippedDroneTypeLabel = null!;
    public Label equippedDroneNameLabel = null!;
    public Sprite equippedDroneTypeSprite = null!;
    public Label batteryAmountLabel = null!;
    public Label descriptionLabel = null!;
    public Node lackBatterySprite = null!;
    public Node noneDroneSprite = null!;
    public Sprite droneBackgroud = null!;
    public Node boosterThumbnail = null!;
    public Label boosterText = null!;

    /// <summary>
    /// Null when the selected id has no row; UpdateUI then shows the empty picture instead of the
    /// drone.
    /// </summary>
    static Brimzel.Design.Drone? Drone => DroneData.Instance.GetData(ModelCenter.Player.SelDroneId);

    static bool LacksBattery => ModelCenter.Inventory.LacksBattery;

    public void UpdateUI()
    {
        var drone = Drone;
        (equippedDroneGroup.Active, noneDroneSprite.Active) = (drone != null, drone == null);
        // The battery warning does not depend on the drone: the ground and the amount turn red
        // even when none is selected.
        lackBatterySprite.Active = LacksBattery;
        (droneBackgroud.Color, batteryAmountLabel.Color) = LacksBattery ? (Color.Red, Color.Red) : (Ground, Color.White);
        // Without a drone these texts and sprites keep their former values, while
        // equippedDroneGroup is hidden.
        if (drone != null)
        {
            var kind = DroneKind.Of(drone);
            (equippedDroneTypeLabel.Text, equippedDroneNameLabel.Text) = (GetText(kind.Name), GetText(drone.NameKey));
            equippedDroneTypeSprite.Color = equippedDroneNameLabel.Color = kind.Color;
            equippedDroneThumbnail.SpriteName = drone.ResourceName;
            batteryAmountLabel.Text = GetText(GameTextTag.battery_consumtion_1, drone.BatteryConsumtion);
            descriptionLabel.Text = GetText(drone.DescriptionKey);
        }

        boosterThumbnail.Active = ModelCenter.Player.IsHaveBoostFromCategory(eBoostCategory.WBZInsurance);
        // Reads back the flag set just above, so the picture and the text cannot disagree.
        boosterText.Text = GetText(boosterThumbnail.Active ? GameTextTag.wbz_tooltip_boost2 : GameTextTag.wbz_tooltip_noboost);
    }

    /// <summary>Leads to what is missing: battery, or another drone.</summary>
    public void OnClickThumbnailButton()
    {
        var lobby = LobbySceneUIController.Instance;
        // Battery comes first: a player who lacks both battery and drone is led to the shop.
        if (LacksBattery)
            lobby.OpenShopPopup(eShopType.Common, eShopCategory.Goods);
        else
            lobby.GoDroneWindow();
    }
}
