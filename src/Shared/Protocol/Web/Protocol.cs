using System.Diagnostics.CodeAnalysis;
using MessagePack;
using Shared;
using Tolvan;

namespace TolvanGame;

/// <summary>A request to the web API.</summary>
[WireUnion, MessagePackObject]
[SuppressMessage("Usage", "MsgPack005", Justification = WireUnionAttribute.OwnFormatter)]
public abstract class Protocol : IUnionMember
{
    /// <summary>A decoded request carries whatever id its sender wrote: a server goes by the class instead.</summary>
    [Key(0)] public ProtocolId ProtocolId;

    protected Protocol() => ProtocolId = OwnId;

    /// <summary>The <see cref="EncryptionLevel"/> that this class of request travels under.</summary>
    [IgnoreMember] public byte Encrypted => EncryptionLevel.Of(OwnId);

    int IUnionMember.UnionKey => (int)OwnId;

    ProtocolId OwnId => MessageIds<ProtocolId>.Of(GetType(), "Req");
}

/// <summary>A request that names the class of its answer, so that no caller can expect another.</summary>
[MessagePackObject(SuppressSourceGeneration = true)]
public abstract class Protocol<TAnswer> : Protocol where TAnswer : ProtocolRes;

/// <summary>An answer of the web API, which has the id of its request.</summary>
[WireUnion, MessagePackObject]
[SuppressMessage("Usage", "MsgPack005", Justification = WireUnionAttribute.OwnFormatter)]
public abstract class ProtocolRes : IUnionMember
{
    [Key(0)] public ProtocolId ProtocolId;

    /// <summary>Unless this is OK, the other members of most answers mean nothing.</summary>
    [Key(1)] public Result Result;

    protected ProtocolRes() => ProtocolId = MessageIds<ProtocolId>.Of(GetType(), "Res");

    int IUnionMember.UnionKey => (int)ProtocolId;
}
