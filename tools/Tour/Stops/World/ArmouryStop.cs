/*
 * Spawns the weapon prefabs as one grid in an empty studio, with Visit only building the scene and
 * taking no picture itself. The design data must be loaded first, because the names of the prefabs
 * come from its rows.
 */
namespace Tour;

/// <summary>The weapons' own prefabs: each costume, and each family in both grades of awakening.</summary>
sealed class ArmouryStop : Stop
{
    const int Columns = 11;

    static readonly Vector2 Spacing = new(.85f, 2.6f);

    public override void Visit(Stage stage)
    {
        DesignDataManager.LoadAtOnce();
        Diorama.Parse($"map studio\ncamera {Lineup.Close.Camera}", Name);

        // Listed twice below, once for each child node that shows a grade of awakening; costumes
        // have none.
        var epics = EquipmentData.Instance.Rows
            .Where(item => item is { EquipParts: (int)Tolvan.eEquipParts.Weapon, Rarity: (int)eEquipmentRarity.Epic })
            .Select(item => item.ResourceName);
        (string Look, string? Awakening)[] weapons =
        [
            .. epics.Select(look => (look, "Effect")),
            .. epics.Select(look => (look, "GreatEffect")),
            .. GearCostumeData.Instance.Rows.Select(costume => (costume.ResourceName, (string?)null)),
        ];
        foreach (var (index, (look, awakening)) in weapons.Index())
        {
            var weapon = Node.Spawn($"Prefabs/EquipLobby/Weapon/{look}_Parts1");
            // Whole-number division picks the row. Index 0 lands at (-4.25, 3.51), index 5 at x 0,
            // and index 11 starts the next row at (-4.25, 0.91).
            var place = new Vector2(index % Columns - Columns / 2, 1.35f - index / Columns) * Spacing;
            weapon.Position = ArtSpace.ToWorld(new Vector3(place, 0));
            if (awakening is not null)
                weapon.Find(awakening)!.Active = true;
        }
    }
}
