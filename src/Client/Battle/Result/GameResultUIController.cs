/*
 * Stages the end of a battle as one coroutine begun in OnStart: it may first rejoin the party's
 * room, then picks a single hero, a winning team or the way straight back to the lobby. The
 * staging of a hero or a team places the figures, waits for them to settle, starts camera and
 * poses, and only then switches to the result window. Beside it, match news opens, advances or
 * closes the waiting popup, and a timer leads to the lobby if nobody leaves. Rank and hero count
 * are shared state, set before the solo staging reads them.
 */
using Brimzel.Character;
using HeroRecord = Tolvan.HeroInfo;

/// <summary>
/// The result scene: it stages the player's hero or the winners, opens the result window and leads back to the lobby.
/// </summary>
public sealed class GameResultUIController : UIController
{
    const string HERO_ANIM_TEAM_WIN = "Team_Win";
    const string HERO_ANIM_MVP_WIN = "Team_MVP_Win";
    const string SoloRim = "Texture/MatCap/MatCap_SolidRim";
    const string TeamRim = "Texture/MatCap/MatCap_SolidRim_02";
    const float RimFactor = 0.4f;
    const float SettlingSeconds = 0.1f;
    const float CheerInterval = 0.3f;
    const float AutoExitSeconds = 600;
    const float RoomPatience = 5;
    const int CheeringHeroes = 4;

    /// <summary>
    /// Kept between calls and looked up again once the kept controller is no longer alive, as after
    /// a change of scene.
    /// </summary>
    static GameResultUIController? _instance;

    public Prefab resultHero_Male = null!;
    public Prefab resultHero_Female = null!;
    public Node heroParent = null!;
    public Node droneParent = null!;
    public TeamModeResultScene teamModeResultScene = null!;
    public ResultWindow resultWindow = null!;
    public ResultCameraController resultCamera = null!;

    /// <summary>Null outside the result scene.</summary>
    public static GameResultUIController? Instance =>
        _instance is { IsAlive: true } ? _instance : _instance = Scenes.FindOne<GameResultUIController>();

    /// <summary>
    /// Stays 1 for a spectator, so the winner whom he watches is staged as Champion. It also stands
    /// when the player's own hero is shown without a reward.
    /// </summary>
    public int battleRank { get; private set; } = 1;

    public int allHeroCount { get; private set; } = 12;

    /// <summary>The popup that covers the wait for the next match; null while it is not up.</summary>
    public BattleReady? ShownBattleReady => resultWindow.battleReady is { Node.Active: true } popup ? popup : null;

    static BattleModel Battle => ModelCenter.Battle;

    /// <summary>
    /// The order of the tests matters. First place is tested before last, so a lone hero is
    /// Champion, and last before the podium, so rank 3 of 3 is Defeat while rank 3 of 12 is
    /// Excellent. Rank 5 of 12 is Good.
    /// </summary>
    public static eResult ResultOf(int rank, int heroCount) =>
        rank == 1 ? eResult.Champion : rank == heroCount ? eResult.Defeat : rank is 2 or 3 ? eResult.Excellent : eResult.Good;

    public void LoadLobbyScene() => SceneControlManager.Instance.LoadScene(eScene.Lobby);

    public void OnRoomEnter()
    {
        // Who plays again is not led away from his match.
        Cancel(LoadLobbyScene);
        // Starts the ten minutes afresh, counted from the entry into the queue.
        After(AutoExitSeconds, LoadLobbyScene);

        // A popup that is already up is left alone, so repeated news does not open it again.
        if (ShownBattleReady == null)
            resultWindow.OpenBattleReady(BattleReady.eReadyType.MatchWait);
    }

    /// <summary>
    /// A match can be made without the waiting popup being up; the popup then opens directly at the
    /// stage of entering.
    /// </summary>
    public void MatchOkEnter()
    {
        if (ShownBattleReady is { } waiting)
            waiting.EnterMatch();
        else
            resultWindow.OpenBattleReady(BattleReady.eReadyType.MatchEnter);
    }

    /// <summary>
    /// The base is asked first, and its refusal keeps the window from being asked. With no window
    /// open the result is null, which differs from false and so counts as consent.
    /// </summary>
    public override bool OnBackPressed() => base.OnBackPressed() && CurrentFrameWindow?.BackPress() != false;

    protected override void OnCreate()
    {
        base.OnCreate();
        // The window stays hidden until the staging switches to it after the camera has started.
        resultWindow.Node.Active = false;
        ListenForLife(MatchNews.Queued, OnRoomEnter);
        ListenForLife(MatchNews.Made, MatchOkEnter);
        ListenForLife(MatchNews.Failed, () => ShownBattleReady?.Close());
    }

