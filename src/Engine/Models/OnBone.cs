namespace Engine;

/// <summary>Hangs its node on a bone of the skeleton above it, so that a prefab need not spell out the bones.</summary>
public sealed class OnBone : Component
{
    public string Bone { get; set; } = "";

    protected override void OnCreate()
    {
        if (Node.Up<Skeleton>()?.Find(Bone) is not { } bone)
            Log.Once($"'{Node.Name}' should hang on the bone '{Bone}', but no skeleton above it has one");
        else if (Node.Parent != bone)
            Node.Attach(bone);
    }
}
