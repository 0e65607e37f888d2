namespace Engine;

/// <summary>What a camera does with the picture that lower cameras left.</summary>
public enum CameraClear
{
    /// <summary>Covers it with the sky of the map.</summary>
    Sky,

    /// <summary>Covers it with <see cref="Camera.Background"/>.</summary>
    Color,

    /// <summary>Draws over it, whatever its depth.</summary>
    Depth,
}

/// <summary>Looks along its node's forward axis and draws the layers it takes in, over the whole window.</summary>
public sealed class Camera : Component
{
    static readonly List<Camera> Shown = [];

    static Camera() => Game.OnReset(Shown.Clear);

    /// <summary>The shown camera marked <see cref="IsMain"/>, else the one that draws first; null when none is shown.</summary>
    public static Camera? Main => Shown.Find(static camera => camera.IsMain) ?? (Shown.Count > 0 ? Shown[0] : null);

    /// <summary>The shown cameras, in the order in which they draw.</summary>
    public static IReadOnlyList<Camera> All => Shown;

    internal static bool HasBloom => Shown.Exists(static camera => camera.Bloom);

    internal static bool HasFilter => Shown.Exists(static camera => camera.Filter is not null);

    public bool IsMain { get; set; }

    /// <summary>The opening from top to bottom, in degrees.</summary>
    public float Fov { get; set; } = 34;

    /// <summary>Half the height that a flat camera takes in; 0 makes it a perspective one.</summary>
    public float FlatSize { get; set; }

    public float Near { get; set; } = .5f;

    public float Far { get; set; } = 150;

    /// <summary>Higher ones draw later.</summary>
    public float Order
    {
        get;
        set
        {
            field = value;
            if (Shown.Remove(this))
                TakePlace();
        }
    }

    /// <summary>A bit for each layer that is drawn. What is not drawn casts no shadow either.</summary>
    public int Layers { get; set; } = ~0;

    public CameraClear Clear { get; set; }

    public Color Background { get; set; } = Color.Black;

    /// <summary>Lets bright things shine beyond their edges, at the highest quality only.</summary>
    public bool Bloom { get; set; }

    /// <summary>A material of <see cref="Shading.Haze"/> that is run over the finished picture with its depth.</summary>
    public Material? Filter { get; set; }

    Lens Lens => LensFor((float)Screen.Width / Screen.Height);

    /// <summary>The first shown camera that draws a layer, the main one before all others.</summary>
    public static Camera? ForLayer(int layer)
    {
        if (Main is { } main && main.Draws(layer))
            return main;

        foreach (var camera in Shown)
        {
            if (camera.Draws(layer))
                return camera;
        }

        return null;
    }

    public bool Draws(int layer) => (Layers >> layer & 1) != 0;

    /// <summary>Takes over another camera's opening, range, order, layers and clearing.</summary>
    public void CopyFrom(Camera other)
    {
        (Fov, FlatSize, Near, Far) = (other.Fov, other.FlatSize, other.Near, other.Far);
        (Order, Layers, Clear, Background) = (other.Order, other.Layers, other.Clear, other.Background);
    }

    /// <summary>Places the node to look at a point: from +z at yaw 0, and down by the pitch; degrees as art is written.</summary>
    public void Orbit(Vector3 target, float yaw, float pitch, float distance)
    {
        Node.WorldRotation = Lens.Facing(yaw, pitch);
        Node.WorldPosition = target - Node.Forward * distance;
    }

    /// <summary>x and y from 0 to 1, from the lower left; z is the distance in front of the camera, negative behind it.</summary>
    public Vector3 ToViewport(Vector3 world) => Lens.ToViewport(world);

    public Vector3 FromViewport(Vector3 point) => Lens.FromViewport(point);

    /// <summary>x and y in pixels from the lower left; z as in <see cref="ToViewport"/>.</summary>
    public Vector3 ToScreen(Vector3 world) => ToViewport(world) * new Vector3(Screen.Width, Screen.Height, 1);

    /// <summary>x and y in the units of widgets; z as in <see cref="ToViewport"/>.</summary>
    public Vector3 ToUi(Vector3 world)
    {
        var point = ToScreen(world);
        return new Vector3(Ui.ToUnits(point.XY()), point.Z);
    }

    /// <summary>The point at a pixel that lies z in front of the camera.</summary>
    public Vector3 FromScreen(Vector3 point) => FromViewport(point / new Vector3(Screen.Width, Screen.Height, 1));

    /// <summary>The ray through a pixel, from the near plane on.</summary>
    public Ray FromScreen(Vector2 pixel) => Lens.RayThrough(pixel / new Vector2(Screen.Width, Screen.Height));

    /// <summary>Draws what it sees into a new texture, shown or not; an empty one on the null device.</summary>
    public Texture Photograph(int width, int height) =>
        Photo.Take(width, height, target => WorldRenderer.Draw(this, target, isStill: true));

    internal Lens LensFor(float aspect) =>
        new(Node.WorldPosition, Node.WorldRotation, Fov, aspect, Near, Far) { FlatSize = FlatSize };

    protected override void OnShow() => TakePlace();

    protected override void OnHide() => Shown.Remove(this);

    void TakePlace()
    {
        var index = Shown.Count;
        while (index > 0 && Shown[index - 1].Order > Order)
            index--;

        Shown.Insert(index, this);
    }
}
