/*
 * Holds link parameters by key in one dictionary, which the URLScheme event fills and the Check
 * methods empty through Take. OnReceived carries no data; it only signals that a listener may now
 * call the Check method for its key.
 */
using System.Globalization;
using Tolvan;

/// <summary>Keeps what the links that opened the game ask for, until the lobby takes it. Each is handed out once.</summary>
public sealed class DynamicLinkReceiver : SingletonBehaviour<DynamicLinkReceiver>, IManager
{
    public const string INVITE_TOGETHER_PLAY_ROOM_KEY = GameLinks.FriendRoom;
    public const string COUPON_KEY = GameLinks.Coupon;
    public const string INVITE_FRIEND = GameLinks.Friend;
    public const string INVITE_TEAM_MATCH_ROOM_KEY = GameLinks.Party;

    readonly Dictionary<string, string> cacheParameters = [];

    public Signal OnReceived { get; } = new();

    public void Initialize()
    {
        cacheParameters.Clear();

        var links = URLScheme.Instance;
        // Removing the handler first keeps a repeated Initialize from subscribing twice.
        // Subscribing must precede DeliverStartLink, so that a link delivered there finds the
        // handler.
        links.OnOpenWithURLScheme -= OnOpenWithURLScheme;
        links.OnOpenWithURLScheme += OnOpenWithURLScheme;
        links.DeliverStartLink();
    }

    public void OnOpenWithURLScheme(string url, IReadOnlyDictionary<string, string> parameters)
    {
        // A later link replaces the value of the same key and leaves other keys waiting.
        // Everything is stored before the signal is raised.
        foreach (var (key, value) in parameters)
            cacheParameters[key] = value;

        OnReceived.Raise();
    }

    /// <param name="roomIdx">0 when the link's value is no number.</param>
    public bool CheckTogetherPlayUrlScheme(out int roomIdx)
    {
        var found = Take(INVITE_TOGETHER_PLAY_ROOM_KEY, out var text);
        // The result still reports found for a value like "abc", with roomIdx 0, and the entry is
        // used up.
        roomIdx = int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
        return found;
    }

    public bool CheckCouponUrlScheme(out string coupon) => Take(COUPON_KEY, out coupon);

    public bool CheckInviteFriendScheme(out string playerIdComStr) => Take(INVITE_FRIEND, out playerIdComStr);

    public bool CheckInviteTeamMatchUrlScheme(out string roomId) => Take(INVITE_TEAM_MATCH_ROOM_KEY, out roomId);

    bool Take(string key, out string value)
    {
        var found = cacheParameters.Remove(key, out var taken);
        value = taken ?? "";
        return found;
    }
}
