/*
 * Puts the account layer's questions to the player and hands the answer back through the callback
 * that came with the question. SignIn passes OpenSelectDialog to Account.LoginAccount, so this
 * runs in the middle of a sign-in. The busy indicator held in signingIn is released before a popup
 * opens, and Prompt.Answer takes it again before the callback runs. Some questions are answered at
 * once without a popup, and RestartApp restarts the game without answering.
 */
using System.Globalization;
using MessagePack;
using Tolvan;
using static Tolvan.Account;

// The questions that the account layer has the player answer while signing in.
public partial class LoginManager
{
    static string InformTitle => GameTextManager.GetText(GameTextTag.popup_title_inform);

    public void OpenSelectDialog(
        DialogType type, AccountType localAccountType, string localAccountName, string authAccountName, byte[]? accountInfo,
        OnSelect callback)
    {
        // The field is not cleared here, so HoldWhileSigningIn disposes the same hold again when
        // the answer comes; BusyHold has to bear a second Dispose.
        signingIn?.Dispose();
        var prompt = new Prompt(this, localAccountName, authAccountName, callback);
        switch (type)
        {
            case DialogType.Link:
                prompt.Ask(StringTag.AccountLinkMsg2, StringTag.AccountLink3, StringTag.AccountLink4);
                break;

            case DialogType.LinkOrNew:
                prompt.Ask(StringTag.AccountLinkMsg2, StringTag.AccountLink3, StringTag.No);
                break;

            // The player chooses only when IsNew is false and both summaries could be read. With
            // Local set and Remote null, for example, the guard fails and the next case answers
            // YES without a popup, so this case must stay above that one.
            case DialogType.Select
                when !Option.Instance.IsNew && AccountsIn(accountInfo) is { Local: not null, Remote: not null } both:
                OpenSelectAccountPopup(both, prompt.Answer);
                break;

            case DialogType.Select:
                prompt.Answer(SelectButton.YES);
                break;

            case DialogType.Logout:
                prompt.Ask(StringTag.AccountLogoutMsg, StringTag.AccountLogout1, StringTag.AccountLink4, OpenLogin);
                break;

            case DialogType.MustLogout:
                prompt.Tell(StringTag.AccountLogoutMsg2);
                break;

            case DialogType.CannotLogin:
                prompt.Tell(StringTag.AccountCannotLogin);
                break;

            case DialogType.LoginFromIOSSetting:
                prompt.Tell(StringTag.AccountLoginIOSSetting);
                break;

            case DialogType.SelectSocialAccount:
                prompt.Answer(SelectButton.GUEST);
                break;

            case DialogType.RestartApp:
                RestartWithOtherAccount();
                break;
        }
    }

    /// <summary>Answers yes for the linked account, and no for the one on this device.</summary>
    public void OpenSelectAccountPopup(AuthInfos info, OnSelect callback)
    {
        var popup = Dialogs.GetPopup<SelectAccountPopup>(ePopupType.SelectAccountPopup);
        popup.SetData(info, row =>
            callback(row == SelectAccountPopup.ePopupButtonEventType.secondButton ? SelectButton.YES : SelectButton.NO));
        popup.Open(null, Dialogs.dialogWindow);
    }

    /// <summary>
    /// Null, empty and unreadable bytes all end in null, and the Select question then answers
    /// itself with YES.
    /// </summary>
    static AuthInfos? AccountsIn(byte[]? bytes)
    {
        try
        {
            return bytes is { Length: > 0 } ? AuthInfos.GetAuthInfos(bytes) : null;
        }
        catch (MessagePackSerializationException)
        {
            Log.Warning("The summaries of the two accounts to choose between cannot be read.");
            return null;
        }
    }

    /// <summary>
    /// The text is parsed as a format even when no arguments are given, so a literal brace in it
    /// must be doubled.
    /// </summary>
    static string Text(StringTag tag, params object[] arguments) =>
        string.Format(CultureInfo.CurrentCulture, TextManager.GetString(tag), arguments);

    /// <summary>One question about the player's accounts, or a notice to confirm.</summary>
    sealed class Prompt(LoginManager screen, string localName, string linkedName, OnSelect callback)
    {
        public void Tell(StringTag text) =>
            Dialogs.ShowPopup(ePopupBtnType.Ok, InformTitle, Worded(text), _ => Answer(SelectButton.YES));

        public void Ask(StringTag text, StringTag yes, StringTag no, Action? declined = null) => Dialogs.ShowAccountPopup(
            ePopupBtnType.YesNo,
            InformTitle,
            Worded(text),
            answer =>
            {
                Answer(answer == ePopupEventType.Yes ? SelectButton.YES : SelectButton.NO);
                // Anything but Yes has already been answered as NO, but declined runs only for an
                // explicit No, and after the callback. For Logout that brings the sign-in buttons
                // back.
                if (answer == ePopupEventType.No)
                    declined?.Invoke();
            },
            Text(yes),
            Text(no));

        /// <summary>The sign-in goes on with the answer, so the screen is busy again.</summary>
        public void Answer(SelectButton button, string input = "", byte[]? data = null)
        {
            screen.HoldWhileSigningIn();
            callback(button, input, data);
        }

        /// <summary>
        /// A text places the local name with {0} and the linked one with {1}.
        /// </summary>
        string Worded(StringTag text) => Text(text, Markup.Escape(localName), Markup.Escape(linkedName));
    }
}
