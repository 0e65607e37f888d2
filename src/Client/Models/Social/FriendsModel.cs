using Tolvan;
using TolvanGame;

/// <summary>The player's friends, those who have asked to be, those met in battle, and the invitations to rooms.</summary>
public sealed partial class FriendsModel
{
    const string AskMarksKey = "friendAskNewInfo";

    FriendGameListRes? friendAnswer;
    bool hasAskAnswer;

    public Signal OnFriendListUpdate { get; } = new();
    public Signal OnFriendAskListUpdate { get; } = new();
    public Signal ChangeSendInviteInfos { get; } = new();

    public List<GameFriendInfo> gameFriendInfoList { get; } = [];
    public List<GameFriendAskInfo> gameFriendAskInfoList { get; } = [];

    /// <summary>The players of the last battles, newest first.</summary>
    public List<RecommendInfo> RecommendInfos { get; } = [];

    /// <summary>The invitations that wait for an answer.</summary>
    public List<InviteInfo> sendInviteInfos { get; } = [];

    public InviteInfo? receiveInviteInfo { get; set; }

    public FriendGameListRes? GetFriendGameListRes() => friendAnswer;

    public GameFriendInfo? FindFriend(long playerId) => gameFriendInfoList.Find(friend => friend.PlayerId == playerId);

    public bool IsNewFriendGameList() => gameFriendInfoList.Exists(friend => friend.isNew);

    public bool IsNewFriendGameAskList() => gameFriendAskInfoList.Exists(ask => ask.isNew);

    /// <summary>Known friends keep their mark; nobody on the first list of a run is new.</summary>
    public void SetFriendGameList(FriendGameListRes? res)
    {
        var isNew = friendAnswer is not null;
        friendAnswer = res ?? new();
        var listed = friendAnswer.FriendGameInfos ??= [];
        gameFriendInfoList.RemoveAll(friend => !listed.Exists(info => info.FriendPlayerId == friend.PlayerId));
        foreach (var info in listed)
        {
            if (FindFriend(info.FriendPlayerId) is { } known)
                known.friendGameInfo = info;
            else
                gameFriendInfoList.Add(new GameFriendInfo { friendGameInfo = info, isNew = isNew });
        }
    }

    /// <summary>Known asks keep their mark; those on the first list of a run have the one that was saved.</summary>
    public void SetFriendGameAskListRes(FriendGameAskListRes? res)
    {
        var saved = hasAskAnswer ? [] : LoadFriendGameAskList();
        var listed = res?.FriendGameAskInfos ?? [];
        hasAskAnswer = true;
        gameFriendAskInfoList.RemoveAll(ask => !listed.Exists(info => info.FriendPlayerId == ask.PlayerId));
        foreach (var info in listed)
        {
            var isNew = saved.Find(mark => mark.FriendPlayerId == info.FriendPlayerId)?.isNew ?? true;
            if (FindAsk(info.FriendPlayerId) is { } known)
                known.friendGameAskInfo = info;
            else
                gameFriendAskInfoList.Add(new GameFriendAskInfo { friendGameAskInfo = info, isNew = isNew });
        }
    }

    public void AddFriendGame(FriendGameInfo friendInfo)
    {
        RemoveSendInvite(friendInfo.FriendPlayerId);
        RemoveFriendGameAsk(friendInfo.FriendPlayerId);
        RemoveFriendGame(friendInfo.FriendPlayerId);
        gameFriendInfoList.Add(new GameFriendInfo { friendGameInfo = friendInfo, isNew = true });
    }

    public void RemoveFriendGame(long friendPlayerId) => gameFriendInfoList.RemoveAll(friend => friend.PlayerId == friendPlayerId);

    public void RemoveFriendGameAsk(long playerId) => gameFriendAskInfoList.RemoveAll(ask => ask.PlayerId == playerId);

    /// <summary>New friends first, then those in the lobby, those in a battle, and the absent.</summary>
    public void SortFriendGameList()
    {
        SortByName(gameFriendInfoList, friend => friend.friendGameInfo.PlayerIconInfo);
        gameFriendInfoList.SortStably(friend =>
            (!friend.isNew, friend.friendGameInfo.ConnectionType == ePlayerConnectionType.NoConnect,
                friend.friendGameInfo.ConnectionType));
    }

    public void SortFriendGameAskList()
    {
        SortByName(gameFriendAskInfoList, ask => ask.friendGameAskInfo.PlayerIconInfo);
        gameFriendAskInfoList.SortStably(ask => !ask.isNew);
    }

    public void UpdateFriendGameList() => SortFriendGameList();

