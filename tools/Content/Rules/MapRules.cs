/*
 * Checks that modes name maps that exist, that each map has the scenes, sizes and object pools
 * that its layout asks for, and that battle hints and feats are complete. Check goes from modes to
 * maps to the tables of placed objects, then hands each map's rows of DungeonComponent to
 * CheckLayout, which groups them by kind to judge the layout as a whole and each component by
 * itself. RequirePools serves both the monsters of the layouts and those of the practice map.
 * Nothing is kept between the steps: a map and its layout travel as arguments.
 */
using Tolvan;

namespace Content;

/// <summary>Modes, maps and what stands on them, and the hints and feats of a battle.</summary>
sealed class MapRules : Rules
{
    const int PracticeMap = GameConstants.PracticeMapId;
    const int MissionMap = 7;
    const int TutorialMap = GameConstants.MainTutorialMapId;

    /// <summary>The rows to which the main tutorial points the player.</summary>
    static readonly (int Id, eDungeonComponentType Kind)[] TutorialObjects =
        [(100006, eDungeonComponentType.Chest), (100008, eDungeonComponentType.CreditShop)];

    static readonly (string Name, int Least)[] TutorialMarks = [("urn", 4), ("lesson-gate", 7), ("lesson-place", 9)];

    protected override void Check()
    {
        CheckModes();
        CheckMaps();
        CheckMapObjects();

        Refer(Tables.DungeonComponent, component => component.MapIndex, Tables.Map);
        // A trigger names its summon area by Index, so two areas of one map with the same index
        // could not be told apart.
        RequireUnique(Tables.DungeonComponent, component => new { component.MapIndex, component.ComponentType, component.Index });
        foreach (var map in Tables.Map.Rows)
            CheckLayout(map, Tables.DungeonComponent.GetMapData(map.Id));

        Texts(Tables.BattleAchievement, feat => feat.NameKey);
        Formats(Tables.BattleAchievement, arguments: 1, feat => feat.ExplanationKey);
        Sprites(Tables.BattleAchievement, feat => feat.ResourceName);

        Texts(Tables.PlayHint, hint => hint.HintNameKey);
        foreach (var category in Enum.GetValues<ePlayHintCategory>())
        {
            if (Tables.PlayHint.GetHintText(category).Count < 2)
                Fail(Tables.PlayHint, $"the category {category} needs two hints to alternate between");
        }
    }

    /// <summary>How many objects of a kind the map pools; null for the kinds that are made without a pool.</summary>
    static int? PoolOf(Map map, eDungeonComponentType kind) => kind switch
    {
        eDungeonComponentType.Chest => map.ChestPoolCount,
        eDungeonComponentType.Relic => map.RelicPoolCount,
        eDungeonComponentType.CreditShop => map.CreditShopPoolCount,
        eDungeonComponentType.BreakableObject => map.BreakObjectPoolCount,
        eDungeonComponentType.FieldCredit => map.FieldCreditPoolCount,
        eDungeonComponentType.OrbDevice => map.OrbDevicePoolCount,
        eDungeonComponentType.CreditDevice => map.CreditDevicePoolCount,
        _ => null,
    };

    /// <summary>
    /// A resource type without an arm of its own is measured against the ExcubitorMachina pool, so
    /// a new type with its own pool needs an arm here, or the wrong count is checked.
    /// </summary>
    static int PoolOf(Map map, Character monster) => (eCharacterResourceType)monster.ResourceType switch
    {
        eCharacterResourceType.Intercessor => map.MonsterPoolCountIntercessor,
        eCharacterResourceType.Intercessor_Special => map.MonsterPoolCountIntercessorSpecial,
        eCharacterResourceType.ExcubitorMachina_Desert => map.MonsterPoolCountExcubitorMachinaDesert,
        _ => map.MonsterPoolCountExcubitorMachina,
    };

    void CheckModes()
    {
        // The mode ids are read by reflection from the public BattleModeId_ fields, so a constant
        // added there is required in the table without a change here. Each such field must be
        // static and hold an int, or reading it throws.
        var named = typeof(GameConstants).GetFields().Where(field => field.Name.StartsWith("BattleModeId_"));
        RequireIds(Tables.BattleMode, named.Select(field => (int)field.GetValue(null)!));
        RequirePositive(Tables.BattleMode, mode => mode.MaxPlayer);
        foreach (var mode in Tables.BattleMode.Rows)
        {
            // A slot of -1 is skipped, a 0 is accepted only in a mode without a variation, and a 7
            // must be a row of Map. The digit test leaves out columns that begin with MapIndex but
            // carry no number.
            foreach (var (field, map) in Columns<int>(mode, name => name.StartsWith("MapIndex") && char.IsDigit(name[^1])))
            {
                if (map == PracticeMap && mode.BattleVariation != (int)eBattleVariation.None)
                    Fail(mode, field, "0 is the practice map; an empty slot is -1");
                else if (map >= 0)
                    Refer(mode, field, map, Tables.Map);
            }
        }
    }

