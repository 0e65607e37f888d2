/*
 * Loads the list once on start and adds a row for each friend; a null list adds none.
 */
namespace Tolvan;

/// <summary>The friends who can still be invited.</summary>
public sealed class SceneFBInviteController : FriendsScene
{
    public void OnCloseButton() => Scenes.Load(SampleScenes.GameService);

    protected override void OnStart() => GameServiceSocial.LoadFBInvitableFriendsList((_, friends) =>
    {
        if (IsAlive)
            friends?.ForEach(AddFriend);
    });
}
