using Brimzel.Map;
using Brimzel.String.Notification;
using Tolvan;
using static eMapLoadingStep;
using DungeonComponent = Brimzel.Design.DungeonComponent;
using Map = Brimzel.Design.Map;

/// <summary>Keeps everything on the battle's map but the ground and the characters: its pools, and what is placed for good.</summary>
public sealed partial class DungeonComponentManager : SingletonBehaviour<DungeonComponentManager>
{
    readonly Dictionary<eDungeonComponentType, List<DungeonComponent>> componentObjData = [];

    static DungeonComponentManager() => Game.OnReset(() => BattleZoneInfo.Grid = ZoneGrid.BeforeAnyMap);

    public bool IsExistBreakObject => breakObjectPoolDic.Count > 0;

    public bool IsExistCreditShop => creditShopPool != null;

    public bool IsExistCreditDevice => creditDevicePool != null;

    public bool IsExistOrbDevice => orbDevicePool != null;

    public bool IsExistFinalStage => gates.Count > 0;

    public bool IsExistObstructGate => obstructGates.Count > 0;

    public bool IsExistSupply => Supplys.Count > 0;

    public bool IsExistWarpStartZone => WarpStartZones.Count > 0;

    public bool IsExistWarpArriveZone => WarpArriveZones.Count > 0;

    public bool IsExistWarpSelectStartZone => WarpSelectStartZones.Count > 0;

    /// <summary>Null before loading and after clearing.</summary>
    Map? Map { get; set; }

    /// <summary>Prepares the map, one kind of thing a frame.</summary>
    public IEnumerator<Wait> Load(HeroInfo? myHeroInfo, IReadOnlyList<HeroInfo> battleUserInfos)
    {
        var map = Map = MapManager.Instance.CurrentMapData ?? throw new InvalidOperationException("No map was chosen.");
        BattleZoneInfo.InitZoneLengthCount(map.ZoneSideLength, map.ZoneCountX, map.ZoneCountZ);
        SetDungeonComponentData(map.Id);

        chestPool = PoolOf<Chest>(eMapObjPrefab.Chest, map.ChestPoolCount);
        yield return Loaded(DungeonComponentLoaded_Chest);

        relicPool = PoolOf<Relic>(eMapObjPrefab.Relic, map.RelicPoolCount);
        yield return Loaded(DungeonComponentLoaded_Relic);

        creditShopPool = PoolOf<CreditShop>(eMapObjPrefab.CreditShop, map.CreditShopPoolCount);
        yield return Loaded(DungeonComponentLoaded_CreditShop);

        LoadBreakObjectPools(map.BreakObjectPoolCount);
        yield return Loaded(DungeonComponentLoaded_BreakObj);

        creditPool = PoolOf<FieldCredit>(eMapObjPrefab.FieldDropCredit, map.FieldCreditPoolCount);
        yield return Loaded(DungeonComponentLoaded_Credit);

        orbDevicePool = PoolOf<OrbDevice>(eMapObjPrefab.OrbDevice_Heal, map.OrbDevicePoolCount);
        yield return Loaded(DungeonComponentLoaded_OrbDevice);

        creditDevicePool = PoolOf<CreditDevice>(eMapObjPrefab.CreditDevice, map.CreditDevicePoolCount);
        yield return Loaded(DungeonComponentLoaded_CreditDevice);

        LoadAreaPools();
        yield return Loaded(DungeonComponentLoaded_BuffArea);

        LoadObstaclePool(battleUserInfos);
        yield return Loaded(DungeonComponentLoaded_ObstaclePool);

        gates = PlaceAll<FinalStageGate>(eDungeonComponentType.FinalStageGate, eMapObjPrefab.FinalStageGate);
        yield return Loaded(DungeonComponentLoaded_FinalStageGate);

        Supplys = PlaceAll<Supply>(eDungeonComponentType.Supply, eMapObjPrefab.Supply);
        yield return Loaded(DungeonComponentLoaded_Supply);

        LoadSummonArea();
        yield return Loaded(DungeonComponentLoaded_SummonArea);

        LoadWarpZone(myHeroInfo);
        yield return Loaded(DungeonComponentLoaded_WarpZone);

        LoadProjectilePool(battleUserInfos);
        yield return Loaded(DungeonComponentLoaded_Projectile);

        obstructGates = PlaceAll<ObstructGate>(eDungeonComponentType.ObstructGate, eMapObjPrefab.ObstructGate);
        yield return Loaded(DungeonComponentLoaded_ObstructGate);

        LoadNavPoints();
        Ground.Bake();
        yield return Loaded(DungeonComponentLoaded_NavPoint);
    }

    public void SetDungeonComponentData(int mapId)
    {
        componentObjData.Clear();
        foreach (var rows in DungeonComponentData.Instance.GetMapData(mapId).GroupBy(row => row.ComponentType))
            componentObjData[(eDungeonComponentType)rows.Key] = [.. rows];
    }

    public DungeonComponent? GetDungeonComponentData(eDungeonComponentType type, short index) =>
        RowsOf(type).Find(row => row.Index == index);

    public int GetMyHeroStartPositionTeamGroupId(short startPositionIndex) =>
        GetDungeonComponentData(eDungeonComponentType.HeroStartPosition, startPositionIndex)?.TeamGroupId ?? 0;

    /// <summary>Has the screen show the credits, which were counted when a coin set off towards the hero.</summary>
    public void UpdateUIDelay() => NotificationCenter.Instance.PostNotification(this, GameMessage.UpdateGameCredit);

    /// <summary>Forgets everything; the nodes go with the scene.</summary>
    public void Clear()
    {
        Map = null;
        zones.Clear();
        componentObjData.Clear();
        ClearThrown();
        ClearNavPoint();
        ClearPickups();
        ClearPlaced();
        ClearSupplies();
    }

    static Wait Loaded(eMapLoadingStep step)
    {
        MapManager.Instance.MoveLoadingStep(step);
        return Wait.Frame;
    }

    List<DungeonComponent> RowsOf(eDungeonComponentType type) => componentObjData.GetValueOrDefault(type) ?? [];

    /// <summary>Null on a map that shows none of the kind.</summary>
    TemplateObjectPool<T>? PoolOf<T>(eMapObjPrefab prefab, int count) where T : DungeonComponentBase =>
        count < 1 ? null : GameResourcePool.CreatePool<T>(GameResourcePool.Instance.Get(prefab), Node, count);

    /// <summary>Shows one at each of the map's rows of a type.</summary>
    List<T> PlaceAll<T>(eDungeonComponentType type, eMapObjPrefab prefab) where T : DungeonComponentBase =>
        RowsOf(type).ConvertAll(row => Place<T>(row, prefab));

    T Place<T>(DungeonComponent row, eMapObjPrefab prefab) where T : Component
    {
        var template = GameResourcePool.Instance.Get(prefab) ?? throw new InvalidOperationException($"There is no prefab {prefab}.");
        var placed = template.CopyAtOrigin<T>(Node);
        placed.Node.Position = new Vector3(row.PositionX, 0, row.PositionZ);
        placed.Node.Yaw = row.AngleY;
        placed.Node.Active = true;
        (placed as DungeonComponentBase)?.Show(row);
        return placed;
    }
}
