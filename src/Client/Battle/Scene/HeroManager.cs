/*
 * Spawns the characters of a battle and keeps them for lookup by short index, with the player's
 * own hero held in MyHero, apart from OtherHeros. CreateHero files a hero on one side or the
 * other, and FindCharacter later picks between heroes and monsters by the slot's type. Monsters
 * come from pools, so CreateMonsterPool must run before CreateMonster can succeed. ClearAll drops
 * heroes, monsters and pools together and so has to come before a new battle is filled in. The
 * lobby and result heroes are built here too, but they are handed to the caller and not
 * registered.
 */
using Brimzel.Character;
using Map = Brimzel.Design.Map;

/// <summary>Makes the battle's heroes and monsters, and knows them by their index.</summary>
public sealed partial class HeroManager : SingletonBehaviour<HeroManager>, IManager
{
    const string HeroFolder = "Prefabs/Hero/";
    const string MonsterFolder = "Prefabs/Monster/";
    const sbyte NoTeam = -1;
    /// <summary>
    /// Inclusive: GetEmptyEnemyIndex can still hand out 100 itself.
    /// </summary>
    const short LastEnemyIndex = 100;

    /// <summary>
    /// A kind whose count was below 1, or whose prefab was not found, has no entry.
    /// </summary>
    readonly Dictionary<eCharacterResourceType, TemplateObjectPool<Monster>> monsterPool = [];

    /// <summary>Null for a player who only watches.</summary>
    public BattleHero? MyHero { get; set; }

    /// <summary>
    /// Set by CreateHero for the player's hero. When it is still negative after the heroes are
    /// made, MapManager puts the first user's team here.
    /// </summary>
    public sbyte MyHeroTeamNo { get; set; } = NoTeam;

    /// <summary>
    /// Without a hero this gives 0, so test MyHero for null before trusting it, as FindHero does.
    /// </summary>
    public short MyHeroIndex => MyHero?.HeroInfo?.HeroIndex ?? 0;

    public Dictionary<short, BattleHero> OtherHeros { get; } = [];

    public Dictionary<short, Monster> Monsters { get; } = [];

    /// <summary>Every hero, the player's first. Not for frame steps: it allocates.</summary>
    public IEnumerable<BattleHero> AllHeros => MyHero == null ? OtherHeros.Values : OtherHeros.Values.Prepend(MyHero);

    protected override void OnCreate() => ListenForLife(BattleModel.Counting, ReportScores);

    public void Initialize() => ClearAll();

    public BattleHero CreateHero(long playerID, HeroInfo heroInfo, Tolvan.SyncInfoHero syncInfo)
    {
        var isMe = playerID == ModelCenter.Player.PlayerId;
        var hero = Spawn<BattleHero>(HeroFolder + ModelOf(heroInfo));
        hero.Node.Name = isMe ? "My Hero" : $"Other Hero {heroInfo.HeroIndex}";
        hero.Node.WorldPosition = new Vector3(syncInfo.PosX, 0, syncInfo.PosZ);
        hero.Node.Yaw = syncInfo.AngleY;

        // Both are set before hero.CreateHero runs, so team questions asked from there on already
        // have the player's side.
        if (isMe)
        {
            MyHeroTeamNo = heroInfo.Team;
            MyHero = hero;
        }

        hero.CreateHero(isMe, heroInfo);
        // Add throws on an index that is already present, so an earlier hero of that index must be
        // removed first.
        if (!isMe)
            OtherHeros.Add(heroInfo.HeroIndex, hero);

        // A hero that is driven elsewhere glides to its last reported place, which would otherwise be the origin.
        if (hero.IsOnMap)
            hero.MoveController.SetForcePosition(syncInfo);

        return hero;
    }

