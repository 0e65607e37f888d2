/*
 * Ties each lobby target of this area to the path of its prefab and to the traits of its page.
 * Rows for windows carry a title, while those for popups have just the path. EquipmentWindow finds
 * its item popups through the GearInfo and ArmorInfo targets, so those two keys must keep leading
 * to popups of the ItemInfoPopup type.
 */
namespace Client;

/// <summary>The pages and popups of equipment, skins and drones, and of the inventory.</summary>
static class EquipmentLinks
{
    /// <summary>
    /// The paths are plain strings, so the compiler won't notice a prefab that was moved or
    /// renamed. A target entered twice wouldn't throw either: with this initializer the later row
    /// replaces the earlier one.
    /// </summary>
    public static readonly Dictionary<LobbyTarget, LobbyLink> Rows = new()
    {
        [LobbyTarget.Equipment] = new("Prefabs/UI/Lobby/Equipment/EquipmentWindow")
        {
            Title = GameTextTag.equipment_title,
            RememberedAs = eLobbyFrameWindow.Equipment,
        },
        [LobbyTarget.GearInfo] = new("Prefabs/UI/Lobby/Equipment/Info/GearInfoPopup"),
        [LobbyTarget.ArmorInfo] = new("Prefabs/UI/Lobby/Equipment/Info/ArmorInfoPopup"),
        [LobbyTarget.EquipmentUpgrade] = new("Prefabs/UI/Lobby/Equipment/Upgrade/EquipmentUpgradePopup"),
        [LobbyTarget.Skin] = new("Prefabs/UI/Lobby/Equipment/Skins/SkinWindow")
        {
            Title = GameTextTag.skin_text,
            RememberedAs = eLobbyFrameWindow.Skin,
        },
        [LobbyTarget.Dictionary] = new("Prefabs/UI/Lobby/Equipment/Dictionary/DictionaryWindow")
        {
            Title = GameTextTag.dictionary_title,
            RememberedAs = eLobbyFrameWindow.Dictionary,
        },
        [LobbyTarget.Drone] = new("Prefabs/UI/Lobby/Equipment/Drones/DroneWindow")
        {
            Title = GameTextTag.drone_text_1,
            RememberedAs = eLobbyFrameWindow.Drone,
            ReturnsAtOnce = true,
        },
        [LobbyTarget.DroneInfo] = new("Prefabs/UI/Lobby/Equipment/Drones/DroneInfoPopup"),
        [LobbyTarget.Awakening] = new("Prefabs/UI/Lobby/Equipment/Awakening/AwakeningWindow")
        {
            Title = GameTextTag.awakening_title,
        },
        [LobbyTarget.Inventory] = new("Prefabs/UI/Lobby/Inventory/InventoryWindow")
        {
            Title = GameTextTag.inventory_title,
        },
        [LobbyTarget.ProvideEquipment] = new("Prefabs/UI/Lobby/Equipment/Info/ProvideEquipmentPopup"),
    };
}
