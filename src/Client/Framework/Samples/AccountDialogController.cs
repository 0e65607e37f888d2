/*
 * Turns each question of a sign-in into a dialog spawned from a prefab and hands the tapped button
 * back through the callback that came with the question. OpenSelectDialog is the entry, passed by
 * other scenes as a delegate to the sign-in; it picks prefab and texts by type. Most cases go
 * through Open, which pairs button names with answers, while the profile image dialog is wired by
 * hand because its answer also carries data. Nothing is remembered between calls: callback and
 * names live only in the lambdas of the open dialog.
 */
using static Tolvan.Account;

namespace Tolvan;

/// <summary>Asks the player what a sign-in wants to know, in the sample scenes.</summary>
public sealed class AccountDialogController : Component
{
    const string Album = "TOLVANID";
    const string PictureName = "PROFILE";

    /// <summary>Holds every dialog.</summary>
    public Panel canvas = null!;

    public Prefab linkDialog = null!;
    public Prefab selectDialog = null!;
    /// <summary>
    /// The one-button prefab, shared by MustLogout, CannotLogin and LoginFromIOSSetting. The Logout
    /// question needs a refusal as well and therefore uses linkDialog.
    /// </summary>
    public Prefab logoutDialog = null!;
    public Prefab selectSocialAccountDialog = null!;
    public Prefab warningRemovingFacebookDialog = null!;
    public Prefab tolvanIdProfileImageDialog = null!;

    /// <summary>The scenes take it for a parent's consent.</summary>
    public Prefab tolvanIdEmailDialog = null!;

    /// <summary>Some kinds are never answered: those of an e-mail sign-in, which the samples do not have, and the restart.</summary>
    public void OpenSelectDialog(
        DialogType type, AccountType localAccountType, string localAccountName, string authAccountName, byte[]? accountInfo,
        OnSelect callback)
    {
        switch (type)
        {
            // These two may be asked for on any thread.
            case DialogType.Link:
            case DialogType.LinkOrNew:
                // The dialog opens only when the dispatcher gets to it, so the caller must not
                // expect it on return.
                Dispatcher.Post(() => AskToLink(type, localAccountName, authAccountName, callback));
                break;

            case DialogType.Select:
                Open(selectDialog, callback, ("Yes", SelectButton.YES), ("No", SelectButton.NO));
                break;

            case DialogType.Logout:
                // The link prefab has the two buttons needed here, so its message and both button
                // texts are written over.
                var logout = Open(linkDialog, callback, ("Yes", SelectButton.YES), ("No", SelectButton.NO));
                logout.Write("MsgText", StringTag.AccountLogoutMsg);
                logout.Write("Yes/YesText", StringTag.AccountLogout1);
                logout.Write("No/NoText", StringTag.AccountLink4);
                break;

            case DialogType.MustLogout:
                Open(logoutDialog, callback, ("Ok", SelectButton.YES)).Write("MsgText", StringTag.AccountLogoutMsg2);
                break;

            case DialogType.CannotLogin:
                // No text is written, so the player reads what the prefab itself holds. A change
                // to that text shows up here and not in the two other cases, which replace it.
                Open(logoutDialog, callback, ("Ok", SelectButton.YES));
                break;

            case DialogType.LoginFromIOSSetting:
                Open(logoutDialog, callback, ("Ok", SelectButton.YES)).Write("MsgText", StringTag.AccountLoginIOSSetting);
                break;

            case DialogType.SelectSocialAccount:
                OpenKinds(callback);
                break;

            case DialogType.WarningRemovingFacebook:
                WarnOfRemoval(callback);
                break;

            case DialogType.TolvanIdProfileImage:
                OpenProfileImage(callback);
                break;

            case DialogType.RestartApp:
                // Index 0 is the choice of a server, by the order that SampleScenes.Begin sets.
                // The callback is not called.
                Scenes.Load(0);
                break;
        }
    }

    /// <summary>Each button gives its answer and closes the dialog. The back key does nothing meanwhile.</summary>
    CommonDialog Open(Prefab template, OnSelect callback, params ReadOnlySpan<(string Button, SelectButton Answer)> answers)
    {
        var dialog = new CommonDialog(template, canvas);
        dialog.OnBack(null);
        // Button and answer are new variables in each pass, so every lambda keeps its own answer;
        // the span itself could not be captured by a lambda.
        foreach (var (button, answer) in answers)
            dialog.ClosesOnTap(button, () => callback(answer));

        return dialog;
    }

