using System.Diagnostics.CodeAnalysis;
using MessagePack;
using Shared;

namespace Tolvan;

/// <summary>Anything that stands in a zone of a battle map: a character, a fixture or something dropped or fired.</summary>
[WireUnion, MessagePackObject]
[SuppressMessage("Usage", "MsgPack005", Justification = WireUnionAttribute.OwnFormatter)]
public abstract class ZoneObject : IUnionMember
{
    int IUnionMember.UnionKey => (int)GetZOType();

    public abstract eZoneObjectType GetZOType();
}
