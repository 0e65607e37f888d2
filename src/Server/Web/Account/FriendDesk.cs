/*
 * Keeps friendships, asks and gifts between the player and other accounts. A friendship is stored
 * twice, once in each account, while an ask is stored only with the one who was asked. New
 * friendships pass through Other, which opens the second account, RoomFor, which checks both
 * lists, and Befriend, which writes both sides. Withdrawn accounts may stay in the dictionaries,
 * so lists and limits go through Living, which leaves them out.
 */
using TolvanGame;
using static Server.Refusals;

namespace Server;

/// <summary>
/// Friends, asks and gifts. Robots accept at once, have room for everybody, and return gifts until half of the player's day is full.
/// </summary>
sealed class FriendDesk(Visit visit) : Desk(visit)
{
    public FriendGameListRes Friends(FriendGameListReq _) => new()
    {
        IsInit = true,
        FriendGameInfos = [.. Living(Account.Friends).Select(Describe)],
        GiftDate = Account.Day,
        FriendGiftSends = Account.GiftsSent,
    };

    public FriendGameAskListRes Asks(FriendGameAskListReq _) => new()
    {
        IsInit = true,
        FriendGameAskInfos =
        [
            .. Living(Account.Asks).Select(asker =>
                new FriendGameAskInfo
                {
                    FriendPlayerId = asker.Id,
                    AskTime = Account.Asks[asker.Id],
                    PlayerIconInfo = asker.Badge(),
                }),
        ],
    };

    public FriendGameAskRes Ask(FriendGameAskReq request)
    {
        var answer = new FriendGameAskRes { FriendPlayerId = request.FriendPlayerId };
        if (request.FriendPlayerId == GameConstants.BotHeroSuid)
            return answer;

        var other = Other(request.FriendPlayerId);
        RequireRoom(other);
        // A robot, or somebody whose own ask is already waiting here, becomes a friend at once:
        // two people who ask each other need no further answer.
        if (other.IsRobot || Account.Asks.ContainsKey(other.Id))
        {
            Befriend(other);
        }
        else if (!other.Friends.ContainsKey(Player.Id) && !other.Asks.ContainsKey(Player.Id))
        {
            // Reached only by a new ask. A repeated one skips this branch, so it succeeds, keeps
            // its first time and is not held against the limit.
            Require(Living(other.Asks).Count() < Factors.FriendRequestLimit, Result.FriendGameAskLimitCnt);
            other.Asks[Player.Id] = Now;
        }

        return answer;
    }

    /// <summary>An answer succeeds also when the ask has lapsed because the asker has become a friend, as by a link.</summary>
    public FriendGameAllowRes AnswerAsks(FriendGameAllowReq request)
    {
        Dictionary<long, Result> results = [];
        List<FriendGameInfo> friends = [];
        // Each id gets its own result, so one failure does not stop the rest. Room is counted anew
        // each time: with one place left and two askers, the first is accepted and the second gets
        // MyFriendGameLimitCnt, while his ask stays for later. Declining is OK even for an id that
        // never asked.
        foreach (var id in request.FriendPlayerIds.OrRefuse(Result.FriendGameAskInfoNull).Distinct())
        {
            results[id] = Result.OK;
            if (!request.IsAllow)
                Account.Asks.Remove(id);
            else if (Account.Friends.ContainsKey(id) && Transaction.Find(id) is { } friend)
                friends.Add(Describe(friend));
            else if (!Account.Asks.ContainsKey(id) || Transaction.Find(id) is not { } asker)
                results[id] = Result.FriendGameAskInfoNull;
            else if ((results[id] = RoomFor(asker)) == Result.OK)
                friends.Add(Befriend(Other(id)));
        }

        return new() { IsAllow = request.IsAllow, FriendPlayerId_Results = results, FriendGameInfos = friends };
    }

    public FriendGameLinkAddRes AddByLink(FriendGameLinkAddReq request)
    {
        var other = Other(request.FriendPlayerId);
        RequireRoom(other);
        return new() { FriendPlayerId = other.Id, FriendGameInfo = Befriend(other) };
    }

    /// <summary>Succeeds also when the other one was quicker.</summary>
    public FriendGameDelRes Part(FriendGameDelReq request)
    {
        // If the entry is already gone, the other account is not even opened. Open is used instead
        // of Other because Other refuses withdrawn accounts, and a friendship with one must still
        // be removable.
        if (Account.Friends.Remove(request.FriendPlayerId))
            Transaction.Open(request.FriendPlayerId).Account.Friends.Remove(Player.Id);

        return new() { FriendPlayerId = request.FriendPlayerId };
    }

    /// <summary>Only friends may know where somebody is.</summary>
    public FriendConnectionListRes Whereabouts(FriendConnectionListReq request) => new()
    {
        PlayerId_ConnectionTypes = Living(Account.Friends)
            .Where(friend => request.PlayerIds?.Contains(friend.Id) == true)
            .ToDictionary(friend => friend.Id, Visit.Servers.Presence.ConnectionOf),
    };

