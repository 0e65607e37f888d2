/*
 * Turns the server's records of pickups into visible objects and finds them again when heroes use
 * them. Placed things are looked up by index in the map's design rows, which give their position,
 * while credits dropped in play bring their own position. ShowPickup chooses the setter by the
 * record's type, and the setter takes an object from its pool, shows it and fills in its state.
 * Later messages find the object through the zone registry, and hiding it runs Unregister. Without
 * a pool or a row the setters give null.
 */
using Brimzel.Character;
using Brimzel.Map;
using Tolvan;
using eType = DungeonComponentBase.eType;

// What heroes take or use, shown from pools as the server reports it. A message may name what is out of view: that is no error.
public sealed partial class DungeonComponentManager
{
    /// <summary>
    /// Keyed by the id of the breakable kind, which a placed row names in its ReferenceIndex.
    /// </summary>
    readonly Dictionary<int, TemplateObjectPool<BreakObject>> breakObjectPoolDic = [];

    TemplateObjectPool<Chest>? chestPool;
    TemplateObjectPool<Relic>? relicPool;
    TemplateObjectPool<CreditShop>? creditShopPool;
    TemplateObjectPool<FieldCredit>? creditPool;
    TemplateObjectPool<OrbDevice>? orbDevicePool;
    TemplateObjectPool<CreditDevice>? creditDevicePool;

    IEnumerable<OrbDevice> OrbDevices => GetZoneObjects(eType.OrbDevice_Heal).Cast<OrbDevice>();

    public Chest? SetChestInfo(MapChestInfo info)
    {
        var row = GetDungeonComponentData(eDungeonComponentType.Chest, info.Index);
        var chest = ShowAt(row, chestPool);
        // The level comes from the design data, not from the message. If that kind is unknown the
        // chest is still shown, only without a level being set here.
        if (row != null && ChestData.Instance.GetData(row.ReferenceIndex) is { } kind)
            chest?.SetChestInfo(kind.ChestLevel);

        return chest;
    }

    public CreditShop? SetCrditShopInfo(MapCreditShopInfo info) =>
        ShowAt(GetDungeonComponentData(eDungeonComponentType.CreditShop, info.Index), creditShopPool);

    public Relic? SetRelicInfo(MapRelicInfo info)
    {
        var relic = ShowAt(GetDungeonComponentData(eDungeonComponentType.Relic, info.Index), relicPool);
        relic?.SetRelicInfo(info.Lv, info.ActiveTime);
        return relic;
    }

    public BreakObject? SetBreakObject(MapBreakableObjectInfo info)
    {
        // The row is needed before the pool can be chosen, because its ReferenceIndex is the
        // pool's key; so it is checked here and not left to ShowAt.
        if (GetDungeonComponentData(eDungeonComponentType.BreakableObject, info.Index) is not { } row)
            return null;

        var urn = ShowAt(row, breakObjectPoolDic.GetValueOrDefault(row.ReferenceIndex));
        urn?.SetBreakObject(row.ReferenceIndex);
        return urn;
    }

    public OrbDevice? SetOrbDeviceInfo(MapOrbDeviceInfo info)
    {
        var device = ShowAt(GetDungeonComponentData(eDungeonComponentType.OrbDevice, info.Index), orbDevicePool);
        device?.SetOrbDeviceInfo(info.Id, info.Step, info.ActiveTime);
        return device;
    }

    public CreditDevice? SetCreditDeviceInfo(MapCreditDeviceInfo info)
    {
        var device = ShowAt(GetDungeonComponentData(eDungeonComponentType.CreditDevice, info.Index), creditDevicePool);
        device?.SetCreditDeviceInfo(info.CreditAmount, info.Lv, info.ActiveTime);
        return device;
    }

    /// <summary>
    /// A pile that belongs to the map's design: its place comes from the row and it has no time of
    /// expiry.
    /// </summary>
    public FieldCredit? SetCreditInfo(MapFileCreditInfo info)
    {
        var pile = ShowAt(GetDungeonComponentData(eDungeonComponentType.FieldCredit, info.Index), creditPool);
        pile?.SetCreditInfo(info.Credit, expireTime: null);
        return pile;
    }

    /// <summary>
    /// A pile dropped during play has no design row, so ShowAt cannot serve it; place and expiry
    /// come from the message. It is not entered in a zone here, whereas DropCredit does that
    /// itself.
    /// </summary>
    public FieldCredit? SetCreditInfo(MapServerCreditInfo info)
    {
        var pile = creditPool?.Get();
        pile?.Show(info.Index, info.PosX, info.PosZ, 0, Unregister);
        pile?.SetCreditInfo(info.Credit, info.ExpireTime);
        return pile;
    }

    public Chest? GetChest(short index) => GetZoneObject(eType.Chest, index) as Chest;

    public CreditShop? GetCreditShop(short index) => GetZoneObject(eType.CreditShop, index) as CreditShop;

    public BreakObject? GetBreakObject(short index) => GetZoneObject(eType.BreakableObject, index) as BreakObject;

    public OrbDevice? GetOrbDevice(short index) => GetZoneObject(eType.OrbDevice_Heal, index) as OrbDevice;

    public CreditDevice? GetCreditDevice(short index) => GetZoneObject(eType.CreditDevice, index) as CreditDevice;

    /// <summary>The player's own blow, ahead of the server's answer.</summary>
    public void JustBreakObject(short index, Character breaker) => GetBreakObject(index)?.Break(breaker);

    /// <summary>
    /// The confirmed break. Unlike JustBreakObject it lets the urn fade, which is set before Break
    /// runs, and then forgets it, so the urn has to be looked up first.
    /// </summary>
    public void BreakObject(short index, Character breaker)
    {
        if (GetBreakObject(index) is not { } urn)
            return;

        urn.IsCanFade = true;
        urn.Break(breaker);
        Forget(urn);
    }