    /// <summary>Null when the map has no pool of that kind of monster.</summary>
    public Monster? CreateMonster(Tolvan.MonsterInfo monsterInfo, bool isNewCreate)
    {
        // Both lookups come before the earlier monster is touched, so a call that returns null
        // leaves Monsters as it was.
        if (CharacterData.Instance.GetData(monsterInfo.Id) is not { } row
            || !monsterPool.TryGetValue((eCharacterResourceType)row.ResourceType, out var pool))
        {
            return null;
        }

        // An earlier monster of this index would stay on the map where no message can reach it.
        FindMonster(monsterInfo.Index)?.Hide();
        // Has to follow Hide, because FindMonster needs the entry that this drops.
        RemoveMonster(monsterInfo.Index);

        var monster = pool.Get();
        // The pool's template is spawned inactive, and a pooled monster may bring along the state
        // of earlier use, so these are set on each call.
        monster.IsDead = false;
        monster.Node.Active = true;
        monster.Node.Name = $"MONSTER_{monsterInfo.Index}";
        monster.Node.Tag = (int)eMapObjectTag.Monster;
        monster.SetMonsterInfo(monsterInfo, isNewCreate);
        monster.MoveController.SetForcePosition(monsterInfo.SyncInfo);
        return Monsters[monsterInfo.Index] = monster;
    }

    public void CreateMonsterPool(Map mapData)
    {
        if (ModelCenter.Battle.IsChangeEventMonster)
        {
            // The event kind gets room for the plain and the desert kind together: counts of 3 and
            // 2 make a pool of 5. The ordinary pools below are still made.
            var machinas = mapData.MonsterPoolCountExcubitorMachina + mapData.MonsterPoolCountExcubitorMachinaDesert;
            CreateMonsterPool(eCharacterResourceType.ExcubitorMachina_Event, machinas);
        }

        CreateMonsterPool(eCharacterResourceType.ExcubitorMachina, mapData.MonsterPoolCountExcubitorMachina);
        CreateMonsterPool(eCharacterResourceType.Intercessor, mapData.MonsterPoolCountIntercessor);
        CreateMonsterPool(eCharacterResourceType.Intercessor_Special, mapData.MonsterPoolCountIntercessorSpecial);
        CreateMonsterPool(eCharacterResourceType.ExcubitorMachina_Desert, mapData.MonsterPoolCountExcubitorMachinaDesert);
    }

    /// <summary>
    /// The prefab path ends in the enum member's name, so renaming a member without its prefab
    /// leaves that kind with no pool. A second call for the same kind replaces its pool.
    /// </summary>
    public void CreateMonsterPool(eCharacterResourceType t, int count)
    {
        if (count < 1 || Assets.Load<Prefab>(MonsterFolder + t)?.Spawn(active: false) is not { } template)
            return;

        template.Name = "Monster";
        monsterPool[t] = new TemplateObjectPool<Monster>(template, null, count);
    }

    public static LobbyHero CreateLobbyHero(Node parent, Tolvan.HeroInfo heroInfo) =>
        CreateLobbyHero(parent, new HeroInfo(heroInfo));

    public static LobbyHero CreateLobbyHero(Node parent, HeroInfo heroInfo)
    {
        var hero = Spawn<LobbyHero>($"{HeroFolder}{ModelOf(heroInfo)}_Lobby", parent).CreateHero(heroInfo);
        hero.Node.SetLayers(parent.Layer, hero.ignoreChangeLayer is { } kept ? [kept] : []);
        return hero;
    }

    /// <summary>
    /// The source prefab must carry a ResultHero.
    /// </summary>
    public static ResultHero CreateResultHero(Tolvan.HeroInfo heroInfo, Prefab source, Node parent)
    {
        var hero = source.Spawn(parent).Get<ResultHero>()!;
        hero.SetHero(heroInfo);
        return hero;
    }

    /// <summary>
    /// Drops the entry alone: the node is left as it is, and MyHero is not affected.
    /// </summary>
    public void Remove(short heroIndex) => OtherHeros.Remove(heroIndex);

    /// <summary>
    /// Unlike Remove for heroes, this also deactivates the node. An unknown index is ignored.
    /// </summary>
    public void RemoveMonster(short index)
    {
        if (Monsters.Remove(index, out var monster))
            monster.Node.Active = false;
    }

