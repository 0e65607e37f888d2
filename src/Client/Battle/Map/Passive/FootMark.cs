namespace Brimzel.Map;

/// <summary>
/// A fading footprint, or a ring that widens on water. The worse a hero is hurt, the redder it is and the longer it lasts.
/// </summary>
public sealed class FootMark : Tween
{
    const float Height = 0.01f;

    /// <summary>How much of white a ring has: blood thins in water.</summary>
    const float Thinning = 0.55f;
    const float RingAlpha = 0.6f;
    const float RingGrowth = 2.4f;

    public Renderer[] marks = [];
    public Renderer ring = null!;

    Color color;

    public void Play(BattleHero hero)
    {
        var factors = FactorREFData.Instance.data;
        var band = 0;
        while (band < factors.FootMarkDivHp.Length && factors.FootMarkDivHp[band] > hero.SyncInfo.HitPoint)
            band++;

        color = Color.FromBytes(factors.FootMarkColorR[band], factors.FootMarkColorG[band], factors.FootMarkColorB[band]);
        Duration = factors.FootMarkDuration[band] * TimeRatio(hero);

        Node.WorldPosition = hero.Node.WorldPosition with { Y = Height };
        Node.Yaw = hero.Node.Yaw;
        ring.Node.Active = BattleMap.Instance?.IsWater(Node.WorldPosition) == true;
        foreach (var mark in marks)
            mark.Node.Active = !ring.Node.Active;

        Node.Active = true;
        Play();
    }

    protected override void Apply(float factor, bool finished)
    {
        if (ring.Node.Active)
        {
            ring.Set(ShaderPropertyToID.Instance.Color, Color.Lerp(color, Color.White, Thinning) with { A = RingAlpha * (1 - factor) });
            ring.Node.Scale = new Vector3(1 + (RingGrowth * factor));
        }
        else
        {
            foreach (var mark in marks)
                mark.Set(ShaderPropertyToID.Instance.Color, color with { A = 1 - factor });
        }

        if (!finished)
            return;

        Stop();
        Node.Active = false;
    }

    static float TimeRatio(BattleHero hero)
    {
        var ratio = hero.DroneValue(eDroneAbility.FootMarkDuration) ?? 1;
        return hero.Stat.FootMarkDuration > 0 ? MathF.Min(ratio, hero.Stat.FootMarkDuration) : ratio;
    }
}