    protected override void OnStart()
    {
        // Counts from the start of the scene, so the wait for a room and the staging are part of
        // the ten minutes.
        After(AutoExitSeconds, LoadLobbyScene);
        Run(Staging());
    }

    /// <summary>The hero whom a spectator sees: the winner, or of a winning team the one with the most kills.</summary>
    internal static HeroRecord? FindWinner()
    {
        if (Battle.BattleEndObserverProtocol is not { Units: { } units } end)
            return null;

        var winners = units.Values.Where(unit => unit.Team == end.WinTeam);
        // In a battle royal the first unit of the winning team will do; in the team modes the
        // kills decide between its members.
        var best = Battle.MatchType switch
        {
            eBattleMatchType.BattleRoyal => winners.FirstOrDefault(),
            eBattleMatchType.TeamDeathMatch or eBattleMatchType.TeamBattleRoyal => winners.MaxBy(unit => unit.KillCount),
            _ => null,
        };

        return Battle.CurrentBattleUserInfos.Find(hero => hero.HeroIndex == best?.HeroIndex);
    }

    static eSound JingleOf(eResult result) => result switch
    {
        eResult.Champion => eSound.BGM4,
        eResult.Excellent => eSound.Result_Excellent,
        eResult.Good => eSound.Result_Good,
        _ => eSound.BGM5,
    };

    /// <summary>
    /// Defeat and Good are settled before the weekend mode is looked at, so its challenger shot is
    /// for Champion and Excellent alone. Otherwise the camera is named by sex and weapon category:
    /// a female hero with category 3 gets VictoryCam_F_3. A new category thus needs a camera for
    /// both sexes.
    /// </summary>
    static (string Camera, LobbyHero.eAnimState Pose) ShotOf(eResult result, LobbyHero hero) => result switch
    {
        eResult.Defeat => ("DefeatCam", LobbyHero.eAnimState.ResultDefeat),
        eResult.Good => ("ThirdCam", LobbyHero.eAnimState.ResultThird),
        _ when Battle.BattleModeVariation == eBattleVariation.WeekendBattleRoyal =>
            ("ChallengerWinCam", LobbyHero.eAnimState.ChallengerWin),
        _ => ($"VictoryCam_{(hero.Sex == eSex.Female ? 'F' : 'M')}_{(int)hero.WeaponCategory}", LobbyHero.eAnimState.Victory),
    };

    /// <summary>
    /// The hero must carry a HeroRenderController; there is no fallback for one without.
    /// </summary>
    static void GiveRim(Component hero, string texture) =>
        hero.Node.Get<HeroRenderController>()!.ChangeMatTextureRim(Assets.Load<Texture>(texture), RimFactor);

    IEnumerator<Wait> Staging()
    {
        var isTeamMode = Battle.BattleModeVariation == eBattleVariation.TeamMode;
        var reward = Battle.BattleReward;
        var keepsParty = isTeamMode && Battle.BattleModeData!.Id != GameConfig.BattleModeId_TogetherTeamPlay;
        // The room comes before the staging, so the result waits until the party is told or the
        // patience runs out.
        if (keepsParty && reward?.RoomCode is { Length: > 0 } room)
            yield return Wait.For(ReturningToRoom(room));

        if (Battle.IsObserverUser && FindWinner() is { } winner)
        {
            // The reward is not consulted for a spectator, so the count comes from the units of
            // the observer's report.
            allHeroCount = Battle.BattleEndObserverProtocol!.Units!.Count;
            yield return Wait.For(StagingHero(winner));
        }
        else if (!Battle.IsObserverUser && isTeamMode && reward is not null)
        {
            yield return Wait.For(StagingTeam(reward));
        }
        else if (!Battle.IsObserverUser && !isTeamMode && Battle.CurrentBattleMyHeroInfo is { } own)
        {
            // Without a reward the starting values stand, 1 of 12, which ResultOf turns into
            // Champion.
            if (reward is not null)
                (battleRank, allHeroCount) = (reward.BattleRank, reward.AllHeroCount);

            yield return Wait.For(StagingHero(own));
        }
        else
        {
            // Reached when there is nothing to stage, such as a team battle without a reward. The
            // change of scene that led here may still be running and has to end before the next is
            // asked for.
            yield return Wait.Until(() => !SceneControlManager.Instance.IsChangingScene);
            LoadLobbyScene();
        }
    }

