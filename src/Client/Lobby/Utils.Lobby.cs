public static partial class Utils
{
    /// <summary>The name under which the lobby remembers a page; None for those that it does not return to.</summary>
    public static eLobbyFrameWindow WindowToLobbyEnum(Window? window) =>
        LobbySceneUIController.Instance?.Links.TargetOf(window) switch
        {
            LobbyTarget.Home => eLobbyFrameWindow.Home,
            LobbyTarget.Equipment => eLobbyFrameWindow.Equipment,
            LobbyTarget.Dictionary => eLobbyFrameWindow.Dictionary,
            LobbyTarget.Drone => eLobbyFrameWindow.Drone,
            LobbyTarget.WBZ => eLobbyFrameWindow.WBZ,
            LobbyTarget.OpeningMission => eLobbyFrameWindow.OpeningMission,
            LobbyTarget.Profile => eLobbyFrameWindow.Profile,
            LobbyTarget.PartyRoom => eLobbyFrameWindow.PartyRoom,
            LobbyTarget.Skin => eLobbyFrameWindow.Skin,
            _ => eLobbyFrameWindow.None,
        };
}
