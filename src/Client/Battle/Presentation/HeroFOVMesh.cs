/// <summary>The ground that a hero can see all around it, cut off by the walls.</summary>
public sealed class HeroFOVMesh : ViewCone
{
    const float VIEW_ANGLE = 360;

    Renderer shade = null!;

    public HeroFOVMesh()
    {
        viewAngle = VIEW_ANGLE;
        // The layer's number becomes a single bit, so the mask holds the wall layer alone.
        obstacleMask = 1 << (int)eLayer.Wall;
        meshResolution = 3;
        edgeResolveIterations = 4;
        edgeDstThreshold = 0.5f;
    }

    public float VisionRange
    {
        get => viewRadius;
        set => viewRadius = value;
    }

    /// <summary>
    /// The range is stored even while hiding, which only empties the mesh.
    /// </summary>
    public void SetVision(bool isShow, float visibility)
    {
        VisionRange = visibility;
        if (!isShow)
            viewMesh.Clear();
    }

    protected override void OnCreate()
    {
        shade = Node.Ensure<Renderer>();
        shade.Mesh = viewMesh;
    }

    /// <summary>
    /// Without a fog plan the shade stays on; only a plan whose plane is inactive turns it off.
    /// </summary>
    protected override void Frame() => shade.Enabled = FogPlan.Instance is not { plane.Active: false };
}
