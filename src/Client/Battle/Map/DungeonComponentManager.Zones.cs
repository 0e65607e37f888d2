using Brimzel.Character;
using Tolvan;
using TolvanBattle;
using eType = DungeonComponentBase.eType;

// The server tells a client only of the zones round its hero; these are the zones held, and what is shown in each.
public sealed partial class DungeonComponentManager
{
    readonly Dictionary<short, List<DungeonComponentBase>> zones = [];
    readonly List<DungeonComponentBase> found = [];

    static HeroManager Heroes => HeroManager.Instance;

    public void ZoneChange(ZoneChange protocol)
    {
        foreach (var index in protocol.OutBattleZoneIndexs ?? [])
            RemoveZone(index, isRemoveZoneManager: true);

        foreach (var zone in protocol.InBattleZoneInfos ?? [])
        {
            if (!zones.TryAdd(zone.Index, []))
                continue;

            foreach (var record in (zone.Characters ?? []).Concat(zone.Objects ?? []))
            {
                if (SettingZoneObject(record) is { } shown)
                    AddZoneObject(zone.Index, shown);
            }
        }
    }

    /// <summary>Makes a character or a thing of the map what the server says; returns it if it belongs in a zone's list.</summary>
    public DungeonComponentBase? SettingZoneObject(ZoneObject? zo)
    {
        switch (zo)
        {
            case HeroInfoZone hero:
                ZoneCharacters.Restore(hero);
                return null;

            case MonsterInfoZone monster:
                ZoneCharacters.Restore(monster);
                return null;

            case ProjectileInfo projectile:
                SetProjectile(projectile);
                return null;

            case MapObstacleInfo obstacle:
                return SetObstacleInfo(obstacle);

            case MapAreaBuffInfo area:
                return SetAreaBuffInfo(area, isNew: false);

            case MapSupplyInfo supply:
                ZoneChangeSupplyState(supply);
                return null;

            case MapSummonAreaInfo summons:
                SetSummonAreaActive(summons);
                return null;

            case MapFinalStageGateInfo gate:
                SetFinalStageGate(gate);
                return null;

            case MapObstructGateInfo gate:
                SetObstructGate(gate);
                return null;

            default:
                return HiddenUnderRoofs(ShowPickup(zo));
        }
    }

    public void RemoveZone(short zoneIndex, bool isRemoveZoneManager)
    {
        if (!zones.TryGetValue(zoneIndex, out var things))
            return;

        HideWhere(things, static _ => true);
        if (isRemoveZoneManager)
            zones.Remove(zoneIndex);

        // A copy: a monster that hides leaves the registry.
        Character[] characters = [.. Heroes.OtherHeros.Values, .. Heroes.Monsters.Values];
        foreach (var character in characters)
        {
            var place = character.Node.WorldPosition;
            var isFollowed = HeroCameraController.Current?.IsCameraOwner(character) == true;
            if (BattleZoneInfo.GetZoneIndexPos(place.X, place.Z) == zoneIndex && !isFollowed)
                character.Hide();
        }
    }

    public void ResetZone()
    {
        foreach (var index in zones.Keys)
            RemoveZone(index, isRemoveZoneManager: false);

        zones.Clear();
    }

    public bool IsContainsZone(short zoneIndex) => zones.ContainsKey(zoneIndex);

    public bool IsContainsZone(float PosX, float PosZ) => IsContainsZone(BattleZoneInfo.GetZoneIndexPos(PosX, PosZ));

    public bool AddZoneObject(float x, float z, DungeonComponentBase obj) =>
        AddZoneObject(BattleZoneInfo.GetZoneIndexPos(x, z), obj);

    /// <summary>False when that zone is not held: the thing stays shown, but no message finds it.</summary>
    public bool AddZoneObject(short zIndex, DungeonComponentBase obj)
    {
        var things = zones.GetValueOrDefault(zIndex);
        things?.Add(obj);
        return things != null;
    }

    /// <summary>Forgets it without hiding it.</summary>
    public bool RemoveZoneObject(eType type, short index) => GetZoneObject(type, index) is { } thing && Forget(thing);

    public DungeonComponentBase? GetZoneObject(eType type, short index)
    {
        foreach (var things in zones.Values)
        {
            foreach (var thing in things)
            {
                if (thing.Index == index && thing.GetObjType() == type)
                    return thing;
            }
        }

        return null;
    }

    /// <summary>The list is filled anew by the next call.</summary>
    public List<DungeonComponentBase> GetZoneObjects(eType type)
    {
        found.Clear();
        foreach (var things in zones.Values)
        {
            foreach (var thing in things)
            {
                if (thing.GetObjType() == type)
                    found.Add(thing);
            }
        }

        return found;
    }

    /// <summary>Clears the map for a new round; only the orb devices stay.</summary>
    public void ResetRoundReady()
    {
        foreach (var device in OrbDevices)
            device.ResetOrbDeviceInitForRoundReady();

        foreach (var things in zones.Values)
            HideWhere(things, static thing => thing.GetObjType() != eType.OrbDevice_Heal);
    }

    /// <summary>Hides all countdowns on the map for good.</summary>
    public void HideTextMesh()
    {
        foreach (var type in (ReadOnlySpan<eType>)[eType.OrbDevice_Heal, eType.Relic, eType.CreditDevice])
            GetZoneObjects(type).ForEach(static thing => thing.ForceHideTextMesh());

        Supplys.ForEach(static supply => supply.ForceHideTextMesh());
    }

    /// <summary>They leave the list before any is hidden, since some take themselves out of it when they hide.</summary>
    static void HideWhere(List<DungeonComponentBase> things, Predicate<DungeonComponentBase> leaves)
    {
        var leaving = things.FindAll(leaves);
        things.RemoveAll(leaves);
        leaving.ForEach(static thing => thing.Hide());
    }

    /// <summary>On a map with roofs things start unseen, until the hero's sight finds them.</summary>
    DungeonComponentBase? HiddenUnderRoofs(DungeonComponentBase? thing)
    {
        if (Map?.IsRoof == 1)
            thing?.HiddenLayer(true);

        return thing;
    }

    void Unregister(DungeonComponentBase hidden) => Forget(hidden);

    bool Forget(DungeonComponentBase thing)
    {
        foreach (var things in zones.Values)
        {
            if (things.Remove(thing))
                return true;
        }

        return false;
    }
}
