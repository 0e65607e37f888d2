using Tolvan;
using TolvanGame;

/// <summary>The player's friends, those who have asked to be, those met in battle, and the invitations to rooms.</summary>
public sealed partial class FriendsModel
{
    const string AskMarksKey = "friendAskNewInfo";

    FriendGameListRes? friendAnswer;

    /// <summary>False at a start until the server has told who asks to be a friend.</summary>
    public bool HasAskAnswer { get; private set; }

    public Signal OnFriendListUpdate { get; } = new();
    public Signal OnFriendAskListUpdate { get; } = new();

    public List<GameFriendInfo> gameFriendInfoList { get; } = [];
    public List<GameFriendAskInfo> gameFriendAskInfoList { get; } = [];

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
        var saved = HasAskAnswer ? [] : LoadFriendGameAskList();
        var listed = res?.FriendGameAskInfos ?? [];
        HasAskAnswer = true;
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

    /// <summary>New friends first, then those in the lobby, those in a battle, and the absent, each by their names.</summary>
    public void SortFriendGameList()
    {
        gameFriendInfoList.SortStably(friend => friend.friendGameInfo.PlayerIconInfo?.Nickname);
        gameFriendInfoList.SortStably(friend => (!friend.isNew, DistanceOf(friend.friendGameInfo.ConnectionType)));
    }

    public void SortFriendGameAskList()
    {
        gameFriendAskInfoList.SortStably(ask => ask.friendGameAskInfo.PlayerIconInfo?.Nickname);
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

    static int DistanceOf(ePlayerConnectionType place) => place switch
    {
        ePlayerConnectionType.Chat => 0,
        ePlayerConnectionType.Battle => 1,
        _ => 2,
    };

    GameFriendAskInfo? FindAsk(long playerId) => gameFriendAskInfoList.Find(ask => ask.PlayerId == playerId);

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
}
