using System.Buffers;
using MessagePack;
using MessagePack.Formatters;
using MessagePack.Resolvers;

namespace Shared;

/// <summary>Turns messages, records and design tables into MessagePack and back, on any thread.</summary>
/// <remarks>A message always travels inside its union, whether the caller holds it as its base or as its own class.</remarks>
public static class Codec
{
    /// <summary>Deeper input is refused, before it can overflow the stack.</summary>
    public const int MaxDepth = 500;

    internal static readonly MessagePackSerializerOptions Options = MessagePackSerializerOptions.Standard
        .WithResolver(WireResolver.Instance)
        .WithSecurity(new WireSecurity(MessagePackSecurity.UntrustedData.WithMaximumObjectGraphDepth(MaxDepth)));

    public static byte[] Encode<T>(T? value) =>
        Root<T>.Union is { } union
            ? MessagePackSerializer.Serialize(union, value, Options)
            : MessagePackSerializer.Serialize(value, Options);

    public static void Encode<T>(IBufferWriter<byte> into, T? value)
    {
        if (Root<T>.Union is { } union)
            MessagePackSerializer.Serialize(union, into, value, Options);
        else
            MessagePackSerializer.Serialize(into, value, Options);
    }

    /// <summary>Reads the first value: null for nil, and for a message that is unknown or of another class.</summary>
    /// <exception cref="MessagePackSerializationException">The bytes are cut off, malformed or nested too deeply.</exception>
    public static T? Decode<T>(ReadOnlyMemory<byte> bytes)
    {
        if (Root<T>.Union is not { } union)
            return MessagePackSerializer.Deserialize<T>(bytes, Options);

        return MessagePackSerializer.Deserialize(union, bytes, Options) is T member ? member : default;
    }

    /// <summary>A deep copy of everything that the value would carry over the wire.</summary>
    public static T Copy<T>(T value) where T : notnull =>
        Decode<T>(Encode(value)) ?? throw new ArgumentException($"{value.GetType()} cannot be encoded.", nameof(value));

    static class Root<T>
    {
        /// <summary>The union to put around a message that is held as its own class; null for all else.</summary>
        public static readonly Type? Union = WireUnionAttribute.Above(typeof(T));
    }

    sealed class WireSecurity(MessagePackSecurity limits) : MessagePackSecurity(limits)
    {
        // There are too few character indexes and teams to fill a bucket, so the maps of every sync are spared the slow hash.
        protected override IEqualityComparer<T> GetHashCollisionResistantEqualityComparer<T>() =>
            typeof(T) == typeof(short) || typeof(T) == typeof(sbyte)
                ? EqualityComparer<T>.Default
                : base.GetHashCollisionResistantEqualityComparer<T>();

        protected override MessagePackSecurity Clone() => new WireSecurity(this);
    }

    sealed class WireResolver : IFormatterResolver
    {
        public static readonly WireResolver Instance = new();

        public IMessagePackFormatter<T>? GetFormatter<T>() => Cache<T>.Formatter;

        static class Cache<T>
        {
            public static readonly IMessagePackFormatter<T>? Formatter = WireUnionAttribute.Marks(typeof(T))
                ? (IMessagePackFormatter<T>?)Activator.CreateInstance(typeof(UnionFormatter<>).MakeGenericType(typeof(T)))
                : StandardResolver.Instance.GetFormatter<T>();
        }
    }
}
