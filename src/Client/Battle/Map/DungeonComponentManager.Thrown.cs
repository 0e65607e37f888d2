/*
 * Shows the areas, obstacles and projectiles that the server reports, from pools keyed by their
 * type. The pools for obstacles and projectiles are built from the heroes' weapons, so they must
 * be loaded with the battle's heroes before such messages arrive; a type without a pool is not
 * shown. Areas and obstacles hand Unregister to Show and can be entered in a zone, whereas
 * projectiles stay out of the zones and are found by searching their pools.
 */
using Brimzel.PlayItem;
using Tolvan;
using static eSpecialSkillPrefab;

// What heroes put on the map themselves: areas, obstacles and projectiles. Only weapons that somebody carries get a pool.
public sealed partial class DungeonComponentManager
{
    readonly Dictionary<eAreaBuffType, TemplateObjectPool<BuffAreaObject>> areaPool = [];
    readonly Dictionary<eObstacleType, TemplateObjectPool<ObstacleObject>> obstaclePool = [];
    readonly Dictionary<eProjectileType, TemplateObjectPool<ProjectileObject>> projectilePool = [];

    public void LoadObstaclePool(IReadOnlyList<HeroInfo> battleUserInfos)
    {
        var resources = GameResourcePool.Instance;
        // Emptied first, because AddPool keeps a pool that already exists and would hold on to the
        // old template.
        obstaclePool.Clear();
        // The ice wall and the snare come from play items, not from weapons, so they get their
        // pools whatever the heroes carry.
        AddPool(obstaclePool, eObstacleType.IceWall, resources.Get(ePlayItemPrefab.IceWall), 0);
        AddPool(obstaclePool, eObstacleType.Snare, resources.Get(ePlayItemPrefab.SnareMine), 0);
        foreach (var weapon in WeaponsOf(battleUserInfos))
        {
            // The pattern with parentheses fails on null, so weapons that leave no obstacle are
            // skipped.
            if (ObstacleOf(weapon) is var (type, prefab))
                AddPool(obstaclePool, type, resources.Get(prefab), 0);
        }
    }

    public void LoadProjectilePool(IReadOnlyList<HeroInfo> battleUserInfos)
    {
        projectilePool.Clear();
        foreach (var weapon in WeaponsOf(battleUserInfos))
        {
            // Two heroes with the same weapon lead to the same key, and AddPool makes only the
            // first pool.
            if (ProjectileOf(weapon) is var (type, prefab))
                AddPool(projectilePool, type, GameResourcePool.Instance.Get(prefab), 1);
        }
    }

    /// <summary>Shows an area; null for a kind that has no picture.</summary>
    /// <param name="isNew">It has just been laid, and is entered in its zone here.</param>
    public BuffAreaObject? SetAreaBuffInfo(MapAreaBuffInfo info, bool isNew)
    {
        // The item is looked up first, so that no area is taken from its pool for an unknown item.
        if (PlayItemData.Instance.GetData(info.DataId) is not { } item
            || areaPool.GetValueOrDefault(info.BuffType)?.Get() is not { } area)
        {
            return null;
        }

        // Item and team are handed over before Show makes the node active.
        area.Prepare(item, info.OwnerTeam);
        area.Show(info.Index, info.PosX, info.PosZ, 0, Unregister);
        // One number scales all three axes: a length of 4 gives (4, 4, 4).
        area.Node.Scale = new Vector3(item.GuideUiPointerLength);
        area.Set(info.BuffType, info.ExpireTime);
        if (isNew)
            AddZoneObject(info.PosX, info.PosZ, area);

        return area;
    }

