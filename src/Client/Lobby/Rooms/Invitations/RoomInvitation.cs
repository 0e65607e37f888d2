using Tolvan;
using static GameTextTag;

namespace Client;

/// <summary>Asks people from outside the game into a room, by its code, or by a page that leads there; or to be friends.</summary>
static class RoomInvitation
{
    public static void Copy(string code)
    {
        ClipboardHelper.ClipBoard = code;
        Popups.Toast(notice_copy_1);
    }

    /// <param name="page">The folder of the pages that invite to such a room.</param>
    public static void Share(string page, string code, GameTextTag greeting = corVenna_invitation)
    {
        var language = Option.Instance.Language == SystemLanguage.Korean ? "korean" : "english";
        var address = $"{ProjectSettings.PagesAddress}/brimzel/{page}/{language}.html?cid={code}";
        Tolvan.Share.OpenShareDialog(
            GameTextManager.GetText(main_text_brimzel),
            $"{GameTextManager.GetText(greeting)}\n{address}&market_type={(int)IAP.GetMarketType()}");

        // Nobody else reaches the servers that run for this game alone.
        if (new Uri(address).IsLoopback)
            Popups.Inform(invitation_own_servers);
    }
}
