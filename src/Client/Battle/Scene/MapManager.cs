/*
 * Keeps the map id, start credit and table row chosen for the next battle, and turns them into a
 * populated scene. SetMapInfo must come before CreateMap, which reports false and stops when there
 * is no row. CreateMap waits for the game scene, loads resources, settles start positions, then
 * has HeroManager make the heroes and monster pools. It yields between these stages so that frames
 * go on during the load. State and LoadingStep show how far it has come.
 */
using Tolvan;
using Map = Brimzel.Design.Map;

/// <summary>Holds the map of the coming battle, and builds the battle's world on it a step a frame.</summary>
public sealed class MapManager : SingletonBehaviour<MapManager>
{
    public enum eMapState
    {
        None,
        SetMapInfo,
        Loading,
        Loaded,
    }

    const int NoMap = -1;

    int mapId = NoMap;
    int startCredit;

    public Map? CurrentMapData { get; private set; }

    public eMapState State { get; private set; }

    public eMapLoadingStep LoadingStep { get; private set; }

    /// <summary>
    /// An unknown id is not reported here: CurrentMapData may be null, and CreateMap then logs it.
    /// </summary>
    public void SetMapInfo(int mapId, int startCredit)
    {
        this.mapId = mapId;
        this.startCredit = startCredit;
        CurrentMapData = MapData.Instance.GetData(mapId);
        State = eMapState.SetMapInfo;
    }

    /// <summary>
    /// LoadingStep keeps its last value until the next CreateMap sets it to Start.
    /// </summary>
    public void Clear()
    {
        mapId = NoMap;
        startCredit = 0;
        CurrentMapData = null;
        State = eMapState.None;
    }

    public void MoveLoadingStep(eMapLoadingStep step)
    {
        LoadingStep = step;
        // Finish gives 1. Without the cast to float, integer division would show 0 for each step
        // before it.
        DialogManager.Instance.SceneLoadingProgress((float)step / (int)eMapLoadingStep.Finish);
    }

    /// <param name="onFinished">Is told whether the battle can still be entered.</param>
    public IEnumerator<Wait> CreateMap(Action<bool> onFinished)
    {
        MoveLoadingStep(eMapLoadingStep.Start);
        State = eMapState.Loading;
        yield return Wait.Frame;
        // The credit is set on this manager further down, so it must exist and have started.
        yield return Wait.Until(() => GameSceneManager.Instance is { MonoStarted: true });

        if (CurrentMapData is not { } map)
        {
            Log.Error($"There is no map {mapId}.");
            onFinished(false);
            yield break;
        }

        MoveLoadingStep(eMapLoadingStep.GameSceneManagerStart);
        var battle = ModelCenter.Battle;
        var me = battle.CurrentBattleMyHeroInfo;
        var users = battle.CurrentBattleUserInfos;
        var resources = GameResourcePool.Instance;
        yield return Wait.For(resources.LoadResources(me));
        yield return Wait.For(DungeonComponentManager.Instance.Load(me, users));
        yield return Wait.For(resources.LoadEffects(users));
        resources.LoadSound(map);

        // Must precede CreateCharacters, which places each hero's node from SyncInfo.
        AssignStartPositions(users);
        CreateCharacters(map, me, users);
        MoveLoadingStep(eMapLoadingStep.CreateCharacter);
        FollowHUDUIPool.Instance.LoadEmoticonPool(users);
        yield return Wait.Frame;

        // A watcher has no hero and gets no credit. The cast drops a fraction: 500 with a bonus of
        // 50.7 makes 550.
        if (HeroManager.Instance.MyHero is { } myHero)
            GameSceneManager.Instance.SetCredit(startCredit + (int)myHero.Stat.StartCreditAdd);

        resources.UnloadUnusedAssets();
        yield return Wait.Frame;

        // Better behind the loading screen than in the first fight. Loading leaves as much garbage as it keeps.
        SystemHeap.Tidy();
        yield return Wait.Frame;

        // Set before the callback, so whoever it calls already finds the map loaded.
        State = eMapState.Loaded;
        MoveLoadingStep(eMapLoadingStep.Finish);
        // The battle may have ended during the load, so these are read only now; any one of them
        // being present means it can't be entered.
        onFinished(battle is { BattleEndProtocol: null, BattleReward: null, BattleEndObserverProtocol: null });
    }

    static void CreateCharacters(Map map, HeroInfo? me, IReadOnlyList<HeroInfo> users)
    {
        var heroes = HeroManager.Instance;
        // Leftover heroes would make CreateHero throw on a repeated index, and the pools made
        // below would be lost if this came later.
        heroes.ClearAll();

        // The player's hero comes first: the others dress as friend or foe by its team.
        var others = users.Where(user => user.PlayerId != ModelCenter.Player.PlayerId);
        // The player is filtered out of the list and put back in front, so that hero is made once.
        // When me is null, only the others are made.
        foreach (var user in me == null ? others : others.Prepend(me))
        {
            var record = new Brimzel.Character.HeroInfo(user, map.VisibilityModification, map.TeamMatchRebirthDelayTime);
            heroes.CreateHero(user.PlayerId, record, user.SyncInfo);
            ModelCenter.Battle.MakeBattleScore(user);
        }

        // A watcher takes the side of the first user, so that team checks have a side to compare
        // with.
        if (heroes.MyHeroTeamNo < 0 && users.Count > 0)
            heroes.MyHeroTeamNo = users[0].Team;

        heroes.CreateMonsterPool(map);
    }

    static void Place(HeroInfo user, float x, float z, float angle) =>
        (user.SyncInfo.PosX, user.SyncInfo.PosZ, user.SyncInfo.AngleY) = (x, z, angle);

    /// <summary>Where no battle server has chosen them.</summary>
    void AssignStartPositions(IReadOnlyList<HeroInfo> users)
    {
        // Other modes match no case and keep the SyncInfo they came with.
        switch (GameManager.Instance.GameMode)
        {
            case eGameMode.Practice:
                foreach (var user in users)
                    Place(user, 0, 0, 0);

                break;

            case eGameMode.MainTutorial or eGameMode.OpeningMission:
                var starts = DungeonComponentData.Instance.GetMapData(mapId, eDungeonComponentType.HeroStartPosition);
                // Zip stops at the shorter list: with three users and two start points, the third
                // user's position stays unchanged.
                foreach (var (user, start) in users.Zip(starts))
                    Place(user, start.PositionX, start.PositionZ, start.AngleY);

                break;
        }
    }
}
