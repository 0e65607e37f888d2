public static partial class Utils
{
    /// <summary>The name under which the lobby remembers a page; None for those that it does not return to.</summary>
    public static eLobbyFrameWindow WindowToLobbyEnum(Window? window) =>
        LobbySceneUIController.Instance?.Links.RowOf(window)?.RememberedAs ?? eLobbyFrameWindow.None;
}