    /// <summary>Shows an obstacle without entering it in a zone; null when the battle has no pool for its type.</summary>
    public ObstacleObject? SetObstacleInfo(MapObstacleInfo info)
    {
        if (obstaclePool.GetValueOrDefault(info.ObstacleType)?.Get() is not { } obstacle)
            return null;

        obstacle.Show(info.Index, info.PosX, info.PosZ, info.Angle, Unregister);
        obstacle.Node.Scale = new Vector3(info.AreaLength);
        obstacle.Set(info.ObstacleType, Heroes.FindCharacter(info.UseCharacterIndex), info.ExpireTime, info.Life, info.ReferenceId);
        return obstacle;
    }

    /// <summary>
    /// For an obstacle that must also be found later: GetObstacleObject searches the registry,
    /// which SetObstacleInfo alone does not fill.
    /// </summary>
    public void AddObstacle(MapObstacleInfo info)
    {
        if (SetObstacleInfo(info) is { } obstacle)
            AddZoneObject(info.PosX, info.PosZ, obstacle);
    }

    public ObstacleObject? GetObstacleObject(short index) =>
        GetZoneObject(DungeonComponentBase.eType.ObstacleObject, index) as ObstacleObject;

    public void HitObstaclePlayItem(short targetCharacter, short index, int life, int damage)
    {
        // The life is what remains after the blow: 0 destroys the obstacle and 1 is still a hit.
        // The damage is passed on only for a hit.
        if (life < 1)
            GetObstacleObject(index)?.Destroy(targetCharacter);
        else
            GetObstacleObject(index)?.Hit(targetCharacter, life, damage);
    }

    public void TrappedObstaclePlayItem(short targetCharacter, short index, bool Immune)
    {
        if (GetObstacleObject(index) is not { } trap)
            return;

        // A target that is not immune uses the trap up. An immune one leaves it standing and, if
        // it is found and alive, only gets a notice.
        if (!Immune)
            trap.Destroy(targetCharacter);
        else if (Heroes.FindCharacter(targetCharacter) is { IsDead: false } unharmed)
            unharmed.BuffMgr.BuffTextKeyNoticeEffect(nameof(GameTextTag.characterNotice_19));
    }

    public void SetProjectile(ProjectileInfo info)
    {
        // A projectile whose time is already up is dropped before a pool is touched; an expiry
        // equal to the present counts as up.
        if (info.ExpireTime <= GameConfig.NowTime
            || ProjectileData.Instance.GetData(info.DataId) is not { } row
            || projectilePool.GetValueOrDefault((eProjectileType)row.ProjectileType)?.Get() is not { } projectile)
        {
            return;
        }

        // No callback is given, since the projectile was never entered in a zone and has nothing
        // to leave.
        projectile.Show(info.Index, info.PosX, info.PosZ, info.Angle);
        projectile.Set(Heroes.FindCharacter(info.UseCharacterIndex), row, info.ExpireTime, info.HpCnt);
    }

    /// <summary>
    /// A hidden projectile stays in its pool and keeps its last Index, so without the test for an
    /// active node an old one could be found in place of the one in flight.
    /// </summary>
    public ProjectileObject? FindProjectileObject(short index) =>
        projectilePool.Values.SelectMany(pool => pool.Pool).FirstOrDefault(flying => flying.Node.Active && flying.Index == index);

    /// <summary>It ends, with whatever burst that brings.</summary>
    public void RemoveProjectile(short index) => FindProjectileObject(index)?.End();

    /// <summary>It has only flown out of sight.</summary>
    public void HideProjectile(short index) => FindProjectileObject(index)?.Hide();

    /// <summary>
    /// Carried items without equipment data are left out, and any awakening other than 0 counts as
    /// awakened. The same weapon may appear more than once.
    /// </summary>
    static IEnumerable<Weapon> WeaponsOf(IReadOnlyList<HeroInfo> users) =>
        from carried in users.SelectMany(user => user.Weapons())
        let row = EquipmentData.Instance.GetData(carried.Id)
        where row != null
        select new Weapon((eWeaponCategory)row.EquipmentCategory, (eEquipmentRarity)row.Rarity, carried.Awakening != 0);

