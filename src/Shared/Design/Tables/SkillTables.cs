using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="SkillSet"/> rows.</summary>
public sealed class SkillSetData : Table<SkillSet>;

/// <summary>The table of <see cref="Skill"/> rows.</summary>
public sealed class SkillData : Table<Skill>;

/// <summary>The table of <see cref="HitReference"/> rows.</summary>
public sealed class HitReferenceData : Table<HitReference>;

/// <summary>The table of <see cref="Projectile"/> rows.</summary>
public sealed class ProjectileData : Table<Projectile>;
