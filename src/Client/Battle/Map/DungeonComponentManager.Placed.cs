/*
 * Holds the map's lasting objects in lists and passes the server's changes on to them. The loaders
 * create summon areas, their triggers and the warps from the design rows; later messages find an
 * object by its index and change its state or play its effect. An index that is not in the list is
 * passed over without error. Which start warps are created depends on the player's hero, or on
 * there being none. ClearPlaced empties the lists.
 */
using Brimzel.Map;
using Tolvan;

// What stands on the map from loading to the end and only changes its state: gates, summon areas and warps.
public sealed partial class DungeonComponentManager
{
    /// <summary>Whether a warp stone is also a place of arrival.</summary>
    public enum eWarpMatching
    {
        /// <summary>
        /// LoadWarpZone casts a row's ReferenceIndex to this type, so the order is part of the
        /// data: 0 is Both, 1 is Neither.
        /// </summary>
        Both,
        Neither,
    }

    /// <summary>For whom the warp of a start area is there.</summary>
    public enum eWarpSelectStartZoneType
    {
        /// <summary>
        /// Cast from ReferenceIndex as well: 0, 1 and 2 in this order. Reordering the names would
        /// change who gets which warp.
        /// </summary>
        OnlyUseMe,
        UserAll,
        TeamUse,
    }

    List<FinalStageGate> gates = [];
    List<ObstructGate> obstructGates = [];
    List<SummonArea> summonAreas = [];

    public List<WarpStartZone> WarpStartZones { get; } = [];

    public List<WarpArriveZone> WarpArriveZones { get; } = [];

    public List<WarpSelectStartZone> WarpSelectStartZones { get; } = [];

    public FinalStageGate? GetFinalStageGate(short index) => gates.Find(gate => gate.Index == index);

    public void OpenGate(short index, bool isOpen) => GetFinalStageGate(index)?.OpenGate(isOpen);

    public void SetFinalStageGate(MapFinalStageGateInfo info) => OpenGate(info.Index, info.IsOpen);

    public void NoEntryAll() => gates.ForEach(static gate => gate.NoEntry());

    public ObstructGate? GetObstructGate(short index) => obstructGates.Find(gate => gate.Index == index);

    public void SetObstructGate(MapObstructGateInfo info)
    {
        var gate = GetObstructGate(info.Index);
        gate?.SetState(info.State);
        gate?.SetHp(info.Life);
    }

    public void HitObstructGate(MapObstructGateInfo info)
    {
        // The new state and life are in place before Hit runs.
        SetObstructGate(info);
        GetObstructGate(info.Index)?.Hit();
    }

    public SummonArea? GetSummonArea(short index) => summonAreas.Find(area => area.Index == index);

    public void SetSummonAreaActive(MapSummonAreaInfo info) => GetSummonArea(info.Index)?.SetActiveTime(info.ActiveTime);

    public void EnableSummonArea(short index, DateTime activeTime, List<MonsterInfo>? npcInfo) =>
        GetSummonArea(index)?.ActiveArea(activeTime, npcInfo);

    /// <summary>
    /// Warps are matched by their own zone index here, not by the Index that gates and summon areas
    /// are found by.
    /// </summary>
    public void ShowEffectStartWarp(short index) => WarpStartZones.Find(zone => zone.WarpStartZoneIndex == index)?.ShowEffect();

    public void ShowEffectArriveWarp(short index) => WarpArriveZones.Find(zone => zone.WarpArriveZoneIndex == index)?.ShowEffect();

    public void ShowEffectSelectStartWarp(short index) =>
        WarpSelectStartZones.Find(zone => zone.WarpStartZoneIndex == index)?.ShowEffect();

    public void LoadSummonArea()
    {
        summonAreas = PlaceAll<SummonArea>(eDungeonComponentType.SummonArea, eMapObjPrefab.SummonArea);
        // Zip pairs by position alone, so this relies on PlaceAll returning the areas in the order
        // of RowsOf. If one were left out, the areas after it would get the wrong reference.
        foreach (var (area, row) in summonAreas.Zip(RowsOf(eDungeonComponentType.SummonArea)))
            area.SetSummonArea(row.ReferenceIndex);

        // Triggers come after the areas because GetSummonArea searches the list filled above. A
        // trigger whose data or area cannot be found is not placed.
        foreach (var row in RowsOf(eDungeonComponentType.SummonAreaTrigger))
        {
            if (SummonAreaTriggerData.Instance.GetData(row.ReferenceIndex) is { } kind
                && GetSummonArea((short)kind.SummonAreaId) is { } area)
            {
                Place<SummonAreaTrigger>(row, eMapObjPrefab.SummonAreaTrigger).SetSummonAreaTrigger(row.ReferenceIndex, area);
            }
        }
    }

    public void LoadWarpZone(HeroInfo? myHeroInfo)
    {
        foreach (var row in RowsOf(eDungeonComponentType.WarpStartZone))
        {
            var zone = Place<WarpStartZone>(row, eMapObjPrefab.WarpStartZone);
            zone.MatchingType = (eWarpMatching)row.ReferenceIndex;
            WarpStartZones.Add(zone);
        }

        foreach (var row in RowsOf(eDungeonComponentType.WarpArriveZone))
        {
            var zone = Place<WarpArriveZone>(row, eMapObjPrefab.WarpArriveZone);
            zone.MatchingType = (eWarpMatching)row.ReferenceIndex;
            // ShowEffectArriveWarp searches by this index, so it must be set for the zone to be
            // found.
            zone.WarpArriveZoneIndex = (short)row.Index;
            WarpArriveZones.Add(zone);
        }

        foreach (var row in SelectStartRowsFor(myHeroInfo))
            WarpSelectStartZones.Add(Place<WarpSelectStartZone>(row, eMapObjPrefab.WarpSelectStartZone));
    }

    /// <summary>A spectator sees them all; a hero none after the one that is its own alone.</summary>
    IEnumerable<Brimzel.Design.DungeonComponent> SelectStartRowsFor(HeroInfo? hero)
    {
        // The order of the rows matters. For a hero with start position 3 and the rows 1
        // (UserAll), 3 (OnlyUseMe) and 4 (UserAll), the result is 1 and 3: the hero's own warp
        // ends the search before 4 is reached.
        foreach (var row in RowsOf(eDungeonComponentType.WarpSelectStartZone))
        {
            if (hero != null && !IsOpenTo(hero, row))
                continue;

            yield return row;
            if (hero != null && row.ReferenceIndex == (int)eWarpSelectStartZoneType.OnlyUseMe)
                yield break;
        }
    }

    /// <summary>
    /// UserAll falls to the last arm, as does any value outside the enum, so an unknown kind is
    /// open to the hero.
    /// </summary>
    bool IsOpenTo(HeroInfo hero, Brimzel.Design.DungeonComponent warp) => (eWarpSelectStartZoneType)warp.ReferenceIndex switch
    {
        eWarpSelectStartZoneType.OnlyUseMe => warp.Index == hero.StartPosition,
        eWarpSelectStartZoneType.TeamUse => warp.TeamGroupId == GetMyHeroStartPositionTeamGroupId(hero.StartPosition),
        _ => true,
    };

    void ClearPlaced()
    {
        (gates, obstructGates, summonAreas) = ([], [], []);
        // These lists have no setter and are emptied in place, so whoever holds one sees it empty;
        // the three above are replaced by new lists.
        WarpStartZones.Clear();
        WarpArriveZones.Clear();
        WarpSelectStartZones.Clear();
    }
}
