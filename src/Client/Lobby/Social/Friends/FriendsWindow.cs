using Tolvan;

/// <summary>The player's friends, those who ask to be, and those met in battle; and the link that brings others along.</summary>
public sealed class FriendsWindow : LobbyPopup
{
    const string InvitationPage = "invite/friend";

    public GameFriendsController gameFriendsPage = null!;
    public GameFriendsAskController gameFriendsAskPage = null!;

    /// <summary>Each visit fetches the lists afresh.</summary>
    public override void OpenReady(Action<bool>? onFinished, params object[] args)
    {
        gameFriendsPage.ExpectNews();
        gameFriendsAskPage.ExpectNews();
        base.OpenReady(onFinished, args);
    }

    public void OnClickSendFriendButton()
    {
        if (ModelCenter.Friends.RequireFreePlace())
            RoomInvitation.Share(InvitationPage, LongStrConverter.LongToComStrD(ModelCenter.Player.PlayerId), GameTextTag.friend_share_message);
    }
}
