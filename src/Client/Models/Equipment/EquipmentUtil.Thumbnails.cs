using Tolvan;

// The pictures of equipment.
public static partial class EquipmentUtil
{
    /// <summary>Empty for an unknown id.</summary>
    public static string GetThumbnailSpriteName(int equipmentId, eSex sex) =>
        EquipmentData.Instance.GetData(equipmentId) is { } row
            ? ThumbnailName(row.ResourceName, (eEquipParts)row.EquipParts, sex)
            : "";

    /// <summary>A weapon has one picture; armour has one for each part and each sex.</summary>
    internal static string ThumbnailName(string resourceName, eEquipParts part, eSex? sex)
    {
        if (part == eEquipParts.Weapon)
            return resourceName;

        var suffix = sex switch { null => "", eSex.Male => "_M", _ => "_F" };
        return $"{resourceName}_{Enum.GetName(part)}{suffix}";
    }
}
