namespace Staging;

/// <summary>The three robots who ask every newcomer to be friends, and who come into a room when they are invited.</summary>
public static class Companions
{
    static FriendsModel Friends => ModelCenter.Friends;

    public static void Accept(Playthrough play)
    {
        bool? isDone = null;
        Friends.RequestFriendGameAskList(_ => Friends.RequestFriendGameAllow(
            isAllow: true, Friends.gameFriendAskInfoList.ConvertAll(ask => ask.PlayerId), result => isDone = result));
        play.Until(() => isDone == true, what: "the friendships");
    }

    /// <summary>Opens the list of friends by that button and invites so many of those who are not there yet.</summary>
    public static void Invite(Playthrough play, string button, int count)
    {
        play.Tap(button);
        play.Until(() => Scenes.FindOne<InviteFriendsPopup>() is { IsShown: true } && !DialogManager.IsShowIndicator);
        play.Seconds(0.5);
        var free = Scenes.FindAll<InviteFriendsElement>().FindAll(row => row.inviteButton is { Node.Shown: true, Usable: true });
        foreach (var row in free.Take(count))
            play.Tap(row.inviteButton.Node);

        Inject.Tap(Key.Escape);
        play.Seconds(0.5);
    }
}
