using static LobbyHero;

// How the mode page comes and goes: the camera travels towards the gate, which wakes in clear air.
public sealed partial class BattleRoomWindow
{
    const float LobbyFog = 0.03f;
    const float GateFog = 0.018f;

    /// <summary>In a narrower window the cards begin further right, so that the hero keeps his place beside them.</summary>
    const float WidthNeeded = 1280;

    public Widget rightHalf = null!;

    float spaceForHero;

    public override LobbyBackdrop Backdrop => LobbyBackdrop.Hall;

    public override IEnumerator<Wait> WayIn(LobbyPage? previous)
    {
        Lobby.lobbyHeroController.ResetLobbyPosition();
        Lobby.Pose(eAnimState.BattleLobby_In, eDroneAnimationState.BattleLobby_In);
        Lobby.CameraClips.Play("LobbyToBattleReady");
        SetAir(isClear: true);
        WakeGate(true);
        yield return Wait.Seconds(TravelSeconds);
    }

    public override IEnumerator<Wait> WayOut(LobbyPage next)
    {
        yield return Wait.For(base.WayOut(next));
        if (next is HomeWindow)
            yield break;

        Lobby.SetMainCameraPosition(Lobby.mainLobbyCamPosition);
        Lobby.lobbyHeroController.hero.RebindAnimation();
        WakeGate(false);
        SetAir(isClear: false);
    }

    public override IEnumerator<Wait> WayHome()
    {
        Lobby.Pose(eAnimState.BattleLobby_Out, eDroneAnimationState.BattleLobby_Out);
        Lobby.CameraClips.Play("BattleReadyToLobby");
        WakeGate(false);
        yield return Wait.Seconds(TravelSeconds);
        SetAir(isClear: false);
    }

    void MakeSpaceForHero()
    {
        var space = Math.Max(0, WidthNeeded - Ui.Size.X) / 2;
        rightHalf.Size -= new Vector2(space - spaceForHero, 0);
        spaceForHero = space;
    }

    /// <summary>The gate wakes for this page, and sleeps behind all others.</summary>
    static void WakeGate(bool isAwake) => Lobby.mainLobbyBackgroundAnim.Fire(isAwake ? "Lobby_Move" : "Lobby_Idle");

    static void SetAir(bool isClear)
    {
        Lobby.mainCamera.Get<HeroInView>()!.Enabled = isClear;
        Lobby.scenery.FogDensity = isClear ? GateFog : LobbyFog;
        Utils.ChangeLayers(Lobby.lobby_Sky, isClear ? eLayer.Default : eLayer.Map);
    }
}
