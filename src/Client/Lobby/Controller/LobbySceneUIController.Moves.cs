using static LobbyHero;

// What camera, hero and backdrop do between two pages. The home, equipment and mode pages share one stage, and the
// camera travels between them; every other change happens behind a fade.
public sealed partial class LobbySceneUIController
{
    const float QuickFadeSeconds = 0.1f;
    const float TravelSeconds = 0.6f;
    const float SettleSeconds = 0.3f;
    const float FirstDictionarySeconds = 0.7f;
    const float FirstSkinSeconds = 0.1f;

    /// <summary>The current page, if it has a place of its own on the stage.</summary>
    StagePage? Staged => CurrentFrameWindow as StagePage;

    /// <param name="isStartWindow">The lobby opens on this page, so the hero waits for the loading panel to go.</param>
    public IEnumerator<Wait> EnterDictionary(bool isStartWindow = false)
    {
        // TODO(DictionaryWindow): Clear() its DictionaryPaintButton
        lobbyHeroController.ChangeHeroInfo(Player.DictionaryHero!);
        yield return Wait.For(EnterDressingRoom(Quaternion.Identity, isStartWindow ? FirstDictionarySeconds : 0));
    }

    /// <inheritdoc cref="EnterDictionary"/>
    public IEnumerator<Wait> EnterSkin(bool isStartWindow = false)
    {
        PoseDrone(eDroneAnimationState.Equipment_In);
        yield return Wait.For(EnterDressingRoom(LobbyHeroController.FacingCamera, isStartWindow ? FirstSkinSeconds : 0));
    }

    public IEnumerator<Wait> ExitDictionary()
    {
        StageHero.enterDictionaryEffect.Active = false;
        yield return Wait.For(ExitOwnPlace(FadeSeconds));
    }

    public IEnumerator<Wait> ExitSkin() => ExitOwnPlace(QuickFadeSeconds);

    public IEnumerator<Wait> EnterPartyRoom() => EnterRoom();

    public IEnumerator<Wait> ExitPartyRoom() => ExitOwnPlace(QuickFadeSeconds);

    public IEnumerator<Wait> EnterArenaRoom() => EnterRoom();

    public IEnumerator<Wait> ExitArenaRoom() => ExitOwnPlace(QuickFadeSeconds);

    protected override IEnumerator<Wait> ExitWindowAnimation(FrameWindow target)
    {
        ResetHud();
        commonWindow.HideUI();
        CheckSoundRatio(target);
        if (CurrentPage == LobbyTarget.Home)
        {
            flag_Loop.Active = false;
            flag_end.Restart();
        }

        if (WayOut(CurrentPage, Links.TargetOf(target)) is { } way)
            yield return Wait.For(way);
    }

    protected override IEnumerator<Wait> EnterWindowAnimation(FrameWindow? previousWindow)
    {
        UpdateHistory(previousWindow);
        var (from, to) = (Links.TargetOf(previousWindow), CurrentPage);
        if (from == LobbyTarget.BattleRoom && to != LobbyTarget.Home)
        {
            SetMainCameraPosition(mainLobbyCamPosition);
            StageHero.RebindAnimation();
            WakeGate(false);
            SetAir(isClear: false);
        }

        if (to != LobbyTarget.WBZ)
            SwitchingBackground(CurrentFrameWindow);

        yield return Wait.For(WayIn(from, to));
        var isQuick = to is LobbyTarget.Skin or LobbyTarget.PartyRoom or LobbyTarget.Arena;
        yield return Wait.For(FadeOut(isQuick ? QuickFadeSeconds : FadeSeconds));
    }

    static IEnumerator<Wait> EnterPlainly()
    {
        yield return Wait.Seconds(TravelSeconds);
    }

    /// <returns>Null when the page is left as it stands.</returns>
    IEnumerator<Wait>? WayOut(LobbyTarget from, LobbyTarget to) => (from, to) switch
    {
        (LobbyTarget.Home, LobbyTarget.Equipment or LobbyTarget.BattleRoom) => null,
        (LobbyTarget.Equipment or LobbyTarget.BattleRoom, LobbyTarget.Home) => null,
        (LobbyTarget.None or LobbyTarget.Awakening, _) => null,
        (LobbyTarget.Dictionary, _) => ExitDictionary(),
        (LobbyTarget.Skin, _) => ExitSkin(),
        (LobbyTarget.PartyRoom, _) => ExitPartyRoom(),
        (LobbyTarget.Arena, _) => ExitArenaRoom(),
        (LobbyTarget.Drone or LobbyTarget.OpeningMission, _) => ExitOwnPlace(FadeSeconds),
        _ => FadeIn(),
    };

