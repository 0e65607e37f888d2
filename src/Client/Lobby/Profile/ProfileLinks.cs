namespace Client;

/// <summary>The player's own profile, and that of others.</summary>
static class ProfileLinks
{
    public static readonly Dictionary<LobbyTarget, LobbyLink> Rows = new()
    {
        // TODO(ProfileWindow): Title = profile_title, RememberedAs = Profile, ReturnsAtOnce, Guides = UserLevel
    };
}
