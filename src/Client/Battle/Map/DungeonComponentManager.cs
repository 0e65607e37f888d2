/*
 * Builds a battle's map objects from design rows. Load takes the current map, sets up the zone
 * grid, groups the map's component rows by type, then runs LoadingSteps one a frame. Some steps
 * make pools sized by counts in the map row, and others place objects at once through PlaceAll and
 * Place, which read the rows kept in componentObjData. The rows must therefore be set before the
 * steps run. Clear drops the rows, pools and lists together, and the IsExist properties answer
 * from what the steps have left behind.
 */
using Brimzel.Map;
using Brimzel.String.Notification;
using Tolvan;
using static eMapLoadingStep;
using DungeonComponent = Brimzel.Design.DungeonComponent;
using Map = Brimzel.Design.Map;

/// <summary>Keeps everything on the battle's map but the ground and the characters: its pools, and what is placed for good.</summary>
public sealed partial class DungeonComponentManager : SingletonBehaviour<DungeonComponentManager>
{
    /// <summary>
    /// A type without rows on this map has no key here, so reads go through RowsOf or
    /// GetDungeonComponentData, which allow for that.
    /// </summary>
    readonly Dictionary<eDungeonComponentType, List<DungeonComponent>> componentObjData = [];

    /// <summary>
    /// The grid is static and outlives an instance of this manager, so a reset of the game has to
    /// put it back.
    /// </summary>
    static DungeonComponentManager() => Game.OnReset(() => BattleZoneInfo.Grid = ZoneGrid.BeforeAnyMap);

    public bool IsExistBreakObject => breakObjectPoolDic.Count > 0;

    /// <summary>
    /// PoolOf leaves the pool null when the map's count is below 1, so this is also false until the
    /// credit shop step has run.
    /// </summary>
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
        // As this is an iterator, the exception comes when the enumeration is first advanced, not
        // when Load is called.
        var map = Map = MapManager.Instance.CurrentMapData ?? throw new InvalidOperationException("No map was chosen.");
        BattleZoneInfo.InitZoneLengthCount(map.ZoneSideLength, map.ZoneCountX, map.ZoneCountZ);
        SetDungeonComponentData(map.Id);