    IEnumerator<Wait> WayIn(LobbyTarget from, LobbyTarget to) => to switch
    {
        LobbyTarget.Home => EnterHome(from),
        LobbyTarget.Equipment => EnterEquipment(from),
        LobbyTarget.BattleRoom => EnterBattleRoom(),
        LobbyTarget.Dictionary => EnterDictionary(),
        LobbyTarget.Skin => EnterSkin(),
        LobbyTarget.PartyRoom => EnterPartyRoom(),
        LobbyTarget.Arena => EnterArenaRoom(),
        _ => EnterPlainly(),
    };

    void Pose(eAnimState hero, eDroneAnimationState drone)
    {
        StageHero.SetAnimState(hero);
        PoseDrone(drone);
    }

    void PoseDrone(eDroneAnimationState state) => lobbyDroneController.MyDrone?.AnimController.SetAnimation(state);

    IEnumerator<Wait> EnterHome(LobbyTarget from)
    {
        lobbyHeroController.ResetLobbyPosition();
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
                WakeGate(false);
                yield return Wait.Seconds(TravelSeconds);
                SetAir(isClear: false);
                break;
            default:
                SetMainCameraPosition(mainLobbyCamPosition);
                break;
        }

        yield return Wait.Seconds(SettleSeconds);
        flag_end.Active = false;
        flag_Loop.Restart();
    }

    IEnumerator<Wait> EnterEquipment(LobbyTarget from)
    {
        lobbyHeroController.ResetLobbyPosition();
        Pose(eAnimState.Equipment_In, eDroneAnimationState.Equipment_In);
        var page = Staged;
        if (from == LobbyTarget.Skin)
        {
            TakePose(page?.camPosition);
            page?.ShowLobbyHeroTouchContoller();
            StageHero.HeroRenderController.ReadyReverseDeadEffect();
            StageHero.HeroRenderController.ReverseDeadEffect(null);
            yield break;
        }

        Run(CheckAnimation(CameraClips, "LobbyToEquipment", () => page?.ShowLobbyHeroTouchContoller()));
        yield return Wait.Seconds(TravelSeconds);
    }

    IEnumerator<Wait> EnterBattleRoom()
    {
        lobbyHeroController.ResetLobbyPosition();
        Pose(eAnimState.BattleLobby_In, eDroneAnimationState.BattleLobby_In);
        CameraClips.Play("LobbyToBattleReady");
        SetAir(isClear: true);
        WakeGate(true);
        yield return Wait.Seconds(TravelSeconds);
    }

    /// <summary>Stands the hero in the page's own place, where it takes shape after <paramref name="delay"/> seconds.</summary>
    IEnumerator<Wait> EnterDressingRoom(Quaternion turn, float delay)
    {
        TakePose(Staged?.camPosition);
        LobbyHeroController.Place(StageHero, Staged?.characterPosition ?? lobbyHeroController.heroParent);
        StageHero.Node.Rotation = turn;
        yield return Wait.Frame;

        StageHero.SetAnimState(eAnimState.ChangeGear);
        StageHero.HeroRenderController.ReadyReverseDeadEffect();
        if (delay > 0)
            yield return Wait.Seconds(delay);

        StageHero.HeroRenderController.ReverseDeadEffect(null);
        StageHero.enterDictionaryEffect.Restart();
        Staged?.ShowLobbyHeroTouchContoller();
    }

    IEnumerator<Wait> EnterRoom()
    {
        commonWindow.HideUI();
        TakePose(Staged?.camPosition);
        yield return Wait.Frame;
    }

    /// <summary>Brings the camera back to the home pose behind a fade, which lifts again as the page goes.</summary>
    IEnumerator<Wait> ExitOwnPlace(float fadeSeconds)
    {
        yield return Wait.For(FadeIn(fadeSeconds));
        Staged?.HideLobbyHeroTouchContoller();
        SetMainCameraPosition(mainLobbyCamPosition);
        yield return Wait.Frame;

        DialogManager.Instance.FadeOut(fadeSeconds);
    }
}
