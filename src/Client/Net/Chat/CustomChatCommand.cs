/// <summary>What one player's client can tell another's.</summary>
public enum ChatProtocolType
{
    None = -1,
    GameFriendAskReq = 1,
    GameFriendAskRes = 2,
    InviteRoomReq = 3,
    InviteRoomRes = 4,
}

/// <summary>The answers to an invitation.</summary>
public enum eResInviteResult
{
    No = 0,
    Yes = 1,
    Busy = 2,
}

/// <summary>An invitation to the room with that code.</summary>
public sealed record InviteRoomReq(eInviteType inviteType, string? inviteEnterRoomBattleCode);

/// <summary>What the invited player says.</summary>
public sealed record InviteRoomRes(eResInviteResult result);

/// <summary>A command from client to client, which travels as the text of a chat message.</summary>
public sealed record CustomChatCommand(ChatProtocolType protocolType, CustomChatCommand.Payload? serializeObj = null)
{
    /// <summary>All that a command can carry. The sender names no class, so he cannot have one built.</summary>
    public sealed record Payload(bool IsAccepted = false, InviteRoomReq? Invitation = null, InviteRoomRes? Reply = null);
}
