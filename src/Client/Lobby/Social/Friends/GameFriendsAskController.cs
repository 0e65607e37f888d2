/*
 * Lists the received requests and answers them, and looks up a player by nickname for a request of
 * one's own. FriendListPage decides when to fetch, by way of NextUpdate and Request, and Redraw
 * binds the rows from the model's list.
 */
using static GameTextTag;

/// <summary>Those who ask to be friends; and a box in which the player finds somebody to ask.</summary>
public sealed class GameFriendsAskController : FriendListPage
{
    public RequestFriendPopup requestFriendPopup = null!;
    public TextBox nicknameInput = null!;

    protected override ISignal[] Signals => [Friends.OnFriendAskListUpdate];

    protected override DateTime NextUpdate => Friends.nextAskUpdateTime;

    public void OnClickAcceptButton(FriendAskElement row)
    {
        if (Friends.ValidationRequestFriend(row.PlayerId))
            Friends.AcceptAsk(row.PlayerId);
    }

    public void OnClickRejectButton(FriendAskElement row) => Friends.RequestFriendGameAllow(isAllow: false, row.PlayerId, null);

    public void OnClickConfirmButton()
    {
        nicknameInput.Blur();
        // Trimmed before both checks, so blanks alone count as empty, and the player's own name is
        // recognised with spaces around it or in other letter case.
        var nickname = nicknameInput.Text.Trim();
        if (nickname.Equals(ModelCenter.Player.Nickname, StringComparison.OrdinalIgnoreCase))
            Popups.Toast(friend_searchFail2);
        else if (nickname.Length == 0)
            Popups.Toast(nickname_enter_1);
        else
            requestFriendPopup.Open(nickname, Node.Up<FriendsWindow>()!, UpdateUI);
    }

    protected override void Request(Action<bool> onFinished) => Friends.RequestFriendGameAskList(onFinished);

    protected override void ClearMarks()
    {
        // The base class calls this when the page is hidden, so the marks stay visible throughout
        // the visit; the cleared state is then saved.
        Friends.gameFriendAskInfoList.ForEach(ask => ask.isNew = false);
        Friends.SaveFriendAskNewInfoList();
    }

    protected override void Redraw()
    {
        ShowCount(Friends.gameFriendAskInfoList.Count, FactorREFData.Instance.data.FriendRequestLimit);
        friendsGrid.Bind(
            Friends.gameFriendAskInfoList, (FriendAskElement row, FriendsModel.GameFriendAskInfo ask) => row.SetData(ask));
        scrollView.Refresh();
    }
}
