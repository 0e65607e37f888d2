namespace Engine;

/// <summary>The matrices that carry one renderer's mesh, bone by bone, from rest to where it stands now.</summary>
sealed class MeshPose
{
    /// <summary>How far a clip may move a part out of the mesh's bounds at rest, in metres.</summary>
    const float Reach = 1.5f;

    Matrix4x4[] matrices = new Matrix4x4[1];

    // The skeleton's node for each bone of the mesh; found by name, so that one mesh fits every body with such bones.
    Node?[] bones = [];
    Model? meshRig;
    IReadOnlyList<Node>? skeletonBones;

    /// <summary>The node's own matrix, then one for each bone.</summary>
    public ReadOnlySpan<Matrix4x4> Matrices => matrices;

    public Bounds3 Bounds { get; private set; }

    public void Take(Node node, Mesh mesh, in Matrix4x4 place, in Matrix4x4 toView)
    {
        var skeleton = mesh.Rig is null ? null : node.Up<Skeleton>();
        if (mesh.Rig != meshRig || skeleton?.Bones != skeletonBones)
            Bind(mesh.Rig, skeleton);

        matrices[0] = place * toView;
        for (var i = 0; i < bones.Length; i++)
        {
            matrices[i + 1] = bones[i] is { } bone
                ? Matrix4x4.CreateTranslation(-meshRig!.Bones[i].Rest) * bone.WorldMatrix * toView
                : matrices[0];
        }

        Bounds = skeleton is null
            ? mesh.Bounds.Transformed(matrices[0])
            : mesh.Bounds.Grown(Reach).Transformed(skeleton.Node.WorldMatrix * toView);
    }

    void Bind(Model? rig, Skeleton? skeleton)
    {
        meshRig = rig;
        skeletonBones = skeleton?.Bones;
        bones = new Node?[rig?.Bones.Count ?? 0];
        matrices = new Matrix4x4[bones.Length + 1];
        for (var i = 0; i < bones.Length; i++)
            bones[i] = skeleton?.Find(rig!.Bones[i].Name);
    }
}
