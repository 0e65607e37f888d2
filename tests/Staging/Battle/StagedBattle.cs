using Brimzel.Map;
using Tolvan;
using TolvanBattle;

namespace Staging;

/// <summary>
/// A real battle for tests, pictures and measurements, entered as a player enters one. In <see cref="eGameMode.Battle"/> it
/// plays the server's part: it keeps what the game sends, and the caller says what comes back.
/// </summary>
public sealed class StagedBattle : IBattleLine
{
    public const int RemoteId = 7;

    const double FrameTime = 1.0 / 60;
    const int MostFrames = 3000;
    const int FirstPortrait = 101;

    readonly TolvanBattle.Client handlers = new();
    short nextMonster = 1002;

    public eGameMode Mode { get; init; } = eGameMode.Battle;

    public eBattleMatchType Match { get; init; } = eBattleMatchType.BattleRoyal;

    public int Map { get; init; } = GameConfig.PracticeMapId;

    public int BattleModeId { get; init; } = GameConfig.BattleModeId_BeginnerBattleRoyal;

    public int StartCredit { get; init; }

    /// <summary>Copies of all requests so far; null keeps none, and so allocates nothing.</summary>
    public List<Protocol>? Sent { get; set; } = [];

    public bool IsSendable { get; set; } = true;

    public BattleHero Me => HeroManager.Instance.MyHero ?? throw new InvalidOperationException("The player has no hero.");

    public BattleHero this[int index] =>
        HeroManager.Instance.FindHero((short)index) ?? throw new InvalidOperationException($"There is no hero {index}.");

    /// <summary>Starts the managers and loads the tables, unless the whole game is running already.</summary>
    public static void Boot()
    {
        if (GameManager.IsLive())
            return;

        foreach (var scene in (eScene[])[eScene.Login, eScene.Lobby])
            Scenes.Define(scene.ToString(), () => new Node(scene.ToString()));

        StartUp.Initialize();
        DesignDataManager.LoadAtOnce();
        Node.Spawn<GameManager>();
        SceneControlManager.Instance.LoadScene(eScene.Login);
        PlayUntil(() => SceneControlManager.Instance.CurrentScene == eScene.Login);
    }

    /// <summary>A hero as a server describes it. Index 1 is the player's; each is a team of his own unless told otherwise.</summary>
    /// <param name="armor">Head, body and cape, if not the default ones.</param>
    /// <param name="body">Its character row, if not the usual one.</param>
    public static HeroInfo Fighter(
        int index, float x = 0, float z = 0, float yaw = 0, int weapon = GameConfig.DefaultWeaponId,
        int? team = null, bool isBot = false, int[]? armor = null, int? body = null)
    {
        Boot();
        int[] equipment = [weapon, .. armor ?? [GameConfig.DefaultHeadId, GameConfig.DefaultBodyId, GameConfig.DefaultCapeId]];
        var record = new HeroInfo
        {
            PlayerId = isBot ? GameConfig.BotHeroSuid : ModelCenter.Player.PlayerId + index - 1,
            PlayerIconInfo = new PlayerIconInfo { Nickname = $"Hero {index}", SelPIcon = FirstPortrait + ((index - 1) % 3) },
            HeroIndex = (short)index,
            HeroId = body ?? (isBot ? 101 : 2 - (index % 2)),
            Team = (sbyte)(team ?? index),
            EquipInfos = [.. equipment.Select(id => new EquipSimpleInfo { Id = id, Lv = 1 })],
            SyncInfo = new SyncInfoHero { PosX = x, PosZ = z, AngleY = yaw },
        };

        var build = new HeroBuild(DesignDataManager.Tables);
        build.Wear(Loadout.Of(record, DesignDataManager.Tables));
        build.Update();
        record.HeroStat = build.ToRecord();
        record.SyncInfo.HitPoint = record.HeroStat.HitPointMax;
        record.SyncInfo.Stamina = record.HeroStat.StaminaMax;
        return record;
    }

    /// <summary>The record with which a hero comes into view.</summary>
    public static HeroInfoZone InView(HeroInfo hero) => new()
    {
        Index = hero.HeroIndex,
        SyncInfo = Codec.Copy(hero.SyncInfo),
        HeroStat = hero.HeroStat,
        BehaviourState = (short)eBehaviourState.Idle,
    };

