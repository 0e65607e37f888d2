namespace Client;

/// <summary>What the menus of all rooms can do about another player.</summary>
static class MemberMenu
{
    /// <summary>The model tells the player why not, or that it has been done.</summary>
    public static void AskToBeFriends(long playerId)
    {
        if (ModelCenter.Friends.ValidationRequestFriend(playerId))
            ModelCenter.Friends.RequestFriendGameAsk(playerId, null);
    }
}
