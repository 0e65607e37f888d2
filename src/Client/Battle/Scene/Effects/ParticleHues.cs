namespace Client;

/// <summary>Recolours particles without changing how bright or how pale they are.</summary>
static class ParticleHues
{
    public static void TakeHueOf(this Particles particles, Color color)
    {
        var (_, saturation, value) = particles.StartColor.ToHsv();
        particles.StartColor = Color.FromHsv(color.ToHsv().Hue, saturation, value).WithAlpha(particles.StartColor.A);
    }
}
