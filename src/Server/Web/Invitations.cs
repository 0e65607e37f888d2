using System.Net;

namespace Server;

/// <summary>The pages behind the addresses that players share. Each shows its code, and the link that the game follows.</summary>
static class Invitations
{
    const string CodeMark = "<!-- code -->";
    const string LinkMark = "<!-- link -->";
    const string GateMark = "<!-- gate -->";

    /// <summary>Null for a path that invites to nothing. The last part is the language.</summary>
    public static string? ParameterOf(string path) => path.Split('/', StringSplitOptions.RemoveEmptyEntries) switch
    {
        ["brimzel", "invite", _] => GameLinks.FriendRoom,
        ["brimzel", "invite", "team", _] => GameLinks.Party,
        ["brimzel", "invite", "friend", _] => GameLinks.Friend,
        _ => null,
    };

    /// <summary>Only the code of a room can be typed into the game.</summary>
    public static string PageOf(string parameter) => parameter == GameLinks.Friend ? "friendship.html" : "invitation.html";

    /// <param name="gate">Of the servers on which the one who invites plays; the page was asked there.</param>
    public static string Fill(string page, string parameter, string code, string gate) => page
        .Replace(CodeMark, WebUtility.HtmlEncode(code))
        .Replace(GateMark, WebUtility.HtmlEncode(gate))
        .Replace(LinkMark, WebUtility.HtmlEncode(GameLinks.To(parameter, code)));
}
