/*
 * Numbers the chat messages for the wire: MessageIds finds an entry by the class's name, and
 * UnionFormatter writes its value as the key.
 */
namespace TolvanChat;

/// <summary>The number of a chat message.</summary>
public enum ProtocolId : ushort
{
    /// <summary>
    /// A class without an entry of its name gets this value.
    /// </summary>
    None = 0,

    Alive = 101,
    ReqError = 102,
    AuthQ = 103,
    AuthA = 104,

    EchoQ = 201,
    EchoA = 202,
    Ping = 203,
    Pong = 204,

    ChannelEnterQ = 301,
    ChannelEnterA = 302,
    ChannelLeaveQ = 303,
    ChannelLeaveA = 304,

    ChatRecvOptionQ = 501,

    ChatToUserQ = 601,
    ChatToUser = 602,

    ChatToAllQ = 701,
    ChatToAll = 702,

    ChatToChannelQ = 801,
    ChatToChannel = 802,

    MsgToUserQ = 901,
    MsgToUser = 902,

    BroadcastEquipTpGet = 1001,
    BroadcastEquipAwakening = 1002,
}
