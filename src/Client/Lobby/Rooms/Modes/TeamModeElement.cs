/// <summary>The card of the team mode, which has an energy of its own and a way into a friend's party.</summary>
public sealed class TeamModeElement : BattleModeElement
{
    public Button enterRoomButton = null!;

    public Signal OnClickMapInfoBtn { get; } = new();

    public void OnClickMapInfoButton()
    {
        TakeCentre();
        OnClickMapInfoBtn.Raise();
    }

    protected override void Redraw() => enterRoomButton.Node.Active = IsAvailable;
}
