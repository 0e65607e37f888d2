namespace Tolvan;

/// <summary>The player's own profile and friends, as the platforms know them.</summary>
/// <remarks>A stand-in identity is a name on this device: it has no picture and knows nobody.</remarks>
public static class GameServiceSocial
{
    const string FriendsPermission = "user_friends";

    public delegate void OnLoadPlayerInfo(GameServiceResult result, SocialPlayerInfo friend);

    public delegate void OnLoadFriendsList(GameServiceResult result, List<SocialPlayerInfo>? friendIds);

    public static bool IsLoggedIn() => Account.IsLoggedInGameService();

    /// <summary>Prefers the social network; signed in to neither, it does not call back.</summary>
    public static void LoadMyInfo(PhotoLoad downloadPhoto, OnLoadPlayerInfo callback)
    {
        if ((SignInServices.Facebook.Current ?? SignInServices.Google.Current) is not { } identity)
            return;

        var me = new SocialPlayerInfo
        {
            id = identity.UserId,
            name = identity.Name,
            socialType = Account.IsLoggedInFacebook() ? SocialType.Facebook : SocialType.GoogleGameService,
        };
        Dispatcher.Post(() => LoadPlayerInfo(me, downloadPhoto, callback));
    }

    /// <summary>Fills the record in place. The game service describes the signed-in player, whoever is asked for.</summary>
    public static void LoadPlayerInfo(SocialPlayerInfo playerInfo, PhotoLoad downloadPhoto, OnLoadPlayerInfo callback)
    {
        if (playerInfo.socialType == SocialType.Facebook)
        {
            callback(Account.IsLoggedInFacebook() ? GameServiceResult.Succeeded : GameServiceResult.LoginRequired, playerInfo);
        }
        else if (SignInServices.Google.Current is { } player)
        {
            (playerInfo.name, playerInfo.photo) = (player.Name, null);
            Dispatcher.Post(() => callback(GameServiceResult.Succeeded, playerInfo));
        }
        else
        {
            callback(GameServiceResult.LoginRequired, playerInfo);
        }
    }

    /// <summary>Only the social network has friends; the game service alone succeeds without a list.</summary>
    public static void LoadFriendsList(OnLoadFriendsList callback)
    {
        if (Account.IsLoggedInFacebook() && Account.IsFBPermissionGranted(FriendsPermission))
            Dispatcher.Post(() => callback(GameServiceResult.Succeeded, []));
        else if (Account.IsLoggedInFacebook())
            Dispatcher.Post(() => callback(GameServiceResult.PermissionRequired, null));
        else if (IsLoggedIn())
            Dispatcher.Post(() => callback(GameServiceResult.Succeeded, null));
        else
            callback(GameServiceResult.LoginRequired, null);
    }

    public static void LoadFBInvitableFriendsList(OnLoadFriendsList callback)
    {
        if (Account.IsLoggedInFacebook())
            Dispatcher.Post(() => callback(GameServiceResult.Succeeded, []));
        else
            callback(GameServiceResult.LoginRequired, null);
    }
}
