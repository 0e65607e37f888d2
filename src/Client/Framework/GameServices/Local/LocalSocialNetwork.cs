using System.Globalization;
using System.Text.Json.Nodes;

namespace Tolvan;

/// <summary>
/// Stands in for the social network. This device's identities all know each other: those who have let the game see their friends
/// are listed as friends, and the others can be invited.
/// </summary>
sealed class LocalSocialNetwork : ISocialNetwork
{
    readonly LocalSignInService identities = LocalSignInService.Facebook;

    /// <summary>A local identity's secret never runs out.</summary>
    public void RefreshAccessToken(Action answered) => Dispatcher.Post(answered);

    public void Graph(string path, HttpMethod method, Action<GraphAnswer> answered) => Dispatcher.Post(() =>
        answered(identities.SignedIn is { } player ? Answer(path, player) : new(Error: "Nobody is signed in.")));

    static JsonObject RecordOf(LocalProfile profile) => new() { ["id"] = profile.UserId, ["name"] = profile.Name };

    GraphAnswer Answer(string path, LocalProfile player) => path.Split('?')[0].Trim('/').Split('/') switch
    {
        ["me"] => new(RecordOf(player)),
        ["me", "friends"] => Others(player, areFriends: true),
        ["me", "invitable_friends"] => Others(player, areFriends: false),
        [var id, "picture"] when identities.Profiles.Find(profile => profile.UserId == id) is { } owner
            && int.TryParse(URLScheme.ParseQueryString(path).GetValueOrDefault("height"), CultureInfo.InvariantCulture, out var side)
            => new(Picture: SpriteAtlas.ToTexture(owner.Portrait, side)),
        _ => new(Error: "There is nothing at this path."),
    };

    GraphAnswer Others(LocalProfile player, bool areFriends)
    {
        var others = identities.Profiles.Where(other =>
            other.UserId != player.UserId && other.Permissions.Contains(GameServiceSocial.FriendsPermission) == areFriends);
        return new(new JsonObject { ["data"] = new JsonArray([.. others.Select(RecordOf)]) });
    }
}
