/*
 * Supplies dictionary key comparers for enumerations: the generic base does the comparing, and
 * each sealed class below only fixes the enumeration, so that it can be created by a plain name.
 * They hold no state.
 */
using Tolvan;

/// <summary>Compares the keys of a dictionary by an enumeration's numbers, without boxing them.</summary>
public abstract class EnumComparer<T> : IEqualityComparer<T> where T : struct, Enum
{
    /// <summary>
    /// The default comparer works on T directly, whereas x.Equals(y) would go through
    /// Enum.Equals(object) and box its argument.
    /// </summary>
    public bool Equals(T x, T y) => EqualityComparer<T>.Default.Equals(x, y);

    /// <summary>
    /// Must use the same comparer as Equals, because equal keys need equal hash codes to be found.
    /// </summary>
    public int GetHashCode(T value) => EqualityComparer<T>.Default.GetHashCode(value);
}

public sealed class eConditionTypeComapre : EnumComparer<eConditionType>;
public sealed class eAreaBuffTypeComapre : EnumComparer<eAreaBuffType>;
public sealed class ePrefabResourceTypeComparer : EnumComparer<ePrefabResourceType>;
public sealed class eOrbTypeComparer : EnumComparer<eOrbType>;
public sealed class eProjectileTypeComparer : EnumComparer<eProjectileType>;
public sealed class eCharacterResourceTypeComparer : EnumComparer<eCharacterResourceType>;
public sealed class eEquipPartsComparer : EnumComparer<eEquipParts>;
public sealed class eWorldRankTypeComparer : EnumComparer<eWorldRankType>;
public sealed class eAbilityTypeComparer : EnumComparer<eAbilityType>;
public sealed class ePlayItemPosComparer : EnumComparer<ePlayItemPos>;
public sealed class ePlayItemTypeComparer : EnumComparer<ePlayItemType>;
public sealed class eDungeonComponentTypeComparer : EnumComparer<eDungeonComponentType>;
public sealed class eDesigDataTypeComparer : EnumComparer<eDesigDataType>;
public sealed class eDesignDataNameComparer : EnumComparer<eDesignDataName>;
