/*
 * Moves the lobby from one page to the next in two halves. ExitWindowAnimation runs while
 * CurrentPage is still the old page, and either leaves the view open for a camera flight or covers
 * it with a fade. EnterWindowAnimation runs when CurrentPage is the new one: it restores what the
 * old page changed, sets the backdrop, runs the page's own entry and uncovers the view. Hero,
 * drone, camera and fog are shared by the stage pages, so each route has to leave them as the next
 * page expects.
 */
using Brimzel.Character;
using static LobbyHero;

// What camera, hero and backdrop do between two pages. The home, equipment and mode pages share one stage, and the
// camera travels between them; every other change happens behind a fade.
public sealed partial class LobbySceneUIController
{
    const float FadeSeconds = 0.5f;
    const float FadeMargin = 0.1f;
    /// <summary>
    /// The waits use this time and not the length of the clips, so a clip of another length needs
    /// it adjusted.
    /// </summary>
    const float TravelSeconds = 0.6f;
    const float SettleSeconds = 0.3f;
    const float LobbyFog = 0.03f;
    const float BattleRoomFog = 0.018f;

    public Node mainCamera = null!;
    public Node mainLobbyCamPosition = null!;

    /// <summary>The camera that draws; it hangs below <see cref="mainCamera"/> and leaves it only to zoom.</summary>
    public Camera charater3DCamera = null!;
    public Node mainLobbyObjectGroup = null!;
    public Node? droneObjectGroup;
    public Scenery scenery = null!;
    public Node lobbyTube = null!;
    public Node lobbyTubeEnter = null!;
    public ChristmasObject christmasObject = null!;

    ClipPlayer CameraClips => mainCamera.Get<ClipPlayer>()!;

    LobbyHero StageHero => lobbyHeroController.hero;

    public static IEnumerator<Wait> FadeIn(float duration = FadeSeconds)
    {
        DialogManager.Instance.FadeIn(duration);
        // Waits a little past the fade, 0.5 + 0.1 = 0.6 seconds by default, so that the change
        // behind it is not seen.
        yield return Wait.Seconds(duration + FadeMargin);
    }

    public static IEnumerator<Wait> FadeOut(float duration = FadeSeconds)
    {
        // Nothing to uncover after a camera flight, so callers may run this without checking.
        if (!DialogManager.Instance.isFadeIn)
            yield break;

        DialogManager.Instance.FadeOut(duration);
        // Waits one frame and not the whole duration, so the caller goes on while the view is
        // still clearing.
        yield return Wait.Frame;
    }

    /// <summary>Plays a clip and calls back at its end, or at once when there is no such clip.</summary>
    public static IEnumerator<Wait> CheckAnimation(ClipPlayer anim, string clip, Action? onFinished)
    {
        anim.Stop();
        // A missing clip has no length and is not played, so the wait below ends at once and the
        // callback still runs.
        if (anim.Length(clip) > 0)
            anim.Play(clip);

        yield return Wait.Until(() => !anim.IsPlaying(clip));
        onFinished?.Invoke();
    }

    public void SetMainCameraPosition(Node pose)
    {
        // Stopped first, or a running clip could carry the camera away from the pose.
        CameraClips.Stop();
        (mainCamera.Position, mainCamera.Rotation, mainCamera.Scale) = (pose.Position, pose.Rotation, pose.Scale);
    }

    public void SwitchingBackground(Window? window)
    {
        var page = Links.TargetOf(window);
        christmasObject.SetActiveObejct(page == LobbyTarget.Home && GameConfig.ChristmasDate.IsToday);
        mainLobbyObjectGroup.Active = IsOnStage(page);
        droneObjectGroup?.Active = page == LobbyTarget.Drone;
    }

    public void OnValueChange(float farClip) => charater3DCamera.Far = farClip;

    /// <summary>How a page without a stage of its own comes in.</summary>
    public IEnumerator<Wait> EnterPlainly(FrameWindow page)
    {
        SwitchingBackground(page);
        yield return Wait.Seconds(TravelSeconds);
    }

    protected override IEnumerator<Wait> ExitWindowAnimation(FrameWindow target)
    {
        ResetHud();
        commonWindow.HideUI();
        CheckSoundRatio(target);

        var (from, to) = (CurrentPage, Links.TargetOf(target));
        // Clips exist only to and from home. Home to equipment travels; equipment to battle room
        // fades, although both are on the stage.
        var travels = IsOnStage(from) && IsOnStage(to) && (from == LobbyTarget.Home || to == LobbyTarget.Home);
        // The first page has nothing to leave, and a flight must stay visible. Otherwise the
        // page's own exit runs, or the plain fade if it has none.
        if (CurrentFrameWindow != null && !travels)
            yield return Wait.For((CurrentFrameWindow as LobbyPage)?.ExitStage(to) ?? FadeIn());
    }

