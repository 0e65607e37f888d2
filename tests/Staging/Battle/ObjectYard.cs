/*
 * Builds a small practice map for tests of map objects by replacing the game's layout table before
 * a staged battle loads it. The constructor boots the game, writes the tables, starts the battle,
 * adds scenery and then plays the server by reporting the state of the zone's objects. Afterwards
 * tests move the hero with StandAt and StepAway, and add a bot or a jar when they need one. The
 * tables belong to shared singletons, so the changes outlast the yard.
 */
using Brimzel.Map;
using MessagePack;
using Tolvan;
using TolvanBattle;
using Kind = Tolvan.eDungeonComponentType;
using Row = Brimzel.Design.DungeonComponent;

namespace Staging;

/// <summary>The training yard with one of every map object in it, each under the index 1: an arena that no player sees.</summary>
public sealed class ObjectYard
{
    public const int WarpCost = 30;
    public const int GateLife = 300;

    /// <summary>The drone that everybody has; it empties a chest at once.</summary>
    public const int FirstDrone = 101;

    // The indexes of the two points that bots roam to.
    public const short BehindChest = 1;
    /// <summary>
    /// This point lies at z 12.2, beyond the final stage gate at z 9; the other lies 3 west of the
    /// chest.
    /// </summary>
    public const short BehindGate = 2;

    /// <summary>
    /// Differs from the indexes 1 and 2 of the two heroes. It is fixed, so a second bot in the same
    /// battle would share it.
    /// </summary>
    const int BotIndex = 5;
    const int SettlingSteps = 5;

    /// <summary>
    /// Positions are x and z on the ground. The hero starts at the origin, and the nearest objects
    /// here are 3 away from it. Kinds that occur more than once are told apart by their index.
    /// </summary>
    static readonly Row[] Layout =
    [
        At(Kind.HeroStartPosition, 0, 0),
        At(Kind.Chest, -6, 0, reference: 2),
        At(Kind.BreakableObject, -3, 0, reference: 1),
        At(Kind.FieldCredit, 3, 0),
        At(Kind.CreditDevice, 6, 0),
        At(Kind.CreditShop, -5, 4),
        At(Kind.Relic, -1, 4),
        At(Kind.OrbDevice, 3, 3.5f),
        At(Kind.Supply, -5, -5),
        At(Kind.WarpStartZone, 0, -4),
        At(Kind.WarpArriveZone, 0, -4),
        At(Kind.WarpArriveZone, 9, 0, index: 2),
        At(Kind.WarpArriveZone, -9, 0, index: 3),
        At(Kind.WarpSelectStartZone, 4.5f, -4),
        At(Kind.FinalStageGate, 0, 9),
        At(Kind.ObstructGate, 0, -9),
        At(Kind.SummonArea, 7, -8, reference: 1),
        At(Kind.SummonArea, -7, 8, reference: 1, index: 2),
        At(Kind.SummonAreaTrigger, 7, -8, reference: 1),
        At(Kind.NavPoint, -9, 0, reference: 1, index: BehindChest),
        At(Kind.NavPoint, 0, 12.2f, reference: 1, index: BehindGate),
    ];

