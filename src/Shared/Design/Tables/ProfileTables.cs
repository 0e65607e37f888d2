using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="PlayerIcon"/> rows.</summary>
public sealed class PlayerIconData : Table<PlayerIcon>;

/// <summary>The table of <see cref="PlayerIconFrame"/> rows.</summary>
public sealed class PlayerIconFrameData : Table<PlayerIconFrame>;

/// <summary>The table of <see cref="Emoticon"/> rows.</summary>
public sealed class EmoticonData : Table<Emoticon>;

/// <summary>The table of <see cref="UserLevel"/> rows.</summary>
public sealed class UserLevelData : Table<UserLevel>;