        foreach (var (step, load) in LoadingSteps(map, myHeroInfo, battleUserInfos))
        {
            // The step is reported only once its work is done, and the wait then gives the frame
            // back before the next kind is loaded.
            load();
            MapManager.Instance.MoveLoadingStep(step);
            yield return Wait.Frame;
        }
    }

    public void SetDungeonComponentData(int mapId)
    {
        // Emptied first, or types that the new map lacks would keep the rows of the map before.
        componentObjData.Clear();
        foreach (var rows in DungeonComponentData.Instance.GetMapData(mapId).GroupBy(row => row.ComponentType))
            componentObjData[(eDungeonComponentType)rows.Key] = [.. rows];
    }

    public DungeonComponent? GetDungeonComponentData(eDungeonComponentType type, short index) =>
        RowsOf(type).Find(row => row.Index == index);

    /// <summary>
    /// Gives 0 when there is no such row, which a caller cannot tell from a row whose group is 0.
    /// </summary>
    public int GetMyHeroStartPositionTeamGroupId(short startPositionIndex) =>
        GetDungeonComponentData(eDungeonComponentType.HeroStartPosition, startPositionIndex)?.TeamGroupId ?? 0;

    /// <summary>Has the screen show the credits, which were counted when a coin set off towards the hero.</summary>
    public void UpdateUIDelay() => NotificationCenter.Instance.PostNotification(this, GameMessage.UpdateGameCredit);

    /// <summary>Forgets everything; the nodes go with the scene.</summary>
    public void Clear()
    {
        Map = null;
        // Unlike ResetZone, this hides nothing and only lets go of the lists.
        zones.Clear();
        componentObjData.Clear();
        ClearThrown();
        ClearNavPoint();
        ClearPickups();
        ClearPlaced();
        ClearSupplies();
    }

    /// <summary>In this order: pools for what the server shows later, and what stands on the map from the start.</summary>
    (eMapLoadingStep Step, Action Load)[] LoadingSteps(Map map, HeroInfo? me, IReadOnlyList<HeroInfo> users) =>
    [
        (DungeonComponentLoaded_Chest, () => chestPool = PoolOf<Chest>(eMapObjPrefab.Chest, map.ChestPoolCount)),
        (DungeonComponentLoaded_Relic, () => relicPool = PoolOf<Relic>(eMapObjPrefab.Relic, map.RelicPoolCount)),
        (DungeonComponentLoaded_CreditShop, () =>
            creditShopPool = PoolOf<CreditShop>(eMapObjPrefab.CreditShop, map.CreditShopPoolCount)),
        (DungeonComponentLoaded_BreakObj, () => LoadBreakObjectPools(map.BreakObjectPoolCount)),
        (DungeonComponentLoaded_Credit, () =>
            creditPool = PoolOf<FieldCredit>(eMapObjPrefab.FieldDropCredit, map.FieldCreditPoolCount)),
        (DungeonComponentLoaded_OrbDevice, () =>
            orbDevicePool = PoolOf<OrbDevice>(eMapObjPrefab.OrbDevice_Heal, map.OrbDevicePoolCount)),
        (DungeonComponentLoaded_CreditDevice, () =>
            creditDevicePool = PoolOf<CreditDevice>(eMapObjPrefab.CreditDevice, map.CreditDevicePoolCount)),
        (DungeonComponentLoaded_BuffArea, LoadAreaPools),
        (DungeonComponentLoaded_ObstaclePool, () => LoadObstaclePool(users)),
        (DungeonComponentLoaded_FinalStageGate, () =>
            gates = PlaceAll<FinalStageGate>(eDungeonComponentType.FinalStageGate, eMapObjPrefab.FinalStageGate)),
        (DungeonComponentLoaded_Supply, () => Supplys = PlaceAll<Supply>(eDungeonComponentType.Supply, eMapObjPrefab.Supply)),
        (DungeonComponentLoaded_SummonArea, LoadSummonArea),
        (DungeonComponentLoaded_WarpZone, () => LoadWarpZone(me)),
        (DungeonComponentLoaded_Projectile, () => LoadProjectilePool(users)),
        (DungeonComponentLoaded_ObstructGate, () =>
            obstructGates = PlaceAll<ObstructGate>(eDungeonComponentType.ObstructGate, eMapObjPrefab.ObstructGate)),
        (DungeonComponentLoaded_NavPoint, () =>
        {
            // Last of all steps, so gates, supplies and the other placed things already stand on
            // the map when the ground is baked.
            LoadNavPoints();
            Ground.Bake();
        }),
    ];

    /// <summary>
    /// A missing type gives an empty list, so callers can search or convert it without a null
    /// check.
    /// </summary>
    List<DungeonComponent> RowsOf(eDungeonComponentType type) => componentObjData.GetValueOrDefault(type) ?? [];

    /// <summary>Null on a map that shows none of the kind.</summary>
    TemplateObjectPool<T>? PoolOf<T>(eMapObjPrefab prefab, int count) where T : DungeonComponentBase =>
        count < 1 ? null : GameResourcePool.CreatePool<T>(GameResourcePool.Instance.Get(prefab), Node, count);

    /// <summary>Shows one at each of the map's rows of a type.</summary>
    List<T> PlaceAll<T>(eDungeonComponentType type, eMapObjPrefab prefab) where T : DungeonComponentBase =>
        RowsOf(type).ConvertAll(row => Place<T>(row, prefab));

    /// <summary>
    /// T is only a Component because some placed things, such as WarpArriveZone, are not
    /// DungeonComponentBase; for those the cast below gives null and Show is skipped.
    /// </summary>
    T Place<T>(DungeonComponent row, eMapObjPrefab prefab) where T : Component
    {
        var template = GameResourcePool.Instance.Get(prefab) ?? throw new InvalidOperationException($"There is no prefab {prefab}.");
        var placed = template.CopyAtOrigin<T>(Node);
        // Rows give no height: X 12 and Z 30 become (12, 0, 30). Position and yaw are set before
        // the node is made active.
        placed.Node.Position = new Vector3(row.PositionX, 0, row.PositionZ);
        placed.Node.Yaw = row.AngleY;
        placed.Node.Active = true;
        (placed as DungeonComponentBase)?.Show(row);
        return placed;
    }
}
