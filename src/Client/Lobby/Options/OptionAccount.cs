/*
 * Shows which platforms the account is linked to, and starts linking, signing out and deletion.
 * The links are read once, in OnCreate, and kept in each button's IsConnected, which the click
 * handlers consult. Linking is only asked for here, by raising LinkWanted; signing out of Facebook
 * and a successful deletion both end in a restart of the game.
 */
using static Tolvan.Account;

/// <summary>The player's account: its links to platforms, its money where the law asks for it, and its end.</summary>
public sealed class OptionAccount : Component
{
    const string CountryOfMoneyRule = "JP";

    public OptionAccountButton googleButton = null!;
    public OptionAccountButton facebookButton = null!;

    /// <summary>Hidden like the next one: these services exist only on another maker's devices.</summary>
    public OptionAccountButton gamecenterButton = null!;
    public OptionAccountButton appleButton = null!;
    public Node moneyGroup = null!;
    public MoneyInfoPopup moneyInfoPopup = null!;

    public void OnClickGoogleButton()
    {
        // The room check comes first, so it runs even for a linked button, which then does nothing
        // more.
        if (ModelCenter.Battle.RequireNoRoom() && !googleButton.IsConnected)
            LinkWanted.Raise(TolvanAccountType.GooglePlayGameService);
    }

    public void OnClickFacebookButton()
    {
        // Goes on only while the button agrees with the live login; if it shows a link but the
        // login is gone, or the reverse, the tap does nothing.
        if (!ModelCenter.Battle.RequireNoRoom() || facebookButton.IsConnected != IsLoggedInFacebook())
            return;

        if (!facebookButton.IsConnected)
        {
            LinkWanted.Raise(TolvanAccountType.Facebook);
            return;
        }

        Popups.Confirm(GameTextTag.logout_text, () =>
        {
            LogoutFacebook();
            GameManager.Instance.RestartGame();
        });
    }

    public void OnClickGamecenterButton()
    {
        if (ModelCenter.Battle.RequireNoRoom() && !gamecenterButton.IsConnected)
            LinkWanted.Raise(TolvanAccountType.AppleGameCenter);
    }

    public void OnClickAppleButton() => ModelCenter.Battle.RequireNoRoom();

    public void OnClickMoneyButton() => moneyInfoPopup.Open(null, Node.Up<OptionWindow>());

    public void OnClickDeleteAccount()
    {
        var title = GameTextManager.GetText(GameTextTag.delete_account_title);
        var question = GameTextManager.GetText(GameTextTag.delete_account_text);
        // The title doubles as the text of the yes button, and any other answer leaves the account
        // alone.
        DialogManager.Instance.ShowPopup(ePopupBtnType.YesNo, title, question, OnAnswer, yes: title);

        static void OnAnswer(ePopupEventType answer)
        {
            if (answer == ePopupEventType.Yes)
                DeleteAccount(OnDeleted);
        }

        static void OnDeleted(bool isDeleted)
        {
            if (isDeleted)
                GameManager.Instance.RestartGame();
        }
    }

    protected override void OnCreate()
    {
        // A guest can be logged in to the game service too, so that type is ruled out before the
        // button shows a link.
        googleButton.SetConnected(IsLoggedInGameService() && GameServiceAccountType != TolvanAccountType.Guest);
        facebookButton.SetConnected(IsLoggedInFacebook());
        moneyGroup.Active = ModelCenter.Player.CountryCode == CountryOfMoneyRule;
    }
}
