/// <summary>On a tab of the friends' window, how many on its list are new.</summary>
public sealed class FriendsTabGuide : View
{
    public eCountType type;
    public CountBadge mainGroup = null!;

    public enum eCountType
    {
        Friends = 0,
        FriendsAsk = 1,
    }

    protected override ISignal[] Signals => [ModelCenter.Guide.OnGuideFriends];

    protected override void Redraw() => mainGroup.Show(
        type == eCountType.Friends
            ? ModelCenter.Friends.gameFriendInfoList.Count(friend => friend.isNew)
            : ModelCenter.Friends.gameFriendAskInfoList.Count(ask => ask.isNew),
        improvable: 0);
}
