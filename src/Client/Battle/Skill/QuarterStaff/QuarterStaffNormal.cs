namespace Brimzel.Character;

/// <summary>Strikes all around, and leaves a ring that keeps enemies out.</summary>
public sealed class QuarterStaffNormal : CircleSkill;
