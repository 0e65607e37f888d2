namespace Brimzel.Character;

/// <summary>Hurls something that bursts.</summary>
public sealed class GiantHammerLegend : FiringSkill;
