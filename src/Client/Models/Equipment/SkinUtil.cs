using Brimzel.Design;
using Tolvan;

/// <summary>What the screens show of a skin, and who may wear it.</summary>
public static class SkinUtil
{
    /// <summary>Empty for an unknown id.</summary>
    public static string GetThumbnailSpriteName(int skinId, eSex sex) => ThumbnailName(SkinData.Instance.GetData(skinId), sex);

    public static string GetTypeSpriteName(int skinId) =>
        EquipmentUtil.IconOf((eEquipParts?)SkinData.Instance.GetData(skinId)?.EquipParts);

    /// <summary>A skin made for one sex is always pictured on that one.</summary>
    internal static string ThumbnailName(Skin? skin, eSex sex)
    {
        if (skin is null)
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

    internal static bool Suits(Skin skin, eSex sex) => ((eAvailableSex)skin.AvailableSex, sex)
        is (eAvailableSex.All, _) or (eAvailableSex.Female, eSex.Female) or (eAvailableSex.Male, eSex.Male);
}
