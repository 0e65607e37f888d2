/// <summary>The players of the last battles, whom the player may want as friends.</summary>
public sealed class GameFriendsRecommendController : View
{
    public Scroll scrollView = null!;
    public Wrap friendsGrid = null!;
    public Node emptyLabel = null!;

    public override void StartProcess() => scrollView.ResetPosition();

    protected override void Redraw()
    {
        var met = ModelCenter.Friends.RecommendInfos;
        emptyLabel.Active = met.Count == 0;
        friendsGrid.Bind(met, (FriendRecommendElement row, FriendsModel.RecommendInfo player) => row.SetData(this, player));
        scrollView.Refresh();
    }
}
