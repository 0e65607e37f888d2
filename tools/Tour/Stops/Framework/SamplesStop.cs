/*
 * Goes through the sample scenes in the order a player would: server choice, guest entry, login,
 * friends, invitations, store and game service. One SampleVisit drives the taps and waits, and its
 * state carries from scene to scene, so the steps cannot be reordered freely. The friends must
 * exist before the player signs in, and the account dialogs are shot on the login scene, where
 * their controller is found.
 */
using Tolvan;
using static Tolvan.Account;

namespace Tour;

/// <summary>The framework's sample scenes, each as a player comes to it, and the dialogs of their sign-in.</summary>
sealed class SamplesStop : Stop
{
    static readonly DialogType[] Questions =
    [
        DialogType.Link, DialogType.LinkOrNew, DialogType.Select, DialogType.Logout, DialogType.MustLogout, DialogType.CannotLogin,
        DialogType.LoginFromIOSSetting, DialogType.SelectSocialAccount, DialogType.WarningRemovingFacebook,
        DialogType.TolvanIdProfileImage,
    ];

    public override void Visit(Stage stage)
    {
        var visit = stage.Hold(new SampleVisit());
        var play = visit.Play;
        play.Seconds(0.1);
        stage.Shoot("servers");
        // The callback takes its picture on the way in, before the guest view is shot.
        visit.EnterAsGuest("Server1", () => stage.Shoot("download"));
        stage.Shoot("guest");

        // Friends are the other players of this device.
        (string Name, string Permission)[] friends =
            [("Odo", GameServiceSocial.FriendsPermission), ("Brana", GameServiceSocial.FriendsPermission), ("Noor", ProfilePermission)];
        foreach (var (friend, permission) in friends)
        {
            // Each sign-in is completed by CreateIdentity below and signed out at once, which
            // leaves the identity on the device but no friend signed in.
            SignInServices.Facebook.SignIn([permission], askAgain: true, (_, _) => SignInServices.Facebook.SignOut());
            play.CreateIdentity(friend);
        }

        play.Tap("login");
        visit.ReachScene(SampleScenes.Login);
        stage.Shoot("login");
        ShootQuestions(stage);
        visit.SignIn("GameCenterLogin", "Mira");
        play.Tap("login");
        visit.SignIn("FacebookLogin", "Mira");
        stage.Shoot("permission");
        play.Tap("DialogYes");
        play.CreateIdentity("Mira");
        play.Seconds(0.5);
        stage.Shoot("friends");

        Scenes.Load(SampleScenes.FBInvite);
        // The scene is waited for after Load, since the picture must not show the one before.
        visit.ReachScene(SampleScenes.FBInvite);
        stage.Shoot("invite");

        Scenes.Load(SampleScenes.Store);
        visit.ReachScene(SampleScenes.Store);
        play.Tap("ButtonYoutube");
        visit.Reach(() => Scenes.FindOne<HtmlPanel>()!.Visible);
        stage.Shoot("store");
        // From this tap on the views are named upright, including that of the last scene.
        play.Tap("ButtonVPN");
        play.Seconds(0.1);
        stage.Shoot("storeUpright");
        Scenes.Load(SampleScenes.GameService);
        visit.ReachScene(SampleScenes.GameService);
        stage.Shoot("friendsUpright");
    }

    static void ShootQuestions(Stage stage)
    {
        var dialogs = Scenes.FindOne<AccountDialogController>()!;
        foreach (var question in Questions)
        {
            dialogs.OpenSelectDialog(question, AccountType.None, "Guest", "Facebook Mira", null, (_, _, _) => { });
            stage.Play(0.1);
            stage.Shoot($"{question}");
            // The newest child is the dialog just opened. Only that one is removed, so whatever
            // else the canvas holds stays for the next question.
            dialogs.canvas.Node.Children[^1].DestroyNow();
        }
    }
}
