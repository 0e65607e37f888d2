using Brimzel.Design;
using Shared;
using Tolvan;

/// <summary>The combat values of the armour.</summary>
public sealed class ArmorData : Table<Armor>
{
    /// <summary>The first or second passive ability of a piece.</summary>
    public enum ePassiveAbility
    {
        Type1 = 0,
        Type2 = 1,
    }

    /// <summary>The available pieces for one part of the body; null for the weapon.</summary>
    public List<Armor>? GetData(eEquipParts part) => part == eEquipParts.Weapon
        ? null
        : FindAll(armor => Tables.Equipment.GetData(armor.Id) is { Available: 1 } item && item.EquipParts == (int)part);
}

/// <summary>The brands of armour.</summary>
public sealed class ArmorBrandData : Table<ArmorBrand>;

/// <summary>The set bonuses, by brand.</summary>
public sealed class EquipmentSetAbilityData : Table<EquipmentSetAbility>
{
    /// <summary>The bonuses of the brands worn in exactly the required number; null when there is none.</summary>
    public List<EquipmentSetAbility>? FindSetAbilityData(int[]? armorIds)
    {
        List<EquipmentSetAbility>? bonuses = null;
        var worn = (armorIds ?? []).Select(Tables.Equipment.GetData).OfType<Equipment>();
        foreach (var brand in worn.GroupBy(piece => piece.EquipmentCategory))
        {
            if (GetData(brand.Key) is { } bonus && bonus.SetRequireCount == brand.Count())
                (bonuses ??= []).Add(bonus);
        }

        return bonuses;
    }
}

/// <summary>The souls that complete sets can be made into.</summary>
public sealed class ArmorSoulsData : Table<ArmorSouls>
{
    public bool IsFindParts(ArmorSouls data, eEquipParts parts, int id) => parts switch
    {
        eEquipParts.Head => data.RelatedArmorId1 == id,
        eEquipParts.Body => data.RelatedArmorId2 == id,
        eEquipParts.Cape => data.RelatedArmorId3 == id,
        _ => false,
    };

    /// <summary>The soul of the set to which a piece belongs.</summary>
    public ArmorSouls? GetDataInParts(eEquipParts parts, int id) => Find(soul => IsFindParts(soul, parts, id));
}

/// <summary>The armour that an arena lends.</summary>
public sealed class ArenaArmorSetData : Table<ArenaArmorSet>;
