using System.Diagnostics.CodeAnalysis;
using MessagePack;
using Shared;

namespace TolvanChat;

/// <summary>A message between a client and the chat server.</summary>
/// <remarks>A name that ends in Q is a client's request and one that ends in A its answer; the server sends the rest.</remarks>
[WireUnion, MessagePackObject]
[SuppressMessage("Usage", "MsgPack005", Justification = WireUnionAttribute.OwnFormatter)]
public abstract class Protocol : IUnionMember
{
    /// <summary>A decoded message carries whatever id its sender wrote: a server goes by the class instead.</summary>
    [Key(0)] public ProtocolId ProtocolId;

    protected Protocol() => ProtocolId = MessageIds<ProtocolId>.Of(GetType());

    int IUnionMember.UnionKey => (int)ProtocolId;
}
