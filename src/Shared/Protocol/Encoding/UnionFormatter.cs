/*
 * Wraps a message in an array of two, key and body, so that the reader knows which class to build.
 * The constructor makes one Member for each concrete class below TBase in its assembly; writing
 * looks it up by runtime class, reading by key. The Member then passes the body to the resolver's
 * formatter for that class.
 */
using System.Buffers.Binary;
using System.Collections.Frozen;
using MessagePack;
using MessagePack.Formatters;

namespace Shared;

/// <summary>Writes and reads the classes derived from <typeparamref name="TBase"/> as a pair of key and body.</summary>
/// <remarks>The library's own unions shorten the key, where the servers expect all five bytes of it.</remarks>
[ExcludeFormatterFromSourceGeneratedResolver]
sealed class UnionFormatter<TBase> : IMessagePackFormatter<TBase?> where TBase : class, IUnionMember
{
    /// <summary>
    /// One type code and four big-endian bytes: key 601 becomes D2 00 00 02 59.
    /// </summary>
    const int KeyLength = 5;

    readonly FrozenDictionary<Type, Member> byClass;
    readonly FrozenDictionary<int, Member> byKey;

    public UnionFormatter()
    {
        var members = typeof(TBase).Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(TBase)))
            .ToDictionary(type => type, Member.Of);

        byClass = members.ToFrozenDictionary();
        // Throws if two classes share a key, as two without an id of their name would.
        byKey = members.Values.ToDictionary(member => member.Key).ToFrozenDictionary();
    }

    public void Serialize(ref MessagePackWriter writer, TBase? value, MessagePackSerializerOptions options)
    {
        // Only the exact runtime class counts; one that the constructor did not find is written as
        // nil, without an error.
        if (value is null || !byClass.TryGetValue(value.GetType(), out var member))
        {
            writer.WriteNil();
            return;
        }

        writer.WriteArrayHeader(2);

        // Written by hand, because the writer's own Write would pick the shortest form.
        var key = writer.GetSpan(KeyLength);
        key[0] = MessagePackCode.Int32;
        BinaryPrimitives.WriteInt32BigEndian(key[1..], member.Key);
        writer.Advance(KeyLength);

        member.Write(ref writer, value, options);
    }

    public TBase? Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        if (reader.TryReadNil())
            return null;

        if (reader.ReadArrayHeader() != 2)
            throw new InvalidOperationException($"Invalid Union data was detected. Type:global::{typeof(TBase).FullName}");

        // Throws when the nesting exceeds the limit in the options; otherwise it raises
        // reader.Depth, which must be lowered again below.
        options.Security.DepthStep(ref reader);

        TBase? value = null;
        // The body of an unknown key is skipped, so the reader still ends behind the pair and the
        // result is null.
        if (byKey.TryGetValue(reader.ReadInt32(), out var member))
            value = member.Read(ref reader, options);
        else
            reader.Skip();

        reader.Depth--;
        return value;
    }

    abstract class Member
    {
        public int Key { get; private set; }

        public static Member Of(Type type)
        {
            var member = (Member)Activator.CreateInstance(typeof(Member<>).MakeGenericType(typeof(TBase), type))!;
            // The key comes from a fresh object, so changing ProtocolId on a message later does
            // not alter the key it is sent under.
            member.Key = ((TBase)Activator.CreateInstance(type)!).UnionKey;
            return member;
        }

        public abstract void Write(ref MessagePackWriter writer, TBase value, MessagePackSerializerOptions options);

        public abstract TBase? Read(ref MessagePackReader reader, MessagePackSerializerOptions options);
    }

    sealed class Member<T> : Member where T : TBase
    {
        /// <summary>
        /// The union mark is not inherited, so an unmarked T gets its ordinary formatter here
        /// instead of another union around it.
        /// </summary>
        public override void Write(ref MessagePackWriter writer, TBase value, MessagePackSerializerOptions options) =>
            options.Resolver.GetFormatterWithVerify<T>().Serialize(ref writer, (T)value, options);

        public override TBase? Read(ref MessagePackReader reader, MessagePackSerializerOptions options) =>
            options.Resolver.GetFormatterWithVerify<T>().Deserialize(ref reader, options);
    }
}
