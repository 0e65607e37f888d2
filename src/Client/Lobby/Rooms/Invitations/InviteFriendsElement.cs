/*
 * Draws one friend's row in the invite popup and passes a tap on to it. The popup binds a row
 * through Set, and every redraw derives the whole row from the friend's connection state, the
 * members of the room and the shared list of sent invitations. While an invitation is pending, the
 * row schedules its own expiry, which takes the entry out of that list and draws the row again.
 */
using Tolvan;
using static FriendsModel;
using static GameTextTag;

/// <summary>A friend who can be asked into the room.</summary>
public sealed class InviteFriendsElement : Component
{
    public UserIconInfo userIcon = null!;
    public Label nickname = null!;
    public Sprite division = null!;
    public Label connectState = null!;
    public Node disconnectedFrame = null!;
    public Button inviteButton = null!;

    GameFriendInfo _info = null!;
    InviteFriendsPopup _inviteFriendsPopup = null!;

    public long Friend => _info.PlayerId;

    static List<InviteInfo> Sent => ModelCenter.Friends.sendInviteInfos;

    public void Set(InviteFriendsPopup inviteFriendsPopup, GameFriendInfo info)
    {
        (_inviteFriendsPopup, _info) = (inviteFriendsPopup, info);
        UpdateUI();
    }

    public void OnClickInviteButton()
    {
        if (_info.friendGameInfo.ConnectionType == ePlayerConnectionType.Chat)
            _inviteFriendsPopup.OnInvite(_info);
    }

    /// <summary>The invitation has lapsed without an answer.</summary>
    public void RemoveSendInfos()
    {
        Sent.RemoveAll(IsToThisFriend);
        UpdateUI();
    }

    /// <summary>
    /// Only the timer goes when the row is hidden. The entry stays in the shared list, and the next
    /// Set weighs its deadline afresh.
    /// </summary>
    protected override void OnHide() => Cancel(RemoveSendInfos);

    /// <summary>
    /// An invitation without friendGameInfo compares null with the id and so matches nobody.
    /// </summary>
    bool IsToThisFriend(InviteInfo invite) => invite.friendGameInfo?.FriendPlayerId == _info.PlayerId;

    void UpdateUI()
    {
        // RemoveSendInfos reads _info when it fires, so a timer left from an earlier draw could
        // remove the invitation of a friend bound to this row since.
        Cancel(RemoveSendInfos);
        var (badge, place) = (_info.friendGameInfo.PlayerIconInfo ?? new(), _info.friendGameInfo.ConnectionType);
        userIcon.Set(badge);
        nickname.Text = badge.Nickname ?? "";
        division.SpriteName = LeagueStanding.EmblemOf(badge.League);

        var isHere = _inviteFriendsPopup.IsInRoom(_info.PlayerId);
        connectState.Text = GameTextManager.GetText(isHere ? participating_text : place switch
        {
            ePlayerConnectionType.Battle => friend_state_battle,
            ePlayerConnectionType.Chat => friend_state_lobby,
            _ => offline_text,
        });
        connectState.Color = isHere ? Color.Green : Color.White;
        disconnectedFrame.Active = place == ePlayerConnectionType.NoConnect;

        // Shown also to a friend who has come in, until the invitation lapses.
        var secondsLeft = Sent.Find(IsToThisFriend) is { } sent ? (sent.receiveTime - GameConfig.NowTime).TotalSeconds : 0;
        // receiveTime holds the moment of expiry, so an entry past it gives a negative number and
        // counts as not waiting.
        var isWaiting = secondsLeft > 0;
        inviteButton.Node.Active = isWaiting || (!isHere && place == ePlayerConnectionType.Chat);
        inviteButton.Usable = !isWaiting;
        inviteButton.Text = GameTextManager.GetText(isWaiting ? requested_text : friend_invite_send);
        // The added second lets the deadline pass first: with 12.4 seconds left, the removal runs
        // after 13.4.
        if (isWaiting)
            After((float)secondsLeft + 1, RemoveSendInfos);
    }
}
