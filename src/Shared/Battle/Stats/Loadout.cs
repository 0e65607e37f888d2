/*
 * Gathers a hero's equipment from a battle's opening message into one immutable record. Loadout.Of
 * sorts the flat list of worn items into weapon, head, cape and body by id range and design table,
 * and turns each into a WornItem. Costume and skins come from the design tables, joined to the
 * item that they cover.
 */
using Brimzel.Design;
using Tolvan;

namespace Shared;

/// <summary>All that a hero's statistics are built from.</summary>
public sealed record Loadout(int HeroId)
{
    /// <summary>
    /// Exclusive bound: armour ids end at 39999.
    /// </summary>
    const int FirstIdAfterArmor = 40000;

    public WornItem? Weapon { get; init; }
    public WornItem? Head { get; init; }
    public WornItem? Cape { get; init; }
    public WornItem? Body { get; init; }
    public GearCostume? Costume { get; init; }
    public int DroneId { get; init; }
    /// <summary>
    /// Of sets neither this nor MapRebirthDelay, so both stay 0 unless the caller supplies them.
    /// </summary>
    public float MapVisibilityModification { get; init; }
    public float MapRebirthDelay { get; init; }

    public static bool IsWeaponId(int id) => id is >= (int)eEquipType.Weapon and < (int)eEquipType.Armor;

    public static bool IsArmorId(int id) => id is >= (int)eEquipType.Armor and < FirstIdAfterArmor;

    /// <summary>What the hero of a battle's opening message wears.</summary>
    public static Loadout Of(HeroInfo hero, DesignTables tables)
    {
        var worn = hero.EquipInfos ?? [];
        // When several weapons are listed, the last one wins; the same holds for armour and skins
        // below.
        var weapon = worn.FindLast(item => IsWeaponId(item.Id));

        return new Loadout(hero.HeroId)
        {
            Weapon = weapon is null ? null : WornItem.Of(weapon),
            Costume = weapon is { SelCostume: > 0 } ? tables.GearCostume.GetData(weapon.Id, weapon.SelCostume) : null,
            Head = Piece(eEquipParts.Head),
            Cape = Piece(eEquipParts.Cape),
            Body = Piece(eEquipParts.Body),
            DroneId = hero.SelDroneId,
        };

        WornItem? Piece(eEquipParts part)
        {
            // The id alone does not tell the body part, so the equipment table decides; an id
            // without a row there fits no part.
            var piece = worn.FindLast(item => IsArmorId(item.Id) && tables.Equipment.GetData(item.Id)?.EquipParts == (int)part);
            var skin = hero.SkinInfos?
                .Select(skin => tables.Skin.GetData(skin.Id))
                .LastOrDefault(row => row?.EquipParts == (int)part);
            // A skin counts only together with a piece on the same part; without one it is
            // dropped.
            return piece is null ? null : WornItem.Of(piece) with { Skin = skin };
        }
    }
}

/// <summary>A weapon or a piece of armour, as far as it bears on its wearer's statistics.</summary>
public sealed record WornItem(int Id, int Level, eEquipmentAwakening Awakening = eEquipmentAwakening.None)
{
    public (byte Type, float Value) Awakening1 { get; init; }
    public (byte Type, float Value) Awakening2 { get; init; }
    public int SoulId { get; init; }
    public Skin? Skin { get; init; }

    public static WornItem Of(EquipSimpleInfo item) => new(item.Id, item.Lv, (eEquipmentAwakening)item.Awakening)
    {
        Awakening1 = (item.Awakening1Type, item.Awakening1Value),
        Awakening2 = (item.Awakening2Type, item.Awakening2Value),
        SoulId = item.ArmorSoulId,
    };
}