    protected override IEnumerator<Wait> EnterWindowAnimation(FrameWindow? previousWindow)
    {
        UpdateHistory(previousWindow);
        var from = Links.TargetOf(previousWindow);
        // Leaving the battle room for home is undone by EnterHome during the flight. To other
        // pages no such flight runs, so camera, hero and fog are reset here, behind the fade.
        if (from == LobbyTarget.BattleRoom && CurrentPage != LobbyTarget.Home)
        {
            SetMainCameraPosition(mainLobbyCamPosition);
            StageHero.RebindAnimation();
            scenery.FogDensity = LobbyFog;
        }

        // Pages off the stage skip this, so their own entry has to switch the backdrop, as
        // EnterPlainly does.
        if (IsOnStage(CurrentPage))
        {
            SwitchingBackground(CurrentFrameWindow);
            lobbyHeroController.ResetLobbyPosition();
        }

        // Stage pages have fixed entries; another page brings its own EnterStage or comes in
        // plainly.
        yield return Wait.For(CurrentPage switch
        {
            LobbyTarget.Home => EnterHome(from),
            LobbyTarget.Equipment => EnterEquipment(),
            LobbyTarget.BattleRoom => EnterBattleRoom(),
            _ => (CurrentFrameWindow as LobbyPage)?.EnterStage(from) ?? EnterPlainly(CurrentFrameWindow!),
        });
        yield return Wait.For(FadeOut());
    }

    static bool IsOnStage(LobbyTarget page) => page is LobbyTarget.Home or LobbyTarget.Equipment or LobbyTarget.BattleRoom;

    void Pose(eAnimState hero, eDroneAnimationState drone)
    {
        StageHero.SetAnimState(hero);
        // The drone may be missing, and then the hero moves alone.
        lobbyDroneController.MyDrone?.AnimController.SetAnimation(drone);
    }

    IEnumerator<Wait> EnterHome(LobbyTarget from)
    {
        // Only the two stage pages fly back. From elsewhere the view is covered, so the camera is
        // simply put in place.
        switch (from)
        {
            case LobbyTarget.Equipment:
                Pose(eAnimState.Equipment_Out, eDroneAnimationState.Equipment_Out);
                yield return Wait.Frame;
                CameraClips.Play("EquipmentToLobby");
                break;
            case LobbyTarget.BattleRoom:
                Pose(eAnimState.BattleLobby_Out, eDroneAnimationState.BattleLobby_Out);
                CameraClips.Play("BattleReadyToLobby");
                yield return Wait.Seconds(TravelSeconds);
                // Set after the flight, so the thicker lobby fog does not close in while the
                // camera is still in the battle room.
                scenery.FogDensity = LobbyFog;
                break;
            default:
                SetMainCameraPosition(mainLobbyCamPosition);
                break;
        }

        // Comes on top of the flight: returning from the battle room takes 0.6 + 0.3 = 0.9
        // seconds.
        yield return Wait.Seconds(SettleSeconds);
    }

    IEnumerator<Wait> EnterEquipment()
    {
        // TODO(EquipmentWindow): call its ShowLobbyHeroTouchContoller at the clip's end; from the skin page, in place of the clip:
        //   SetMainCameraPosition(its camPosition), ShowLobbyHeroTouchContoller, ReadyReverseDeadEffect, ReverseDeadEffect
        Pose(eAnimState.Equipment_In, eDroneAnimationState.Equipment_In);
        // Runs beside this routine, so the page waits for TravelSeconds and not for the clip's
        // end.
        Run(CheckAnimation(CameraClips, "LobbyToEquipment", null));
        yield return Wait.Seconds(TravelSeconds);
    }

    IEnumerator<Wait> EnterBattleRoom()
    {
        Pose(eAnimState.BattleLobby_In, eDroneAnimationState.BattleLobby_In);
        CameraClips.Play("LobbyToBattleReady");
        // Thinned as the flight begins, the reverse of the way home, where the fog changes at the
        // end.
        scenery.FogDensity = BattleRoomFog;
        yield return Wait.Seconds(TravelSeconds);
    }
}
