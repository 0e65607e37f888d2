/*
 * Builds the prefabs of map objects, play items and special skills, whose names come from enums
 * and, for breakable objects, from a table as well. The private Inspect turns a pool folder and a
 * name into a path, and passes the node on to a check. The checks compare models with the levels
 * in the tables, ask for a colour change that tells the sides apart, and look for the events of
 * the snare mine.
 */
extern alias game;

using Engine;
using game;
using ModelConverter = game::Brimzel.Map.ModelConverter;

namespace Content;

/// <summary>The things that stand on a map, and those that play items and skills leave there.</summary>
sealed class ObjectRules : PrefabRules
{
    static readonly string[] MineEvents = ["LoadingEnd", "Blasting", "DestroySelf"];

    protected override void Check()
    {
        var breakables = Tables.BreakableObject.Rows.Select(row => row.ResourceName);
        // Union drops names that stand in both the enum and the table, so none is built twice.
        foreach (var name in Enum.GetNames<eMapObjPrefab>().Union(breakables))
            Inspect(ePrefabResourceType.MapObj, name, thing => CheckLevels(thing, name));

        foreach (var item in Enum.GetValues<ePlayItemPrefab>())
            Inspect(ePrefabResourceType.PlayItem, $"{item}", thing => CheckPlayItem(thing, item));

        foreach (var name in Enum.GetNames<eSpecialSkillPrefab>())
            Inspect(ePrefabResourceType.SpecialSkill, name, ExpectSides);
    }

    /// <summary>
    /// These prefabs share no class of their own, so any component will do as the way to the node.
    /// </summary>
    void Inspect(ePrefabResourceType folder, string name, Action<Node> check) =>
        Inspect<Component>(GameResourcePool.FolderOf(folder) + name, component => check(component.Node));

    void CheckLevels(Node thing, string name)
    {
        // Levels are counted by the highest in the table, so a relic of level 3 needs three models
        // even if no row has level 2. Other objects need 0 and pass without a converter.
        var levels = name switch
        {
            nameof(eMapObjPrefab.Chest) => Tables.Chest.Rows.Max(chest => chest.ChestLevel),
            nameof(eMapObjPrefab.Relic) => Tables.Relic.Rows.Max(relic => relic.Level),
            _ => 0,
        };
        Expect((thing.Down<ModelConverter>()?.Models.Length ?? 0) >= levels, $"it needs a look for each of {levels} levels");
    }

    void CheckPlayItem(Node thing, ePlayItemPrefab item)
    {
        // A black hole takes no side: it hurts all alike.
        if (item != ePlayItemPrefab.Blackhole)
            ExpectSides(thing);

        // Without an animator or graph the list is empty, so a snare mine then fails once for each
        // of its events.
        var events = thing.Get<Animator>()?.Graph?.Events.Select(mark => mark.Name) ?? [];
        foreach (var name in item == ePlayItemPrefab.SnareMine ? MineEvents : [])
            Expect(events.Contains(name), $"its clips lack the event {name}");
    }

    void ExpectSides(Node thing) => Expect(thing.All<ParticleSystemColorChange>().Count > 0, "it looks the same for both sides");
}
