/*
 * Ties the lobby targets of this area to their links, most of which name the prefab to load.
 */
namespace Client;

/// <summary>The mode page, the rooms in which players gather, and the way into a match.</summary>
static class RoomLinks
{
    /// <summary>
    /// The entries are set through the indexer, so a target listed twice would not throw: the later
    /// link would silently replace the earlier one. Practice has a link without a prefab path.
    /// </summary>
    public static readonly Dictionary<LobbyTarget, LobbyLink> Rows = new()
    {
        [LobbyTarget.BattleRoom] = new("Prefabs/UI/Lobby/Rooms/BattleRoomWindow") { Title = GameTextTag.gamemode_select_title },
        [LobbyTarget.BattleReady] = new("Prefabs/UI/Battle/Entry/BattleReady"),
        [LobbyTarget.MapInfo] = new("Prefabs/UI/Lobby/Rooms/Maps/MapInfoPopup"),
        [LobbyTarget.Practice] = new(),
        [LobbyTarget.TogetherPlay] = new("Prefabs/UI/Lobby/Rooms/Friends/TogetherPlaySelectWindow"),
        [LobbyTarget.InviteFriends] = new("Prefabs/UI/Lobby/Rooms/Invitations/InviteFriendsPopup"),
        [LobbyTarget.PartyRoom] = new("Prefabs/UI/Lobby/Rooms/Party/PartyRoomWindow") { RememberedAs = eLobbyFrameWindow.PartyRoom },
        [LobbyTarget.Arena] = new("Prefabs/UI/Lobby/Rooms/Arena/ArenaWindow"),
        [LobbyTarget.ArenaShop] = new("Prefabs/UI/Lobby/Rooms/Arena/Shop/ArenaShopWindow"),
    };
}
