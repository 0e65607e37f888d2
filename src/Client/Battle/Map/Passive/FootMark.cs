namespace Brimzel.Map;

/// <summary>A fading footprint. The worse a hero is hurt, the redder his prints are and the longer they last.</summary>
public sealed class FootMark : Tween
{
    const float Height = 0.01f;

    public Renderer[] marks = [];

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
        Node.Active = true;
        Play();
    }

    protected override void Apply(float factor, bool finished)
    {
        foreach (var mark in marks)
            mark.Set(ShaderPropertyToID.Instance.Color, color with { A = 1 - factor });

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