    /// <summary>Keeps a party together. A room that is slow to answer does not hold the result back for long.</summary>
    IEnumerator<Wait> ReturningToRoom(string roomCode)
    {
        var matches = BattleMatchManager.Instance;
        Battle.IsMatching = false;
        matches.EnterTeamRoomConnect(roomCode, Battle.BattleModeData!.Id, isCreate: true);
        // Runs beside the wait below, which can give up without stopping it; a room that answers
        // late is still told.
        var telling = Run(TellingRoom());

        var end = Time.Real + RoomPatience;
        // Ends on the first of three: the room has been told, five real seconds have passed, or
        // there is neither a connection nor an indicator of one being made.
        yield return Wait.Until(() => telling.Done || Time.Real >= end || !(matches.IsConnected || DialogManager.IsShowIndicator));

        IEnumerator<Wait> TellingRoom()
        {
            // The state is sent only when the connection is flagged and the room's answer has
            // arrived.
            yield return Wait.Until(() => Battle.IsConnectingRoom && Battle.TeamRoomEnterA is not null);
            matches.SendTeamRoomPlayerState(eTeamRoomState.BattleResult);
        }
    }

    IEnumerator<Wait> StagingHero(HeroRecord record)
    {
        // The window gets its result here, before the switch at the end brings it up.
        var result = resultWindow.gameResult = ResultOf(battleRank, allHeroCount);
        var hero = HeroManager.CreateLobbyHero(heroParent, record);
        GiveRim(hero, SoloRim);
        var drone = ShowDrone(record.SelDroneId);

        UiSound.Play(JingleOf(result));

        hero.EnableGameResultBG(battleRank, allHeroCount);
        yield return Wait.Seconds(SettlingSeconds);

        var (camera, pose) = ShotOf(result, hero);
        resultCamera.StartAnimation(camera);
        hero.SetAnimState(pose);
        drone?.BattleResult();
        Switch(resultWindow, isPlayAnimation: false, args: ResultWindow.ePlayType.Normal);
    }

    IEnumerator<Wait> StagingTeam(TolvanBattle.BattleReward reward)
    {
        var isWin = reward.BattleRank == 1;
        // Picks the winning side whichever it was: after a win the scores of the player's own
        // team, after a loss those that are not, since false then equals false.
        var shown = Battle.BattleScores.Values.Where(score => score.IsMyTeam() == isWin).Select(score => score.heroInfo!).ToList();
        // Null when the MVP is not on the winning side; his place then stays empty and the others
        // are staged without him.
        var mvp = shown.Find(hero => hero.HeroIndex == reward.MvpHeroIndex);
        var mvpHero = mvp is null ? null : PutOnStage(mvp, teamModeResultScene.mvpHeroPosition);
        // Zip stops at the shorter list, so heroes beyond the number of places are not created.
        // ToList creates the rest here and once; left lazy, they would appear only in the loop
        // below, after the camera has started.
        var others = shown.Where(hero => hero != mvp).Zip(teamModeResultScene.hero_Positions, PutOnStage).ToList();

        UiSound.Play(eSound.BGM4);
        teamModeResultScene.bg_TeamResult.Active = true;
        yield return Wait.Seconds(SettlingSeconds);

        resultCamera.StartAnimation("VictoryTeamCam_1");
        mvpHero?.SetAnimState(HERO_ANIM_MVP_WIN);
        // The cheers start 0.3 seconds apart. With four heroes the window therefore follows 1.2
        // seconds after the MVP's pose; any hero past the fourth gets no cheer.
        foreach (var hero in others.Take(CheeringHeroes))
        {
            hero.SetAnimState(HERO_ANIM_TEAM_WIN);
            yield return Wait.Seconds(CheerInterval);
        }

        Switch(resultWindow, isPlayAnimation: false, args: ResultWindow.ePlayType.Team);
    }

    Drone? ShowDrone(int droneId)
    {
        // An id without a row means no drone, and the caller skips its pose.
        if (DroneData.Instance.GetData(droneId) is not { } row)
            return null;

        var drone = Node.Spawn($"{Drone.Folder}{row.ResourceName}_Lobby", droneParent).Get<Drone>()!;
        drone.SetLobbyDrone(row.Id);
        return drone;
    }

    ResultHero PutOnStage(HeroRecord record, Node place)
    {
        // A hero id without data falls to the male template.
        var isFemale = CharacterData.Instance.GetData(record.HeroId)?.Sex == (int)eSex.Female;
        var template = isFemale ? resultHero_Female : resultHero_Male;
        var hero = HeroManager.CreateResultHero(record, template, place);
        GiveRim(hero, TeamRim);
        return hero;
    }
}