    /// <summary>Starts a battle of two heroes, with all objects in view and ready for use.</summary>
    public ObjectYard(
        int credit = 0, int drone = 0, int weapon = GameConfig.DefaultWeaponId, eGameMode mode = eGameMode.Battle,
        eBattleMatchType match = eBattleMatchType.BattleRoyal)
    {
        // The order matters: Boot loads the tables, Furnish then overwrites some of them, and the
        // battle must start only after that because loading the map reads them.
        StagedBattle.Boot();
        Furnish();

        var me = StagedBattle.Fighter(1, weapon: weapon);
        me.SelDroneId = drone;
        // Refers to the HeroStartPosition row with index 1 in the layout.
        me.StartPosition = 1;
        Battle = new StagedBattle { Mode = mode, Match = match, StartCredit = credit };
        // The second hero joins only in the battle mode; in the others the player is alone.
        Battle.Start(mode == eGameMode.Battle ? [me, StagedBattle.Fighter(2, x: -9, z: -7)] : [me]);
        AddScenery();
        StagedBattle.Play(SettlingSteps);
        // The countdown is put out of the way and the game's screen shown at once, so that no test
        // has to wait for it.
        Scenes.FindOne<BattleReadyCountEffect>()!.Node.Active = false;
        GameSceneUIController.Instance.ShowGameUI();
        Objects.ResetZone();
        // The zone is reset first, so that these records alone describe its objects. They pass
        // through the same handlers as a server's message.
        Battle.Receive(new ZoneChange { InBattleZoneInfos = [new BattleZoneInfo { Objects = [.. Records()] }] });
    }

    public static DungeonComponentManager Objects => DungeonComponentManager.Instance;

    public StagedBattle Battle { get; }

    /// <summary>
    /// Counts from the game's own clock, which the records' times are measured against; In(0) is
    /// this moment.
    /// </summary>
    public static DateTime In(double seconds) => GameConfig.NowTime.AddSeconds(seconds);

    /// <summary>
    /// Throws when there is none, so a test fails here rather than later on a null.
    /// </summary>
    public static T Find<T>() where T : Component => Scenes.FindAll<T>().First();

    /// <summary>The list of a chest that holds credits and then those play items.</summary>
    public static ChestItemListA ChestOf(params int[] playItems) => new()
    {
        ChestIndex = 1,
        ChestItems =
        [
            new ChestItem { Category = eGoodsType.Credit, Amount = 45 },
            .. playItems.Select(id => new ChestItem { Category = eGoodsType.PlayItem, Id = id }),
        ],
    };

    /// <summary>Puts the player's hero so far south of an object, facing it, and lets it notice him.</summary>
    public T StandAt<T>(float away = 1.1f) where T : Component
    {
        var thing = Find<T>();
        // South is towards negative z, and the angle 0 set below faces north. The chest at (-6, 0)
        // with the usual 1.1 puts the hero at (-6, -1.1).
        StandAt(thing.Node.WorldPosition - (Vector3.UnitZ * away));
        return thing;
    }

    public void StandAt(Vector3 place)
    {
        Battle.Me.MoveController.SetForcePosition(place.X, place.Z, 0);
        // The steps give the objects time to notice where the hero now stands.
        StagedBattle.Play(SettlingSteps);
    }

    /// <summary>
    /// The origin is free of objects, so the hero leaves the reach of whichever one he stood at.
    /// </summary>
    public void StepAway() => StandAt(Vector3.Zero);

    /// <summary>A bot that comes into view there and stands until it is taken control of.</summary>
    public BattleHero AddBot(float x, float z)
    {
        var record = StagedBattle.Fighter(BotIndex, x, z, isBot: true);
        // The view is taken before the hero is created and the game runs on. It holds a copy of
        // the sync data, so the bot comes into view exactly where the caller asked.
        var view = StagedBattle.InView(record);
        var bot = HeroManager.Instance.CreateHero(record.PlayerId, new Brimzel.Character.HeroInfo(record), record.SyncInfo!);
        StagedBattle.Play(SettlingSteps);
        Battle.Receive(new ZoneHeroIn { HeroInfoZone = view });
        return bot;
    }

    /// <summary>The other hero's jar, with a play item, an orb and a pass unless told otherwise.</summary>
    public JarOfSouls LeaveJar(params GoodsInfo[] goods)
    {
        GoodsInfo[] usual =
        [
            new() { Type = eGoodsType.PlayItem, Id = 403 },
            new() { Type = eGoodsType.Orb, Id = 1 },
            new() { Type = eGoodsType.Free_FinalStageGatePass },
        ];
        // The jar belongs to hero 2 and lies at (-8, 2.5), clear of the objects in the layout.
        GameResourcePool.Instance.SetJarOfSouls(2, goods.Length > 0 ? goods : usual, -8, 2.5f, 180);
        return Find<JarOfSouls>();
    }

