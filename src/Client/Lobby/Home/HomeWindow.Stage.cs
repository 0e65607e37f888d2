// How the home page comes and goes. The flags unroll over it, and roll up as it leaves.
public sealed partial class HomeWindow
{
    const float SettleSeconds = 0.3f;

    public override LobbyBackdrop Backdrop => LobbyBackdrop.Hall;

    public override bool HasWayBack => false;

    public override IEnumerator<Wait> WayIn(LobbyPage? previous)
    {
        Lobby.lobbyHeroController.ResetLobbyPosition();
        yield return Wait.For((previous ?? this).WayHome());
        yield return Wait.Seconds(SettleSeconds);
        Lobby.flag_end.Active = false;
        Lobby.flag_Loop.Restart();
    }

    public override IEnumerator<Wait> WayOut(LobbyPage next)
    {
        Lobby.flag_Loop.Active = false;
        Lobby.flag_end.Restart();
        return base.WayOut(next);
    }
}
