/*
 * Builds the resource paths of a hero's armour, skins and weapons from the resource name in a data
 * row. The public methods pick the lobby or the battle folder, then leave the file name to
 * ArmorName or WeaponPath, so both folders must use the same names. An empty result means no row,
 * and PutOn then leaves the part as it is.
 */
using Tolvan;

namespace Brimzel.Character;

// Where the models of armour, skins and weapons are asked for; empty for what has no row.
public sealed partial class HeroRenderController
{
    /// <summary>
    /// Colours count from 1 in the file names, so a selected 0 becomes 1.
    /// </summary>
    public static string GetEquipmentModelPath(eSex sex, EquipmentModel? equipmentModel, int selectColor, bool isLobby) =>
        equipmentModel?.EquipmentData is { } row
            ? (isLobby ? GameConfig.LOBBY_EQUIP_ARMOR_PATH : GameConfig.GAME_EQUIP_ARMOR_PATH)
                + ArmorName(sex, row.ResourceName, equipmentModel.EquipParts, Math.Max(selectColor, 1))
            : "";

    public static string GetSkinModelPath(eSex sex, SkinModel? skinModel, bool isLobby) =>
        skinModel?.skinData is { } row
            ? (isLobby ? GameConfig.LOBBY_SKIN_ARMOR_PATH : GameConfig.GAME_SKIN_ARMOR_PATH)
                + ArmorName(sex, row.ResourceName, (eEquipParts)row.EquipParts, skinModel.selectColor)
            : "";

    public static string GetGearEquipmentModelPath(eGearPartsPos parts, Design.GearCostume costumeData, bool isLobby) =>
        WeaponPath(costumeData.ResourceName, parts, isLobby);

    public static string GetGearEquipmentModelPath(eGearPartsPos parts, int equipmentID, bool isLobby) =>
        EquipmentData.Instance.GetData(equipmentID) is { } row ? WeaponPath(row.ResourceName, parts, isLobby) : "";

    /// <summary>
    /// Here the colour counts from 0, unlike for the models: 0 asks for the file ending in 1.
    /// </summary>
    public static string GetEquipmentTexturePath(eSex sex, int equipmentID, int color, bool isLobby) =>
        EquipmentData.Instance.GetData(equipmentID) is { } row
            ? (isLobby ? GameConfig.LOBBY_EQUIP_ARMOR_TEXTURE_PATH : GameConfig.GAME_EQUIP_ARMOR_TEXTURE_PATH)
                + ArmorName(sex, row.ResourceName, (eEquipParts)row.EquipParts, color + 1)
            : "";

    /// <summary>
    /// A male head "Iron" in colour 2 gives "Male_Iron_Head_2"; a part without an infix gives
    /// "Male_Iron2".
    /// </summary>
    static string ArmorName(eSex sex, string resourceName, eEquipParts part, int color) => $"{sex}_{resourceName}{Infix(part)}{color}";

    /// <summary>
    /// Right is 0, so its piece ends in "_Parts1" and the left one in "_Parts2".
    /// </summary>
    static string WeaponPath(string resourceName, eGearPartsPos parts, bool isLobby) =>
        $"{(isLobby ? GameConfig.LOBBY_EQUIP_WEAPON_PATH : GameConfig.GAME_EQUIP_WEAPON_PATH)}{resourceName}_Parts{(int)parts + 1}";

    static string Infix(eEquipParts part) => part is eEquipParts.Head or eEquipParts.Body or eEquipParts.Cape ? $"_{part}_" : "";
}
