/*
 * Supplies FriendListPage with the friends' list, its next update time and its request, and draws
 * the gift allowance above the rows. Each row receives this controller, so that it can refresh the
 * whole page after a gift or a deletion.
 */
using Brimzel.Design;
using static GameTextTag;

/// <summary>The player's friends: where they are, and the gifts that they can still be sent today.</summary>
public sealed class GameFriendsController : FriendListPage
{
    public Label giftCount = null!;
    public Label giftNotice = null!;

    protected override ISignal[] Signals => [Friends.OnFriendListUpdate];

    protected override DateTime NextUpdate => Friends.nextUpdateTime;

    static FactorREF Factors => FactorREFData.Instance.data;

    protected override void Request(Action<bool> onFinished) => Friends.RequestFriendGameList(onFinished);

    protected override void ClearMarks() => Friends.gameFriendInfoList.ForEach(friend => friend.isNew = false);

    protected override void Redraw()
    {
        var limit = Factors.FriendGiftSendlimit;
        // Without a response yet, no gift counts as sent. With a limit of 20, 3 sent gifts give
        // 17/20 in white, and 20 or more give 0/20 in red.
        var left = limit - (Friends.GetFriendGameListRes()?.FriendGiftSends?.Count ?? 0);
        (giftCount.Text, giftCount.Color) = ($"{Math.Max(left, 0)}/{limit}", left > 0 ? Color.White : Color.Red);
        giftNotice.Text = GameTextManager.GetText(gift_count_desc, limit, Factors.FriendGiftReceivelimit);

        ShowCount(Friends.gameFriendInfoList.Count, Factors.MyFriendlistLimit);
        friendsGrid.Bind(
            Friends.gameFriendInfoList, (FriendElement row, FriendsModel.GameFriendInfo friend) => row.SetData(this, friend));
        scrollView.Refresh();
    }
}