    public FriendGiftSendRes SendGift(FriendGiftSendReq request)
    {
        // He may just have ended the friendship, which is nobody's mistake.
        Require(Account.Friends.ContainsKey(request.FriendPlayerId), Result.OtherPlayerInfoNull);
        var friend = Other(request.FriendPlayerId);
        Require(!Account.GiftsSent.Contains(friend.Id), Result.FriendGiftSendAddAsyncResult);
        Require(Account.GiftsSent.Count < Factors.FriendGiftSendlimit, Result.FriendGiftRecvLimitCnt);
        // A person's gift must be delivered or the request is refused. A robot's gift always
        // counts as sent, and only its return gift depends on room: with a receive limit of 20,
        // robots stop returning once the player has received 10, which leaves the other half to
        // people.
        if (!friend.IsRobot)
            Require(TryDeliverGift(Account, Transaction.Open(friend.Id)), Result.FriendGiftRecvLimitCnt);
        else if (Account.GiftsReceived < Factors.FriendGiftReceivelimit / 2)
            TryDeliverGift(friend, Player);

        Account.GiftsSent.Add(friend.Id);
        Player.Count(eSeasonQuestCategory.SendGiftToFriends);
        return new() { FriendPlayerId = friend.Id };
    }

    public FriendGiftPushRes SwitchGiftNotices(FriendGiftPushReq request)
    {
        Require(request.FriendGiftPush is 0 or 1, Result.FriendGiftPush);
        return new() { FriendGiftPush = Info.FriendGiftPush = request.FriendGiftPush };
    }

    /// <summary>
    /// Counts and mails the gift, or returns false with nothing changed when the receiver's limit
    /// is reached. Robots and people share the one counter.
    /// </summary>
    bool TryDeliverGift(AccountRecord giver, Player receiver)
    {
        if (receiver.Account.GiftsReceived >= Factors.FriendGiftReceivelimit)
            return false;

        receiver.Account.GiftsReceived++;
        receiver.Mail(eMailType.FriendGift, Tables.GoodsOf(Tables.House.FriendGiftRewardId),
            new MailType_FriendGift { Nickname = giver.Info.Nickname });
        return true;
    }

    /// <summary>Opens the other account, so that both change together.</summary>
    AccountRecord Other(long id)
    {
        Require(id != Player.Id, Result.FriendPlayerIdMe);
        Require(Account.Hero is not null && Transaction.Find(id)?.Hero is not null, Result.OtherPlayerInfoNull);
        // Commit and RollBack look only at opened accounts. A change to a record that came from
        // Find alone would be neither saved nor undone.
        return Transaction.Open(id).Account;
    }

    Result RoomFor(AccountRecord other)
    {
        // Existing friends pass even when a list is full, so repeating an ask or a link does no
        // harm.
        if (Account.Friends.ContainsKey(other.Id))
            return Result.OK;

        return IsFull(Account) ? Result.MyFriendGameLimitCnt : IsFull(other) ? Result.OtherFriendGameLimitCnt : Result.OK;

        bool IsFull(AccountRecord account) => !account.IsRobot && Living(account.Friends).Count() >= Factors.MyFriendlistLimit;
    }

    void RequireRoom(AccountRecord other)
    {
        var room = RoomFor(other);
        Require(room == Result.OK, room);
    }

    /// <summary>
    /// Both accounts must be open, since both are written. Asks in either direction are cleared,
    /// and TryAdd keeps the first date if they were friends already. Describe comes last because it
    /// reads the entry added here.
    /// </summary>
    FriendGameInfo Befriend(AccountRecord other)
    {
        Account.Asks.Remove(other.Id);
        other.Asks.Remove(Player.Id);
        Account.Friends.TryAdd(other.Id, Now);
        other.Friends.TryAdd(Player.Id, Now);
        return Describe(other);
    }

    /// <summary>
    /// The friend must be in Account.Friends, or the lookup of AddTime throws.
    /// </summary>
    FriendGameInfo Describe(AccountRecord friend) => new()
    {
        FriendPlayerId = friend.Id,
        AddTime = Account.Friends[friend.Id],
        PlayerIconInfo = friend.Badge(),
        ConnectionType = Visit.Servers.Presence.ConnectionOf(friend),
        LastConnectedTime = friend.IsRobot ? Now : friend.LastSeen,
    };

    /// <summary>
    /// Find gives null for withdrawn or unknown ids, and OfType drops those. The result is lazy, so
    /// nothing may be added to the dictionary while it is being read.
    /// </summary>
    IEnumerable<AccountRecord> Living(Dictionary<long, DateTime> players) =>
        players.Keys.Select(Transaction.Find).OfType<AccountRecord>();
}