    public void UpdateFriendGameAskList() => SortFriendGameAskList();

    public void ExecuteOnFriendListUpdate()
    {
        SortFriendGameList();
        OnFriendListUpdate.Raise();
    }

    public void ExecuteOnFriendAskListUpdate()
    {
        SortFriendGameAskList();
        OnFriendAskListUpdate.Raise();
    }

    public List<FriendAskNewInfo> LoadFriendGameAskList() => StoredObject.ReadList<FriendAskNewInfo>(AskMarksKey);

    public void SaveFriendAskNewInfoList() =>
        Utils.Save(AskMarksKey, gameFriendAskInfoList.ConvertAll(ask => new FriendAskNewInfo(ask.PlayerId, ask.isNew)));

    /// <summary>Recommends the strangers among the heroes of a battle.</summary>
    public void SetRecommendHeroInfos(IEnumerable<HeroInfo>? newHeroInfos)
    {
        foreach (var hero in newHeroInfos ?? [])
        {
            if (hero.PlayerId != ModelCenter.Player.PlayerId && FindFriend(hero.PlayerId) is null && !IsRecommended(hero))
                RecommendInfos.Insert(0, new RecommendInfo(hero.PlayerId, hero.PlayerIconInfo));
        }

        var limit = FactorREFData.Instance.data.FriendRecommendLimit;
        if (RecommendInfos.Count > limit)
            RecommendInfos.RemoveRange(limit, RecommendInfos.Count - limit);
    }

    public void AddInviteReceive(InviteInfo invite)
    {
        receiveInviteInfo = invite;
        // TODO(ReceiveInvitePopup): when the lobby is live, open the received-invitation popup for it
    }

    public void SendInviteRoomRes(long friendPlayerId, eResInviteResult result) =>
        ChattingServerManager.Instance?.SendCommand(friendPlayerId, ChatProtocolType.InviteRoomRes, new(Reply: new(result)));

    public void RejectionInvite(long friendPlayerId, eResInviteResult result)
    {
        SendInviteRoomRes(friendPlayerId, result);
        receiveInviteInfo = null;
        // TODO(ReceiveInvitePopup): close the lobby's popup of the received invitation
    }

    public void RemoveSendInvite(long playerId)
    {
        if (sendInviteInfos.RemoveAll(invite => invite.friendGameInfo?.FriendPlayerId == playerId) > 0)
            ChangeSendInviteInfos.Raise();
    }

    static void SortByName<T>(List<T> players, Func<T, PlayerIconInfo?> iconOf) =>
        players.Sort((left, right) =>
            string.Compare(iconOf(right)?.Nickname, iconOf(left)?.Nickname, StringComparison.CurrentCulture));

    GameFriendAskInfo? FindAsk(long playerId) => gameFriendAskInfoList.Find(ask => ask.PlayerId == playerId);

    /// <summary>All bots share one id, so they are told apart by name.</summary>
    bool IsRecommended(HeroInfo hero) => RecommendInfos.Exists(known =>
        hero.PlayerId == GameConfig.BotHeroSuid ? known.nickname == hero.PlayerIconInfo.Nickname : known.playerId == hero.PlayerId);

    /// <summary>A friend, and whether the player has seen them in the list.</summary>
    public sealed class GameFriendInfo
    {
        public bool isNew;
        public FriendGameInfo friendGameInfo = new();

        public long PlayerId => friendGameInfo.FriendPlayerId;
    }

    /// <summary>Somebody's wish to be a friend, and whether the player has seen it.</summary>
    public sealed class GameFriendAskInfo
    {
        public bool isNew;
        public FriendGameAskInfo friendGameAskInfo = new();

        public long PlayerId => friendGameAskInfo.FriendPlayerId;
    }

    /// <summary>The mark of an ask, as it is kept on the device.</summary>
    public sealed record FriendAskNewInfo(long FriendPlayerId, bool isNew);

    /// <summary>A player met in a battle.</summary>
    public sealed class RecommendInfo(long playerId, PlayerIconInfo icon)
    {
        public readonly DateTime AddTime = GameConfig.NowTime;
        public readonly long playerId = playerId;
        public readonly string? nickname = icon.Nickname;
        public readonly string? country = icon.Country;
        public readonly string? photoUrl = icon.PhotoUrl;
        public readonly int selPIcon = icon.SelPIcon;
        public readonly int selPIconFrame = icon.SelPIconFrame;
        public readonly short level = icon.Lv;
        public readonly int leagueId = icon.League;
        public int preferGearId;

        /// <summary>The player has asked them to be a friend.</summary>
        public bool isAlreadySend;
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
