using static GameTextTag;

/// <summary>A player met in battle, who can be asked once.</summary>
public sealed class FriendRecommendElement : FriendRow
{
    public Node addFriend = null!;

    FriendsModel.RecommendInfo player = null!;
    GameFriendsRecommendController _controller = null!;

    public void SetData(GameFriendsRecommendController controller, FriendsModel.RecommendInfo info)
    {
        (_controller, player) = (controller, info);
        ShowPlayer(player.playerId, player.selPIcon, player.leagueId, player.country, player.nickname, player.photoUrl);
        addFriend.Active = !player.isAlreadySend && !Friends.IsFriend(PlayerId, player.nickname);
    }

    public void OnClickAddFriendButton() => Popups.Confirm(friend_request_confirm, () =>
    {
        if (!Friends.ValidationRequestFriend(PlayerId))
            return;

        if (PlayerId == GameConfig.BotHeroSuid)
            PretendToAsk();
        else
            Friends.RequestFriendGameAsk(PlayerId, _ => _controller.UpdateUI());
    });

    /// <summary>A bot has no account that could be asked, and the player need not know.</summary>
    void PretendToAsk()
    {
        Popups.Toast(friend_request_complete);
        player.isAlreadySend = true;
        Friends.SaveRecommendHeroInfos();
        _controller.UpdateUI();
    }
}
