using Tolvan;

// The invitations to rooms, sent and received.
public partial class FriendsModel
{
    public Signal ChangeSendInviteInfos { get; } = new();

    /// <summary>The invitations that wait for an answer.</summary>
    public List<InviteInfo> sendInviteInfos { get; } = [];

    /// <summary>The invitation that the player is to answer.</summary>
    public InviteInfo? receiveInviteInfo { get; set; }

    /// <summary>A friend has invited the player.</summary>
    public static Signal<InviteInfo> InviteReceived { get; } = new();

    /// <summary>The shown invitation has been refused or holds no longer, and is to go.</summary>
    public static Signal InviteRejected { get; } = new();

    /// <summary>Something begins from which the player must not be called away; a shown invitation is refused.</summary>
    public static Signal PlayerOccupied { get; } = new();

    public void AddInviteReceive(InviteInfo invite) => InviteReceived.Raise(invite);

    public void SendInviteRoomRes(long friendPlayerId, eResInviteResult result) =>
        ChattingServerManager.Instance?.SendCommand(friendPlayerId, ChatProtocolType.InviteRoomRes, new InviteRoomRes(result));

    public void RejectionInvite(long friendPlayerId, eResInviteResult result)
    {
        SendInviteRoomRes(friendPlayerId, result);
        DropInvite();
    }

    /// <summary>The friend comes to the player, and so has left the room to which they were invited.</summary>
    public void DropInviteOf(long friendPlayerId)
    {
        if (receiveInviteInfo?.friendGameInfo?.FriendPlayerId == friendPlayerId)
            DropInvite();
    }

    /// <summary>Those who can be invited come first.</summary>
    public void SortByPresence() => gameFriendInfoList.SortStably(friend => DistanceOf(friend.friendGameInfo.ConnectionType));

    public void RemoveSendInvite(long playerId)
    {
        if (sendInviteInfos.RemoveAll(invite => invite.friendGameInfo?.FriendPlayerId == playerId) > 0)
            ChangeSendInviteInfos.Raise();
    }

    void DropInvite()
    {
        receiveInviteInfo = null;
        InviteRejected.Raise();
    }

    /// <summary>An invitation to a room, sent or received.</summary>
    public sealed class InviteInfo
    {
        public eInviteType inviteType;
        public string? battleCode;

        /// <summary>When a received invitation arrived, or when a sent one lapses.</summary>
        public DateTime receiveTime;

        /// <summary>The other player.</summary>
        public FriendGameInfo? friendGameInfo;
    }
}
