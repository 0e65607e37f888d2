using Shared;

namespace G.MessagePack;

/// <summary>Reads the file of a design table, which is one plain MessagePack value.</summary>
public static class DataLoader
{
    /// <summary>Null for a file that holds nil.</summary>
    public static T? Load<T>(byte[] bytes) => Codec.Decode<T>(bytes);
}
