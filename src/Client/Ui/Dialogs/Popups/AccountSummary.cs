/*
 * Fills one card from an AuthInfo: the account type chooses bar colour, icon and caption together,
 * and the other values become label text. Nothing is remembered between calls, so showing another
 * account overwrites the card.
 */
using System.Globalization;
using Tolvan;

namespace Client;

/// <summary>One of two accounts to choose between: its kind, its player, and what they have reached.</summary>
public sealed class AccountSummary : Component
{
    public Sprite accountBar = null!;
    public Sprite accountIcon = null!;
    public Label accountName = null!;
    public Label nickname = null!;
    public Label league = null!;
    public Label gems = null!;
    public Label gold = null!;
    /// <summary>
    /// Show leaves this alone; SelectAccountPopup switches it when a row is chosen.
    /// </summary>
    public Node selected = null!;

    public void Show(AuthInfo account)
    {
        (var bar, accountIcon.SpriteName, GameTextTag? kind) = account.AccountType switch
        {
            AccountType.AppleGameCenter => (Color.FromBytes(203, 57, 201), "Image_GameCenter", GameTextTag.gamecenter_account_select),
            AccountType.GooglePlay => (Color.FromBytes(178, 203, 57), "Image_Googleplay", GameTextTag.googleplay_account_select),
            AccountType.Facebook => (Color.FromBytes(102, 158, 233), "Image_Facebook", GameTextTag.facebook_account_select),
            AccountType.AppleId => (Color.FromBytes(34, 34, 34), "Icon_Apple", GameTextTag.apple_account_select),
            _ => (Color.FromBytes(184, 184, 184), "Image_Guest", (GameTextTag?)null),
        };

        accountBar.Color = bar;
        // Only the fallback arm leaves the kind null, so an account type without an arm reads as a
        // guest.
        accountName.Text = kind is { } tag ? GameTextManager.GetText(tag) : "Guest";
        nickname.Text = account.Nickname ?? "";
        gems.Text = account.Cash.ToString("n0", CultureInfo.CurrentCulture);
        // The "n0" format groups digits and drops decimals: 1234567 reads 1,234,567 in a US
        // English culture.
        gold.Text = account.Gold.ToString("n0", CultureInfo.CurrentCulture);
        league.Text = LeagueStanding.NameOf(account.League) ?? "???";
    }
}
