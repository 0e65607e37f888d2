/*
 * Adds a row for each friend to a table; the check for a scene that has gone sits in AddFriend, so
 * callbacks can call it directly.
 */
namespace Tolvan;

/// <summary>A sample scene with a list of friends.</summary>
public abstract class FriendsScene : SampleScene
{
    public Prefab friendPanel = null!;
    public Table FriendsContent = null!;
    public Node emptyHint = null!;

    protected void AddFriend(SocialPlayerInfo friend)
    {
        if (!IsAlive)
            return;

        emptyHint.Active = false;
        var row = friendPanel.Spawn(FriendsContent.Node);
        row.Down<Label>()!.Text = $"{friend.name}({friend.id})";
        // Without a photo the row keeps the prefab's picture.
        if (friend.photo != null)
            row.Down<Picture>()!.Texture = friend.photo;

        FriendsContent.Reposition();
        FriendsContent.Node.Up<Scroll>()!.Refresh();
    }
}
