using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="TrainingConstants"/> rows.</summary>
public sealed class TrainingConstantsData : Table<TrainingConstants>;

/// <summary>The table of <see cref="TrainingCourse"/> rows.</summary>
public sealed class TrainingCourseData : Table<TrainingCourse>;

/// <summary>The table of <see cref="Awakening"/> rows.</summary>
public sealed class AwakeningData : Table<Awakening>;

/// <summary>The table of <see cref="AwakeningAbility"/> rows.</summary>
public sealed class AwakeningAbilityData : Table<AwakeningAbility>;

/// <summary>The table of <see cref="UserLevelExpReference"/> rows.</summary>
public sealed class UserLevelExpReferenceData : Table<UserLevelExpReference>;
