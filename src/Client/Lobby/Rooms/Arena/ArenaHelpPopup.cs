/// <summary>The rules of the arena.</summary>
public sealed class ArenaHelpPopup : LobbyPopup
{
    public Scroll scrollView = null!;

    public override void StartProcess() => scrollView.ResetPosition();
}