    /// <summary>
    /// Runs from the dispatcher, when the scene may have gone already; then no dialog opens and the
    /// callback stays uncalled.
    /// </summary>
    void AskToLink(DialogType type, string localAccountName, string authAccountName, OnSelect callback)
    {
        if (!IsAlive)
            return;

        var dialog = Open(linkDialog, callback, ("Yes", SelectButton.YES), ("No", SelectButton.NO));
        dialog.Write("MsgText", StringTag.AccountLinkMsg2, localAccountName, authAccountName);
        // Only the wording of the second button differs between the two types. The answer is NO in
        // both, and the asker has to tell them apart by the type it sent.
        if (type == DialogType.LinkOrNew)
            dialog.Write("No/NoText", StringTag.AccountLogoutMsg);
    }

    void OpenKinds(OnSelect callback)
    {
        const string More = "DialogMore";
        const string Buttons = "Buttons";

        var dialog = Open(
            selectSocialAccountDialog, callback,
            ("DialogGuest", SelectButton.GUEST),
            ("DialogGooglePlayGameService", SelectButton.GooglePlayGames),
            ("DialogFacebook", SelectButton.Facebook),
            ("DialogTolvanId", SelectButton.TolvanID));
        // These buttons have no answer in the list above, so they would do nothing when tapped.
        // They go before Arrange, which then lays out only what is left.
        dialog.Remove("DialogAppleId", "DialogAppleGameCenter", "DialogSteam");
        dialog.Arrange(Buttons);
        // This tap gives no answer and leaves the dialog open. Its work is posted, so two quick
        // taps can both be queued; the second then finds the button gone and stops.
        dialog.OnTap(More, () => Dispatcher.Post(() =>
        {
            if (dialog.Find(More) == null)
                return;

            dialog.Remove(More);
            dialog.Arrange(Buttons);
        }));
    }

    void WarnOfRemoval(OnSelect callback)
    {
        var dialog = Open(
            warningRemovingFacebookDialog, callback,
            ("DialogNo", SelectButton.NO), ("DialogGooglePlayGameService", SelectButton.GooglePlayGames));
        dialog.Remove("DialogAppleId", "DialogSteam");
        dialog.Write("DialogTitle", StringTag.WarningRemovingFacebookTitle);
        dialog.Write("DialogMessage", StringTag.WarningRemovingFacebookMessage);
        dialog.Write("DialogNo/Text", StringTag.WarningRemovingFacebookSkip);
        dialog.Write("DialogGooglePlayGameService/Text", StringTag.WarningRemovingFacebookLinkGPGS);
    }

    /// <summary>
    /// Does without Open because Save may have to keep the dialog open, its answer includes the
    /// picture, and the back key counts as Cancel here instead of being ignored.
    /// </summary>
    void OpenProfileImage(OnSelect callback)
    {
        var dialog = new CommonDialog(tolvanIdProfileImageDialog, canvas);
        dialog.Write("Title", StringTag.ProfileImage);
        dialog.Write("ButtonLoad/Text", StringTag.LoadFromGallery);
        dialog.Write("ButtonSave/Text", StringTag.Okay);
        dialog.Write("ButtonCancel/Text", StringTag.Cancel);

        var shown = dialog.Get<Picture>("Mask/RawImage");
        dialog.ClosesOnTap("ButtonCancel", Cancel);
        dialog.ClosesOnBack(Cancel);
        dialog.OnTap("ButtonLoad", () => Device.Current.PickFromGallery(file =>
        {
            // A cancelled choice or a file that cannot be decoded leaves the shown picture as it
            // was, and the player can try again.
            if (file != null && Texture.Decode(file) is { } picture)
                shown.Texture = picture;
        }));
        dialog.OnTap("ButtonSave", () =>
        {
            // Without a picture there is nothing to answer with, so the dialog stays open.
            if (shown.Texture is not { } picture)
                return;

            Gallery.CheckPermissionAndSaveImage(picture, Album, PictureName, null);
            // The PNG is made from the picture captured at the tap, not read from the dialog again
            // while it closes.
            dialog.Close(() => callback(SelectButton.YES, data: picture.ToPng()));
        });

        void Cancel() => callback(SelectButton.NO);
    }
}
