using System.Collections.Concurrent;

namespace Shared;

/// <summary>Gives each message the id that is named like its class.</summary>
static class MessageIds<TId> where TId : struct, Enum
{
    static readonly ConcurrentDictionary<Type, TId> Known = new();

    /// <param name="ending">What the class's name has beyond the id's name.</param>
    public static TId Of(Type message, string ending = "") => Known.GetOrAdd(message, Find, ending);

    static TId Find(Type message, string ending) =>
        message.Name.EndsWith(ending, StringComparison.Ordinal) && Enum.TryParse(message.Name[..^ending.Length], out TId id)
            ? id
            : default;
}
