/*
 * Creates the opponents of the practice ground: monsters around the player's hero, and a bot hero.
 * CreateMonster and LandEnemyHero draw random offsets, Beside and Facing turn them into a place on
 * the ground that looks at the hero, and HeroManager builds the character from the finished
 * record. The number of opponents is limited before anything is drawn.
 */
using Tolvan;

// The monsters of the practice ground, and the one bot that the main tutorial borrows.
public sealed partial class PracticeManager
{
    const int MAX_ENEMY_COUNT = 1;
    const short MONSTER_INDEX = 1002;
    const short FirstEnemyIndex = 2;
    const int FarthestOffset = 2;
    const short BotLevelWithoutRow = 11;

    /// <summary>Two monsters that begin nearer to each other than this stand in each other.</summary>
    const float MonsterSpacing = 1.9f;

    const int MostDraws = 20;

    static readonly int[] PRACTICE_MONSTER_ID = [6, 10, 11];
    static readonly int[] BotEquipment = [10120, 20121, 20122, 20123];

    /// <summary>
    /// Counts up with each monster and is set back only by Initialize, so indexes run 1002, 1003,
    /// 1004 and are not used again after a death.
    /// </summary>
    short _monsterCreateIndex;

    public static HeroInfo MakeEnemyHeroInfo() => new()
    {
        PlayerId = GameConfig.BotHeroSuid,
        PlayerIconInfo = new PlayerIconInfo { Nickname = "Tutorial Bot" },
        Team = 1,
        HeroIndex = Heroes.GetEmptyEnemyIndex(FirstEnemyIndex),
        HeroId = GameConfig.MainTutorialHeroMaleId,
        SyncInfo = new SyncInfoHero(),
        EquipInfos = GetEnemyHeroEquipSimpleInfo(),
        SelEmoticonId = 1,
    };

    /// <summary>
    /// The level comes from the TrainingStartLevel of the equipment row; an id without a row gets
    /// level 11.
    /// </summary>
    public static List<EquipSimpleInfo> GetEnemyHeroEquipSimpleInfo() =>
    [
        .. BotEquipment.Select(id => new EquipSimpleInfo
        {
            Id = id,
            Lv = (short)(EquipmentData.Instance.GetData(id)?.TrainingStartLevel ?? BotLevelWithoutRow),
            SelColor = 1,
        }),
    ];

    /// <summary>Null when there is another hero already.</summary>
    public BattleHero? CreateEnemyHero(SyncInfoHero syncInfoHero)
    {
        if (Heroes.OtherHeros.Count >= MAX_ENEMY_COUNT)
            return null;

        // The position is put into the record and also passed on its own, so both must be the same
        // object.
        var record = MakeEnemyHeroInfo();
        record.SyncInfo = syncInfoHero;
        return Heroes.CreateHero(record.PlayerId, new Brimzel.Character.HeroInfo(record), syncInfoHero);
    }

    /// <summary>One or two metres to either side.</summary>
    static float AnyOffset() => Rand.Range(1, FarthestOffset + 1) * (Rand.Range(0, 2) == 0 ? -1 : 1);

    static T Beside<T>(BattleHero hero, float x, float z) where T : SyncInfoPos, new() =>
        Facing<T>(hero, hero.Node.WorldPosition + new Vector3(x, 0, z));

    /// <summary>The place on the ground nearest to a spot, facing the hero.</summary>
    public static T Facing<T>(BattleHero hero, Vector3 spot) where T : SyncInfoPos, new()
    {
        // When no walkable ground lies within the search range, the spot is used as it was given.
        if (Ground.Near(spot, CharacterAI.GroundSearch, (int)eNavMeshLayer.Walkable, out var ground))
            spot = ground;

        return new T { PosX = spot.X, PosZ = spot.Z, AngleY = Maths.YawOf(hero.Node.WorldPosition - spot) };
    }

    /// <summary>
    /// Only living monsters block a place; the dead, the player's hero and the bot do not.
    /// </summary>
    static bool IsTaken(SyncInfoMonster place) => Heroes.Monsters.Values.Any(other => other.IsLive
        && Vector3.Distance(other.Node.WorldPosition, new Vector3(place.PosX, 0, place.PosZ)) < MonsterSpacing);

    void CreateMonster(BattleHero hero)
    {
        if (Heroes.Monsters.Count >= Factors.MonsterPracticeCount)
            return;

        var sync = Beside<SyncInfoMonster>(hero, AnyOffset(), AnyOffset());
        // The first draw is made above, so there are at most 20 in all. After that the last place
        // is used even if it is crowded, which keeps a full practice ground from looping forever.
        for (var draw = 1; draw < MostDraws && IsTaken(sync); draw++)
            sync = Beside<SyncInfoMonster>(hero, AnyOffset(), AnyOffset());

        var id = PRACTICE_MONSTER_ID[Rand.Range(0, PRACTICE_MONSTER_ID.Length)];
        // Every id in PRACTICE_MONSTER_ID needs a row in CharacterData, or this throws.
        sync.HitPoint = CharacterData.Instance.GetData(id)!.HitPoint;

        var record = new MonsterInfo { Index = (short)(MONSTER_INDEX + _monsterCreateIndex++), Id = id, SyncInfo = sync };
        // SwitchAI reaches only the opponents that exist when it runs, so a monster created while
        // the AI is on has to be taken over here.
        if (Heroes.CreateMonster(record, isNewCreate: true) is { } monster && IsAIOn)
            Heroes.TakeControl(monster);
    }

    void LandEnemyHero(BattleHero hero)
    {
        // One offset serves both axes, so the bot lands on a diagonal: an offset of -2 puts it at
        // (-2, -2) from the hero.
        var offset = AnyOffset();
        if (CreateEnemyHero(Beside<SyncInfoHero>(hero, offset, offset)) is not { } bot)
            return;

        bot.SetBehaviourState(eBehaviourState.Landing, isClient: true);
        FollowHUDUIPool.Instance?.EnableHUD(bot);
    }
}
