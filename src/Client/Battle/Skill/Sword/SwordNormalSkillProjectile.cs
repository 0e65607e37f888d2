namespace Brimzel.Character;

/// <summary>The wave of the normal sword.</summary>
public sealed class SwordNormalSkillProjectile : PiercingProjectile;