    /// <summary>
    /// The id is ten times the kind plus the index, which stays unique as long as indexes are below
    /// 10: the three arrival zones get three consecutive ids. Objects are turned by 180 to face
    /// south, where StandAt places the hero; the two gates are not.
    /// </summary>
    static Row At(Kind kind, float x, float z, int reference = 0, int index = 1) => new()
    {
        Id = ((int)kind * 10) + index,
        MapIndex = GameConfig.PracticeMapId,
        ComponentType = (int)kind,
        Index = index,
        ReferenceIndex = reference,
        PositionX = x,
        PositionZ = z,
        AngleY = kind is Kind.FinalStageGate or Kind.ObstructGate ? 0 : 180,
        Amount = GateLife,
    };

    /// <summary>
    /// Built anew on each call, because the active times must be the present moment for the devices
    /// to be ready.
    /// </summary>
    static ZoneObject[] Records() =>
    [
        new MapChestInfo { Index = 1 },
        new MapBreakableObjectInfo { Index = 1 },
        new MapFileCreditInfo { Index = 1, Credit = 80 },
        new MapCreditDeviceInfo { Index = 1, Lv = 1, CreditAmount = 40, ActiveTime = In(0) },
        new MapCreditShopInfo { Index = 1 },
        new MapRelicInfo { Index = 1, Lv = 1, ActiveTime = In(0) },
        new MapOrbDeviceInfo { Index = 1, Id = 7, Step = 1, ActiveTime = In(0) },
    ];

    /// <summary>What no server knows of.</summary>
    static void AddScenery()
    {
        var map = Find<BattleMap>();
        var bush = map.AddBush(new Vector3(-7.4f, 0, -2.4f), radius: 1.2f, id: 1);
        // Six tufts, one every 60 degrees, stand 0.8 from the middle and so within the bush's
        // radius of 1.2.
        for (var yaw = 0; yaw < 360; yaw += 60)
            new Node("grass", bush) { Position = Maths.Heading(yaw) * 0.8f, Yaw = yaw }.Add(new Renderer { Model = "tallgrass" });

        Put("Watcher", -2.8f, -3.4f);
        Put("FallArea", 7.6f, -3.1f);
        Put("BeginnerBanners", 0, 6.2f);

        var gate = Put(nameof(TutorialObstructGate), 0, -6.6f).Get<TutorialObstructGate>()!;
        // The manager is given its gate by hand, since the gate was spawned separately under the
        // map.
        new Node("Gates", map.Node).Add(new TutorialObstructGateMananger { tutorialObstructGates = [gate] });

        Node Put(string prefab, float x, float z)
        {
            var node = Node.Spawn($"Prefabs/Map/{prefab}", map.Node);
            node.WorldPosition = new Vector3(x, 0, z);
            return node;
        }
    }

    static void Furnish()
    {
        DungeonComponentData.Instance.Clear();
        // The layout is serialized because the table takes its rows as packed bytes, and the old
        // rows are cleared first so that only these remain.
        DungeonComponentData.Instance.SetData(MessagePackSerializer.Serialize(Layout));

        var map = MapData.Instance.GetData(GameConfig.PracticeMapId)!;
        // The layout has one object of each of these kinds, and the pools are set to match.
        map.ChestPoolCount = map.RelicPoolCount = map.CreditShopPoolCount = map.OrbDevicePoolCount = map.CreditDevicePoolCount = 1;
        (map.WarpCreditCost, map.IsDetectRandomNavPoint) = (WarpCost, 1);
        (map.TeamMatchCreditShopGroupId, map.RoundMatchCreditShopGroupId) = (1, 2);

        var summons = SummonAreaTriggerData.Instance.GetData(1)!;
        summons.TriggerWidth = summons.TriggerHeight = 3;
    }
}