    void CheckMaps()
    {
        RequireIds(Tables.Map, PracticeMap, MissionMap, TutorialMap);
        RequirePositive(Tables.Map, map => map.ZoneCountX, map => map.ZoneCountZ, map => map.SceneCount, map => map.MinimapRatio);
        Texts(Tables.Map, map => map.MapNameKey, map => map.MapexplanationKey);
        Sprites(Tables.Map, map => map.MinimapResourceName);
        Require(Tables.Map, map => map.BGm1Key, key => Tables.Sound.GetData(key) is not null, "is no sound's key");
        Require(Tables.Map, map => map.BGm2Key, key => Tables.Sound.GetData(key) is not null, "is no sound's key");

        // The farthest sight of all characters is the measure for each map. DefaultIfEmpty gives
        // Max a 0 for an empty table, where it would otherwise throw.
        var sight = Tables.Character.Rows.Select(row => row.Visibility).DefaultIfEmpty().Max();
        foreach (var map in Tables.Map.Rows)
        {
            // Scenes count from 1 with two digits, so a SceneCount of 3 asks for names ending in
            // _01, _02 and _03.
            for (var scene = 1; scene <= map.SceneCount; scene++)
                Resource(ResourceKind.Scene, map, nameof(map.SceneName), $"{map.SceneName}_{scene:D2}");

            if (map.ZoneSideLength < sight + map.VisibilityModification)
                Fail(map, nameof(map.ZoneSideLength), "is shorter than a hero's sight");

            foreach (var (field, group) in Columns<byte>(map, name => name.EndsWith("CreditShopGroupId")))
            {
                if (group > 0 && Tables.TeamCreditShop.GetGroup(group).Count == 0)
                    Fail(map, field, $"{Tables.TeamCreditShop.Name} has no group {group}");
            }
        }

        // The practice monsters come from a list in FighterRules and not from the layout, so the
        // room for them is checked here and not in CheckLayout.
        if (Tables.Map.GetData(PracticeMap) is { } practice)
            RequirePools(practice, FighterRules.PracticeMonsters);
    }

    void CheckMapObjects()
    {
        RequirePositive(Tables.Chest, chest => chest.ChestLevel);
        RequireUnique(Tables.Relic, relic => new { relic.RelicIndex, relic.Level });
        Resources(ResourceKind.Model, Tables.BreakableObject, breakable => breakable.ResourceName);
        ReferIfSet(Tables.SummonArea, area => area.ReferenceIndex, Tables.Character);
    }

    void CheckLayout(Map map, List<DungeonComponent> layout)
    {
        var kinds = layout.ToLookup(component => (eDungeonComponentType)component.ComponentType);
        // PoolOf gives null for a kind without a pool, and a comparison with null is false, so
        // such kinds pass whatever their number. A chest pool of 5 passes for five chests and
        // fails for six.
        foreach (var kind in kinds.Where(kind => PoolOf(map, kind.Key) < kind.Count()))
            Fail(map, $"pool of {kind.Key}", $"is too small for the {kind.Count()} that the layout places");

        var areas = kinds[eDungeonComponentType.SummonArea].ToList();
        // Two ids are followed: the component leads to a SummonArea row, and that row to a
        // character. A missing row turns into 0 here and is reported by CheckComponent.
        RequirePools(map, areas.Select(area => Tables.SummonArea.GetData(area.ReferenceIndex)?.ReferenceIndex ?? 0));
        foreach (var component in layout)
            CheckComponent(map, component, areas);

        var starts = kinds[eDungeonComponentType.HeroStartPosition].ToList();
        if (map.Id is MissionMap or TutorialMap && starts.Count < 2)
            Fail(map, nameof(map.Id), "the layout needs start positions for the hero and its opponent");

        if (map.TeamMatchWinScore > 0 && !starts.Select(start => start.TeamGroupId).ToHashSet().IsSupersetOf([1, 2]))
            Fail(map, nameof(map.TeamMatchWinScore), "the layout needs start positions of both team groups");

        // The next two checks split the maps: those for one player may lack navigation points but
        // must hold no loose credits, while the others need the points and may hold credits.
        var isForOnePlayer = map.Id is PracticeMap or MissionMap or TutorialMap;
        if (!isForOnePlayer && !kinds.Contains(eDungeonComponentType.NavPoint))
            Fail(map, nameof(map.Id), "the layout needs navigation points for the bots");

        if (isForOnePlayer && kinds.Contains(eDungeonComponentType.FieldCredit))
            Fail(map, nameof(map.Id), "credits that lie about pay nothing without a battle server");

        // An icon of 0 switches the check off. Otherwise the number must match the features
        // exactly, so one mark too many fails just as one too few does.
        if (map.MapLoadingIcon != 0 && map.MapLoadingIcon != (int)MarksOf(kinds))
            Fail(map, nameof(map.MapLoadingIcon), $"the layout has other features: {(int)MarksOf(kinds)} ({MarksOf(kinds)})");

        if (map.Id == TutorialMap)
            CheckLessons(map, kinds);
    }

