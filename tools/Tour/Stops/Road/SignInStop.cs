/*
 * Goes as far as the sign-in buttons, then opens popups directly on the login window and the login
 * manager, with sample data and callbacks that do nothing. This shows them without an account in
 * the state that would call for them. The local Shoot takes a picture and then clears the screen,
 * so the popups don't pile up.
 */
using Tolvan;

namespace Tour;

/// <summary>The popups that only some players meet while signing in.</summary>
sealed class SignInStop : Stop
{
    public override void Visit(Stage stage)
    {
        var play = stage.Hold(new Playthrough());
        play.ReachSignInButtons();
        var (title, login) = (LoginSceneUIController.Instance!.loginWindow, LoginManager.Instance);

        title.OpenEULADialog(
            ["Terms of Service", "Privacy Policy", "News at night (optional)"], [], [true], true, 14, (_, _, _, _, _) => { });
        Shoot("allTerms");
        // Spawned inactive, so that SetData fills in the text before Open shows it.
        var term = Prefab.Find(nameof(EULADetailPopup))!.Spawn(title.childrenPopupParent, active: false).Get<EULADetailPopup>()!;
        term.SetData("Terms of Service", string.Join("\n\n", Enumerable.Range(1, 9).Select(rule => $"{rule}. Play fair, and be kind to those you beat.")));
        term.Open(null, title);
        Shoot("term");
        title.AskForParentsAddress(14, _ => { });
        Shoot("parent");
        title.parentalConsentVerifyPopup.Set(14, _ => { });
        title.parentalConsentVerifyPopup.Open(null, title);
        Shoot("consentCode");
        title.OpenServerCheckPopup("3/4/2026 9:00 AM ~ 3/4/2026 11:00 AM", "", () => { }, false);
        Shoot("maintenance");
        title.OpenRepurchasePopup(
            true, [new("2026-02-11", "Pouch of gems", "$4.99", "a"), new("2026-02-20", "Royal pass", "$9.99", "b")]);
        Shoot("refunds");
        title.ShowATTGuidePopup();
        Shoot("tracking");
        Prefab.Find(nameof(NickNamePopup))!.Spawn(title.childrenPopupParent, active: false).Get<NickNamePopup>()!.Open(null, title);
        Shoot("nickname");

        login.OpenSelectDialog(Account.DialogType.Link, AccountType.None, "Ashwalker", "GooglePlay Mira", null, (_, _, _) => { });
        Shoot("link");
        login.OpenSelectAccountPopup(
            new()
            {
                Local = new() { Nickname = "Ashwalker", Gold = 500, Cash = 100, League = 1 },
                Remote = new() { AccountType = AccountType.GooglePlay, Nickname = "Mira", Gold = 128_400, Cash = 2150, League = 8 },
            },
            (_, _, _) => { });
        // Chooses an account first, so the picture shows the popup with a choice made.
        play.Tap("second");
        Shoot("accounts");
        // A block of 51 hours is two days and three hours, longer than a single day.
        login.ShowLoginErrorMsg((int)WebClient.AuthCode.FAILED_Blocked_Abusing, TimeSpan.FromHours(51), 123_456_789);
        Shoot("blocked");

        VideoADManager.Instance.Show(VideoADManager.ePlacement.Rirer, null);
        Shoot("advert");
        // Works on the title's own button, which is free again because Shoot has closed the
        // advert.
        play.Tap("Google");
        Shoot("identities");

        void Shoot(string view)
        {
            play.Seconds(1);
            stage.Shoot(view);
            // ToList makes a copy, so a popup may leave `childrenWindows` as it closes without
            // upsetting the loop. The pool of the dialog manager is cleared as well, since popups
            // are opened from both places.
            title.childrenWindows.ToList().ForEach(popup => popup.CloseAtOnce());
            DialogManager.Instance.ClearPopupPool();
        }
    }
}
