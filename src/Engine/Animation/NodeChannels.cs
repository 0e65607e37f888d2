/*
 * Binds channels to nodes once, on construction, and writes their values at each Apply. The
 * constructor looks up every node by its path from the root and keeps it with the channel's index,
 * so Apply needs values laid out by the same Channels. Nodes that are added later are not picked
 * up.
 */
namespace Engine;

/// <summary>What a clip can move on a node: the word behind the dot of its channel.</summary>
enum NodeProperty { Place, Turn, Size, Shown, Alpha, Color, Fill, Fov }

/// <summary>Carries the channels named "node.property" to the nodes at and below one root.</summary>
sealed class NodeChannels
{
    readonly List<(int Channel, Node Node, NodeProperty Property)> targets = [];

    public NodeChannels(Node root, Channels channels)
    {
        for (var i = 0; i < channels.Count; i++)
        {
            if (PropertyOf(channels[i]) is not { } property)
                continue;

            // Cuts at the last dot: "a/b.fov" gives "a/b", while ".fov" gives an empty path, which
            // stands for the root itself.
            var path = channels[i][..channels[i].LastIndexOf('.')];
            if ((path == "" ? root : root.Find(path) ?? root.Search(path)) is { } node)
                targets.Add((i, node, property));
            else
                Log.Once($"A clip moves '{path}', which {root.Name} does not have");
        }
    }

    public bool IsEmpty => targets.Count == 0;

    /// <summary>
    /// Null when the last word names no property; the constructor passes over such a channel
    /// without logging it.
    /// </summary>
    public static NodeProperty? PropertyOf(string channel) =>
        Channels.MovesNode(channel) && Enum.TryParse(channel.Split('.')[^1], ignoreCase: true, out NodeProperty property)
            ? property
            : null;

    public void Apply(ReadOnlySpan<Vector3> values)
    {
        foreach (var (channel, node, property) in targets)
        {
            // Targets outlive their nodes, so dead ones are skipped; an untouched channel leaves
            // the node as it is.
            if (node.IsAlive && !Channels.IsUntouched(values[channel]))
                Apply(node, property, values[channel]);
        }
    }

    static void Apply(Node node, NodeProperty property, Vector3 value)
    {
        switch (property)
        {
            case NodeProperty.Place:
                node.Position = value;
                break;
            case NodeProperty.Turn:
                node.Angles = value;
                break;
            case NodeProperty.Size:
                // A depth of 0 takes the width, so (2, 3, 0) scales by (2, 3, 2) instead of
                // flattening the node.
                node.Scale = value.Z == 0 ? value with { Z = value.X } : value;
                break;
            case NodeProperty.Shown:
                node.Active = value.X >= .5f;
                break;
            // A widget goes before a renderer; with neither, the value is dropped.
            case NodeProperty.Alpha when node.Get<Widget>() is { } widget:
                widget.Alpha = value.X;
                break;
            case NodeProperty.Alpha when node.Get<Renderer>() is { } renderer:
                // Replaces only W, so the tint stays; white stands in where no colour is set.
                renderer.Set(ShaderProperty.Color, renderer.GetVector(ShaderProperty.Color, Vector4.One) with { W = value.X });
                break;
            case NodeProperty.Color when node.Get<Widget>() is { } widget:
                widget.Color = (Color)new Vector4(value, widget.Alpha);
                break;
            case NodeProperty.Fill when node.Get<Sprite>() is { } sprite:
                sprite.Fill = value.X;
                break;
            case NodeProperty.Fov when node.Get<Camera>() is { } camera:
                camera.Fov = value.X;
                break;
        }
    }
}
