namespace Tolvan;

/// <summary>Which picture is wanted with a profile.</summary>
public enum PhotoLoad
{
    None,
    Normal,
    HiRes,
}

/// <summary>How a question to a platform has ended.</summary>
public enum GameServiceResult
{
    LoginRequired,
    Succeeded,
    Failed,
    PermissionRequired,
}

/// <summary>The platform that knows a player.</summary>
public enum SocialType
{
    GameCenter,
    GoogleGameService,
    Facebook,
    Steam,
}

/// <summary>A player as a platform describes them.</summary>
public sealed class SocialPlayerInfo
{
    public string? id;
    public string? name;
    public Texture? photo;
    public SocialType socialType;
}
