/*
 * Walks through the platform sheets over the lobby, shooting each and closing it before the next.
 * Identities are created first, because the chooser and the leaderboard pictures need some to
 * list. The help page and the drawing tool come last.
 */
using Custom.Capture;
using Tolvan;

namespace Tour;

/// <summary>
/// Over the lobby: the stand-in store, sign-in and game service, a help page with its form filled in, and the screenshot pen.
/// </summary>
sealed class PlatformsStop : LobbyStop
{
    protected override void Visit()
    {
        IAP.purchaseProduct(ModelCenter.Product.iAPProducts![2].productId, (_, _, _) => { });
        stage.Shoot("store");
        play.Tap("cancelPurchase");

        foreach (var (name, wins) in new[] { ("Odo", 128), ("Brana", 31), ("Mira", 77) })
        {
            // The score is sent from the sign-in callback, which waits for the identity made by
            // the taps below, so each score belongs to its own player.
            SignInServices.Google.SignIn([], askAgain: true, (_, _) => GameServiceLeaderboards.SubmitScore("Wins", wins, null));
            Scenes.FindOne<IdentityChooser>()!.newName.SetText(name, notify: true);
            play.Tap("create");
            play.Seconds(0.1);
        }

        // Signs in once more only to bring up the chooser, now with three identities.
        SignInServices.Google.SignIn([], askAgain: true, (_, _) => { });
        ShootSheet("identities");
        GameServiceLeaderboards.ShowLeaderboardUI("Wins");
        ShootSheet("scores");
        GameServiceAchievements.UnlockAchievement(nameof(GameTextTag.com_tolvan_brimzel_quest_01), null);
        GameServiceAchievements.ShowAchievementsUI();
        ShootSheet("achievements");

        var canvas = Prefab.Parse("panel canvas depth=920").Spawn().Get<Panel>()!;
        var form = new HelpForm("2222-2222-2222", "Mira", GameIdentity.Version, "Rude", "He was rude.");
        UICommon.ShowHelpWindow(Prefab.Find("helpDialog")!, canvas, Help.HelpItem.ZendeskRestrictedUserReport, "", form);
        stage.Await(() => Help.webViewObject!.Visible);
        stage.Shoot("help");
        play.Tap("HelpWinButtonClose");

        Node.Spawn<Capture>().CustomScreenShot(eCaptureMode.Draw);
        stage.Shoot("frozen");
        // Draws a circle of radius 150 round the middle of the screen. Step 0 presses at its right
        // edge and the others move; step 40 reaches 6.67 radians, a little more than a full turn
        // of 6.28, so the ring closes.
        for (var step = 0; step <= 40; step++, play.Seconds(0.02))
        {
            var point = Screen.Size / 2 + 150 * new Vector2(MathF.Cos(step / 6f), MathF.Sin(step / 6f));
            if (step == 0)
                Inject.Press(point);
            else
                Inject.Move(point);
        }

        stage.Shoot("pen");

        void ShootSheet(string view)
        {
            stage.Shoot(view);
            Scenes.FindOne<PlatformSheet>()!.Close();
        }
    }
}
