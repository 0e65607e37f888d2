/// <summary>Gives the particles on its node the hue of the own team, which is their own, or that of the enemy.</summary>
public sealed class ParticleSystemColorChange : Component
{
    public Color changeColor = Color.Red;

    Particles myParticle = null!;
    Color defaultColor;
    bool isDefault;
    bool isStarted;

    public static List<ParticleSystemColorChange> Below(Node node) =>
        node.All<ParticleSystemColorChange>().FindAll(static part => part.Enabled);

    public void ChangeColor(bool isDefalt)
    {
        isDefault = isDefalt;
        if (isStarted)
            myParticle.TakeHueOf(isDefault ? defaultColor : changeColor);
    }

    protected override void OnCreate()
    {
        myParticle = Node.Get<Particles>() ?? throw new InvalidOperationException($"{Node} has no particles to colour.");
        defaultColor = myParticle.StartColor;
    }

    protected override void OnStart()
    {
        isStarted = true;
        ChangeColor(isDefault);
    }
}
