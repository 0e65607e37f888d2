namespace Engine;

/// <summary>The bones of a model as nodes below this one. Clips turn them, and the renderers at or below this node follow.</summary>
public sealed class Skeleton : Component
{
    Node[]? bones;

    /// <summary>The model whose bones these are. What hangs on a bone stays when the next model has that bone too.</summary>
    public string Model
    {
        get;
        set
        {
            field = value;
            Rig = Engine.Model.Load(value);
            bones = null;
        }
    } = "";

    /// <summary>The model, with each bone's name, parent and rest offset.</summary>
    public Model? Rig { get; private set; }

    /// <summary>One node for each of the rig's bones, in its order.</summary>
    public IReadOnlyList<Node> Bones => bones ??= Grow();

    /// <summary>The node of a bone, or null when the rig has none of that name.</summary>
    public Node? Find(string bone) => Rig?.IndexOf(bone) is >= 0 and var index ? Bones[index] : null;

    protected override void OnCreate() => bones ??= Grow();

    Node[] Grow()
    {
        var rig = Rig?.Bones ?? [];
        var nodes = bones ?? new Node[rig.Count];
        for (var i = 0; i < nodes.Length; i++)
        {
            var parent = rig[i].Parent < 0 ? Node : nodes[rig[i].Parent];
            nodes[i] ??= parent.Find(rig[i].Name) ?? new Node(rig[i].Name, parent) { Layer = Node.Layer };
            nodes[i].Position = rig[i].Offset;
            nodes[i].Rotation = Quaternion.Identity;
        }

        return nodes;
    }
}
