/*
 * Keeps two sets of effect pools, filled by the Load methods before anything is shown. Ground
 * effects are found by name alone and shown by the Effect overloads. Lent effects are found by
 * folder and name through GetCharacterEffect, and go back to the pool noted on them. The two Show
 * methods lend an effect and also see to its return. No lookup here creates a pool, so an effect
 * that was not loaded gives null and nothing is shown.
 */
using Brimzel.Character;

// The effects: those that stand on the ground and free themselves, and those that are lent to characters and map objects.
public sealed partial class GameResourcePool
{
    /// <summary>
    /// Caps how many copies of a weapon's lent effects are made ahead, however many heroes carry
    /// that weapon.
    /// </summary>
    public const int MAX_HERO_EFFECT = 12;

    const int CommonEffectCount = 3;
    const int MonsterEffectCount = 5;

    /// <summary>From a weapon's id, which names the folder of its character effects, to the folder of its ground effects.</summary>
    const int WeaponGroundFolders = 100000;

    /// <summary>
    /// The key has no folder, so a name found in two folders belongs to the one that was loaded
    /// first.
    /// </summary>
    readonly Dictionary<string, TemplateObjectPool<EffectSystem>> effectPool = [];
    /// <summary>
    /// The folder is part of the key, so the same name can stand in several folders.
    /// </summary>
    readonly Dictionary<(ePrefabResourceType Folder, string Name), BasicObjectPool<EffectSystem>> lendingPools = [];

    /// <summary>Shows an effect on the ground; null when this battle has none of that name.</summary>
    /// <param name="effectType">A member of one of the eGame effect enumerations.</param>
    /// <param name="duration">Without a positive one the effect plays as long as its prefab says.</param>
    public EffectSystem? Effect<T>(Vector3 pos, T effectType, float duration = 0, float scale = 1, Action? onComplete = null)
        where T : struct, Enum =>
        Effect(pos, Enum.GetName(effectType) ?? "", duration, scale, onComplete);

    /// <summary>Shows an effect on the ground in the colour of the team that caused it.</summary>
    public EffectSystem? Effect<T>(
        Character? effecter, Vector3 pos, T effectType, float duration = 0, float scale = 1, Action? onComplete = null)
        where T : struct, Enum
    {
        // The colour is set once the effect is already active. An effect of another class, or
        // null, passes through unchanged.
        var effect = Effect(pos, effectType, duration, scale, onComplete);
        (effect as EffectSystemColorChange)?.SetColor(HeroManager.Instance.IsMyTeam(effecter));
        return effect;
    }

    public EffectSystem? Effect(Vector3 pos, string name, float duration = 0, float scale = 1, Action? onComplete = null)
    {
        // When the name has no pool, onComplete is never called, so nothing vital may wait for it
        // without checking the result.
        if (effectPool.GetValueOrDefault(name)?.Get() is not { } effect)
            return null;

        effect.Node.Position = pos.Flat();
        effect.Node.Scale = new Vector3(scale);
        effect.SetDuration(duration);
        effect.onFinished = onComplete;
        // Switched on last, so that the effect does not appear with the place, scale or duration
        // of its previous use.
        effect.Node.Active = true;
        return effect;
    }

    /// <summary>Lends an effect, which the borrower pushes back into its <see cref="EffectSystem.returnObjectPool"/>.</summary>
    public EffectSystem? GetCharacterEffect(ePrefabResourceType type, string resourceName, bool setActive = true)
    {
        if (!lendingPools.TryGetValue((type, resourceName), out var pool))
            return null;

        // Taken out inactive, so that its pool and duration are set before it can be seen. The
        // zero clears a duration that an earlier borrower may have set.
        var effect = pool.Pop(setActive: false);
        effect.returnObjectPool = pool;
        effect.SetDuration(0);
        effect.Node.Active = setActive;
        return effect;
    }

    /// <summary>
    /// Borrows the effect inactive, places it, and only then shows it. It returns to its pool by
    /// itself when it stops.
    /// </summary>
    public EffectSystem? ShowWorldCharacterEffect(Vector3 pos, ePrefabResourceType type, string resourceName, float scale = 1)
    {
        var effect = GetCharacterEffect(type, resourceName, setActive: false);
        effect?.Node.WorldPosition = pos;
        return ShowUntilItStops(effect, scale);
    }

    public EffectSystem? GetMapObjectEffect(eGame_MapObjectEffect effect) =>
        GetCharacterEffect(ePrefabResourceType.Game_MapObject, effect.ToString());

    /// <summary>Shows an effect that moves with a node.</summary>
    public EffectSystem? ShowMapObjectEffect(eGame_MapObjectEffect effect, Node transform, float scale = 1)
    {
        var lent = GetCharacterEffect(ePrefabResourceType.Game_MapObject, effect.ToString(), setActive: false);
        lent?.Node.Parked().Attach(transform);
        return ShowUntilItStops(lent, scale);
    }

    static EffectSystem? ShowUntilItStops(EffectSystem? effect, float scale)
    {
        effect?.Node.Scale = new Vector3(scale);
        // The callback pushes the effect back into its pool, so callers of the Show methods must
        // not push it again, nor hold on to it after it has stopped.
        effect?.Show(() => effect.returnObjectPool?.Push(effect, isReturnTransParents: true));
        return effect;
    }

