// The links that bring a player into the game: to a friend, a coupon, a friend room or a party.
public sealed partial class LobbySceneUIController
{
    /// <summary>
    /// A link of each kind is looked for in turn, and each check does nothing when the receiver
    /// holds none of its kind, so one call can follow more than one link.
    /// </summary>
    public void CheckDynamicLink()
    {
        CheckURLInviteFriend();
        CheckURLCoupon();
        CheckURLTogetherPlay();
        CheckURLInviteTeamMatch();
    }

    static void CheckURLInviteFriend()
    {
        if (!DynamicLinkReceiver.Instance.CheckInviteFriendScheme(out var code))
            return;

        // The link carries the player id as text in the converter's form; the friend request goes
        // out only if the friends model accepts the decoded id.
        var playerId = Tolvan.LongStrConverter.ComStrToLong(code);
        if (ModelCenter.Friends.ValidationRequestFriend(playerId))
            ModelCenter.Friends.RequestFriendGameLinkAdd(playerId, null);
    }

    static void CheckURLInviteTeamMatch()
    {
        // The link is tested first, so a refusal is shown only to a player who did follow one. An
        // empty code still counts as a link and ends in the message about the room number.
        if (DynamicLinkReceiver.Instance.CheckInviteTeamMatchUrlScheme(out var code) && MayFollowRoomLink(code.Length > 0))
            Match.EnterTeamRoomConnect(code, battleModeId: 0, isCreate: false);
    }

    static void CheckURLCoupon()
    {
        if (!DynamicLinkReceiver.Instance.CheckCouponUrlScheme(out var code))
            return;

        Tolvan.Coupon.RedeemCoupon(code, (result, _) =>
        {
            if (result == Tolvan.Coupon.RedeemResultCode.SuccessfullyRedeemed)
                WebManager.Instance.RequestMailList(null);
        });
    }

    /// <summary>Tells the player why not, unless they are in a room or a battle already.</summary>
    static bool MayFollowRoomLink(bool namesRoom)
    {
        if (Match.IsConnected || BattleNetManager.Instance.IsConnected)
            return false;

        // The first reason that holds wins: with the tutorial unfinished and no room named, the
        // player reads only of the tutorial limit.
        GameTextTag? refusal = !Player.IsPossibleInvite ? GameTextTag.error_access_unavailable
            : !Player.CheckTutorial(FactorREFData.Instance.data.EventTutorialAncienttemple) ? GameTextTag.error_battleRoom_limit
            : !namesRoom ? GameTextTag.error_battleRoom_number
            : null;
        if (refusal is not { } why)
            return true;

        Popups.Tell(GameTextTag.popup_title_error, why);
        return false;
    }

    void CheckURLTogetherPlay()
    {
        // A room number of 0 or less names no room and is refused.
        if (DynamicLinkReceiver.Instance.CheckTogetherPlayUrlScheme(out var room) && MayFollowRoomLink(room > 0))
            GoFriendRoom(room.ToString());
    }
}
