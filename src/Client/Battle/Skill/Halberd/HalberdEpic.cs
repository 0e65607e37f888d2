namespace Brimzel.Character;

/// <summary>One wide sweep.</summary>
public sealed class HalberdEpic : SectorSkill;