    /// <summary>
    /// Spares the pools of things that this map lacks. What is not listed, such as the effects of
    /// ice walls and mines, is always loaded.
    /// </summary>
    static bool IsNeeded(eGame_MapObjectEffect effect)
    {
        var map = DungeonComponentManager.Instance;
        // The gate effects are matched as a range and so rely on the order of the enumeration: a
        // member put between Fx_Gate_Appear and Fx_Gate_Open would be loaded only on maps with a
        // gate.
        return effect switch
        {
            eGame_MapObjectEffect.Fx_BreakObject_Disappear => map.IsExistBreakObject,
            eGame_MapObjectEffect.Fx_CreditDeviceExecution => map.IsExistCreditDevice,
            eGame_MapObjectEffect.Fx_CreditShopPurchase => map.IsExistCreditShop,
            eGame_MapObjectEffect.Fx_FinalStageOpen => map.IsExistFinalStage,
            >= eGame_MapObjectEffect.Fx_Gate_Appear and <= eGame_MapObjectEffect.Fx_Gate_Open => map.IsExistObstructGate,
            eGame_MapObjectEffect.Fx_OrbDeviceExecution => map.IsExistOrbDevice,
            eGame_MapObjectEffect.Fx_Supply_UseFinish or eGame_MapObjectEffect.Fx_Supply_UseFinish_Core => map.IsExistSupply,
            eGame_MapObjectEffect.Fx_WarpArrive => map.IsExistWarpArriveZone,
            eGame_MapObjectEffect.Fx_WarpStart => map.IsExistWarpStartZone || map.IsExistWarpSelectStartZone,
            _ => true,
        };
    }

    void LoadBattleEffects(List<int> weaponIds)
    {
        LoadGroundEffects(ePrefabResourceType.Game_Common, CommonEffectCount);
        LoadGroundEffects(ePrefabResourceType.Game_TeamMatch, 1);
        // Adding the offset turns weapon 10100 into folder 110100. Repeated ids are dropped,
        // because a ground effect has one pool however many heroes carry the weapon.
        foreach (var id in weaponIds.Distinct())
            LoadGroundEffects((ePrefabResourceType)(id + WeaponGroundFolders), 1);
    }

    void LoadGroundEffects(ePrefabResourceType folder, int count)
    {
        // Names that already have a pool are passed over, so loading a folder again neither
        // replaces its pools nor makes them larger.
        foreach (var (name, template) in GetAll(folder).Where(effect => !effectPool.ContainsKey(effect.Key)))
            effectPool[name] = new TemplateObjectPool<EffectSystem>(template, Node, count);
    }

    void LoadCharacterEffects(List<int> weaponIds)
    {
        var map = MapManager.Instance.CurrentMapData;
        LoadLentEffects(ePrefabResourceType.Character_Common, CommonEffectCount);
        switch (GameManager.Instance.GameMode)
        {
            case eGameMode.Battle:
                // A count of zero makes LoadLentEffects skip the folder, so a map without these
                // monsters loads nothing for them.
                LoadLentEffects(ePrefabResourceType.Monster_Intercessor, HasIntercessors(map) ? MonsterEffectCount : 0);
                LoadLentEffects(ePrefabResourceType.Monster_ExcubitorMachina, HasMachinas(map) ? MonsterEffectCount : 0);
                break;

            case eGameMode.MainTutorial:
                LoadLentEffects(ePrefabResourceType.Monster_ExcubitorMachina, 1);
                LoadLentEffects(ePrefabResourceType.Hero_LongSword_Rare, 1);
                // Leaves the method, not just the switch: the tutorial takes no account of
                // weaponIds and has only the weapon folder named above.
                return;

            case eGameMode.Practice:
                LoadLentEffects(ePrefabResourceType.Monster_ExcubitorMachina, 1);
                LoadLentEffects(ePrefabResourceType.Monster_Intercessor, 1);
                break;
        }

        // Here repeated ids matter: three heroes with the same weapon give three copies of each of
        // its effects, and fifteen give twelve.
        foreach (var (id, carriers) in weaponIds.CountBy(id => id))
            LoadLentEffects((ePrefabResourceType)id, Math.Min(carriers, MAX_HERO_EFFECT));
    }

    void LoadLentEffects(ePrefabResourceType folder, int count)
    {
        // Returns before GetAll, so that the prefabs of an unneeded folder are not even asked for.
        if (count == 0)
            return;

        foreach (var name in GetAll(folder).Keys)
            LoadLentEffect(folder, name, count);
    }

    void LoadMapObjectEffects()
    {
        foreach (var effect in Enum.GetValues<eGame_MapObjectEffect>().Where(IsNeeded))
            LoadLentEffect(ePrefabResourceType.Game_MapObject, effect.ToString(), 1);
    }

    void LoadLentEffect(ePrefabResourceType folder, string name, int count)
    {
        // A prefab that is missing or has no EffectSystem gets no pool, and later requests for it
        // return null. Loading the same key again replaces its pool.
        if (Get(folder, name)?.Get<EffectSystem>() is { } template)
            lendingPools[(folder, name)] = new BasicObjectPool<EffectSystem>(template, name, Node, count, growth: 1);
    }
}
