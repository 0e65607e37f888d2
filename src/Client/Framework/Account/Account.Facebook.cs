using System.Text;
using System.Text.Json;

namespace Tolvan;

// What the social network's session proves about the player.
public static partial class Account
{
    /// <summary>A token that is said to last longer comes from a limited sign-in, and proves nothing.</summary>
    static readonly DateTime LatestTokenEnd = new(3000, 1, 1);

    /// <summary>Empty when nothing vouches for the player.</summary>
    public static string GetFBToken() => SignInServices.Facebook.Current switch
    {
        null => "",
        { TokenEnds: var end } session when end > DateTime.Now && end < LatestTokenEnd => session.Token,
        var session => session.AuthenticationToken ?? "",
    };

    /// <summary>Empty when the session does not tell it.</summary>
    public static string GetFBUserId() => SignInServices.Facebook.Current switch
    {
        { UserId: { } id } => id,
        { AuthenticationToken: { } token } when token.Split('.') is [_, var payload, _] => SubjectOf(DecodeBase64Url(payload)),
        _ => "",
    };

    /// <summary>The text behind Base64 as web addresses have it; empty when it is none.</summary>
    public static string DecodeBase64Url(string text)
    {
        var padded = text.Replace('-', '+').Replace('_', '/').PadRight((text.Length + 3) / 4 * 4, '=');
        var bytes = new byte[padded.Length];
        return Convert.TryFromBase64String(padded, bytes, out var length) ? Encoding.UTF8.GetString(bytes, 0, length) : "";
    }

    static string SubjectOf(string payload)
    {
        try
        {
            return JsonSerializer.Deserialize<JWTPayload>(payload)?.sub ?? "";
        }
        catch (JsonException)
        {
            return "";
        }
    }

    /// <summary>What is read of a web token.</summary>
    sealed record JWTPayload(string? sub);
}
