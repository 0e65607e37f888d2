namespace Engine;

/// <summary>Draws a mesh at its node, for the cameras that take in its layer. A mesh with bones follows the skeleton above.</summary>
public class Renderer : Component
{
    readonly PropertyValues own = new();
    WorldWidget? host;
    int hostVersion = -1;

    static Renderer() => Game.OnReset(AllShown.Clear);

    public Mesh? Mesh { get; set; }

    /// <summary>Null is a plain lit one.</summary>
    public Material? Material { get; set; }

    /// <summary>Sets <see cref="Mesh"/> from a <see cref="MeshOrder"/> in words, or <c>square</c>: how a prefab names it.</summary>
    public string Model
    {
        get;
        set
        {
            field = value;
            Mesh = value switch
            {
                "" => null,
                "square" => Mesh.Square,
                _ => Mesh.Of(value),
            };
        }
    } = "";

    public bool CastsShadow { get; set; } = true;

    /// <summary>Nobody's silhouette shows through it.</summary>
    public bool Conceals { get; set; }

    /// <summary>It is seen through whatever hides it, and among others. For one body of a view, which has a hidden colour, too.</summary>
    public bool StandsOut { get; set; }

    /// <summary>Those that are enabled on a shown node, in the order in which they appeared.</summary>
    internal static List<Renderer> AllShown { get; } = [];

    internal Shading Shading => Material?.Shading ?? Shading.Lit;

    /// <summary>The widget that draws it, if it is not part of the world.</summary>
    internal WorldWidget? Host
    {
        get
        {
            if (hostVersion != Node.TreeVersion)
                (host, hostVersion) = (Node.Up<WorldWidget>(), Node.TreeVersion);

            return host;
        }
    }

    /// <summary>Where the mesh's bones stood when it was last prepared for drawing.</summary>
    internal MeshPose Pose => field ??= new MeshPose();

    /// <summary>Sets a value of this renderer alone, over its material's. It stays when the material is exchanged.</summary>
    public void Set(int property, float value) => own.Set(property, value);

    public void Set(int property, Vector4 value) => own.Set(property, value);

    public void Set(int property, Texture? value) => own.Set(property, value);

    public void Set(string property, float value) => own.Set(ShaderProperty.Id(property), value);

    public void Set(string property, Vector4 value) => own.Set(ShaderProperty.Id(property), value);

    /// <summary>Forgets the values that were set here, so that the material's hold again.</summary>
    public void ClearValues() => own.Clear();

    public float GetFloat(int property, float fallback = 0) => Find(property)?.Numbers.X ?? fallback;

    public Vector4 GetVector(int property, Vector4 fallback = default) => Find(property)?.Numbers ?? fallback;

    public Texture? GetTexture(int property) => Find(property)?.Texture;

    /// <summary>For kinds without a mesh: adds this frame's flat-coloured triangles.</summary>
    /// <param name="place">From its own space to the world.</param>
    /// <param name="toView">From the world to the space that is being drawn.</param>
    internal virtual void Emit(FlatBatch batch, in Matrix4x4 place, in Matrix4x4 toView)
    {
    }

    protected override void OnShow() => AllShown.Add(this);

    protected override void OnHide() => AllShown.Remove(this);

    PropertyValues.Entry? Find(int property) =>
        own.Find(property) ?? Material?.Values.Find(property) ?? ShaderProperty.Globals.Find(property);
}
