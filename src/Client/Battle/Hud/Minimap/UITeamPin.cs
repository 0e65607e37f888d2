/// <summary>Holds the two ways to drop a pin for the team: the quick pins and the pin map.</summary>
public sealed class UITeamPin : Component
{
    public Node root = null!;
    public UITeamPinMapSelect mapPinSelect = null!;

    public void Show() => root.Active = true;

    public void Hide()
    {
        root.Active = false;
        mapPinSelect.Close();
    }

    public void OnClickMapPin() => mapPinSelect.Node.Active = true;

    protected override void OnShow() => mapPinSelect.Close();
}

/// <summary>The control that opens the pin map; its layout binds the tap.</summary>
public sealed class UITeamPinMapButton : PressFireButton;
