/*
 * Sorts the models into five pictures, each with a lineup whose spacing suits their size. Most
 * names come from the game's enums, so a new member joins its picture without a change here. Show
 * adds the "Looks/" folder and Lineup turns each entry into an actor.
 */
namespace Tour;

/// <summary>The models of monsters, drones, map objects, play items and skill objects.</summary>
sealed class ObjectModelsStop : Stop
{
    /// <summary>White shapes that the game stretches and colours: alone they tell nothing.</summary>
    static readonly string[] Tinted =
        [nameof(eMapObjPrefab.LimitZone), nameof(eMapObjPrefab.FootMark), nameof(eMapObjPrefab.TireSkidMark)];

    public override void Visit(Stage stage)
    {
        // Names without a model are skipped, as an enum member need not have one.
        var monsters = Enum.GetNames<eCharacterResourceType>().Where(name => Assets.Exists<Model>($"Looks/{name}"));
        (Lineup.Battle with { Spacing = new Vector2(3.8f) }).Shoot(stage, "monsters",
            [.. monsters.Select(name => $"Looks/{name} turn 25")], columns: 3);

        // Words after the first space are options for the actor, so "Chest tier 3" is the model
        // Looks/Chest with tier 3.
        string[] levels = ["Chest tier 3", "Chest tier 4", "Relic tier 3", "Relic tier 4", "OrbDevice_Heal tier 4"];
        string[] others = ["Orb_Supply"];
        // Kept out of the map picture and given their own, with 6 metres between them.
        string[] gates = [nameof(eMapObjPrefab.FinalStageGate), nameof(eMapObjPrefab.ObstructGate)];
        var objects = Enum.GetNames<eMapObjPrefab>().Except(gates).Except(Tinted);
        Show(stage, "map", [.. objects, .. levels, .. others], columns: 7, Lineup.Yard);
        Show(stage, "gates", gates, columns: 2, Lineup.Battle with { Spacing = new Vector2(6) });

        string[] boxes =
        [
            "01", "02", "Small", "Rare", "Epic", "Legend", "ArmorPack", "WeaponPack",
            "TrainingNormal", "TrainingRare", "TrainingEpic", "TrainingLegend",
        ];
        Show(stage, "boxes", boxes.Select(name => $"Rirerbox_{name}"), columns: 4, Lineup.Yard);

        string[] spells = [.. Enum.GetNames<ePlayItemPrefab>(), .. Enum.GetNames<eSpecialSkillPrefab>()];
        // Raised by 1 and turned to be seen from the side. This relies on a lineup that is not
        // stacked, since a stacked one writes an "up" of its own.
        var flying = spells.Select(name => name.EndsWith("Projectile") ? $"{name} up 1 turn 60" : name);
        Show(stage, "spells", flying, columns: 5, Lineup.Yard with { Spacing = new Vector2(3.4f, 4) });
    }

    static void Show(Stage stage, string name, IEnumerable<string> looks, int columns, Lineup lineup) =>
        lineup.Shoot(stage, name, [.. looks.Select(look => $"Looks/{look}")], columns);
}
