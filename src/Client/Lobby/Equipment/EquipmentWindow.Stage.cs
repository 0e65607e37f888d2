/*
 * Steps through the arrival and departure of the equipment page as iterators that yield waits.
 * WayIn either flies the camera in or, from the skins page, takes it over on the spot. WayOut lets
 * the hero's touch view settle before the fade, and WayHome plays the opposite poses and camera
 * clip.
 */
using static LobbyHero;

// How the equipment page comes and goes: the camera travels through the hall to the hero, who stands before it.
public sealed partial class EquipmentWindow
{
    public override LobbyBackdrop Backdrop => LobbyBackdrop.Hall;

    public override float FadeSeconds => LobbySceneUIController.FadeSeconds;

    public override bool HasSortMenu => true;

    public override IEnumerator<Wait> WayIn(LobbyPage? previous)
    {
        Lobby.lobbyHeroController.ResetLobbyPosition();
        Lobby.Pose(eAnimState.Equipment_In, eDroneAnimationState.Equipment_In);
        // From the skins page there is no flight: camera and touch control are taken at once, and
        // the iterator ends before the clip.
        if (previous is SkinWindow)
        {
            TakeCamera();
            ShowLobbyHeroTouchContoller();
            Lobby.lobbyHeroController.hero.HeroRenderController.ReadyReverseDeadEffect();
            Lobby.lobbyHeroController.hero.HeroRenderController.ReverseDeadEffect(null);
            yield break;
        }

        // The clip runs beside this iterator, which itself waits only for TravelSeconds.
        Run(LobbySceneUIController.CheckAnimation(Lobby.CameraClips, "LobbyToEquipment", ShowLobbyHeroTouchContoller));
        yield return Wait.Seconds(TravelSeconds);
    }

    public override IEnumerator<Wait> WayOut(LobbyPage next)
    {
        if (lobbyHeroTouchContoller is { } view)
            yield return Wait.For(view.Settle());

        yield return Wait.For(FadeUnlessTravelling(next));
    }

    public override IEnumerator<Wait> WayHome()
    {
        Lobby.Pose(eAnimState.Equipment_Out, eDroneAnimationState.Equipment_Out);
        yield return Wait.Frame;
        Lobby.CameraClips.Play("EquipmentToLobby");
    }
}
