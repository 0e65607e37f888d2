/*
 * Asks the social network or the game service about the player, depending on where they are signed
 * in. LoadMyInfo finds out who the player is and hands a new record to LoadPlayerInfo, which
 * completes it along the path of its platform. The friends methods ask the social network alone
 * and turn its JSON into records through PlayersOf. LoginRequired is reported within the call
 * itself, so a callback must be ready to run before the method returns.
 */
using System.Text.Json.Nodes;
using static Tolvan.GameServiceResult;

namespace Tolvan;

/// <summary>The player's own profile and friends, as the platforms know them. Nothing is kept from one call to the next.</summary>
public static class GameServiceSocial
{
    /// <summary>
    /// LoadFBFriendsList refuses to ask without this permission. LocalSocialNetwork also sorts by
    /// it: identities that hold it are friends, the others can be invited.
    /// </summary>
    public const string FriendsPermission = "user_friends";

    // The sides of a square picture, in pixels.
    internal const int NormalPhoto = 128;
    internal const int HiResPhoto = 512;

    public delegate void OnLoadPlayerInfo(GameServiceResult result, SocialPlayerInfo friend);

    public delegate void OnLoadFriendsList(GameServiceResult result, List<SocialPlayerInfo>? friendIds);

    static ISocialNetwork Social => GameServices.Social;

    public static bool IsLoggedIn() => Account.IsLoggedInGameService();

    /// <summary>Prefers the social network. Signed in to neither, or without an answer, it does not call back.</summary>
    public static void LoadMyInfo(PhotoLoad downloadPhoto, OnLoadPlayerInfo callback)
    {
        if (SignInServices.Facebook.Current is { } identity)
        {
            Social.Graph("/me?fields=name", HttpMethod.Post, answer =>
            {
                if (answer.Result?["name"] is { } name)
                    LoadPlayerInfo(FacebookPlayer(identity.UserId, name), downloadPhoto, callback);
            });
        }
        else if (IsLoggedIn())
        {
            // Passes on just the id, which is null when no player came back. LoadPlayerInfo then
            // asks the service again for the name and the picture, and deals with a missing
            // player.
            GameServices.Games.LoadCurrentPlayer((_, player) =>
                LoadPlayerInfo(new() { id = player?.Id, socialType = SocialType.GoogleGameService }, downloadPhoto, callback));
        }
    }

    /// <summary>Fills the record in place. The game service describes the signed-in player, whoever is asked for.</summary>
    public static void LoadPlayerInfo(SocialPlayerInfo playerInfo, PhotoLoad downloadPhoto, OnLoadPlayerInfo callback)
    {
        // Every type but Facebook takes the game service's path, GameCenter and Steam included.
        var isFacebook = playerInfo.socialType == SocialType.Facebook;
        if (!(isFacebook ? Account.IsLoggedInFacebook() : IsLoggedIn()))
            callback(LoginRequired, playerInfo);
        else if (isFacebook)
            LoadFacebookPhoto(playerInfo, downloadPhoto, callback);
        else
            LoadGameServicePlayer(playerInfo, downloadPhoto, callback);
    }

    /// <summary>Only the social network has friends; the game service alone succeeds without a list.</summary>
    public static void LoadFriendsList(OnLoadFriendsList callback)
    {
        // The token is refreshed before the permission is checked and the list requested.
        if (Account.IsLoggedInFacebook())
            Social.RefreshAccessToken(() => LoadFBFriendsList(callback));
        else if (IsLoggedIn())
            Dispatcher.Post(() => callback(Succeeded, null));
        else
            callback(LoginRequired, null);
    }

    /// <summary>An answer without a list calls nobody back.</summary>
    public static void LoadFBInvitableFriendsList(OnLoadFriendsList callback)
    {
        if (!Account.IsLoggedInFacebook())
        {
            callback(LoginRequired, null);
            return;
        }

        Social.Graph("/me/invitable_friends?fields=id,name,picture.width(128).height(128).type(normal)", HttpMethod.Get, answer =>
        {
            // An empty data array still calls back, with an empty list; only a missing one is
            // silent.
            if (PlayersOf(answer) is { } friends)
                callback(Succeeded, friends);
        });
    }

    static bool IsFBFriendsListGranted() => Account.IsFBPermissionGranted(FriendsPermission);

    /// <summary>A request that fails succeeds with an empty list.</summary>
    static void LoadFBFriendsList(OnLoadFriendsList callback)
    {
        if (!IsFBFriendsListGranted())
        {
            callback(PermissionRequired, null);
            return;
        }

        // Unlike the invitable list, this calls back on any answer: one that is cancelled, failed
        // or without data gives an empty list.
        Social.Graph("/me/friends?fields=id,name", HttpMethod.Get, answer =>
            callback(Succeeded, answer is { Cancelled: false, Error: null } ? PlayersOf(answer) ?? [] : []));
    }

    static void LoadFacebookPhoto(SocialPlayerInfo playerInfo, PhotoLoad downloadPhoto, OnLoadPlayerInfo callback)
    {
        // A photo that is already in the record is kept, which saves the request.
        if (playerInfo.photo != null || downloadPhoto == PhotoLoad.None)
        {
            callback(Succeeded, playerInfo);
            return;
        }

        var side = downloadPhoto == PhotoLoad.HiRes ? HiResPhoto : NormalPhoto;
        // An answer without a picture still ends as Succeeded, with photo left null.
        Social.Graph($"{playerInfo.id}/picture?type=square&height={side}&width={side}", HttpMethod.Get, answer =>
        {
            playerInfo.photo = answer.Picture;
            callback(Succeeded, playerInfo);
        });
    }

    static void LoadGameServicePlayer(SocialPlayerInfo playerInfo, PhotoLoad downloadPhoto, OnLoadPlayerInfo callback)
    {
        // Has three endings: a player is described, an answer without a player reports Failed, and
        // a request that did not succeed calls nobody back.
        GameServices.Games.LoadCurrentPlayer((isAnswered, player) =>
        {
            if (player != null)
                Describe(player);
            else if (isAnswered)
                callback(Failed, playerInfo);
        });

        void Describe(GameServicePlayer player)
        {
            playerInfo.name = player.DisplayName;
            var address = downloadPhoto switch
            {
                PhotoLoad.Normal => player.IconImage,
                PhotoLoad.HiRes => player.HiResImage,
                _ => null,
            };

            // The address is null when no photo was wanted or the player has none of that size.
            // Both finish at once and clear the record's photo.
            if (address == null)
                Finish(null);
            else
                GameServices.Games.LoadPicture(address, photo => Dispatcher.Post(() => Finish(photo)));
        }

        void Finish(Texture? photo)
        {
            playerInfo.photo = photo;
            callback(Succeeded, playerInfo);
        }
    }

    /// <summary>
    /// Null means that the answer had no data array, which the callers tell apart from an empty
    /// one. Entries that are not objects are skipped.
    /// </summary>
    static List<SocialPlayerInfo>? PlayersOf(GraphAnswer answer) => answer.Result?["data"] is JsonArray data
        ? [.. data.OfType<JsonObject>().Select(friend => FacebookPlayer(friend["id"]?.ToString(), friend["name"]))]
        : null;

    static SocialPlayerInfo FacebookPlayer(string? id, JsonNode? name) =>
        new() { id = id, name = name?.ToString(), socialType = SocialType.Facebook };
}
