namespace Brimzel.Character;

/// <summary>The thrown blade of the legend sword, which its hero follows.</summary>
public sealed class SwordLegendProjectile : BurstingProjectile
{
    public override void End()
    {
        base.End();
        if (Owner is Hero { IsLive: true, SpecialSkill: SwordLegend skill })
            skill.ProjectileEnd(Node.WorldPosition);
    }
}
