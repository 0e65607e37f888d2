/*
 * Offers the player a drone they do not have yet. OpenReady finds the drone and its abilities and
 * lets the popup open only if there is one, so Redraw can rely on both fields. The receive button
 * sends the request and closes the popup whether it succeeds or fails, but only success shows the
 * message.
 */
using Brimzel.Design;
using TolvanGame;

/// <summary>Gives every player a drone of their own. Its one button always ends the popup.</summary>
public sealed class DroneGiftWindow : LobbyPopup
{
    public Sprite droneThumbnail = null!;
    public Label droneName = null!;
    public Label abilityText = null!;

    Drone drone = null!;
    List<DroneAbility> abilities = [];

    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        var id = FactorREFData.Instance.data.AllUserGiftEventDroneIndex;
        // A drone already owned and an id without data both give null, and so both keep the popup
        // from opening.
        var gift = ModelCenter.Player.HasDrone(id) ? null : DroneData.Instance.GetData(id);
        if (gift != null)
            (drone, abilities) = (gift, DroneAbilityGroupData.Instance.GetAbilityList(gift.InherenceAbilityGroupId));

        onFinished?.Invoke(gift != null);
    }

    public override void StartProcess() => blockTouch?.Clicked.Set(null);

    public void OnClickReceiveButton() => this.Send(new DroneGiftReq(), _ =>
    {
        Popups.Outcome(GameTextTag.mail_friend_title, isGood: true);
        Close();
    }, Close);

    protected override void Redraw()
    {
        droneThumbnail.SpriteName = drone.ResourceName;
        droneName.Text = GameTextManager.GetText(drone.NameKey);
        abilityText.Text = string.Join('\n', abilities.Select(ability => $"· {GameTextManager.GetText(ability.DescriptionKey)}"));
    }
}
