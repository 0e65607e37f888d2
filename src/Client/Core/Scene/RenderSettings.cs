/// <summary>Tells its node's renderer the height of the plane that its shadow falls on.</summary>
public sealed class PlanarShadow : Component
{
    public float planeHeight { get; set; }

    protected override void OnStart() => Node.Get<Renderer>()?.Set(nameof(planeHeight), planeHeight);
}

/// <summary>Passes a camera's picture, with its depth, through a material.</summary>
public sealed class RenderDepthMapCustom : Component
{
    /// <summary>Without one, the camera of this node.</summary>
    public Camera? targetCamera { get; set; }

    public Material? mat { get; set; }

    protected override void OnStart() => (targetCamera ?? Node.Get<Camera>())?.Filter = mat;
}

/// <summary>Chooses the picture and colour of its node's sprite.</summary>
public sealed class SpriteSetting : Component
{
    public string SpriteName
    {
        set => Node.Ensure<Sprite>().SpriteName = value;
    }

    public Color Color
    {
        set => Node.Get<Sprite>()?.Color = value;
    }
}