    /// <summary>The features of a layout that the map advertises.</summary>
    static eMapLoadingIcon MarksOf(ILookup<eDungeonComponentType, DungeonComponent> kinds)
    {
        // One start with a team group above 0 is enough to make this a team layout; a layout
        // without starts gets the StartingPosition mark.
        var hasTeams = kinds[eDungeonComponentType.HeroStartPosition].Any(start => start.TeamGroupId > 0);
        (eMapLoadingIcon Mark, bool IsThere)[] marks =
        [
            (eMapLoadingIcon.StartingPosition, !hasTeams),
            (eMapLoadingIcon.TeamPosition, hasTeams),
            (eMapLoadingIcon.WideAreaNerfDevice, kinds.Contains(eDungeonComponentType.Supply)),
            (eMapLoadingIcon.FinalStage, kinds.Contains(eDungeonComponentType.FinalStageGate)),
            (eMapLoadingIcon.Warp, kinds.Contains(eDungeonComponentType.WarpStartZone)),
            (eMapLoadingIcon.GiantMoster, kinds.Contains(eDungeonComponentType.SpecialMonsterPosition)),
            (eMapLoadingIcon.CreditShop, kinds.Contains(eDungeonComponentType.CreditShop)),
            (eMapLoadingIcon.Gate, kinds.Contains(eDungeonComponentType.FinalStageGate) || kinds.Contains(eDungeonComponentType.ObstructGate)),
            (eMapLoadingIcon.HealDevice, kinds.Contains(eDungeonComponentType.OrbDevice)),
        ];
        // The marks are joined with a bitwise or, starting from 0. A FinalStageGate adds two of
        // them, FinalStage and Gate, while an ObstructGate adds only Gate.
        return marks.Where(mark => mark.IsThere).Aggregate(default(eMapLoadingIcon), (all, mark) => all | mark.Mark);
    }

    void CheckLessons(Map map, ILookup<eDungeonComponentType, DungeonComponent> kinds)
    {
        foreach (var (id, kind) in TutorialObjects)
        {
            // All is true for an empty group, so a layout without this kind fails like one whose
            // rows have other ids.
            if (kinds[kind].All(row => row.Id != id))
                Fail(map, nameof(map.Id), $"the main tutorial needs the row {id} to be a {kind}");
        }

        // Without a plan the dictionary is empty, each count reads as 0, and every name in
        // TutorialMarks is reported.
        var marks = LayoutFormula.PlanOf(map)?.Marks.CountBy(mark => mark.Name).ToDictionary() ?? [];
        foreach (var (name, least) in TutorialMarks)
        {
            if (marks.GetValueOrDefault(name) < least)
                Fail(map, nameof(map.SceneName), $"the main tutorial needs {least} marks @{name}");
        }
    }

    void CheckComponent(Map map, DungeonComponent component, List<DungeonComponent> areas)
    {
        // The grid is centred on the origin, so half of it lies on either side: 4 zones of 50 span
        // 200, and positions of 100 and -100 still pass. Both axes are reported under PositionX.
        if (2 * MathF.Abs(component.PositionX) > map.ZoneCountX * map.ZoneSideLength
            || 2 * MathF.Abs(component.PositionZ) > map.ZoneCountZ * map.ZoneSideLength)
            Fail(component, nameof(component.PositionX), "lies outside the map's zone grid");

        const string Field = nameof(component.ReferenceIndex);
        var reference = component.ReferenceIndex;
        switch ((eDungeonComponentType)component.ComponentType)
        {
            case eDungeonComponentType.Chest:
                Refer(component, Field, reference, Tables.Chest);
                break;
            case eDungeonComponentType.BreakableObject:
                Refer(component, Field, reference, Tables.BreakableObject);
                break;
            case eDungeonComponentType.SummonArea:
                Refer(component, Field, reference, Tables.SummonArea);
                break;
            case eDungeonComponentType.SummonAreaTrigger:
                Refer(component, Field, reference, Tables.SummonAreaTrigger);
                // The area must stand on the same map as its trigger. A trigger id without a row
                // is left to Refer above, so it is not reported a second time.
                if (Tables.SummonAreaTrigger.GetData(reference) is { } trigger
                    && areas.All(area => area.Index != trigger.SummonAreaId))
                    Fail(component, Field, $"the map has no summon area with the index {trigger.SummonAreaId}");

                break;
        }
    }

    void RequirePools(Map map, IEnumerable<int> monsters)
    {
        // Distinct keeps a monster of several areas from being reported twice, and OfType drops
        // the ids that have no character. Room for one is enough here; the pool is not compared
        // with how many are summoned.
        foreach (var monster in monsters.Distinct().Select(Tables.Character.GetData).OfType<Character>())
        {
            if (PoolOf(map, monster) < 1)
                Fail(map, $"pool of {(eCharacterResourceType)monster.ResourceType}", $"has no room for monster {monster.Id}");
        }
    }
}
