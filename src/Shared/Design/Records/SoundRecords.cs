using MessagePack;
using Shared;

namespace Brimzel.Design;

/// <summary>A sound or a piece of music, found by its key.</summary>
[MessagePackObject]
public sealed class Sound : IRow
{
    [Key(0)] public int Id { get; set; }

    /// <summary>An <see cref="eSoundType"/>.</summary>
    [Key(1)] public int Type { get; set; }
    [Key(2)] public string Desc { get; set; } = "";
    [Key(3)] public string Key { get; set; } = "";
    [Key(4)] public string ResourceName { get; set; } = "";
}
