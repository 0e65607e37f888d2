namespace Brimzel.Character;

/// <summary>Has the server raise an obstacle at the aimed point.</summary>
public sealed class HammerNormal : FiringSkill;
