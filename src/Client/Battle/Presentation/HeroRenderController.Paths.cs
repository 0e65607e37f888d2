using Tolvan;

namespace Brimzel.Character;

// Where the models of armour, skins and weapons are asked for; empty for what has no row.
public sealed partial class HeroRenderController
{
    public static string GetEquipmentModelPath(eSex sex, EquipmentModel? equipmentModel, int selectColor, bool isLobby) =>
        equipmentModel?.EquipmentData is { } row
            ? ArmorPath("Prefabs/Equip", isLobby, sex, row.ResourceName, equipmentModel.EquipParts, Math.Max(selectColor, 1))
            : "";

    public static string GetSkinModelPath(eSex sex, SkinModel? skinModel, bool isLobby) =>
        skinModel?.skinData is { } row
            ? ArmorPath("Prefabs/Skin", isLobby, sex, row.ResourceName, (eEquipParts)row.EquipParts, skinModel.selectColor)
            : "";

    public static string GetGearEquipmentModelPath(eGearPartsPos parts, Design.GearCostume costumeData, bool isLobby) =>
        WeaponPath(costumeData.ResourceName, parts, isLobby);

    public static string GetGearEquipmentModelPath(eGearPartsPos parts, int equipmentID, bool isLobby) =>
        EquipmentData.Instance.GetData(equipmentID) is { } row ? WeaponPath(row.ResourceName, parts, isLobby) : "";

    public static string GetEquipmentTexturePath(eSex sex, int equipmentID, int color, bool isLobby) =>
        EquipmentData.Instance.GetData(equipmentID) is { } row
            ? ArmorPath("Texture/Equip", isLobby, sex, row.ResourceName, (eEquipParts)row.EquipParts, color + 1)
            : "";

    static string ArmorPath(string kind, bool isLobby, eSex sex, string resourceName, eEquipParts part, int color) =>
        $"{kind}{SetOf(isLobby)}/Armor/{sex}_{resourceName}{Infix(part)}{color}";

    static string WeaponPath(string resourceName, eGearPartsPos parts, bool isLobby) =>
        $"Prefabs/Equip{SetOf(isLobby)}/Weapon/{resourceName}_Parts{(int)parts + 1}";

    static string SetOf(bool isLobby) => isLobby ? "Lobby" : "Game";

    static string Infix(eEquipParts part) => part is eEquipParts.Head or eEquipParts.Body or eEquipParts.Cape ? $"_{part}_" : "";
}
