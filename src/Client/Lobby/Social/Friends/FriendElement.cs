/*
 * Fills a friend's row from the model's data and starts the two requests that a row offers,
 * deleting the friend and sending a gift. Both ask for confirmation first, and on an answer call
 * UpdateUI on the controller that SetData was given, so the page is refreshed as a whole and not
 * just this row.
 */
using Brimzel.Design;
using Tolvan;
using static GameTextTag;

/// <summary>A friend: where they are or since when they have been away, and the gift of the day.</summary>
public sealed class FriendElement : FriendRow
{
    public Node onlineFrame = null!;
    public Table whereabouts = null!;
    public Node connectStatus_Online = null!;
    public Node connectStatus_Offline = null!;
    public Label connectStatus_state = null!;
    public Label connectStatus_recent = null!;
    public Node sendGiftGroup = null!;
    public Node disableSendGift = null!;

    FriendsModel.GameFriendInfo friend = null!;
    GameFriendsController _controller = null!;

    static FactorREF Factors => FactorREFData.Instance.data;

    public void SetData(GameFriendsController controller, FriendsModel.GameFriendInfo info)
    {
        (_controller, friend) = (controller, info);
        ShowPlayer(friend.PlayerId, friend.friendGameInfo.PlayerIconInfo, friend.isNew);
        ShowWhereabouts(friend.friendGameInfo);
        // ShowPlayer has to run before this, as it sets the PlayerId that is looked up here.
        disableSendGift.Active = Friends.AlreadySendGift(PlayerId);
        sendGiftGroup.Active = !disableSendGift.Active;
    }

    public void OnClickDeleteButton() => Popups.Confirm(
        friend_delete_confirm, () => Friends.RequestFriendGameDelete(PlayerId, _ => _controller.UpdateUI()));

    public void OnClickSendGiftButton()
    {
        if (!Friends.ValidationRequestFriendGiftSend(PlayerId))
            return;

        // The nickname is the player's own text and goes into a formatted message, so its markup
        // is escaped; a missing one becomes empty.
        var nickname = Markup.Escape(friend.friendGameInfo.PlayerIconInfo?.Nickname ?? "");
        var question = GameTextManager.GetText(friend_gift_confirm, nickname)
            + "\n" + GameTextManager.GetText(friend_gift_limit, Factors.FriendGiftSendlimit);
        Popups.Confirm(question, () => Friends.RequestFriendGiftSend(PlayerId, _ => _controller.UpdateUI()));
    }

    void ShowWhereabouts(FriendGameInfo info)
    {
        var isOnline = info.ConnectionType != ePlayerConnectionType.NoConnect;
        var isInBattle = info.ConnectionType == ePlayerConnectionType.Battle;
        onlineFrame.Active = connectStatus_Online.Active = connectStatus_state.Node.Active = isOnline;
        connectStatus_Offline.Active = connectStatus_recent.Node.Active = !isOnline;
        connectStatus_state.Text = GameTextManager.GetText(isInBattle ? friend_state_battle : friend_state_lobby);
        connectStatus_state.Color = isInBattle ? UiColors.Gold : UiColors.Jade;

        // The last connection lies in the past, so the remaining time is negative; Duration drops
        // the sign.
        var away = Utils.RemainTime(info.LastConnectedTime).Duration();
        // Days counts whole days only: with a limit of 7, an absence of 7 days and 23 hours still
        // shows its time, and one of 8 days shows the general text.
        connectStatus_recent.Text = away.Days > Factors.FriendLogindayCheckLimit
            ? GameTextManager.GetText(friend_offline_long, Factors.FriendLogindayCheckLimit)
            : away.ToStringBrimzel_recent();
        whereabouts.Reposition();
    }
}