    public void ClearEnemy() => OtherHeros.Clear();

    public void ClearMonster() => Monsters.Clear();

    /// <summary>
    /// Forgets the characters without hiding or destroying their nodes. CreateMonster returns null
    /// from here until pools are made again.
    /// </summary>
    public void ClearAll()
    {
        ClearMonster();
        ClearEnemy();
        monsterPool.Clear();
        MyHero = null;
        MyHeroTeamNo = NoTeam;
    }

    public BattleHero? FindHero(short playerSlot)
    {
        if (playerSlot == Character.Nobody)
            return null;

        return MyHero != null && MyHeroIndex == playerSlot ? MyHero : OtherHeros.GetValueOrDefault(playerSlot);
    }

    public Monster? FindMonster(short monsterSlot) => Monsters.GetValueOrDefault(monsterSlot);

    public Character? FindCharacter(short slot) =>
        Utils.GetSlotType(slot) == eCharacterType.Monster ? FindMonster(slot) : FindHero(slot);

    public int GetTotalHeroCount() => OtherHeros.Count + 1;

    /// <summary>
    /// A living player with three others, one of them dead, gives 1 + 2 = 3. Without a hero of the
    /// player's own, the count starts at 0.
    /// </summary>
    public int GetCurrentLiveHeroCount()
    {
        var count = MyHero is { IsDead: false } ? 1 : 0;
        foreach (var hero in OtherHeros.Values)
            count += hero.IsDead ? 0 : 1;

        return count;
    }

    /// <summary>-1 when all are taken.</summary>
    public short GetEmptyEnemyIndex(short startIndex)
    {
        // With 98 and 99 taken, a start of 98 gives 100; a start above 100 gives Nobody at once.
        // The index is not reserved, so add the hero before asking again.
        for (var index = startIndex; index <= LastEnemyIndex; index++)
        {
            if (!OtherHeros.ContainsKey(index))
                return index;
        }

        return Character.Nobody;
    }

    public bool IsMyTeam(sbyte team) => team == MyHeroTeamNo;

    public bool IsMyTeam(Character? target) => IsSameTeam(target, MyHeroTeamNo);

    /// <summary>
    /// Null and monsters fail the type test, so they belong to no team here, and the overloads that
    /// end in this one inherit that.
    /// </summary>
    public bool IsSameTeam(Character? target, sbyte team) => target is BattleHero hero && hero.IsMyTeam(team);

    public bool IsSameTeam(Character? owner, Character? target) =>
        owner is BattleHero hero && IsSameTeam(target, hero.HeroInfo.Team);

    public eImmuneBuffType IsImmuneBuffCheck(int buffId, short characterIndex) =>
        IsImmuneBuffCheck(buffId, FindCharacter(characterIndex));

    /// <summary>
    /// An unknown buff or a missing character counts as not immune.
    /// </summary>
    public eImmuneBuffType IsImmuneBuffCheck(int buffId, Character? character) =>
        character != null && ConditionEffectData.Instance.GetData(buffId) is { } buff
            ? Immunity.AgainstBuff(buff, character.BuffMgr.Stat)
            : eImmuneBuffType.None;

    /// <summary>Kills and deaths outlive the scene on the battle's scoreboard.</summary>
    void ReportScores()
    {
        foreach (var hero in AllHeros)
        {
            ModelCenter.Battle.SetKillScore(hero.Index, hero.HeroInfo.KillScore);
            ModelCenter.Battle.SetDeathScore(hero.Index, hero.HeroInfo.DeathScore);
        }
    }

    static eCharacterResourceType ModelOf(HeroInfo heroInfo) => (eCharacterResourceType)heroInfo.CharacterData.ResourceType;

    /// <summary>
    /// Throws when the prefab lacks the component, so callers need no null check.
    /// </summary>
    static T Spawn<T>(string path, Node? parent = null) where T : Component =>
        Node.Spawn(path, parent).Get<T>() ?? throw new InvalidOperationException($"{path} carries no {typeof(T).Name}.");
}
