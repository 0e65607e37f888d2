/// <summary>An effect that has one look for the own team and another for the enemy.</summary>
public class EffectSystemColorChange : EffectSystem
{
    List<ParticleSystemColorChange>? praticleColorChanges;

    public void SetColor(bool isUseMyTeam)
    {
        foreach (var part in praticleColorChanges ??= ParticleSystemColorChange.Below(Node))
            part.ChangeColor(isUseMyTeam);
    }

    /// <summary>Looks for its coloured parts anew.</summary>
    public void Excute() => praticleColorChanges = ParticleSystemColorChange.Below(Node);
}
