public static partial class Utils
{
    /// <summary>Whether that scene is the one last loaded.</summary>
    public static bool IsScene(eScene scene) => Scenes.Current == Enum.GetName(scene);

    /// <summary>Moves a tree to a layer, but for the nodes to skip and all below them.</summary>
    public static void ChangeLayers(Node node, eLayer layer, params ReadOnlySpan<Node> skip) => node.SetLayers((int)layer, skip);

    public static Camera? GetMyCamera(Node node) => Camera.ForLayer(node.Layer);

    // TODO(HomeWindow): WindowToLobbyEnum(window): the eLobbyFrameWindow of a frame window's class, None for any other
}
