using Brimzel.Design;
using Shared;

/// <summary>The table of <see cref="Sound"/> rows.</summary>
public sealed class SoundData : Table<Sound>;
