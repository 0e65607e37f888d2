namespace Engine;

/// <summary>
/// The ground, props, lamps and light of a map, about the world's origin wherever its node is. A camera that draws its layer
/// sees everything in its light. Its meshes are built when it is first drawn, so never on the null device.
/// </summary>
public sealed class Scenery : Component
{
    /// <summary>The <see cref="FogDensity"/> at which the fog lies where the map's text says.</summary>
    public const float UsualFogDensity = .03f;

    static readonly List<Scenery> Shown = [];

    double shownAt;

    static Scenery() => Game.OnReset(Shown.Clear);

    /// <summary>Sets <see cref="Plan"/> by its name in <c>content/maps</c>.</summary>
    public string Map
    {
        get;
        set
        {
            field = value;
            Plan = value == "" ? null : Assets.Load<MapPlan>(value);
        }
    } = "";

    public MapPlan? Plan { get; set; }

    /// <summary>Half of it lets one see twice as far.</summary>
    public float FogDensity { get; set; } = UsualFogDensity;

    /// <summary>The map lies in the dark beyond a circle of this radius; as built, nowhere.</summary>
    public float DuskRadius { get; set; } = float.MaxValue;

    public Vector3 DuskMiddle { get; set; }

    internal MapCell[] Cells => Plan!.Cells;

    /// <summary>Builds the meshes now, behind a loading screen, instead of in the first frame that shows them.</summary>
    public void Prepare() => Plan?.Prepare();

    /// <summary>The one shown last among those on any of these layers.</summary>
    internal static Scenery? On(int layers)
    {
        for (var i = Shown.Count - 1; i >= 0; i--)
        {
            if (Shown[i].Plan is not null && (layers >> Shown[i].Node.Layer & 1) != 0)
                return Shown[i];
        }

        return null;
    }

    internal void EmitEffects(FlatBatch batch)
    {
        foreach (var effect in Plan!.Effects)
        {
            var place = Matrix4x4.CreateScale(effect.Size) * Matrix4x4.CreateRotationY(effect.Yaw * Maths.ToRadians);
            place.Translation = effect.Place;

            // Each is at another moment, or all ripples of a lake would break at once.
            var moment = Time.Now - shownAt + MathF.Abs(effect.Place.X + 3 * effect.Place.Z);
            LayerShape.Emit(batch, effect.Recipe, place, effect.Colour, (float)moment);
        }
    }

    protected override void OnShow()
    {
        Shown.Add(this);
        shownAt = Time.Now;
    }

    protected override void OnHide() => Shown.Remove(this);

    /// <summary>Whoever remembers something of a destroyed scene holds all its nodes, but not the meshes of its map.</summary>
    protected override void OnDestroy() => Plan = null;
}