    /// <summary>Loads the map and starts the battle; when it returns, all heroes are in view and the player's can act.</summary>
    public StagedBattle Start(params HeroInfo[] heroes)
    {
        var views = heroes.Select(InView).ToList();
        Load(heroes);
        if (Mode == eGameMode.Battle)
        {
            Receive(new LoadingEndA());
            Receive(new BattleStart { ServerTime = GameConfig.NowTime });
            foreach (var view in views.Where(view => view.Index != HeroManager.Instance.MyHeroIndex))
                Receive(new ZoneHeroIn { HeroInfoZone = view });
        }

        if (Mode != eGameMode.MainTutorial)
            PlayUntil(() => HeroManager.Instance.MyHero?.IsCanAction != false);

        return this;
    }

    /// <summary>Goes as far as the game's report that the map is loaded.</summary>
    public StagedBattle Load(params HeroInfo[] heroes)
    {
        BeginLoading(heroes);
        PlayUntil(() => MapManager.Instance.State == MapManager.eMapState.Loaded);

        // The mode of the missions is used as a plain arena.
        GameSceneUIController.Instance.openingMissionInGameWindow?.Cancel();

        // A staged player may stand still for minutes.
        GameSceneUIController.Instance.battleWindow.myHeroActionDetect.Enabled = false;
        return this;
    }

    public void BeginLoading(params HeroInfo[] heroes)
    {
        Boot();
        BattleNetManager.Instance.Line = this;
        BattleNetManager.Instance.MyRemoteID = RemoteId;
        var battleMode = Mode == eGameMode.Battle ? BattleModeId : GameConfig.BattleModeId_Training;
        GameManager.Instance.StartGame(Mode, Map, StartCredit, battleMode, Match, 0, heroes);
    }

    /// <summary>Brings the monster of a character row into view, facing the origin.</summary>
    /// <param name="isDriven">The server hands it to this client, whose mind then drives it.</param>
    public Brimzel.Character.Monster Summon(int id, float x = 0, float z = 0, bool isDriven = false)
    {
        var sync = new SyncInfoMonster { PosX = x, PosZ = z, AngleY = Maths.YawOf(new(-x, 0, -z)) };
        sync.HitPoint = CharacterData.Instance.GetData(id)!.HitPoint;
        var record = new MonsterInfo { Index = nextMonster++, Id = id, SyncInfo = sync };
        Receive(new ZoneMonsterIn { MonsterInfoZone = new() { MonsterInfo = record, AiControlRemoteId = isDriven ? RemoteId : 0 } });
        return HeroManager.Instance.Monsters[record.Index];
    }

    /// <summary>Puts a map object before the player's hero, ready for the function button.</summary>
    public static void Offer(eMapObjPrefab kind)
    {
        GameSceneManager.Instance.ClearFunction();
        Node.Spawn($"Prefabs/Map/{kind}", GameSceneManager.Instance.Node).Get<FunctionObject>()!.Offer();
    }

    /// <summary>Lets the game run for so many fixed steps.</summary>
    public static void Play(int steps)
    {
        for (var step = 0; step < steps; step++)
            Game.Step(Time.Step);
    }

    /// <summary>Hands a message to the game's own handlers, after a trip through the codec.</summary>
    public bool Receive(Protocol message) => handlers.Process(Codec.Copy(message));

    /// <summary>The requests of one kind that were sent since the last call; all others are forgotten too.</summary>
    public List<T> Take<T>() where T : Protocol
    {
        List<T> requests = [.. Sent?.OfType<T>() ?? []];
        Sent?.Clear();
        return requests;
    }

    void IBattleLine.Send(Protocol protocol) => Sent?.Add(Codec.Copy(protocol));

    static void PlayUntil(Func<bool> holds)
    {
        for (var frames = 0; !holds(); frames++)
        {
            if (frames == MostFrames)
                throw new TimeoutException($"The battle was not staged; the map is {MapManager.Instance.State}.");

            Game.Step(FrameTime);
        }
    }
}