    /// <summary>
    /// The normal hammer has one obstacle whether awakened or not, while the normal quarterstaff
    /// has a type and prefab for each state. Other weapons give null.
    /// </summary>
    static (eObstacleType, eSpecialSkillPrefab)? ObstacleOf(Weapon weapon) => weapon switch
    {
        (eWeaponCategory.Hammer, eEquipmentRarity.Normal, _) => (eObstacleType.HammerNormalSkill, HammerNormalSkillObstacle),
        (eWeaponCategory.QuarterStaff, eEquipmentRarity.Normal, false) =>
            (eObstacleType.QuarterStaffNormalSkill, QuarterStaffNormalSkillObstacle),
        (eWeaponCategory.QuarterStaff, eEquipmentRarity.Normal, true) =>
            (eObstacleType.QuarterStaffNormalSkill_Awakening, QuarterStaffNormalSkillObstacle_Awakening),
        _ => null,
    };

    /// <summary>
    /// SetProjectile finds its pool by the ProjectileType in the design data, so the type named
    /// here must be the one that the weapon's projectile row carries; otherwise the projectile is
    /// not shown.
    /// </summary>
    static (eProjectileType, eSpecialSkillPrefab)? ProjectileOf(Weapon weapon) => weapon switch
    {
        (eWeaponCategory.Sword, eEquipmentRarity.Normal, false) =>
            (eProjectileType.SwordNormalSpeicalSkill, SwordNormalSkillProjectile),
        (eWeaponCategory.Sword, eEquipmentRarity.Normal, true) =>
            (eProjectileType.SwordNormalSpeicalSkill_Awakening, SwordNormalAwakeningSkillProjectile),
        (eWeaponCategory.Sword, eEquipmentRarity.Legend, _) => (eProjectileType.SwordLegendSpeicalSkill, SwordLegendProjectile),
        (eWeaponCategory.LongSword, eEquipmentRarity.Rare, false) =>
            (eProjectileType.LongSwordRareSpeicalSkill, LongSwordRareSkillProjectile),
        (eWeaponCategory.LongSword, eEquipmentRarity.Rare, true) =>
            (eProjectileType.LongSwordRareSpeicalSkill_Awakening, LongSwordRareAwakeningSkillProjectile),
        (eWeaponCategory.GiantHammer, eEquipmentRarity.Legend, _) =>
            (eProjectileType.GiantHammerSLegendSpecialSkill, GiantHammerLegendProjectile),
        _ => null,
    };

    /// <summary>
    /// These pools do not depend on the heroes. A buff type that is not added here makes
    /// SetAreaBuffInfo return null.
    /// </summary>
    void LoadAreaPools()
    {
        var resources = GameResourcePool.Instance;
        areaPool.Clear();
        AddPool(areaPool, eAreaBuffType.Cloudkill, resources.Get(ePlayItemPrefab.CloudKillArea), 0);
        AddPool(areaPool, eAreaBuffType.Heal, resources.Get(ePlayItemPrefab.HealArea), 0);
        AddPool(areaPool, eAreaBuffType.Blackhole, resources.Get(ePlayItemPrefab.Blackhole), 0);
    }

    void ClearThrown()
    {
        areaPool.Clear();
        obstaclePool.Clear();
        projectilePool.Clear();
    }

    void AddPool<TKey, T>(Dictionary<TKey, TemplateObjectPool<T>> pools, TKey key, Node? template, int count)
        where TKey : notnull
        where T : DungeonComponentBase
    {
        // A null template adds no pool, and for a key already present the first template wins;
        // loading anew therefore needs a Clear before it.
        if (template != null && !pools.ContainsKey(key))
            pools[key] = new TemplateObjectPool<T>(template, Node, count);
    }

    /// <summary>
    /// The positional form supplies the deconstruction that the patterns in ObstacleOf and
    /// ProjectileOf match against, so the order of the three values matters there.
    /// </summary>
    readonly record struct Weapon(eWeaponCategory Category, eEquipmentRarity Rarity, bool IsAwakened);
}
