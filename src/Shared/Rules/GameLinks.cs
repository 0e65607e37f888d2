namespace Shared;

/// <summary>The links that open the game, such as <c>qzbrimzel://open?coupon_id=WELCOME</c>.</summary>
public static class GameLinks
{
    public const string Scheme = "qzbrimzel://";

    // What a link can carry.
    public const string FriendRoom = "gameroom_id";
    public const string Party = "team_match_gameroom_id";
    public const string Friend = "invite_friend_account_id";
    public const string Coupon = "coupon_id";

    public static string To(string parameter, string value) => $"{Scheme}open?{parameter}={Uri.EscapeDataString(value)}";
}
