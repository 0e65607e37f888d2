// The lobby's stage: camera, backdrop, flags and light, and the fades that hide a change of them.
public sealed partial class LobbySceneUIController
{
    /// <summary>What half a change of pages takes in the dark, unless the page says otherwise.</summary>
    public const float FadeSeconds = 0.5f;

    const float FadeMargin = 0.1f;
    const float FirstFlourishDelay = 0.2f;

    public Node mainCamera = null!;
    public Node mainLobbyCamPosition = null!;

    /// <summary>The camera that draws; it hangs below <see cref="mainCamera"/> and leaves it only to zoom.</summary>
    public Camera charater3DCamera = null!;
    public Node mainLobbyObjectGroup = null!;
    public Animator mainLobbyBackgroundAnim = null!;
    public Scenery scenery = null!;
    public Node lobby_Sky = null!;
    public Node lobbyTube = null!;
    public Node lobbyTubeEnter = null!;

    /// <summary>The flags that unroll over the home page, and the same ones as they roll up.</summary>
    public Node flag_Loop = null!;
    public Node flag_end = null!;
    public ChristmasObject christmasObject = null!;

    public ClipPlayer CameraClips => mainCamera.Get<ClipPlayer>()!;

    LobbyHero StageHero => lobbyHeroController.hero;

    public static IEnumerator<Wait> FadeOut(float duration = FadeSeconds)
    {
        if (!DialogManager.Instance.isFadeIn)
            yield break;

        DialogManager.Instance.FadeOut(duration);
        yield return Wait.Frame;
    }

    /// <summary>Plays a clip and calls back at its end, or at once when there is no such clip.</summary>
    public static IEnumerator<Wait> CheckAnimation(ClipPlayer anim, string clip, Action? onFinished)
    {
        anim.Stop();
        if (anim.Length(clip) > 0)
            anim.Play(clip);

        yield return Wait.Until(() => !anim.IsPlaying(clip));
        onFinished?.Invoke();
    }

    public IEnumerator<Wait> FadeIn(float duration = FadeSeconds)
    {
        DialogManager.Instance.FadeIn(duration);
        yield return Wait.Seconds(duration + FadeMargin);
        flag_end.Active = false;
    }

    public void SetMainCameraPosition(Node pose)
    {
        CameraClips.Stop();
        (mainCamera.Position, mainCamera.Rotation, mainCamera.Scale) = (pose.Position, pose.Rotation, pose.Scale);
    }

    public void DictionaryHeadCam(bool isHeadSelect)
    {
        if (Links.Find<StagePage>(LobbyTarget.Dictionary) is { } page)
            SetMainCameraPosition((isHeadSelect ? page.headCamPosition : page.camPosition) ?? mainLobbyCamPosition);
    }

    public void SwitchingBackground(Window? window)
    {
        christmasObject.SetActiveObejct(window is HomeWindow && GameConfig.ChristmasDate.IsToday);
        mainLobbyObjectGroup.Active = window is LobbyPage { Backdrop: LobbyBackdrop.Hall };

        // A page that lets the player turn the hero has a panel where the drone hovers at home.
        lobbyDroneController.PlayPositionTween(window is StagePage { lobbyHeroTouchContoller: not null });
    }

    public void Pose(LobbyHero.eAnimState hero, eDroneAnimationState drone)
    {
        StageHero.SetAnimState(hero);
        PoseDrone(drone);
    }

    public void PoseDrone(eDroneAnimationState state) => lobbyDroneController.MyDrone?.AnimController.SetAnimation(state);

    public void OnValueChange(float farClip) => charater3DCamera.Far = farClip;

    IEnumerator<Wait> SwitchFirstWindowAnimation()
    {
        SwitchingBackground(homeWindow);
        yield return Wait.Seconds(FirstFlourishDelay);

        lobbyTube.Active = true;
        flag_Loop.Active = CurrentPage == LobbyTarget.Home && !flag_end.Active;
    }
}
