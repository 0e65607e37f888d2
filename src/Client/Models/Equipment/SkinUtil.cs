using Tolvan;

/// <summary>What the screens show of a skin.</summary>
public static class SkinUtil
{
    /// <summary>A skin made for one sex is always pictured on that one. Empty for an unknown id.</summary>
    public static string GetThumbnailSpriteName(int skinId, eSex sex)
    {
        if (SkinData.Instance.GetData(skinId) is not { } skin)
            return "";

        eSex? wearer = (eAvailableSex)skin.AvailableSex switch
        {
            eAvailableSex.All => sex,
            eAvailableSex.Male => eSex.Male,
            eAvailableSex.Female => eSex.Female,
            _ => null,
        };
        return EquipmentUtil.ThumbnailName(skin.ResourceName, (eEquipParts)skin.EquipParts, wearer);
    }

    public static string GetTypeSpriteName(int skinId) =>
        EquipmentUtil.IconOf((eEquipParts?)SkinData.Instance.GetData(skinId)?.EquipParts);
}
