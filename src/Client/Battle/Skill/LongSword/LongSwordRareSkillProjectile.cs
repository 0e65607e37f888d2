namespace Brimzel.Character;

/// <summary>The wave of the rare long sword.</summary>
public sealed class LongSwordRareSkillProjectile : PiercingProjectile;
