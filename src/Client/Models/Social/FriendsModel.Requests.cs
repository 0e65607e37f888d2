using Tolvan;
using TolvanGame;
using static GameTextManager;

// What the friend screens ask of the server, and whether they may.
public partial class FriendsModel
{
    public const float UPDATEDELAY_SEC = 5;

    /// <summary>Before this the friend list is not worth asking for again.</summary>
    public DateTime nextUpdateTime { get; set; }

    /// <summary>Before this the list of asks is not worth asking for again.</summary>
    public DateTime nextAskUpdateTime { get; set; }

    static DateTime AfterDelay => GameConfig.NowTime.AddSeconds(UPDATEDELAY_SEC);

    public void RequestFriendGameList(Action<bool>? onFinished) =>
        ModelRequest.Ask(new FriendGameListReq(), Waiting.Spinner, onFinished, () => nextUpdateTime = AfterDelay);

    public void RequestFriendGameAskList(Action<bool>? onFinished) =>
        ModelRequest.Ask(new FriendGameAskListReq(), Waiting.Free, onFinished, () => nextAskUpdateTime = AfterDelay);

    public void RequestFriendGameAllow(bool isAllow, long playerId, Action<bool>? onFinished) =>
        RequestFriendGameAllow(isAllow, [playerId], onFinished);

    /// <param name="onFinished">Gets the outcome for the first of the players that the answer names.</param>
    public void RequestFriendGameAllow(bool isAllow, List<long> playerIds, Action<bool>? onFinished) =>
        ModelRequest.Send(new FriendGameAllowReq { IsAllow = isAllow, FriendPlayerIds = playerIds }, Waiting.Spinner,
            answer =>
            {
                var results = answer.FriendPlayerId_Results ?? [];
                var first = playerIds.Where(results.ContainsKey).Select(id => (Result?)results[id]).FirstOrDefault();
                onFinished?.Invoke(answer.Succeeded && first == Result.OK);
            });

    /// <summary>Accepts an ask, and lets the one who has asked know.</summary>
    public void AcceptAsk(long playerId, Action<bool>? onFinished = null) =>
        RequestFriendGameAllow(isAllow: true, playerId, isAllowed =>
        {
            if (isAllowed)
                ChattingServerManager.Instance?.RequestFriendAskRes(playerId, isAccept: true);

            onFinished?.Invoke(isAllowed);
        });

    /// <summary>Asks a player to be a friend, or accepts when they have asked first.</summary>
    public void RequestFriendGameAsk(long playerId, Action<bool>? onFinished) =>
        Befriend(playerId, new FriendGameAskReq { FriendPlayerId = playerId }, onFinished, () =>
        {
            Popups.Toast(GameTextTag.friend_request_complete);
            ChattingServerManager.Instance?.RequestFriendAskReq(playerId);
        });

    /// <summary>The same if that player may be asked at all; when not, the player is told why.</summary>
    public void AskToBeFriends(long playerId, Action<bool>? onFinished = null)
    {
        if (ValidationRequestFriend(playerId))
            RequestFriendGameAsk(playerId, onFinished);
    }

    /// <summary>Adds the friend whose invitation link the player has followed.</summary>
    public void RequestFriendGameLinkAdd(long playerId, Action<bool>? onFinished) =>
        Befriend(playerId, new FriendGameLinkAddReq { FriendPlayerId = playerId }, onFinished,
            () => ChattingServerManager.Instance?.RequestFriendAskRes(playerId, isAccept: true));

    public void RequestFriendGameDelete(long playerId, Action<bool>? onFinished) =>
        ModelRequest.Ask(new FriendGameDelReq { FriendPlayerId = playerId }, Waiting.Spinner, onFinished);

    public void RequestMyFriendsConnectionList(Action<bool>? onFinished) =>
        RequestFriendConnectionList(gameFriendInfoList.ConvertAll(friend => friend.PlayerId), onFinished);

    public void RequestFriendConnectionList(List<long> playerIds, Action<bool>? onFinished) =>
        ModelRequest.Ask(new FriendConnectionListReq { PlayerIds = playerIds }, Waiting.Spinner, onFinished);

    public void RequestFriendGiftSend(long playerId, Action<FriendGiftSendRes>? onFinished) =>
        ModelRequest.Send(new FriendGiftSendReq { FriendPlayerId = playerId }, Waiting.Spinner, answer =>
        {
            if (answer.Result is Result.OK or Result.FriendGiftRecvLimitCnt)
                Popups.Toast(answer.Succeeded ? GameTextTag.gift_send_complete : GameTextTag.gift_send_failed);

            onFinished?.Invoke(answer);
        });

    /// <summary>Whether that player may be asked; when not, the player is told why.</summary>
    public bool ValidationRequestFriend(long playerId)
    {
        if (playerId == ModelCenter.Player.PlayerId || !RequireFreePlace())
            return false;

        return FindFriend(playerId) is null || Refuse(GetText(GameTextTag.friend_state_connected));
    }

    /// <summary>Answers whether the player can have another friend; one whose list is full is told so.</summary>
    public bool RequireFreePlace() => gameFriendInfoList.Count < FactorREFData.Instance.data.MyFriendlistLimit
        || Refuse(GetText(GameTextTag.friend_list_full, GetText(GameTextTag.mine_text), GetText(GameTextTag.friendList)));

    /// <summary>Whether that friend may be sent a gift; the player is told when today's are used up.</summary>
    public bool ValidationRequestFriendGiftSend(long playerId) =>
        friendAnswer?.FriendGiftSends?.Count >= FactorREFData.Instance.data.FriendGiftSendlimit
            ? Refuse(GetText(GameTextTag.gift_count_unavailable))
            : !AlreadySendGift(playerId);

    public bool AlreadySendGift(long playerId) => friendAnswer?.FriendGiftSends?.Contains(playerId) == true;

    static bool Refuse(string reason)
    {
        Popups.Toast(reason);
        return false;
    }

    void Befriend(long playerId, Protocol request, Action<bool>? onFinished, Action? onSuccess = null)
    {
        if (FindAsk(playerId) is not null)
        {
            AcceptAsk(playerId, onFinished);
            return;
        }

        ModelRequest.Ask(request, Waiting.Spinner, onFinished, () =>
        {
            if (playerId != GameConfig.BotHeroSuid)
                RecommendInfos.Find(player => player.playerId == playerId)?.isAlreadySend = true;

            onSuccess?.Invoke();
        });
    }
}
