/*
 * Turns the server's answers about friends, asks, gifts and presence into changes of the shared
 * models. The base class calls Apply with the answer and the request it belongs to, which is null
 * for an answer nested inside another; a failed result is held back unless a class switches the
 * guard off. Where a friend or ask list changes, the model is written first and the listeners are
 * told afterwards, so that they read the new state.
 */
using Tolvan;
using static Client.HandlerSteps;
using static ModelCenter;

namespace TolvanGame;

/// <summary>Merges the server's list into the friends held.</summary>
public sealed class HandlerFriendGameList : ProtocolHandler<FriendGameListRes>
{
    /// <summary>
    /// Without the guard Apply also runs for a result other than OK, so the null check on the list
    /// is what keeps such an answer from touching the model.
    /// </summary>
    protected override bool HasResultGuard => false;

    protected override void Apply(FriendGameListRes answer, Protocol? request)
    {
        if (answer.FriendGameInfos is null)
            return;

        // The photo addresses are rewritten inside the answer's own entries, so this has to come
        // before the same answer is handed to the model.
        ConvertPhotos(answer.FriendGameInfos.Select(friend => friend.PlayerIconInfo));
        Friends.SetFriendGameList(answer);
        AnnounceFriends(list: true, asks: false);
    }
}

/// <summary>Merges the server's list into the asks held.</summary>
public sealed class HandlerFriendGameAskList : ProtocolHandler<FriendGameAskListRes>
{
    protected override bool HasResultGuard => false;

    protected override void Apply(FriendGameAskListRes answer, Protocol? request)
    {
        if (answer.FriendGameAskInfos is null)
            return;

        ConvertPhotos(answer.FriendGameAskInfos.Select(ask => ask.PlayerIconInfo));
        Friends.SetFriendGameAskListRes(answer);
        AnnounceFriends(list: false, asks: true);
    }
}

/// <summary>Another player has been asked.</summary>
public sealed class HandlerFriendGameAsk : ProtocolHandler<FriendGameAskRes>
{
    /// <summary>
    /// Neither list held here changes, so only the guide is checked again.
    /// </summary>
    protected override void Apply(FriendGameAskRes answer, Protocol? request) => Guide.CheckFriends(notify: true);
}

/// <summary>Accepts or refuses asks, each with its own outcome.</summary>
public sealed class HandlerFriendGameAllow : ProtocolHandler<FriendGameAllowRes>
{
    protected override void Apply(FriendGameAllowRes answer, Protocol? request)
    {
        // The ids come from the request, because the answer only maps ids to outcomes. With no
        // request, or one of another class, the loop is empty and only the announcement below
        // runs.
        foreach (var playerId in (request as FriendGameAllowReq)?.FriendPlayerIds ?? [])
        {
            // An id that the answer gives no outcome for is skipped: nothing is added, removed or
            // explained for it.
            if (answer.FriendPlayerId_Results is not { } outcomes || !outcomes.TryGetValue(playerId, out var outcome))
                continue;

            // Outcomes are judged id by id, so a refusal by the server for one player does not
            // stop the others from being handled.
            if (outcome != Result.OK)
            {
                ExplainLimit(outcome);
            }
            else if (answer.IsAllow)
            {
                answer.FriendGameInfos?.ForEach(Friends.AddFriendGame);
                Popups.Toast(GameTextTag.friend_add);
            }
            else
            {
                Friends.RemoveFriendGameAsk(playerId);
            }
        }

        // Announced once after the loop, so listeners see all the changes together.
        AnnounceFriends(list: true, asks: true);
    }

    static void ExplainLimit(Result outcome)
    {
        // Only the three limits on friends and asks are explained to the player; another failure
        // passes without a popup.
        var isLimit = outcome is Result.FriendGameAskLimitCnt or Result.OtherFriendGameLimitCnt or Result.MyFriendGameLimitCnt;
        if (isLimit && FailureNotice.Of(outcome, inBattle: false) is FailureNotice.Message notice)
            Popups.Inform(notice.Body);
    }
}

/// <summary>Removes a friend.</summary>
public sealed class HandlerFriendGameDel : ProtocolHandler<FriendGameDelRes>
{
    protected override void Apply(FriendGameDelRes answer, Protocol? request)
    {
        Friends.RemoveFriendGame(answer.FriendPlayerId);
        AnnounceFriends(list: true, asks: false);
    }
}

/// <summary>Adds the friend whose link was followed.</summary>
public sealed class HandlerFriendGameLinkAdd : ProtocolHandler<FriendGameLinkAddRes>
{
    protected override void Apply(FriendGameLinkAddRes answer, Protocol? request)
    {
        // Without friend details nothing is added, yet both lists are still announced.
        if (answer.FriendGameInfo is { } friend)
            Friends.AddFriendGame(friend);

        AnnounceFriends(list: true, asks: true);
    }
}

/// <summary>Notes where each friend is; whoever is not named is away.</summary>
public sealed class HandlerFriendConnectionList : ProtocolHandler<FriendConnectionListRes>
{
    protected override void Apply(FriendConnectionListRes answer, Protocol? request)
    {
        // A missing map leaves the places as they were, while an empty one marks every friend as
        // not connected.
        if (answer.PlayerId_ConnectionTypes is not { } places)
            return;

        // If the map names only player 7, player 7 gets the type given there and player 8 becomes
        // NoConnect.
        foreach (var friend in Friends.gameFriendInfoList)
            friend.friendGameInfo.ConnectionType = places.GetValueOrDefault(friend.PlayerId, ePlayerConnectionType.NoConnect);

        Friends.ExecuteOnFriendListUpdate();
    }
}

/// <summary>Notes that a friend has had today's gift.</summary>
public sealed class HandlerFriendGiftSend : ProtocolHandler<FriendGiftSendRes>
{
    protected override void Apply(FriendGiftSendRes answer, Protocol? request)
    {
        // With no friend list held there is nowhere to note the gift, and the season quest is not
        // advanced either.
        if (Friends.GetFriendGameListRes() is not { } list)
            return;

        (list.FriendGiftSends ??= []).Add(answer.FriendPlayerId);
        CountSeasonQuest(eSeasonQuestCategory.SendGiftToFriends);
    }
}

/// <summary>Notes whether the player wants to hear of gifts.</summary>
public sealed class HandlerFriendGiftPush : ProtocolHandler<FriendGiftPushRes>
{
    protected override void Apply(FriendGiftPushRes answer, Protocol? request) =>
        Player.PlayerInfo.FriendGiftPush = answer.FriendGiftPush;
}