    public Relic? RelicGet(short index, sbyte level, DateTime activeTime)
    {
        var relic = GetZoneObject(eType.Relic, index) as Relic;
        relic?.Eat(level, activeTime);
        return relic;
    }

    public void DropCredit(MapServerCreditInfo info, Vector3 startPos, Vector3 targetPos)
    {
        if (creditPool?.Get() is not { } pile)
            return;

        pile.Show(info.Index, startPos.X, startPos.Z, 0, Unregister);
        pile.DropCreditInfo(info.Credit, info.ExpireTime, startPos, targetPos);
        // Entered under the position in the message, not under startPos where the pile is first
        // shown, so the registry's zone follows the server's position.
        AddZoneObject(info.PosX, info.PosZ, pile);
    }

    /// <summary>
    /// Hide also runs the Unregister that was handed over in Show, so no separate removal is needed
    /// here.
    /// </summary>
    public void DisableCredit(short index) => GetCredit(index)?.Hide();

    public void EatMoveCredit(short index, bool isMe) => GetCredit(index)?.Eat(isMe, onFinished: null);

    public void CreditDeviceEat(BattleHero hero, MapCreditDeviceInfo info)
    {
        var device = GetCreditDevice(info.Index);
        device?.PlaySound(eSound.Object16, hero.SoundVolume);
        device?.Eat(hero.IsMe, info.CreditAmount, info.Lv, info.ActiveTime);
    }

    public void OrbDeviceEat(BattleHero hero, MapOrbDeviceInfo info)
    {
        var device = GetOrbDevice(info.Index);
        device?.PlaySound(eSound.Object16, hero.SoundVolume);
        device?.Eat(hero.IsMe, info.Id, info.Step, info.ActiveTime);
    }

    public void ResetOrbDeviceActiveTimeForRoundStart()
    {
        foreach (var device in OrbDevices)
            device.ResetOrbDeviceActiveTimeForRoundStart();
    }

    /// <summary>The nearest charged orb device within that distance and inside the safe zone.</summary>
    public OrbDevice? GetAICanTakeOrbDevices(Vector3 characterPos, float distance)
    {
        // Without a limit zone the test below compares null with false, which does not hold, so no
        // device is ruled out by it.
        var safeZone = GameSceneManager.Instance.LimitZone;
        OrbDevice? nearest = null;
        var least = float.MaxValue;
        foreach (var thing in GetZoneObjects(eType.OrbDevice_Heal))
        {
            var place = thing.Node.WorldPosition;
            var away = Vector3.Distance(place, characterPos);
            // A device exactly at the given distance still counts; of two equally near ones the
            // first found stays.
            if (away > distance || away >= least || safeZone?.IsInLimitZone(place) == false)
                continue;

            // The bound shrinks only for a device that can be taken. With an uncharged one at 3
            // and a charged one at 7, the result is the one at 7; lowering the bound at 3 would
            // have hidden it.
            if (thing is OrbDevice { IsCanTake: true } device)
                (nearest, least) = (device, away);
        }

        return nearest;
    }

    /// <summary>
    /// The largest float lifts the limit on distance, but the safe zone still applies.
    /// </summary>
    public OrbDevice? GetAICanTakeNearOrbDevices(Vector3 characterPos) => GetAICanTakeOrbDevices(characterPos, float.MaxValue);

    /// <summary>
    /// The two credit records lead to different overloads of SetCreditInfo. A null record or one of
    /// another type gives null, so a new kind of pickup needs its own arm here.
    /// </summary>
    DungeonComponentBase? ShowPickup(ZoneObject? record) => record switch
    {
        MapChestInfo chest => SetChestInfo(chest),
        MapCreditShopInfo shop => SetCrditShopInfo(shop),
        MapRelicInfo relic => SetRelicInfo(relic),
        MapBreakableObjectInfo urn => SetBreakObject(urn),
        MapFileCreditInfo placed => SetCreditInfo(placed),
        MapServerCreditInfo dropped => SetCreditInfo(dropped),
        MapOrbDeviceInfo font => SetOrbDeviceInfo(font),
        MapCreditDeviceInfo mint => SetCreditDeviceInfo(mint),
        _ => null,
    };

    FieldCredit? GetCredit(short index) => GetZoneObject(eType.FieldCredit, index) as FieldCredit;

    /// <summary>Whatever hides leaves the registry, or it would be found under its next index in its old zone.</summary>
    T? ShowAt<T>(Brimzel.Design.DungeonComponent? row, TemplateObjectPool<T>? pool) where T : DungeonComponentBase
    {
        // The row is tested first, so that no object is taken from the pool for an index the
        // design does not know.
        if (row == null || pool?.Get() is not { } thing)
            return null;

        thing.Show(row, Unregister);
        return thing;
    }

    /// <summary>
    /// A count below 1 loads no pools at all, and SetBreakObject then finds none and shows nothing.
    /// Kinds whose prefab is null are skipped by AddPool.
    /// </summary>
    void LoadBreakObjectPools(int count)
    {
        if (count < 1)
            return;

        foreach (var row in BreakableObjectData.Instance.Rows)
            AddPool(breakObjectPoolDic, row.Id, GameResourcePool.Instance.Get(ePrefabResourceType.MapObj, row.ResourceName), count);
    }

    /// <summary>
    /// Drops the pools only. From then on the setters and DropCredit return without showing
    /// anything until pools are assigned again.
    /// </summary>
    void ClearPickups()
    {
        breakObjectPoolDic.Clear();
        (chestPool, relicPool, creditShopPool) = (null, null, null);
        (creditPool, orbDevicePool, creditDevicePool) = (null, null, null);
    }
}
