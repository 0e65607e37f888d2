/*
 * Pools the jars of souls, foot marks, skid marks, reward animations and orbs of a battle.
 * LoadMapObjectPools builds the pools, and ClearMapObjectPools lets go of them. A pool that was
 * not built is null, and the methods that use it then do nothing or return null. Jars are told
 * apart by the index that SetJarOfSouls gives them, by which later calls find them again.
 */
using Brimzel.Map;
using Tolvan;

// What heroes leave behind or win: jars of souls, tracks, and reward orbs.
public sealed partial class GameResourcePool
{
    const int SkidMarksPerHammer = 5;
    const int RewardPoolCount = 3;

    readonly Dictionary<eOrbType, TemplateObjectPool<Orb>?> orbPool = [];

    TemplateObjectPool<JarOfSouls>? jarOfSoulsPool;
    TemplateObjectPool<FootMark>? footMarkPool;
    TemplateObjectPool<TireSkidMark>? tireSkidMark;
    TemplateObjectPool<RewardAnim>? rewardAnimPool;

    public void PrintFootMark(BattleHero owner) => footMarkPool?.Get().Play(owner);

    public void PrintTireSkidMark(BattleHero owner) => tireSkidMark?.Get().Set(owner);

    /// <summary>Null for a type of orb that has no look.</summary>
    public Orb? GetCreateOrb(eOrbType type, Node parents)
    {
        // A type without an entry and a type whose pool is null both end as null here.
        var orb = orbPool.GetValueOrDefault(type)?.Get();
        orb?.Node.Parked().Attach(parents);
        orb?.Node.Scale = Vector3.One;
        orb?.Node.Active = true;
        return orb;
    }

    public void CreateRewardAnim(Node target, List<int>? orbs, eRewardType type = eRewardType.Chest)
    {
        if (rewardAnimPool?.Get() is not { } reward)
            return;

        reward.Node.WorldPosition = target.WorldPosition;
        reward.Node.WorldRotation = target.WorldRotation;
        // Switched on only after it stands at the target, so that it is not seen where it was last
        // used.
        reward.Node.Active = true;
        reward.CreateRewardList(orbs, type);
    }

    public void SetJarOfSouls(short Index, IEnumerable<GoodsInfo?>? infos, float posX, float posZ, float angleY)
    {
        // After a reconnect the server lists the jars that already stand, too.
        var jar = FindJar(Index) ?? jarOfSoulsPool?.Get();
        jar?.Show(Index, posX, posZ, angleY);
        jar?.SetItem(infos);
    }

    public void GetItemJarOfSouls(short index, int jarOfSoulsPos) => FindJar(index)?.GetItem(jarOfSoulsPos);

    public void HideJarOfSouls(short index) => FindJar(index)?.Hide();

    static bool IsWheeledHammer(EquipSimpleInfo weapon) => EquipmentData.Instance.GetData(weapon.Id)
        is { EquipmentCategory: (int)eWeaponCategory.GiantHammer, Rarity: (int)eEquipmentRarity.Legend };

    /// <summary>
    /// Only active jars count, since an inactive one in the pool may still carry the index of an
    /// earlier use.
    /// </summary>
    JarOfSouls? FindJar(short index) => jarOfSoulsPool?.Pool.Find(jar => jar.Node.Active && jar.Index == index);

    TemplateObjectPool<T>? PoolOf<T>(eMapObjPrefab prefab, int count) where T : Component => CreatePool<T>(Get(prefab), Node, count);

    void LoadMapObjectPools(IReadOnlyList<HeroInfo> users)
    {
        // One jar for each player but one: a mode for eight gets seven. Without mode data the
        // count is zero.
        if (ModelCenter.Battle.MatchType != eBattleMatchType.TeamDeathMatch)
            jarOfSoulsPool = PoolOf<JarOfSouls>(eMapObjPrefab.JarOfSouls, (ModelCenter.Battle.BattleModeData?.MaxPlayer ?? 1) - 1);

        // Counts the matching weapons of all users, not the users: two hammers give a pool of ten
        // marks. With none, the pool stays null and PrintTireSkidMark does nothing.
        if (users.SelectMany(user => user.Weapons()).Count(IsWheeledHammer) is > 0 and var hammers)
            tireSkidMark = PoolOf<TireSkidMark>(eMapObjPrefab.TireSkidMark, hammers * SkidMarksPerHammer);

        footMarkPool = PoolOf<FootMark>(eMapObjPrefab.FootMark, MapManager.Instance.CurrentMapData?.FootMarkPoolCount ?? 0);
        rewardAnimPool = PoolOf<RewardAnim>(eMapObjPrefab.RewardAnim, RewardPoolCount);
        orbPool[eOrbType.GearLvUp] = PoolOf<Orb>(eMapObjPrefab.Orb_Attack, RewardPoolCount);
        orbPool[eOrbType.MaxHp] = PoolOf<Orb>(eMapObjPrefab.Orb_MaxHp, RewardPoolCount);
        // Both kinds of healing orb share one pool, so its three orbs serve the two types
        // together.
        orbPool[eOrbType.Hp] = orbPool[eOrbType.PerHp] = PoolOf<Orb>(eMapObjPrefab.Orb_Hp, RewardPoolCount);
    }

    void ClearMapObjectPools()
    {
        // Only the references are dropped here; the pooled nodes are not destroyed by this method.
        orbPool.Clear();
        (jarOfSoulsPool, footMarkPool, tireSkidMark, rewardAnimPool) = (null, null, null, null);
    }
}
