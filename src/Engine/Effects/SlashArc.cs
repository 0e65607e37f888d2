namespace Engine;

/// <summary>The bright arc behind a blade. It sits on a weapon's node and draws the path of the weapon while that is armed.</summary>
public sealed class SlashArc : Renderer
{
    /// <summary>How much of the path is drawn.</summary>
    const float Seconds = .15f;

    /// <summary>How long it takes to fade after the blow.</summary>
    const float FadeSeconds = .2f;

    const int Steps = 20;

    /// <summary>As far as the blow itself reaches past the weapon, in metres.</summary>
    const float BeyondTip = .25f;

    /// <summary>The share of what lies behind that it hides.</summary>
    const float Cover = .8f;

    /// <summary>How far the weapon's own light leaps over the white edge, by rarity: not at all, as a line, then as teeth.</summary>
    static readonly float[] Flares = [0, 0, .09f, .28f, .5f];

    readonly record struct Sample(float Time, Vector3 Grip, Quaternion Turn);

    readonly List<Sample> path = [];
    Vector3 light;
    float clock;

    /// <summary>Sets <see cref="Stretch"/> and <see cref="Tier"/> from the weapon of that name.</summary>
    public string Weapon
    {
        get;
        set
        {
            field = value;
            Stretch = Engine.Model.Load(value)?.Armed ?? Stretch;
            Tier = MeshOrder.Parse(value).Style.Tier;
        }
    } = "";

    /// <summary>The weapon's rarity, from 1 to 5.</summary>
    public int Tier
    {
        get;
        set => (field, light) = (value, Palette.Find($"gem{value}").Shown);
    } = ModelStyle.LowestTier;

    public ArmedStretch Stretch { get; set; } = new(.15f, 1);

    /// <summary>On from the beginning of a blow to its end. The team's colour is the property <c>_Color</c>.</summary>
    public bool Armed
    {
        get;
        set
        {
            if (value && !field)
                path.Clear();

            field = value;
        }
    }

    internal override void Emit(FlatBatch batch, in Matrix4x4 place, in Matrix4x4 toView)
    {
        if (path.Count < 2 || clock - path[^1].Time >= FadeSeconds)
            return;

        var team = GetVector(ShaderProperty.Color, Vector4.One).AsVector3();
        var (newest, fade) = (path[^1].Time, 1 - (clock - path[^1].Time) / FadeSeconds);
        var oldest = MathF.Max(path[0].Time, newest - Seconds * fade);
        var (length, tip, flare) = (place.Y.Length(), Stretch.To + BeyondTip, Flares[Tier - 1]);

        Span<FlatVertex> before = stackalloc FlatVertex[6];
        Span<FlatVertex> now = stackalloc FlatVertex[6];
        for (var step = 0; step <= Steps; step++)
        {
            var share = (float)step / Steps;
            var (grip, blade) = At(float.Lerp(oldest, newest, share));
            var outer = Vector3.Transform(grip + blade * tip * length, toView);
            var inward = Vector3.TransformNormal(blade * (Stretch.From - tip) * length * MathF.Sqrt(share), toView);
            var leap = Vector3.TransformNormal(blade * flare * length * share * (step % 2 == 0 ? .3f : 1), toView);
            var opacity = MathF.Sqrt(share) * fade;

            now[0] = new FlatVertex(outer + leap, light, opacity);
            now[1] = new FlatVertex(outer, light, opacity);
            now[2] = new FlatVertex(outer, Vector3.One, opacity, Cover);
            now[3] = new FlatVertex(outer + inward * .13f, Vector3.One, opacity, Cover);
            now[4] = new FlatVertex(outer + inward * .17f, team, opacity * .9f, Cover);
            now[5] = new FlatVertex(outer + inward, team, opacity * .1f, Cover);
            for (var band = flare > 0 ? 1 : 3; step > 0 && band < now.Length; band++)
                batch.Quad(before[band - 1], before[band], now[band], now[band - 1]);

            now.CopyTo(before);
        }
    }

    protected override void OnHide()
    {
        base.OnHide();
        Armed = false;
        path.Clear();
    }

    protected override void LateFrame()
    {
        clock += Time.Delta;
        if (!Armed || Time.Delta == 0)
            return;

        path.Add(new Sample(clock, Node.WorldPosition, Node.WorldRotation));
        while (path.Count > 2 && path[1].Time <= clock - Seconds)
            path.RemoveAt(0);
    }

    /// <summary>Between two frames the blade is taken to have turned evenly, which keeps the arc round at any frame rate.</summary>
    (Vector3 Grip, Vector3 Blade) At(float time)
    {
        var next = 1;
        while (next < path.Count - 1 && path[next].Time < time)
            next++;

        var (from, to) = (path[next - 1], path[next]);
        var share = (time - from.Time) / (to.Time - from.Time);
        return (Vector3.Lerp(from.Grip, to.Grip, share), Vector3.UnitY.Turned(Quaternion.Slerp(from.Turn, to.Turn, share)));
    }
}
