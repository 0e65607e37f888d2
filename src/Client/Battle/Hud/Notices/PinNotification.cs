/// <summary>A team mate's call, shown for a moment beside their row.</summary>
public sealed class PinNotification : Component
{
    public const float WAIT_TIME = 3;

    static readonly Dictionary<ePinType, (GameTextTag Text, string Icon, Color Color)> Calls = new()
    {
        [ePinType.Assemble] = (GameTextTag.pin_gather, "Icon_Pin_Gathering", Color.Red),
        [ePinType.Back] = (GameTextTag.pin_defense, "Icon_Pin_Retreat", Color.Green),
        [ePinType.Wait] = (GameTextTag.pin_standby, "Icon_Pin_Waiting", Color.FromBytes(255, 235, 4)),
    };

    public Node uiRoot = null!;
    public Sprite pinBox = null!;
    public Sprite pinIcon = null!;
    public Label pinText = null!;

    /// <summary>A pinned place is no call: only the minimap shows it.</summary>
    public void UpdateData(ePinType pinType)
    {
        if (!Calls.TryGetValue(pinType, out var call))
            return;

        pinText.SetText(call.Text);
        (pinIcon.SpriteName, pinBox.Color) = (call.Icon, call.Color);
        uiRoot.Active = true;
        Cancel();
        After(WAIT_TIME, Hide);
    }

    public void Hide() => uiRoot.Active = false;
}
