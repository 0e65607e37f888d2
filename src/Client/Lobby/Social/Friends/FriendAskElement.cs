/// <summary>Somebody who asks to be a friend.</summary>
public sealed class FriendAskElement : FriendRow
{
    public void SetData(FriendsModel.GameFriendAskInfo ask) => ShowPlayer(ask.PlayerId, ask.friendGameAskInfo.PlayerIconInfo, ask.isNew);
}
